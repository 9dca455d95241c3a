// Main quests, commissions, missions and advent quests, on the game's own tables.
#include "server/rules/Quests.h"
#include "data/SpecManagers.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/quests/PubRequestSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"

#include <set>

namespace inn::server {
namespace {

using enum ServerFailureType;
using Mission = PubRareRequestMissionType;

class QuestsOnServer : public testing::Test {
protected:
    explicit QuestsOnServer(const char* newAccount = "veteran") : server({.NewAccount = newAccount}) {}

    AccountInfo Info() { return server.StoredAccount(userId).Info; }
    void Edit(const std::function<void(Account&)>& change) { server.EditAccount(userId, change); }
    void Report(const Deed& deed) {
        Edit([&](Account& account) { ReportDeed(account, deed); });
    }
    template <class T> ServerFailureType Try(const std::string& path, const T& content) {
        const ServerFailureType failure = client.Refused(path, WriteJson(content));
        client.PacketIndex += failure == Default; // or the same again would count as a resend
        return failure;
    }
    template <class Answer, class T> Answer Ask(const std::string& path, const T& content) {
        return client.Ask<Answer>(path, WriteJson(content));
    }
    std::int64_t StartQuest(int id) {
        return Ask<StartMainQuestResultInfo>("/mainquest/start", StartMainQuestInfo{id}).InstanceID;
    }
    void StandAt(int quest) {
        Edit([&](Account& account) { account.Info.MainQuestInfo.Edit().CurrentQuestIndex = quest; });
    }
    // It is all that the pub has.
    std::int64_t Offer(int commission) {
        Edit([&](Account& account) {
            account.Info.PubRequestInfo.Edit().CurrentCommissionList = {{7, commission}};
        });
        return 7;
    }

    Server server;
    TestClient client{server};
    const std::int64_t userId = (client.Login("ella"), client.Ask<AccountInfo>("/account/retrieve").userId);
};

class StoryOnServer : public QuestsOnServer {
protected:
    StoryOnServer() : QuestsOnServer("new") {}

