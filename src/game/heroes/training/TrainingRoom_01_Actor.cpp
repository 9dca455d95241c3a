/*
 * Keeps the training room clear while a cut-scene has it locked. Who walks in meanwhile is hidden
 * at once, without an effect, unless it belongs to the event; the show's two practice dummies are
 * passed over.
 */
#include "heroes/training/TrainingRoom_01_Actor.h"

#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "heroes/training/TrainingDataManager.h"
#include "world/actors/HeroActor.h"

namespace inn {

BINDABLE(TrainingRoom_01_Actor, CutSceneRoomActor);

void TrainingRoom_01_Actor::InitilizeEvent(const std::vector<std::shared_ptr<HeroData>>& eventHeroes) {
    // No hero is named as exempt here; the event's own come off the disappeared list in the next
    // step.
    CutSceneRoomActor::InitilizeEvent({});
    RemoveEventTargetsFromDisappearedList(eventHeroes);
}

void TrainingRoom_01_Actor::OnActorAdded(HeroActor& heroActor, bool isEventHero) {
    if (IsLevelLocked() && !isEventHero)
        DisappearHeroExceptEventHero(heroActor, false);
}

void TrainingRoom_01_Actor::DisappearHeroExceptEventHero(HeroActor& hero, bool createEffect) {
    const auto isDummyOf = [&hero](int place) {
        return Player().TrainingDataManager->GetTrainee(place).TrainingTarget == hero.HeroData;
    };
    if (!isDummyOf(0) && !isDummyOf(1))
        CutSceneRoomActor::DisappearHeroExceptEventHero(hero, createEffect);
}

} // namespace inn
