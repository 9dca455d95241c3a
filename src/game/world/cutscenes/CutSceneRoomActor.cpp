/*
 * Locks a room's doors and hides its bystanders for a cut-scene, then undoes both. Each actor
 * hidden here is noted with its place in disappearedHeroes, and the way back relies on that list
 * alone: FinalizeEvent reveals whoever is still on it. A hero taken off the list beforehand is not
 * revealed by it.
 */
#include "world/cutscenes/CutSceneRoomActor.h"

#include "engine/core/Bindable.h"
#include "heroes/HeroProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActorAutoDoorManager.h"

#include <algorithm>

namespace inn {

BINDABLE(CutSceneRoomActor, InnRoomActor);

void CutSceneRoomActor::InitilizeEvent(const std::vector<std::shared_ptr<HeroData>>& eventHeroes) {
    LockLevel();
    LvData->ForEachActor([&](HeroActor& actor) {
        if (std::ranges::count(eventHeroes, actor.HeroData) == 0)
            DisappearHeroExceptEventHero(actor, true);
    });
}

void CutSceneRoomActor::FinalizeEvent() {
    RestoreAllHeroFromDisappearance();
    UnlockLevel();
}

// --- The doors

void CutSceneRoomActor::LockLevel() {
    // Only the first lock disables the door managers, and only the last unlock enables them: after
    // two locks the count falls from 2 to 1, where nothing changes, and then to 0. Each unlock
    // needs a lock before it, since from -1 the next lock would leave the managers running.
    if (levelLockCount++ == 0) {
        doorLManager->Disable();
        doorRManager->Disable();
    }
    ShutDoors();
}

void CutSceneRoomActor::UnlockLevel() {
    if (--levelLockCount == 0) {
        doorLManager->Enable();
        doorRManager->Enable();
    }
    ShutDoors();
}

// A door is shut in the first frame of the clip that opens it.
void CutSceneRoomActor::ShutDoors() {
    for (const Ref<LevelActorAutoDoorManager>& door : {doorLManager, doorRManager}) {
        Animation().Stop(door->DoorAnimation->StartingClipName);
        Animation().Sample(door->DoorAnimation->StartingClipName, 0);
    }
}

// --- The bystanders

void CutSceneRoomActor::DisappearHeroExceptEventHero(HeroActor& hero, bool createEffect) {
    if (hero.Status.IsHidden())
        return;
    // Noted while the hero still stands there, because this is the place where it is revealed
    // later.
    disappearedHeroes.push_back({hero, hero.Position()});
    if (createEffect)
        EffectProcedure::CreateDisappearEffect(hero.Position());
    HeroProcedure::HideHero(hero);
}

void CutSceneRoomActor::RemoveEventTargetsFromDisappearedList(
    const std::vector<std::shared_ptr<HeroData>>& eventHeroes) {
    std::erase_if(disappearedHeroes, [&](const HiddenHero& hidden) {
        return hidden.Actor && std::ranges::count(eventHeroes, hidden.Actor->HeroData) > 0;
    });
}

void CutSceneRoomActor::CreateRestoreEffectForAllHeroFromDisappearance() {
    // Uses the noted places and leaves the list as it is, so it has to run before FinalizeEvent,
    // which empties the list.
    for (const HiddenHero& hidden : disappearedHeroes)
        EffectProcedure::CreateRevealEffect(hidden.Position);
}

void CutSceneRoomActor::RestoreFromDisappearance(HeroActor& hero, Vec3 position) {
    HeroProcedure::RevealHero(hero, position);
}

void CutSceneRoomActor::RestoreAllHeroFromDisappearance() {
    // The list is emptied before the first hero is revealed, so a second call finds nothing to do.
    for (const HiddenHero& hidden : std::exchange(disappearedHeroes, {}))
        if (hidden.Actor)
            RestoreFromDisappearance(*hidden.Actor, hidden.Position);
}

} // namespace inn
