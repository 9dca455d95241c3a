// A request is saved whole or not at all, whatever befalls the server.
#include "engine/core/Random.h"
#include "server/game/Routes.h"
#include "server/rules/Friends.h"
#include "server/rules/Mail.h"
#include "server/rules/Rewards.h"
#include "tests/server/support/LogLines.h"
#include "tests/server/support/ServerHome.h"
#include "tests/server/support/TestClient.h"
#include "tests/support/TempFolder.h"

#include <sqlite3.h>
#include <sys/prctl.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <optional>
#include <random>
#include <thread>

namespace inn::server {
namespace {

using Failure = ServerFailureType;
constexpr std::int64_t ellaId = 100'001, bertId = 100'002;

// An area of the tests' own, whose request changes two accounts and a counter.
struct Gifts {
    RawClient& client;
    Operation<int(Text)> Give{client, "/test/give"};
};
int lastRoll = 0;

int Give(Player& player, const Text& ending) {
    Accounts& accounts = player.World.Accounts;
    Pay(player.Account, CostType::Gold, 1);
    Grant(accounts.Edit(*accounts.FindByUser(bertId)), CostType::Gold, 1);
    player.World.Store.Next("gifts");
    lastRoll = SharedRandom().Next();
    Require(ending != "refuse", Failure::NotYet);
    if (ending == "throw")
        throw 7; // not even a std::exception
    return lastRoll;
}

const Routes gifts{{&Gifts::Give, &Give}};

// No file can grow or be written while this lives.
class FullDisk {
public:
    FullDisk() {
        getrlimit(RLIMIT_FSIZE, &before);
        const rlimit none{0, before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &none);
    }
    ~FullDisk() {
        setrlimit(RLIMIT_FSIZE, &before);
        std::signal(SIGXFSZ, handler);
    }

private:
    rlimit before{};
    void (*handler)(int) = std::signal(SIGXFSZ, SIG_IGN);
};

class Transactions : public testing::Test {
protected:
    Transactions() {
        Start();
        TestClient(*server).Login("bert");
        firstGold = Gold();
    }

    void Start() {
        server.emplace(ServerSettings{.Save = save.Path(), .IsAudited = true});
        ella.emplace(*server);
        ella->Login("ella");
    }
    // Ella's and Bert's.
    std::pair<std::int64_t, std::int64_t> Gold() {
        return {server->StoredAccount(ellaId).Info.gold, server->StoredAccount(bertId).Info.gold};
    }
    Failure OnFullDisk(TestClient& client, const std::string& path, const std::string& content) {
        const FullDisk full;
        return client.Refused(path, content);
    }
    // Ends the server and works on its file.
    void Tamper(const char* sql) {
        server.reset();
        sqlite3* file = nullptr;
        sqlite3_open((save.Path() / Database::FileName).c_str(), &file);
        EXPECT_EQ(sqlite3_exec(file, sql, nullptr, nullptr, nullptr), SQLITE_OK);
        sqlite3_close(file);
    }
    static std::string WhyItDoesNotStart(const ServerSettings& settings) {
        try {
            const Server second(settings);
        } catch (const std::runtime_error& error) {
            return error.what();
        }
        return "It starts.";
    }

