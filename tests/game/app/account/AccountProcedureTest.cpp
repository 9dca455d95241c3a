#include "app/account/AccountProcedure.h"

#include "app/account/Currencies.h"
#include "tests/game/app/account/AccountFixture.h"
#include "wire/Shop.h"

namespace inn {

class AccountProcedureTest : public AccountFixture {};

TEST_F(AccountProcedureTest, PaysWithWhatTheAccountHas) {
    const AccountInfo rich{{.level = 1,
                            .mileage = 100,
                            .gold = 100,
                            .gameroommedal = 100,
                            .gem = 500,
                            .paidgem = 100,
                            .infiniteCoin = 100,
                            .stamina = 100}};
    for (const CostType type : {CostType::Gold, CostType::PaidGem, CostType::Mileage, CostType::Medal,
                                CostType::InfiniteCoin, CostType::Stamina, CostType::FriendshipPoint}) {
        SignIn(rich);
        EXPECT_TRUE(AccountProcedure::CanPay(type, 100)) << ToText(type);
        EXPECT_FALSE(AccountProcedure::CanPay(type, 101)) << ToText(type);
        AccountProcedure::Pay(type, 60);
        EXPECT_TRUE(AccountProcedure::CanPay(type, 40)) << ToText(type);
        EXPECT_FALSE(AccountProcedure::CanPay(type, 41)) << ToText(type);
    }
    SignIn(rich);
    EXPECT_THROW(AccountProcedure::Pay(CostType::Gold, 101), std::invalid_argument);
    AccountProcedure::Pay(CostType::PaidGem, 60);
    EXPECT_EQ(account.GemCount, 440);
}

TEST_F(AccountProcedureTest, SomePricesAreNotTheAccountsToPay) {
    SignIn({{.gold = 100}});
    AccountProcedure::Pay(CostType::Cash, 0);
    try {
        AccountProcedure::Pay(CostType::Cash, 5);
        FAIL();
    } catch (const std::exception& e) {
        EXPECT_STREQ(e.what(), "Not implemented pay by this cost type(Cash)");
    }
    EXPECT_FALSE(AccountProcedure::CanPay(CostType::Ads, 1));
    AccountProcedure::Pay(CostType::Ads, 1);
}

TEST_F(AccountProcedureTest, TheLastLevelIsNeverFull) {
    SignIn({{.level = 2, .exp = 5}});
    EXPECT_EQ(AccountProcedure::GetExpRatio(), 0.25f);
    EXPECT_EQ(AccountProcedure::GetMaxExp(5), 2147483647);
    account.AccountLevel = 5;
    EXPECT_EQ(AccountProcedure::GetExpRatio(), 0);
}

TEST_F(AccountProcedureTest, SubscribersQueueMoreWork) {
    SignIn({});
    numbers.MaxSerializedWorkCount = 3;
    numbers.MaxSerializedWorkBonus_BySubscription = 0.5f;
    numbers.CashShopIndex_For_MaxSerializedWorkBonus = 7;
    EXPECT_EQ(AccountProcedure::GetMaxSerializedWorkCount(), 3);
    account.AddSubscriptionInfo({.CashShopSpecIndex = 7, .EndDateTime = TimeManager::Now()});
    EXPECT_EQ(AccountProcedure::GetMaxSerializedWorkCount(), 4);
}

} // namespace inn
