// The checks and changes that handlers share, on a veteran's account and the game's own tables.
#include "server/tables/Rules.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Work.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "server/game/Routes.h"
#include "server/rules/Missions.h"
#include "server/rules/Rewards.h"
#include "server/rules/Stamina.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"

#include <limits>

namespace inn::server {
namespace {

using Failure = ServerFailureType;
using Mission = QuestMissionTypes;

#define EXPECT_REFUSED(work, reason) EXPECT_EQ(RefusalOf([&] { work; }), Failure::reason)

Failure RefusalOf(const std::function<void()>& work) {
    try {
        work();
    } catch (const GameServerException& refusal) {
        return refusal.FailureType;
    }
    return Failure::Default;
}

class SharedRules : public testing::Test {
protected:
    SharedRules() {
        ella.Login("ella");
        account = server.StoredAccount(ella.UserId());
    }
    int Counted(Mission type) { return info.MissionStates[ToText(type)]; }
    std::int64_t HeroId(int place) { return std::next(info.HeroInventory.begin(), place)->second.InstanceID; }
    int AnyEquipment() { return info.EquipItemInventory.begin()->second.BaseItemIndex; }
    std::vector<int> Stacks() {
        std::vector<int> counts;
        for (const auto& [id, stack] : info.MiscItemInventory)
            counts.push_back(stack.StackCount);
        return counts;
    }

