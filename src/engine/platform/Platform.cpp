#include "engine/platform/Platform.h"

#include "engine/platform/DataFolder.h"
#include "engine/platform/Http.h"
#include "engine/platform/Screen.h"
#include "engine/platform/SoundDevice.h"

namespace engine {

Platform::Platform() = default;
Platform::Platform(Platform&&) noexcept = default;
Platform& Platform::operator=(Platform&&) noexcept = default;
Platform::~Platform() = default;

} // namespace engine
