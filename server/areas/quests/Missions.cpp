// Achievements, daily and weekly missions: their counters (rules/Missions.h) and their rewards.
#include "data/account/Missions.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/QuestSpecManager.h"
#include "engine/core/Random.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Missions.h"
#include "server/rules/Rewards.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

// This is the size of the whole list, counting missions included. With one of those, five others
// are drawn.
constexpr int missionsPerWeek = 6;

// One instance serves each of the three status routes. Counters are stored under the text of their
// mission type; a name that FromText cannot turn into a type is left out of the answer.
template <QuestTypes Type> QuestStateRefreshInfo Status(Player& player) {
    const MissionPeriod period = MissionRules::PeriodOf(player.Account.Info, Type);
    QuestStateRefreshInfo status{.States = Empty, .ClearList = period.Rewarded};
    for (const auto& [name, value] : period.Counters)
        if (const auto counter = FromText<QuestMissionTypes>(name))
            status.States[*counter] = value;
    return status;
}

// --- The week

template <class T> T TakeAny(std::vector<T>& from) {
    // An empty vector has no element to draw, so this must come before the iterator is used.
    Require(!from.empty(), Failure::NoSpec);
    const auto drawn = from.begin() + SharedRandom().Next(static_cast<int>(from.size()));
    // The element is copied out first, because erase invalidates the iterator. Erasing it also
    // means that repeated calls on one vector do not draw the same element twice.
    const T taken = *drawn;
    from.erase(drawn);
    return taken;
}

// Those that count the others are there every week.
void ChooseWeeklyMissions(Player& player) {
    // Without the quest table the list of the week before stays as it is, since it is emptied only
    // after this test.
    if (!Specs().QuestSpecManager)
        return;
    List<int>& chosen = player.Account.Info.WeeklyMissionList = Empty;
    std::vector<int> candidates;
    // Missions that count completed weekly missions go straight into the list; the rest become
    // candidates for the draw.
    for (const QuestSpec* const mission : Specs().QuestSpecManager->GetAllWeeklyMissionSpecs())
        (mission->MissionType == QuestMissionTypes::CompletedWeeklyMissionCount ? chosen.Edit() : candidates)
            .push_back(mission->Id);
    // Testing the candidates here keeps TakeAny from refusing. One counting mission and three
    // candidates give a list of four, which is accepted as it is; one and twenty give six.
    while (chosen.Count() < missionsPerWeek && !candidates.empty())
        chosen.Add(TakeAny(candidates));
}

// The new week has begun by itself, before this request.
NewWeeklyMissionStateInfo WeeklyMissions(Player& player) { return {player.Account.Info.WeeklyMissionList}; }

// --- Rewards

Text AnyHero(HeroGrade grade) {
    std::vector<const HeroSpec*> heroes = Specs().HeroSpec->CollectableHeroSpecs();
    // Only heroes of the wanted grade at evolution level 0 remain. If there are none, TakeAny
    // refuses with NoSpec.
    std::erase_if(
        heroes, [grade](const HeroSpec* hero) { return hero->Grade != grade || hero->EvolutionLevel != 0; });
    return TakeAny(heroes)->UniqueName;
}

int AnyEquipment(ItemSubCategory kind, Rarity rarity) {
    std::vector<int> pieces;
    // Pieces must match both kind and rarity exactly, and those marked UserCreated are passed
    // over. No match ends in NoSpec, as for heroes.
    for (const ItemGenBaseSpec& item : Specs().ItemGenSpec->GetAllIItemSpecs())
        if (item.ItemSubCategory == kind && item.Rarity == rarity && !item.UserCreated)
            pieces.push_back(item.UniqueIndex);
    return TakeAny(pieces);
}

