#include "foundation/time/UTCDateTime.h"

#include "engine/platform/DeviceClock.h"
#include "foundation/Rounding.h"
#include "foundation/text/ReadNumber.h"
#include "foundation/time/Calendar.h"
#include "foundation/time/DateText.h"
#include "foundation/time/LocalZone.h"
#include <cmath>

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

// --- Reading

static std::optional<UTCDateTime> Of(const std::optional<DateText>& date) {
    if (!date)
        return std::nullopt;
    return UTCDateTime(PlainDateTime{date->UniversalTicks(), DateTimeKind::Utc});
}

static UTCDateTime Needed(std::optional<UTCDateTime> time, std::string_view text) {
    if (!time)
        throw std::invalid_argument("\"" + std::string(text) + "\" is not a date.");
    return *time;
}

UTCDateTime UTCDateTime::Parse(std::string_view text) { return Needed(TryParse(text), text); }

std::optional<UTCDateTime> UTCDateTime::TryParse(std::string_view text) { return Of(ReadDateText(text)); }

UTCDateTime UTCDateTime::ParseExact(std::string_view text, std::string_view pattern) {
    return ParseExact(text, std::vector{pattern});
}

UTCDateTime UTCDateTime::ParseExact(std::string_view text, const std::vector<std::string_view>& patterns) {
    return Needed(TryParseExact(text, patterns), text);
}

std::optional<UTCDateTime> UTCDateTime::TryParseExact(std::string_view text, std::string_view pattern) {
    return Of(ReadDateText(text, pattern));
}

std::optional<UTCDateTime> UTCDateTime::TryParseExact(std::string_view text,
                                                      const std::vector<std::string_view>& patterns) {
    for (const std::string_view pattern : patterns)
        if (const auto time = TryParseExact(text, pattern))
            return time;
    return std::nullopt;
}

// --- As other programs store a moment

constexpr std::uint64_t localBit = 1ULL << 63;
constexpr std::int64_t tickRange = 1LL << 62; // of the bits below the kind
constexpr std::int64_t fileTimeStart = 504'911'232'000'000'000;
constexpr std::int64_t oaDateStart = 599'264'352'000'000'000;

static UTCDateTime OfUniversalTicks(std::int64_t ticks) {
    return UTCDateTime(PlainDateTime{UTCDateTime(ticks).Ticks(), DateTimeKind::Utc}); // checks the range
}

UTCDateTime UTCDateTime::FromBinary(std::int64_t packed) {
    return OfUniversalTicks(packed & (tickRange - 1));
}

std::int64_t UTCDateTime::ToBinary() const {
    return static_cast<std::int64_t>(static_cast<std::uint64_t>(ToUniversalTime().Ticks) | localBit);
}

UTCDateTime UTCDateTime::FromFileTime(std::int64_t fileTime) {
    const bool isValid = fileTime >= 0 && fileTime <= PlainDateTime::MaxTicks;
    return OfUniversalTicks(isValid ? fileTimeStart + fileTime : -1);
}

std::int64_t UTCDateTime::ToFileTime() const {
    const std::int64_t fileTime = ToUniversalTime().Ticks - fileTimeStart;
    if (fileTime < 0)
        throw std::out_of_range("File times begin in the year 1601.");
    return fileTime;
}

// Before day 0 the whole days count backwards, and the fraction still runs forwards from midnight.
UTCDateTime UTCDateTime::FromOADate(double days) {
    constexpr double millisecondsPerDay = 86'400'000, beyondAllDates = 3'000'000;
    if (!(std::abs(days) < beyondAllDates))
        return OfUniversalTicks(-1);
    const double wholeDays = std::trunc(days);
    const std::int64_t milliseconds = std::llround(std::abs(days - wholeDays) * millisecondsPerDay);
    return OfUniversalTicks(oaDateStart + static_cast<std::int64_t>(wholeDays) * TimeSpan::TicksPerDay +
                            milliseconds * TimeSpan::TicksPerMillisecond);
}

double UTCDateTime::ToOADate() const {
    if (ticks == 0) // not set
        return 0;
    const auto wholeDays = static_cast<double>(TimeSpan(MakeYMD().ticks - oaDateStart).Days());
    const double fraction = static_cast<double>(TimeOfDay().Ticks()) / TimeSpan::TicksPerDay;
    return wholeDays < 0 ? wholeDays - fraction : wholeDays + fraction;
}

// --- The calendar

int UTCDateTime::DaysInMonth(int year, int month) { return inn::DaysInMonth(year, month); }

bool UTCDateTime::IsLeapYear(int year) { return inn::IsLeapYear(year); }

// Winter is in January or in July.
bool UTCDateTime::IsDaylightSavingTime() const {
    const auto offsetIn = [&](int month) { return ZoneOffsetAtLocal(Midnight(Year(), month, 1)); };
    return ZoneOffsetAtLocal(ticks) > std::min(offsetIn(1), offsetIn(7));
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

std::string UTCDateTime::ToShortDateString() const { return ToString("MM/dd/yyyy"); }
std::string UTCDateTime::ToLongDateString() const { return ToString("dddd, dd MMMM yyyy"); }
std::string UTCDateTime::ToShortTimeString() const { return ToString("HH:mm"); }
std::string UTCDateTime::ToLongTimeString() const { return ToString("HH:mm:ss"); }

std::vector<std::string> UTCDateTime::GetDateTimeFormats() const {
    std::vector<std::string> texts{ToShortDateString(), ToLongDateString(), ToShortTimeString(),
                                   ToLongTimeString(), ToText()};
    for (const std::string& date : {ToShortDateString(), ToLongDateString()})
        for (const std::string& time : {ToShortTimeString(), ToLongTimeString()})
            texts.push_back(std::string(date).append(" ").append(time));
    return texts;
}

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
