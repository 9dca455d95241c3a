// Writes records as JSON by their descriptions.
#include "engine/records/Json.h"
#include "engine/records/JsonText.h"
#include "engine/records/RawJson.h"

#include <unicode/utf16.h>
#include <unicode/utf8.h>

#include <charconv>
#include <cmath>
#include <cstring>
#include <utility>

namespace engine {
namespace {

// A field's memory is read as bytes: an enumeration or a `long` is no `int`.
template <class T> T Load(const void* value) {
    T number;
    std::memcpy(&number, value, sizeof(T));
    return number;
}

// Walks a value and appends its JSON to a single string. The depth passed along limits the nesting
// and sets the indentation. Take moves the text out, so a Writer serves for one value.
class Writer {
public:
    explicit Writer(JsonLayout layout) : readable(layout == JsonLayout::Readable) {}

    void Write(const TypeInfo& type, const void* value, int depth);
    std::string Take() { return std::move(out); }

private:
    void WriteInteger(std::int64_t number);
    void WriteDouble(const TypeInfo& type, double number);
    void WriteText(std::string_view text);
    void WriteEscaped(UChar32 letter);
    void WriteUnit(unsigned unit);
    void WriteList(const TypeInfo& type, const void* value, int depth);
    void WriteMap(const TypeInfo& type, const void* value, int depth);
    void WriteRecord(const RecordInfo& record, const void* value, int depth);
    void WriteKey(const TypeInfo& type, const void* key);
    void StartItem(bool first, int depth);
    void End(char bracket, bool empty, int depth);

