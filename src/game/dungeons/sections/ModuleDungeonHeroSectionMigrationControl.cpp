/*
 * Takes a party from one level into the next in two steps that share nextLevel and the list of
 * migrants. MigrateHeroesBegin pairs each friend with a target, sets them back by a common
 * distance and starts them running. WaitForHeroMigration has to follow once that has ended, and
 * hands each one to the new level on arrival, until the list is empty.
 */
#include "dungeons/sections/ModuleDungeonHeroSectionMigrationControl.h"

#include "battle/rules/HeroActorBuffControl.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"

namespace inn {

namespace {

using Migration = ModuleDungeonHeroSectionMigrationControl;

// Of the hero, or of the relic that stands for it.
ActorMoveControl& FeetOf(const HeroActor& hero) {
    if (const Ref<PropActor> relic = hero.HeroData->Relic)
        return *relic->moveControl;
    return *hero.moveControl;
}

} // namespace

Routine Migration::MigrateHeroesBegin(std::shared_ptr<StageData> currSection,
                                      std::shared_ptr<StageData> nextSection) {
    nextLevel = nextSection->LevelData;
    InitTargetPositionObjects(currSection->LevelData->FriendActors);
    LocateHeroOnStartPosition();
    // Until a hero is alive or has a relic, FeetOf can't tell which of the two should run. The
    // orders wait in a second loop so that the party sets off together.
    for (const Migrant& migrant : migrants)
        while (!migrant.Hero->AmIAlive && !migrant.Hero->HeroData->Relic)
            co_await Seconds(0.1f);
    for (const Migrant& migrant : migrants)
        FeetOf(*migrant.Hero).SetRunDirectTargetPosition(migrant.Target);
}

void Migration::InitTargetPositionObjects(const StageData::Actors& actors) {
    const auto& places = nextLevel->LvRendering->BoxConnector->PcPositions;
    migrants.clear();
    for (const Ref<HeroActor>& hero : actors)
        migrants.push_back({hero, migrants.size() < places.size() ? places[migrants.size()]->Position()
                                                                  : nextLevel->GenRandomSpawnPosition()});
}

// In their order, with the foremost two units into the level.
void Migration::LocateHeroOnStartPosition() const {
    float farthest = 0;
    for (const Migrant& migrant : migrants)
        farthest = std::max(farthest, migrant.Target.z);
    // One shift for all keeps their formation. With the farthest target at z 30 and the level at z
    // 20, it is 30 - 20 - 2 = 8, so the foremost starts at 22.
    const Vec3 back{0, 0, farthest - nextLevel->LvRendering->Owner().Position().z - 2};
    for (const Migrant& migrant : migrants) {
        migrant.Hero->buffControl->ClearAll(); // a stun that ended on the way would stop its run
        migrant.Hero->HeroData->StopTactics();
        FeetOf(*migrant.Hero).Stop();
        FeetOf(*migrant.Hero).SetPosition(migrant.Target - back);
    }
}

Routine Migration::WaitForHeroMigration() {
    while (!migrants.empty()) {
        co_await Seconds(0.3f);
        std::erase_if(migrants, [this](const Migrant& migrant) {
            HeroActor& hero = *migrant.Hero;
            if (!ActorMoveControl::IsSamePosition(FeetOf(hero).Owner().Position(), migrant.Target))
                return false;
            // Removed from the old level before joining the new one. The exact target is passed
            // on, as the place reached need only count as the same position.
            HeroProcedure::RemoveHeroFromContainingLevel(*hero.HeroData);
            nextLevel->AddActor(hero, ActorFoeType::Friend, migrant.Target, hero.Owner().EulerAngles());
            return true;
        });
    }
}

} // namespace inn
