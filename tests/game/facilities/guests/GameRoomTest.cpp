#include "data/SpecManagers.h"
#include "data/rooms/ArcadeSpecManagers.h"
#include "data/texts/ConstString.h"
#include "facilities/gameroom/GameMachineManager.h"
#include "facilities/gameroom/clearinghouse/UiGameRoomClearingHouse.h"
#include "facilities/gameroom/slotmachine/SlotMachinePlay.h"
#include "facilities/gameroom/slotmachine/SlotMachineShow.h"
#include "facilities/gameroom/slotmachine/UiWinSlotMachine.h"
#include "facilities/gameroom/windows/GameMachinePopUps.h"
#include "facilities/gameroom/windows/UiWinGameRoom.h"
#include "server/game/Dice.h"
#include "server/rules/Work.h"
#include "shell/menu/MenuControl.h"
#include "tactics/TacticsContext.h"
#include "tests/game/facilities/guests/GuestsFixture.h"
#include "tests/game/shop/Reveals.h"
#include "ui/windows/UiWindowStack.h"
#include "world/actors/HeroActor.h"
#include "world/actors/states/HeroActorState.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/population/HeroSpawnManager.h"
#include "world/population/InnHeroCountManager.h"
#include "world/scene/LevelActor.h"

namespace inn {
namespace {

class GameRooms : public GuestsFixture {
protected:
    static std::int64_t Medals() { return Account().GameRoomMedal; }
    void OpenTab(const char* tab) {
        Open(MenuItemActionType::GameRoom);
        TapAndSettle(tab);
    }
    void Buy(int place) {
        AdvenceListContent& list = *Top<UiWinGameRoom>().UiGameRoomClearingHouseTabController->ProductList;
        list.SetIndex(place);
        Settle();
        const auto row =
            list.FindRow<BaseListItem>([place](BaseListItem& each) { return each.itemIndex == place; });
        TapOn(*row->Owner().Find("PurchaseButton"));
    }
};

TEST_F(GameRooms, GuestsPlayAtTheSeatsAndPay) {
    EnterInn();
    SceneObjects().InnHeroCountManager->StopManager();
    LookAt(LevelType::GameRoom);
    const auto gold = Account().GoldCount;
    for (int place = 0; place < 4; ++place)
        SceneObjects().HeroSpawnManager->Start(SceneObjects().HeroSpawnManager->SpawnHero(
            Hero(place), Room(LevelType::GameRoom), true, place % 2 == 0, ActorFoeType::Friend));
    const auto arrows = [] {
        return Room(LevelType::GameRoom)->LvRendering->Owner().FindAll("fx_gamearrow", Match::Part);
    };
    AdvanceUntil([&] { return arrows().size() >= 2; }, 60);
    Advance(2);
    Screenshot("seats");
    AdvanceUntil([&] { return Account().GoldCount > gold; }, 10);

    // Who is called away leaves no effect behind.
    for (int place = 0; place < 4; ++place)
        Hero(place)->SetInterrupt(InterruptFlagType::EscapeToSafePosition, "JustStay");
    Advance(0.5);
    EXPECT_TRUE(arrows().empty());
}

TEST_F(GameRooms, AHeroWorksAMachineForMedals) {
    Seed([](server::Account& account) {
        account.Info.GameMachineRecommendConditionIndexList = {10, 1, 1, 1, 1};
    });
    EnterInn();
    OpenTab("GuestTab");
    Choose(Hero(0));
    EXPECT_EQ(TextOf("RecommendConditionLabel"), "Male");
    Screenshot("machine-choice");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(TextOf("UseCntLabel"), "Today 1/5");
    Screenshot("machines");

    Seed([](server::Account& account) { account.Info.GameMachinePlayCnt[0] = 4; });
    LogInAgain();
    PassHours(0.2);
    OpenTab("GuestTab");
    server.Refuse("/gameroom/completeusing", droppedFailure);
    TapAndSettle("CompleteButton");
    Top<UiWinGameRoom>();
    EXPECT_EQ(Medals(), 3000);
    TapAndSettle("CompleteButton");
    EXPECT_EQ(TextOf("RecommendConditionRewardMedalLabel"), "10");
    EXPECT_EQ(Medals(), 3040);
    Screenshot("machine-result");
    TapAndSettle("RetryButton");
    TapAndSettle("CancelWorkButton");
    TapAndSettle("OKButton");
    Choose(Hero(0));
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Message(), ConstString.UI_GameRoom_GuestSlot_DailyPlayCountOver);
    TapAndSettle("OKButton");

