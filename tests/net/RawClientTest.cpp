#include "net/RawClient.h"

#include "engine/platform/DeviceClock.h"
#include "engine/platform/ManualClock.h"
#include "net/NetworkAPI.h"
#include "net/SignedToken.h"
#include "tests/net/ScriptedHttp.h"
#include "wire/Account.h"
#include "wire/Facilities.h"
#include "wire/Heroes.h"
#include "wire/Quests.h"
#include "wire/Shop.h"
#include "wire/Social.h"

#include <gmock/gmock.h>

namespace inn {

using testing::ElementsAre;
using testing::EndsWith;
using testing::IsEmpty;

class RawClientTest : public testing::Test {
protected:
    RawClientTest() {
        SetDeviceClock(&clock);
        client.RawClientProcessFailed = [this](const std::exception& e) { fatal = e.what(); };
        client.NeedLoadingIndicator += Note("raised");
        client.ReleaseLoadingIndicator += Note("released");
    }
    ~RawClientTest() override { SetDeviceClock(nullptr); }

    std::function<void()> Note(std::string what) {
        return [this, what] { heard.push_back(what); };
    }
    FailoverDelegate Answering(FailoverActions action) {
        return [this, action](ServerFailureType type) {
            heard.push_back(ToText(type));
            return action;
        };
    }
    std::string LastContent() const {
        const std::string& body = http.Last().Body;
        return body.substr(body.find(R"("Content":)") + 10);
    }

