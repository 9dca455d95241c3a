#include "data/SpecManagers.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/rooms/RecipeSpecManagers.h"
#include "data/texts/ConstString.h"
#include "engine/platform/ManualClock.h"
#include "facilities/production/ProductionRoom.h"
#include "facilities/production/windows/ProductionPopUps.h"
#include "facilities/production/windows/ProductionWindow.h"
#include "items/payment/CheckCost.h"
#include "quests/main/MainQuestDataManager.h"
#include "server/rules/Items.h"
#include "tests/game/facilities/labor/WorkFixture.h"
#include "tests/game/support/ChangedRow.h"
#include "ui/animation/ReadyMarkTweener.h"

namespace inn {
namespace {

class Production : public WorkFixture {
protected:
    static constexpr int stew = 6002, roast = 6003, tonic = 6101;

    static ProductionDataManager& Kitchen() { return *Player().RestaurantDataManager; }
    void TapRecipe(int place) { TapTop("Recipe" + std::to_string(place)); }
    void Prepare(int recipe, std::initializer_list<int> heroes) {
        TapAndSettle("AvailableTab");
        TapRecipe(recipe);
        TapAndSettle("ProduceButton");
        Choose(heroes);
    }
    void Start(int recipe, std::initializer_list<int> heroes) {
        Prepare(recipe, heroes);
        TapAndSettle("ConfirmButton");
    }
};

TEST_F(Production, ADishIsCookedAcrossARestartAndCollected) {
    Clock().SetZone([](std::int64_t) { return -7 * 3600; });
    EnterInn();
    const std::int64_t gold = Player().AccountData.GoldCount, gems = Player().AccountData.GemCount;
    Open(MenuItemType::Restaurant);
    TapAndSettle("ProduceButton");
    ExpectNotice(ConstString.UI_Restaurant_SelectItem);
    TapRecipe(3);
    Screenshot("kitchen");
    TapAndSettle("ProduceButton");
    TapAndSettle("ConfirmButton");
    ExpectNotice(ConstString.UI_NoWorkers);

    TapOn(Find("Subject/TargetItemHolder"));
    TapRecipe(2);
    Screenshot("recipes");
    TapAndSettle("ConfirmButton");
    Choose({0, 1, 2});
    TapAndSettle("Plus");
    TapAndSettle("Plus");
    Screenshot("cooks");
    const WorkEstimate shown = Top<ProductionWorkerWindow>().Estimate();
    TapAndSettle("ConfirmButton");
    Screenshot("stoves");
    EXPECT_EQ(TextOf("StatusLabel"), "1/2");
    EXPECT_EQ(Player().AccountData.GoldCount, gold - shown.totalGoldCost);
    EXPECT_EQ(Owned(meat), 200 - 3 * 3);
    const auto work = Kitchen().GetAllWorkList().at(0);
    EXPECT_EQ((work->FinishTime - work->StartTime).TotalSeconds(), shown.totalDurationInSec);
    TapAndSettle("CloseButton");
    LookAt(LevelType::Restaurant);
    Advance(3);
    Screenshot("cooking");
    ExpectAgreement();

    LogInAgain();
    EXPECT_NEAR(Kitchen().GetAllWorkList().at(0)->GetRemainTime().TotalSeconds(), shown.totalDurationInSec,
                60);
    EXPECT_EQ(Player().AccountData.CookParty->Party.size(), 3u);
    EXPECT_FALSE(IsIdle(0));
    EXPECT_FALSE(IsMarked(MenuItemType::Restaurant));

    PassHours(shown.totalDurationInHour);
    Advance(2.1);
    EXPECT_TRUE(IsMarked(MenuItemType::Restaurant));
    EXPECT_EQ(TextOf("WorkIsDoneLabel"), "Dish ready!");
    Screenshot("marked");
    Open(MenuItemType::Restaurant);
    TapAndSettle("WorkingTab");
    Screenshot("served");
    TapAndSettle("CompleteButton");
    Screenshot("dish");
    EXPECT_EQ(Owned(stew), 20 + 3);
    EXPECT_EQ(Player().AccountData.GemCount, gems);
    EXPECT_FALSE(Player().AccountData.CookParty);

    TapAndSettle("RetryButton");
    EXPECT_EQ(Top<ProductionWorkerWindow>().SelectedHeroes().Count(), 3) << "Also the one who was waiting.";
    EXPECT_EQ(Top<ProductionWorkerWindow>().Estimate().totalGoldCost, shown.totalGoldCost);
    Advance(1.1);
    EXPECT_FALSE(IsMarked(MenuItemType::Restaurant));
}

TEST_F(Production, IsReadyToBeginWhereGoldAndMaterialsAreThere) {
    Seed([](server::Account& account) {
        account.Info.gold = 15;
        server::TakeItems(account, meat, 200);
    });
    EnterInn();
    Open(MenuItemType::Restaurant);
    Prepare(1, {0});
    const auto isReady = [&] { return Top<ProductionWorkerWindow>().ReadyToWorkMark->Owner().IsActive(); };
    EXPECT_TRUE(isReady());
    TapAndSettle("Plus");
    TapAndSettle("Plus");
    EXPECT_FALSE(isReady()) << "too little gold";
    TapAndSettle("Minus");
    TapAndSettle("Minus");
    EXPECT_TRUE(isReady());
    TapOn(Find("Subject/TargetItemHolder"));
    TapRecipe(4);
    TapAndSettle("ConfirmButton");
    EXPECT_FALSE(isReady()) << "no meat";
}

TEST_F(Production, BrewsAreHurriedCancelledAndLimited) {
    EnterInn();
    Open(MenuItemType::AlchemyRoom);
    Prepare(1, {0, 1});
    server.Refuse("/alchemy/start", droppedFailure);
    TapAndSettle("ConfirmButton");
    EXPECT_TRUE(IsIdle(0));
    TapAndSettle("ConfirmButton");
    Start(5, {0, 2});
    ProductionDataManager& brews = *Player().AlchemyDataManager;
    EXPECT_EQ(brews.GetAllWorkList().at(1)->Workers, WorkerList{Hero(2)}) << "The other is busy.";
    EXPECT_EQ(TextOf("StatusLabel"), "2/2");

    Start(2, {3});
    ExpectNotice(ConstString.UI_MaxConcurrentWorksReached);
    TapAndSettle("CancelButton");
    Screenshot("laboratory");

    TapAndSettle("WorkingTab");
    const std::int64_t gold = Player().AccountData.GoldCount, gems = Player().AccountData.GemCount;
    const int price = brews.GetAllWorkList().at(0)->ImmediateEndRequireGemCost();
    TapAndSettle("InstantCompleteButton");
    TapAndSettle("RightButton");
    EXPECT_EQ(Player().AccountData.GemCount, gems - price);
    EXPECT_EQ(Owned(tonic), 5 + 1);
    TapAndSettle("CancelButton");
    EXPECT_EQ(Player().AccountData.AlchemyParty->Party, HeroDataList{Hero(2)});

    TapAndSettle("CancelWorkButton");
    TapAndSettle("OKButton");
    EXPECT_TRUE(IsIdle(2));
    EXPECT_EQ(TextOf("StatusLabel"), "0/2");
    EXPECT_EQ(Player().AccountData.GoldCount, gold);

    TapAndSettle("CloseButton");
    Open(MenuItemType::Restaurant);
    Start(1, {0});
    TapAndSettle("CancelWorkButton");
    TapAndSettle("OKButton");
    EXPECT_TRUE(IsIdle(0));
}

TEST_F(Production, ASubscriptionThatEndsMeanwhileLeavesFewerInARow) {
    EnterInn();
    Open(MenuItemType::Restaurant);
    Prepare(1, {0});
    for (int more = 1; more < 15; ++more)
        Tap("Plus");
    EXPECT_EQ(Top<ProductionWorkerWindow>().CountLabel->Text, "×15");
    const int gold = Top<ProductionWorkerWindow>().Estimate().totalGoldCost;
    PassHours(24 * 40);
    TapAndSettle("ConfirmButton");
    ExpectNotice(Format(ConstString.UI_SubscriptionEndedAtWork, 10));
    EXPECT_LT(Top<ProductionWorkerWindow>().Estimate().totalGoldCost, gold);
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Kitchen().GetAllWorkList().at(0)->Count, 10);
}

TEST_F(Production, WorkThatWouldNotEndIsNotSent) {
    EnterInn();
    const_cast<HeroSpec&>(*Hero(0)->HeroSpec).CookPoint = const_cast<HeroSpec&>(*Hero(0)->HeroSpec).CookMax =
        0;
    const_cast<RestaurantSpec*>(Specs().RestaurantSpecManager->FindByIndex(1))->RequiredProductionPower =
        20000;
    Open(MenuItemType::Restaurant);
    const std::string tooLong = Format(ConstString.UI_WorkingDayLimitFormat, 7);
    Start(1, {0});
    ExpectNotice(tooLong);
    Choose({1});
    TapAndSettle("ConfirmButton");
    ExpectNotice(tooLong);
    EXPECT_TRUE(Stored().Info.RestaurantProductionInfo.IsEmpty());
}

TEST_F(Production, AnEventLimitsItsRecipe) {
    Seed([](server::Account& account) {
        account.Info.EventCraft.Edit().Info["Bread"].ItemCraftCounts["Loaf"] = 2;
    });
    EnterInn();
    auto& recipe = *const_cast<RestaurantSpec*>(Specs().RestaurantSpecManager->FindByIndex(3));
    recipe.EventName = "Bread"; // any name that has a text
    recipe.ItemNameInEvent = "Loaf";
    recipe.EventCountLimit = 3;
    Open(MenuItemType::Restaurant);
    EXPECT_EQ(TextOf("Limit3"), "2/3");
    Prepare(3, {0});
    TapAndSettle("Plus");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Kitchen().GetAllWorkList().at(0)->Count, 1);
    TapAndSettle("AvailableTab");
    TapRecipe(3);
    Screenshot("event");
    EXPECT_EQ(TextOf("Limit3"), "2+1/3");
    EXPECT_EQ(Top<ProductionWindow>().StartButton->State(), ButtonState::Disabled);

