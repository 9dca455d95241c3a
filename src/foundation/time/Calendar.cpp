/*
 * Converts between dates and ticks by counting whole days from 1 January of year 1, which is day
 * 0.
 */
#include "foundation/time/Calendar.h"

#include "foundation/time/TimeSpan.h"

#include <chrono>

namespace inn {

using namespace std::chrono;

static constexpr sys_days firstDay = sys_days(year(1) / January / 1);

CalendarDate DateOfTicks(std::int64_t ticks) {
    // The integer division drops the time of day.
    const year_month_day date = firstDay + days(ticks / TimeSpan::TicksPerDay);
    return {int(date.year()), int(unsigned(date.month())), int(unsigned(date.day()))};
}

std::optional<std::int64_t> TicksOfDate(int year, int month, int day) {
    // The month is checked before DaysInMonth is called, which needs a real one.
    if (year < 1 || year > 9999 || month < 1 || month > 12 || day < 1 || day > DaysInMonth(year, month))
        return std::nullopt;
    // The parameter hides the type of the same name, hence the full std::chrono::year. 1 January
    // of year 2 lies 365 days after firstDay.
    const sys_days date = std::chrono::year(year) / month / day;
    return (date - firstDay).count() * TimeSpan::TicksPerDay;
}

bool IsLeapYear(int year) { return std::chrono::year(year).is_leap(); }

int DaysInMonth(int year, int month) {
    const year_month_day_last last = std::chrono::year(year) / month / std::chrono::last;
    return int(unsigned(last.day()));
}

} // namespace inn
