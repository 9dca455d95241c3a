// The calendar of a ladder. Its seasons follow one another without a gap, so that one is always running, and
// are numbered from 1. The first began on Monday, 1 January 2024, at the server's midnight.
//
//     constexpr SeasonCalendar raids{.Days = 14};
//     const Season season = raids.Current();
//     if (standing.Season != season.Index) ...settle it
#pragma once

#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"

#include <algorithm>
#include <string>

namespace inn::server {

struct Season {
    int Index = 0;
    UTCDateTime Start, End; // the end is the next one's start

    Text ID() const { return std::to_string(Index); } // as the wire names it
};

struct SeasonCalendar {
    int Days = 7;

    static UTCDateTime FirstDay() { return {2024, 1, 1}; }

    Season Numbered(int index) const {
        return {index, FirstDay().AddDays((index - 1) * Days), FirstDay().AddDays(index * Days)};
    }
    Season At(UTCDateTime time) const { return Numbered(std::max((time - FirstDay()).Days(), 0) / Days + 1); }
    Season Current() const { return At(UTCDateTime::Now()); }
};

} // namespace inn::server
