// Entries, returns and what they pay, for the veteran and on the game's own tables.
#include "server/accounts/Account.h"
#include "server/rules/Work.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"

namespace inn::server {
namespace {

using enum ServerFailureType;

class DungeonsOnServer : public testing::Test {
protected:
    DungeonsOnServer() {
        for (const auto& [key, hero] : Info().HeroInventory)
            if (party.Count() < 2)
                party.Add(hero.InstanceID);
        Edit([](AccountInfo& info) { info.stamina = 500; });
    }

    AccountInfo Info() { return server.StoredAccount(userId).Info; }
    void Edit(const std::function<void(AccountInfo&)>& change) {
        server.EditAccount(userId, [&](Account& account) { change(account.Info); });
    }
    template <class T> ServerFailureType Try(const std::string& path, const T& content) {
        return client.Refused(path, WriteJson(content));
    }
    template <class Answer, class T> Answer Ask(const std::string& path, const T& content) {
        return client.Ask<Answer>(path, WriteJson(content));
    }
    std::int64_t Enter(const char* stage) {
        return Ask<ScenarioDungeonEnterPermitInfo>("/scenariodungeon/enter",
                                                   ScenarioDungeonEnterInfo{stage, party})
            .PartyID;
    }
    ScenarioDungeonReturnPermitInfo Return(std::int64_t partyID, List<std::int64_t> dead = Empty) {
        return Ask<ScenarioDungeonReturnPermitInfo>("/scenariodungeon/return",
                                                    ScenarioDungeonReturnInfo{partyID, dead});
    }
    // From an hour ago, or up to then.
    void SetEvent(Record<EventTimeInfo> EventInfo::* event, bool isOn, int value = 1) {
        const UTCDateTime now = UTCDateTime::Now();
        Edit([&](AccountInfo& info) {
            info.EventInfo.Edit().*event = EventTimeInfo{now.AddHours(isOn ? -1 : 1), now.AddHours(2), value};
        });
    }

