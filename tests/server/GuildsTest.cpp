// Guilds as several players meet them, also with requests that no window would send.
#include "server/guilds/Guilds.h"
#include "data/formulas/Guild.h"
#include "server/guilds/Exploration.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"

namespace inn::server {
namespace {

using enum ServerFailureType;
using enum GuildFloorType;

constexpr double hour = 3600, day = 24 * hour;

struct Keeper : TestClient {
    Keeper(Server& server, const std::string& name) : TestClient(server), Name(WriteJson(Text(name))) {
        Login(name);
        Id = UserId();
        server.EditAccount(Id, [&](server::Account& account) { account.Info.name = name; });
        Hero = Account().HeroInventory.begin()->second.InstanceID;
    }
    AccountInfo Account() { return Ask<AccountInfo>("/account/retrieve"); }
    GuildInfo Guild() { return Ask<GuildInfo>("/guild/getinfo"); }
    GuildRaidExplorationInfo Raid() { return Ask<GuildRaidExplorationInfo>("/guildraid/getexplorationinfo"); }
    bool IsHeroBusy() { return Account().HeroInventory.At(std::to_string(Hero)).OwnerPartyID != 0; }
    std::string Lending(GuildFloorType floor) const {
        return WriteJson(GuildReinforceRequestInfo{floor, {Hero}});
    }
    std::string Heroes() const { return WriteJson(List<std::int64_t>{Hero}); }
    std::string ByUserID() const { return WriteJson(GuildAddViceMasterRequestInfo{Id}); }
    // The counts of the mails of that type.
    std::string Mails(std::string_view type) {
        std::string counts;
        for (const MailInfoViewOnly& mail : Ask<List<MailInfoViewOnly>>("/mailbox/getall"))
            if (mail.MailType.Value().ends_with(type))
                counts += (counts.empty() ? "" : " ") + mail.Parameters.At("count").Value();
        return counts;
    }

    GuildRaidBossInfo Boss() { return Ask<GuildRaidBossInfo>("/guildraid/getbossinfo"); }
    std::string Entering(const char* stage = "GuildRaid_1") const {
        return WriteJson(GuildRaidDungeonEnterInfo{stage, {Hero}});
    }
    std::int64_t Enter() {
        return Ask<GuildRaidDungeonEnterPermitInfo>("/guildraiddungeon/enter", Entering()).PartyID;
    }
    GuildRaidDungeonReturnPermitInfo Return(std::int64_t party, int damage) {
        return Ask<GuildRaidDungeonReturnPermitInfo>(
            "/guildraiddungeon/return", WriteJson(GuildRaidDungeonReturnInfo{party, {Hero}, damage}));
    }

    std::string Name; // as JSON
    std::int64_t Id = 0, Hero = 0;
};

class GuildsOnServer : public testing::Test {
protected:
    GuildsOnServer() { PassTo(raidCalendar.Current().End.AddHours(1)); }

    void PassTo(UTCDateTime time) { clock.Advance((time - UTCDateTime::Now()).TotalSeconds()); }
    void Found(bool isPrivate = false) {
        guildId = ella.Ask<std::int64_t>(
            "/guild/create",
            WriteJson(CreateGuildRequestInfo{.Name = "Night Owls", .IsPrivateGuild = isPrivate}));
        bert.Value("/guild/join", owls);
    }
    void Change(const std::function<void(Guild&)>& change) {
        server.Transact([&](World& world) { change(world.Store.Edit<Guild>(guildId)); });
    }
    void Prosper() {
        Change([](Guild& guild) { guild.Level = 2, guild.Points = 200; });
    }

    std::int64_t BossLife() {
        std::int64_t life = 0;
        server.Transact([&](World&) { life = CommonCalculator::GuildRaidBossLife(1); });
        return life;
    }
    void Summon() {
        ella.Value("/guildraid/startexploration", "1");
        Change([](Guild& guild) { guild.Raid.Phase = RaidPhase::Complete; });
        ella.Value("/guildraid/completeexploration");
    }

