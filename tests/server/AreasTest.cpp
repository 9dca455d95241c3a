// What the areas of the game decide, on tables of the test's own.
#include "server/accounts/Account.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/ServerHome.h"
#include "tests/server/support/TestClient.h"
#include "wire/AccountInfo.h"
#include "wire/Shop.h"

namespace inn::server {

class Areas : public testing::Test {
protected:
    Areas() {
        home.WriteNumbers({{"StaminaSupplyIntervalMinutes", 5},
                           {"StaminaRefillGemCost", 100},
                           {"StaminaRefillFriendshipCost", 50},
                           {"ChangeNameGemCost", 300}});
        std::string levels = "Exp,MaxStamina\n";
        for (int level = 1; level <= 20; ++level)
            levels += "100," + std::to_string(40 + level) + "\n";
        home.Write("content/tables/PlayerExpSpec_Data.txt", levels);
        home.Write("content/tables/CashshopSpec_CashShop.txt", "UniqueIndex,ShopType,PriceType,Price\n"
                                                               "1,GoldShop,Gem,50\n"
                                                               "2,GemShop,Cash,5\n"
                                                               "3,GachaShop,FriendshipPoint,200\n");
        server = std::make_unique<Server>(ServerSettings{.Home = home.Path()});
        ella = std::make_unique<TestClient>(*server);
        ella->Login("ella");
        ella->Value("/account/changeusername", "\"Innkeeper\""); // the first name is free
    }
    AccountInfo Account() { return ella->Ask<AccountInfo>("/account/retrieve"); }

    TestClock clock;
    ServerHome home;
    std::unique_ptr<Server> server;
    std::unique_ptr<TestClient> ella;
};

TEST_F(Areas, StaminaComesByItself) {
    const int first = Account().stamina;
    EXPECT_LT(first, 60);
    clock.Advance(11 * 60);
    const auto later = ella->Ask<UpdateStaminaResultInfo>("/stamina/updateandgetstamina");
    EXPECT_EQ(later.Stamina, first + 2);
    EXPECT_EQ((later.NextUpdateTime - UTCDateTime::Now()).Minutes(), 4);
    clock.Advance(24 * 3600);
    EXPECT_EQ(ella->Ask<UpdateStaminaResultInfo>("/stamina/updateandgetstamina").Stamina, 60);
}

TEST_F(Areas, NothingWaitsForAClockThatWasAheadAndIsSetRight) {
    constexpr int wrongYear = 366 * 24 * 3600;
    const std::int64_t id = Account().userId;
    clock.Advance(wrongYear);
    ella->Ask<AttendInfo>("/attendcheck/updateandget");
    clock.Advance(-wrongYear);
    server->EditAccount(id, [](server::Account& account) { account.Info.stamina = 10; });
    Account();
    const server::Account stored = server->StoredAccount(id);
    const UTCDateTime now = UTCDateTime::Now();
    for (const UTCDateTime due : {stored.NextDay, stored.Info.ArenaTicketNextRefillTime})
        EXPECT_LE(due, now.AddDays(1));
    EXPECT_LE(stored.NextWeek, now.AddDays(7));
    const EventInfo& events = *stored.Info.EventInfo;
    for (const auto& event : {events.GuerrillaEventInfo, events.GachaDiscountEventInfo,
                              events.AttendCheckEventInfo, events.HeroMaxLevelEventInfo})
        EXPECT_LE(event->EventBeginTime, now.AddMonths(1));
    EXPECT_LE(ella->Ask<AttendInfo>("/attendcheck/updateandget").NextCheckTime, now.AddDays(1));
    clock.Advance(11 * 60);
    EXPECT_EQ(Account().stamina, 12);
}

TEST_F(Areas, TheWeeksMissionsOutlastADateThatTheComputerHasLost) {
    constexpr int years = 3 * 365 * 24 * 3600;
    server->EditAccount(Account().userId, [](server::Account& account) {
        account.Info.WeeklyMissionStates["UsedStaminaAmount"] = 9;
    });
    clock.Advance(-years);
    Account();
    clock.Advance(years);
    EXPECT_EQ(Account().WeeklyMissionStates.At("UsedStaminaAmount"), 9);
}

TEST_F(Areas, StaminaIsRefilledForGems) {
    const AccountInfo before = Account();
    EXPECT_EQ(ella->Refused("/stamina/refillstamina", "\"FullFriendshipPoint\""),
              ServerFailureType::NotEnoughFriendshipPoint);
    const auto refill = ella->Ask<UpdateStaminaResultInfo>("/stamina/refillstamina", "\"FullGem\"");
    EXPECT_EQ(refill.Stamina, 60);
    EXPECT_EQ(refill.PurchasedCostType, CostType::Gem);
    EXPECT_EQ(refill.PurchasedAmount, 100);
    EXPECT_EQ(Account().gem, before.gem - 100);
    EXPECT_EQ(ella->Ask<UpdateStaminaResultInfo>("/stamina/refillstamina", "\"FullGem\"").PurchasedAmount, 0)
        << "It may have filled up while the dialog was open.";
    EXPECT_EQ(Account().gem, before.gem - 100);
}

TEST_F(Areas, PricesAreThoseOfTheGoldAndGachaShops) {
    const auto prices = ella->Ask<ProductCostInfo>("/cashshop/getallproductcost").ProductCostList;
    ASSERT_EQ(prices.Count(), 2);
    EXPECT_EQ(prices.At(1).Value, 50);
    EXPECT_EQ(prices.At(3).CostType, CostType::FriendshipPoint);
}

TEST_F(Areas, NamesAreUniquePlainAndLastForAMonth) {
    TestClient bert(*server);
    bert.Login("bert");
    const std::int64_t gems = Account().gem;
    ella->Ask<Text>("/account/changeusername", "\"Ella\"");
    EXPECT_EQ(Account().gem, gems - 300);
    EXPECT_TRUE(bert.Ask<bool>("/account/isexistusername", "\"Ella\""));
    EXPECT_FALSE(bert.Ask<bool>("/account/isexistusername", "\"Bert\""));
    EXPECT_EQ(bert.Refused("/account/changeusername", "\"Ella\""), ServerFailureType::UserNameExist);
    for (const char* const name :
         {"\"\"", "null", "\"two words\"", "\"a;b\"", "\"NamesLongerThanAllowed123\""})
        EXPECT_EQ(bert.Refused("/account/changeusername", name), ServerFailureType::UserNameNotVerified)
            << name;

    EXPECT_EQ(ella->Refused("/account/changeusername", "\"Ellen\""), ServerFailureType::CannotChangeUserName);
    clock.Advance(31 * 24 * 3600.0);
    ella->Ask<Text>("/account/changeusername", "\"Ellen\"");
    EXPECT_EQ(Account().name, "Ellen");
}

TEST_F(Areas, TheWishForNewsAtMidnightIsKept) {
    for (const bool wish : {true, false}) {
        ella->Value("/account/updatemidnightpush", WriteJson(wish));
        EXPECT_EQ(server->StoredAccount(Account().userId).WantsMidnightPush, wish);
    }
}

} // namespace inn::server
