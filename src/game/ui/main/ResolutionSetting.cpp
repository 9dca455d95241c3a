/*
 * Hands the main view a new screen-sized camera picture for the inn whenever the quality is set,
 * and one for the dungeon on request; null in place of a picture releases the dungeon's. The
 * quality is only stored and doesn't enter into the size.
 */
#include "ui/main/ResolutionSetting.h"

#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"
#include "ui/main/MainViewTargetGroupController.h"

namespace inn {

static void ChangePicture(ScreenType view) {
    const Screen& screen = *Engine::Current().Platform().Screen;
    MainViewTargetGroupController::Instance->ResetViewTexture(
        std::make_shared<CameraPicture>(screen.Width(), screen.Height()), view);
}

void ResolutionSetting::SetQuality(ResolutionOption quality) {
    ScreenResolutionOption = quality;
    ChangePicture(ScreenType::Inn);
}

void ResolutionSetting::CreateDungeonRenderTexture() { ChangePicture(ScreenType::ScenarioDungeon); }

void ResolutionSetting::ReleaseDungeonRenderTexture() {
    MainViewTargetGroupController::Instance->ResetViewTexture(nullptr, ScreenType::ScenarioDungeon);
}

} // namespace inn
