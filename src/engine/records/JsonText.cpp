#include "engine/records/JsonText.h"

#include "engine/records/Json.h"

#include <algorithm>
#include <charconv>
#include <optional>

namespace engine {
namespace {

namespace ondemand = simdjson::ondemand;

// The unit of a \uXXXX that begins at this place, if one does.
std::optional<unsigned> EscapedUnit(std::string_view text, std::size_t place) {
    unsigned unit = 0;
    if (place + 6 > text.size() || text.substr(place, 2) != "\\u")
        return std::nullopt;
    const char* const end = text.data() + place + 6;
    return std::from_chars(end - 4, end, unit, 16).ptr == end ? std::optional(unit) : std::nullopt;
}

// Names that were cut in the middle of a pair of units arrive with one half, which has no UTF-8
// form. It becomes the replacement character, and the rest of the answer stays readable.
std::string ReplaceLoneSurrogates(std::string text) {
    for (std::size_t place = text.find('\\'); place != std::string::npos; place = text.find('\\', place)) {
        const auto unit = EscapedUnit(text, place);
        if (!unit) {
            place += 2;
            continue;
        }
        const auto next = EscapedUnit(text, place + 6);
        if (*unit >= 0xD800 && *unit < 0xDC00 && next && *next >= 0xDC00 && *next < 0xE000) {
            place += 12;
            continue;
        }
        if (*unit >= 0xD800 && *unit < 0xE000)
            text.replace(place + 2, 4, "FFFD");
        place += 6;
    }
    return text;
}

// Walks the text up to its first error. The parser that builds the tree is faster, but does not
// say where it stopped.
simdjson::error_code Walk(ondemand::value value, int depth) {
    if (depth > MaxJsonDepth)
        return simdjson::DEPTH_ERROR;
    ondemand::json_type type;
    if (const auto error = value.type().get(type))
        return error;
    if (type == ondemand::json_type::array) {
        for (auto item : value.get_array()) {
            ondemand::value child;
            if (const auto error = item.get(child))
                return error;
            if (const auto error = Walk(child, depth + 1))
                return error;
        }
        return simdjson::SUCCESS;
    }
    if (type == ondemand::json_type::object) {
        for (auto member : value.get_object()) {
            ondemand::field field;
            if (const auto error = std::move(member).get(field))
                return error;
            if (const auto error = Walk(field.value(), depth + 1))
                return error;
        }
        return simdjson::SUCCESS;
    }
    if (type == ondemand::json_type::string)
        return value.get_string().error();
    if (type == ondemand::json_type::number)
        return value.get_number().error();
    if (type == ondemand::json_type::boolean)
        return value.get_bool().error();
    return value.is_null().error();
}

// " (line 3, column 14)", or nothing where the place is unknown.
std::string PlaceOfError(std::string_view text) {
    const simdjson::padded_string padded(text);
    ondemand::parser parser;
    ondemand::document document;
    ondemand::value root;
    const char* stop = nullptr;
    if (parser.iterate(padded).get(document) || document.get_value().get(root) || !Walk(root, 0) ||
        document.current_location().get(stop))
        return {};
    const auto before = text.substr(0, static_cast<std::size_t>(stop - padded.data()));
    const auto line = std::count(before.begin(), before.end(), '\n') + 1;
    const auto column = before.size() - (before.rfind('\n') + 1) + 1;
    return " (line " + std::to_string(line) + ", column " + std::to_string(column) + ")";
}

} // namespace

simdjson::dom::element ParseJson(simdjson::dom::parser& parser, std::string_view text) {
    simdjson::dom::element root;
    auto error = parser.parse(text.data(), text.size()).get(root);
    if (error == simdjson::STRING_ERROR)
        error = parser.parse(ReplaceLoneSurrogates(std::string(text))).get(root);
    if (error)
        throw JsonError(simdjson::error_message(error) + PlaceOfError(text));
    return root;
}

} // namespace engine
