/*
 * Fills the places of a text in one pass from left to right. FormatWith copies up to the next
 * brace, lets ReadPlace try to read a place there, and adds either the argument's text or the
 * brace itself. An argument holds its value in a variant, and its ToText chooses the way of
 * writing by the type held. Inserted text is not scanned again, so braces in a value stay as they
 * are.
 */
#include "foundation/text/Format.h"

#include "foundation/text/Decimal.h"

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
    // "{}", "{-1}" and "{0 }" are no places: the number needs a digit first, and only a colon or
    // the closing brace may follow it.
    if (error != std::errc() || (rest != end && *rest != ':'))
        return std::nullopt;
    return Place{index, rest == end ? "" : std::string_view(rest + 1, end), close + 1};
}

} // namespace

// The view points at a literal, so it outlives the argument.
FormatArgument::FormatArgument(bool value) : value(std::string_view(value ? "True" : "False")) {}
FormatArgument::FormatArgument(std::int64_t value) : value(value) {}
FormatArgument::FormatArgument(std::uint64_t value) : value(value) {}
FormatArgument::FormatArgument(float value) : value(value) {}
FormatArgument::FormatArgument(double value) : value(value) {}
FormatArgument::FormatArgument(UTCDateTime value) : value(value) {}
FormatArgument::FormatArgument(std::string_view value) : value(value) {}
FormatArgument::FormatArgument(const engine::EnumInfo& type, int value) : value(Member{&type, value}) {}

std::string FormatArgument::ToText(std::string_view pattern) const {
    return std::visit(
        [&](const auto& held) {
            using T = std::remove_cvref_t<decltype(held)>;
            // Texts and enum members ignore the pattern.
            if constexpr (std::is_same_v<T, std::string_view>)
                return std::string(held);
            else if constexpr (std::is_same_v<T, Member>)
                return held.Enum->ToText(held.Value);
            else if constexpr (std::is_same_v<T, UTCDateTime>)
                return pattern.empty() ? held.ToString() : held.ToString(pattern);
            else
                return Decimal(held).ToText(pattern);
        },
        value);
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
            // "{{0}}" fails as a place at its first brace, so that pair gives "{"; then "0" is
            // copied, and "}}" gives "}".
            const bool isDouble = text.size() > 1 && text[1] == text[0];
            result += text[0];
            text.remove_prefix(isDouble ? 2 : 1);
        }
    }
}

} // namespace inn
