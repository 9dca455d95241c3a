// The outside world of a test: a clock that stands still until it is moved, files that last as long
// as the test, and nobody who watches.
#pragma once

#include "engine/platform/Platform.h"

namespace engine {

Platform MakeTestPlatform();

} // namespace engine