    TestClock clock;
    Server server;
    TestClient client{server};
    const std::int64_t userId = (client.Login("ella"), client.Ask<AccountInfo>("/account/retrieve").userId);
    List<std::int64_t> party = Empty;
};

TEST_F(DungeonsOnServer, LetInOnlyWhoMayGo) {
    const std::pair<ScenarioDungeonEnterInfo, ServerFailureType> refused[] = {
        {{"Scenario03_01", party}, ScenarioDungeon_NotOpenedDungeon},
        {{"Nowhere", party}, ScenarioDungeon_NotOpenedDungeon},
        {{"Scenario01_01", Empty}, Dungeon_NoParty},
        {{"Scenario01_01", {12345}}, NoHero},
        {{"Scenario01_01", party, false, 7001}, UseTypeMismatch},
    };
    for (const auto& [request, reason] : refused)
        EXPECT_EQ(Try("/scenariodungeon/enter", request), reason) << request.TargetStageSpec;
    Edit([](AccountInfo& info) { info.stamina = 4; });
    EXPECT_EQ(Try("/scenariodungeon/enter", ScenarioDungeonEnterInfo{"Scenario01_01", party}),
              NotEnoughStamina);
    EXPECT_FALSE(Info().HasUnfinishedDungeonRecord);
}

TEST_F(DungeonsOnServer, PayAVictoryOnceAndALossNever) {
    Edit([](AccountInfo& info) {
        info.GoldBoostValue = 100;
        info.GoldBoostEndTime = UTCDateTime::Now().AddHours(1);
    });
    const std::int64_t gold = Info().gold;
    EXPECT_EQ(Return(Enter("Scenario01_01"), party).StaminaReturnByFailure, 3); // half of 7
    const std::int64_t givenUp = Enter("Scenario01_01");
    client.Value("/dungeonherodeath/allhero",
                 WriteJson(DungeonHeroDeathAllInfo{PartyType::ScenarioDungeon, givenUp}));
    EXPECT_EQ(Return(givenUp).TotalGold, 0);

    const std::int64_t left = Enter("Scenario01_01"), won = Enter("Scenario01_01");
    EXPECT_EQ(Return(left).TotalGold, 0);
    EXPECT_EQ(Return(won, {party[0]}).TotalGold, 2 * 85);
    EXPECT_EQ(Return(won).TotalGold, 0);
    EXPECT_EQ(Info().gold, gold + 2 * 85);
}

TEST_F(DungeonsOnServer, OpenStagesUpToTheStorysLimit) {
    struct Case {
        const char *Limit, *Cleared;
        std::vector<std::string> Opened;
    };
    const Case cases[] = {
        {"Scenario01_05", "Scenario01_04", {"Scenario01_05"}},
        {"Scenario01_05", "Scenario01_05", {}},
        {"Scenario01_15", "Scenario01_15", {"Scenario01_16"}},
        {"Scenario02_08", "Scenario01_15", {"Scenario02_01", "Scenario01_16"}},
        {"Scenario01_15", "Scenario01_30", {"Scenario01_31"}},
        {"Scenario03_15", "Scenario01_45", {}},
        {"Scenario03_15", "Scenario03_45", {}},
    };
    for (const Case& each : cases) {
        Edit([&](AccountInfo& info) {
            info.UnlockedMaxScenarioDungeonStageName = each.Limit;
            info.UnlockedScenarioDungeonStageNames = {each.Cleared};
            info.ClearedScenarioDungeonStageNames = Empty;
        });
        Return(Enter(each.Cleared));
        const List<Text> unlocked = Info().UnlockedScenarioDungeonStageNames;
        std::vector<std::string> opened;
        for (int place = 1; place < unlocked.Count(); ++place)
            opened.emplace_back(unlocked[place]);
        EXPECT_EQ(opened, each.Opened) << each.Cleared << " up to " << each.Limit;
    }
}

TEST_F(DungeonsOnServer, TeachMoreByTheGymsLevelAndByASkill) {
    constexpr int pathfinder = 1011;
    Edit([&](AccountInfo& info) {
        info.HeroInventory.At(std::to_string(party[0])).HeroSkill = SkillInfo{4, Empty, {pathfinder}};
        info.HeroInventory.At(std::to_string(party[1])).HeroSkill = SkillInfo{4, Empty, Empty};
    });
    const auto learnt = [&](int gymLevel) {
        server.EditAccount(
            userId, [=](Account& account) { OwnFloor(account, LevelType::TrainingRoom).Level = gymLevel; });
        const List<int> each = Return(Enter("Scenario01_01")).HeroExpList;
        return std::pair(each[0], each[1]);
    };
    EXPECT_EQ(learnt(1), std::pair(31, 28));
    EXPECT_EQ(learnt(3), std::pair(33, 30));
}

TEST_F(DungeonsOnServer, CountTheDaysVictoriesAndSellThemBackOnce) {
    const std::string today = "Daily_" + ToText(UTCDateTime::Now().DayOfWeek()) + "_1";
    const std::string later = "Daily_" + ToText(UTCDateTime::Now().AddDays(3).DayOfWeek()) + "_1";
    EXPECT_EQ(Try("/weeklydungeon/enter", WeeklyDungeonEnterInfo{later, party}), AlreadyTerminatedEvent);
    EXPECT_EQ(client.Refused("/weeklydungeon/reset"), AlreadyTerminatedEvent) << "All entries are left.";
    const std::int64_t gems = Info().gem;
    for (int victory = 1; victory <= 3; ++victory) {
        const auto id =
            Ask<WeeklyDungeonEnterPermitInfo>("/weeklydungeon/enter", WeeklyDungeonEnterInfo{today, party})
                .PartyID;
        for (const std::int64_t hero : party)
            client.Value("/dungeonherodeath/singlehero",
                         WriteJson(DungeonHeroDeathInfo{PartyType::WeeklyDungeon, id, hero}));
        client.Value("/weeklydungeon/rebirth", WriteJson(WeeklyDungeonRebirthInfo{id, 0}));
        EXPECT_EQ(
            Ask<WeeklyDungeonReturnPermitInfo>("/weeklydungeon/return", WeeklyDungeonReturnInfo{id, party})
                .ClearCount,
            victory);
    }
    EXPECT_EQ(Try("/weeklydungeon/enter", WeeklyDungeonEnterInfo{today, party}),
              WeeklyDungeon_ReachedMaxEntranceCount);
    client.Value("/weeklydungeon/reset");
    EXPECT_EQ(client.Refused("/weeklydungeon/reset"), WeeklyDungeon_AlreadyRefreshed);
    EXPECT_EQ(Info().WeeklyDungeonClearedCount, 0);
    EXPECT_EQ(Info().gem, gems - 3 * 20 - 50);
}

TEST_F(DungeonsOnServer, SweepsFindGuerrillaDungeonsWhichKeepToTheirEvents) {
    constexpr int ticket = 6301, runs = 80;
    Edit([](AccountInfo& info) {
        ItemInfo tickets;
        tickets.Id = 1;
        tickets.BaseItemIndex = ticket;
        tickets.StackCount = runs;
        info.MiscItemInventory = {{"1", tickets}};
    });
    SetEvent(&EventInfo::GuerrillaEventInfo, true);
    SetEvent(&EventInfo::GuerrillaGoldBoostEventInfo, false);
    const std::string sweep = "/scenariodungeon/useticket";
    EXPECT_EQ(Try(sweep, ScenarioDungeonUseTicketInfo{"Scenario01_17", 1}), ScenarioDungeonStageNotCleared);
    for (const int count : {-1, runs + 1})
        EXPECT_EQ(Try(sweep, ScenarioDungeonUseTicketInfo{"Scenario01_10", count}),
                  ScenarioDungeon_NotEnoughTicket);
    const std::int64_t gold = Info().gold;
    const auto swept =
        Ask<ScenarioDungeonUseTicketPermitInfo>(sweep, ScenarioDungeonUseTicketInfo{"Scenario01_10", runs});
    EXPECT_EQ(swept.ItemRewards.Count(), runs);
    EXPECT_EQ(Info().gold, gold + runs * swept.GoldReward);
    ASSERT_EQ(Info().GuerrillaDungeonOpenInfo.At("Guerrilla_1").StackCount, swept.GuerrillaDungeonFoundCount);

    const GuerrillaDungeonEnterInfo entry{"Guerrilla_1", party};
    Edit([](AccountInfo& info) { info.GuerrillaDungeonClearLimitCount = 0; });
    EXPECT_EQ(Try("/guerrilladungeon/enter", entry), GuerrillaDungeon_ClearCountLimited);
    SetEvent(&EventInfo::GuerrillaGoldBoostEventInfo, true, 2);
    const auto id = Ask<GuerrillaDungeonEnterPermitInfo>("/guerrilladungeon/enter", entry).PartyID;
    EXPECT_EQ(Ask<GuerrillaDungeonReturnPermitInfo>("/guerrilladungeon/return",
                                                    GuerrillaDungeonReturnInfo{id, party})
                  .TotalGold,
              2 * 810);
    SetEvent(&EventInfo::GuerrillaEventInfo, false);
    EXPECT_EQ(Try("/guerrilladungeon/enter", entry), GuerrillaDungeon_NotOpenedEvent);
}

TEST_F(DungeonsOnServer, TheTowerBelievesWhatAPartyCanHaveDone) {
    constexpr int anything = std::numeric_limits<int>::max();
    const auto climb = [&](int round, double seconds, InfiniteRecord told,
                           const List<std::int64_t>& skippers) {
        const std::int64_t partyID =
            Ask<InfiniteDungeonEnterPermitInfo>(
                "/infinitedungeon/enter", InfiniteDungeonEnterInfo{"MimicTower", party, skippers, 0, round})
                .PartyID;
        server.EditAccount(
            userId, [&](Account& account) { account.Run.Begun = UTCDateTime::Now().AddSeconds(-seconds); });
        const auto answer = Ask<InfiniteDungeonReturnPermitInfo>(
            "/infinitedungeon/return", InfiniteDungeonReturnInfo{partyID, party, round, told});
        return answer.StatusInfo->Records.At(round);
    };
    EXPECT_EQ(climb(1, 0, {anything, 0}, Empty).Score, 0);
    const InfiniteRecord rushed = climb(2, 60, {anything, 60}, Empty);
    EXPECT_EQ(rushed.Wave, 13);
    EXPECT_LT(rushed.Score, 10'000);

    EXPECT_EQ(Try("/infinite/resetround", 1), Default);
    const InfiniteRecord skipped = climb(1, 0, {anything, 60}, party);
    EXPECT_EQ(skipped.Wave, rushed.Wave + 1);
    EXPECT_LT(skipped.Score, 4'000) << "Only the last wave can have been fought.";
}

} // namespace
} // namespace inn::server
