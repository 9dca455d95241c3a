// Headless frames that don't wait for the clock: it moves on by itself with each of them, from now
// on and in the system's time zone. Every request says what time it is here, so that a local server
// can go by the same clock.
#pragma once

#include "engine/platform/Platform.h"

#include <chrono>
#include <memory>
#include <string_view>

namespace engine {

class ManualClock;

// A frame waits for the answers that are outstanding, but not beyond the deadline: they time out then.
using Deadline = std::chrono::steady_clock::time_point;
void MakeFast(Platform& platform, Deadline deadline = Deadline::max());

// Such a clock: it starts now and stands still until it is moved.
std::unique_ptr<ManualClock> MakeClockFromNow();

// The request's header with the clock's universal ticks.
inline constexpr std::string_view clockHeader = "device_clock";

} // namespace engine
