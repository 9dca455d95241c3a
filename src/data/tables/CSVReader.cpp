/*
 * Turns the bytes of a table into records, with type descriptions telling it where each value
 * goes. ReadRows drives the work: ReadLine cuts the first line into cells, ReadTitles matches them
 * to fields, and each further line passes through FillRow, FillField and ReadCell. The steps share
 * rest, which shrinks from the front, and cells, whose views the next ReadLine replaces.
 */
#include "data/tables/CSVReader.h"

#include "foundation/log/LoggerYelt.h"
#include "foundation/text/ReadNumber.h"
#include "foundation/text/Unicode.h"

#include <algorithm>
#include <system_error>

namespace inn {

namespace {

// Without the cast, bytes of non-ASCII letters would be negative where char is signed, and would
// count as control bytes.
bool IsControl(char byte) { return static_cast<unsigned char>(byte) < ' '; }

// How many rows to make room for. A file with other line ends only takes longer.
std::size_t CountRows(std::string_view text) {
    // Expects text that starts at the end of the title line. "\na\n\nb\n" gives 2: the blank line
    // and the end of the text add nothing.
    std::size_t count = 0;
    for (auto at = text.find('\n'); at != std::string_view::npos; at = text.find('\n', at + 1))
        count += at + 1 < text.size() && !IsControl(text[at + 1]);
    return count;
}

// Puts one character in place of a backslash and this letter, everywhere.
void Unescape(std::string& text, char letter, char meaning) {
    // Works in place: size never passes at, so no unread byte is overwritten. A doubled backslash
    // protects nothing, as the second one still pairs with the letter.
    std::size_t size = 0;
    for (std::size_t at = 0; at < text.size(); ++at) {
        const bool isEscape = text[at] == '\\' && at + 1 < text.size() && text[at + 1] == letter;
        text[size++] = isEscape ? meaning : text[at];
        at += isEscape;
    }
    text.resize(size);
}

// These tables have columns for other programs too.
bool HasForeignColumns(std::string_view rowName) {
    return rowName == "LevelActorSpec" || rowName == "ItemDropSetSpec";
}

std::errc ReadBool(std::string_view text, void* field) {
    const bool isTrue = IsWord(text, "true");
    if (!isTrue && !IsWord(text, "false"))
        return std::errc::invalid_argument;
    *static_cast<bool*>(field) = isTrue;
    return {};
}

// Writes through an int pointer, so the enums described must have the size of an int.
std::errc ReadEnum(std::string_view text, const EnumInfo& members, void* field) {
    const auto value = members.FromText(text);
    if (!value)
        return std::errc::invalid_argument;
    *static_cast<int*>(field) = *value;
    return {};
}

// The casts are unchecked: field must point to an object of exactly the kind that type names.
std::errc ReadCell(std::string_view text, const TypeInfo& type, void* field) {
    switch (type.Kind) {
    case TypeKind::Bool: return ReadBool(text, field);
    case TypeKind::Int: return ReadNumber(text, *static_cast<int*>(field));
    case TypeKind::Int64: return ReadNumber(text, *static_cast<std::int64_t*>(field));
    case TypeKind::Float: return ReadNumber(text, *static_cast<float*>(field));
    case TypeKind::Double: return ReadNumber(text, *static_cast<double*>(field));
    case TypeKind::Enum: return ReadEnum(text, type.Enum(), field);
    case TypeKind::Text: *static_cast<Text*>(field) = text; return {};
    case TypeKind::String: *static_cast<std::string*>(field) = text; return {};
    default: return std::errc::not_supported;
    }
}

} // namespace

bool CSVReader::ReadRows(const TypeInfo& listType, void* list) {
    const RecordInfo& row = listType.Item->Record();
    // Must live until the last row is read, since rest and the cells may point into it.
    std::string repaired;
    if (!IsUtf8(rest))
        rest = repaired = RepairUtf8(rest);
    if (!ReadLine()) {
        LoggerYelt::Log("{0} cannot be read: it is empty.", fileName);
        return false;
    }
    const auto columns = ReadTitles(row);
    listType.List->Start(list, CountRows(rest));
    while (ReadLine()) {
        // Rows added before the failure stay in the list; ReadCSV drops them, and ReadTable
        // throws.
        if (!FillRow(row, columns, listType.List->Add(list)))
            return false;
    }
    return true;
}

// Cuts the next line that holds anything into its cells.
bool CSVReader::ReadLine() {
    cells.clear();
    // Skips line ends, blank lines and leading tabs alike. A line of spaces is not skipped: it
    // becomes one empty cell.
    const auto start = std::ranges::find_if_not(rest, IsControl);
    rest.remove_prefix(start - rest.begin());
    if (rest.empty())
        return false;
    const auto end = std::ranges::find_if(rest, [](char byte) { return byte == '\n' || byte == '\r'; });
    std::string_view line(rest.begin(), end);
    rest.remove_prefix(line.size());

    // "\n" is replaced after the line is cut out, so that the new line end cannot split the row.
    // "\c" must wait until the cells are cut, in FillField, or its comma would split the cell.
    hasEscapes = line.find('\\') != std::string_view::npos;
    if (hasEscapes) {
        unescapedLine = line;
        Unescape(unescapedLine, 'n', '\n');
        line = unescapedLine;
    }
    for (auto comma = line.find(','); comma != std::string_view::npos; comma = line.find(',')) {
        cells.push_back(Trim(line.substr(0, comma)));
        line.remove_prefix(comma + 1);
    }
    // "1,2," gives two cells, but "1,,2" gives three, with an empty one in the middle.
    if (!line.empty()) // nothing after the last comma is no cell
        cells.push_back(Trim(line));
    return true;
}

// Copies the titles, because the cells are gone after the next ReadLine. Columns without a title
// are left out, so a row need not reach them.
std::vector<CSVReader::Column> CSVReader::ReadTitles(const RecordInfo& row) {
    std::vector<Column> columns;
    for (std::size_t index = 0; index < cells.size(); ++index) {
        // For the titles A, B, A, the column A takes its values from the third cell.
        const auto known = std::ranges::find(columns, cells[index], &Column::Title);
        if (known != columns.end())
            known->Index = index; // the last of equal titles counts
        else if (!cells[index].empty())
            columns.push_back({std::string(cells[index]), index, row.Find(cells[index])});
    }
    return columns;
}

bool CSVReader::FillRow(const RecordInfo& row, const std::vector<Column>& columns, void* record) {
    for (const Column& column : columns) {
        // Holds for titles without a field too: a row that stops before one of them is refused.
        if (column.Index >= cells.size()) {
            LoggerYelt::Log("{0} cannot be read: the row \"{1}\" ends before its column {2}.", fileName,
                            cells.empty() ? "" : cells[0], column.Title);
            return false;
        }
        const std::string_view cell = cells[column.Index];
        // Comes before the test for a field, so an unknown column is logged just for rows that
        // hold something in it.
        if (cell.empty())
            continue;
        if (column.Field)
            FillField(column, cell, record);
        else if (!HasForeignColumns(row.Name()))
            LoggerYelt::Log("No such spec column (SpecType:{0}): {1}, filename: {2}", row.Name(),
                            column.Title, fileName);
    }
    return true;
}

// Needs a column with a field; FillRow sees to that.
void CSVReader::FillField(const Column& column, std::string_view cell, void* record) {
    if (hasEscapes) {
        unescapedCell = cell;
        Unescape(unescapedCell, 'c', ',');
        cell = unescapedCell;
    }
    const TypeInfo& type = *column.Field->Type;
    if (const std::errc error = ReadCell(cell, type, column.Field->In(record)); error != std::errc()) {
        LoggerYelt::Error("{0} [{1}] {2} is not {3}", fileName, column.Title, cell, type.Name());
        LoggerYelt::Error(std::make_error_code(error).message());
    }
}

} // namespace inn
