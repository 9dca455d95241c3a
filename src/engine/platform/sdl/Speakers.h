// The system's sound output.
#pragma once

#include "engine/platform/SoundDevice.h"

namespace engine {

// None, with a line in the log, where there is no output.
std::unique_ptr<SoundDevice> OpenSpeakers();

} // namespace engine
