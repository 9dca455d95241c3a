/*
 * Each way in follows the same path: CreateActorFor waits for the actor, the caller tests whether
 * the hero still has one, and only then is it added to the level and, unless it is an enemy, to a
 * count manager. Since the routines pause in between, they hold the hero and level by shared
 * pointer and check again after the wait. Citizens are also noted in SpawnedHeros, which decides
 * whose record RemoveImmediately deletes.
 */
#include "world/population/HeroSpawnManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "constants/Numbers.h"
#include "engine/core/Bindable.h"
#include "engine/core/Random.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "wire/Heroes.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/population/InnHeroCountManager.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

BINDABLE(HeroSpawnManager, Component);

namespace {

// Marks a hero as coming and keeps its place in the room, however its routine ends.
class WalkIn {
public:
    WalkIn(HeroSpawnManager::HeroPtr coming, HeroSpawnManager::LevelPtr into)
        : hero(std::move(coming)), room(std::move(into)) {
        hero->SetCreatingByInnHeroCountManagerFlag(true);
        room->ReserveForSpawn(hero);
    }
    ~WalkIn() {
        hero->SetCreatingByInnHeroCountManagerFlag(false);
        room->RemoveHeroFromReservation(*hero);
    }
    // A copy would give up the reservation twice.
    WalkIn(const WalkIn&) = delete;
    WalkIn& operator=(const WalkIn&) = delete;

private:
    HeroSpawnManager::HeroPtr hero;
    HeroSpawnManager::LevelPtr room;
};

// Takes both by value, because a reference might not outlive the wait.
Routine CreateActorFor(HeroSpawnManager::HeroPtr hero, HeroSpawnManager::LevelPtr level) {
    co_await Player().HeroManager->CreateActor(hero);
    // A level removed during the wait has no LvRendering. Dropping the actor here lets the
    // callers' test of hero->Actor cover this case as well.
    if (!level->LvRendering)
        HeroProcedure::RemoveHeroActorOnly(*hero);
}

} // namespace

Routine HeroSpawnManager::SpawnHeroFromRandomFloorRandomDoorByInnHeroCountManager(HeroPtr hero) {
    // A second call while the hero is still on its way does nothing.
    if (hero->IsCreatingByInnHeroCountManager)
        co_return;
    if (!Player().LevelManager)
        throw std::logic_error("[SpawnHero] null LevelDataManager");
    const auto rooms = Player().LevelManager->GetLevelsThatCanBeEnteredFromInventory();
    // Without rooms there is nothing to choose from, and the remainder below would divide by zero.
    if (rooms.empty())
        co_return;
    const LevelPtr& room = rooms[SharedRandom().Next() % rooms.size()];
    const bool throughLeftDoor = SharedRandom().Next() % 2 == 1;
    // Made before the wait, so the place is held while the actor is created, and named, so that it
    // lasts until SpawnHero has finished.
    const WalkIn walkIn(hero, room);
    co_await SpawnHero(hero, room, true, throughLeftDoor, ActorFoeType::Friend);
}

Routine HeroSpawnManager::SpawnHero(HeroPtr hero, LevelPtr level, bool enterOnInit, bool throughLeftDoor,
                                    ActorFoeType foeType) {
    // Tested before the actor is made, so a hero at work costs no loading.
    if (hero->WorkingDungeonPartyInfo.IsWorking())
        co_return;
    co_await CreateActorFor(hero, level);
    if (!hero->Actor)
        co_return;

    // Not entering still adds the actor to the level, but at a position that the camera does not
    // see.
    if (!enterOnInit)
        level->AddActor(*hero->Actor, foeType, ClientConstants::CameraInvisiblePosition, {0, 0, 0});
    else if (throughLeftDoor)
        level->AddEnteringHeroFromDoor(*hero, foeType, ClientConstants::Tactics_NewlyActivatedHeroFromLeft,
                                       0);
    else
        level->AddEnteringHeroFromDoor(*hero, foeType, ClientConstants::Tactics_NewlyActivatedHeroFromRight,
                                       1);

    // Enemies stop here: they are in the level, but join neither the active heroes nor the count.
    if (foeType != ActorFoeType::Friend)
        co_return;
    // A hero already on the list is not set active again.
    if (HeroDataManager& roster = *Player().HeroManager;
        std::ranges::count(roster.ActiveHiredHeroes, hero) == 0)
        roster.SetActiveHiredHero(hero);
    SceneObjects().InnHeroCountManager->AddHero(hero);
}

Routine HeroSpawnManager::SpawnInnMonster(HeroPtr monster, LevelPtr level, bool enterOnInit,
                                          bool throughLeftDoor) {
    co_await SpawnHero(monster, level, enterOnInit, throughLeftDoor, ActorFoeType::Enemy);
    // Matches the door numbers passed in SpawnHero, 0 for left and 1 for right. The actor may be
    // missing if the spawn came to nothing.
    if (monster->Actor)
        monster->Actor->DoorIndex = throughLeftDoor ? 0 : 1;
}

Routine HeroSpawnManager::SpawnCitizenOnInit(LevelPtr level, const HeroInfo& info) {
    // Not a coroutine itself: info is read before it returns, so the reference need not last as
    // long as the routine.
    return SpawnCitizen(std::move(level), Player().HeroManager->FindById(info.InstanceID));
}

Routine HeroSpawnManager::SpawnCitizen(LevelPtr level, HeroPtr citizen) {
    co_await CreateActorFor(citizen, level);
    if (!citizen->Actor)
        co_return;
    const float yaw = LooseRandom().Value() * 255;
    level->AddEnteringHeroFromPos(*citizen, ActorFoeType::Citizen, citizen->HeroSpec->NPCTacticsOnInit,
                                  level->GenRandomSpawnPosition(), {0, yaw, 0});
    // Reached only once the citizen has an actor, so a failed spawn leaves no id behind.
    SpawnedHeros.push_back(citizen->InstanceID);
    SceneObjects().InnCitizenCountManager->AddCitizen(citizen);
}

void HeroSpawnManager::AddHeroOrCitizenToProperQueue(const HeroPtr& hero) {
    if (hero->IsHired)
        SceneObjects().InnHeroCountManager->AddHero(hero);
    else
        SceneObjects().InnCitizenCountManager->AddCitizen(hero);
}

void HeroSpawnManager::RemoveImmediately(const HeroData& hero) {
    // The id is copied first, since removing the record may destroy the hero. An id that is not
    // listed, or was already erased, removes nothing.
    if (const std::int64_t id = hero.InstanceID; std::erase(SpawnedHeros, id) > 0)
        Player().HeroManager->RemoveHeroData(id);
}

} // namespace inn
