// Lengths of time on labels, in the player's language.
#pragma once

#include "foundation/time/TimeSpan.h"

#include <string>

namespace inn {

struct DurationUIProcedure {
    static std::string GetDurationLabel(TimeSpan timespan); // "3h 7m", for what stands still
    // "2d 5h", "3h 7m" or "7m", for what moves by the minute. A minute that has begun counts.
    static std::string GetTimeLeftLabel(TimeSpan left);
    static std::string GetCountdownLabel(TimeSpan left); // "03:07:00" or "2d 03:07:00", for what ticks
    // Green for mastery, orange for a full group without it.
    static std::string GetDurationLabelWithMasteryColor(TimeSpan duration, bool overMasteryPoint,
                                                        int memberCount, int maxMemberCount);
};

} // namespace inn
