// The chain of quests that prepares an advent. Each time an advent comes, it begins anew.
#include "data/constants/MailTypes.h"
#include "data/quests/AdventSpecManager.h"
#include "data/quests/AdventTaskSpecManagers.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Mail.h"
#include "server/rules/Quests.h"

#include <cmath>
#include <utility>

namespace inn::server {

namespace {

using Failure = ServerFailureType;

AdventQuestInfo& ChainOf(Account& account) { return account.Info.AdventQuestInfo.Edit(); }

const AdventQuestSpec* StartedQuest(const AdventQuestInfo& chain) {
    const int id = chain.CurrentQuest->CurrentQuestIndex;
    return id != 0 ? Specs().AdventQuestSpecManager->FindQuestByIndex(chain.GroupID, id) : nullptr;
}

// Each advent has its own progress, and the clock says which one is on. That of the one before is kept aside,
// so that a wrong date costs nothing once it is set right.
void FollowCalendar(Player& player) {
    Account& account = player.Account;
    AccountInfo& info = account.Info;
    AdventAside& aside = account.AdventAside;
    const auto& advents = Specs().AdventSpecManager;
    if (!advents)
        return;
    const int advent = advents->AdventGroupID();
    const UTCDateTime end = advents->FinishDungeonTime();
    // In another time zone it ends sooner or later, beyond the date line by more than a day.
    const auto isHeld = [&] { return std::abs((account.AdventEnd - end).TotalDays()) < 2; };
    if (advent != -1 && !isHeld()) {
        std::swap(account.AdventEnd, aside.End);
        std::swap(info.AdventQuestInfo, aside.Quests);
        std::swap(info.adventpoint, aside.Points);
        std::swap(info.ClearedAdventDungeonStageNames, aside.ClearedStages);
        if (!isHeld()) {
            account.AdventEnd = end;
            info.AdventQuestInfo =
                AdventQuestInfo{.ClearedQuests = Empty, .CurrentQuest = CurrentAdventQuestInfo{}};
            info.adventpoint = 0;
            info.ClearedAdventDungeonStageNames = Empty;
        }
    }
    ChainOf(account).GroupID = advent; // -1 between two, when it has no quests
}

void Start(Player& player, const StartAdventQuestInfo& request) {
    AdventQuestInfo& chain = ChainOf(player.Account);
    const AdventQuestSpecManager& quests = Need(Specs().AdventQuestSpecManager);
    const AdventQuestSpec& quest =
        Need(quests.FindQuestByIndex(chain.GroupID, request.QuestID), Failure::AlreadyTerminatedEvent);
    Require(quest.QuestID == quests.NextQuestID(chain.GroupID, chain.ClearedQuests), Failure::NotYet);
    Require(!StartedQuest(chain) && (quest.Repeat || !chain.ClearedQuests.Contains(quest.QuestID)),
            Failure::AlreadyCleared);
    chain.CurrentQuest =
        CurrentAdventQuestInfo{.QuestType = quest.RequestType, .CurrentQuestIndex = quest.QuestID};
}

CompleteAdventQuestResultInfo Complete(Player& player, const CompleteAdventQuestInfo& request) {
    Account& account = player.Account;
    AdventQuestInfo& chain = ChainOf(account);
    const AdventQuestSpec& quest = Need(StartedQuest(chain), Failure::AlreadyTerminatedEvent);
    Require(quest.QuestID == request.QuestID &&
                QuestGoals::IsReached(quest, chain.CurrentQuest->CurrentProgress, HoldingsOf(account)),
            Failure::NotYet);
    for (const ItemNeed need : QuestGoals::NeedsOf(quest))
        TakeItems(account, need.Item, need.Count);
    if (!chain.ClearedQuests.Contains(quest.QuestID))
        SendMail(player, SharedConstants::MailType_AdventQuestReward_Gem,
                 Enclosure::Money(MoneyTypes::Gem, quest.FirstFinishRewardGem));
    chain.ClearedQuests.Add(quest.QuestID);
    chain.CurrentQuest = CurrentAdventQuestInfo{};
    return {Grant(account, Reward{.DropSets = {quest.DropSetId}}).Items};
}

void OnDeed(Account& account, const Deed& deed) {
    AdventQuestInfo& chain = ChainOf(account);
    const AdventQuestSpec* const quest = StartedQuest(chain);
    if (quest && quest->RequestType == AdventQuestType::Rare)
        deed.Advance(chain.CurrentQuest.Edit().CurrentProgress, *quest->rareSpec);
}

const QuestObserver observer{&OnDeed};
const CatchUp calendar{{.Timers = &FollowCalendar}};

const Routes adventQuests{
    {&services::AdventQuest::StartAdventQuest, &Start},
    {&services::AdventQuest::CompleteAdventQuest, &Complete},
};

} // namespace

} // namespace inn::server
