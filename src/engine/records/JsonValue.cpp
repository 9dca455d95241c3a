/*
 * Lets callers walk a parsed JSON text without seeing simdjson. Parse puts the parser on the heap,
 * and each value found from there shares its ownership and adds the place of one element, which is
 * turned back into simdjson's handle for every look. Looking for something that isn't there gives
 * a missing value or an empty list, not an error.
 */
#include "engine/records/JsonValue.h"

#include "engine/records/JsonText.h"

#include <bit>

namespace engine {

using simdjson::dom::element;

// What bit_cast demands. If simdjson's handle changes its size, the build stops here.
static_assert(sizeof(element) == sizeof(JsonPlace) && std::is_trivially_copyable_v<element>);

JsonValue JsonValue::Parse(std::string_view text) {
    // The parser owns the tree, so sharing the parser keeps every place valid.
    const auto parser = std::make_shared<simdjson::dom::parser>();
    const element root = ParseJson(*parser, text);
    return JsonValue(parser, std::bit_cast<JsonPlace>(root));
}

JsonValue::Kind JsonValue::Type() const {
    if (IsMissing())
        return Kind::Missing;
    switch (std::bit_cast<element>(place).type()) {
    case simdjson::dom::element_type::ARRAY: return Kind::Array;
    case simdjson::dom::element_type::OBJECT: return Kind::Object;
    case simdjson::dom::element_type::STRING: return Kind::Text;
    case simdjson::dom::element_type::BOOL: return Kind::Bool;
    case simdjson::dom::element_type::NULL_VALUE: return Kind::Null;
    default: return Kind::Number;
    }
}

JsonValue JsonValue::operator[](std::string_view name) const {
    element member;
    // at_key fails both for an absent name and for a value that is no object. A member that is
    // null is found, and is not missing.
    if (IsMissing() || std::bit_cast<element>(place).at_key(name).get(member))
        return {};
    return JsonValue(document, std::bit_cast<JsonPlace>(member));
}

std::vector<JsonValue> JsonValue::Items() const {
    std::vector<JsonValue> items;
    simdjson::dom::array array;
    if (!IsMissing() && !std::bit_cast<element>(place).get(array)) {
        for (const element item : array)
            items.push_back(JsonValue(document, std::bit_cast<JsonPlace>(item)));
    }
    return items;
}

std::vector<std::pair<std::string, JsonValue>> JsonValue::Members() const {
    std::vector<std::pair<std::string, JsonValue>> members;
    simdjson::dom::object object;
    if (!IsMissing() && !std::bit_cast<element>(place).get(object)) {
        for (const auto& [name, member] : object)
            members.emplace_back(name, JsonValue(document, std::bit_cast<JsonPlace>(member)));
    }
    return members;
}

} // namespace engine