    bool readable;
    std::string out;
};

void Writer::Write(const TypeInfo& type, const void* value, int depth) {
    // Counted as in the reader: items are one deeper than their holder, a Shared as deep as its
    // record.
    if (depth > MaxJsonDepth)
        throw JsonError("Max allowed object depth reached while trying to export from type " + type.Name());
    // Comes before the switch, so that the cases below deal only with values that are there. Types
    // without this function are never written as null.
    if (type.IsMissing && type.IsMissing(value)) {
        out += "null";
        return;
    }
    switch (type.Kind) {
    case TypeKind::Bool: out += Load<bool>(value) ? "true" : "false"; break;
    case TypeKind::Int: WriteInteger(Load<int>(value)); break;
    case TypeKind::Int64: WriteInteger(Load<std::int64_t>(value)); break;
    case TypeKind::Float: WriteDouble(type, Load<float>(value)); break;
    case TypeKind::Double: WriteDouble(type, Load<double>(value)); break;
    case TypeKind::Text: WriteText(*static_cast<const Text*>(value)); break;
    case TypeKind::String: WriteText(*static_cast<const std::string*>(value)); break;
    // Written by name, which ReadEnum looks up again.
    case TypeKind::Enum: WriteText(type.Enum().ToText(Load<int>(value))); break;
    case TypeKind::Scalar: WriteText(type.Scalar().ToText(value)); break;
    case TypeKind::List: WriteList(type, value, depth); break;
    case TypeKind::Map: WriteMap(type, value, depth); break;
    case TypeKind::Record: WriteRecord(type.Record(), value, depth); break;
    // Goes out just as it is stored, so the readable layout does not indent it.
    case TypeKind::Json: out += static_cast<const RawJson*>(value)->Json(); break;
    case TypeKind::Shared: WriteRecord(type.Item->Record(), type.Get(value), depth); break;
    }
}

void Writer::WriteInteger(std::int64_t number) {
    // The longest number, -9223372036854775808, takes 20 characters. to_chars adds no closing
    // zero, so its end pointer sets the length.
    char digits[24];
    out.append(digits, std::to_chars(digits, std::end(digits), number).ptr);
}

// The shortest of 15 or 17 digits that reads back to the same number, and always with a point or
// an exponent, so that it reads back as a number with a fraction.
void Writer::WriteDouble(const TypeInfo& type, double number) {
    // JSON has no way to write these.
    if (!std::isfinite(number))
        throw JsonError("Can't write a " + type.Name() + " that is no number or infinite");
    char digits[32];
    const auto format = [&](int precision) {
        char* const end =
            std::to_chars(digits, std::end(digits), number, std::chars_format::general, precision).ptr;
        return std::string_view(digits, static_cast<std::size_t>(end - digits));
    };
    // 0.1 is done with 15 digits. The sum 0.1 + 0.2 gives "0.3", which reads back as another
    // number, so 17 digits follow: 0.30000000000000004. A float is compared as a double, so 0.1f
    // also needs 17.
    auto text = format(15);
    double readBack = 0;
    std::from_chars(text.data(), text.data() + text.size(), readBack);
    if (readBack != number)
        text = format(17);
    // `text` looks into `digits` from its start, so the position fits both and the change shows in
    // `text`.
    if (const auto exponent = text.find('e'); exponent != std::string_view::npos)
        digits[exponent] = 'E';
    out += text;
    // 5 becomes "5.0", while "1E+15" stays. Without the point, 3000000000 would come back as an
    // integer, which ReadDouble refuses for a Double.
    if (text.find_first_of(".E") == std::string_view::npos)
        out += ".0";
}

// Copies runs of plain ASCII in one go and decodes only what lies between them, letter by letter.
void Writer::WriteText(std::string_view text) {
    const auto isPlain = [](char letter) {
        // Bytes of longer UTF-8 sequences fail here whether char is signed or not: they are either
        // negative or above 0x7F.
        return letter >= 0x20 && letter < 0x7F && letter != '"' && letter != '\\';
    };
    const auto length = static_cast<std::int32_t>(text.size());
    out += '"';
    for (std::int32_t i = 0; i < length;) {
        const auto start = i;
        while (i < length && isPlain(text[static_cast<std::size_t>(i)]))
            ++i;
        out.append(text, static_cast<std::size_t>(start), static_cast<std::size_t>(i - start));
        if (i < length) {
            UChar32 letter;
            // Moves `i` past the whole sequence. Broken UTF-8 gives U+FFFD, so the output stays
            // valid and the loop always advances.
            U8_NEXT_OR_FFFD(text.data(), i, length, letter);
            WriteEscaped(letter);
        }
    }
    out += '"';
}

void Writer::WriteEscaped(UChar32 letter) {
    switch (letter) {
    case '"': out += "\\\""; return;
    case '\\': out += "\\\\"; return;
    case '\b': out += "\\b"; return;
    case '\f': out += "\\f"; return;
    case '\n': out += "\\n"; return;
    case '\r': out += "\\r"; return;
    case '\t': out += "\\t"; return;
    default: break;
    }
    // Readable files keep such letters as UTF-8. Control characters without a short form, and
    // 0x7F, are escaped in both layouts.
    if (readable && letter > 0x7F) {
        char bytes[U8_MAX_LENGTH];
        int count = 0;
        U8_APPEND_UNSAFE(bytes, count, letter);
        out.append(bytes, static_cast<std::size_t>(count));
    } else if (letter > 0xFFFF) {
        WriteUnit(U16_LEAD(letter));
        WriteUnit(U16_TRAIL(letter));
    } else {
        WriteUnit(static_cast<unsigned>(letter));
    }
}

void Writer::WriteUnit(unsigned unit) {
    static constexpr char digits[] = "0123456789ABCDEF";
    out += "\\u";
    for (int shift = 12; shift >= 0; shift -= 4)
        out += digits[unit >> shift & 0xF];
}

void Writer::WriteList(const TypeInfo& type, const void* value, int depth) {
    const auto count = type.List->Count(value);
    out += '[';
    for (std::size_t i = 0; i < count; ++i) {
        StartItem(i == 0, depth);
        Write(*type.Item, type.List->At(value, i), depth + 1);
    }
    End(']', count == 0, depth);
}

void Writer::WriteMap(const TypeInfo& type, const void* value, int depth) {
    bool empty = true;
    out += '{';
    type.Map->Each(value, [&](const void* key, const void* item) {
        // The map gives no index, so `empty` also marks the first item: exchange returns true
        // once, then false.
        StartItem(std::exchange(empty, false), depth);
        WriteKey(*type.Key, key);
        Write(*type.Item, item, depth + 1);
    });
    End('}', empty, depth);
}

void Writer::WriteRecord(const RecordInfo& record, const void* value, int depth) {
    out += '{';
    for (const FieldInfo& field : record.Fields()) {
        // The address tells the first field, which gets no comma.
        StartItem(&field == &record.Fields().front(), depth);
        WriteText(field.Name);
        out += readable ? ": " : ":";
        Write(*field.Type, field.In(value), depth + 1);
    }
    End('}', record.Fields().empty(), depth);
}

// JSON allows only strings as keys, so numbers get quotes here: 7 becomes "7", which PlaceItem
// parses again. Texts and enumerations bring their own quotes from Write.
void Writer::WriteKey(const TypeInfo& type, const void* key) {
    const bool isNumber = type.Kind == TypeKind::Int || type.Kind == TypeKind::Int64;
    if (isNumber)
        out += '"';
    // A key nests nothing, so its depth starts at 0.
    Write(type, key, 0);
    if (isNumber)
        out += '"';
    out += readable ? ": " : ":";
}

// `depth` is that of the holder, so its items stand one step further in: two blanks in the root,
// four in what the root holds. The comma goes before an item, so none is left after the last.
void Writer::StartItem(bool first, int depth) {
    if (!first)
        out += ',';
    if (readable)
        out.append("\n").append(static_cast<std::size_t>(depth + 1) * 2, ' ');
}

void Writer::End(char bracket, bool empty, int depth) {
    // An empty holder stays on one line as [] or {}. Otherwise the bracket gets its own line,
    // indented like the holder.
    if (readable && !empty)
        out.append("\n").append(static_cast<std::size_t>(depth) * 2, ' ');
    out += bracket;
}

} // namespace

std::string WriteJson(const TypeInfo& type, const void* value, JsonLayout layout) {
    Writer writer(layout);
    writer.Write(type, value, 0);
    return writer.Take();
}

} // namespace engine
