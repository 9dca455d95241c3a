#include "app/GameInstance.h"
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/texts/ConstString.h"
#include "dungeons/progress/StageProgress.h"
#include "facilities/exploration/ExplorationView.h"
#include "facilities/exploration/UiExplorationMap.h"
#include "facilities/exploration/UiExplorationRegionSpot.h"
#include "facilities/exploration/windows/UiWinPopUpExplorationPartySelection.h"
#include "facilities/exploration/windows/UiWinPopUpExplorationReady.h"
#include "facilities/exploration/windows/UiWinPopUpExplorationResult.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "items/lists/HeroPicker.h"
#include "items/payment/CheckCost.h"
#include "quests/main/MainQuestDataManager.h"
#include "tests/game/support/GameFixture.h"
#include "ui/animation/ReadyMarkTweener.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/icons/StandardIconHolders.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {
namespace {

using State = UiExplorationRegionSpot::State;
constexpr int rations = 6201, wheat = 7001, herb = 7004;

class Expeditions : public GameFixture {
protected:
    static UiExplorationMap& TheMap() {
        return *MainViewTargetGroupController::Instance->ExplorationView->Map;
    }
    static State StateOf(int spot) { return TheMap().FindSpot(spot)->CurrentState(); }
    static AccountData& Account() { return Player().AccountData; }
    static int Provisions() {
        int count = 0;
        for (int item = wheat; item <= herb; ++item)
            count += Player().InventoryData->GetMiscItemTotalCount(item);
        return count;
    }
    void DragMap(Vec2 way) {
        Swipe({0, 300}, way);
        Advance(1);
    }
    // Adds so many of the first idle heroes, and leaves the selection open.
    WorkerList Choose(int count) {
        TapAndSettle("PartyModifyButton");
        HeroPicker& picker = *Top<UiWinPopUpExplorationPartySelection>().Picker;
        for (const auto& hero : Player().HeroManager->AllHiredHeroes)
            if (count > 0 && picker.Select(hero))
                --count;
        return picker.Chosen().Copy();
    }
    void SetOut(int spot) {
        TapAndSettle("EnterButton");
        EXPECT_EQ(StateOf(spot), State::Ready);
        AdvanceUntil([=] { return StateOf(spot) == State::OnGoing; }, 3);
    }
};

TEST_F(Expeditions, APartySetsOutOutlastsARestartAndBringsItsFinds) {
    EnterInn();
    DragMap({480, 0});
    Screenshot("map");
    Tap(PlaceOf(Find("Region1Spot1FlagButton/ReadyArea/Call")) - Vec2(0, 26)); // its lower edge
    Settle();
    TapAndSettle("EnterButton");
    EXPECT_EQ(Message(), ConstString.UI_NoSelectedHeroPopUpMsg);
    TapAndSettle("OKButton");

    const WorkerList party = Choose(3);
    Screenshot("party");
    TapAndSettle("RightButton");
    Choose(1);
    Type({Key::Back});
    Settle();
    TapOn(*Top<UiWinPopUpExplorationReady>().HelpItemHolders->Icons()[0]);
    TapAndSettle("NormalButton");
    Screenshot("ready");
    const int price = Top<UiWinPopUpExplorationReady>().CheckCost->Amount;
    const std::int64_t gold = Account().GoldCount;
    SetOut(1);
    Screenshot("out");
    EXPECT_GT(price, 0);
    EXPECT_EQ(Account().GoldCount, gold - price);
    EXPECT_EQ(Player().InventoryData->GetMiscItemTotalCount(rations), 4);
    const ExplorationInfo running = Stored().Info.PartiesInExploration[0];
    EXPECT_EQ(running.ExplorationIndex, 101);
    EXPECT_EQ(running.PartyMembers.Count(), 3);
    EXPECT_FALSE(party[0]->Actor);

    LogInAgain();
    const auto explorer = Player().HeroManager->FindById(running.PartyMembers[0]);
    EXPECT_TRUE(explorer->ActionType.HasActionType(HeroActionType::Exploration));
    DragMap({480, 0});
    EXPECT_FALSE(explorer->Actor);
    PassHours(0.2);
    Advance(0.3);
    EXPECT_EQ(StateOf(1), State::Completed);
    Screenshot("back");
    const int provisions = Provisions();
    TapAndSettle("Region1Spot1ImmediateCompleteButton");
    Advance(0.5);
    Screenshot("finds");
    EXPECT_GT(Provisions(), provisions);
    EXPECT_EQ(Account().GemCount, 2000);
    EXPECT_EQ(explorer->OwnerPartyID, 0);
    EXPECT_EQ(StateOf(1), State::Ready);

    // Again, before the faces have left the map; and home early for gems.
    TapAndSettle("RetryButton");
    TapAndSettle("EnterButton");
    Advance(3);
    EXPECT_EQ(StateOf(1), State::OnGoing);
    EXPECT_EQ(Stored().Info.PartiesInExploration[0].ExplorationIndex, 101);
    TapAndSettle("Region1Spot1ImmediateCompleteButton");
    TapAndSettle("RightButton");
    EXPECT_LT(Account().GemCount, 2000);
    Frame();
    TapAndSettle("CancelButton");
    AdvanceUntil([] { return StateOf(1) == State::Open; }, 3);
}

TEST_F(Expeditions, ARecallBringsNothingUnlessTheTimeHasRunOutMeanwhile) {
    EnterInn();
    DragMap({480, 0});
    const int provisions = Provisions();
    for (const bool isLate : {false, true}) {
        TapAndSettle("Region1Spot2FlagButton");
        const WorkerList party = Choose(5);
        TapAndSettle("RightButton");
        SetOut(2);
        TapAndSettle("Region1/Spot2/RecallButton");
        PassHours(isLate ? 1 : 0);
        Advance(0.3);
        TapAndSettle("OKButton");
        EXPECT_EQ(Provisions() > provisions, isLate);
        EXPECT_EQ(party[4]->ActionType.Type, 0);
        Advance(1.5);
    }
    TapAndSettle("CancelButton");

    DragMap({0, -720});
    DragMap({0, -720});
    Screenshot("map-hills");
    EXPECT_TRUE(IsInReach("Region3Spot3FlagButton"));
}

TEST_F(Expeditions, AreReadyToSetOutWhereTheirGoldIsThere) {
    Seed([](server::Account& account) { account.Info.gold = 20; });
    EnterInn();
    DragMap({480, 0});
    TapAndSettle("Region1Spot2FlagButton");
    for (const int heroes : {1, 5}) {
        Choose(heroes);
        TapAndSettle("RightButton");
        const auto& window = Top<UiWinPopUpExplorationReady>();
        EXPECT_EQ(window.ReadyToWorkMark->Owner().IsActive(), heroes == 1) << window.CheckCost->Amount;
    }
}

TEST_F(Expeditions, TheFirstIsFreeAndQuestsOpenTheMap) {
    Seed([](server::Account& account) {
        account.Info.IsExplorationTutoCleared = false;
        account.Info.UnlockedExplorationRegions = {1};
    });
    EnterInn();
    DragMap({480, 0});
    Screenshot("map-locked");
    TapAndSettle("Region1Spot2FlagButton");
    EXPECT_TRUE(Message().starts_with("Opens after quest ")) << Message();
    TapAndSettle("OKButton");

    TapAndSettle("Region1Spot1FlagButton");
    Choose(1);
    TapAndSettle("RightButton");
    SetOut(1);
    TapAndSettle("Region1Spot1ImmediateCompleteButton");
    TapAndSettle("RightButton");
    EXPECT_EQ(Account().GoldCount, 500'000);
    EXPECT_EQ(Account().GemCount, 2000);
    ExpectAgreement();

    StageClearInfoManager::OpenNewRegion(Specs().ExplorationSpec->GetSpec(4));
    Player().Events.MainQuestComplete();
    EXPECT_EQ(StateOf(4), State::Open);
    EXPECT_EQ(StateOf(5), State::Locked);
    ExpectToDiffer("expeditions");
}

TEST_F(Expeditions, AQuestMarksItsSpotAndAHeroWhoFindsOtherWorkStaysHome) {
    Seed([](server::Account& account) {
        account.Info.MainQuestInfo = MainQuestInfo{.CurrentQuestIndex = 12};
        account.Info.MainQuestInfo.Edit().CurrentInstanceID = 1;
        account.Info.MainQuestInfo.Edit().DialogShown = {true, true, true, true, true};
    });
    EnterInn();
    DragMap({480, 0});
    EXPECT_TRUE(TheMap().FindSpot(1)->MainQuestNotiIcon->Owner().IsActive());
    EXPECT_FALSE(TheMap().FindSpot(2)->MainQuestNotiIcon->Owner().IsActive());

    TapAndSettle("Region1Spot1FlagButton");
    const WorkerList party = Choose(2);
    const WorkerList cooks = WorkerProcedure::Engage({party[0]->InstanceID}, HeroActionType::Cooking, 1);
    TapAndSettle("RightButton");
    SetOut(1);
    WorkerProcedure::Release(cooks, HeroActionType::Cooking);
    EXPECT_EQ(Stored().Info.PartiesInExploration[0].PartyMembers.Count(), 1);

    TapAndSettle("Region1Spot1ImmediateCompleteButton");
    TapAndSettle("RightButton");
    EXPECT_TRUE(Player().MainQuestDataManager->IsGoalReached());
}

} // namespace
} // namespace inn
