// Where things happen in a level: its dummies, filed by their names as the level is loaded, and its walk
// grid. Letter case does not matter, and each list is sorted by name.
#pragma once

#include "engine/core/Component.h"
#include "engine/records/Enum.h"
#include "foundation/Names.h"

#include <span>
#include <vector>

namespace inn {

class LevelActorPropMatrix;

NAMED_ENUM(LevelActorConnectorType, Random, EventSectionEndInit_01, EventSectionEndMain_01, SpawnNpc,
           StartingEnemy, SpawnPc, VictoryPC, SpawnEnemyMain, SpawnEnemyInit, TreasureBox, COUNT);

class LevelActorBoxConnector : public Component {
public:
    using Dummies = std::vector<Ref<Object>>;

    // --- From the template
    Ref<LevelActorPropMatrix> PropMatrix; // on the same object; none without a grid
    OptionalRef<Object> MainSignUiPositionObject;
    bool LogsFiling = true;

    // --- By name
    Dummies PcPositions;                // SpawnPc_01, …
    Dummies NpcPositions;               // SpawnNpc_
    Dummies EnemyPositions;             // SpawnEnemy_
    Dummies VictoryPcPositions;         // VictoryPc_
    Dummies EnemySpawnMainPositions;    // SpawnEnemyMain_
    Dummies EnemySpawnInitPositions;    // SpawnEnemyInit_
    Ref<Object> SectionEndInitPosition; // EventSectionEndInit_01
    Ref<Object> SectionEndMainPosition; // EventSectionEndMain_01
    Ref<Object> TreasureBoxPosition;    // Treasure…
    Ref<Object> StageCenter;            // StageCenter…
    Ref<Object> MainSign;               // …_Sign
    Ref<Object> CustomCameraPosition;   // Camera
    Ref<Object> TitleObject;            // Title
    Ref<Object> DungeonModuleBG;        // …_BG and …_FG, which are deactivated until they are wanted
    Ref<Object> DungeonModuleFG;

    void InitializeBoxConnectorByExport();

    // A type that is no list, or no place at all, gives nothing and an error in the log.
    std::span<const Ref<Object>> FindPositions(LevelActorConnectorType type) const;
    Ref<Object> FindAndSelectRandomly(LevelActorConnectorType type) const;

private:
    void File(Object& dummy);
};

} // namespace inn
