// The advent's two phases and the ticket sweep, by touch.
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/quests/AdventSpecManager.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/texts/ConstString.h"
#include "dungeons/advent/AdventMap.h"
#include "dungeons/advent/AdventRewards.h"
#include "dungeons/advent/UiWinPopUpAdventPrepare.h"
#include "dungeons/selection/PartySelection.h"
#include "dungeons/selection/StageSelection.h"
#include "dungeons/sweep/TicketSweep.h"
#include "items/ItemInventoryData.h"
#include "tests/game/dungeons/MapFixture.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {
namespace {

// Walks through the advent's windows and the ticket sweep by taps and checks what they show and
// what they cost. The advent tests first bring the clock to the phase they need, then go from the
// inn through one window after another. The sweep tests open a stage's window directly and compare
// the result with the tickets held and the player's data. Steps build on each other, so a tap
// finds its button only if the window before it has opened.
class AdventWindows : public MapFixture {
protected:
    // Passes whole days until the phase has come, then logs in again so that the inn is entered
    // anew in that phase. If the phase is already right, the first entry is enough.
    void EnterInPhase(AdventStatus phase) {
        EnterInn();
        if (Specs().AdventSpecManager->AdventDungeonStatus() == phase)
            return;
        while (Specs().AdventSpecManager->AdventDungeonStatus() != phase)
            PassHours(24);
        LogInAgain();
    }
};

TEST_F(AdventWindows, CountSecondsOnTheLastDay) {
    EnterInn();
    // The day part is left out when no whole day remains; with one day left it comes back, and the
    // hours are still written with two digits.
    EXPECT_EQ(AdventRemainTimeControl::RemainTimeText({0, 23, 59, 59}), "23:59:59");
    EXPECT_EQ(AdventRemainTimeControl::RemainTimeText({1, 0, 1, 0}), "1d 00:01:00");
}

TEST_F(AdventWindows, PreparingGoesFromItemsToADeedAndItsPlace) {
    Give(7005, 5);
    Give(7006, 5);
    EnterInPhase(AdventStatus::Prepare);
    Screenshot("advent-inn");
    TapAndSettle("AdventPrepare");
    TapAndSettle("StartButton");
    Screenshot("advent-prepare");
    TapAndSettle("RewardButton");
    // The link belongs to the deed, so it must be hidden while the items are still being asked
    // for.
    EXPECT_FALSE(Top<UiWinPopUpAdventPrepare>().LinkButton->IsActive());
    TapAndSettle("StartButton");
    EXPECT_TRUE(TextOf("ClearConditionLabel").ends_with("\n0/2"));
    Screenshot("advent-deed");
    TapAndSettle("LinkButton");
    EXPECT_THAT(Top<UIWinPopUpDungeonPartySelection>().MainTitleLabel->Text,
                testing::StartsWith("The Chief's Pantry\nEasy, Lv."));
    // The map belongs to the other phase, so creating it now has to give nothing.
    EXPECT_FALSE(UiWinPopUpAdventDungeonMap::Create());
}

TEST_F(AdventWindows, ItsFirstStageIsEnteredWithATicket) {
    constexpr int ticket = SharedConstants::AdventTicketBaseIndex;
    Give(ticket, 1);
    EnterInPhase(AdventStatus::Dungeon);
    // Counted only after the phase is reached, since days and logins have passed since the ticket
    // was given. The entry is then measured as a difference of one.
    const int tickets = Player().InventoryData->GetMiscItemTotalCount(ticket);
    TapAndSettle("AdventDungeon");
    Advance(1);
    TapAndSettle("CloseButton");
    Screenshot("advent-flag");
    TapOn(*WorldMap().AdventDungeon);
    Screenshot("advent-map");
    TapAndSettle("Wing2"); // closed
    TapAndSettle("Wing1");
    // Only one stage is open at the beginning, and the tap on the closed wing has not changed
    // that.
    EXPECT_EQ(Top<UiWinPopUpAdventStageSelection>().StageList->GetDataLength(), 1);
    Screenshot("advent-stages");
    TapAndSettle("RewardListButton");
    EXPECT_GT(Top<UIWinPopUpAdventDungeonRewards>().RewardList->GetDataLength(), 0);
    Screenshot("advent-rewards");
    TapTop("CloseButton");
    TapTop("BattleButton");
    Screenshot("advent-party");
    // Read just before entering: the ticket pays, so the stamina must stay as it is.
    const int stamina = Player().AccountData.Stamina;
    TapTop("TicketEnterButton");
    PlayUntil([] { return ModuleDungeonControllerBase::Of(StageType::Advent).IsStageReady(); });
    EXPECT_EQ(Player().InventoryData->GetMiscItemTotalCount(ticket), tickets - 1);
    EXPECT_EQ(Player().AccountData.Stamina, stamina);
}

class Sweep : public MapFixture {};

TEST_F(Sweep, PaysEveryRunAlsoWhereItsWindowIsTakenAway) {
    constexpr int clearTicket = 6301;
    EnterInn();
    const auto leave = [] { MainUiConnector::Instance->WindowStack->CloseAllWindowStack(); };
    // Closes everything first, so that the topmost window is surely the new one. The cast holds
    // because the stage is asked for among the scenario ones.
    const auto pickStage = [&](const char* name) {
        leave();
        UiWinPopUpScenarioStageSelection::Create(
            static_cast<const ScenarioDungeonStageSpec&>(Stage(StageType::Scenario, name)));
        Settle();
    };
    pickStage("Scenario01_17");
    EXPECT_EQ(Top<UiWinPopUpScenarioStageSelection>().TicketButton->State(), ButtonState::Disabled)
        << "not cleared yet";

    pickStage("Scenario01_03");
    Screenshot("stages-cleared");
    TapTop("TicketButton");
    Screenshot("sweep-count");
    TapTop("LeftButton");
    TapTop("OKButton");
    ASSERT_TRUE(As<UiWinPopupDungeonTicketResult>(*TopWindow()));
    // Closed before the result has been played to its end. The runs must be paid all the same,
    // which the agreement check below looks at.
    leave();
    EXPECT_FALSE(TopWindow());
    ExpectAgreement();

    pickStage("Scenario01_03");
    TapTop("TicketButton");
    TapTop("RightButton");
    Screenshot("sweep-question");
    // Read before the confirming tap, which spends them. The result must then show one row for
    // each ticket held.
    const int tickets = Player().InventoryData->GetMiscItemTotalCount(clearTicket);
    TapTop("OKButton");
    TapTop("ConfirmButton"); // too early
    AdvenceListContent& runs = *Top<UiWinPopupDungeonTicketResult>().RewardContent;
    // Gives the rows time to come in; they are counted only after that.
    Advance(8);
    EXPECT_EQ(runs.GetDataLength(), tickets);
    Screenshot("sweep-result");
    ExpectAgreement();

    pickStage("Scenario01_03");
    TapTop("TicketButton");
    // The sweep before has used up all tickets, so this one must end in a message.
    TapTop("OKButton");
    EXPECT_EQ(Message(), ConstString.UI_ScenarioDungeon_NotEnoughDungeonTicket.Value());

    leave();
    // Made directly with one run that brought nothing, so that the text for an empty result can be
    // seen without depending on luck.
    UiWinPopupDungeonTicketResult::Create({.TicketCount = 1, .ItemRewards = {Empty}});
    Advance(2);
    EXPECT_EQ(TextOf("NoRewardLabel"), ConstString.UI_NoRewardItems);
    Screenshot("sweep-nothing");
}

} // namespace
} // namespace inn
