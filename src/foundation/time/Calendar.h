// The Gregorian calendar over ticks since 0001-01-01, for the years 1 to 9999.
#pragma once

#include <cstdint>
#include <optional>

namespace inn {

struct CalendarDate {
    int Year;
    int Month;
    int Day;
};

CalendarDate DateOfTicks(std::int64_t ticks);

// Midnight of a date, or none where the calendar has no such date.
std::optional<std::int64_t> TicksOfDate(int year, int month, int day);

bool IsLeapYear(int year);
int DaysInMonth(int year, int month);

} // namespace inn