// Each of the three helpers grants the reward and describes it in one step, so the answer carries
// the very item or hero that Grant returned. The switch only picks the helper and its arguments.
QuestRewardInfo PayReward(Account& account, const QuestSpec& mission) {
    const int amount = mission.GetRewardAmount();
    const auto money = [&](CostType type) {
        Grant(account, type, amount);
        return QuestRewardInfo{.RewardType = type, .RewardAmount = amount};
    };
    const auto item = [&](CostType type, int index, int count) {
        return QuestRewardInfo{
            .RewardType = type, .RewardAmount = count, .RewardItem = Grant(account, NewItem(index, count))};
    };
    const auto hero = [&](const Text& name) {
        return QuestRewardInfo{
            .RewardType = CostType::Hero, .RewardAmount = 1, .RewardHero = Grant(account, NewHero(name))};
    };
    switch (mission.RewardType) {
    case QuestRewardTypes::Gold: return money(CostType::Gold);
    case QuestRewardTypes::Gem: return money(CostType::Gem);
    case QuestRewardTypes::Mileage: return money(CostType::Mileage);
    case QuestRewardTypes::Stamina: return money(CostType::Stamina);
    case QuestRewardTypes::ConsumableItem: return item(CostType::Consumable, mission.RewardItemID, amount);
    // Equipment is paid as a single piece whatever the mission's amount says; only consumables and
    // money use the amount.
    case QuestRewardTypes::Equipment: return item(CostType::Equipment, mission.RewardItemID, 1);
    case QuestRewardTypes::RandomEquipment:
        return item(CostType::Equipment,
                    AnyEquipment(mission.RewardItemSubCategory, mission.RewardItemRarity), 1);
    case QuestRewardTypes::Hero: return hero(mission.RewardHeroUniqueName);
    case QuestRewardTypes::RandomHero: return hero(AnyHero(mission.RewardHeroGrade));
    }
    // A reward type without a case above ends here, so it is refused and not answered with an
    // empty reward.
    Refuse(Failure::WrongRewardSpecDetected);
}

// Each check comes before the mission is marked as cleared, and the marking comes before the
// payment. Need refuses an ID that is not in the table.
QuestRewardInfo Clear(Player& player, const QuestClearRequestInfo& request) {
    Account& account = player.Account;
    const QuestSpec& mission = Need(Need(Specs().QuestSpecManager).FindSpecById(request.QuestId));
    Require(mission.Type != QuestTypes::ChapterClearMission, Failure::InvalidOperation);
    const MissionPeriod period = MissionRules::PeriodOf(account.Info, mission.Type);
    // The list of rewarded missions belongs to the period of the mission's type, so a daily
    // mission is looked up among the daily ones. This is what stops a second payment for the same
    // count: the counter may well still be high enough.
    Require(!period.Rewarded.Contains(mission.Id), Failure::AlreadyCleared);
    // A mission of last week is one whose count is gone.
    Require(period.Count(mission.MissionType) >= mission.ClearValue &&
                (mission.Type != QuestTypes::WeeklyMission ||
                 account.Info.WeeklyMissionList.Contains(mission.Id)),
            Failure::NotEnoughValue);
    Require(MissionRules::HasBegun(account.Info, mission), Failure::PriorQuestNotCleared);
    MissionRules::Clear(account.Info, mission);
    return PayReward(account, mission);
}

// The weekly list is drawn when a new week begins, not on request; the ResetWeeklyMission route
// merely reads it.
const CatchUp weeklyMissions{{.NewWeek = &ChooseWeeklyMissions}};

const Routes missions{
    {&services::Quest::UpdateAchievementStatus, &Status<QuestTypes::Achievement>},
    {&services::Quest::UpdateDailyStatus, &Status<QuestTypes::DailyMission>},
    {&services::Quest::UpdateWeeklyStatus, &Status<QuestTypes::WeeklyMission>},
    {&services::Quest::ResetWeeklyMission, &WeeklyMissions},
    {&services::Quest::Clear, &Clear},
};

} // namespace

} // namespace inn::server
