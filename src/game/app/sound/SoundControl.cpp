#include "app/sound/SoundControl.h"

#include "app/GameInstance.h"
#include "engine/core/Bindable.h"
#include "ui/windows/MainUiConnector.h"
#include "world/sound/LevelsSoundManager.h"

namespace inn {

BINDABLE(SoundControl, Component, UiSoundManager, GlobalEffectSoundManager, InnCamera, DungeonCamera,
         InnLvBase, DungeonLvBase, innLevelManager, dungeonLevelManager);

void SoundControl::OnStart() {
    BGMManager.Init(Owner());
    MainCameraFocusInn();
}

BGMType SoundControl::Convert(ScreenType screen) const {
    switch (screen) {
    case ScreenType::Exploration: return BGMType::Exploration;
    case ScreenType::ScenarioDungeon:
        return BGMManager.GetScenarioDungeonBGMType() == BGMType::ScenarioDungeon
                   ? BGMType::ScenarioDungeon
                   : BGMType::ScenarioHonorDungeon;
    default: return BGMType::Tavern;
    }
}

void SoundControl::OnSwipeInEnd(ScreenType inScreen) {
    BGMManager.PlayBGM(Convert(inScreen));
    if (inScreen == ScreenType::Inn)
        MainCameraFocusInn();
    else
        MainCameraFocusDungeon();
}

void SoundControl::MainCameraFocusInn() {
    innLevelManager->TurnOn();
    dungeonLevelManager->TurnOff();
    isInInn = true;
    TargetCamera = InnCamera;
}

void SoundControl::MainCameraFocusDungeon() {
    innLevelManager->TurnOff();
    dungeonLevelManager->TurnOn();
    isInInn = false;
    TargetCamera =
        MainUiConnector::Instance->CurrentView == ScreenType::ScenarioDungeon ? DungeonCamera : InnCamera;
}

void SoundControl::AdjustLevelSounds() {
    if (!GameInstance::Instance || !Game().IsGameStarted)
        return;
    innLevelManager->AdjustSoundsExplicitly();
    dungeonLevelManager->AdjustSoundsExplicitly();
}

void SoundControl::OnAfterUpdate() {
    if (!TargetCamera)
        return;
    constexpr float yPosOffsetForDungeon = 2.5f;
    Vec3 place = TargetCamera->Position();
    if (isInInn && InnLvBase)
        place.z = InnLvBase->Position().z;
    else if (!isInInn && DungeonLvBase)
        place.y = DungeonLvBase->Position().y + yPosOffsetForDungeon;
    Owner().SetPosition(place);
    Owner().SetRotation(TargetCamera->Rotation());
}

} // namespace inn
