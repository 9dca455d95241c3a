/*
 * Exercises how data tables are downloaded into the data folder, deciphered there and read in
 * place of the game's own. The usual path is a run of TableDownload, which stores the files, then
 * a sign-in, which brings the key, then PreLoadAsset, which deciphers them for LoadTableText. One
 * group of tests takes this path with a real local server. Another replaces the HTTP layer by a
 * scripted one, to hand out faulty answers one at a time. The remaining tests work on files in the
 * folder without any server.
 */
#include "app/tables/TableDownload.h"

#include "engine/platform/DataFolder.h"
#include "foundation/codes/Digest.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "net/RawClient.h"
#include "server/Server.h"
#include "tests/data/TableFixture.h"
#include "tests/net/ScriptedHttp.h"
#include "tests/server/support/ServerHome.h"

#include <gmock/gmock.h>

namespace inn {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::IsSupersetOf;
using testing::Not;

// A device between the title screen and the start of the game.
class TablesFixture : public TableFixture, protected Notices {
protected:
    // Frame by frame, to its end.
    void Run(Routine routine) {
        const RoutineHandle handle = host.Start(std::move(routine));
        // The limit of 600 frames keeps a routine that never ends from hanging the test. The
        // assertion below then fails, but it leaves just this helper, and the test goes on.
        for (int frames = 0; handle.IsRunning() && frames < 600; ++frames)
            Frame();
        ASSERT_FALSE(handle.IsRunning());
    }
    // The button alone is kept, so the tests do not depend on the wording of a notice.
    void ShowNotice(const std::string&, Button button) override { notices.push_back(button); }

    DataFolder& Folder() { return *engine.Platform().Data; }

    RoutineHost& host = Object::Make("Host").Add<RoutineHost>();
    ProgressBar& bar = Object::Make("Bar").Add<ProgressBar>();
    Label& progress = Object::Make("Progress").Add<Label>();
    std::vector<Button> notices;
    TextAssetManager tables{Folder(), *this};
};

// --- With the local server

class DownloadedTables : public TablesFixture {
protected:
    struct Home : server::ServerHome {
        Home() {
            Write("content/tables/MugSpec_Data.csv", "UniqueName\nMug\n");
            Write("content/tables/BedSpec_Data.csv", "UniqueName\nBed\n");
            // Offered like the others but not expected among the downloads: of these three tables
            // the progress counts two.
            Write("content/tables/LangSpecMug_Data.csv", "UniqueName,English\nMug,A mug\n");
        }
    };

    // The key is requested inside the answer to the login, once session and account are set. Its
    // two parts go to the table manager, which needs them before PreLoadAsset can decipher a
    // stored table.
    void SignIn() {
        network.Auth.Login({.AccessToken = "local:ella"}, [this](const AuthLoginToClient& answer) {
            network.SetSessionIndex(answer.SessionIndex);
            network.SetAccountID(answer.AccountID);
            network.SpecCrcCheck.GetKey([this](const List<Text>& key) { tables.SetKey(key[0], key[1]); });
        });
        Advance(0.2);
    }

