/*
 * Plays the merging of two heroes inside the frame that GrowthScene provides. Ready makes each the
 * other's partner and resets the flags on which the two sides wait. Perform sends both in with
 * mirrored tactics, waits until those have set both move flags, lets the pair glow, and then
 * leaves one hero. The second hero must stay on stage until the glow is over, since the glow
 * touches both actors.
 */
#include "heroes/training/scenes/FusionControl.h"

#include "app/GlobalObjectHolder.h"
#include "app/sound/SoundControl.h"
#include "app/sound/UiSoundManager.h"
#include "constants/ClientConstants.h"
#include "engine/world/ParticleEffect.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/training/TrainingRoom_01_Actor.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"

namespace inn {

namespace {

// Heroes start at a place out of the camera's sight and keep the rotation they have; the tactics
// bring them into view.
void Enter(LevelData& room, HeroData& hero, std::string_view tactics) {
    room.AddEnteringHeroFromPos(hero, ActorFoeType::Friend, tactics, ClientConstants::CameraInvisiblePosition,
                                hero.Actor->Owner().EulerAngles(), true);
}

} // namespace

InnEventCameraCompanion& FusionControl::Camera() const {
    return SceneObjects().InnEventCameraControl->FusionControl;
}

void FusionControl::Ready(HeroActor& actor) {
    // Prepare sets both heroes before it calls this, so for the target the partner is subHero, and
    // for subHero it is the target.
    actor.HeroData->genuineFunsionTarget = actor.HeroData == targetHero ? subHero : targetHero;
    actor.Status.SetIsDoingFusion(true);
    actor.Status.SetIsFusionReady(false);
    actor.Status.SetIsFusionMoveBegun(false);
    actor.Status.SetIsFusionMoveDone(false);
}

Routine FusionControl::Perform() {
    const Ref<HeroActor> actor = targetHero->Actor;
    Enter(*Room().LvData, *targetHero, ClientConstants::Tactics_GenuineFusionLeft);
    Enter(*Room().LvData, *subHero, ClientConstants::Tactics_GenuineFusionRight);
    // Both must have begun to move, or the effect and the glow would start with one hero still out
    // of sight.
    co_await Poll(0.2f, [&] {
        return actor->Status.IsFusionMoveBegun() && subHero->Actor->Status.IsFusionMoveBegun();
    });

    const Ref<ParticleEffect> fusionEffect =
        EffectProcedure::CreateGenuineFusionMainEffect(Room(), Room().Owner().Position() + Vec3(0, 2.75f, 1));
    SceneObjects().SoundControl->UiSoundManager->Fusion->PlayMusic();
    co_await Glow();
    Merge();
    Camera().HideFocusEffect();

    actor->actionControl->BattleCry();
    co_await Seconds(0.2f);
    EffectProcedure::CreateReinforceFinalEffect(Room(), actor->Position());
    co_await WaitUntilStanding();

    // The effect may be gone by itself before this point, so the reference is tested both in the
    // wait and before the destruction.
    co_await Poll(0.2f, [&] { return !fusionEffect || !fusionEffect->IsPlaying(); });
    if (fusionEffect)
        fusionEffect->Owner().Destroy();
    actor->Status.SetIsDoingFusion(false);
}

void FusionControl::Merge() {
    HeroActor& actor = *targetHero->Actor;
    // Only x is taken from the room, which centres the hero between the two sides; height and
    // depth stay as they were.
    actor.moveControl->SetPosition({Room().Owner().Position().x, actor.Position().y, actor.Position().z});
    actor.moveControl->Stop();
    RestoreMainHeroColor();
    // subHero is emptied in the same step, so from here on the cast is the target alone and
    // nothing reaches for the removed hero.
    HeroProcedure::RemoveHero(*std::exchange(subHero, nullptr));
}

} // namespace inn
