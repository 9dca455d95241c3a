// The pictures into which the world's cameras draw. They are as large as the screen at any quality, and exist
// only while somebody shows them.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

NAMED_ENUM(ResolutionOption, Low, Medium, High);

class ResolutionSetting {
public:
    // Of the whole process. A start-up begins at high again, whatever the settings say.
    static inline ResolutionOption ScreenResolutionOption = ResolutionOption::High;

    static void InitRenderTexture() { SetQuality(ResolutionOption::High); }
    // The inn's view changes to a new picture.
    static void SetQuality(ResolutionOption quality);

    static void CreateDungeonRenderTexture();
    static void ReleaseDungeonRenderTexture();
};

} // namespace inn
