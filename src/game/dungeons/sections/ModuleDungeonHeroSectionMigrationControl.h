// Moves a party on from one section of a stage to the next: its heroes, and the relics of the fallen, are put
// behind the next one's spawn points and run there. Its owner keeps it for as long as its routines run.
#pragma once

#include "dungeons/run/StageData.h"
#include "engine/core/Math.h"

namespace inn {

class ModuleDungeonHeroSectionMigrationControl {
public:
    // --- Not used by the game yet
    // Ends as they begin to run, which waits for those who are still falling.
    Routine MigrateHeroesBegin(std::shared_ptr<StageData> currSection,
                               std::shared_ptr<StageData> nextSection);
    // Ends when all have arrived, and belong to the next section's level.
    Routine WaitForHeroMigration();

private:
    struct Migrant {
        Ref<HeroActor> Hero;
        Vec3 Target;
    };

    void InitTargetPositionObjects(const StageData::Actors& actors);
    void LocateHeroOnStartPosition() const;

    std::shared_ptr<LevelData> nextLevel;
    std::vector<Migrant> migrants; // who have not arrived
};

} // namespace inn
