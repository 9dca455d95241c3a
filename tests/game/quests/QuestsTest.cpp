#include "server/rules/Quests.h"
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/quests/PubRequestSpecManager.h"
#include "data/quests/QuestSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "dungeons/progress/StageProgress.h"
#include "engine/core/Engine.h"
#include "engine/platform/DataFolder.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "facilities/pub/RequestConditionStringMaker.h"
#include "foundation/time/TimeManager.h"
#include "items/ItemInventoryData.h"
#include "quests/advent/AdventQuestAchievementControl.h"
#include "quests/advent/AdventQuestDataManager.h"
#include "quests/main/ContentLocks.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestDialogProcedure.h"
#include "quests/missions/MissionManager.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "shell/menu/MenuControl.h"
#include "shell/topbar/MainTopPanel.h"
#include "tests/game/facilities/pub/PubFixture.h"
#include "ui/dialogs/UiWinSimpleSelection.h"
#include "ui/windows/MainUiConnector.h"

#include <gmock/gmock.h>

namespace inn {
namespace {

using Mission = PubRareRequestMissionType;
using Lock = MainQuestLockContentType;
using testing::HasSubstr;

constexpr int bread = 6001, herb = 7004, timber = 7005;

class QuestsInTheInn : public PubFixture {
protected:
    static MissionManager& Missions() { return *Player().MissionManager; }
    static int Held(int item) { return Player().InventoryData->GetMiscItemTotalCount(item); }
    static bool IsPubMarked() { return SceneObjects().InnBottomMenu->HasNewEvent(MenuItemType::Pub); }
    static bool IsLocked(Lock content) {
        return ContentUnlockConditionChecker::IsContentLocked(content, false);
    }

