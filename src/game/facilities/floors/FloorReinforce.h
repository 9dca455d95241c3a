// Raising a floor by one level, as timed work of builders. AccountData keeps the works, one for each floor at
// most, and their labor parties; both change only by the server's answers.
#pragma once

#include "facilities/labor/TimedWork.h"
#include "wire/types/Levels.h"

#include <functional>

namespace inn {

struct FloorReinforceStatusInfo;
struct InnManagementSpec;
struct LevelData;

struct FloorReinforce {
    using Action = std::function<void()>;

    // Null for a floor that is not built; the next also for one at its highest level.
    static const InnManagementSpec* GetCurrentReinforceSpec(LevelType levelType);
    static const InnManagementSpec* GetNextReinforceSpec(LevelType levelType);
    // There is such a step, and the owner's room is high enough for it.
    static bool IsReinforceable(const InnManagementSpec* step);
    static bool IsMaterialSatisfy(int baseItemIndex, int count);

    // Running, or finished and not yet collected; else null.
    static const FloorReinforceStatusInfo* FindStatus(LevelType levelType);
    static WorkTime TimeOf(const FloorReinforceStatusInfo& status);

    // --- Requests. The callback comes once the answer is applied, and not after a refusal.
    static void BeginFloorReinforce(LevelType levelType, const WorkerList& builders, Action successCallback);
    // The gems that are sent are paid.
    static void CompleteFloorReinforce(LevelType levelType, int useGem, Action successCallback);
    static void CancelFloorReinforce(LevelType levelType, Action successCallback);

    static void IncreaseFloorLevel(LevelData& levelData, LevelType levelType);
    // After the login: builders and gauges of all stored works.
    static void MakeHeroesWork();

    // --- Not used by the game yet
    static bool IsAllMaterialSatisfy(const InnManagementSpec& spec);
    static int GetImmediateEndRequireGem(const FloorReinforceStatusInfo& status) {
        return TimeOf(status).ImmediateEndRequireGemCost();
    }

    // Of the floors that are built and can be raised.
    static int GetMinFloorLevelOfTavern();
    static int GetMaxFloorLevelOfTavern();
};

} // namespace inn
