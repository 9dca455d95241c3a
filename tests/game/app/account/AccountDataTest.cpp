#include "tests/game/app/account/AccountFixture.h"

#include "wire/Shop.h"

#include <gmock/gmock.h>

namespace inn {

using testing::ElementsAre;
using testing::IsEmpty;

class AccountDataTest : public AccountFixture {};

TEST_F(AccountDataTest, BoughtGemsAreUsedFirst) {
    SignIn({{.gem = 100, .paidgem = 4}});
    account.UseGem(10);
    EXPECT_EQ(account.GemCount, 90);
    EXPECT_EQ(account.ChargedGemCount, 0);
    account.AddPaidGem(5);
    EXPECT_EQ(account.GemCount, 95);
    EXPECT_EQ(account.ChargedGemCount, 5);
}

TEST_F(AccountDataTest, LevelsAreGainedOneByOne) {
    SignIn({{.level = 1, .exp = 5, .stamina = 10}});
    std::vector<std::pair<int, std::int64_t>> heard;
    events.AccountLevelUp += [&](int level) { heard.emplace_back(level, account.AccountExp); };

    EXPECT_THAT(account.AddPlayerExp(30), ElementsAre(10, 20, 30));
    EXPECT_THAT(heard, ElementsAre(std::pair(2, 5), std::pair(3, 5)));
    EXPECT_EQ(account.AccountExp, 5);
    EXPECT_EQ(account.Stamina, 10 + 65 + 70);

    EXPECT_THAT(account.AddPlayerExp(1000), ElementsAre(30, 40));
    EXPECT_THAT(account.AddPlayerExp(7), IsEmpty());
    EXPECT_EQ(account.AccountLevel, 5);
    EXPECT_EQ(account.AccountExp, 1005 - 70 + 7);
}

TEST_F(AccountDataTest, TheNextPointIsDueFromTheMomentOneIsMissing) {
    const UTCDateTime due = TimeManager::Now().AddMinutes(2);
    SignIn({{.level = 1, .stamina = 60, .stamina_next_supply_time = due}});
    account.UseStamina(1);
    EXPECT_EQ(account.StaminaNextSupplyTime, TimeManager::Now().AddMinutes(5));
    account.UpdateNextSupplyTime(due);
    account.UseStamina(59);
    EXPECT_EQ(account.StaminaNextSupplyTime, due);
    EXPECT_THROW(account.UseStamina(1), std::invalid_argument);
    EXPECT_EQ(account.Stamina, 0);
}

TEST_F(AccountDataTest, TicketsAreFullAgainOnceADay) {
    numbers.MaxArenaTicket = 5;
    numbers.MaxHonorArenaTicket = 3;
    SignIn({{.ArenaTicket = 1, .ArenaTicketNextRefillTime = TimeManager::Now().AddHours(1)}});
    account.UseArenaTicket();
    EXPECT_THROW(account.UseArenaTicket(), std::logic_error);

    Clock().Advance(3 * 24 * 3600);
    account.UseArenaTicket();
    EXPECT_EQ(account.ArenaTicket(), 4); // the days before give nothing more
    EXPECT_EQ(account.HonorArenaTicket(), 3);
    Clock().Advance(2 * 3600);
    EXPECT_EQ(account.ArenaTicket(), 5);

    // The honor arena's lobby is the first to hear of the next day's.
    account.UseArenaTicket();
    Clock().Advance(24 * 3600);
    account.SetArenaTicketRefillTime(TimeManager::Now().AddHours(23));
    account.SetHonorArenaTicket(2);
    EXPECT_EQ(account.ArenaTicket(), 5);
    EXPECT_EQ(account.HonorArenaTicket(), 2);
}

TEST_F(AccountDataTest, SubscriptionsGoOnForADay) {
    SignIn({});
    account.AddSubscriptionInfo(
        {.CashShopSpecIndex = 7, .EndDateTime = TimeManager::Now(), .HasExpBonus = true});
    Clock().Advance(24 * 3600);
    EXPECT_TRUE(account.IsSubscriptionActivated(7));
    EXPECT_EQ(account.GetSubscriptionExpBonusCount(), 1);
    Clock().Advance(1);
    EXPECT_FALSE(account.IsSubscriptionActivated(7));
    EXPECT_EQ(account.GetSubscriptionExpBonusCount(), 0);
}

TEST_F(AccountDataTest, AdvertsAreCountedByTheDay) {
    SignIn({});
    account.AddAdsWatch("chest", TimeManager::Now(), 2);
    EXPECT_FALSE(account.DoesAdsCountRemain("chest", 2));
    EXPECT_TRUE(account.DoesAdsCountRemain("chest", 3));
    EXPECT_TRUE(account.DoesAdsCountRemain("other", 1));
    Clock().Advance(24 * 3600);
    EXPECT_TRUE(account.DoesAdsCountRemain("chest", 2));
    EXPECT_FALSE(account.DoesAdsCountRemain("chest", 0));
}

TEST_F(AccountDataTest, HeroesAtTheirHighestLevelAreCountedForOneEvent) {
    SignIn({{.level = 1}, {.HeroMaxLevelCount = 2}});
    const UTCDateTime month = TimeManager::Now();
    for (const auto& [begin, counted] : {std::pair(month, 2), {month, 2}, {month.AddDays(31), 0}}) {
        account.SetEventInfo(EventInfo{.HeroMaxLevelEventInfo = EventTimeInfo{.EventBeginTime = begin}});
        EXPECT_EQ(account.HeroMaxLevelCount, counted);
    }
}

TEST_F(AccountDataTest, FriendshipPointsHaveALimit) {
    EXPECT_TRUE(account.FriendSyncronizer.FriendSystemData.IsMissing());
    EXPECT_THROW(account.UseFriendshipPoint(1), std::invalid_argument);
    SignIn({});
    account.AddFriendshipPoint(450);
    EXPECT_EQ(account.FriendshipPoint(), 500);
    EXPECT_THROW(account.UseFriendshipPoint(501), std::invalid_argument);
    EXPECT_THROW(account.AddFriendshipPoint(-1), std::invalid_argument);
}

TEST_F(AccountDataTest, RemembersTheLevelUpThatWasShown) {
    SignIn({{.userId = 42, .level = 3}});
    account.LoadLastShownLevelUpDataFromLocalData();
    EXPECT_EQ(account.LastShownLevelUp(), 1);
    account.UpdateLastShownLevelUp(3);
    EXPECT_THROW(account.UpdateLastShownLevelUp(4), std::invalid_argument);

    PlayerData next(network, events);
    next.AccountData.UserID = 42;
    next.AccountData.LoadLastShownLevelUpDataFromLocalData();
    EXPECT_EQ(next.AccountData.LastShownLevelUp(), 3);
}

} // namespace inn