    const LogLines log;
    const TempFolder save;
    std::optional<Server> server;
    std::optional<TestClient> ella;
    std::pair<std::int64_t, std::int64_t> firstGold;
};

TEST_F(Transactions, EveryWayOutButSuccessChangesNothingNotEvenTheLuck) {
    EXPECT_EQ(ella->Refused("/test/give", "\"refuse\""), Failure::NotYet);
    const int firstRoll = lastRoll;
    EXPECT_EQ(ella->Refused("/test/give", "\"throw\""), Failure::FatalError);
    EXPECT_EQ(OnFullDisk(*ella, "/test/give", "null"), Failure::CouchbaseLockFailed);
    EXPECT_EQ(Gold(), firstGold);
    Start();
    EXPECT_EQ(Gold(), firstGold);

    server->Cut("/test/give");
    ella->Send("/test/give");
    EXPECT_EQ(ella->Ask<int>("/test/give"), firstRoll);
    EXPECT_NE(ella->Ask<int>("/test/give"), firstRoll);
    Start();
    EXPECT_EQ(Gold(), std::pair(firstGold.first - 2, firstGold.second + 2));
    server->Transact([](World& world) { EXPECT_EQ(world.Store.Next("gifts"), 3); });
}

TEST_F(Transactions, OnAFullDiskSessionsGoOnAndCanRead) {
    TestClient otherDevice(*server); // it says word for word what has worked a moment ago
    const LoginRequestInfo login{.AccessToken = "local:ella", .LoginPlatformType = PlatformTypes::GOOGLE};
    EXPECT_EQ(OnFullDisk(otherDevice, "/auth/login", WriteJson(login)), Failure::CouchbaseLockFailed);
    EXPECT_EQ(OnFullDisk(*ella, "/account/retrieve", "null"), Failure::Default);
}

TEST_F(Transactions, LinkingReplacesTheOtherAccountOrLeavesBoth) {
    const std::string link = R"({"AccessToken":"local:bert","PlatformType":"GOOGLE"})";
    TestClient bert(*server);
    bert.Login("bert");
    EXPECT_EQ(OnFullDisk(*ella, "/account/linkaccount", link), Failure::CouchbaseLockFailed);
    EXPECT_EQ(bert.UserId(), bertId);

    ella->Value("/account/linkaccount", link);
    EXPECT_EQ(bert.Refused("/account/retrieve"), Failure::SessionExpired);
    Start();
    TestClient linked(*server);
    linked.Login("bert");
    EXPECT_EQ(linked.UserId(), ellaId);
    EXPECT_THROW(server->StoredAccount(bertId), std::runtime_error);
    EXPECT_EQ(ella->UserId(), bertId + 1) << "Her old token opens a new inn, whose id nobody has had.";
}

TEST_F(Transactions, ADamagedAccountIsKeptAndItsLoginRefused) {
    const std::string bertsLogin = R"({"AccessToken":"local:bert","LoginPlatformType":"GOOGLE"})";
    Tamper(
        R"(UPDATE documents SET json = replace(json, '"level":', '"level":"high","was":') WHERE key = '100002')");
    Start();
    TestClient bert(*server);
    EXPECT_EQ(bert.Refused("/auth/login", bertsLogin), Failure::CouchbaseReadFailed);
    EXPECT_TRUE(log.Mention("accounts/100002 can't be read: "));

    Tamper(R"(UPDATE documents SET json = replace(json, '"level":"high","was":', '"level":'))");
    Start();
    TestClient mended(*server);
    mended.Login("bert");
    EXPECT_EQ(mended.UserId(), bertId);

    Tamper(R"(UPDATE documents SET json = replace(json, '"userId":100002', '"userId":100001'))");
    Start();
    EXPECT_EQ(TestClient(*server).Refused("/auth/login", bertsLogin), Failure::CouchbaseReadFailed);
}

TEST_F(Transactions, ADamagedAccountHoldsUpNobodyElseAndItsOwnerMayBeginAnew) {
    TestClient bert(*server);
    bert.Login("bert");
    ella->Value("/guild/create", R"({"Name":"Night Owls"})");
    bert.Value("/guild/join", R"("Night Owls")");
    const auto enter = [](TestClient& client) {
        const auto info = client.Ask<AccountInfo>("/account/retrieve");
        client.Value("/infinitedungeon/enter",
                     WriteJson(InfiniteDungeonEnterInfo{
                         "MimicTower", {info.HeroInventory.begin()->second.InstanceID}, Empty, 0, 1}));
    };
    enter(bert);
    TestClient carl(*server), dora(*server);
    carl.Login("carl");
    enter(carl);
    dora.Login("dora");
    enter(dora);
    const std::int64_t carlId = carl.UserId();
    const std::string doraId = std::to_string(dora.UserId());
    server->Transact([](World& world) {
        MakeFriends(world, *world.Accounts.FindByUser(ellaId), *world.Accounts.FindByUser(bertId));
    });
    Tamper(
        R"(UPDATE documents SET json = replace(json, '"level":', '"level":"high","was":') WHERE key = '100002')");
    Start();
    const auto listed = [&] { return ella->Ask<GuildInfo>("/guild/getinfo").MemberInfos.Count(); };
    for (const char* const path : {"/infinite/status", "/friend/enquiryallfriend", "/guild/ranking",
                                   "/friend/getrecommendfriendlist", "/arena/status"})
        EXPECT_EQ(ella->Refused(path), Failure::Default) << path;
    EXPECT_EQ(ella->Refused("/infinite/selectleaderboard", R"({"Start":0,"End":50})"), Failure::Default);
    EXPECT_EQ(listed(), 1);

    // After midnight the day's climbers are paid as they come, whatever of theirs is damaged.
    server->Transact([&](World& world) { world.Store.Edit<Mailbox>(carlId).LastID = 7; });
    Tamper(
        R"(UPDATE documents SET json = replace(json, '"SeasonID":"', '"SeasonID":"before ') WHERE collection = 'tower')");
    Tamper(
        R"(UPDATE documents SET json = replace(json, '"LastID":7', '"LastID":"many"') WHERE collection = 'mailboxes')");
    Tamper((R"(UPDATE documents SET json = replace(json, '"userId":', '"userId":1') WHERE key = ')" + doraId +
            "'")
               .c_str());
    Start();
    server->EditAccount(ellaId, [](Account& account) { account.NextDay = {}; });
    EXPECT_EQ(ella->Refused("/account/retrieve"), Failure::Default);
    TestClient late(*server);
    late.Login("carl");
    EXPECT_EQ(std::ranges::count(late.Ask<List<MailInfoViewOnly>>("/mailbox/getall"),
                                 "MailType_InfiniteRankReward", &MailInfoViewOnly::MailType),
              1);
    EXPECT_TRUE(log.Mention("The old one is kept as damaged/mailboxes/" + std::to_string(carlId)));
    EXPECT_EQ(std::ranges::count_if(log.Lines,
                                    [](const std::string& line) {
                                        return line.find("accounts/100002 can't be read") != line.npos;
                                    }),
              2)
        << "once by each server";

    TestClient again(*server);
    again.Value("/account/create", R"({"AccessToken":"local:bert","PlatformType":"GOOGLE"})");
    again.Login("bert");
    EXPECT_GT(again.UserId(), bertId);
}

TEST_F(Transactions, WhatIsDamagedBesideTheAccountsKeepsNobodyOut) {
    const auto opened = [&] { // what a client asks for on its way into the inn
        for (const char* const path :
             {"/account/retrieve", "/friend/getfriendsystemdata", "/friend/enquiryallfriend",
              "/attendcheck/updateandget", "/guild/getinfo", "/honorarena/status",
              "/honorarena/getsupergrandslamrune", "/mailbox/getall", "/infinite/status"})
            EXPECT_EQ(ella->Refused(path), Failure::Default) << path;
    };
    ella->Value("/guild/create", R"({"Name":"Night Owls"})");
    ella->Value("/guildraid/gethighranking");
    ella->Value("/honorarena/enter");
    opened();
    Tamper("UPDATE documents SET json = '7' WHERE collection NOT IN ('accounts', 'owners', 'names', "
           "'counters')");
    Start();
    server->EditAccount(ellaId, [](Account& account) { account.NextDay = {}; });
    opened();
}

TEST_F(Transactions, AListOfFriendsThatCannotBeReadIsMadeAgain) {
    server->Transact([](World& world) {
        MakeFriends(world, *world.Accounts.FindByUser(ellaId), *world.Accounts.FindByUser(bertId));
    });
    Tamper(
        R"(UPDATE documents SET json = '{"Friends":7}' WHERE collection = 'friendships' AND key = '100001')");
    Start();
    const auto countFriends = [&] {
        return ella->Ask<List<AccountEnquiryResult>>("/friend/enquiryallfriend").Count();
    };
    EXPECT_EQ(countFriends(), 1);
    ella->Value("/friend/deletefriend", WriteJson(List<std::int64_t>{bertId}));
    EXPECT_EQ(countFriends(), 0);
}

TEST_F(Transactions, ASecondServerOrAnOlderOneSaysWhyItDoesNotStart) {
    using testing::IsSubstring;
    EXPECT_PRED_FORMAT2(IsSubstring, "another server is using it", WhyItDoesNotStart({.Save = save.Path()}));
    EXPECT_PRED_FORMAT2(IsSubstring, "Can't listen on", WhyItDoesNotStart({.Port = server->Port()}));
    ella->Value("/test/give");
    Tamper("PRAGMA user_version = 1000");
    EXPECT_PRED_FORMAT2(IsSubstring, "a newer server", WhyItDoesNotStart({.Save = save.Path()}));
}

TEST_F(Transactions, TheAuditFindsAHeroThatTwoAccountsShare) {
    const auto lend = [&](const Text& key, HeroInfo (*copy)(const HeroInfo&)) {
        server->Transact([&](World& world) {
            const HeroInfo& hero = world.Accounts.FindByUser(ellaId)->Info.HeroInventory.begin()->second;
            world.Accounts.Edit(*world.Accounts.FindByUser(bertId)).Info.HeroInventory.Set(key, copy(hero));
        });
        server->EditAccount(ellaId, [](Account& account) {
            ++account.Info.HeroInventory.begin()->second.HeroSkill.Edit().SkillLevel;
        });
    };
    EXPECT_NO_THROW(lend("cloned", &Clone<HeroInfo>));
    EXPECT_THROW(lend("copied", [](const HeroInfo& hero) { return hero; }), std::logic_error);
}

// A server in a process of its own, which can be killed.
struct ServerProcess {
    explicit ServerProcess(const ServerSettings& settings) {
        int ends[2];
        if (pipe(ends) != 0 || (Id = fork()) < 0)
            throw std::runtime_error("There is no process to be had.");
        if (Id == 0) {
            prctl(PR_SET_PDEATHSIG, SIGKILL);
            Guarded("The server's process", [&] {
                const Server server(settings);
                Port = server.Port();
                if (write(ends[1], &Port, sizeof Port) > 0)
                    pause();
            });
            _exit(1);
        }
        close(ends[1]);
        EXPECT_GT(read(ends[0], &Port, sizeof Port), 0);
        close(ends[0]);
    }
    ~ServerProcess() {
        kill(Id, SIGKILL);
        waitpid(Id, nullptr, 0);
    }