    PassHours(24);
    AdvanceUntil([] { return Account().GameMachinePlayCnt[0] == 0; }, 1);
    Settle();
    EXPECT_FALSE(Top<UiWinPopUpSelectGameMachineUser>().Chosen());
    TapAndSettle("CancelButton");
    EXPECT_EQ(TextOf("UseCntLabel"), "Today 0/5");
    TapAndSettle("CloseButton");
    EXPECT_TRUE(SceneObjects().InnBottomMenu->OnNewEventSet.IsEmpty());
}

TEST_F(GameRooms, ABetterOfficeBringsMachinesThatAreKnownAtTheNextStart) {
    Seed([](server::Account& account) {
        server::OwnFloor(account, LevelType::GameRoom).Level = 1;
        server::OwnFloor(account, LevelType::InnOwnerRoom).Level = 2;
    });
    EnterInn();
    OpenTab("GuestTab");
    Screenshot("machines-of-a-better-office");
    const auto machines = [] { return SceneObjects().GameMachineManager->GetGameMachinesInFloor(); };
    ASSERT_EQ(machines().size(), 3u);
    SceneObjects().GameMachineManager->RequestForUsingGameMachine(2, Hero(0)->InstanceID, {});
    Settle();
    LogInAgain();
    ASSERT_EQ(machines().size(), 3u);
    EXPECT_EQ(machines()[2]->User, Hero(0));
}

TEST_F(GameRooms, MedalsBuyEachKindOfDraw) {
    Seed([](server::Account& account) {
        account.Info.GameRoomClearingHouseDailyItemIndex = 8;
        server::OwnFloor(account, LevelType::GameRoom).Level = 9; // which has no name
    });
    EnterInn();
    OpenTab("ClearingHouseTab");
    EXPECT_EQ(Top<UiWinGameRoom>().MainTitleLabel->Text, "Arcade");
    Buy(0);
    TapAndSettle("RightButton");
    TapAndSettle("OKButton");
    EXPECT_EQ(TextOf("DailyCntLabel"), "Today 1/5");
    Screenshot("clearing-house");
    for (const int place : {5, 6, 7}) {
        Buy(place);
        TapAndSettle("RightButton");
        AdvanceUntil([this] { return IsRevealed(TopWindow()); });
        Screenshot("prize");
        TapAndSettle("OKButton");
    }
    EXPECT_EQ(Medals(), 3000 - 50 - 300 - 600 - 250);
    Buy(6);
    EXPECT_EQ(Message(), ConstString.UI_GameRoom_ShopDailyPurchaseCountOver);
    Screenshot("clearing-house-end");
    TapAndSettle("OKButton");
    ExpectAgreement();

    Buy(7); // the day's own offer
    PassHours(24);
    AdvanceUntil([] { return Account().GameRoomClearingHouseItemPurchaseCnt[6] == 0; }, 1);
    Settle();
    TapAndSettle("RightButton");
    ExpectNotice(ConstString.UI_MidnightHasPassed);
    EXPECT_EQ(Medals(), 3000 - 50 - 300 - 600 - 250);
}

class SlotMachines : public GameRooms {
protected:
    static constexpr int bread = 6, freeSpin = 9;

