#include "facilities/floors/FloorReinforce.h"
#include "data/texts/ConstString.h"
#include "facilities/floors/FloorTexts.h"
#include "facilities/floors/windows/FloorPopUps.h"
#include "facilities/floors/windows/FloorReinforceLevelUI.h"
#include "facilities/floors/windows/FloorRows.h"
#include "facilities/floors/windows/UiWinInnManagement.h"
#include "heroes/mascot/UIWinPopupAccountMascotSelection.h"
#include "heroes/screens/UiWinHeroManagement.h"
#include "quests/main/MainQuestDataManager.h"
#include "server/rules/Work.h"
#include "tests/game/facilities/labor/WorkFixture.h"

namespace inn {
namespace {

class RaisingFloors : public WorkFixture {
protected:
    static LevelData& Floor(LevelType type) { return *Player().LevelManager->FindLevel(type); }
    static FloorReinforceLevelUI& Gauge(LevelType type) { return FloorReinforceLevelUI::Of(Floor(type)); }

    void SeedLevel(LevelType type, int level) {
        Seed([=](server::Account& account) { server::OwnFloor(account, type).Level = level; });
    }
    void OpenBuildTab() {
        Open(MenuItemType::Library);
        TapAndSettle("ReinforceTab");
    }
    // The office comes first, then lobby and pub.
    FloorReinforceListItem& Row(int place) {
        return *As<FloorReinforceListItem>(*Top<UiWinInnManagement>().ReinforceContentList->GetItem(place));
    }
    void TapIn(int row, std::string_view button) { TapOn(*Row(row).Owner().Find(button)); }
    void Build(int row, std::initializer_list<int> builders) {
        TapIn(row, "StartButton");
        Choose(builders);
        TapAndSettle("ConfirmButton");
    }
};

TEST_F(RaisingFloors, TheOfficeGrowsFirstAndThenTheOthers) {
    EnterInn();
    const std::int64_t gold = Player().AccountData.GoldCount, gems = Player().AccountData.GemCount;
    OpenBuildTab();
    Screenshot("build");
    EXPECT_EQ(Row(1).DisabledDescLabel->Text, ConstString.UI_FloorReinforce_LowInnOwnerRoomLevelMsg.Value());
    TapIn(0, "StartButton");
    Choose({0, 1, 2});
    Screenshot("builders");
    const WorkEstimate shown = Top<WorkerSelectionWindow>().Estimate();
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Player().AccountData.GoldCount, gold - shown.totalGoldCost);
    EXPECT_EQ(Owned(timber), 200 - 5);
    TapIn(0, "CancelWorkButton");
    EXPECT_EQ(Message(), ConstString.UI_FloorReinforceCannotBeCanceled.Value());
    TapAndSettle("OKButton");

    PassHours(1);
    Advance(1.1);
    EXPECT_TRUE(IsMarked(MenuItemType::Library));
    Screenshot("finished");
    TapIn(0, "CompleteButton");
    Screenshot("raised");
    EXPECT_EQ(Floor(LevelType::InnOwnerRoom).Level, 2);
    EXPECT_EQ(Player().AccountData.GemCount, gems);
    EXPECT_TRUE(IsIdle(0));
    TapAndSettle("ConfirmButton");

    Build(1, {0, 1});
    Build(2, {3});
    Screenshot("building");
    server.Refuse("/inncustomize/cancel", ServerFailureType::CannotFindReinforceStatus);
    for (const bool isDropped : {true, false}) {
        TapIn(2, "CancelWorkButton");
        TapAndSettle("OKButton");
        EXPECT_EQ(IsIdle(3), !isDropped);
        EXPECT_EQ(Gauge(LevelType::Pub).Contents->IsSelfActive(), isDropped);
    }
    EXPECT_EQ(Floor(LevelType::Pub).Level, 1);

