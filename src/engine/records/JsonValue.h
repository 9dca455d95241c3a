// A JSON text as a tree to look into: for templates and settings that no record describes.
//
//     const auto json = JsonValue::Parse(text);
//     panel.Depth = json["depth"].As(10);
//     for (const auto& [name, child] : json["children"].Members()) …
//
// Read-only and cheap to copy; the text's tree lives as long as any value of it.
#pragma once

#include "engine/records/Json.h"

#include <array>
#include <cstddef>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

using JsonPlace = std::array<std::size_t, 2>; // the parser's own handle, known to this folder's sources only

class JsonValue {
public:
    enum class Kind { Missing, Null, Bool, Number, Text, Array, Object };

    JsonValue() = default;
    // Throws JsonError, with line and column where they can be told.
    static JsonValue Parse(std::string_view text);

    Kind Type() const;
    bool IsMissing() const { return !document; }

    // Missing where there is none; a missing value has no members either.
    JsonValue operator[](std::string_view name) const;
    // In the order of the text; none where this is no array or no object.
    std::vector<JsonValue> Items() const;
    std::vector<std::pair<std::string, JsonValue>> Members() const;

    // The value as any type that a record's field may have, or the given one where it is missing.
    // Throws JsonError where it is of another kind.
    template <class T> T As(T otherwise = {}) const {
        if (!IsMissing())
            ReadJson(TypeOf<T>(), &otherwise, *this);
        return otherwise;
    }

private:
    friend void ReadJson(const TypeInfo& type, void* value, const JsonValue& json);
    JsonValue(std::shared_ptr<const void> document, JsonPlace place)
        : document(std::move(document)), place(place) {}

    std::shared_ptr<const void> document; // none for a missing value
    JsonPlace place{};
};

} // namespace engine
