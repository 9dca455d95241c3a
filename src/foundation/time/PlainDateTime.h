// A moment as ticks of 100 nanoseconds since 0001-01-01 00:00, with a note of which clock they
// were read from. Everything in the game holds a UTCDateTime; this is what goes in and out of it.
#pragma once

#include "foundation/Names.h"

#include <compare>
#include <cstdint>

namespace inn {

enum class DateTimeKind { Unspecified, Utc, Local };

struct PlainDateTime {
    static constexpr std::int64_t MaxTicks = 3'155'378'975'999'999'999; // 9999-12-31 23:59:59.9999999

    std::int64_t Ticks = 0;
    DateTimeKind Kind = DateTimeKind::Unspecified;

    // Unspecified ticks are taken as universal on the way to local time, and as local on the way
    // back. The result stays within the valid ticks.
    PlainDateTime ToLocalTime() const;
    PlainDateTime ToUniversalTime() const;

    friend bool operator==(PlainDateTime a, PlainDateTime b) { return a.Ticks == b.Ticks; }
    friend auto operator<=>(PlainDateTime a, PlainDateTime b) { return a.Ticks <=> b.Ticks; }
};

} // namespace inn
