#include "shell/topbar/BuffLabelHolder.h"
#include "shell/topbar/MainTopPanel.h"
#include "tests/game/shell/MenuFixture.h"

#include "data/texts/ConstString.h"

namespace inn {

class TopBar : public MenuFixture {
protected:
    void Open(const AccountInfo& info) {
        SignIn(info);
        MainTopPanel::Instance->Owner().SetActive(true);
        Frame();
    }
    std::string Read(const char* label) { return Find<Label>(label).Text; }
};

TEST_F(TopBar, MoneyRunsToWhatThereIs) {
    account.InitAccountData({{.level = 1, .gold = 1000, .gem = 5}});
    MainTopPanel::Instance->Owner().SetActive(true);
    Frame();
    EXPECT_EQ(Read("GoldCountLabel"), ""); // not all of it is known yet
    AnswerFriends();
    Frame();
    EXPECT_EQ(Read("GoldCountLabel"), "1,000");
    EXPECT_EQ(Read("FriendShipPointLabel"), "100");

    account.AddGold(20);
    account.UseGold(12);
    account.AddGem(12345);
    for (const char* const gold : {"1,005", "1,006", "1,007", "1,008", "1,008"}) {
        Frame();
        EXPECT_EQ(Read("GoldCountLabel"), gold);
    }
    EXPECT_EQ(Read("CashCountLabel"), "12,205"); // 10,000, twice 1,000, twice 100
    Advance(0.2);
    EXPECT_EQ(Read("CashCountLabel"), "12,350");
    Frame();
    EXPECT_EQ(Find("CashCountLabel").LocalScale(), Vec3(1)); // its pulse has ended
}

TEST_F(TopBar, FollowsNameAndLevel) {
    Open({{.level = 1}});
    account.SetUserName("Otto");
    EXPECT_EQ(Read("AccountNameLabel"), "Otto");
    const auto digits = [&] { return Find("LevelDigitParent").Children().size(); };
    EXPECT_EQ(digits(), 1);
    events.AccountLevelUp(10);
    EXPECT_EQ(digits(), 2);
    account.AddPlayerExp(5);
    EXPECT_FLOAT_EQ(Find<Sprite>("ExpSprite").Fill, 0.5f);
}

TEST_F(TopBar, SellsStaminaOnlyToTheTired) {
    Open({{.level = 1, .stamina = 60}});
    Tap("StaminaCounter");
    EXPECT_EQ(Shown("MessageLabel"), ConstString.UI_UnavailableRefillStamina);
    PressBack();
    account.UseStamina(1);
    Tap("StaminaCounter");
    EXPECT_EQ(Shown("MessageLabel"), "Fill your stamina up to 60?");
    PressBack();
    MainTopPanel::Instance->LockButtons = true;
    for (const char* const button : {"StaminaCounter", "Gold", "Gems"})
        Tap(button);
    EXPECT_EQ(Stack().Count(), 0);
}

TEST_F(TopBar, TellsWhatBecameOfARefill) {
    numbers.StaminaRefillGemCost = 30;
    Open({{.level = 1, .gem = 30, .stamina = 10}});
    const auto refill = [this] { account.StaminaSyncronizer.RefillStamina(StaminaRefillType::FullGem); };
    refill();
    http.Reply(R"({"ReturnValue":{"Stamina":70,"PurchasedCostType":"Gem","PurchasedAmount":30}})");
    EXPECT_EQ(Shown("MessageLabel"), ConstString.UI_CompleteRefillStamina);
    refill();
    EXPECT_EQ(Shown("MessageLabel"), "Not enough Gems.\nVisit the shop for more?");
}

TEST_F(TopBar, ShowsOneKindOfPoints) {
    Open({{.level = 1}});
    EXPECT_TRUE(Find("HonorPointGroup").IsActive());
    MainTopPanel::Instance->ShowGuildPoint();
    EXPECT_FALSE(Find("HonorPointGroup").IsActive());
    EXPECT_TRUE(Find("GuildPointGroup").IsActive());
}

TEST_F(TopBar, NamesTheBoostsThatRun) {
    Open({{.level = 1}});
    account.ExpBoostValue = 20;
    account.ExpBoostEndTime = TimeManager::Now().AddSeconds(2);
    account.GoldBoostValue = 50;
    account.GoldBoostEndTime = TimeManager::Now().AddMinutes(3);
    Advance(1.1);
    EXPECT_THAT(Read("FirstBoost"), testing::StartsWith("Exp Boost [FFD100]+20%[-]"));
    EXPECT_THAT(Read("SecondBoost"), testing::StartsWith("Gold Boost [FFD100]+50%[-] (00:02:"));
    Advance(2);
    EXPECT_THAT(Read("FirstBoost"), testing::StartsWith("Gold Boost"));
    EXPECT_FALSE(Find("SecondBoost").IsActive());
    EXPECT_EQ(account.ExpBoostValue, 0);
}

} // namespace inn