    // Declared before the server, so the tables are written before it starts and outlive it.
    Home home;
    server::Server server{{.Home = home.Path()}};
    RawClient client{server.Address(), {}, *engine.Platform().Http, [](ServerFailureType) {
                         return FailoverActions::NONE;
                     }};
    NetworkAPI network{client};
    TableDownload download{tables, network, server.Address(), *this};
};

TEST_F(DownloadedTables, AreFetchedOnceAndReadInPlaceOfTheGamesOwn) {
    // The texts differ from the server's, so what is read later shows which of the two sources was
    // used.
    Write("MugSpec_Data", "UniqueName\nOld mug\n");
    Write("LangSpecMug_Data", "UniqueName,English\nMug,Our mug\n");
    // Even the game's own copy, written just above, is not given out before PreLoadAsset has run.
    EXPECT_THROW(LoadTableText("MugSpec_Data"), std::runtime_error) << "Not deciphered yet.";

    Run(download.Run(bar, progress));
    EXPECT_TRUE(download.IsDone());
    EXPECT_EQ(progress.Text, "2/2");
    EXPECT_FALSE(bar.Owner().IsActive());

    SignIn();
    Run(tables.PreLoadAsset());
    EXPECT_EQ(tables.LoadCurrentCount, 2);
    EXPECT_EQ(*LoadTableText("MugSpec_Data"), "UniqueName\nMug\n");
    // This table was not downloaded, so the game's own text remains in force.
    EXPECT_THAT(*LoadTableText("LangSpecMug_Data"), HasSubstr("Our mug"));
    // It is neither stored nor among the game's own tables, and reading it throws instead of
    // returning an empty text.
    EXPECT_THROW(LoadTableText("ChairSpec_Data"), std::runtime_error);
    EXPECT_THAT(notices, IsEmpty());

    // A marker: had the second run fetched anything, it would have written its count over this
    // text.
    progress.Text = "nothing new";
    Run(download.Run(bar, progress));
    EXPECT_TRUE(download.IsDone());
    EXPECT_EQ(progress.Text, "nothing new");
}

TEST_F(DownloadedTables, OneThatCannotBeDecipheredIsFetchedAgain) {
    Run(download.Run(bar, progress));
    Folder().Write("inn_tables/MugSpec_Data.asset", "damaged");
    SignIn();
    // Drops the lines written so far, so the check below sees those of PreLoadAsset alone.
    TakeLog();
    Run(tables.PreLoadAsset());
    // Loading stops short of its target, which tells a caller that not every table could be used.
    EXPECT_LT(tables.LoadCurrentCount, tables.LoadTargetCount);
    EXPECT_THAT(notices, ElementsAre(Button::Restart));
    EXPECT_THAT(TakeLog(), ElementsAre("Error The table MugSpec_Data cannot be deciphered and is removed."));

    Run(download.Run(bar, progress));
    // The removed table is fetched again and the intact one is not, hence one of one.
    EXPECT_EQ(progress.Text, "1/1");
    SignIn();
    Run(tables.PreLoadAsset());
    EXPECT_EQ(*LoadTableText("MugSpec_Data"), "UniqueName\nMug\n");
}

// --- With a server whose answers go wrong

class TableDownloadFaults : public TablesFixture {
protected:
    // The server names the tables and answers to the request for each.
    void Download(std::string_view names, const std::vector<HttpReply>& answers) {
        // The first reply answers the request for the list, and each further one a single table.
        // Since exactly one request may be outstanding before each answer, this also checks that
        // tables are fetched one after another. At the end the routine must have finished with
        // nothing left unanswered.
        const RoutineHandle routine = host.Start(download.Run(bar, progress));
        http.Reply(ResponsePacket(names));
        Frame();
        for (const HttpReply& answer : answers) {
            ASSERT_EQ(http.Outstanding(), 1);
            http.Reply(answer);
            Frame();
        }
        EXPECT_FALSE(routine.IsRunning());
        EXPECT_EQ(http.Outstanding(), 0);
    }

    // The platform owns the scripted object after the move; the reference is taken before it and
    // stays valid because the object itself does not move.
    static ScriptedHttp& InPlaceOf(std::unique_ptr<Http>& real) {
        auto scripted = std::make_unique<ScriptedHttp>();
        ScriptedHttp& http = *scripted;
        real = std::move(scripted);
        return http;
    }

