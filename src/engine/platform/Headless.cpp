#include "engine/platform/Headless.h"

#include "engine/platform/DataFolders.h"
#include "engine/platform/Devices.h"
#include "engine/platform/ManualClock.h"
#include "engine/platform/Screens.h"
#include "engine/platform/SoundDevice.h"
#include "engine/platform/SystemClock.h"
#include "engine/platform/http/CurlHttp.h"

#include <utility>

namespace engine {

Platform MakeHeadlessPlatform(const HeadlessSettings& settings) {
    Platform platform;
    platform.Data = settings.Data.empty() ? MakeMemoryFolder() : MakeDiskFolder(settings.Data);
    platform.Device = std::make_unique<HeadlessDevice>(*platform.Data, settings.Language);
    platform.Screen = settings.IsDrawn ? MakePictureScreen(settings.Width, settings.Height)
                                       : MakeBlankScreen(settings.Width, settings.Height);
    platform.Input = std::make_unique<HeadlessInput>();
    platform.Http = MakeCurlHttp();
    if (settings.HasManualClock)
        platform.Clock = std::make_unique<ManualClock>();
    else
        platform.Clock = std::make_unique<SystemClock>();
    return platform;
}

void HeadlessInput::Read(InputState& state) {
    next.Fingers = Fingers.Read();
    if (!next.Fingers.empty())
        next.Pointer = next.Fingers.back().Position;
    const Vec2 pointer = next.Pointer;
    state = std::exchange(next, {});
    next.Pointer = pointer;
    state.IsAway = IsAway;
}

} // namespace engine