    pid_t Id = 0;
    int Port = 0;
};

TEST(KilledServer, HasAllThatItAcknowledgedAndNothingByHalves) {
    const LogLines quiet;
    const ServerHome home;
    const ServerSettings settings{.Save = home.Path() / "save", .Home = home.Path()};
    {
        const Server first(settings);
        TestClient(first).Login("ella");
        TestClient(first).Login("bert");
    }
    const auto gold = [&] {
        Store store(settings.Save);
        return std::pair(store.Find<Account>(ellaId)->Info.gold, store.Find<Account>(bertId)->Info.gold);
    };
    const std::int64_t firstGold = gold().first;
    std::mt19937 moments(11);
    std::int64_t given = 0;
    for (int round = 0; round < 100 && !HasFailure(); ++round) {
        std::int64_t acknowledged = given;
        {
            const ServerProcess process(settings);
            TestClient client("http://127.0.0.1:" + std::to_string(process.Port));
            client.Login("ella");
            // One at least, however busy the machine is.
            ASSERT_EQ(client.Send("/test/give").Status, 200);
            ++client.PacketIndex;
            ++acknowledged;
            const std::jthread killer([&process, moment = std::chrono::microseconds(moments() % 20'000)] {
                std::this_thread::sleep_for(moment);
                kill(process.Id, SIGKILL);
            });
            for (; client.Send("/test/give").Status == 200; ++client.PacketIndex)
                ++acknowledged;
        }
        const auto [ellas, berts] = gold();
        given = berts - firstGold;
        EXPECT_EQ(firstGold - ellas, given) << "round " << round;
        EXPECT_TRUE(given == acknowledged || given == acknowledged + 1) << given << " of " << acknowledged;
    }
    EXPECT_GT(given, 0);
}

} // namespace
} // namespace inn::server
