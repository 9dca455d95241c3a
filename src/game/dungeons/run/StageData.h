// The stage of one run: its row, its levels, and the making and placing of those who fight against the party.
// Its controller holds it from the start of the run to the removal; its levels point back weakly.
#pragma once

#include "data/stages/StageSpecs.h"
#include "data/stages/WaveSpecManager.h"
#include "engine/core/Ref.h"
#include "engine/core/Routine.h"
#include "heroes/HeroLists.h"

#include <memory>
#include <vector>

namespace inn {

class HeroActor;
class Party;
struct LevelData;

using WaveData = WaveSpecManager::WaveData;

class StageData : public std::enable_shared_from_this<StageData> {
public:
    using Actors = std::vector<Ref<HeroActor>>;
    using Spawned = std::shared_ptr<Actors>; // through which a routine hands over whom it has made

    std::int64_t InstanceID = 0;
    const inn::StageSpec* StageSpec = nullptr;
    std::shared_ptr<inn::LevelData> LevelData;     // where the fight is; none once the run is removed
    std::shared_ptr<inn::LevelData> DoorLevelData; // its copy behind it, where the level's row asks for one
    bool isAllDied = false;

    Routine Initialize(); // puts its levels on top of their stack

    // --- Monsters. They are parked out of sight, or thrown away where the stage has gone meanwhile.
    Routine LoadMonsters(WaveData wave, Spawned spawnedMonsters);
    // So many of the wave's names, drawn by these weights.
    Routine GenerateRandomMimics(WaveData wave, Spawned spawnedMonsters, int count, std::vector<float> prob);
    void PositioningMonstersAtHiddenArea(const HeroDataList& heroes); // null for an empty slot
    // They appear on the starting points from that one on.
    Routine PositioningAndSetEffectOnMonster(Actors heroes, int offset);

    // --- The other side in the arena
    static void SpawnArenaEnemy(const Party& formation);
    Routine WaitForSpawnArenaEnemy(std::shared_ptr<Party> party, Spawned spawnedEnemies);
    Routine PositioningAndSetEffectOnArenaEnemy(Actors heroes, std::shared_ptr<Party> party);

    // The first two advanced passive skills of `friends` that aim at all enemies weaken each of those.
    static void SetDebuffByAdvancedPassiveSkill(const HeroDataList& enemies, const HeroDataList& friends);
    void AddAura(HeroActor& actor) const;

private:
    Routine AddLevel(bool isDoorLevel);
    std::shared_ptr<HeroData> MakeMonster(const Text& name, int waveLevel, int waveReinforcement) const;
    Routine Spawn(HeroDataList slots, Spawned spawnedMonsters);
    Routine AppearAt(Actors heroes, std::vector<std::size_t> points);
};

// Player().StageManager
class StageDataManager {
public:
    Routine CreateStage(const StageSpec* stageSpec, std::shared_ptr<StageData> stageData) const;
    static StageSpec GetPvPStageSpec(std::string_view levelActorName);
};

} // namespace inn