    LogInAgain();
    EXPECT_EQ(Player().AccountData.FloorReinforceLaborParties.size(), 1u);
    LookAt(LevelType::Lobby);
    Advance(2);
    Screenshot("gauge");
    const auto price = [] {
        return FloorReinforce::GetImmediateEndRequireGem(*FloorReinforce::FindStatus(LevelType::Lobby));
    };
    const int before = price();
    TapAndSettle("ImmediateButtonObject");
    PassHours(0.5);
    const int fallen = price();
    EXPECT_LT(fallen, before);
    TapAndSettle("RightButton");
    EXPECT_EQ(Player().AccountData.GemCount, gems - fallen);
    EXPECT_EQ(TextOf("ValueLabel1"), "30");
    EXPECT_FALSE(Gauge(LevelType::Lobby).Contents->IsSelfActive());
    TapAndSettle("ConfirmButton");
    Screenshot("stars");
}

TEST_F(RaisingFloors, AQuestBringsItsOwnMaterialsAndTheLastLevelCounts) {
    SeedMainQuest(18, 1);
    SeedLevel(LevelType::InnOwnerRoom, 2);
    EnterInn();
    OpenBuildTab();
    Build(2, {0});
    EXPECT_EQ(Owned(stone), 200 - 5);
    Build(0, {1});
    EXPECT_EQ(Owned(stone), 200 - 5 - 60);

    PassHours(100);
    LogInAgain();
    EXPECT_TRUE(Player().AccountData.FloorReinforceLaborParties.empty());
    EXPECT_FALSE(IsIdle(0));
    OpenBuildTab();
    for (const int row : {2, 0}) {
        TapIn(row, "CompleteButton");
        TapAndSettle("ConfirmButton");
    }
    EXPECT_TRUE(Player().MainQuestDataManager->IsGoalReached());
    EXPECT_EQ(Stored().Info.MissionStates.At("MaxLevelFloorCount"), 1);
    EXPECT_EQ(Row(0).DisabledDescLabel->Text, ConstString.UI_WaitForNextUpdate.Value());
}

TEST_F(RaisingFloors, AnotherMascotCountsForTheMainQuest) {
    SeedMainQuest(24);
    EnterInn();
    Open(MenuItemType::Library);
    Screenshot("innkeeper");
    const auto before = Player().AccountData.AccountMascot->SetID;
    TapAndSettle("MascotButton");
    InventoryControllerHero& mascots = *Top<UIWinPopupAccountMascotSelection>().HeroController;
    const auto other = std::ranges::find_if(mascots.IconDataList, [&](const HeroContext& entry) {
        return entry->TargetData->HeroSpec->SetID != before;
    });
    TapEntry(mascots, (*other)->TargetData);
    TapAndSettle("ConfirmButton");
    EXPECT_NE(Stored().Info.AccountMascot->SetID, before);
    EXPECT_EQ(Player().AccountData.AccountMascot->SetID, Stored().Info.AccountMascot->SetID);
    EXPECT_TRUE(Player().MainQuestDataManager->IsGoalReached());
}

TEST_F(RaisingFloors, AYoungInnTellsWhatItHasAndHowTheRestIsOpened) {
    SeedLevel(LevelType::Lobby, 2);
    Seed([](server::Account& account) {
        account.Info.LevelInventory.Remove(
            std::to_string(server::OwnFloor(account, LevelType::Bedroom).InstanceID));
    });
    EnterInn();
    EXPECT_EQ(FloorReinforce::GetMinFloorLevelOfTavern(), 1);
    EXPECT_EQ(FloorReinforce::GetMaxFloorLevelOfTavern(), 2);

    Open(MenuItemType::Library);
    TapAndSettle("FloorFunctionTab");
    Screenshot("rooms");
    EXPECT_EQ(TextOf("DisabledTitleLabel"), "Bedrooms");
    EXPECT_TRUE(TextOf("DisabledDescLabel").starts_with("Opens after quest "));
    UiWinPopUpFloorInfo::Create(LevelType::Lobby);
    Settle();
    Screenshot("levels");
    EXPECT_EQ(TextOf("DescLabel"), "Friends up to 20\nLower costs 0.0%");

    using enum FloorInfoDataType;
    const std::tuple<LevelType, FloorInfoDataType, std::string> values[] = {
        {LevelType::Blacksmith, BlacksmithConvertTime, "5.0%"},
        {LevelType::Blacksmith, CostReduction, ""},
        {LevelType::Shop, ConcurrentWorkLimit, "3"},
        {LevelType::TrainingRoom, TrainingHeroCount, "3"},
        {LevelType::InnOwnerRoom, None, ""},
        {LevelType::GameRoom, CostReduction, ""},
    };
    for (const auto& [floor, kind, text] : values)
        EXPECT_EQ(FloorTexts::GetUiValue(floor, kind, 2), text) << ToText(floor) << " " << ToText(kind);
    EXPECT_EQ(FloorTexts::Summary(LevelType::Restaurant, 2), "Jobs at once 3\nCosts -5%");
}

// Both can be used up at the blacksmith's, to which a hero's details lead.
TEST_F(RaisingFloors, BuildersAndMaterialsThatHaveGoneElsewhereAreMissed) {
    EnterInn();
    OpenBuildTab();
    TapIn(0, "StartButton");
    Choose({0, 1});
    UiWinHeroManagement::Create(Hero(0));
    Settle();
    const WorkerList taken = WorkerProcedure::Engage({Hero(0)->InstanceID}, HeroActionType::Cooking, 1);
    const int held = Owned(timber);
    Player().InventoryData->RemoveMiscItem(timber, held);
    Type({Key::Back});
    Settle();

    const WorkerList& builders = Top<WorkerSelectionWindow>().SelectedHeroes();
    ASSERT_EQ(builders.Count(), 1);
    EXPECT_EQ(builders[0], Hero(1));
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Message(), ConstString.UI_CannotInnCustom_NotEnoughMaterial);
    WorkerProcedure::Release(taken, HeroActionType::Cooking);
    Player().InventoryData->AddMiscItem(timber, held);
}

} // namespace
} // namespace inn
