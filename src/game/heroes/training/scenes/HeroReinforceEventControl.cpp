/*
 * Seats the hero, lets the room's clip bring chair and hero to the table, and has it eat while it
 * glows. Eating is an endless routine beside the main one, which speeds it up and stops it. What
 * SitDown and the meal change on the actor, its parent, its speed and the cake, is put back by
 * ClearTable before the hero stands up and cheers.
 */
#include "heroes/training/scenes/HeroReinforceEventControl.h"

#include "app/GlobalObjectHolder.h"
#include "app/sound/SoundControl.h"
#include "app/sound/UiSoundManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/training/TrainingRoom_01_Actor.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"

namespace inn {

namespace {

constexpr std::string_view eatingClip = "Drinking_01";
constexpr std::string_view tableClip = TrainingRoom_01_Actor::AnimationNameForReinforceEvent;

// Runs beside the scene: the music starts one second after the meal does, about half a second into
// the glow.
Routine PlayMainSound() {
    co_await Seconds(1);
    SceneObjects().SoundControl->UiSoundManager->Fusion->PlayMusic();
}

} // namespace

InnEventCameraCompanion& HeroReinforceEventControl::Camera() const {
    return SceneObjects().InnEventCameraControl->HeroReinforceControl;
}

void HeroReinforceEventControl::Ready(HeroActor& actor) {
    actor.moveControl->Stop();
    actor.Status.SetIsReinforceMoveDone(false);
}

Routine HeroReinforceEventControl::Reinforce(std::function<void(HeroPtr)> callback) {
    // The hero is captured now because Play clears oriHero before it calls back. It is the one the
    // player chose, even where a double has acted for it.
    return Play(HeroVoiceType::Enhance, [callback, hero = oriHero] { callback(hero); });
}

Routine HeroReinforceEventControl::Perform() {
    const Ref<HeroActor> actor = targetHero->Actor;
    co_await SitDown();
    co_await PlayRoomClip(tableClip);

    // The handle is kept because Eat does not end by itself.
    RoutineHandle eating = actor->Start(Eat());
    SceneObjects().ActorController->Start(PlayMainSound());
    co_await Seconds(0.5f);
    // The speed grows with the glow: at half time it is 1 + 10 * 0.5 = 6, and from a share of 0.9,
    // after 2.7 seconds, it stays at 10.
    co_await Glow([actor](float share) { actor->SetAnimSpeed(std::min(1 + 10 * share, 10.0f)); });

    RestoreMainHeroColor();
    EffectProcedure::CreateReinforceFinalEffect(Room(), actor->Position());
    // Stopped before the table is cleared, or the loop would start the eating clip again under the
    // steps that follow.
    eating.Stop();
    ClearTable();
    Camera().HideFocusEffect();

    actor->actionControl->Animation->Sample(eatingClip, 0);
    actor->actionControl->BattleCry();
    co_await WaitUntilStanding();
}

// The room's clip moves the chair, and the hero with it.
Routine HeroReinforceEventControl::SitDown() {
    const Ref<HeroActor> actor = targetHero->Actor;
    Object& chair = Room().ChairForReinforceEvent();
    // Placed exactly on the chair before it becomes the chair's child, so that the two move as one
    // during the clip.
    Room().LvData->AddActor(*actor, ActorFoeType::Friend, chair.Position(), chair.EulerAngles(), true);
    actor->Owner().SetParent(chair);
    HeroProcedure::RevealHero(*actor, actor->Position());
    // Without this the hero's own tactics could go on acting while it sits.
    targetHero->SuspendTactics();
    actor->actionControl->PlayAnimation("SitLoop_01");
    // The sitting pose gets one frame to take hold before the animations are paused; the hero then
    // stays in it until Eat resumes them.
    co_await NextFrame();
    actor->actionControl->PauseAllAnimation();
}

Routine HeroReinforceEventControl::Eat() {
    HeroActorActionControl& clips = *targetHero->Actor->actionControl;
    clips.ResumeAllAnimation();
    cakeControl.CreateCake(*targetHero->Actor);
    for (;;) {
        // Started again whenever it has run out, so the meal lasts as long as the routine does, at
        // whatever speed is set.
        if (!clips.IsPlaying(eatingClip))
            clips.PlayAnimation(eatingClip);
        co_await NextFrame();
    }
}

void HeroReinforceEventControl::ClearTable() {
    HeroActor& actor = *targetHero->Actor;
    // Hung on the room before the table clip is reset below, or the hero would be carried back
    // along with the chair.
    actor.Owner().SetParent(Room().Owner());
    actor.moveControl->Stop(); // where the chair has brought it
    // Takes back the speed that the glow has driven up to 10, so that the battle cry plays at the
    // normal pace.
    actor.SetAnimSpeed(1);
    cakeControl.RemoveCake();
    EffectProcedure::CreateDisappearEffect(actor.Position() + Vec3(0, 1, -5));
    Room().Animation().Sample(tableClip, 0);
}

} // namespace inn