    // Has to come before client, which is built on it.
    ScriptedHttp& http = InPlaceOf(engine.Platform().Http);
    RawClient client{"", {}, http, [](ServerFailureType) { return FailoverActions::NONE; }};
    NetworkAPI network{client};
    TableDownload download{tables, network, "127.0.0.1", *this};
};

TEST_F(TableDownloadFaults, OnlyWholeTablesAreKept) {
    // The cut answer carries status 200, so the status alone cannot decide whether a table is
    // whole. The last one arrived properly but is empty.
    const HttpReply faults[] = {
        {.Status = 404, .Body = "Not found"},
        {.Status = 500, .Body = "Out of order"},
        {.Failure = HttpFailure::Cut, .Status = 200, .Body = "Half a ta"},
        {.Status = 200, .Body = ""},
    };
    for (const HttpReply& fault : faults) {
        Download(R"(["MugSpec_Data"])", {fault});
        EXPECT_FALSE(download.IsDone());
        EXPECT_THAT(Folder().List("inn_tables"), Not(Contains("MugSpec_Data.asset")));
        EXPECT_THAT(std::exchange(notices, {}), ElementsAre(Button::Restart));
    }
    Download(R"(["MugSpec_Data"])", {{.Status = 200, .Body = "table"}});
    EXPECT_TRUE(download.IsDone());

    // An older one serves until the next start.
    Download(R"(["MugSpec_Data"])", {faults[0]});
    // The fetch has failed with 404, yet a stored copy counts as done: it is neither deleted nor
    // replaced, and no notice appears.
    EXPECT_TRUE(download.IsDone());
    EXPECT_EQ(Folder().Read("inn_tables/MugSpec_Data.asset"), "table");
    EXPECT_THAT(notices, IsEmpty());
}

// Without a list there is nothing to fetch, so the routine ends within a frame of the refusal and
// leaves the download undone.
TEST_F(TableDownloadFaults, ARefusedListIsNotWaitedFor) {
    const RoutineHandle routine = host.Start(download.Run(bar, progress));
    http.Refuse("CouchbaseLockFailed");
    Frame();
    EXPECT_FALSE(routine.IsRunning());
    EXPECT_FALSE(download.IsDone());
}

TEST_F(TableDownloadFaults, AServerThatIsGoneIsAskedOnce) {
    // Two tables are named and one answer is given. A request for the second after the time-out
    // would be found outstanding at the end of Download.
    Download(R"(["MugSpec_Data", "BedSpec_Data"])", {{.Failure = HttpFailure::TimeOut}});
    EXPECT_FALSE(download.IsDone());
}

TEST_F(TableDownloadFaults, OnlyPlainNamesBecomeFiles) {
    // Seven names and a single answer: six are passed over without a request. They hold a path
    // separator, are ".." or empty, or, like "Mug&x=1", would add a parameter to the address. In
    // the raw string, a\\b is JSON for a name with one backslash.
    Download(R"(["../accounts", "a/b", "a\\b", "..", "", "Mug&x=1", "MugSpec_Data"])",
             {{.Status = 200, .Body = "table"}});
    EXPECT_TRUE(http.Last().Address.ends_with("/speccrccheck/getfile?AssetName=MugSpec_Data"));
    EXPECT_TRUE(download.IsDone());
}

TEST_F(TablesFixture, LeaveThePlayersOwnFilesAlone) {
    const std::vector<std::string> own{"Thesis.asset", "notes.txt"};
    for (const std::string& file : own)
        Folder().Write(file, "mine");
    Folder().Write("tables/Thesis.asset", "mine");
    const std::string hats = "HatSpec_Data.asset"; // tables once lay in either place
    for (const char* const folder : {"", "tables/", "inn_tables/"})
        Folder().Write(folder + hats, "hats");
    // The tidying happens in the constructor, and the fixture's own manager was made before these
    // files existed; hence a second one.
    const TextAssetManager restarted(Folder(), *this);
    EXPECT_THAT(Folder().List(), IsSupersetOf(own));
    EXPECT_EQ(Folder().Read("tables/Thesis.asset"), "mine");
    // Copies of a known table in the two former places are removed, while the one in inn_tables
    // stays. Thesis.asset shows that the ending alone does not condemn a file.
    EXPECT_FALSE(Folder().Exists(hats) || Folder().Exists("tables/" + hats));
    EXPECT_TRUE(restarted.IsStored("HatSpec_Data"));
}

TEST_F(TablesFixture, WhatIsNeverReadIsNotDecipheredInAnyLetterCase) {
    // No key has been set and the content is no cipher, so an attempt to decipher it would bring a
    // notice. The table is passed over and still counts as loaded.
    Folder().Write("inn_tables/couponspec_REWARD.asset", "no cipher");
    Run(tables.PreLoadAsset());
    EXPECT_EQ(tables.LoadCurrentCount, 1);
    EXPECT_TRUE(notices.empty());
}

// The server compares them with its own.
TEST_F(TablesFixture, DigestsCoverWhatTheServerReplaces) {
    Folder().Write("inn_tables/MugSpec_Data.asset", "mug");
    Folder().Write("inn_tables/BedSpec_Data.asset", "bedroom");
    Folder().Write("inn_tables/CouponSpec_Reward.asset", "coupon");
    Folder().Write("local_setting.dat", "{}");
    const SpecCrcDataInfo info = tables.Digests();
    // The coupon table and the settings file are left out, which leaves Mug and Bed.
    EXPECT_EQ(info.SpecCrcMap.Count(), 2);
    EXPECT_EQ(info.SpecCrcMap.At("MugSpec_Data").MD5Value, MD5Text("mug"));
    // 3 bytes of "mug" and 7 of "bedroom"; the 6 of "coupon" are not included.
    EXPECT_EQ(info.TotalSize, 10);
    // The overall digest is taken over the digests' texts joined in order of name, Bed before Mug,
    // though Mug was written first.
    EXPECT_EQ(info.MD5Value, MD5Text(MD5Text("bedroom") + MD5Text("mug")));
}

} // namespace inn
