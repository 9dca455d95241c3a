#include "facilities/floors/InnCustomizingPresentationManager.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/effects/EffectParts.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/core/Bindable.h"
#include "shell/topbar/MainTopPanel.h"
#include "tactics/TacticsContext.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/cameras/CameraMoveControl.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/effects/CommonEffectManager.h"
#include "world/levels/LevelDataManager.h"
#include "world/markers/HeadEvent.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorManager.h"

namespace inn {

BINDABLE(InnCustomizingPresentationManager, Component, TargetA, TargetB, OnAnimationEnded,
         AddEffect_NewLevelAdded, AddEffect_StoneDown);

namespace {

constexpr std::string_view AddNewInnLevelClipName = "AddNewInnLevel";
constexpr float cameraOffset = -9; // from the owner's room, so that the floor below it is seen whole

void PutOnDummy(const LevelData& level, Object& dummy) {
    Object& room = level.LvRendering->Owner();
    level.LvRendering->IsForceEnableRender = true;
    dummy.SetPosition(room.Position());
    room.SetParent(dummy, Attach::KeepWorldPose);
}

void PutBack(const LevelData& level) {
    SceneObjects().LevelActorManager->ResetLevelActor(level);
    level.LvRendering->IsForceEnableRender = false;
}

void ForEachActorInTheInn(void (*step)(HeroActor&)) {
    const LevelDataManager& levels = *Player().LevelManager;
    for (const std::int64_t id : levels.InnLevelData)
        levels.FindById(id)->ForEachActor(step);
}

void AddEffect(std::string_view name, Vec3 position, float yaw) {
    const Ref<Object> effect = Game().CommonEffectManager->GetEffect(name);
    if (!effect)
        return;
    effect->SetParent(Game().EffectBase, Attach::ZeroPositionAndRotation);
    effect->SetLocalEulerAngles({0, yaw, 0});
    effect->SetPosition(position);
}

} // namespace

Routine InnCustomizingPresentationManager::AddNewInnLevel(bool canIgnore,
                                                          std::shared_ptr<LevelData> innOwnerRoom,
                                                          std::shared_ptr<LevelData> newInnLevel,
                                                          std::function<void()> addUI,
                                                          std::function<void()> afterPresentation) {
    const bool ignore = canIgnore && MainUiConnector::Instance->CurrentView != ScreenType::Inn;
    PresentationStart(ignore);
    if (!ignore)
        MainUiConnector::Instance->CameraDragHandler->TriggerViewChangeToLevel(innOwnerRoom, {}, true,
                                                                               cameraOffset, 0.5f);
    PutOnDummy(*innOwnerRoom, *TargetA);
    PutOnDummy(*newInnLevel, *TargetB);

    onAnimationEnded = [=, this] {
        SceneObjects().MotionBlurManager->DisableBlur();
        PutBack(*innOwnerRoom);
        PutBack(*newInnLevel);
        addUI();
        SceneObjects().ActorController->Start(LevelDataManager::InitNPCs(newInnLevel));
        MainUiConnector::Instance->CameraDragHandler->CheckVisibleLevelsForMainCamera(true);
        PresentationComplete(ignore);
        Start(FinalizingPresentation(afterPresentation));
    };
    SceneObjects().MotionBlurManager->EnableBlur();
    newInnLevel->LvRendering->ShowMesh();
    ClipPlayer& clips = *Owner().Get<ClipPlayer>();
    clips.Play(AddNewInnLevelClipName);
    clips.Sample(AddNewInnLevelClipName, 0); // or this frame would show how it ends
    co_await NextFrame();
}

Routine InnCustomizingPresentationManager::FinalizingPresentation(std::function<void()> callback) {
    co_await Seconds(1);
    callback();
}

// --- Steps

void InnCustomizingPresentationManager::PresentationStart(bool ignoreLock) {
    presentationDone = false;
    if (!ignoreLock)
        LockAllInputs();
    StopAndHideAllInnHeroActors();
    ResetPosition();
    SceneObjects().CameraManager->SetShaking(ScreenType::Inn, 1, 1);
}

void InnCustomizingPresentationManager::PresentationComplete(bool ignoreLock) {
    if (!ignoreLock)
        UnlockAllInputs();
    RevealAndResumeAllInnHeroActors();
    SceneObjects().CameraManager->ResetShaking(ScreenType::Inn);
    presentationDone = true;
}

void InnCustomizingPresentationManager::ResetPosition() {
    for (const Ref<Object>& dummy : {TargetA, TargetB}) {
        dummy->Parent()->SetLocalPosition({0, 0, 0});
        dummy->SetLocalPosition({0, 0, 0});
        dummy->SetLocalScale({1, 1, 1});
        dummy->SetLocalEulerAngles({0, 0, 0});
    }
}

void InnCustomizingPresentationManager::SetInputsLocked(bool isLocked) {
    MainUiConnector::Instance->CameraDragHandler->IsCustomViewChanging = isLocked;
    SceneObjects().CameraManager->CameraMoveControl->IsCameraMoveAllowed = !isLocked;
    MainTopPanel::Instance->LockButtons = isLocked;
}

void InnCustomizingPresentationManager::StopAndHideAllInnHeroActors() {
    ForEachActorInTheInn(StopAndHideHeroActorForCustomizingPresentation);
}

void InnCustomizingPresentationManager::RevealAndResumeAllInnHeroActors() {
    ForEachActorInTheInn(RevealAndResumeHeroActorForCustomizingPresentation);
}

void InnCustomizingPresentationManager::SetFrozen(HeroActor& actor, bool isFrozen) {
    isFrozen ? actor.Tactics->SuspendTactics() : actor.Tactics->ResumeTactics();
    actor.Status.SetIsPaused(isFrozen);
    actor.Owner().Get<ClipPlayer>()->SetEnabled(!isFrozen);
    actor.TavernHeadEvent->SetVisibility(!isFrozen);
    actor.SetHidden(isFrozen);
}

// --- Events of clips

void InnCustomizingPresentationManager::OnAnimationEnded() {
    if (const auto handler = std::exchange(onAnimationEnded, {}))
        handler();
}

void InnCustomizingPresentationManager::AddEffect_NewLevelAdded() {
    const Vec3 base = SceneObjects().LevelActorManager->InnLvBase->Position();
    AddEffect(CommonEffectNames::AddNewLevel_01, {base.x, TargetB->Position().y, base.z - 0.1f}, 180);
}

void InnCustomizingPresentationManager::AddEffect_StoneDown() {
    AddEffect(CommonEffectNames::CrushRock_01, TargetA->Position(), 0);
}

} // namespace inn
