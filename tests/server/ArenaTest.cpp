// Both ladders: what a fight costs and brings, whom one meets, and what a season leaves.
#include "data/formulas/Arena.h"
#include "data/formulas/HonorSeasons.h"
#include "data/heroes/HeroSpecManager.h"
#include "server/areas/arena/Ladder.h"
#include "server/game/Routes.h"
#include "server/rules/Rewards.h"
#include "server/tables/Rules.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"

#include <set>

namespace inn::server {
namespace {

using Failure = ServerFailureType;
using Lines = std::vector<std::string>;
constexpr double day = 24 * 3600;

class ArenasOnServer : public testing::Test {
protected:
    ArenasOnServer() {
        client.Login("ella");
        userId = client.UserId();
        ArenaMails();
    }

    Account Stored() { return server.StoredAccount(userId); }
    void Pass(double days) {
        clock.Advance(days * day);
        client.Login("ella");
    }
    ArenaStatusInfo Status(const std::string& ladder = "/arena") {
        return client.Ask<ArenaStatusInfo>(ladder + "/status");
    }
    List<ArenaRankerShortProfile> Winners() {
        return client.Ask<List<ArenaRankerShortProfile>>("/honorarena/rankersof5weeks");
    }
    // Type and count of those that are new.
    Lines ArenaMails() {
        Lines lines;
        for (const auto& mail : client.Ask<List<MailInfoViewOnly>>("/mailbox/getall"))
            if (seen.insert(mail.ID).second && mail.MailType.Value().starts_with("MailType_Arena"))
                lines.push_back(mail.MailType.Value().substr(20) + " " + mail.Parameters.At("count").Value());
        return lines;
    }

    // The first hero of the account who is of that grade, or is not.
    std::int64_t HeroOf(HeroGrade grade, bool isOfIt = true) {
        const Account account = Stored();
        for (const auto& [key, hero] : account.Info.HeroInventory)
            if ((SpecOf(hero).Grade == grade) == isOfIt)
                return hero.InstanceID;
        throw std::logic_error("No such hero");
    }
    static PartyInfo Alone(std::int64_t hero) { return {.FormationSpecIndex = 101, .HeroList = {{1, hero}}}; }
    std::string ArenaRequest() {
        const std::int64_t hero = HeroOf(HeroGrade::Grade4);
        return WriteJson(ArenaBeginRequestInfo{Alone(hero), {hero}});
    }
    List<ArenaPlayerInfo> Candidates() {
        return client.Ask<HonorArenaMatchingCandidatesInfo>("/honorarena/getmatching").Candidates;
    }
    std::string HonorRequest(const ArenaPlayerInfo& enemy, bool isOfGrade = true) {
        const std::int64_t hero = HeroOf(HonorSeason::GradeOf(CurrentArenaSeason()), isOfGrade);
        return WriteJson(HonorArenaBeginRequestInfo{Alone(hero), {hero}, false, 0, enemy});
    }
    // The week's honor arena, by far.
    void WinTheWeek() {
        client.Value("/honorarena/beginbattle", HonorRequest(Candidates()[0]));
        client.Value("/honorarena/endbattle", "true");
        server.Transact([this](World& world) {
            auto& all = world.Store.Edit<Board>(Format("honor {0}", CurrentArenaSeason())).Contenders.Edit();
            const auto own = std::ranges::find(all, userId, &Contender::UserID);
            own->Score = 999;
            std::rotate(all.begin(), own, own + 1);
        });
        Pass(7);
    }

