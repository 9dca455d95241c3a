/*
 * Makes the pictures that cameras draw into and hands each to its user: a main view, the hero view
 * or the cut-scene rig. They all come from CreateRenderTexture, which reads the shared quality
 * state, so a new quality reaches a picture only when that picture is made again. SetQuality does
 * this for the inn's view alone.
 */
#include "world/cameras/ResolutionSetting.h"

#include "app/GlobalObjectHolder.h"
#include "app/files/SettingHolder.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"
#include "foundation/text/Format.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

std::optional<ResolutionOption> ResolutionSetting::StoredQuality() {
    const std::int64_t stored = SceneObjects().SettingHolder->GetSettingValue(SettingTypes::Resolution);
    // Checked before the cast, so that a number outside the options, such as -1, gives none and
    // not an invalid option.
    if (stored < 0 || stored > static_cast<int>(ResolutionOption::High))
        return std::nullopt;
    return static_cast<ResolutionOption>(stored);
}

void ResolutionSetting::InitRenderTexture() {
    // Has to be known first: SetHighQuality makes a picture at once, and its sample count depends
    // on this.
    CanSmooth = !Engine::Current().Platform().Screen->DeviceName().empty();
    SetHighQuality();
}

void ResolutionSetting::SetQuality(ResolutionOption quality) {
    ScreenResolutionOption = quality;
    // Medium and High share the two-sample level; only Low goes without.
    AntiAliasingLevel =
        quality == ResolutionOption::Low ? AntiAliasingOption::AA_None : AntiAliasingOption::AA_2X;
    RecreateRenderTextures();
}

void ResolutionSetting::RecreateRenderTextures() {
    MainViewTargetGroupController::Instance->ResetViewTexture(CreateRenderTexture(false), ScreenType::Inn);
}

void ResolutionSetting::CreateDungeonRenderTexture() {
    MainViewTargetGroupController::Instance->ResetViewTexture(CreateRenderTexture(false),
                                                              ScreenType::ScenarioDungeon);
}

void ResolutionSetting::ReleaseDungeonRenderTexture() {
    MainViewTargetGroupController::Instance->ResetViewTexture(nullptr, ScreenType::ScenarioDungeon);
}

void ResolutionSetting::CreateHeroDetailCameraTexture() {
    // The picture is there before the camera is enabled, and the release goes the other way round,
    // so the camera does not run without a target.
    HeroView().ResetRenderTexture(CreateRenderTexture(true));
    HeroView().HeroDetailCamera->SetEnabled(true);
}

void ResolutionSetting::ReleaseHeroDetailCameraTexture() {
    HeroView().HeroDetailCamera->SetEnabled(false);
    HeroView().ResetRenderTexture(nullptr);
}

void ResolutionSetting::CreateInnEventRenderTexture() {
    SceneObjects().InnEventCameraControl->SetTexture(CreateRenderTexture(false));
}

void ResolutionSetting::ReleaseInnEventRenderTexture() {
    SceneObjects().InnEventCameraControl->ReleaseTexture();
}

std::shared_ptr<const CameraPicture> ResolutionSetting::CreateRenderTexture(bool isSquareTexture) {
    const Screen& screen = *Engine::Current().Platform().Screen;
    const int height = isSquareTexture ? screen.Width() : screen.Height();
    // The level is an exponent: AA_2X is 1, and 1 << 1 gives 2 samples; AA_None is 0 and gives 1.
    const int samples = CanSmooth ? 1 << static_cast<int>(AntiAliasingLevel) : 1;
    const auto picture = std::make_shared<CameraPicture>(screen.Width(), height, samples);
    picture->Path = Format("{0}_{1}", ScreenResolutionOption, AntiAliasingLevel);
    return picture;
}

} // namespace inn
