// Where features report their successes to the running main quest, and ask what it wants of them. Without a
// running quest that asks for it, a report does nothing. The server counts the same by itself.
//
//     MainQuestProcedure::UpdateQuestProgress(PubRareRequestMissionType::Blacksmith, "Craft");
#pragma once

#include "wire/types/Levels.h"
#include "wire/types/Quests.h"
#include "wire/types/Shops.h"

#include <cstdint>
#include <string_view>

namespace inn {

struct ExplorationSpec;
struct InnManagementSpec;
struct RestaurantSpec;
struct ScenarioDungeonStageSpec;
struct StageSpec;

struct MainQuestProcedure {
    static void UpdateQuestProgress(const StageSpec& stageSpec); // its reward is collected
    static void UpdateQuestProgress(const ExplorationSpec& expSpec);
    static void UpdateQuestProgress(PubRareRequestMissionType type);
    static void UpdateQuestProgress(PubRareRequestMissionType type, std::string_view workName);
    static void UpdateQuestProgress(LevelType levelType); // that floor has been raised
    // With all that the account has of it now.
    static void UpdateQuestProgress(PubRareRequestMissionType type, MoneyTypes moneyType, std::int64_t value);
    // After so many units of a stackable item have come or gone.
    static void CheckBaseCommission(int baseItemIndex, int stackCount);
};

// Whether a work is the task of the running quest, to be done with the quest's own items.
struct MainQuestQuestItemChecker {
    static bool IsUseQuestItem(const InnManagementSpec& spec);
    static bool IsUseQuestItem(const RestaurantSpec& spec);
    static bool IsUseQuestItem(PubRareRequestMissionType type, std::string_view target);
};

struct QuestStageSpecSearchProcedure {
    // Null where the scenario has no such stage.
    static const ScenarioDungeonStageSpec* FindQuestStageSpecByName(std::string_view uniqueName);
};

} // namespace inn
