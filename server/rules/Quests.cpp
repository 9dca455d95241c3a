#include "server/rules/Quests.h"

#include "data/SpecManagers.h"
#include "data/formulas/Missions.h"
#include "data/formulas/Stages.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/quests/PubRequestSpecManager.h"
#include "data/stages/StageOpening.h"
#include "data/stages/StageSpecManagers.h"
#include "server/game/Refuse.h"
#include "server/rules/AddOnce.h"
#include "server/rules/Work.h"

#include <algorithm>

namespace inn::server {

Holdings HoldingsOf(const Account& account) {
    return {.ItemCount = [&account](int item) { return QuestGoals::AsProgress(CountItems(account, item)); },
            .FloorLevel =
                [&account](LevelType type) {
                    const LevelInfo* const floor = FindFloor(account, type);
                    return floor ? floor->Level : 0;
                }};
}

void HandIn(Account& account, const PubRequestSpec& request, int progress, ServerFailureType otherwise) {
    Require(request.RequestType == PubRequestType::Playing ||
                QuestGoals::IsReached(request, progress, HoldingsOf(account)),
            otherwise);
    for (const ItemNeed need : QuestGoals::NeedsOf(request))
        TakeItems(account, need.Item, need.Count);
}

Reward RewardOf(const PubRequestSpec& request) {
    Reward reward{.AccountExp = request.PlayerExp};
    for (std::size_t column = 0; column < request.DropItemIDs.size(); ++column)
        reward.Items[request.DropItemIDs[column]] += request.DropItemCounts[column];
    return reward;
}

void TakeBackEmergencies(Account& account) {
    MainQuestInfo& story = account.Info.MainQuestInfo.Edit();
    const MainQuestSpec* const quest =
        story.CurrentInstanceID != 0 ? Specs().MainQuestSpecManager->FindQuestByIndex(story.CurrentQuestIndex)
                                     : nullptr;
    if (quest && quest->RequestType == PubRequestType::Playing)
        story.CurrentInstanceID = story.CurrentProgress = 0;

    auto& accepted = account.Info.PubRequestInfo.Edit().PurchasedCommissionList;
    for (const auto& [id, commission] : accepted.Copy())
        if (commission.RequestType == PubRequestType::Playing)
            accepted.Remove(id);
}

// --- What the main quest opens

void OpenStagesUpTo(Account& account, std::string_view stageName) {
    AccountInfo& info = account.Info;
    const Text oldEnd = std::exchange(info.UnlockedMaxScenarioDungeonStageName, stageName);
    if (!info.ClearedScenarioDungeonStageNames.Contains(oldEnd))
        return;
    if (const StageSpec* const next =
            StageOpening::BeyondLimit(Specs().ScenarioDungeonStageSpec->FindByName(oldEnd)))
        AddOnce(info.UnlockedScenarioDungeonStageNames, next->UniqueName);
}

void OpenSpotsUpTo(Account& account, int spot) {
    for (int each = 1; each <= spot; ++each)
        AddOnce(account.Info.UnlockedExplorationRegions, each);
}

const LevelInfo& OpenFloor(Account& account, LevelType type) {
    if (const LevelInfo* const built = FindFloor(account, type))
        return *built;
    const int place = Need(FindFloor(account, LevelType::InnOwnerRoom)).floor;
    for (auto& [id, floor] : account.Info.LevelInventory)
        floor.floor += floor.floor >= place;
    CountFloorLevel(account, type, 1);
    const std::int64_t id = NewInstanceId(account);
    return account.Info.LevelInventory[std::to_string(id)] = {
               .InstanceID = id,
               .SpecName = CommonCalculator::GetLevelSpecNameFromInnLevelType(type),
               .floor = place,
               .Level = 1};
}

void CountFloorLevel(Account& account, LevelType type, int level) {
    if (const auto counter = CommonCalculator::MissionTypeOfFloor(type))
        SetMission(account, *counter, level);
}

} // namespace inn::server