    PassHours(24);
    TapAndSettle("WorkingTab");
    TapAndSettle("CompleteButton");
    EXPECT_EQ(ProductionDataManager::CraftedCount(recipe), 3);
    ExpectToDiffer("EventCraft"); // the server's recipe belongs to no event
    EXPECT_EQ(Owned(roast), 5 + 1);
}

TEST_F(Production, ACollectedDishCountsForTheMainQuest) {
    SeedMainQuest(5);
    EnterInn();
    Open(MenuItemType::Restaurant);
    Start(1, {0});
    EXPECT_FALSE(Player().MainQuestDataManager->IsGoalReached());
    PassHours(1);
    Frame();
    TapAndSettle("CompleteButton");
    EXPECT_TRUE(Player().MainQuestDataManager->IsGoalReached());
}

TEST_F(Production, ADishForAQuestTakesItsItemsAndCannotBeCancelled) {
    constexpr int cookingQuest = 5;
    SeedMainQuest(cookingQuest);
    EnterInn();
    const auto questRow = [] { return Specs().MainQuestSpecManager->FindQuestByIndex(cookingQuest); };
    PubQuestItemRequestSpec goal;
    static_cast<PubActingRequestSpec&>(goal) = *questRow()->ActingSpec;
    goal.QuestItemIDs = {timber};
    goal.QuestItemCounts = {2};
    std::optional<ChangedRow<MainQuestSpec>> onClient, onServer;
    const auto askForTimber = [&](auto& quest) {
        quest.emplace(*questRow())->RequestType = PubRequestType::QuestItem;
        (*quest)->QuestItemRequestSpec = &goal;
    };
    askForTimber(onClient);
    server.Transact([&](server::World&) { askForTimber(onServer); });

    const int flour = Owned(wheat), wood = Owned(timber);
    Open(MenuItemType::Restaurant);
    Prepare(1, {0});
    TapAndSettle("Plus");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Owned(wheat), flour);
    EXPECT_EQ(Owned(timber), wood - 2 * 2);
    TapAndSettle("CancelWorkButton");
    ExpectNotice(ConstString.UI_QuestCookCannotBeCanceled);
}

} // namespace
} // namespace inn
