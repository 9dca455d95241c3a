#include "app/account/Currencies.h"
#include "app/account/StaminaCounter.h"
#include "tests/game/app/account/AccountFixture.h"

#include <string>
#include <utility>

namespace inn {

class StaminaTest : public AccountFixture {
protected:
    void Show(int stamina, double secondsLeft) {
        SignIn({{.level = 1,
                 .gem = 100,
                 .stamina = stamina,
                 .stamina_next_supply_time = TimeManager::Now().AddSeconds(secondsLeft)}});
        counter.StaminaCounterLabel = Object::Make("Stamina").Add<Label>();
        counter.StaminaRemainTimeLabel = Object::Make("Time").Add<Label>();
        counter.Initailize();
        Advance(0.2);
    }
    std::string Shown() {
        return counter.StaminaCounterLabel->Text + " " + counter.StaminaRemainTimeLabel->Text;
    }
    // Answers with the stamina, and the next point in five minutes.
    void Answer(int stamina, const std::string& more = "") {
        http.Reply(R"({"ReturnValue":{"Stamina":)" + std::to_string(stamina) + R"(,"NextUpdateTime":")" +
                   TimeManager::Now().AddMinutes(5).ToText() + "\"" + more + "}}");
    }

    StaminaCounter& counter = Object::Make("Counter").Add<StaminaCounter>();
};

TEST_F(StaminaTest, AboveTheMaximumItIsRed) {
    const std::pair<int, std::string> cases[] = {
        {10, "10/60 1:40"}, {60, "60/60 "}, {61, "[FF0000]61[-]/60 "}, {1000, "[FF0000]1000 "}};
    Show(0, 100.5);
    for (const auto& [stamina, text] : cases) {
        account.UpdateStamina(stamina);
        account.StaminaChanged();
        EXPECT_EQ(Shown(), text);
    }
}

TEST_F(StaminaTest, AsksOnceWhenThePointIsDue) {
    Show(10, 2);
    EXPECT_EQ(Shown(), "10/60 0:02");
    account.UpdateNextSupplyTime(TimeManager::Now().AddSeconds(4)); // the server's clock is behind
    Advance(2);
    EXPECT_EQ(Shown(), "11/60 5:00");
    Advance(1.5);
    EXPECT_EQ(http.Outstanding(), 0);
    Advance(1);
    ASSERT_EQ(http.Outstanding(), 1);
    EXPECT_TRUE(http.Last().Address.ends_with("/stamina/updateandgetstamina"));
    Answer(12);
    EXPECT_EQ(Shown(), "12/60 5:00");
    Advance(2);
    EXPECT_EQ(http.Outstanding(), 0);
}

TEST_F(StaminaTest, CountsOnAfterAPause) {
    Show(10, 200);
    engine.Pause(true);
    Clock().Advance(100);
    engine.Pause(false);
    Advance(0.2);
    EXPECT_EQ(Shown(), "10/60 1:39");
}

TEST_F(StaminaTest, ARefillIsPaidOnceItIsThere) {
    numbers.StaminaRefillGemCost = 60;
    numbers.StaminaRefillFriendshipCost = 101;
    Show(10, 200);
    const ShortageNotice* shortage = nullptr;
    int refills = 0;
    account.StaminaSyncronizer.RefillTooExpensive +=
        [&](const ShortageNotice& notice) { shortage = &notice; };
    account.StaminaSyncronizer.Refilled += [&] { ++refills; };

    account.StaminaSyncronizer.RefillStamina(StaminaRefillType::FullFriendshipPoint);
    EXPECT_EQ(shortage, &NotEnoughFriendshipPoint);
    EXPECT_EQ(http.Outstanding(), 0);

    account.StaminaSyncronizer.RefillStamina(StaminaRefillType::FullGem);
    EXPECT_EQ(account.GemCount, 100);
    Answer(60, R"(,"PurchasedCostType":"Gem","PurchasedAmount":60)");
    EXPECT_EQ(account.GemCount, 40);
    EXPECT_EQ(Shown(), "60/60 ");
    EXPECT_EQ(refills, 1);

    account.StaminaSyncronizer.RefillStamina(StaminaRefillType::FullGem);
    EXPECT_EQ(shortage, &NotEnoughGem);
}

} // namespace inn
