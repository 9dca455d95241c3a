// How the running main quest hears what the player has done (app/account/Deeds.h), and where features ask
// what it wants of them. Without a running quest that asks for it, a report does nothing.
#pragma once

#include "wire/types/Quests.h"

#include <string_view>

namespace inn {

class Deed;
struct InnManagementSpec;
struct PubRequestSpec;
struct RestaurantSpec;
struct ScenarioDungeonStageSpec;

struct MainQuestProcedure {
    static void UpdateQuestProgress(const Deed& deed);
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
    // The stage that a request asks for; null where it asks for something else.
    static const ScenarioDungeonStageSpec* FindStageOf(const PubRequestSpec& request);
};

} // namespace inn
