// The device's time zone, in whole minutes as date texts carry it: a text that was written here
// reads back to the same tick, also in the years of local solar time.
#pragma once

#include "foundation/time/TimeSpan.h"

namespace inn {

// How far the device's clocks are ahead of universal time at a universal moment.
TimeSpan ZoneOffsetAt(std::int64_t universalTicks);

// The same at a moment of local time. An hour that the clocks show twice is taken the second
// time; one that they skip has the offset from before.
TimeSpan ZoneOffsetAtLocal(std::int64_t localTicks);

} // namespace inn
