#include "engine/ui/Sprite.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "tests/game/ui/DialogFixture.h"

namespace inn {

class Payment : public DialogFixture {
protected:
    void Ask(CostType type, int cost) {
        UiWinSimpleConfirmUse::Create(type, cost, "A second pillow", Note("bought"), Note("no"));
        Frame();
    }
    const std::string& ConfirmButton() const {
        return Stack().Peek()->Owner().Find("RightButton")->Get<Sprite>()->Name;
    }
};

TEST_F(Payment, WaitsUntilThePlayerCanAffordIt) {
    account.AddGem(5);
    Ask(CostType::Gem, 1500);
    EXPECT_EQ(Shown("CostValue"), "1,500");
    EXPECT_EQ(ConfirmButton(), "ui_img_button_gray");
    Tap("RightButton");
    Frame();
    EXPECT_EQ(Shown("MessageLabel"), "Not enough Gems.\nVisit the shop for more?");

    account.AddGem(2000);
    Tap("CancelButton");
    EXPECT_EQ(ConfirmButton(), "ui_img_button_ok");
    Tap("RightButton");
    EXPECT_EQ(TakeHeard(), "bought ");
    EXPECT_EQ(Stack().Count(), 0);
}

TEST_F(Payment, ClosesWithTheBackKeyAndOnlyGemsHearIt) {
    for (const auto& [type, answer] : {std::pair{CostType::Gem, "no "}, {CostType::Gold, ""}}) {
        Ask(type, 1);
        PressBack();
        EXPECT_EQ(TakeHeard(), answer);
        EXPECT_EQ(Stack().Count(), 0);
        Frame();
    }
}

TEST_F(Payment, CountsOnlyBoughtGemsWhereItSaysSo) {
    account.AddGem(100);
    account.AddPaidGem(7);
    Ask(CostType::PaidGem, 8);
    EXPECT_EQ(Shown("PaidGemCountLabel"), "7");
    EXPECT_EQ(ConfirmButton(), "ui_img_button_gray");
    Ask(CostType::Gem, 8);
    EXPECT_EQ(ConfirmButton(), "ui_img_button_ok");
}

TEST_F(Payment, SaysNothingOfMissingMedals) {
    Ask(CostType::Medal, 1);
    Tap("RightButton");
    EXPECT_EQ(TakeHeard(), "");
    EXPECT_EQ(Stack().Count(), 1);
}

} // namespace inn
