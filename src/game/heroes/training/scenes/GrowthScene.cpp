/*
 * Runs the common course of a growth cut-scene around the steps that a derived scene supplies.
 * Prepare settles who is on stage, gives each a fresh hidden actor and calls Ready on it; Play
 * then locks the room, starts Perform as a routine of its own, and afterwards frees the hero and
 * the room. The hero pointers are the shared state: they are set in Prepare, may be changed by
 * Perform, and are cleared at the end of Play or by Abandon, so Prepare has to come first each
 * time.
 */
#include "heroes/training/scenes/GrowthScene.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/ClientConstants.h"
#include "engine/core/Time.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/training/TrainingDataManager.h"
#include "heroes/training/TrainingRoom_01_Actor.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/actors/sound/HeroVoiceSoundControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/population/InnHeroCountManager.h"

namespace inn {

namespace {

InnHeroCountManager& Population() { return *SceneObjects().InnHeroCountManager; }

} // namespace

TrainingRoom_01_Actor& GrowthScene::Room() {
    // TrainingRoom() gives none before the room is built, so a scene can only be played once it
    // stands.
    return *TrainingRoom()->LvRendering->Owner().Get<TrainingRoom_01_Actor>();
}

HeroDataList GrowthScene::Cast() const {
    return subHero ? HeroDataList{targetHero, subHero} : HeroDataList{targetHero};
}

// --- Before

Routine GrowthScene::Prepare(HeroPtr chosen, HeroPtr partner) {
    // Stays false until the last actor is loaded and readied, so that a caller can tell when the
    // scene may be played.
    HeroLoadingDone = false;
    oriHero = targetHero = chosen;
    subHero = partner;
    // A hero with a party stays where it is, and a copy under a temporary ID acts for it. With an
    // OwnerPartyID of 0 the hero itself goes on stage, and oriHero and targetHero are the same.
    isDouble = chosen->OwnerPartyID != 0;
    if (isDouble)
        targetHero =
            Player().HeroManager->CopyHeroDataWithoutActor(*chosen, ClientConstants::GenerateTempID());

    for (const HeroPtr& hero : Cast()) {
        // Only the target is entered among the inn's heroes; a fusion's second hero is merely told
        // to stay.
        co_await LoadActor(hero, hero == targetHero);
        HeroProcedure::HideHero(*hero->Actor);
        Ready(*hero->Actor);
    }
    HeroLoadingDone = true;
}

// Replaces whatever actor the hero has. The order matters: a creation under way is awaited first,
// then the old actor and its place in the queue go, and only then is the hero registered anew and
// its new actor made.
Routine GrowthScene::LoadActor(HeroPtr hero, bool isWandering) {
    HeroDataManager& roster = *Player().HeroManager;
    co_await roster.WaitForActorCreationgDone(hero); // it may be about to walk in
    if (hero->Actor)
        EffectProcedure::CreateDisappearEffect(hero->Actor->Position());
    RemoveActor(*hero);
    if (isWandering)
        Population().AddHero(hero);
    Population().SetHeroMustStay(hero);

    hero->SetCreatingByInnHeroCountManagerFlag(true); // so that the inn makes no second actor meanwhile
    co_await roster.CreateActor(hero);
    hero->SetCreatingByInnHeroCountManagerFlag(false);
    // The player must not pick the hero during the scene; FinalizeHero allows it again.
    hero->Actor->DisablePicking();
}

// One who stands in no level does not leave the inn's lists by itself.
void GrowthScene::RemoveActor(HeroData& hero) {
    HeroProcedure::RemoveHeroActorOnly(hero);
    Population().RemoveHeroFromQueue(hero);
}

void GrowthScene::Abandon() {
    for (const HeroPtr& hero : Cast())
        RemoveActor(*hero);
    oriHero = targetHero = subHero = nullptr;
}

// --- The scene

Routine GrowthScene::Play(HeroVoiceType voice, std::function<void()> callback) {
    Camera().BeginCameraWork(TrainingRoom());
    Camera().ShowFocusEffect();
    Room().InitilizeEvent(Cast());

    // On its own, so that the player gets the screen back even where it fails.
    const RoutineHandle performance = SceneObjects().ActorController->Start(Perform());
    // Waits only for the routine to end, not for its success, so the steps below also follow a
    // performance that broke off.
    co_await Until([&] { return !performance.IsRunning(); });

    Camera().HideFocusEffect();
    Camera().FinCameraWork();
    // Must come before the pointers are cleared. It acts on whoever is the target now, which after
    // an evolution is the new hero.
    FinalizeHero(voice);
    oriHero = targetHero = subHero = nullptr;

    co_await Seconds(0.5f);
    Room().CreateRestoreEffectForAllHeroFromDisappearance();
    co_await Seconds(0.3f);
    Room().FinalizeEvent();
    // The callback comes last, when the event's view has closed and the scene's pointers are
    // already empty.
    co_await Until([] { return !SceneObjects().InnEventCameraControl->IsEventOpen(); });
    callback();
}

void GrowthScene::FinalizeHero(HeroVoiceType voice) const {
    // Comes before the test for an actor, so that a hero left without one is not held in the inn
    // for good.
    Population().FreeHeroFromMustStayState(*targetHero);
    if (!targetHero->Actor)
        return;
    Game().HeroVoiceSoundControl->PlaySound(*targetHero->Actor, voice);
    // A double has no life in the inn to go back to, so it runs out, and neither picking nor the
    // inn's list is restored for it.
    if (isDouble)
        return targetHero->StartTactics(ClientConstants::Tactics_InnLeavingRun);
    targetHero->StartTactics();
    targetHero->Actor->EnablePicking();
    Population().AddHero(targetHero); // the inn may have forgotten it while it stood in no level
}

// --- Steps

Routine GrowthScene::PlayRoomClip(std::string_view clip) {
    ClipPlayer& animation = Room().Animation();
    animation.Stop(clip);
    animation.Blend(clip);
    // Ends with the clip, so a scene can put its next step straight after it.
    co_await Until([&] { return !animation.IsPlaying(clip); });
}

Routine GrowthScene::Glow(std::function<void(float)> eachFrame) {
    constexpr float seconds = 3, rimPower = 3;
    // The share starts at 0 and stays below 1: after 1.5 seconds it is 0.5, a middle grey. The
    // colours are left on at the end, and taking them off is up to the scene.
    for (float elapsed = 0; elapsed < seconds; elapsed += Time().Delta()) {
        const float share = elapsed / seconds;
        const Colour grey{share, share, share, 1};
        for (const HeroPtr& hero : Cast()) {
            hero->Actor->MaterialControl.OutlineControl.ShowOutLine(grey, 0);
            hero->Actor->MaterialControl.RimControl.ShowRimLight(grey, rimPower);
        }
        if (eachFrame)
            eachFrame(share);
        co_await NextFrame();
    }
}

void GrowthScene::RestoreMainHeroColor() const {
    targetHero->Actor->MaterialControl.OutlineControl.HideOutline();
    targetHero->Actor->MaterialControl.RimControl.HideRimLight();
}

Routine GrowthScene::WaitUntilStanding() {
    // The target is read at each check, so after a swap this waits for the new hero.
    return Poll(0.2f, [this] { return targetHero->Actor->actorState->IsStanding(); });
}

Routine GrowthScene::Poll(float interval, std::function<bool()> holds) {
    // Tests before it waits, so a condition that already holds costs no time; otherwise its coming
    // true is noticed up to one interval late.
    while (!holds())
        co_await Seconds(interval);
}

} // namespace inn
