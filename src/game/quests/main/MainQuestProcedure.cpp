/*
 * Carries what the player does into the running main quest and answers what that quest wants.
 * Deeds work on the stored CurrentProgress, while collecting is judged from the player's holdings
 * after an item change. Both paths can announce a reached goal and then refresh the quest panel.
 * The item checkers and the stage search only read.
 */
#include "quests/main/MainQuestProcedure.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/quests/Deed.h"
#include "data/rooms/RoomSpecs.h"
#include "data/stages/StageSpecManagers.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "quests/QuestStanding.h"
#include "quests/banners/UiSysMsgRequestClear.h"
#include "quests/main/MainQuestDataManager.h"

#include <algorithm>

namespace inn {

namespace {

using Mission = PubRareRequestMissionType;

MainQuestDataManager& Quests() { return *Player().MainQuestDataManager; }

// Null both without a running quest and for a quest whose goal is no deed, so callers need one
// test for the two.
const PubActingRequestSpec* RunningGoal() {
    const MainQuestSpec* const quest = Quests().RunningQuestSpec();
    return quest ? QuestGoals::DeedOf(*quest) : nullptr;
}

bool IsRunning(PubRequestType type) {
    const MainQuestSpec* const quest = Quests().RunningQuestSpec();
    return quest && quest->RequestType == type;
}

// Dereferences the current quest, so a caller must first have made sure that one is running.
void Announce() { UiSysMsgRequestClear::CreateAndPushMessage(*Quests().CurrentQuestSpec()); }

// The goal of a quest with items of its own, while that is of this kind and still open.
const PubActingRequestSpec* OpenQuestItemGoal(Mission type) {
    // The goal counts as closed once it is reached, and from then on the checkers below answer
    // false.
    const PubActingRequestSpec* const goal = IsRunning(PubRequestType::QuestItem) ? RunningGoal() : nullptr;
    return goal && goal->MissionType == type && !Quests().IsGoalReached() ? goal : nullptr;
}

} // namespace

void MainQuestProcedure::UpdateQuestProgress(const Deed& deed) {
    const PubActingRequestSpec* const goal = RunningGoal();
    if (!goal)
        return;
    // A reference, so that Advance works on the stored progress itself. For the same reason
    // wasOpen has to be read before that call. With a goal of 3, a stage that takes progress from
    // 2 to 3 is announced, and one that counts again at 3 is not, as wasOpen is then false.
    int& progress = Quests().CurrentProgress;
    const bool wasOpen = progress < goal->ClearConditionNum;
    const bool counts =
        deed.Advance(progress, *Quests().CurrentQuestSpec(), PlayerHoldings(), Player().AccountData.Mileage);
    // Stages are played again and again, so that only the one that reaches the goal is announced.
    if (counts && progress >= goal->ClearConditionNum && (wasOpen || !deed.IsStage()))
        Announce();
    // Runs also for a deed that did not count, but not without a goal.
    RefreshQuestPanel();
}

void MainQuestProcedure::CheckBaseCommission(int baseItemIndex, int stackCount) {
    if (!IsRunning(PubRequestType::Collecting))
        return;
    const auto needs = QuestGoals::NeedsOf(*Quests().CurrentQuestSpec());
    // While units are lacking the pub gets its new icon, and the change that completes the set is
    // announced. With any other result nothing is shown and the panel is left alone.
    switch (QuestGoals::AfterItemChange(needs, baseItemIndex, stackCount, PlayerHoldings())) {
    case QuestGoals::Collecting::Lacking: Player().PubRequestDataManager->SetNewIcon(); break;
    case QuestGoals::Collecting::JustCompleted: Announce(); break;
    default: return;
    }
    RefreshQuestPanel();
}

bool MainQuestQuestItemChecker::IsUseQuestItem(const InnManagementSpec& spec) {
    const PubActingRequestSpec* const goal = OpenQuestItemGoal(Mission::FloorReinforce);
    // The target names a floor as text, so it is turned into a floor type before the two are
    // compared.
    return goal && QuestGoals::FloorNamed(goal->MissionTarget) == spec.FloorLevelType;
}

// The spec is not looked at: an open restaurant goal fits whichever one is passed.
bool MainQuestQuestItemChecker::IsUseQuestItem(const RestaurantSpec&) {
    return OpenQuestItemGoal(Mission::Restaurant) != nullptr;
}

bool MainQuestQuestItemChecker::IsUseQuestItem(Mission type, std::string_view target) {
    const PubActingRequestSpec* const goal = OpenQuestItemGoal(type);
    return goal && goal->MissionTarget == target;
}

const ScenarioDungeonStageSpec*
QuestStageSpecSearchProcedure::FindQuestStageSpecByName(std::string_view uniqueName) {
    const auto stages = Specs().ScenarioDungeonStageSpec->GetAllSpecs();
    const auto found =
        std::ranges::find_if(stages, [&](const StageSpec& stage) { return stage.UniqueName == uniqueName; });
    return found == stages.end() ? nullptr : &*found;
}

const ScenarioDungeonStageSpec* QuestStageSpecSearchProcedure::FindStageOf(const PubRequestSpec& request) {
    const PubActingRequestSpec* const goal = QuestGoals::DeedOf(request);
    // MissionTarget is looked up as a stage name for dungeon missions alone; other missions use
    // the same field for other things.
    return goal && goal->MissionType == Mission::Dungeon ? FindQuestStageSpecByName(goal->MissionTarget)
                                                         : nullptr;
}

} // namespace inn