    // As a feature and its handler do.
    void Do(const Deed& deed) {
        Deeds::Tell(deed);
        Seed([&](server::Account& account) { server::ReportDeed(account, deed); });
    }
    void StartQuest() {
        Story().StartQuest(*Story().CurrentQuestSpec(), {});
        Settle();
    }
    void ReadOn() {
        Advance(0.9);
        TapAndSettle("PanelAboveTutorialPanel/Background");
    }
    // Shown or waiting.
    std::size_t Banners(std::string_view name = "UiSysMsgRequestClear") const {
        return std::ranges::count_if(Find("SystemMessageController").Children(),
                                     [&](const auto& banner) { return banner->Name().starts_with(name); });
    }
};

TEST_F(QuestsInTheInn, AQuestIntroducesItselfOnceAndIsCountedOnBothSides) {
    StandAt(10);
    EnterInn();
    Settle();
    TapAndSettle("PanelAboveTutorialPanel/Background"); // meant for what was there before
    EXPECT_EQ(TextOf("NameLabel"), "Baron");
    Screenshot("story_first_line");
    ReadOn();
    EXPECT_EQ(TextOf("NameLabel"), "Innkeeper");
    EXPECT_EQ(TextOf("ScriptLabel"), "How much do we owe?");
    Screenshot("story_answer");
    TapAndSettle("SkipButton");
    EXPECT_FALSE(TopWindow());

    const auto isMarked = [](const char* work) {
        return MainQuestNotifyIconChecker::NeedMainQuestNotification(PubRareRequestPlayType::InnSuccess,
                                                                     Mission::Blacksmith, work);
    };
    Do({Mission::Blacksmith, "Reinforce"});
    EXPECT_FALSE(isMarked("Reinforce"));
    StartQuest();
    EXPECT_TRUE(isMarked("Reinforce"));
    EXPECT_FALSE(isMarked("Craft"));
    Do({Mission::Blacksmith, "Craft"});
    EXPECT_EQ(Banners(), 0);

    for (int time = 0; time < 2; ++time)
        Do({Mission::Blacksmith, "Reinforce"});
    EXPECT_EQ(Story().CurrentProgress, 1);
    EXPECT_EQ(Banners(), 2);
    EXPECT_FALSE(isMarked("Reinforce"));
    Advance(0.4);
    Screenshot("quest_banner");

    ExpectAgreement();
    LogInAgain();
    EXPECT_TRUE(Story().IsGoalReached());
    EXPECT_TRUE(IsPubMarked());
    EXPECT_FALSE(MainQuestDialogProcedure::ShowDialog(MainQuestDescType::QuestOpen));
}

TEST_F(QuestsInTheInn, StoriesFollowOneAnotherAndGiveTimeBack) {
    EnterInn();
    ASSERT_FALSE(TopWindow());
    const auto speed = [this] {
        Advance(0.1);
        return Engine::Current().Time().Scale();
    };
    const MainQuestSpec* const first = Specs().MainQuestSpecManager->FindQuestByIndex(1);
    bool isClosed = false;
    MainQuestDialogProcedure::ShowDialog(first, MainQuestDescType::QuestComplete, true,
                                         [&] { isClosed = true; });
    Story().SetCurrentQuestIndex(2);
    Story().CheckNewMainQuest();
    Settle();
    EXPECT_EQ(speed(), 0);
    EXPECT_THAT(TextOf("ScriptLabel"), HasSubstr("guest book"));
    ReadOn();
    ReadOn();
    EXPECT_TRUE(isClosed);
    EXPECT_THAT(TextOf("ScriptLabel"), HasSubstr("free of rats"));
    EXPECT_EQ(speed(), 1);
    TapAndSettle("SkipButton");

    // One that goes with the window below it.
    const auto below = UiWinSimpleSelection::CreateB2({}, "?", "a", {}, "b", {}, {});
    MainQuestDialogProcedure::ShowDialog(first, MainQuestDescType::QuestComplete, true);
    Settle();
    below->Hide();
    EXPECT_EQ(speed(), 1);
    EXPECT_FALSE(MainTopPanel::Instance->LockButtons);
    ExpectToDiffer("main quest");
}

TEST_F(QuestsInTheInn, LocksOpenWithTheirQuestsAndEveryGoalHasWords) {
    EnterInn();
    for (const auto& member : InfoOf<Lock>().Members().subspan(1))
        if (const auto lock = static_cast<Lock>(member.Value); lock != Lock::HonorShop) // there is none
            EXPECT_FALSE(IsLocked(lock)) << member.Name;
    EXPECT_THROW(IsLocked(Lock::Invalid), std::exception);

    const auto expectWords = [](const PubRequestSpec& request) {
        const std::string words = RequestConditionStringMaker::GetClearCondition(request, false);
        EXPECT_TRUE(!words.empty() && words.find_first_of("{_") == words.npos) << request.Id << ": " << words;
    };
    std::ranges::for_each(Specs().MainQuestSpecManager->AllSpecs(), expectWords);
    std::ranges::for_each(Specs().PubRequestSpecManager->GetAllRequests(), expectWords);
    EXPECT_EQ(RequestConditionStringMaker::GetClearCondition(*Story().CurrentQuestSpec(), false),
              "Herb 10/10, Moonstone 2/2");

    const struct {
        int Quest;
        bool IsRunning;
        Lock Content;
        bool IsLocked;
    } cases[] = {{2, true, Lock::CashShop, true},   {3, false, Lock::CashShop, true},
                 {3, true, Lock::CashShop, false},  {4, false, Lock::CashShop, false},
                 {4, true, Lock::Restaurant, true}, {5, false, Lock::Restaurant, false}};
    for (const auto& [quest, isRunning, content, isLocked] : cases) {
        Story().SetCurrentQuestIndex(quest);
        Story().SetCurrentInstanceID(isRunning);
        EXPECT_EQ(IsLocked(content), isLocked) << quest;
    }
    EXPECT_FALSE(TopWindow());

    Story().SetCurrentQuestIndex(1);
    TapAndSettle("MenuCategory_CashShop/Button");
    EXPECT_EQ(Message(), "This opens when quest 3, \"Help Wanted\", begins.");
    EXPECT_EQ(As<MenuControl>(*SceneObjects().InnBottomMenu)->SelectedIndex(), -1);
    Screenshot("locked");
    TapAndSettle("RightButton");
    AdvanceUntil([this] { return TopWindow() && As<UiWinPub>(*TopWindow()); }, 2);
    Game().IsAppleReview = true;
    EXPECT_FALSE(IsLocked(Lock::Invalid));
    ExpectToDiffer("main quest");
}

TEST_F(QuestsInTheInn, ARefusedCollectionCostsNothingAndAChainGoesOn) {
    constexpr int picnic = 1081, twoNights = 1091, unknown = 99999;
    Offer({{1, picnic}, {2, unknown}, {3, twoNights}});
    EnterInn();
    ASSERT_EQ(Pub().CurrentCommissionList.size(), 2);
    const auto [food, beds] = std::pair(Pub().CurrentCommissionList[0], Pub().CurrentCommissionList[1]);
    Pub().StartCommission(*beds, {});
    Settle();
    for (const std::size_t banners : {0, 1, 1}) {
        Do(Mission::Bedroom);
        EXPECT_EQ(Banners(), banners);
        EXPECT_EQ(IsPubMarked(), banners == 1);
    }

    const int loaves = Held(bread), herbs = Held(herb);
    Pub().StartCommission(*food, {});
    StartQuest();
    server.Refuse("/pubrequest/complete", droppedFailure);
    server.Refuse("/mainquest/complete", droppedFailure);
    Pub().CompleteCommission(*food, {});
    Story().CompleteQuest(*Story().CurrentQuestSpec(), {});
    Settle();
    EXPECT_EQ(Held(bread), loaves);
    EXPECT_EQ(Held(herb), herbs);
    EXPECT_TRUE(food->IsPurchased && !food->IsCompleted && Story().IsGoalReached());

    server.Refuse("/pubrequest/complete", ServerFailureType::InvalidOperation); // and sent again
    Pub().CompleteCommission(*food, {});
    Settle();
    EXPECT_EQ(Held(bread), loaves - 3);
    EXPECT_EQ(Pub().CurrentCommissionList.back()->Spec->Id, picnic + 1);
    ExpectToDiffer(Format("commissions/{0}", 2));
}

TEST_F(QuestsInTheInn, ACommissionCountsOnBothSidesWhateverDeedItNames) {
    constexpr int twoNights = 1091;
    Offer({{1, twoNights}});
    EnterInn();
    const auto commission = Pub().CurrentCommissionList.at(0);
    Pub().StartCommission(*commission, {});
    Settle();

    const StageSpec& pantry = Specs().ScenarioDungeonStageSpec->FindByIndex(5);
    const struct {
        Deed Done;
        Mission Type;
        Text Target;
    } cases[] = {
        {pantry, Mission::Dungeon, pantry.UniqueName},
        {Deed::OfStage("Monday", StageType::Weekly), Mission::DailyDungeon, "None"},
        {Deed::OfArenaFight(), Mission::PVP, "None"},
        {Deed::OfSpot(103), Mission::Exploration, "3"},
        {Mission::Alchemy, Mission::Alchemy, "None"},
        {Mission::Restaurant, Mission::Restaurant, "None"},
        {Mission::Bedroom, Mission::Bedroom, "None"},
        {Mission::ReturnHero, Mission::ReturnHero, "None"},
        {Mission::ChangeMascot, Mission::ChangeMascot, "None"},
        {Mission::SendFriendshipPoint, Mission::SendFriendshipPoint, "None"},
        {{Mission::CashShop, "Hero"}, Mission::CashShop, "Hero"},
        {{Mission::Blacksmith, "Modify"}, Mission::Blacksmith, "Modify"},
        {{Mission::Training, "Evolution"}, Mission::Training, "Evolution"},
        {{Mission::UsePotion, "Exploration"}, Mission::UsePotion, "Exploration"},
        {Deed::OfEarning(MoneyTypes::Mileage, 1), Mission::AcquireMoney, "Mileage"},
    };
    int progress = 0;
    for (const auto& [done, type, target] : cases) {
        // Client and server each have their own tables.
        const auto changeRow = [&] {
            const PubRequestSpec& row = *Specs().PubRequestSpecManager->FindRequestByIndex(twoNights);
            const_cast<PubActingRequestSpec&>(*QuestGoals::DeedOf(row)) = {
                .PlayType = PubRareRequestPlayType::InnSuccess,
                .MissionType = type,
                .MissionTarget = target,
                .ClearConditionNum = 100};
        };
        changeRow();
        Seed([&](server::Account&) { changeRow(); });
        Do(done);
        EXPECT_EQ(commission->CurrentProgress, ++progress) << ToText(type);
    }
    EXPECT_EQ(Stored().Info.PubRequestInfo->PurchasedCommissionList.At(1).CurrentProgress, progress);
}

TEST_F(QuestsInTheInn, ARefusedRefreshGivesTheOldListBack) {
    EnterInn();
    const PubRequestList old = Pub().CurrentCommissionList;
    const UTCDateTime midnight = Pub().NextFreeCommissionTime;
    PubRequestList shown;
    const auto refresh = [&](int gems, std::optional<ServerFailureType> refusal) {
        if (refusal)
            server.Refuse("/pubrequest/refresh", *refusal);
        shown.clear();
        Pub().RefreshCommissionList(gems, [&](const PubRequestList& list) { shown = list; });
        Settle();
    };
    const auto secondsToWait = [] {
        return (Pub().NextFreeCommissionTime - TimeManager::Now()).TotalSeconds();
    };

    refresh(10, droppedFailure);
    EXPECT_EQ(shown, old);
    EXPECT_EQ(Pub().NextFreeCommissionTime, midnight);

    PassHours(3 * 24 + 1);
    refresh(0, droppedFailure);
    EXPECT_EQ(shown, old);
    EXPECT_NEAR(secondsToWait(), 60, 2);
    refresh(0, ServerFailureType::PubRequest_AlreadyRefreshed);
    EXPECT_EQ(shown, old);
    EXPECT_GT(secondsToWait(), 3600);

    for (const int gems : {0, 10}) {
        refresh(gems, {});
        ASSERT_EQ(shown.size(), 3);
        EXPECT_NE(shown[0]->InstanceID, old[0]->InstanceID);
        EXPECT_EQ(Pub().PubRequestRefreshed, gems != 0);
    }
    LogInAgain(); // for the stamina of those days
}

TEST_F(QuestsInTheInn, MissionsAreAnnouncedOnceAndBeginAnewWithDayAndWeek) {
    constexpr int spendStamina = 102, someGold = 1031, moreGold = 1032;
    Seed([](server::Account& account) { account.Info.MissionStates["NoSuchCounter"] = 5; });
    EnterInn();
    const auto spec = [](int id) -> const QuestSpec& { return Specs().QuestSpecManager->GetSpecById(id); };
    const auto reached = []() -> const CanClearLocalSaveInfo& { return Missions().CanClearInfo(); };
    Seed([](server::Account& account) {
        server::Pay(account, CostType::Stamina, 40);
        server::Grant(account, CostType::Gold, 200000);
    });
    AccountProcedure::Pay(CostType::Stamina, 40);
    AccountProcedure::IncreaseGold(200000);
    EXPECT_EQ(reached().DailyMissions, List<int>{spendStamina});
    EXPECT_EQ(reached().Achievements, List<int>{someGold});
    EXPECT_TRUE(SceneObjects().InnBottomMenu->HasNewEvent(MenuItemType::Quest));
    Advance(0.4);
    Screenshot("mission_banner");

    LogInAgain();
    EXPECT_EQ(Banners("UiSysMsgQuestClear"), 0);
    EXPECT_EQ(reached().DailyMissions, List<int>{spendStamina});
    Missions().ClearQuest(spec(someGold));
    EXPECT_EQ(reached().Achievements, List<int>{moreGold}); // gold is counted on

    PassHours(24);
    Missions().AddMissionCount(QuestMissionTypes::UsedStaminaAmount, 1);
    EXPECT_EQ(Missions().GetCurrentValue(spec(spendStamina)), 1);
    EXPECT_FALSE(Missions().HasCanClearQuest(QuestTypes::DailyMission));
    Missions().GetMissionStatesFromServer(QuestTypes::DailyMission, {});
    Settle();
    EXPECT_EQ(Missions().GetCurrentValue(spec(spendStamina)), 0);

    const QuestSpec& weeklyGold = spec(208);
    EXPECT_EQ(Missions().GetCurrentValue(weeklyGold), 200000);
    PassHours(6 * 24);
    AdvanceUntil([&] { return Missions().GetCurrentValue(weeklyGold) == 0; });
    EXPECT_EQ(Missions().WeeklyMissionList, Stored().Info.WeeklyMissionList);

    Engine::Current().Platform().Data->Write(MissionManager::CanClearInfoSavePath(), "{\"Achievements\": [");
    KillAndStartAgain(); // one side alone knows of the last change
    Settle();
    EXPECT_EQ(reached().Achievements, List<int>{someGold});
}

TEST_F(QuestsInTheInn, AnAdventsChainIsDoneInItsOrderAndBeginsAnewNextTime) {
    EnterInn();
    const auto advent = []() -> AdventQuestDataManager& { return *Player().AdventQuestDataManager; };
    const int planks = Held(timber);
    advent().StartQuest();
    Settle();
    advent().CompleteQuest();
    Settle();
    EXPECT_EQ(Held(timber), planks - 5);
    advent().StartQuest();
    Settle();

    const StageSpec& pantry = Specs().ScenarioDungeonStageSpec->FindByIndex(5);
    for (const bool isEnough : {false, true}) {
        Do(pantry);
        ExpectAgreement();
        advent().CompleteQuest();
        Settle();
        EXPECT_EQ(advent().NextQuestIndex(), isEnough ? 3 : 2);
        EXPECT_EQ(!TopWindow(), isEnough);
        MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    }
    const auto chain = Instantiate<AdventQuestAchievementControl>("UI2/Window/Advent/AdventQuestAchievement",
                                                                  Find("MainBaseUiPanel"));
    chain->Init();
    EXPECT_EQ(chain->ProgressPercentLabel->Text, "40%");
    Screenshot("advent_chain");

    ExpectAgreement();
    PassHours(14 * 24 + 1);
    LogInAgain();
    EXPECT_EQ(advent().NextQuestIndex(), 1);
}

TEST_F(QuestsInTheInn, AGameThatOutlastsAnAdventForgetsItAsTheServerDoes) {
    EnterInn();
    const auto stage = [](int index) -> const StageSpec& {
        return Specs().AdventDungeonStageSpec->FindByIndex(index);
    };
    Seed([&](server::Account& account) {
        account.Info.AdventQuestInfo.Edit().ClearedQuests = {1};
        account.Info.adventpoint = 14;
        account.Info.ClearedAdventDungeonStageNames = {stage(1).UniqueName};
    });
    LogInAgain();
    AdventQuestDataManager& quests = *Player().AdventQuestDataManager;
    quests.StartQuest();
    Settle();
    ASSERT_EQ(quests.CurrentQuestIndex, 2);
    const auto goPast = [this](UTCDateTime moment) {
        PassHours((moment - UTCDateTime::Now()).TotalHours() + 0.1);
        Advance(1.5);
    };

    goPast(Specs().AdventSpecManager->FinishDungeonTime());
    EXPECT_EQ(quests.CurrentQuestIndex, 0);
    quests.CompleteQuest(); // by a window that was open all the while
    Settle();
    ExpectNotice(ConstString.UI_EventTerminated);
    EXPECT_EQ(Player().AccountData.AdventPoint, 14);
    ExpectAgreement();

    const AdventSpecManager& advents = *Specs().AdventSpecManager;
    PassHours((advents.NextPrepareTime() - UTCDateTime::Now()).TotalHours() - 1.5 / 3600);
    AdvanceUntil([&] { return advents.CurrentSpec() != nullptr; }, 2);
    quests.StartQuest(); // before the game has looked at the calendar
    Settle();
    Advance(1.5);
    EXPECT_EQ(quests.CurrentQuestIndex, 1);
    EXPECT_EQ(Stored().Info.AdventQuestInfo->CurrentQuest->CurrentQuestIndex, 1);
    EXPECT_EQ(Player().AccountData.AdventPoint, 0);
    EXPECT_FALSE(Game().StageClearInfoManager->IsOpened(stage(2)));
}

TEST_F(QuestsInTheInn, WhoComesInAsAnAdventBeginsHasNothingOfTheLastOne) {
    EnterInn();
    Seed([](server::Account& account) {
        account.Info.AdventQuestInfo.Edit().ClearedQuests = {1};
        account.Info.adventpoint = 14;
        account.Info.ClearedAdventDungeonStageNames = {
            Specs().AdventDungeonStageSpec->FindByIndex(1).UniqueName};
    });
    const auto goTo = [this](UTCDateTime moment) { PassHours((moment - UTCDateTime::Now()).TotalHours()); };
    goTo(Specs().AdventSpecManager->FinishDungeonTime().AddMinutes(1));
    goTo(Specs().AdventSpecManager->NextPrepareTime().AddSeconds(-3)); // less than the way in takes
    LogInAgain();
    EXPECT_TRUE(Specs().AdventSpecManager->CurrentSpec());
    EXPECT_EQ(Player().AccountData.AdventPoint, 0);
}

} // namespace
} // namespace inn
