// What the game's makers want to know of its players: one call for each thing that is reached, after it
// has been.
//
//     AnalyticsEvent::ItemCrafted();
#pragma once

#include "app/platform/Analytics.h"
#include "engine/records/Enum.h"
#include "foundation/Names.h"

#include <string_view>
#include <vector>

namespace inn {

// Turns what a player reaches into named events. Calls without details send a fixed name straight
// from here, while those for the tutorial, main quest and scenario dungeons build theirs from the
// argument. All go through AnalyticsProcedure::SendEvent, which hands them to the Analytics of
// Services(), so the platform's services must exist before the first call.
struct StageSpec;

struct AnalyticsProcedure {
    // Nothing is sent without a name.
    static void SendEvent(std::string_view name, const std::vector<AnalyticsParameter>& parameters = {});
};

struct AnalyticsEvent {
    // The step's text becomes the end of the event's name, so renaming a step also renames its
    // event.
    NAMED_MEMBER_ENUM(TutorialStep, NicknameCreated = 1, IntroBattle, Pub, FirstBattle, Shop, Exploration);

    static void Login() { AnalyticsProcedure::SendEvent("Login"); }
    // The text is what gets logged, and it need not match the method's name.
    static void AccountCreated() { AnalyticsProcedure::SendEvent("Account_created"); }
    static void TutorialCompleted(TutorialStep step);
    // Index 30 sends "MainQuestCleared1" with QuestIndex 30; from 75 on nothing is sent.
    static void MainquestCompleted(int index);

    // "Scenario03_20" sends "DungeonCleared_N" with Stage 305, which is region 3 times 100 plus
    // stage 5. A name of another form sends nothing.
    static void ScenarioDungeonCleared(const StageSpec& stageSpec);
    static void WeeklyDungeonCleared() { AnalyticsProcedure::SendEvent("WeeklyDungeonCleared"); }
    static void ArenaStarted() { AnalyticsProcedure::SendEvent("ArenaStarted"); }
    static void ArenaHonorStarted() { AnalyticsProcedure::SendEvent("ArenaHonorStarted"); }
    static void ExplorationStarted() { AnalyticsProcedure::SendEvent("ExplorationStarted"); }

    static void ItemDisassembled() { AnalyticsProcedure::SendEvent("ItemDisassembled"); }
    static void ItemModified() { AnalyticsProcedure::SendEvent("ItemModified"); }
    static void ItemReclassified() { AnalyticsProcedure::SendEvent("ItemReclassified"); }
    static void ItemCrafted() { AnalyticsProcedure::SendEvent("ItemCrafted"); }

    static void TrainingStarted() { AnalyticsProcedure::SendEvent("TrainingStarted"); }
    static void TrainingEvolved() { AnalyticsProcedure::SendEvent("TrainingEvolved"); }
    static void TrainingSkillEnhanced() { AnalyticsProcedure::SendEvent("TrainingSkillEnhanced"); }
    static void TrainingReinforced() { AnalyticsProcedure::SendEvent("TrainingReinforced"); }

    static void FloorReinforced() { AnalyticsProcedure::SendEvent("FloorReinforced"); }
    static void RestaurantCrafted() { AnalyticsProcedure::SendEvent("RestaurantCrafted"); }
    static void AlchemyProduced() { AnalyticsProcedure::SendEvent("AlchemyProduced"); }
    static void PurchasedAtGuild() { AnalyticsProcedure::SendEvent("Purchase_Guildshop"); }
};

} // namespace inn
