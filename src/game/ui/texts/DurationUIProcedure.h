// Lengths of time on labels, coloured by how well the workers master the work.
#pragma once

#include "foundation/time/TimeSpan.h"

#include <string>

namespace inn {

struct DurationUIProcedure {
    static std::string GetDurationLabel(TimeSpan timespan);
    // Green for mastery, orange for a full group without it.
    static std::string GetDurationLabelWithMasteryColor(TimeSpan duration, bool overMasteryPoint,
                                                        int memberCount, int maxMemberCount);
};

} // namespace inn
