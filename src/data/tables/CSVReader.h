// Reads a design table: a text with a title row and one row for each record.
//
// A title names the field that its column fills. Cells end at a comma, always, and blanks around
// them do not count; "\c" stands for a comma and "\n" for a new line. An empty cell leaves the
// field at its default, and so does one that does not fit, with two lines in the log. A row that
// is too short to reach the last title makes the whole table unreadable.
#pragma once

#include "engine/records/Describe.h"
#include "foundation/Names.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

class CSVReader {
public:
    // The name is for the log. Both texts must outlive this.
    CSVReader(std::string_view fileName, std::string_view bytes) : fileName(fileName), rest(bytes) {}

    // The same for a list of any row type.
    bool ReadRows(const TypeInfo& listType, void* list);

    // --- Not used by the game yet
    // None, with a line in the log, where the table is unreadable. To be called once.
    template <class Row> std::optional<std::vector<Row>> ReadCSV() {
        std::optional<std::vector<Row>> rows(std::in_place);
        if (!ReadRows(TypeOf<std::vector<Row>>(), &*rows))
            rows.reset();
        return rows;
    }

private:
    struct Column {
        std::string Title;
        std::size_t Index;
        const FieldInfo* Field; // null where the rows have none of that name
    };

    bool ReadLine();
    std::vector<Column> ReadTitles(const RecordInfo& row);
    bool FillRow(const RecordInfo& row, const std::vector<Column>& columns, void* record);
    void FillField(const Column& column, std::string_view cell, void* record);

    std::string_view fileName;
    std::string_view rest;
    std::vector<std::string_view> cells; // of the line read last
    bool hasEscapes = false;             // whether that line holds a backslash
    std::string unescapedLine, unescapedCell;
};

} // namespace inn
