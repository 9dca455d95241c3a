// Dates as text: reading the usual forms, and reading and writing by pattern.
//
// Letters of a pattern, repeated for leading zeros: y year ("yy" its last two digits), M month,
// d day, H hour, h hour of twelve, m minute, s second; f fraction with as many digits, F the same
// without trailing zeros and without the point before it when nothing is left; t AM or PM; K the
// device's offset, "+09:00". Three or four M or d are the English name of month or weekday, short or
// whole. Text in quotes and all else stand for themselves.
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

// A date: "2024-03-05", "2024/03/05", "2024.03.05", "03/05/2024", "Tuesday, 05 March 2024" or
// "Mar 5, 2024". Then perhaps "T" or blanks and "14:07", ":09", ".5", "PM", and at the end "Z", "GMT" or an
// offset, "+09:00" or "+0900". None for any other text.
std::optional<DateText> ReadDateText(std::string_view text);
// What the pattern leaves out is the first: year 1, January, midnight.
std::optional<DateText> ReadDateText(std::string_view text, std::string_view pattern);

std::string WriteDateText(std::int64_t localTicks, std::string_view pattern);

} // namespace inn