    SlotMachinePlay& Machine() { return *Top<UiWinSlotMachine>().SlotPlay; }
    bool IsAtMachine() { return TopWindow() && As<UiWinSlotMachine>(*TopWindow()); }
    void SitDown() {
        Tap("SlotMachineButton");
        AdvanceUntil([this] { return IsAtMachine(); });
        Settle();
    }
    void Bet10OnTheMiddleLine() {
        Tap("Line1");
        Tap("Bet10");
    }
    // The server's next spin has three of that symbol in the middle row. Returns all nine.
    std::vector<int> Rig(int symbol) {
        for (int seed = 0;; ++seed) {
            int used = seed;
            const server::Dice dice(used);
            GachaTable<int> table(SharedRandom());
            for (const ArcadeSlotSpec& row : Specs().ArcadeSlotSpec->Rows())
                table.AddItem(row.UniqueIndex, row.Frequency);
            std::vector<int> cells(9);
            std::ranges::generate(cells, [&] { return table.SelectRandomItem(); });
            if (cells[1] == symbol && cells[4] == symbol && cells[7] == symbol) {
                Seed([seed](server::Account& account) { account.DiceSeed = seed; });
                return cells;
            }
        }
    }
    std::vector<int> InView() {
        std::vector<int> cells;
        for (int cell = 0; cell < 9; ++cell)
            cells.push_back(Machine().SlotMachineShow->IconAt(cell / 3, cell % 3).UniqueIndex());
        return cells;
    }
    void StandUp() {
        TapAndSettle("ConfirmButton");
        AdvanceUntil([this] { return TopWindow() && As<UiWinGameRoom>(*TopWindow()); });
        Settle();
    }
};

TEST_F(SlotMachines, StopOnWhatTheServerDrewAndPay) {
    EnterInn();
    Open(MenuItemActionType::GameRoom);
    Screenshot("game-room");
    SitDown();
    EXPECT_TRUE(Room(LevelType::GameRoom)->LvRendering->IsLevelLocked());
    TapAndSettle("MoreInfoButton");
    Screenshot("slot-info");
    TapAndSettle("CloseButton");
    TapAndSettle("PlayButton");
    EXPECT_EQ(Message(), ConstString.UI_GameRoom_PleaseSelectMedalAndLine);
    TapAndSettle("OKButton");
    for (const char* const line : {"Line2", "Line4", "Line5", "Bet25"})
        Tap(line);
    Advance(0.3);
    EXPECT_EQ(TextOf("PlayCostLabel"), "75");
    Screenshot("slot");
    Tap("ResetButton");
    Bet10OnTheMiddleLine();

    const std::vector<int> drawn = Rig(bread);
    Tap("PlayButton");
    const SlotMachineShow& reels = *Machine().SlotMachineShow;
    Advance(5.9);
    EXPECT_TRUE(reels.IsSpinning() && reels.IconAt(0, 1).IsPulsing() && !reels.IconAt(0, 0).IsPulsing());
    Advance(0.5);
    EXPECT_FALSE(reels.IsSpinning() || reels.IconAt(0, 1).IsPulsing());
    EXPECT_EQ(InView(), drawn);
    EXPECT_EQ(Medals(), 2990);
    Advance(0.8);
    EXPECT_EQ(Medals(), 3110);
    EXPECT_FALSE(Machine().IsIdle());
    Screenshot("slot-win");
    AdvanceUntil([this] { return Machine().IsIdle(); }, 2);

    Rig(freeSpin);
    Tap("PlayButton");
    Advance(7);
    Rig(bread);
    AdvanceUntil([] { return Medals() == 3110 - 10 + 120; }, 10);
    TapAndSettle("CloseButton");
    EXPECT_EQ(TextOf("ResultMedalLabel"), "220");
    Screenshot("slot-result");
    StandUp();
    EXPECT_FALSE(Room(LevelType::GameRoom)->LvRendering->IsLevelLocked());
}

TEST_F(SlotMachines, LoseNothingToLeavingOrToALateAnswer) {
    EnterInn();
    Open(MenuItemActionType::GameRoom);
    SitDown();
    Bet10OnTheMiddleLine();
    Rig(bread);
    TapAndSettle("PlayButton");
    TapAndSettle("CloseButton");
    EXPECT_EQ(Medals(), 3110);
    StandUp();

    SitDown();
    Bet10OnTheMiddleLine();
    server.Refuse("/gameroom/slotmachineplay", droppedFailure);
    Tap("PlayButton");
    AdvanceUntil([this] { return Machine().IsIdle(); }, 7);
    EXPECT_EQ(std::ranges::count(InView(), 0), 0);

    Rig(bread);
    Machine().OnPlayButtonClicked();
    TopWindow()->Hide(); // before the answer
    EXPECT_EQ(Medals(), 3110);
    Settle();
    EXPECT_EQ(Medals(), 3220);
    StandUp();

    SitDown();
    TopWindow()->WindowStack->CloseAllWindowStack(); // as the end of a run does
    AdvanceUntil([this] { return TopWindow() && As<UiWinGameRoom>(*TopWindow()); }, 5);
    EXPECT_FALSE(SceneObjects().InnEventCameraControl->IsEventOpen());
}

} // namespace
} // namespace inn
