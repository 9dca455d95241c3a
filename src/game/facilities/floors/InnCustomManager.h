// Lets the inn grow by a floor that the server has added. PlayerData owns it.
//
//     SceneObjects().LevelActorManager->Start(Player().InnCustomManager->BuildNewLevel(floor, false, then));
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Routine.h"
#include "foundation/Names.h"
#include "wire/types/Levels.h"

#include <functional>
#include <memory>

namespace inn {

struct LevelData;

class InnCustomManager {
public:
    static inline Event<> OnAddOrEnhanceLevelDone;
    // Counts the floor's level for missions, and raises that.
    static void AfterAddOrEnhanceLevel(const LevelData& levelData);

    // At the level's Floor. No touch counts until the callback, which comes after the routine has ended.
    Routine BuildNewLevel(std::shared_ptr<LevelData> newLevel, bool showPresentationButCanIgnore,
                          std::function<void()> callback);

    // --- Not used by the game yet
    static int GetLevelCount(LevelType type);
    bool IsBuildingNewLevel() const { return isBuildingNewLevel; }

private:
    void SetBuilding(bool isBuilding);

    bool isBuildingNewLevel = false;
};

} // namespace inn
