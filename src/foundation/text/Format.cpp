#include "foundation/text/Format.h"

#include <charconv>
#include <optional>

namespace inn {

namespace {

struct Place {
    std::size_t Index;
    std::string_view Pattern;
    std::size_t Length;
};

// "{0}" or "{0:pattern}" at the start of a text.
std::optional<Place> ReadPlace(std::string_view text) {
    const std::size_t close = text.find('}');
    if (!text.starts_with('{') || close == text.npos)
        return std::nullopt;
    const char* const end = text.data() + close;
    std::size_t index = 0;
    const auto [rest, error] = std::from_chars(text.data() + 1, end, index);
    if (error != std::errc() || (rest != end && *rest != ':'))
        return std::nullopt;
    return Place{index, rest == end ? "" : std::string_view(rest + 1, end), close + 1};
}

} // namespace

std::string FormatArgument::ToText(std::string_view pattern) const {
    if (const auto* number = std::get_if<Decimal>(&value))
        return number->ToText(pattern);
    if (const auto* time = std::get_if<UTCDateTime>(&value))
        return pattern.empty() ? time->ToString() : time->ToString(pattern);
    return std::get<std::string>(value);
}

std::string FormatWith(std::string_view text, std::span<const FormatArgument> arguments) {
    std::string result;
    while (true) {
        const std::size_t brace = text.find_first_of("{}");
        result += text.substr(0, brace);
        if (brace == text.npos)
            return result;
        text.remove_prefix(brace);
        const auto place = ReadPlace(text);
        if (place && place->Index < arguments.size()) {
            result += arguments[place->Index].ToText(place->Pattern);
            text.remove_prefix(place->Length);
        } else {
            const bool isDouble = text.size() > 1 && text[1] == text[0];
            result += text[0];
            text.remove_prefix(isDouble ? 2 : 1);
        }
    }
}

} // namespace inn