    TestClock clock;
    Server server{{.IsAudited = true}};
    TestClient client{server};
    const Rules::Here here{*Rules::Of("content")};
    std::int64_t userId = 0;
    std::set<std::int64_t> seen;
};

TEST_F(ArenasOnServer, AFightCostsATicketAndCountsOnce) {
    EXPECT_EQ(Status().Rank, -1);
    client.Value("/arena/enter");
    const auto opponent = client.Ask<ArenaPlayerInfo>("/arena/beginbattle", ArenaRequest());
    EXPECT_EQ(opponent.Party.Count(), 5);
    EXPECT_LT(opponent.Party[0].CurrentLevel, 22) << "One hero meets a weak party.";
    EXPECT_EQ(Status().CurrentInBattlePlayer->UserID, opponent.UserID);
    EXPECT_EQ(client.Ask<RetryDungeonInfo>("/retrydungeon/retry").ArenaBattlePlayer->UserID, opponent.UserID);
    for (int times = 0; times < 2; ++times)
        client.Value("/arena/endbattle", "true");
    EXPECT_EQ(Status().Score, 20);
    EXPECT_EQ(ArenaMails(), Lines{"Gold 1000"});

    client.Value("/arena/beginbattle", ArenaRequest());
    client.Value("/arena/endbattle", "true");
    EXPECT_EQ(Status().Score, 42);
    EXPECT_EQ(Status().WinningStreak, 2);

    // One that is left open is lost, and so is one whose record was thrown away.
    for (int times = 0; times < 2; ++times)
        client.Value("/arena/beginbattle", ArenaRequest());
    client.Value("/retrydungeon/remove");
    client.Value("/arena/endbattle", "true");
    EXPECT_EQ(Status().Score, 52);
    EXPECT_EQ(Status().WinningStreak, 0);

    client.Value("/arena/beginbattle", ArenaRequest());
    EXPECT_EQ(client.Refused("/arena/beginbattle", ArenaRequest()), Failure::NotEnoughArenaTicket);
    Pass(1);
    EXPECT_EQ(Status().Ticket, 5);
}

TEST_F(ArenasOnServer, WhoeverWasOnALostBoardFightsOn) {
    const auto loseBoard = [this] { // as one that can't be read is
        server.Transact(
            [](World& world) { world.Store.Remove<Board>(Format("arena {0}", CurrentArenaSeason())); });
    };
    client.Value("/arena/beginbattle", ArenaRequest());
    loseBoard();
    client.Value("/arena/endbattle", "true");
    EXPECT_EQ(Status().Score, 20);
    loseBoard();
    client.Value("/arena/beginbattle", ArenaRequest());
    EXPECT_GE(Status().Rank, 0);
}

TEST_F(ArenasOnServer, ASeasonEndsItsOpenFightAndPaysOnce) {
    client.Value("/arena/beginbattle", ArenaRequest());
    client.Value("/arena/calculate");
    EXPECT_EQ(ArenaMails(), Lines{}) << "It is still running.";
    Pass(7);
    EXPECT_EQ(client.Refused("/arena/endbattle", "true"), Failure::SeasonEnded);
    const ArenaStatusInfo status = Status();
    EXPECT_GT(status.SeasonEndTime, UTCDateTime::Now());
    EXPECT_NE(status.SeasonID, status.CurrentSeasonID);
    EXPECT_FALSE(status.IsCalculated);
    EXPECT_EQ(Stored().Info.HeroInventory.At(std::to_string(HeroOf(HeroGrade::Grade4))).OwnerPartyID, 0);

    for (const char* const path : {"/arena/calculate", "/arena/calculate", "/arena/enter"})
        client.Value(path);
    EXPECT_EQ(ArenaMails(), Lines{"Gem 20"});
    EXPECT_FALSE(Status().CurrentInBattlePlayer);
}

TEST_F(ArenasOnServer, OtherPlayersMeetThePartyThatHasFoughtLast) {
    client.Value("/arena/beginbattle", ArenaRequest());
    TestClient other{server};
    other.Login("hans");
    const auto shown = other.Ask<ArenaPlayerInfo>("/arena/getpartyinfo", std::to_string(userId));
    ASSERT_EQ(shown.Party.Count(), 1);
    EXPECT_EQ(shown.Party[0].InstanceID, HeroOf(HeroGrade::Grade4));
    EXPECT_NE(other.Refused("/arena/beginbattle", ArenaRequest()), Failure::Default) << "Not his heroes.";

    const auto rows = other.Ask<List<ArenaRankerShortProfile>>(
        "/arena/selectleaderboard", WriteJson(ArenaLeaderboardSelectRequestInfo{-1, 1'000'000'000'000}));
    ASSERT_EQ(rows.Count(), 37);
    EXPECT_TRUE(std::ranges::is_sorted(rows, std::greater(), &ArenaRankerShortProfile::Score));
}

TEST_F(ArenasOnServer, TheHonorArenaKeepsToItsGradeAndItsOffer) {
    for (int week = 0; week < HonorSeason::GradeCount; ++week, Pass(7)) {
        const auto offered = Candidates();
        ASSERT_EQ(offered.Count(), 4);
        for (const ArenaPlayerInfo& candidate : offered) {
            EXPECT_EQ(candidate.PartyInfo->HeroList.Count(), candidate.Party.Count());
            for (const HeroInfo& hero : candidate.Party)
                EXPECT_EQ(SpecOf(hero).Grade, HonorSeason::GradeOf(CurrentArenaSeason()));
        }
        EXPECT_EQ(client.Refused("/honorarena/beginbattle", HonorRequest(offered[0], false)),
                  Failure::HonorArenaNotMatchedGrade);
        EXPECT_EQ(client.Refused("/honorarena/beginbattle", HonorRequest({.UserID = userId})),
                  Failure::HonorArenaNoSuchTargetEnemyInfo);

        ArenaPlayerInfo inflated = offered[0];
        inflated.Score = 100'000;
        client.Value("/honorarena/beginbattle", HonorRequest(inflated));
        client.Value("/honorarena/endbattle", "true");
        EXPECT_EQ(Status("/honorarena").Score,
                  CommonCalculator::HonorArenaVictoryRewardPoint(0, offered[0].Score));
    }
}

TEST_F(ArenasOnServer, OtherOpponentsAreFreeFiveTimesAndOneComesBackEachHour) {
    server.EditAccount(userId, [](Account& account) { account.Info.gem = 7; });
    const auto refresh = [this] {
        return client.Ask<HonorArenaRefreshMatchingResultInfo>("/honorarena/refreshmatching");
    };
    for (int left = 4; left >= 0; --left)
        EXPECT_EQ(refresh().ResultFreeRefreshCount, left);
    EXPECT_EQ(refresh().ResultGem, 2);
    EXPECT_EQ(client.Refused("/honorarena/refreshmatching"), Failure::NotEnoughGem);
    Pass(2.5 / 24);
    EXPECT_EQ(refresh().ResultFreeRefreshCount, 1);

    Pass(100); // and the clock is set right
    EXPECT_EQ(refresh().ResultFreeRefreshCount, 4);
    Pass(-100);
    EXPECT_EQ(refresh().ResultFreeRefreshCount, 3);
    Pass(2);
    EXPECT_EQ(refresh().ResultFreeRefreshCount, 4);
}

TEST_F(ArenasOnServer, AWinnerChoosesTheMascotAndFiveGradesBringOneRune) {
    const auto mascot = [this] {
        return client.Ask<HonorArenaWinnerMascotInfo>("/honorarena/getwinnermascot");
    };
    EXPECT_EQ(mascot().CharacterUniqueName, "");
    ASSERT_EQ(Winners().Count(), 5);
    const int byResident = mascot().SeasonIndex;
    EXPECT_EQ(byResident, CurrentArenaSeason() - 1);
    EXPECT_EQ(client.Refused("/honorarena/setwinnermascot", "\"54_Alice_03\""), Failure::HonorArenaNotWinner);

    WinTheWeek();
    EXPECT_EQ(Winners()[0].UserID, userId);
    EXPECT_EQ(mascot().SeasonIndex, byResident) << "The winner has yet to choose.";
    const auto won = client.Ask<HonorArenaRankerPartyInfo>("/honorarena/rankerpartyoftheseason",
                                                           std::to_string(byResident + 1));
    EXPECT_EQ(client.Refused("/honorarena/setwinnermascot", "\"Rat_01\""), Failure::PartyInfoInvalid);
    client.Value("/honorarena/setwinnermascot", WriteJson(won.Party[0].UniqueName));
    EXPECT_EQ(mascot().CharacterUniqueName, won.Party[0].UniqueName);

    for (int week = 1; week < HonorSeason::GradeCount; ++week) {
        EXPECT_EQ(client.Refused("/honorarena/setsupergrandslamrune", "4109"),
                  Failure::HonorArenaNotSuperGrandSlammer);
        WinTheWeek();
    }
    client.Value("/honorarena/setwinnermascot", WriteJson(won.Party[0].UniqueName)); // opened weeks ago
    EXPECT_EQ(mascot().SeasonIndex, byResident + 1);
    EXPECT_TRUE(Winners()[0].IsSuperGrandSlam);
    EXPECT_EQ(client.Ask<HonorArenaSuperGrandSlamRankerParyInfo>("/honorarena/getsupergrandslamparty")
                  .PartyRecords.Count(),
              5);
    EXPECT_EQ(client.Refused("/honorarena/setsupergrandslamrune", "4105"), Failure::UseTypeMismatch);
    client.Value("/honorarena/setsupergrandslamrune", "4109");
    EXPECT_EQ(client.Refused("/honorarena/setsupergrandslamrune", "4109"),
              Failure::HonorArenaNotSuperGrandSlammer);

    const auto mails = client.Ask<List<MailInfoViewOnly>>("/mailbox/getall");
    client.Value("/mailbox/runaction", WriteJson(List<std::int64_t>{mails[mails.Count() - 1].ID}));
    const AccountInfo info = Stored().Info;
    EXPECT_TRUE(std::ranges::any_of(info.EquipItemInventory, [&](const auto& piece) {
        return piece.second.BaseItemIndex == 4109 && piece.second.SuperGrandSlammerName == info.name;
    }));
    WinTheWeek();
    EXPECT_FALSE(Winners()[0].IsSuperGrandSlam) << "Each win counts towards one.";
}

} // namespace
} // namespace inn::server
