#include "foundation/time/UTCDateTime.h"

#include "engine/platform/DeviceClock.h"
#include "foundation/Rounding.h"
#include "foundation/text/ReadNumber.h"
#include "foundation/time/Calendar.h"
#include "foundation/time/DateText.h"

#include <algorithm>
#include <ostream>
#include <stdexcept>

namespace inn {

static std::int64_t Midnight(int year, int month, int day) {
    if (const auto ticks = TicksOfDate(year, month, day))
        return *ticks;
    throw std::out_of_range("There is no such date.");
}

static std::int64_t PartOfDay(int value, int limit, std::int64_t ticksPerUnit) {
    if (value < 0 || value >= limit)
        throw std::out_of_range("There is no such time of day.");
    return value * ticksPerUnit;
}

UTCDateTime::UTCDateTime(std::int64_t localTicks) : ticks(localTicks) {
    if (localTicks < 0 || localTicks > PlainDateTime::MaxTicks)
        throw std::out_of_range("A date-time must lie within the years 1 to 9999.");
}

UTCDateTime::UTCDateTime(int year, int month, int day, int hour, int minute, int second, int millisecond)
    : UTCDateTime(Midnight(year, month, day) + PartOfDay(hour, 24, TimeSpan::TicksPerHour) +
                  PartOfDay(minute, 60, TimeSpan::TicksPerMinute) +
                  PartOfDay(second, 60, TimeSpan::TicksPerSecond) +
                  PartOfDay(millisecond, 1000, TimeSpan::TicksPerMillisecond)) {}

UTCDateTime UTCDateTime::Now() {
    return UTCDateTime(PlainDateTime{DeviceClock().UniversalTicks(), DateTimeKind::Utc});
}

UTCDateTime UTCDateTime::MaxValue() {
    return UTCDateTime(PlainDateTime{PlainDateTime::MaxTicks, DateTimeKind::Utc});
}

UTCDateTime UTCDateTime::Parse(std::string_view text) {
    if (const auto time = TryParse(text))
        return *time;
    throw std::invalid_argument("\"" + std::string(text) + "\" is not a date.");
}

std::optional<UTCDateTime> UTCDateTime::TryParse(std::string_view text) {
    const auto date = ReadDateText(text);
    if (!date)
        return std::nullopt;
    return UTCDateTime(PlainDateTime{date->UniversalTicks(), DateTimeKind::Utc});
}

int UTCDateTime::Year() const { return DateOfTicks(ticks).Year; }

int UTCDateTime::Month() const { return DateOfTicks(ticks).Month; }

int UTCDateTime::Day() const { return DateOfTicks(ticks).Day; }

DayOfWeek UTCDateTime::DayOfWeek() const {
    return static_cast<inn::DayOfWeek>((ticks / TimeSpan::TicksPerDay + 1) % 7); // tick 0 is a Monday
}

int UTCDateTime::DayOfYear() const { return (*this - UTCDateTime(Year(), 1, 1)).Days() + 1; }

UTCDateTime UTCDateTime::AddMonths(int amount) const {
    const CalendarDate date = DateOfTicks(ticks);
    const std::int64_t months = date.Year * 12LL + date.Month - 1 + amount;
    const int year = static_cast<int>(months / 12);
    const int month = static_cast<int>(months % 12) + 1;
    if (year < 1 || year > 9999)
        throw std::out_of_range("A date-time must lie within the years 1 to 9999.");
    return UTCDateTime(year, month, std::min(date.Day, DaysInMonth(year, month))) + TimeOfDay();
}

UTCDateTime operator+(UTCDateTime time, TimeSpan span) {
    std::int64_t sum = 0;
    if (__builtin_add_overflow(time.ticks, span.Ticks(), &sum))
        sum = -1;
    return UTCDateTime(sum);
}

int UTCDateTime::CompareBySeconds(UTCDateTime a, UTCDateTime b) {
    const auto seconds = Rounded<std::int64_t>((a - b).TotalSeconds());
    return seconds > 0 ? -1 : seconds < 0 ? 1 : 0;
}

std::string UTCDateTime::ToString(std::string_view pattern) const { return WriteDateText(ticks, pattern); }

std::string UTCDateTime::ToText() const { return ToString("yyyy'-'MM'-'dd'T'HH':'mm':'ss.FFFFFFFK"); }

std::ostream& operator<<(std::ostream& out, UTCDateTime time) { return out << time.ToText(); }

static std::optional<UTCDateTime> FromTicks(std::int64_t ticks) {
    return ticks >= 0 && ticks <= PlainDateTime::MaxTicks ? std::optional(UTCDateTime(ticks)) : std::nullopt;
}

static std::optional<UTCDateTime> FromText(std::string_view text) {
    std::int64_t ticks = 0;
    return ReadNumber(text, ticks) == std::errc() ? FromTicks(ticks) : UTCDateTime::TryParse(text);
}

static std::optional<UTCDateTime> FromNumber(engine::ScalarNumber number) {
    if (const auto* fraction = std::get_if<double>(&number))
        return FromTicks(Rounded<std::int64_t>(*fraction));
    const auto* ticks = std::get_if<std::int64_t>(&number);
    return FromTicks(ticks ? *ticks : std::get<bool>(number));
}

const engine::ScalarInfo& DescribeScalar(engine::Tag<UTCDateTime>) {
    static const auto info = engine::ScalarInfo::Of<UTCDateTime>(
        "UTCDateTime", [](const UTCDateTime& time) { return time.ToText(); }, &FromText, &FromNumber);
    return info;
}

} // namespace inn
