// Texts with places for values: Format("{0} +{1:n0}", name, count).
//
// Most of them come from tables and are written by translators, so nothing in them throws: a
// place whose value is missing and a brace without its partner stay as they are. "{{" and "}}"
// give single braces. After a colon stands the pattern of a number (Decimal.h) or of a date
// (DateText.h).
#pragma once

#include "engine/records/Enum.h"
#include "engine/records/Text.h"
#include "foundation/text/Decimal.h"
#include "foundation/time/UTCDateTime.h"

#include <span>
#include <string>
#include <string_view>
#include <variant>

namespace inn {

class FormatArgument {
public:
    FormatArgument(bool value) : value(std::string(value ? "True" : "False")) {}
    template <class T>
        requires std::is_arithmetic_v<T>
    FormatArgument(T value) : value(Decimal(value)) {}
    FormatArgument(UTCDateTime value) : value(value) {}
    template <NamedEnum T> FormatArgument(T value) : value(engine::ToText(value)) {}
    template <class T>
        requires std::is_convertible_v<const T&, std::string_view>
    FormatArgument(const T& value) : value(std::string(std::string_view(value))) {}

    std::string ToText(std::string_view pattern) const;

private:
    std::variant<std::string, Decimal, UTCDateTime> value;
};

std::string FormatWith(std::string_view text, std::span<const FormatArgument> arguments);

template <class... Values> std::string Format(std::string_view text, const Values&... values) {
    const FormatArgument arguments[] = {FormatArgument(values)..., FormatArgument(0)};
    return FormatWith(text, std::span(arguments, sizeof...(values)));
}

} // namespace inn