    static constexpr const char* owls = "\"Night Owls\"";
    TestClock clock;
    Server server{{.IsAudited = true}};
    Keeper ella{server, "Ella"}, bert{server, "Bert"};
    std::int64_t guildId = 0;
};

TEST_F(GuildsOnServer, EachRankMayDoItsShareAndNoMore) {
    Found();
    Prosper();
    Keeper cora(server, "Cora"), stranger(server, "Stranger");
    cora.Value("/guild/join", owls);
    const std::string letter = WriteJson(TextMailSendRequestInfo{"", "Hello", "All of you"});
    const struct {
        const char* Path;
        std::string Content;
        bool IsViceMastersToo = false;
    } guarded[] = {
        {"/guild/modify", "{}"},
        {"/guild/changename", "\"Larks\""},
        {"/guild/changenotice", "\"Mine now\""},
        {"/guild/mailtoall", letter},
        {"/guild/addvicemaster", cora.ByUserID()},
        {"/guild/removevicemaster", bert.ByUserID()},
        {"/guild/transfer", cora.Name},
        {"/guild/delete", "null"},
        {"/guildraid/startexploration", "1"},
        {"/guildraid/completeexploration", "null"},
        {"/guildraid/retryexploration", "null"},
        {"/guild/alljoinrequestedusers", "null", true},
        {"/guild/acceptjoin", std::to_string(stranger.Id), true},
        {"/guild/refusejoin", std::to_string(stranger.Id), true},
        {"/guild/reinforce", bert.Lending(Cellar), true},
        {"/guild/completereinforce", WriteJson(Cellar), true},
        {"/guild/forcequit", cora.Name, true},
    };
    for (const auto& [path, content, isViceMastersToo] : guarded) {
        EXPECT_EQ(stranger.Refused(path, content), GuildNotJoined) << path;
        EXPECT_EQ(bert.Refused(path, content), UnauthorizedGuildOperation) << path;
    }
    ella.Value("/guild/addvicemaster", bert.ByUserID());
    for (const auto& [path, content, isViceMastersToo] : guarded)
        EXPECT_EQ(bert.Refused(path, content) != UnauthorizedGuildOperation, isViceMastersToo) << path;

    EXPECT_EQ(bert.Refused("/guild/forcequit", ella.Name), UnauthorizedGuildOperation);
    EXPECT_EQ(ella.Refused("/guild/forcequit", stranger.Name), UnauthorizedGuildOperation);
    EXPECT_EQ(bert.Refused("/guild/quit"), UnauthorizedGuildOperation);
    EXPECT_EQ(ella.Refused("/guild/quit"), GuildMasterCannotQuitGuild);
    EXPECT_EQ(ella.Refused("/guild/delete"), GuildCannotBeDeleted);

    ella.Value("/guild/removevicemaster", bert.ByUserID());
    EXPECT_EQ(ella.Refused("/guild/transfer", bert.Name), GuildFloorIsReinforcing);
    ASSERT_TRUE(bert.IsHeroBusy());
    ella.Value("/guild/forcequit", bert.Name);
    EXPECT_FALSE(bert.IsHeroBusy());
    EXPECT_EQ(bert.Guild().ID, 0);
    bert.Value("/guild/join", owls);
    bert.Value("/guild/quit");
    ella.Value("/guild/delete");
    EXPECT_EQ(bert.Refused("/guild/join", owls), GuildNotExists);
}

TEST_F(GuildsOnServer, APrivateGuildIsAskedAndANameIsItsOwn) {
    Found(true);
    EXPECT_EQ(bert.Refused("/guild/join", owls), AlreadySendGuildJoinRequest);
    EXPECT_TRUE(bert.Ask<GuildShortInfo>("/guild/search", owls).IsJoinRequested);
    bert.Value("/guild/canceljoinrequest", owls);
    EXPECT_EQ(ella.Refused("/guild/acceptjoin", std::to_string(bert.Id)), InvalidGuildJoinRequest);
    bert.Value("/guild/join", owls);
    ella.Value("/guild/acceptjoin", std::to_string(bert.Id));
    EXPECT_EQ(bert.Guild().MemberInfos.Count(), 2);
    EXPECT_EQ(bert.Refused("/guild/join", "\"Early Birds\""), AlreadyGuildJoined);

    for (const char* const name :
         {"", " Owls", "Night  Owls", "Night\nOwls", "[FF0000]Owls", "1234567890123456789012345"})
        EXPECT_EQ(ella.Refused("/guild/changename", WriteJson(Text(name))), GuildNameNotVerified) << name;
    EXPECT_EQ(ella.Refused("/guild/changename", "\"Early Birds\""), GuildNameExist);
    ella.Value("/guild/changename", "\"Larks\"");
    EXPECT_EQ(ella.Refused("/guild/changename", owls), CannotChangeUserName);
    EXPECT_EQ(ella.Ask<GuildInfo>("/guild/modify", R"({"Name":"Free of charge"})").Name, "Larks");
}

TEST_F(GuildsOnServer, AttendanceAndShopAreNotResetByJoiningAgain) {
    Found();
    EXPECT_EQ(bert.Refused("/guild/attendreward"), GuildAttendRewardIsNull);
    ella.Value("/guild/attendcheck");
    bert.Value("/guild/attendcheck");
    EXPECT_EQ(ella.Guild().Level, 2);
    EXPECT_EQ(ella.Guild().GuildPoint, 100);
    for (const char* const gift : {R"({"GoldCount":-1000,"GemCount":10})", R"({"GoldCount":101})"})
        EXPECT_NE(bert.Refused("/guild/donate", gift), Default) << gift;

    clock.Advance(day);
    bert.Value("/guild/attendcheck");
    bert.Value("/guild/attendreward");
    for (const char* const product : {"2", "2", "2", "4", "6"})
        bert.Value("/guildshop/buyproduct", product);
    bert.Value("/guild/quit");
    bert.Value("/guild/join", owls);
    EXPECT_EQ(bert.Refused("/guild/attendcheck"), AlreadyGuildAttendChecked);
    EXPECT_EQ(bert.Refused("/guild/attendreward"), AlreadyGuildAttendRewardReceived);
    EXPECT_EQ(bert.Refused("/guildshop/buyproduct", "2"), GuildShopPurchaseCountExceeded);
    EXPECT_EQ(bert.Mails("GuildAttendReward"), "12");
    EXPECT_EQ(bert.Mails("GuildShopGold"), "10000 10000 10000");
    EXPECT_EQ(bert.Mails("GuildShopItem"), "10 1");

    clock.Advance(7 * day);
    bert.Value("/guildshop/buyproduct", "2");
    EXPECT_EQ(bert.Guild().LastAttendCheckedUserCount, 0);
    EXPECT_EQ(bert.Guild().RecentGuildPoint, 0);
}

TEST_F(GuildsOnServer, GoOnAfterAClockThatWasAheadIsSetRight) {
    Found();
    Prosper();
    clock.Advance(100 * day);
    bert.Value("/guild/attendcheck");
    ella.Value("/guild/reinforce", ella.Lending(MemberManage));
    const auto left = [this] {
        return (ella.Guild().FloorStatus.At(MemberManage).ReinforceEndTime - UTCDateTime::Now()).TotalHours();
    };
    const double hours = left();
    clock.Advance(-100 * day);
    EXPECT_NEAR(left(), hours, 0.01);
    bert.Value("/guild/attendcheck");
    EXPECT_EQ(ella.Guild().RecentGuildPoint, 100);
    clock.Advance(day);
    EXPECT_EQ(ella.Guild().LastAttendCheckedUserCount, 2);
}

TEST_F(GuildsOnServer, TwoRaiseAFloorAndEachGetsTheHeroesBack) {
    Found();
    EXPECT_EQ(ella.Refused("/guild/reinforce", ella.Lending(MemberManage)), NotEnoughGuildLevel);
    Prosper();
    EXPECT_EQ(ella.Refused("/guild/reinforce", WriteJson(GuildReinforceRequestInfo{MemberManage, Empty})),
              MasterMustVolunteerHero);
    ella.Value("/guild/reinforce", ella.Lending(MemberManage));
    EXPECT_EQ(ella.Refused("/guild/reinforce", ella.Lending(Cellar)), BusyHero);
    EXPECT_EQ(ella.Guild().GuildPoint, 100);
    const auto endTime = [&] { return ella.Guild().FloorStatus.At(MemberManage).ReinforceEndTime; };
    const double alone = (endTime() - UTCDateTime::Now()).TotalSeconds();
    clock.Advance(alone / 2);
    bert.Value("/guild/reinforce", bert.Lending(MemberManage));
    EXPECT_NEAR((endTime() - UTCDateTime::Now()).TotalSeconds(), alone / 4, 1) << "the same hero again";

    PassTo(endTime().AddSeconds(-2));
    EXPECT_EQ(ella.Refused("/guild/completereinforce", WriteJson(MemberManage)),
              GuildReinforceIsNotCompleted);
    clock.Advance(day);
    const auto result =
        ella.Ask<GuildReinforceCompleteInfo>("/guild/completereinforce", WriteJson(MemberManage));
    EXPECT_NEAR(result.ParticipatedUserInfos[1].CollectedProductionPower, 60, 0.1)
        << "a quarter, and no more";
    EXPECT_FALSE(ella.IsHeroBusy() || ella.Guild().CompletedReinforceExists);
    EXPECT_TRUE(bert.IsHeroBusy() && bert.Guild().CompletedReinforceExists);
    bert.Value("/guild/getcompletereinforceinfo");
    EXPECT_FALSE(bert.IsHeroBusy() || bert.Guild().CompletedReinforceExists);
    EXPECT_EQ(bert.Guild().MaxMemberCount, 15);
}

TEST_F(GuildsOnServer, AnExplorationStopsAtItsPointAndPaysByPlace) {
    Found();
    Prosper();
    ella.Value("/guildraid/startexploration", "1");
    ella.Value("/guildraid/supportexploration", ella.Heroes());
    bert.Value("/guildraid/supportexploration", bert.Heroes());
    bert.Value("/guildraid/accelerateexploration", "20");
    EXPECT_EQ(bert.Raid().CurrentPoint, 100);
    EXPECT_EQ(bert.Mails("GuildSoulStones"), "100");
    EXPECT_EQ(ella.Refused("/guildraid/completeexploration"), GuildRaidExplorationIsNotCompleted);

    PassTo(ella.Raid().CompleteTime.AddHours(5));
    EXPECT_EQ(ella.Raid().CurrentPoint, 6000);
    EXPECT_EQ(bert.Refused("/guildraid/accelerateexploration", "10"), GuildRaidExplorationIsAlreadyCompleted);
    EXPECT_EQ(ella.Ask<List<std::int64_t>>("/guildraid/completeexploration"), List<std::int64_t>{ella.Hero});
    EXPECT_TRUE(bert.Raid().IsExistsCompletedExploration && bert.IsHeroBusy());
    bert.Value("/guildraid/getcompletedexploration");
    EXPECT_FALSE(bert.IsHeroBusy() || ella.IsHeroBusy());
    EXPECT_EQ(bert.Mails("ExplorationRewardGold"), "5000");
    EXPECT_EQ(ella.Mails("ExplorationRewardGold"), "3500");
    EXPECT_EQ(ella.Guild().GuildExp, 10);

    EXPECT_EQ(ella.Refused("/guildraid/retryexploration"), GuildRaidBossNotYetEliminated);
    Change([](Guild& guild) { guild.Raid.Phase = RaidPhase::Eliminated; });
    ella.Value("/guildraid/retryexploration");
    EXPECT_EQ(ella.Guild().GuildPoint, 100);

    ella.Value("/guildraid/startexploration", "3");
    bert.Value("/guildraid/supportexploration", bert.Heroes());
    PassTo(RaidEndTime().AddSeconds(1));
    EXPECT_EQ(bert.Refused("/guildraid/supportexploration", bert.Heroes()), GuildRaidSeasonEnded);
    EXPECT_FALSE(bert.IsHeroBusy()) << "his client lets the hero go when it hears that";
    EXPECT_TRUE(ella.Raid().IsMaintenanceTime);
    EXPECT_EQ(ella.Refused("/guildraid/startexploration", "1"), GuildRaidSeasonEnded);
    clock.Advance(hour);
    ella.Value("/guildraid/startexploration", "1");
}

TEST_F(GuildsOnServer, ABossTakesItsLifeInDamageAndPaysItsFightersOnce) {
    constexpr const char* enter = "/guildraiddungeon/enter";
    constexpr int mostDamage = std::numeric_limits<int>::max();
    EXPECT_EQ(ella.Refused(enter, ella.Entering()), GuildNotJoined);
    Found();
    Prosper();
    EXPECT_EQ(ella.Refused(enter, ella.Entering()), GuildRaidBossNotSummoned);
    Summon();
    EXPECT_EQ(ella.Refused(enter, ella.Entering("GuildRaid_3")), GuildRaidBossNotSummoned);

    server.EditAccount(bert.Id, [](Account& account) { account.Info.stamina = 900; });
    const std::int64_t first = bert.Enter();
    EXPECT_NEAR(bert.Return(first, 5000).EarnedScore, 50, 0.01);
    EXPECT_EQ(bert.Return(first, 5000).TotalGold, 0) << "one return for each run";
    EXPECT_EQ(bert.Return(bert.Enter(), -900).TotalGold, 0);
    bert.Return(bert.Enter(), 1000);
    EXPECT_EQ(ella.Boss().DamagedHPAmount, 6000);

    EXPECT_EQ(bert.Refused(enter, bert.Entering()), GuildRaidDungeonEnterCountExceeded);
    const std::int64_t gems = bert.Account().gem;
    bert.Value("/guildraid/refreshentercount");
    EXPECT_EQ(bert.Refused("/guildraid/refreshentercount"), GuildRaidDungeonEnterCountExceeded);
    bert.Return(bert.Enter(), 0);
    bert.Value("/guildraid/refreshentercount");
    EXPECT_EQ(bert.Account().gem, gems - 30 - 60);

    // He is still fighting when she fells it, and when the next one is summoned.
    const std::int64_t late = bert.Enter();
    ella.Return(ella.Enter(), mostDamage);
    EXPECT_EQ(ella.Boss().DamagedHPAmount, BossLife());
    EXPECT_EQ(ella.Refused(enter, ella.Entering()), GuildRaidBossAlreadyEliminated);
    ella.Value("/guildraid/retryexploration");
    Summon();
    EXPECT_EQ(bert.Return(late, mostDamage).EarnedScore, 0);
    EXPECT_EQ(ella.Boss().DamagedHPAmount, 0);
    EXPECT_EQ(ella.Mails("BossRewardGold"), "10000");
    EXPECT_EQ(bert.Mails("BossRewardGold"), "7000");

    clock.Advance(day);
    EXPECT_EQ(bert.Boss().RemainEnterCount, 3);
    EXPECT_EQ(bert.Boss().RefreshCount, 0);
}

TEST_F(GuildsOnServer, TheEndOfASeasonPaysTheGuildsAndThoseWhoseBossStillLives) {
    Found();
    Summon();
    bert.Return(bert.Enter(), 5000);
    const auto ranking = ella.Ask<List<GuildRaidGuildRankingInfo>>("/guildraid/gethighranking");
    ASSERT_EQ(ranking.Count(), 6);
    EXPECT_EQ(ranking[5].ID, guildId);

    const std::int64_t late = ella.Enter();
    PassTo(RaidEndTime().AddSeconds(1));
    EXPECT_EQ(ella.Return(late, 5000).EarnedScore, 0);
    EXPECT_EQ(ella.Refused("/guildraiddungeon/enter", ella.Entering()), GuildRaidSeasonEnded);
    clock.Advance(hour);
    const auto check = [](Keeper& keeper) {
        return keeper.Ask<GuildRaidSeasonRewardInfo>("/guildraid/checklastseasonreward");
    };
    EXPECT_TRUE(check(bert).SeasonID.IsEmpty());
    const GuildRaidSeasonRewardInfo reward = check(ella);
    EXPECT_EQ(std::tuple(reward.Rank, reward.Total, reward.GuildPointReward), std::tuple(5, 6, 600));
    EXPECT_TRUE(check(ella).SeasonID.IsEmpty());
    EXPECT_EQ(ella.Guild().GuildPoint, 600);
    EXPECT_EQ(ella.Mails("GuildRewardMisc"), "1");
    EXPECT_EQ(ella.Mails("BossRewardGold"), "");
    EXPECT_EQ(bert.Mails("BossRewardGold"), "10000");
    EXPECT_EQ(bert.Boss().TargetStageIndex, 0);
}

TEST_F(GuildsOnServer, ResidentsWearABossDownAndLeaveItsEndToThePlayer) {
    ella.Value("/guild/ranking");
    ella.Value("/guild/join", "\"Early Birds\"");
    PassTo(ella.Raid().CompleteTime.AddHours(1));
    const auto life = static_cast<double>(BossLife());
    EXPECT_NEAR(static_cast<double>(ella.Boss().DamagedHPAmount) / life, 0.1, 0.001);
    clock.Advance(4 * day);
    EXPECT_NEAR(static_cast<double>(ella.Boss().DamagedHPAmount) / life, 0.6, 0.001);
    ella.Return(ella.Enter(), static_cast<int>(life / 2));
    EXPECT_TRUE(ella.Raid().IsBossEliminated);
    EXPECT_EQ(ella.Mails("BossRewardGold"), "10000");
}

TEST_F(GuildsOnServer, ResidentMastersLetInBuildAndSummon) {
    EXPECT_EQ(ella.Ask<List<GuildShortInfo>>("/guild/ranking").Count(), 5);
    ella.Value("/guild/join", "\"The Golden Key\"");
    bert.Value("/guild/join", "\"Early Birds\"");
    for (Keeper* const keeper : {&ella, &bert}) {
        ASSERT_TRUE(keeper->Guild().FloorStatus.At(MemberManage).IsReinforcing);
        keeper->Value("/guild/attendreward");
    }
    ella.Value("/guild/reinforce", ella.Lending(MemberManage));
    bert.Value("/guildraid/supportexploration", bert.Heroes());
    clock.Advance(day / 2);
    EXPECT_TRUE(ella.Guild().CompletedReinforceExists);
    EXPECT_TRUE(bert.Raid().IsBossSummoned);
}

TEST_F(GuildsOnServer, AMastersAccountIsClosedOnlyByATransfer) {
    Found();
    const std::string reset = R"({"AccessToken":"local:Ella","LoginPlatformType":"GOOGLE"})";
    EXPECT_EQ(ella.Refused("/account/resetaccount", reset), GuildMasterCannotDeleteAccount);
    Keeper cora(server, "Cora");
    EXPECT_EQ(cora.Refused("/account/linkaccount", R"({"AccessToken":"local:Ella","PlatformType":"GOOGLE"})"),
              GuildMasterCannotDeleteAccount);
    const auto fetchCora = [&](const std::string& token) {
        const Text code = cora.Ask<DataTransferIssuedCodeInfo>("/datatransfer/issuecode").Code;
        TestClient(server).Value("/datatransfer/transfer",
                                 WriteJson(DataTransferRequestInfo{.UserName = "Cora",
                                                                   .Code = code,
                                                                   .PlatformType = PlatformTypes::GOOGLE,
                                                                   .AccessToken = "local:" + token}));
        static_cast<TestClient&>(cora) = TestClient(server);
        cora.Login(token);
    };
    fetchCora("Ella");
    EXPECT_EQ(bert.Guild().MasterUserName, "Bert");
    EXPECT_EQ(bert.Guild().MemberInfos[0].MemberType, GuildMemberType::Master);
    fetchCora("Bert");
    EXPECT_EQ(cora.Refused("/guild/search", owls), GuildSearchFailed);
}

} // namespace
} // namespace inn::server
