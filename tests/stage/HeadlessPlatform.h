// The outside world of a test: a clock that stands still until it is moved, no network, no sound
// and no files.
#pragma once

#include "engine/platform/Platform.h"

namespace engine {

Platform MakeTestPlatform();

} // namespace engine