    TestClock clock; // a Tuesday
    Server server;
    TestClient ella{server};
    const Rules::Here here{*Rules::Of("content")};
    Account account;
    AccountInfo& info = account.Info;
};

TEST_F(SharedRules, MoneyIsNeverNegativeAndNeverOverflows) {
    EXPECT_EQ(Price(300, 7), 2100);
    EXPECT_REFUSED(Price(300, -1), MinusCount);
    EXPECT_REFUSED(Price(65536, 65536), InvalidMoneyAmount);
    EXPECT_REFUSED(Pay(account, CostType::Gold, -1), InvalidMoneyAmount);
    EXPECT_REFUSED(Pay(account, CostType::Gold, info.gold + 1), NotEnoughGold);
    EXPECT_REFUSED(Pay(account, CostType::Cash, 1), InvalidCostType);
    Pay(account, CostType::FreePurchase, 0);

    info.gem = 100;
    Grant(account, CostType::PaidGem, 50);
    EXPECT_REFUSED(Pay(account, CostType::PaidGem, 51), NotEnoughGem);
    Pay(account, CostType::PaidGem, 20);
    Pay(account, CostType::Gem, 10);
    EXPECT_EQ(info.gem, 120);
    EXPECT_EQ(info.paidgem, 20);

    constexpr std::int64_t huge = std::numeric_limits<std::int64_t>::max();
    for (const CostType type : {CostType::Gold, CostType::Stamina, CostType::FriendshipPoint})
        Grant(account, type, huge);
    EXPECT_EQ(info.gold, huge);
    EXPECT_EQ(Counted(Mission::AcquiredGoldAmount), std::numeric_limits<int>::max());
    EXPECT_EQ(info.stamina, std::numeric_limits<int>::max());
    EXPECT_EQ(Balance(account, CostType::FriendshipPoint), VornhollowConstants.MaxFriendShipPoint);

    clock.Advance(100);
    Pay(account, CostType::Stamina, 6);
    EXPECT_EQ(Counted(Mission::UsedStaminaAmount), 6);
    EXPECT_EQ(info.stamina_next_supply_time,
              UTCDateTime::Now().AddMinutes(VornhollowConstants.StaminaSupplyIntervalMinutes));
}

TEST_F(SharedRules, FinishingCostsThePriceOfTheMoment) {
    const UTCDateTime finish = UTCDateTime::Now().AddSeconds(7200);
    const int shown = CommonCalculator::GetImmediatelyCompleteGemCost(7200);
    const int fallen = CommonCalculator::GetImmediatelyCompleteGemCost(600);
    ASSERT_LT(fallen, shown);
    const std::int64_t gems = info.gem;
    EXPECT_REFUSED(PayToFinish(account, finish, 0), FinishTimeIsNotYetCome);
    EXPECT_REFUSED(PayToFinish(account, finish, fallen), TooLowGemCostToImmediatelyComplete);
    clock.Advance(6600);
    EXPECT_EQ(PayToFinish(account, finish, shown), fallen);
    clock.Advance(598);
    EXPECT_REFUSED(PayToFinish(account, finish, 0), FinishTimeIsNotYetCome);
    clock.Advance(1);
    EXPECT_EQ(PayToFinish(account, finish, 0), 0) << "The client's clock is a little ahead.";
    clock.Advance(10);
    EXPECT_EQ(PayToFinish(account, finish, shown), 0);
    EXPECT_EQ(info.gem, gems - fallen);
    PayOfferToFinish(account, finish, 3);
    EXPECT_EQ(info.gem, gems - fallen - 3) << "The client takes off what it has offered.";
}

TEST_F(SharedRules, HeroesMustBeOwnIdleAndNamedOnce) {
    const std::int64_t idle = HeroId(0), busy = HeroId(1), locked = HeroId(2);
    OwnHero(account, busy).OwnerPartyID = 5;
    OwnHero(account, locked).IsLocked = true;
    EXPECT_EQ(IdleHeroes(account, {0, idle, 0, locked}).size(), 2u);
    EXPECT_REFUSED(OwnHero(account, 77), NoHero);
    EXPECT_REFUSED(IdleHeroes(account, {idle, busy}), BusyHero);
    EXPECT_REFUSED(OwnHeroes(account, {busy, busy}), DuplicatedSelection);
    EXPECT_REFUSED(SpareHero(account, locked), TrainingRoom_HeroIsLocked);
    EXPECT_REFUSED(NewHero("Nobody"), NoSpec);
}

TEST_F(SharedRules, OnlySpareEquipmentCanBeUsedUp) {
    const auto pieces = Grant(account, {.Items = {{AnyEquipment(), 4}}}).Items;
    EXPECT_EQ(Counted(Mission::NewGainedEquipmentCount), 4) << "What the account began with is not new.";
    const std::int64_t spare = pieces[0].Id, locked = pieces[1].Id, worked = pieces[2].Id,
                       worn = pieces[3].Id;
    OwnEquipment(account, locked).IsLocked = true;
    OwnEquipment(account, worked).IsModifying = true;
    OwnHero(account, HeroId(1)).EquipmentsPacked[0] = TakeEquipment(account, worn);
    EXPECT_EQ(OwnEquipment(account, worn).Id, worn);

    EXPECT_REFUSED(TakeSpareEquipment(account, {}), NoTargetItem);
    EXPECT_REFUSED(TakeSpareEquipment(account, {77}), NoTargetItem);
    EXPECT_REFUSED(TakeSpareEquipment(account, {locked}), InvalidMaterial);
    EXPECT_REFUSED(TakeSpareEquipment(account, {worked}), TryingToSellModifyingItem);
    EXPECT_REFUSED(TakeSpareEquipment(account, {worn}), MaterialAlreadyOwnByHero);
    EXPECT_REFUSED(TakeSpareEquipment(account, {spare, spare}), OverlapItemInstanceID);
}

TEST_F(SharedRules, StacksFillUpAndMayOverflowTheInventory) {
    const int kind = info.MiscItemInventory.begin()->second.BaseItemIndex, most = ItemSpec(kind).MaxStack;
    info.MiscItemInventory.Clear();
    info.invensizematerial = 2;
    Grant(account, NewItem(kind, most - 1));
    EXPECT_EQ(Grant(account, NewItem(kind, most + 3)).StackCount, most + 3);
    EXPECT_EQ(Stacks(), (std::vector{most, most, 2}));
    EXPECT_REFUSED(NeedRoom(account, InventoryType::Miscellaneous), NoMiscInventorySpace);

    TakeItems(account, {{0, 0}, {kind, 3}, {AnyEquipment(), 0}});
    EXPECT_EQ(Stacks(), (std::vector{most, most - 1}));
    NeedRoom(account, InventoryType::Miscellaneous);
    EXPECT_REFUSED(TakeItems(account, kind, 2 * most), NotEnoughItemCount);
    EXPECT_REFUSED(TakeItems(account, {{kind, -1}}), MinusCount);
    EXPECT_REFUSED(NewItem(-3), InvalidItemId);
}

TEST_F(SharedRules, ANewHeroIsCollectedAndGrowsUpToItsLimit) {
    const HeroSpec& spec = *Specs().HeroSpec->CollectableHeroSpecs().front();
    info.CollectedHeroSet.Clear();
    const auto granted = Grant(account, {.Heroes = {spec.UniqueName, "None"}}).Heroes;
    ASSERT_EQ(granted.Count(), 1);
    HeroInfo& hero = OwnHero(account, granted[0].InstanceID);
    EXPECT_EQ(info.CollectedHeroSet, List<Text>{spec.UniqueName});
    EXPECT_FALSE(hero.HeroSkill->ActiveSkillNames.IsEmpty());
    EXPECT_EQ(hero.EquipmentsPacked.Count(), 9);

    ASSERT_LE(spec.Grade, HeroGrade::Grade5);
    const auto toReach = [&](int level) {
        const LevelUpSpec& row = *Specs().LevelUp->GetExp(level);
        return std::array{row.Exp1, row.Exp2, row.Exp3, row.Exp4,
                          row.Exp5}[static_cast<std::size_t>(spec.Grade)];
    };
    GiveHeroExp(account, hero, toReach(2) - 1);
    EXPECT_EQ(hero.CurrentLevel, 1);
    GiveHeroExp(account, hero, 1 + toReach(3) + 5);
    EXPECT_EQ(std::pair(hero.CurrentLevel, hero.CurrentExp), std::pair(3, std::int64_t{5}));
    for (int again = 0; again < 2; ++again)
        GiveHeroExp(account, hero, 1'000'000'000);
    EXPECT_EQ(std::pair(hero.CurrentLevel, hero.CurrentExp), std::pair(spec.MaxLevel, std::int64_t{0}));
    EXPECT_EQ(Counted(Mission::MaxLevelHeroCount), 1);
    EXPECT_TRUE(info.MaxLevelHeroSet.Contains(spec.UniqueName));
}

TEST_F(SharedRules, EachLevelOfTheInnBringsStamina) {
    const auto row = [](int level) { return Specs().PlayerLevelSpec->GetPlayerLevelSpec(level); };
    info.level = 3;
    info.exp = info.stamina = 0;
    GiveAccountExp(account, row(4).Exp + row(5).Exp + 1);
    EXPECT_EQ(std::pair(info.level, info.exp), std::pair(5, std::int64_t{1}));
    EXPECT_EQ(info.stamina, row(4).MaxStamina + row(5).MaxStamina);
    EXPECT_EQ(Counted(Mission::InnLevel), 5);
}

TEST_F(SharedRules, CountersBeginAnewAtMidnightAndOnSunday) {
    constexpr Mission stage = Mission::ClearedScenarioDungeonStageIndex;
    server.EditAccount(info.userId, [](Account& stored) {
        SetMission(stored, stage, 15);
        SetMission(stored, stage, 12);
    });
    const auto afterDays = [&](double days) {
        clock.Advance(days * 24 * 3600);
        auto now = ella.Ask<AccountInfo>("/account/retrieve");
        const Text name = ToText(stage);
        return std::vector{now.MissionStates[name], now.WeeklyMissionStates[name],
                           now.DailyMissionStates[name]};
    };
    EXPECT_EQ(afterDays(0.5), (std::vector{15, 12, 12}));
    EXPECT_EQ(afterDays(0.5), (std::vector{15, 12, 0}));
    EXPECT_EQ(afterDays(3), (std::vector{15, 12, 0}));
    EXPECT_EQ(afterDays(1), (std::vector{15, 0, 0}));
}

using Lock = decltype(&services::Hero::SetHeroLock);
static_assert(!std::is_constructible_v<Route, Lock, void (*)(World&, const HeroLockInfo&)>,
              "Only a route that says so is public.");
static_assert(std::is_constructible_v<Route, Lock, void (*)(World&, const HeroLockInfo&), PublicTag>);

} // namespace
} // namespace inn::server
