// Brings heroes, citizens and intruders into the inn: it has their actors made, and lets them in. Lives in
// the main scene.
//
//     co_await SceneObjects().HeroSpawnManager->SpawnHero(hero, bedroom, true, true, ActorFoeType::Friend);
//
// Nobody comes whose actor was taken away, or whose room was removed, while the actor was being made.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "wire/types/Heroes.h"

#include <memory>
#include <vector>

namespace inn {

class HeroData;
struct HeroInfo;
struct LevelData;

class HeroSpawnManager : public Component {
public:
    using HeroPtr = std::shared_ptr<HeroData>;
    using LevelPtr = std::shared_ptr<LevelData>;

    // Into any room that has space, which counts it from now on.
    Routine SpawnHeroFromRandomFloorRandomDoorByInnHeroCountManager(HeroPtr hero);
    // Through a door, or else out of sight. A friend joins those who wander; one who is at work does not
    // come.
    Routine SpawnHero(HeroPtr hero, LevelPtr level, bool enterOnInit, bool throughLeftDoor,
                      ActorFoeType foeType);
    Routine SpawnInnMonster(HeroPtr monster, LevelPtr level, bool enterOnInit, bool throughLeftDoor);

    void RemoveImmediately(const HeroData& hero); // its record, if it was spawned as a citizen

    // --- Not used by the game yet
    Routine SpawnCitizenOnInit(LevelPtr level, const HeroInfo& info); // anywhere in the room
    static void AddHeroOrCitizenToProperQueue(const HeroPtr& hero);

private:
    Routine SpawnCitizen(LevelPtr level, HeroPtr citizen);

    std::vector<std::int64_t> SpawnedHeros; // the citizens' ids
};

} // namespace inn
