// JSON as saved files and request bodies hold it. Text that is no JSON, or does not fit, throws.
#pragma once

#include "engine/records/JsonValue.h"
#include "foundation/Names.h"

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
    template <class T> static T ParseJsonData(const JsonValue& tree) { return tree.As<T>(); }

private:
    // Files may begin with the mark of their encoding.
    static std::string_view WithoutMark(std::string_view text) {
        return text.substr(text.starts_with("\xEF\xBB\xBF") ? 3 : 0);
    }
};

} // namespace inn
