#include "app/GlobalObjectHolder.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "battle/IDungeonController.h"
#include "data/heroes/HeroSpec.h"
#include "dungeons/cameras/DungeonCameraController.h"
#include "dungeons/cameras/ModuleDungeonCameraMoveControl.h"
#include "dungeons/run/RunScreen.h"
#include "dungeons/run/StageData.h"
#include "engine/core/Bindable.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelData.h"

#include <algorithm>

namespace inn {

BINDABLE(DungeonCameraController, Component, CameraAnimController, DefaultCamera, AnimEvent_ShowReady,
         AnimEvent_HideReady, AnimEvent_ShowGo, AnimEvent_HideGo, AnimEvent_ShowTreasureBox,
         AnimEvent_OpenTreasureBox);

namespace {

DungeonCameraController& Holder() { return *SceneObjects().CameraManager->DungeonCameraController; }

void TellRun(void (IDungeonController::*operation)()) {
    if (IDungeonController* const run = ModuleDungeonControllerProcedure::DungeonControllerByPlayingStatus())
        (run->*operation)();
}

void ShowBanner(void (RunScreen::*banner)(bool), bool isShown) {
    if (RunScreen* const screen = RunScreen::Playing())
        (screen->*banner)(isShown);
}

} // namespace

// --- The holder

void DungeonCameraController::InitCameraHolder() {
    holderRest = CamPos();
    cameraRest = DefaultCamera->Owner().LocalPosition();
    deathRebirthCameraMover.emplace(DefaultCamera->Owner());
}

void DungeonCameraController::ReturnToRest() {
    StopRoutines();
    CameraAnimController->Stop();
    Object& camera = DefaultCamera->Owner();
    KillTweensOf(camera);
    KillTweensOf(Owner());
    camera.SetLocalPosition(cameraRest);
    camera.Parent()->SetLocalPosition({0, 0, 0});
    camera.Parent()->SetLocalEulerAngles({0, 0, 0});
    SetCameraPosition(holderRest);
}

void DungeonCameraController::GlideToRest() { MoveTo(Owner(), holderRest, 0.3f); }

void DungeonCameraController::RestoreCameraState() {
    SetCameraPosition(savedHolderPos);
    DefaultCamera->SetEnabled(true);
}

Routine DungeonCameraController::PlayClip(std::string clip) {
    CameraAnimController->Play(clip);
    co_await Until([this, clip] { return !CameraAnimController->IsPlaying(clip); });
}

Routine DungeonCameraController::PlayDeathCamera() {
    deathRebirthCameraMover->MoveForDeath();
    co_await Until([this] { return !deathRebirthCameraMover->IsMoving(); });
}

Routine DungeonCameraController::PlayRebirthCamera() {
    deathRebirthCameraMover->MoveForRebirth();
    co_await Until([this] { return !deathRebirthCameraMover->IsMoving(); });
}

void DungeonCameraController::AnimEvent_ShowReady() { ShowBanner(&RunScreen::ShowReady, true); }
void DungeonCameraController::AnimEvent_HideReady() { ShowBanner(&RunScreen::ShowReady, false); }
void DungeonCameraController::AnimEvent_ShowGo() { ShowBanner(&RunScreen::ShowGo, true); }
void DungeonCameraController::AnimEvent_HideGo() { ShowBanner(&RunScreen::ShowGo, false); }
void DungeonCameraController::AnimEvent_ShowTreasureBox() { TellRun(&IDungeonController::ShowTreasureBox); }
void DungeonCameraController::AnimEvent_OpenTreasureBox() { TellRun(&IDungeonController::OpenTreasureBox); }

// --- Its director

void ModuleDungeonCameraMoveControl::Reset() {
    *this = {};
    Holder().ReturnToRest();
}

void ModuleDungeonCameraMoveControl::BeginMove(PlayingCamType type) {
    canAutoMoveCamera = false;
    StopPlayingCamAndRestoreState();
    currentPlayingCamType = type;
    SceneObjects().CameraManager->ResetShaking(ScreenType::ScenarioDungeon);
}

void ModuleDungeonCameraMoveControl::StopPlayingCamAndRestoreState() {
    if (currentPlayingCamType == PlayingCamType::None)
        return;
    if (currentPlayingCamType != PlayingCamType::Death)
        return LoggerYelt::Error("ERROR : PLEASE NOTIFY TO PROGRAMMER");
    if (deathOrRebirthCamRoutine.IsRunning()) {
        deathOrRebirthCamRoutine.Stop();
        Holder().SetDeathOrRebirthCameraDefault();
    }
}

void ModuleDungeonCameraMoveControl::Follow() {
    canAutoMoveCamera = true;
    currentPlayingCamType = PlayingCamType::None;
}

Routine ModuleDungeonCameraMoveControl::PlayEnterCamera(std::string clip) {
    BeginMove(PlayingCamType::Enter);
    GlobalEffectSoundManager::PlayCombatReadySound();
    co_await Holder().PlayClip(clip);
    Follow();
}

Routine ModuleDungeonCameraMoveControl::PlayDungeonUseActiveSkillCamera(Ref<HeroActor> targetActor) {
    constexpr const char* clips[] = {nullptr, "DungeonUseActiveSkillCam", "DungeonUseActiveSkillCam2",
                                     "DungeonUseActiveSkillCam3"};
    const char* const clip = clips[SharedRandom().Next(std::ssize(clips))];
    if (!clip)
        co_return;
    BeginMove(PlayingCamType::ActiveSkill);
    Holder().SaveCameraState();
    Holder().SetCameraPosition(targetActor->Position());
    co_await Holder().PlayClip(clip);
    RestoreCamera();
}

void ModuleDungeonCameraMoveControl::RestoreCamera() {
    Holder().RestoreCameraState();
    Follow();
}

Routine ModuleDungeonCameraMoveControl::PlayDungeonClearCamera() {
    BeginMove(PlayingCamType::Clear);
    Holder().GlideToRest(); // the party has lined up there
    co_await Holder().PlayClip("DungeonClearCam");
}

Routine ModuleDungeonCameraMoveControl::PlayDeathCamera() {
    BeginMove(PlayingCamType::Death);
    deathOrRebirthCamRoutine = Holder().Start(Holder().PlayDeathCamera());
    co_await deathOrRebirthCamRoutine;
}

Routine ModuleDungeonCameraMoveControl::PlayRebirthCamera() {
    deathOrRebirthCamRoutine = Holder().Start(Holder().PlayRebirthCamera());
    co_await deathOrRebirthCamRoutine;
    if (currentPlayingCamType == PlayingCamType::Death) // or else a victory has taken over
        Follow();
}

Ref<HeroActor>
ModuleDungeonCameraMoveControl::FindEndmostHeroFromCamera(const std::vector<Ref<HeroActor>>& heroes) {
    const auto rank = [](const HeroActor& hero) { return std::pair(!hero.AmIAlive, hero.Position().z); };
    Ref<HeroActor> endmost;
    for (const Ref<HeroActor>& hero : heroes)
        if (hero && (!endmost || rank(*hero) < rank(*endmost)))
            endmost = hero;
    return endmost;
}

// How far the camera may go on, about, until one of the party, a boss or an arena's opponent is cut by the
// picture's left edge, which runs across the floor, or stands behind the skill row. Negative where that has
// happened.
static float WayToGo(const LevelData& fight) {
    constexpr Vec2 corner{0.1f, 0.17f};
    constexpr float depthOfPicture = 15;
    float way = depthOfPicture;
    const auto keep = [&](const HeroActor& fighter) {
        const Vec2 inside = Vec2(Holder().DefaultCamera->ToViewport(fighter.Position())) - corner;
        way = std::min(way, std::min(inside.x, inside.y) * depthOfPicture);
    };
    for (const Ref<HeroActor>& hero : fight.FriendActors)
        if (hero && hero->AmIAlive)
            keep(*hero);
    for (const Ref<HeroActor>& monster : fight.EnemyActors)
        if (monster && monster->AmIAlive && monster->Status.IsInBattle() &&
            (monster->Status.IsPvP() || monster->HeroData->HeroSpec->IsBoss))
            keep(*monster);
    return way;
}

void ModuleDungeonCameraMoveControl::UpdateCameraPosition(const StageData* section) {
    constexpr float gapsInASecond = 5, smallestStep = 0.005f;
    if (!section || !canAutoMoveCamera)
        return;
    const Ref<HeroActor> endmost = FindEndmostHeroFromCamera(section->LevelData->FriendActors);
    if (!endmost)
        return;
    const Vec3 camera = Holder().CamPos();
    const float ahead = endmost->Position().z - camera.z;
    if (!distZ)
        distZ = ahead;
    const float gap = std::min(ahead - *distZ, WayToGo(*section->LevelData));
    const float step = gap * std::min(gapsInASecond * Time().Delta(), 1.f);
    if (std::abs(step) >= smallestStep)
        Holder().SetCameraPosition(camera + Vec3(0, 0, step));
}

} // namespace inn
