// The pictures into which the world's cameras draw. They are as large as the screen at any quality, and exist
// only while somebody shows them. A better quality takes more samples for each pixel.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

#include <memory>
#include <optional>

namespace engine {
class CameraPicture;
}

namespace inn {

NAMED_ENUM(ResolutionOption, Low, Medium, High);
NAMED_ENUM(AntiAliasingOption, AA_None, AA_2X, AA_4X, AA_8X);

class ResolutionSetting {
public:
    // Of the whole process. A start-up begins at high again, whatever the settings say.
    static inline ResolutionOption ScreenResolutionOption = ResolutionOption::High;
    static inline AntiAliasingOption AntiAliasingLevel = AntiAliasingOption::AA_2X;
    // Only a graphics card has the time for it. Without one all qualities look alike.
    static inline bool CanSmooth = false;
    // What the settings say; none for a number that is no quality.
    static std::optional<ResolutionOption> StoredQuality();

    // --- The inn's view changes to a new picture.
    static void InitRenderTexture();
    static void SetLowQuality() { SetQuality(ResolutionOption::Low); }
    static void SetNormalQuality() { SetQuality(ResolutionOption::Medium); }
    static void SetHighQuality() { SetQuality(ResolutionOption::High); }
    static void SetQuality(ResolutionOption quality);
    static void RecreateRenderTextures();

    // --- Those that are needed for a while
    static void CreateDungeonRenderTexture();
    static void ReleaseDungeonRenderTexture();
    // A square one is as high as the screen is wide.
    static std::shared_ptr<const CameraPicture> CreateRenderTexture(bool isSquareTexture);
    // The hero view films only while it has one.
    static void CreateHeroDetailCameraTexture();
    static void ReleaseHeroDetailCameraTexture();
    // The close-up of a cut-scene in the inn.
    static void CreateInnEventRenderTexture();
    static void ReleaseInnEventRenderTexture();
};

} // namespace inn
