// Texts with places for values: Format("{0} +{1:n0}", name, count).
//
// Most of them come from tables and are written by translators, so nothing in them throws: a
// place whose value is missing and a brace without its partner stay as they are. "{{" and "}}"
// give single braces. After a colon stands the pattern of a number (Decimal.h) or of a date
// (DateText.h).
#pragma once

#include "engine/records/Enum.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"

#include <concepts>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>

namespace inn {

// One value for the call that it is made for: a text is not copied.
class FormatArgument {
public:
    FormatArgument(bool value);
    FormatArgument(std::int64_t value);
    FormatArgument(std::uint64_t value);
    FormatArgument(float value);
    FormatArgument(double value);
    FormatArgument(UTCDateTime value);
    FormatArgument(std::string_view value);
    template <std::signed_integral T> FormatArgument(T value) : FormatArgument(std::int64_t(value)) {}
    template <std::unsigned_integral T> FormatArgument(T value) : FormatArgument(std::uint64_t(value)) {}
    template <NamedEnum T> FormatArgument(T value)
        : FormatArgument(engine::InfoOf<T>(), static_cast<int>(value)) {}
    template <class T>
        requires std::is_convertible_v<const T&, std::string_view>
    FormatArgument(const T& value) : FormatArgument(std::string_view(value)) {}

    std::string ToText(std::string_view pattern) const;

private:
    struct Member {
        const engine::EnumInfo* Enum;
        int Value;
    };
    FormatArgument(const engine::EnumInfo& type, int value);

    std::variant<std::string_view, std::int64_t, std::uint64_t, float, double, UTCDateTime, Member> value;
};

std::string FormatWith(std::string_view text, std::span<const FormatArgument> arguments);

template <class... Values> std::string Format(std::string_view text, const Values&... values) {
    const FormatArgument arguments[] = {FormatArgument(values)..., FormatArgument(0)};
    return FormatWith(text, std::span(arguments, sizeof...(values)));
}

} // namespace inn
