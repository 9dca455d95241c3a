// A length of time in ticks of 100 nanoseconds, negative for one that runs backwards.
#pragma once

#include "foundation/Names.h"

#include <compare>
#include <cstdint>

namespace inn {

class TimeSpan {
public:
    static constexpr std::int64_t TicksPerMillisecond = 10'000;
    static constexpr std::int64_t TicksPerSecond = 10'000'000;
    static constexpr std::int64_t TicksPerMinute = 60 * TicksPerSecond;
    static constexpr std::int64_t TicksPerHour = 60 * TicksPerMinute;
    static constexpr std::int64_t TicksPerDay = 24 * TicksPerHour;

    constexpr TimeSpan() = default;
    constexpr explicit TimeSpan(std::int64_t ticks) : ticks(ticks) {}
    constexpr TimeSpan(int days, int hours, int minutes, int seconds)
        : ticks(days * TicksPerDay + hours * TicksPerHour + minutes * TicksPerMinute +
                seconds * TicksPerSecond) {}

    // Fractions are kept, to the nearest tick. A length beyond all ticks throws.
    static TimeSpan FromMilliseconds(double milliseconds) { return From(milliseconds, TicksPerMillisecond); }
    static TimeSpan FromSeconds(double seconds) { return From(seconds, TicksPerSecond); }
    static TimeSpan FromMinutes(double minutes) { return From(minutes, TicksPerMinute); }
    static TimeSpan FromHours(double hours) { return From(hours, TicksPerHour); }
    static TimeSpan FromDays(double days) { return From(days, TicksPerDay); }

    constexpr std::int64_t Ticks() const { return ticks; }

    // The parts of the span: whole days, then 0 to 23 hours, and so on; all share its sign.
    constexpr int Days() const { return static_cast<int>(ticks / TicksPerDay); }
    constexpr int Hours() const { return static_cast<int>(ticks / TicksPerHour % 24); }
    constexpr int Minutes() const { return static_cast<int>(ticks / TicksPerMinute % 60); }
    constexpr int Seconds() const { return static_cast<int>(ticks / TicksPerSecond % 60); }
    constexpr int Milliseconds() const { return static_cast<int>(ticks / TicksPerMillisecond % 1000); }

    // The whole span in one unit.
    constexpr double TotalDays() const { return static_cast<double>(ticks) / TicksPerDay; }
    constexpr double TotalHours() const { return static_cast<double>(ticks) / TicksPerHour; }
    constexpr double TotalMinutes() const { return static_cast<double>(ticks) / TicksPerMinute; }
    constexpr double TotalSeconds() const { return static_cast<double>(ticks) / TicksPerSecond; }
    constexpr double TotalMilliseconds() const { return static_cast<double>(ticks) / TicksPerMillisecond; }

    constexpr TimeSpan operator-() const { return TimeSpan(-ticks); }
    friend constexpr TimeSpan operator+(TimeSpan a, TimeSpan b) { return TimeSpan(a.ticks + b.ticks); }
    friend constexpr TimeSpan operator-(TimeSpan a, TimeSpan b) { return TimeSpan(a.ticks - b.ticks); }
    friend constexpr auto operator<=>(TimeSpan, TimeSpan) = default;

private:
    static TimeSpan From(double amount, std::int64_t ticksPerUnit);

    std::int64_t ticks = 0;
};

} // namespace inn
