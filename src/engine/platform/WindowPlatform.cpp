#include "engine/platform/WindowPlatform.h"

#include "engine/platform/DataFolders.h"
#include "engine/platform/Devices.h"
#include "engine/platform/SoundDevice.h"
#include "engine/platform/SystemClock.h"
#include "engine/platform/http/CurlHttp.h"
#include "engine/platform/sdl/Speakers.h"

#include <utility>

namespace engine {

Platform MakeWindowPlatform(const WindowSettings& window, const std::filesystem::path& data,
                            std::string language) {
    Platform platform;
    auto [screen, input] = OpenWindow(window);
    platform.Screen = std::move(screen);
    platform.Input = std::move(input);
    platform.Data = data.empty() ? MakeMemoryFolder() : MakeDiskFolder(data);
    platform.Device = MakeDesktop(*platform.Data, std::move(language));
    platform.Clock = std::make_unique<SystemClock>();
    platform.Http = MakeCurlHttp();
    platform.Sound = OpenSpeakers();
    return platform;
}

} // namespace engine
