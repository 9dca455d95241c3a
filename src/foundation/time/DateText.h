// Dates as text: reading the ISO forms and writing by pattern.
//
// Letters of a pattern, repeated for leading zeros: y year ("yy" its last two digits), M month,
// d day, H hour, h hour of twelve, m minute, s second; f fraction with as many digits, F the same
// without trailing zeros and without the point before it when nothing is left; t AM or PM; K the
// device's offset, "+09:00". Text in quotes and all else stand for themselves.
#pragma once

#include "foundation/time/TimeSpan.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace inn {

struct DateText {
    std::int64_t Ticks = 0;         // as the clock in the text shows them
    std::optional<TimeSpan> Offset; // what the text says about its zone; none where it is silent

    std::int64_t UniversalTicks() const { return Ticks - Offset.value_or(TimeSpan()).Ticks(); }
};

// "2024-03-05", then perhaps "T" or blanks and "14:07", ":09", ".5", and at the end "Z" or an
// offset. None for any other text.
std::optional<DateText> ReadDateText(std::string_view text);

std::string WriteDateText(std::int64_t localTicks, std::string_view pattern);

} // namespace inn
