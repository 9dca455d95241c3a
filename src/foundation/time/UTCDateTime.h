// The one date-time of the game: records, rows, saved files, log lines and timers hold it.
//
// It holds the device's local wall-clock time. The name says how text is read: a date without a
// zone is universal time and is shifted to the device's. A default value is tick 0, the same as
// MinValue(), and stands for "not set". Results beyond the years 1 to 9999 throw.
#pragma once

#include "engine/records/Enum.h"
#include "engine/records/Scalar.h"
#include "foundation/time/PlainDateTime.h"
#include "foundation/time/TimeSpan.h"

#include <compare>
#include <cstdint>
#include <iosfwd>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

NAMED_ENUM(DayOfWeek, Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday);

class UTCDateTime {
public:
    constexpr UTCDateTime() = default;
    // Local ticks, taken as they are.
    explicit UTCDateTime(std::int64_t localTicks);
    // A moment that knows its clock, shifted to local time.
    explicit UTCDateTime(PlainDateTime moment) : UTCDateTime(moment.ToLocalTime().Ticks) {}
    // Local wall-clock time; a date that does not exist throws.
    UTCDateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0,
                int millisecond = 0);

    static UTCDateTime Now();
    static UTCDateTime Today() { return Now().MakeYMD(); }
    static constexpr UTCDateTime MinValue() { return {}; }
    // The latest moment as this device's zone shows it: what never expires reads as this.
    static UTCDateTime MaxValue();

    // "2024-03-05", "2024/03/05 14:07", "03/05/2024 2:07 PM", "2024-03-05T14:07:09.5+09:00" and the other
    // forms of DateText.h; without a zone it is universal time. Parse throws on any other text.
    static UTCDateTime Parse(std::string_view text);
    static std::optional<UTCDateTime> TryParse(std::string_view text);
    // The same for a text that must follow a pattern, or one of several.
    static std::optional<UTCDateTime> TryParseExact(std::string_view text, std::string_view pattern);
    static std::optional<UTCDateTime> TryParseExact(std::string_view text,
                                                    const std::vector<std::string_view>& patterns);

    static int DaysInMonth(int year, int month);

    std::int64_t Ticks() const { return ticks; }
    int Year() const;
    int Month() const;
    int Day() const;
    int Hour() const { return TimeOfDay().Hours(); }
    int Minute() const { return TimeOfDay().Minutes(); }
    int Second() const { return TimeOfDay().Seconds(); }
    inn::DayOfWeek DayOfWeek() const;
    int DayOfYear() const;
    TimeSpan TimeOfDay() const { return TimeSpan(ticks % TimeSpan::TicksPerDay); }
    UTCDateTime Date() const { return *this; } // with its time of day, which MakeYMD drops
    // Midnight of the same local date.
    UTCDateTime MakeYMD() const { return *this - TimeOfDay(); }

    UTCDateTime Add(TimeSpan span) const { return *this + span; }
    UTCDateTime AddSeconds(double amount) const { return *this + TimeSpan::FromSeconds(amount); }
    UTCDateTime AddMinutes(double amount) const { return *this + TimeSpan::FromMinutes(amount); }
    UTCDateTime AddHours(double amount) const { return *this + TimeSpan::FromHours(amount); }
    UTCDateTime AddDays(double amount) const { return *this + TimeSpan::FromDays(amount); }
    // The same day of another month, or that month's last day.
    UTCDateTime AddMonths(int amount) const;

    friend UTCDateTime operator+(UTCDateTime time, TimeSpan span);
    friend UTCDateTime operator-(UTCDateTime time, TimeSpan span) { return time + -span; }
    friend TimeSpan operator-(UTCDateTime a, UTCDateTime b) { return TimeSpan(a.ticks - b.ticks); }
    friend constexpr auto operator<=>(UTCDateTime, UTCDateTime) = default;
    static int Compare(UTCDateTime a, UTCDateTime b) { return a < b ? -1 : a > b ? 1 : 0; }

    PlainDateTime ToDateTime() const { return {ticks, DateTimeKind::Local}; }
    PlainDateTime ToLocalTime() const { return ToDateTime(); }
    PlainDateTime ToUniversalTime() const { return ToDateTime().ToUniversalTime(); }

    // By a pattern as DateText.h describes them, "MM-dd HH:mm:ss".
    std::string ToString(std::string_view pattern = "MM/dd/yyyy HH:mm:ss") const;
    std::string ToShortDateString() const; // "03/05/2024"
    std::string ToLongDateString() const;  // "Tuesday, 05 March 2024"
    std::string ToShortTimeString() const; // "14:07"
    std::string ToLongTimeString() const;  // "14:07:09"
    // The form of records and files, "2024-03-05T14:07:09.5+09:00". Parse reads it back exactly.
    std::string ToText() const;

    // --- Not used by the game yet
    static UTCDateTime ParseExact(std::string_view text, std::string_view pattern);
    static UTCDateTime ParseExact(std::string_view text, const std::vector<std::string_view>& patterns);
    // Other programs store universal ticks, with the kind of clock in the two highest bits;
    static UTCDateTime FromBinary(std::int64_t packed);
    std::int64_t ToBinary() const;
    // universal ticks since 1601;
    static UTCDateTime FromFileTime(std::int64_t fileTime);
    std::int64_t ToFileTime() const;
    // or days since 1899-12-30. They know no zone: read, they are universal time; written, the local one.
    static UTCDateTime FromOADate(double days);
    double ToOADate() const;
    static bool IsLeapYear(int year);
    int Millisecond() const { return TimeOfDay().Milliseconds(); }
    bool IsDaylightSavingTime() const;
    UTCDateTime AddTicks(std::int64_t amount) const { return *this + TimeSpan(amount); }
    UTCDateTime AddMilliseconds(double amount) const { return *this + TimeSpan::FromMilliseconds(amount); }
    UTCDateTime AddYears(int amount) const { return AddMonths(12 * amount); }
    TimeSpan Subtract(UTCDateTime other) const { return *this - other; }
    UTCDateTime Subtract(TimeSpan span) const { return *this - span; }
    int CompareTo(UTCDateTime other) const { return Compare(*this, other); }
    // Orders from latest to earliest; moments within half a second of one another are equal.
    static int CompareBySeconds(UTCDateTime a, UTCDateTime b);
    // In each of the usual forms.
    std::vector<std::string> GetDateTimeFormats() const;

private:
    std::int64_t ticks = 0;
};

std::ostream& operator<<(std::ostream& out, UTCDateTime time);

// In records it stands as text; a number is read as local ticks.
const engine::ScalarInfo& DescribeScalar(engine::Tag<UTCDateTime>);

} // namespace inn
