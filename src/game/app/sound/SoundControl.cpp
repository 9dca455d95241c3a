#include "app/sound/SoundControl.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(SoundControl, Component, UiSoundManager, GlobalEffectSoundManager, InnCamera, DungeonCamera,
         InnLvBase, DungeonLvBase);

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
    isInInn = true;
    TargetCamera = InnCamera;
}

void SoundControl::MainCameraFocusDungeon() {
    isInInn = false;
    TargetCamera =
        MainUiConnector::Instance->CurrentView == ScreenType::ScenarioDungeon ? DungeonCamera : InnCamera;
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
