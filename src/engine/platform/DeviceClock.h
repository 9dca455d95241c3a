// The device's clock for code that has no engine at hand: date-times, logs, timers.
//
// Until an engine starts it is the system's own clock, in the system's time zone.
#pragma once

#include "engine/platform/Platform.h"

namespace engine {

Clock& DeviceClock();

// Set by the engine to its platform's clock as it starts, and to none before that clock dies,
// which brings the system's clock back.
void SetDeviceClock(Clock* clock);

} // namespace engine
