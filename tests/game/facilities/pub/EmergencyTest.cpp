#include "app/GlobalObjectHolder.h"
#include "facilities/pub/emergency/EmergencyRequestProcedure.h"
#include "tests/game/facilities/pub/PubFixture.h"
#include "ui/menu/MenuControl.h"
#include "ui/topbar/MainTopPanel.h"

#include <gmock/gmock.h>

namespace inn {
namespace {

using testing::HasSubstr;
using Tapped = PubEmergencyRequestMissionType;

constexpr int rats = 1051, rollCall = 1061;

class Emergency : public PubFixture {
protected:
    static EmergencyRequestController& Panel() { return EmergencyRequestController::Instance(); }

    void ExpectPeaceAfter(const char* notice) {
        Settle();
        SkipStories();
        EXPECT_THAT(Message(), HasSubstr(notice));
        TapAndSettle("ConfirmButton");
        SkipStories();
        Advance(0.5);
        EXPECT_FALSE(Panel().Owner().IsActive());
        EXPECT_FALSE(MainTopPanel::Instance().LockButtons);
        EXPECT_TRUE(IsInReach("MenuCategory_Inn/BackgroundSprite"));
    }
};

TEST_F(Emergency, ACommissionIsGivenUpRunsOutAndIsWon) {
    Offer({{1, rollCall}});
    EnterInn();
    const auto begin = [this] {
        OpenPub();
        TapOn(RowOf(rollCall).ReceiveButton);
        Advance(0.5);
    };
    begin();
    EXPECT_FALSE(TopWindow());
    EXPECT_EQ(Panel().RemainTimeLabel->Text, "01:30");
    SceneObjects().InnBottomMenu->ShowBottomMenu();
    EXPECT_FALSE(SceneObjects().InnBottomMenu->Owner().IsActive());
    EmergencyRequestController::Count(Tapped::TouchTrash);
    EmergencyRequestController::Count(Tapped::TouchHero);
    EXPECT_EQ(Panel().ProgressLabel->Text, "1 / 8");

    // The server never hears of this loss.
    server.Refuse("/pubrequest/fail", droppedFailure);
    Tap("EmergencyController/ExitButton");
    ExpectPeaceAfter("try again");

    begin();
    EXPECT_EQ(Panel().ProgressLabel->Text, "0 / 8");
    PassHours(91.0 / 3600);
    Frame();
    ExpectPeaceAfter("try again");
    ExpectAgreement();

    begin();
    for (int tap = 0; tap < 9; ++tap)
        EmergencyRequestController::Count(Tapped::TouchHero);
    ExpectPeaceAfter("Well fought");
    OpenPub();
    TapOn(RowOf(rollCall).CompleteButton);
    EXPECT_TRUE(Pub().CurrentCommissionList[0]->IsCompleted);
    LogInAgain();
}

} // namespace
} // namespace inn
