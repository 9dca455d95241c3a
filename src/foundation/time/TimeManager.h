// The client's one notion of "now": the device's clock, corrected by the server's with every
// answer, and the server's time zone, whose midnight ends a day.
//
// Client time is what every UTCDateTime holds, the device's wall clock; server time is the wall
// clock where the server stands. Both are the same until the first answer. The corrections outlast
// a restart of the game.
#pragma once

#include "foundation/time/UTCDateTime.h"

#include <string>
#include <string_view>

namespace inn {

struct TimeManager {
    // Takes over the server's clock and zone; throws where the text is no date.
    static void SetServerTimeDifference(std::string_view serverTimeString);

    static UTCDateTime Now();
    static UTCDateTime ServerNow() { return GetServerTime(Now()); }
    static UTCDateTime GetServerTime(UTCDateTime clientTime);
    static UTCDateTime GetClientTime(UTCDateTime serverTime);

    // Days are the server's; the moments are client time.
    static bool IsTheSameDay(UTCDateTime utcTime, DayOfWeek dayOfWeek);
    static bool IsTheSameDate(UTCDateTime utcTime1, UTCDateTime utcTime2);
    static DayOfWeek Today() { return ServerNow().DayOfWeek(); }
    static DayOfWeek Yesterday() { return ServerNow().AddDays(-1).DayOfWeek(); }
    // The end of the server's day: its next midnight.
    static UTCDateTime GetMidnightOfToday() { return GetMidnightAfter(Now()); }
    static UTCDateTime GetMidnightAfter(UTCDateTime utcTime);
    // The server's midnight at the beginning of that date.
    static UTCDateTime GetMidnightOfDate(UTCDateTime date);

    // As records carry it.
    static std::string ToString(UTCDateTime time) { return time.ToText(); }

    // --- Not used by the game yet
    // "26:05:09": days count as hours.
    static std::string GenTimeStringFromTimeSpan(TimeSpan time);
    static std::string NowString() { return ToString(Now()); }
};

} // namespace inn
