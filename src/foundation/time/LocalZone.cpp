#include "foundation/time/LocalZone.h"

#include "engine/platform/DeviceClock.h"

namespace inn {

TimeSpan ZoneOffsetAt(std::int64_t universalTicks) {
    return TimeSpan(DeviceClock().ZoneOffset(universalTicks) / 60 * TimeSpan::TicksPerMinute);
}

TimeSpan ZoneOffsetAtLocal(std::int64_t localTicks) {
    // No zone is a day away, so these two are the offsets around a change nearby.
    const TimeSpan after = ZoneOffsetAt(localTicks + TimeSpan::TicksPerDay);
    if (ZoneOffsetAt(localTicks - after.Ticks()) == after)
        return after;
    return ZoneOffsetAt(localTicks - TimeSpan::TicksPerDay);
}

} // namespace inn
