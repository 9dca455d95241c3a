// JSON as saved files and request bodies hold it. Text that is no JSON, or does not fit, throws.
#pragma once

#include "engine/records/JsonValue.h"
#include "foundation/Names.h"

#include <iosfwd>
#include <string>
#include <string_view>

namespace inn {

struct JsonSerializer {
    // Nothing is written for what is missing.
    template <class T> static std::string Serialize(const T& value) {
        if constexpr (requires { value.IsMissing(); }) {
            if (value.IsMissing())
                return {};
        }
        return WriteJson(value);
    }

    template <class T> static T Deserialize(std::string_view text) { return ReadJson<T>(WithoutMark(text)); }
    static JsonValue Deserialize(std::string_view text) { return JsonValue::Parse(WithoutMark(text)); }
    // To and from a whole stream. What is written is UTF-8 without a mark; what is read may be UTF-16 with
    // one. A stream that fails throws.
    template <class T> static void Serialize(const T& value, std::ostream& stream) {
        WriteAll(WriteJson(value), stream);
    }
    template <class T> static T Deserialize(std::istream& stream) { return Deserialize<T>(ReadAll(stream)); }

    // --- Not used by the game yet
    template <class T> static T ParseJsonData(const JsonValue& tree) { return tree.As<T>(); }

private:
    static void WriteAll(std::string_view text, std::ostream& stream);
    static std::string ReadAll(std::istream& stream);
    // Files may begin with the mark of their encoding.
    static std::string_view WithoutMark(std::string_view text) {
        return text.substr(text.starts_with("\xEF\xBB\xBF") ? 3 : 0);
    }
};

// --- Not used by the game yet

// The same, but what is missing is written as null.
struct RecordJsonSerializer : JsonSerializer {
    using JsonSerializer::Serialize;
    template <class T> static std::string Serialize(const T& value) { return WriteJson(value); }
};

} // namespace inn