    // Only with what the story has opened so far.
    static void ClearStage(Account& account, const Text& name) {
        const auto& stages = *Specs().ScenarioDungeonStageSpec;
        const ScenarioDungeonStageSpec& stage = stages.FindByName(name);
        if (stage.Difficulty == DifficultyType::Easy)
            EXPECT_LE(stage.StageIndex,
                      stages.FindByName(account.Info.UnlockedMaxScenarioDungeonStageName).StageIndex);
        account.Info.ClearedScenarioDungeonStageNames.Add(name);
    }
    static Deed DeedFor(const PubActingRequestSpec& goal) {
        switch (goal.MissionType) {
        case Mission::Dungeon: return Deed::OfStage(goal.MissionTarget, StageType::Scenario);
        case Mission::DailyDungeon: return Deed::OfStage("Monday", StageType::Weekly);
        case Mission::PVP: return Deed::OfArenaFight();
        case Mission::Exploration: return Deed::OfSpot(QuestGoals::SpotNumbered(goal.MissionTarget));
        default: return {goal.MissionType, goal.MissionTarget};
        }
    }
    static void Fulfil(Account& account, const MainQuestSpec& quest) {
        for (const ItemNeed need : QuestGoals::NeedsOf(quest))
            Grant(account, NewItem(need.Item, need.Count));
        const PubActingRequestSpec* const goal = QuestGoals::DeedOf(quest);
        if (!goal)
            return;
        const std::map<Mission, LevelType> rooms{{Mission::Restaurant, LevelType::Restaurant},
                                                 {Mission::Alchemy, LevelType::Shop},
                                                 {Mission::Bedroom, LevelType::Bedroom},
                                                 {Mission::Blacksmith, LevelType::Blacksmith},
                                                 {Mission::Training, LevelType::TrainingRoom}};
        if (rooms.contains(goal->MissionType))
            EXPECT_EQ(HoldingsOf(account).FloorLevel(rooms.at(goal->MissionType)), 1);
        if (goal->MissionType == Mission::Dungeon)
            ClearStage(account, goal->MissionTarget);
        if (goal->MissionType == Mission::Exploration)
            EXPECT_TRUE(account.Info.UnlockedExplorationRegions.Contains(std::stoi(goal->MissionTarget)));
        for (auto& [id, floor] : account.Info.LevelInventory)
            if (goal->MissionType == Mission::FloorReinforce &&
                floor.SpecName == goal->MissionTarget.Value() + "_01")
                floor.Level = goal->ClearConditionNum;
        for (int time = 0; time < goal->ClearConditionNum; ++time)
            ReportDeed(account, DeedFor(*goal));
    }
    void WithQuest(int id, const std::function<void(Account&, const MainQuestSpec&)>& work) {
        Edit([&](Account& account) { work(account, *Specs().MainQuestSpecManager->FindQuestByIndex(id)); });
    }
};

TEST_F(StoryOnServer, LeadsANewPlayerToItsEndAndOpensTheInnOnTheWay) {
    int floorsOpened = 0;
    for (int id = 1; id <= 40; ++id) {
        SCOPED_TRACE(id);
        WithQuest(id, [](Account& account, const MainQuestSpec& quest) {
            if (quest.AppearType == PubRequestAppearType::StageClear)
                ClearStage(account, quest.RequestLevel);
        });
        const std::int64_t instance = StartQuest(id);
        WithQuest(id, &Fulfil);
        const auto reward =
            Ask<ClearMainQuestResultInfo>("/mainquest/complete", ClearMainQuestInfo{instance});
        ASSERT_EQ(reward.RewardMoneys.Count(), 3);
        EXPECT_TRUE(reward.RewardHero || !reward.RewardItems.IsEmpty());
        if (reward.NewFloorInfoKey != 0)
            EXPECT_EQ(reward.NewFloorInfoValue, 3 + floorsOpened++);
    }
    EXPECT_EQ(Try("/mainquest/start", StartMainQuestInfo{41}), NoSpec);

    const AccountInfo info = Info();
    std::map<int, Text> floors;
    for (const auto& [id, floor] : info.LevelInventory)
        floors[floor.floor] = floor.SpecName;
    EXPECT_EQ(floors.size(), 10);
    EXPECT_EQ(floors[10], "InnOwnerRoom_01");
    EXPECT_EQ(info.UnlockedExplorationRegions.Count(), 9);
    EXPECT_EQ(info.MissionStates.At("ClearedMainQuestIndex"), 40);
}

TEST_F(StoryOnServer, PaysOnlyForWhatWasDoneWhileItRanAndOnlyOnce) {
    Text stage;
    WithQuest(1, [&](Account&, const MainQuestSpec& quest) { stage = quest.ActingSpec->MissionTarget; });
    Report(Deed::OfStage(stage, StageType::Scenario));
    EXPECT_EQ(Try("/mainquest/complete", ClearMainQuestInfo{0}), MainQuestNotStarted);
    EXPECT_EQ(Try("/mainquest/start", StartMainQuestInfo{2}), WrongMainQuestDataReceived);

    const ClearMainQuestInfo running{StartQuest(1)};
    EXPECT_EQ(Try("/mainquest/start", StartMainQuestInfo{1}), AlreadyCleared);
    EXPECT_EQ(Try("/mainquest/fail", running), WrongPubRequestType);
    Report(Deed::OfStage("Elsewhere", StageType::Scenario));
    EXPECT_EQ(Try("/mainquest/complete", running), NotYet);
    Report(Deed::OfStage(stage, StageType::Scenario));
    EXPECT_EQ(Try("/mainquest/complete", running), Default);
    EXPECT_EQ(Try("/mainquest/complete", running), MainQuestNotStarted);

    StandAt(16);
    EXPECT_EQ(Try("/mainquest/start", StartMainQuestInfo{16}), ScenarioDungeonStageNotCleared);
}

TEST_F(StoryOnServer, OpensTheNextStageForWhoStandsAtTheOldEnd) {
    Edit([](Account& account) {
        const auto name = [](int index) {
            return Specs().ScenarioDungeonStageSpec->FindByIndex(index).UniqueName;
        };
        OpenStagesUpTo(account, name(10));
        EXPECT_FALSE(account.Info.UnlockedScenarioDungeonStageNames.Contains(name(6)));
        account.Info.ClearedScenarioDungeonStageNames.Add(name(10));
        OpenStagesUpTo(account, name(15));
        EXPECT_TRUE(account.Info.UnlockedScenarioDungeonStageNames.Contains(name(11)));
    });
}

TEST_F(QuestsOnServer, OffersAnEmergencyAgainThatWasLostOrInterrupted) {
    constexpr int rats = 1051;
    StandAt(2);
    EXPECT_EQ(Try("/mainquest/fail", ClearMainQuestInfo{StartQuest(2)}), Default);
    EXPECT_EQ(Info().MainQuestInfo->CurrentInstanceID, 0);
    EXPECT_NE(StartQuest(2), StartQuest(2)); // the news of a loss never came

    const std::int64_t id = Offer(rats);
    for (const bool isLost : {true, false}) {
        EXPECT_EQ(Try("/pubrequest/start", StartPubRequestInfo{id}), Default);
        if (isLost)
            EXPECT_EQ(Try("/pubrequest/fail", id), Default);
        EXPECT_EQ(Info().PubRequestInfo->PurchasedCommissionList.IsEmpty(), isLost);
    }
    const auto restarted = client.Ask<AccountInfo>("/account/retrieve");
    EXPECT_EQ(restarted.MainQuestInfo->CurrentInstanceID, 0);
    EXPECT_TRUE(restarted.PubRequestInfo->PurchasedCommissionList.IsEmpty());
    EXPECT_EQ(Try("/pubrequest/complete", CompletePubRequestInfo{id}), PubRequestNotStarted);
}

TEST_F(QuestsOnServer, CountsACommissionWhileItIsAcceptedAndPaysThePubsBonus) {
    constexpr int twoNights = 1091;
    const CompletePubRequestInfo commission{Offer(twoNights)};
    Edit([](Account& account) {
        for (auto& [id, floor] : account.Info.LevelInventory)
            floor.Level = 2;
    });
    EXPECT_EQ(Try("/pubrequest/start", StartPubRequestInfo{8}), PubRequest_WrongCommissionSpec);
    Try("/pubrequest/start", StartPubRequestInfo{commission.InstanceID});
    Report(Mission::Bedroom);
    EXPECT_EQ(Try("/pubrequest/cancel", commission), Default);
    Try("/pubrequest/start", StartPubRequestInfo{commission.InstanceID});
    Report(Mission::Bedroom);
    EXPECT_EQ(Try("/pubrequest/complete", commission), NotYet);
    Report(Mission::Bedroom);

    const std::int64_t gold = Info().gold;
    EXPECT_EQ(Ask<CompletePubRequestResultInfo>("/pubrequest/complete", commission).RewardBonusGold, 60);
    EXPECT_EQ(Info().gold, gold + 660);
    EXPECT_EQ(Try("/pubrequest/complete", commission), AlreadyCleared);
    EXPECT_EQ(Try("/pubrequest/start", StartPubRequestInfo{commission.InstanceID}), AlreadyCleared);
}

TEST_F(QuestsOnServer, RefreshesOnceADayForNothingWithWhatTheStoryHasReached) {
    EXPECT_EQ(Try("/pubrequest/refresh", RefreshPubRequestInfo{0}), PubRequest_AlreadyRefreshed);
    StandAt(3);
    const std::int64_t gems = Info().gem;
    std::set<int> offered;
    for (int time = 0; time < 30; ++time) {
        std::set<int> list;
        for (const auto& [id, row] :
             Ask<RefreshPubRequestResultInfo>("/pubrequest/refresh", RefreshPubRequestInfo{1}).CommissionList)
            list.insert(row);
        EXPECT_EQ(list.size(), 3);
        EXPECT_FALSE(list.contains(1051) && list.contains(1061)) << "two emergencies";
        offered.merge(list);
    }
    EXPECT_EQ(offered, (std::set{1031, 1041, 1051, 1061, 1221}));
    EXPECT_EQ(Info().gem, gems - 30 * 10); // whatever was offered

    Edit([](Account& account) {
        account.Info.PubRequestInfo.Edit().NextFreeCommissionTime = UTCDateTime::Now().AddDays(-3);
    });
    EXPECT_GT(Ask<RefreshPubRequestResultInfo>("/pubrequest/refresh", RefreshPubRequestInfo{0})
                  .NextFreeCommissionTime,
              UTCDateTime::Now());
    EXPECT_FALSE(Info().PubRequestRefreshed);
}

TEST_F(QuestsOnServer, OffersOtherCommissionsThanBefore) {
    StandAt(40);
    std::set<int> before;
    for (int time = 0; time < 10; ++time) {
        std::set<int> list;
        for (const auto& [id, row] :
             Ask<RefreshPubRequestResultInfo>("/pubrequest/refresh", RefreshPubRequestInfo{1})
                 .CommissionList) {
            list.insert(row);
            EXPECT_FALSE(before.contains(row)) << row;
        }
        before = std::move(list);
    }
}

TEST_F(QuestsOnServer, GoesOnWithAChainThatComesOnlyOnce) {
    constexpr int picnic = 1081, endOfBallad = 1152;
    const std::set left{picnic, 1082, 1083, endOfBallad};
    StandAt(40);
    Edit([&](Account& account) {
        for (const PubRequestSpec& request : Specs().PubRequestSpecManager->GetAllRequests())
            if (!left.contains(request.Id))
                account.Info.PubRequestInfo.Edit().ClearedUniqueRequests.Add(request.Id);
    });
    std::set<int> list;
    for (const auto& [id, row] :
         Ask<RefreshPubRequestResultInfo>("/pubrequest/refresh", RefreshPubRequestInfo{1}).CommissionList)
        list.insert(row);
    EXPECT_EQ(list, (std::set{picnic, endOfBallad}));
}

TEST_F(QuestsOnServer, RewardsMissionsOnceAndChainsInTheirOrder) {
    constexpr int stamina = 102, fiveHeroes = 1041, twentyMore = 1042, firstDungeon = 1021;
    const auto count = [&](QuestMissionTypes type, int amount) {
        Edit([&](Account& account) { CountMission(account, type, amount); });
    };
    count(QuestMissionTypes::UsedStaminaAmount, 39);
    EXPECT_EQ(Try("/quest/clear", QuestClearRequestInfo{stamina}), NotEnoughValue);
    count(QuestMissionTypes::UsedStaminaAmount, 1);
    EXPECT_EQ(Ask<QuestRewardInfo>("/quest/clear", QuestClearRequestInfo{stamina}).RewardAmount, 1000);
    EXPECT_EQ(Try("/quest/clear", QuestClearRequestInfo{stamina}), AlreadyCleared);
    EXPECT_EQ(Try("/quest/clear", QuestClearRequestInfo{99999}), NoSpec);
    const auto today = client.Ask<QuestStateRefreshInfo>("/quest/getdailystatus");
    EXPECT_EQ(today.States.At(QuestMissionTypes::CompletedDailyMissionCount), 1);
    EXPECT_EQ(today.ClearList, List<int>{stamina});

    count(QuestMissionTypes::NewGainedHeroCount, 20);
    EXPECT_EQ(Try("/quest/clear", QuestClearRequestInfo{twentyMore}), PriorQuestNotCleared);
    EXPECT_EQ(Try("/quest/clear", QuestClearRequestInfo{fiveHeroes}), Default);
    EXPECT_EQ(Try("/quest/clear", QuestClearRequestInfo{twentyMore}), NotEnoughValue); // counted anew
    count(QuestMissionTypes::NewGainedHeroCount, 20);
    const auto hero = Ask<QuestRewardInfo>("/quest/clear", QuestClearRequestInfo{twentyMore}).RewardHero;
    EXPECT_TRUE(Info().HeroInventory.Contains(std::to_string(hero->InstanceID)));

    count(QuestMissionTypes::ClearedScenarioDungeonStageIndex, 15);
    const auto weapon = Ask<QuestRewardInfo>("/quest/clear", QuestClearRequestInfo{firstDungeon}).RewardItem;
    EXPECT_EQ(weapon->BaseItemIndex % 100, 2); // its rarity

    const List<int> week = Info().WeeklyMissionList;
    ASSERT_EQ(week.Count(), 6);
    for (const auto& member : InfoOf<QuestMissionTypes>().Members())
        count(static_cast<QuestMissionTypes>(member.Value), 1'000'000);
    for (int id = 201; id <= 210; ++id)
        EXPECT_EQ(Try("/quest/clear", QuestClearRequestInfo{id}),
                  week.Contains(id) ? Default : NotEnoughValue);
}

TEST(AdventsOnServer, BeginAlsoWhereTheClockFallsBackOverTheirStart) {
    TestClock clock;
    Server server({.NewAccount = "veteran"});
    TestClient client(server);
    client.Login("ella");
    const auto advent = [&] { return client.Ask<AccountInfo>("/account/retrieve").AdventQuestInfo->GroupID; };
    const UTCDateTime start = UTCDateTime(2024, 3, 11);
    clock.Advance((start - UTCDateTime::Now()).TotalSeconds() + 1);
    EXPECT_EQ(advent(), 1);
    clock.Advance(-2);
    EXPECT_EQ(advent(), -1);
    clock.Advance(2);
    EXPECT_EQ(advent(), 1);
}

TEST(AdventsOnServer, KeepTheirProgressWhereTheClockIsWrongForAWhile) {
    constexpr double hour = 1.0 / 24;
    constexpr int week = 7, year = 365;
    TestClock clock;
    Server server({.NewAccount = "veteran"});
    TestClient client(server);
    client.Login("ella");
    const auto account = [&] { return client.Ask<AccountInfo>("/account/retrieve"); };
    const auto pass = [&](double days) {
        clock.Advance(days * 24 * 3600);
        return account();
    };
    const auto expectProgress = [&](int points, double days) {
        const AccountInfo info = account();
        EXPECT_EQ(info.adventpoint, points) << days;
        EXPECT_EQ(info.ClearedAdventDungeonStageNames.Count(), points ? 1 : 0) << days;
        EXPECT_EQ(info.AdventQuestInfo->ClearedQuests.Count(), points ? 2 : 0) << days;
        EXPECT_EQ(info.AdventQuestInfo->GroupID, 1) << days;
    };
    const std::int64_t id = account().userId;
    server.EditAccount(id, [](Account& ella) {
        ella.Info.adventpoint = 14;
        ella.Info.ClearedAdventDungeonStageNames = {"Advent_1_1"};
        ella.Info.AdventQuestInfo.Edit().ClearedQuests = {1, 2};
    });
    for (const double days : {hour, 1.0, 10.0, 3.0 * week, 1.0 * year}) {
        pass(days);
        pass(-days);
        expectProgress(14, days);
        pass(-days);
        pass(days);
        expectProgress(14, -days);
    }
    // Read in a zone where summer time has begun meanwhile, or not yet, and beyond the date line.
    for (const int hours : {1, -2, 26}) {
        server.EditAccount(id, [&](Account& ella) { ella.AdventEnd = ella.AdventEnd.AddHours(hours); });
        expectProgress(14, hours * hour);
    }
    pass(2 * week);
    expectProgress(0, 2 * week);
}

} // namespace
} // namespace inn::server
