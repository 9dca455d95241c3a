// What holds for every request, whatever it asks for.
#include "engine/platform/ManualClock.h"
#include "engine/program/FastRun.h"
#include "foundation/codes/AESManager.h"
#include "foundation/codes/Digest.h"
#include "tests/server/support/LogLines.h"
#include "tests/server/support/ServerHome.h"
#include "tests/server/support/TestClient.h"
#include "tests/support/TempFolder.h"
#include "wire/AccountInfo.h"

namespace inn::server {

class Requests : public testing::Test {
protected:
    void SetUp() override { ella.Login("ella"); }
    std::string NameOfElla() { return ella.Ask<AccountInfo>("/account/retrieve").name; }

    Server server;
    TestClient ella{server};
};

TEST_F(Requests, AreRefusedWithAReason) {
    EXPECT_EQ(ella.Refused("/nobody/has/built/this"), ServerFailureType::NotYet);
    EXPECT_EQ(ella.Refused("/account/changeusername", "{}"), ServerFailureType::Packet_WrongPacket);

    TestClient stranger(server);
    EXPECT_EQ(stranger.Refused("/account/retrieve"), ServerFailureType::Unknown)
        << "It was sent before the login.";
    stranger.AccountId = ella.AccountId;
    stranger.SessionIndex = ella.SessionIndex;
    EXPECT_EQ(stranger.Refused("/account/retrieve"), ServerFailureType::AccountValidationError);
    stranger.Key = "guessed";
    EXPECT_EQ(stranger.Refused("/account/retrieve"), ServerFailureType::AccountValidationError);

    server.EndSessions();
    EXPECT_EQ(ella.Refused("/account/retrieve"), ServerFailureType::TimeOut) << "It leads back to the title.";
}

TEST_F(Requests, AreAnsweredOnceHoweverOftenTheyCome) {
    server.Cut("/account/changeusername");
    EXPECT_EQ(ella.Send("/account/changeusername", "\"Ella\"").Failure, HttpFailure::Cut);
    EXPECT_EQ(ella.Send("/account/changeusername", "\"Ella\"").Status, 200)
        << "A second time, the name would be taken.";
    // The client has given that request up: the next one bears the same number.
    EXPECT_TRUE(ella.Ask<bool>("/account/isexistusername", "\"Ella\""));
    EXPECT_EQ(NameOfElla(), "Ella");
    // One that was on its way for so long.
    ella.PacketIndex -= 2;
    EXPECT_EQ(ella.Refused("/account/isexistusername", "\"Late\""),
              ServerFailureType::Packet_AlreadyProcessed);
}

TEST_F(Requests, ReplayedWithAnotherNumberLeaveTheSessionAlone) {
    ella.Value("/account/updatemidnightpush", "true");
    const int next = ella.PacketIndex;
    for (const int forged : {std::numeric_limits<int>::max(), next + 1}) {
        ella.PacketIndex = forged;
        EXPECT_EQ(ella.Refused("/account/updatemidnightpush", "true"), ServerFailureType::PacketIDUnmatched);
    }
    ella.PacketIndex = next;
    // The client counts public answers too.
    for (int count = 0; count < 3; ++count)
        ella.Value("/compatibleversion/getversionsinfo");
    EXPECT_FALSE(NameOfElla().empty());
}

TEST_F(Requests, NameOnlyMembersOfEnumerations) {
    TestClient stranger(server);
    EXPECT_EQ(stranger.Refused("/auth/login", R"({"AccessToken":"local:x","LoginPlatformType":-5})"),
              ServerFailureType::Packet_WrongPacket);
    EXPECT_EQ(ella.Refused("/stamina/refillstamina", "3"), ServerFailureType::Packet_WrongPacket);
}

TEST_F(Requests, CannotForgeLinesOfTheLog) {
    const LogLines log;
    ella.Value("/log/error", R"({"Message":"one\nerror: two\r\u001b"})");
    ella.Refused("/no%1Berror:%20path");
    ASSERT_EQ(log.Lines.size(), 2u);
    EXPECT_TRUE(log.Lines[0].ends_with(R"(one\nerror: two\x0d\x1b)")) << log.Lines[0];
    EXPECT_NE(log.Lines[1].find(R"(/no\x1berror: path)"), std::string::npos) << log.Lines[1];
}

TEST_F(Requests, RefusedOnceByATestAreAnsweredWhenTheyComeAgain) {
    server.Refuse("/account/changeusername", ServerFailureType::TimeOut);
    EXPECT_EQ(ella.Refused("/account/changeusername", "\"Ella\""), ServerFailureType::TimeOut);
    EXPECT_NE(NameOfElla(), "Ella");
    ella.Ask<Text>("/account/changeusername", "\"Ella\"");
    EXPECT_EQ(NameOfElla(), "Ella");
}

TEST_F(Requests, OfAReplacedSessionAreSentAgainOrEnd) {
    TestClient old = TestClient(server);
    old.Key = ella.Key;
    old.AccountId = ella.AccountId;
    old.SessionIndex = ella.SessionIndex;
    old.PacketIndex = ella.PacketIndex;
    ella.Login("ella"); // signed with the old key, like its answer
    EXPECT_EQ(old.Refused("/account/retrieve"), ServerFailureType::Unknown);
    EXPECT_EQ(old.Refused("/account/retrieve"), ServerFailureType::SessionExpired);
    EXPECT_FALSE(NameOfElla().empty());
}

TEST_F(Requests, SurviveGarbage) {
    TestClient stranger(server);
    const std::string deep = R"({"Content":)" + std::string(5000, '[') + std::string(5000, ']') + "}";
    for (const std::string& body :
         {std::string(), std::string("{"), std::string(100, '\0'), std::string("\"\xFF\xFE"), deep,
          std::string(R"({"Content":{"SpecCrcMap":[]}})")})
        EXPECT_EQ(stranger.Post("/speccrccheck/getdifffiles", body).Status, 400) << body.substr(0, 40);
    EXPECT_EQ(stranger.Post("/auth/login", std::string(2 << 20, ' ')).Status, 413);
    EXPECT_EQ(stranger.Post("/" + std::string(5000, 'x'), "{}").Status, 414);
    EXPECT_EQ(stranger.Post("/auth/login", "{}", {{"Transfer-Encoding", "chunked"}}).Status, 411);
    EXPECT_EQ(stranger.Post("/auth/login", "{}", {{"Content-Encoding", "gzip"}}).Status, 415);
    EXPECT_FALSE(NameOfElla().empty());
}

TEST(Clocks, FollowAClientThatDoesNotWaitForItsOwn) {
    engine::ManualClock clock;
    const Server server({.Clock = &clock});
    const auto http = engine::MakeCurlHttp();
    const std::int64_t start = clock.UniversalTicks();
    // Requests may overtake each other.
    for (const auto& [told, shown] : {std::pair(500, 500), std::pair(300, 500)}) {
        http->Send({.Address = server.Address(),
                    .Headers = {{std::string(engine::clockHeader), std::to_string(start + told)}}},
                   [](const HttpReply&) {});
        http->AwaitAnswers();
        EXPECT_EQ(clock.UniversalTicks(), start + shown);
    }
}

TEST(Tables, AreDownloadedWhereTheyDiffer) {
    const engine::TempFolder save;
    const ServerHome home;
    home.Write("content/tables/HeroSpec_Data.txt", "Id,Name\n1,Ella\n");
    home.Write("content/tables/LangSpecTip_Data.txt", "Id\n"); // texts are always the client's own

    SpecCrcDataInfo stored;
    for (const bool isFirstStart : {true, false}) {
        Server server({.Save = save.Path(), .Home = home.Path()});
        TestClient visitor(server);
        EXPECT_LT(visitor.Ask<MaintenanceStatusInfo>("/maintenancestatus/getstatus2", "0").EndTime,
                  UTCDateTime::Now());
        const auto versions = visitor.Ask<Map<std::int64_t, Text>>("/compatibleversion/getversionsinfo");
        EXPECT_TRUE(versions.Contains(2973560423));
        const auto names = visitor.Ask<List<Text>>("/speccrccheck/getdifffiles", engine::WriteJson(stored));
        if (!isFirstStart) {
            EXPECT_TRUE(names.IsEmpty());
            break;
        }
        ASSERT_EQ(names, List<Text>{"HeroSpec_Data"});
        const std::string bytes = visitor.Get("/speccrccheck/getfile?AssetName=HeroSpec_Data").Body;
        EXPECT_EQ(visitor.Get("/speccrccheck/getfile?AssetName=../accounts").Status, 404);
        stored.SpecCrcMap.Set("HeroSpec_Data", {.MD5Value = MD5Text(bytes), .FileSize = std::ssize(bytes)});

        visitor.Login("ella");
        const auto key = visitor.Ask<List<Text>>("/speccrccheck/getkey");
        ASSERT_EQ(key.Count(), 2);
        EXPECT_EQ(AESManager::Decrypt(bytes, key[0].Value(), key[1].Value()), "Id,Name\n1,Ella\n");
    }
}

} // namespace inn::server