    ManualClock clock;
    ScriptedHttp http;
    FailoverActions byDefault = FailoverActions::NONE;
    RawClient client{"http://server", {}, http, [this](ServerFailureType type) {
                         heard.push_back("default " + ToText(type));
                         return byDefault;
                     }};
    NetworkAPI network{client};
    std::vector<std::string> heard;
    std::string fatal;
};

TEST_F(RawClientTest, SendsOneRequestAtATimeAndTheNextBeforeTheAnswerIsApplied) {
    network.Hero.SetHeroLock({.HeroID = 5, .IsLock = true}, [this] {
        heard.push_back("locked");
        EXPECT_EQ(http.Count(), 2);
        EXPECT_EQ(http.LastHeader("packetindex"), "1");
    });
    network.Account.IsExistUserName("Elin",
                                    [this](bool exists) { heard.push_back(exists ? "taken" : "free"); });
    network.Stamina.UpdateAndGetStamina();
    EXPECT_EQ(http.Count(), 1);
    EXPECT_EQ(http.Last().Address, "http://server/hero/lock");

    http.Reply(R"({"ReturnValue":null})");
    EXPECT_EQ(http.Last().Address, "http://server/account/isexistusername");
    http.Reply(R"({"ReturnValue":true,"Later":[]})");
    EXPECT_EQ(http.Count(), 3);
    EXPECT_THAT(heard, ElementsAre("locked", "taken"));
}

TEST_F(RawClientTest, SaysWhatItHasToSay) {
    const struct {
        std::function<void()> Ask;
        std::string Path, Content;
    } cases[] = {
        {[&] { network.SpecCrcCheck.GetKey(); }, "/speccrccheck/getkey", "null}"},
        {[&] { network.Arena.Enter(); }, "/arena/enter", "{}}"},
        {[&] { network.Intro.Battle(); }, "/intro/battle", "null}"},
        {[&] { network.Account.EnquiryAccount(7); }, "/account/enquiryaccountbyid", "7}"},
        {[&] { network.Account.EnquiryAccount("Elin"); }, "/account/enquiryaccountbyname", "\"Elin\"}"},
        {[&] { network.Inventory.RefreshInventory(InventoryType::Hero); }, "/inventory/refreshinventory",
         "\"Hero\"}"},
        {[&] { network.MailBox.Delete({4, 5}); }, "/mailbox/delete", "[4,5]}"},
        {[&] { network.Party.Remove(9); }, "/party/remove",
         R"({"InstanceID":9,"FormationSpecIndex":0,"HeroList":null,"UserDefinedName":""}})"},
    };
    for (const auto& [ask, path, content] : cases) {
        ask();
        EXPECT_EQ(http.Last().Address, "http://server" + path);
        EXPECT_EQ(LastContent(), content) << path;
        http.Refuse("Unknown");
    }
}

TEST_F(RawClientTest, BothSidesSignAfterTheLogin) {
    client.PacketIndex = 8;
    network.Auth.Login({.AccessToken = "me"}, [this](const AuthLoginToClient&) { heard.push_back("in"); });
    EXPECT_EQ(http.LastHeader("packetindex"), "0");
    http.Reply(R"({"ReturnValue":{"apikey":"secret"}})");
    EXPECT_THAT(heard, ElementsAre("raised", "released", "in"));

    network.Formation.LevelupFormation(3, [this](int cost) { heard.push_back(std::to_string(cost)); });
    EXPECT_THAT(ReadSignedToken(http.Last().Body, "secret"), EndsWith(R"("Content":3})"));
    http.Reply(MakeSignedToken(R"({"ReturnValue":250})", "secret"));
    EXPECT_EQ(heard.back(), "250");

    network.Formation.LevelupFormation(3, [this](int) { heard.push_back("never"); });
    http.Reply(MakeSignedToken(R"({"ReturnValue":0})", "another"));
    EXPECT_NE(fatal, "");
    EXPECT_NE(heard.back(), "never");
}

TEST_F(RawClientTest, TellsTheHandlerWhyARequestFailed) {
    const std::pair<HttpReply, const char*> cases[] = {
        {{.Status = 500}, "Unknown"},
        {{.Status = 400, .Headers = {{"failuretype", "NoMoney"}}}, "NoMoney"},
        {{.Status = 400, .Headers = {{"failuretype", "136"}}}, "NotYet"},
        {{.Status = 400, .Headers = {{"failuretype", "FromALaterServer"}}}, "Unknown"},
        {{.Status = 400, .Headers = {{"failuretype", "99999"}}}, "Unknown"},
    };
    for (const auto& [reply, type] : cases) {
        network.Quest.Clear({.QuestId = 1}, {}, Answering(FailoverActions::NONE));
        http.Reply(reply);
        EXPECT_EQ(heard.back(), type);
    }
    EXPECT_EQ(fatal, "");
}

TEST_F(RawClientTest, AsksAgainForALostAnswerBeforeAnybodyHears) {
    const struct {
        HttpReply Reply;
        int Repeats;
    } cases[] = {
        {{.Failure = HttpFailure::TimeOut}, 1},
        {{.Failure = HttpFailure::NoConnection}, 3},
        {{.Failure = HttpFailure::Cut, .Status = 200}, 3},
    };
    for (const auto& [reply, repeats] : cases)
        for (const bool isDead : {false, true}) {
            network.Quest.Clear(
                {.QuestId = 1}, [this](const QuestRewardInfo&) { heard.push_back("done"); },
                Answering(FailoverActions::NONE));
            const int sent = http.Count();
            const std::string body = http.Last().Body;
            for (int lost = 0; lost < repeats; ++lost) {
                http.Reply(reply);
                EXPECT_EQ(http.Last().Body, body);
            }
            EXPECT_THAT(std::exchange(heard, {}), ElementsAre("raised"));
            isDead ? http.Reply(reply) : http.Reply(R"({"ReturnValue":{}})");
            EXPECT_THAT(std::exchange(heard, {}),
                        ElementsAre("released", isDead ? "default TimeOut" : "done"));
            EXPECT_EQ(http.Count(), sent + repeats);
        }
}

TEST_F(RawClientTest, RepeatsARequestUnchangedAndLosesNone) {
    int tries = 0;
    network.Quest.Clear({.QuestId = 1}, {}, [&](ServerFailureType) {
        return ++tries < 4 ? FailoverActions::Retry : FailoverActions::NONE;
    });
    network.Quest.Clear({.QuestId = 2}, [this](const QuestRewardInfo&) { heard.push_back("done"); });
    const std::string body = http.Last().Body;
    for (int i = 1; i <= 3; ++i) {
        http.Refuse("Unknown");
        EXPECT_EQ(http.Last().Body, body);
        EXPECT_EQ(http.LastHeader("packetindex"), "0");
        EXPECT_DOUBLE_EQ(clock.RealSeconds(), i);
    }
    http.Refuse("Unknown");
    EXPECT_EQ(http.Count(), 5);
    http.Reply(R"({"ReturnValue":{}})");
    EXPECT_THAT(heard, ElementsAre("raised", "raised", "released", "released", "done"));
    EXPECT_EQ(client.PacketIndex, 1);
}

TEST_F(RawClientTest, AsksTheDefaultPolicyWhereNobodyElseKnows) {
    network.Store.CloseStore({});
    http.Refuse("NoMoney");
    network.Quest.Clear({}, {}, Answering(FailoverActions::RunDefaultFailover));
    byDefault = FailoverActions::Retry;
    http.Refuse("NoLevel");
    EXPECT_EQ(http.Count(), 3);
    EXPECT_THAT(heard, ElementsAre("raised", "released", "default NoMoney", "raised", "released", "NoLevel",
                                   "default NoLevel"));
}

TEST_F(RawClientTest, ReportsWhatItCannotDigestAndGoesOn) {
    network.Arena.Enter([] { throw std::runtime_error("a fault of the feature"); });
    network.HonorArena.Enter();
    http.Reply(R"({"ReturnValue":null})");
    EXPECT_EQ(fatal, "a fault of the feature");
    EXPECT_EQ(http.Last().Address, "http://server/honorarena/enter");
    fatal.clear();
    http.Reply("[]");
    EXPECT_NE(fatal, "");
}

TEST_F(RawClientTest, SendsNothingOnceTheSessionIsClosed) {
    network.Arena.Enter(Note("never"), Answering(FailoverActions::Retry));
    client.CloseSession();
    http.Refuse("NoLevel");
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("raised", "released"));
    network.Arena.Enter(Note("never"));
    EXPECT_EQ(http.Count(), 1);
    EXPECT_THAT(heard, IsEmpty()); // an indicator that was raised now would stay for ever
    EXPECT_EQ(fatal, "");
}

TEST(MailActionResult, IsReadAsWhatTheMailHasDone) {
    const auto results = ReadJson<List<MailActionResult>>(
        R"([{"ActionType":"IssueMoney","MailID":4,"Result":{"Count":250}},
            {"ActionType":"TextMail","MailID":5,"Result":null}])");
    EXPECT_EQ(results[0].GetResult<IssueMoneyResult>().Count, 250);
    EXPECT_TRUE(results[1].Result.IsMissing());
    EXPECT_EQ(WriteJson(results[1]), R"({"ActionType":"TextMail","MailID":5,"Result":null})");
}

} // namespace inn
