#include "net/chat/ChatAPI.h"

#include "engine/records/JsonValue.h"
#include "tests/net/ScriptedHttp.h"
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

namespace inn {

using chat::LongPollingChannelMessage;
using testing::ElementsAre;
using testing::EndsWith;

class ChatAPITest : public EngineFixture {
protected:
    ChatAPITest() : http(*new ScriptedHttp) {
        engine.Platform().Http.reset(&http);
        api = Ref<ChatAPI>(&Object::Make("Chat").Add<ChatAPI>());
        api->ServerUrl = "127.0.0.1:1";
        Begin();
    }

    void Begin() {
        api->Initialize([this](int status, const std::string&) { return onFailure(status); });
    }
    void Login() {
        api->Login(PlatformTypes::DEV, "game token", "17", "Elin", LanguageType::English, "0", Note("login"),
                   {});
    }
    void Send(const char* type, chat::FailoverDelegate failOver = {}) {
        api->SendMessage({.MessageType = type, .MessageParameters = {}}, Note(type), std::move(failOver));
    }
    // With the token that the server has given, a logged-in client.
    void Enter() {
        Login();
        http.Reply(
            R"({"ReturnValue":null,"HaltReason":null,"UserData":{"Token":"t1","DisplayName":"Elin"}})");
    }
    ChatAPI::CallbackDelegate Note(std::string what) {
        return [this, what](const Text& halt) {
            heard.push_back(what + (halt.IsMissing() ? "" : " " + halt.Value()));
        };
    }
    std::string Head() const { return http.Last().Body.substr(0, http.Last().Body.find(",\"Parameters")); }

    ScriptedHttp& http;
    Ref<ChatAPI> api;
    std::function<FailoverActions(int)> onFailure = [](int) { return FailoverActions::NONE; };
    std::vector<std::string> heard;
    const std::string done = R"({"ReturnValue":null,"HaltReason":null,"UserData":null})";
};

TEST_F(ChatAPITest, CarriesTheSessionsTokenAndCountsWithIt) {
    Login();
    EXPECT_EQ(http.Last().Address, "http://127.0.0.1:1/ChatServer/Implementation/Services/AuthService/Login");
    EXPECT_EQ(http.Last().Body, R"({"PacketIndex":0,"IdempotentChannel":0,"Token":null,)"
                                R"("Parameters":["DEV","game token","17","Elin","English","0"]})");
    http.Reply(R"({"HaltReason":null,"UserData":{"Token":"t1","DisplayName":"Elin","ChannelIndex":3}})");
    EXPECT_EQ(api->UserData()->DisplayName, "Elin");

    Send("a");
    EXPECT_EQ(Head(), R"({"PacketIndex":0,"IdempotentChannel":0,"Token":"t1")");
    http.Reply(R"({"HaltReason":"NotJoinedChannel","UserData":{"Token":"t2"}})");
    Send("b");
    EXPECT_EQ(Head(), R"({"PacketIndex":1,"IdempotentChannel":0,"Token":"t2")");
    EXPECT_EQ(api->UserData()->DisplayName, "Elin");
    EXPECT_THAT(heard, ElementsAre("login", "a NotJoinedChannel"));
}

TEST_F(ChatAPITest, AWaitingPollHoldsUpNoMessage) {
    Enter();
    api->GetMessage([this](const LongPollingChannelMessage& news, const Text&) {
        heard.push_back(news.GeneralChannelMessages[0].SenderName);
    });
    EXPECT_TRUE(http.Last().IsLongPoll);
    EXPECT_EQ(Head(), R"({"PacketIndex":0,"IdempotentChannel":1,"Token":"t1")");
    Send("a");
    EXPECT_THAT(http.Last().Address, EndsWith("/SendMessage"));
    http.Reply(R"({"ReturnValue":{"GeneralChannelMessages":[{"SenderName":"Mira"}]}})");
    EXPECT_EQ(heard.back(), "Mira");
}

TEST_F(ChatAPITest, RepeatsAfterASecondWhileFramesGoOn) {
    Enter();
    Send("a", [](int, const std::string&) { return FailoverActions::Retry; });
    Send("b");
    const std::string body = http.Last().Body;
    const int before = http.Count();
    for (const std::string& unusable : {std::string("{"), std::string("[]")}) {
        http.Reply(unusable);
        Advance(0.9);
        EXPECT_EQ(http.Outstanding(), 0);
        Advance(0.2);
        EXPECT_EQ(http.Last().Body, body);
    }
    EXPECT_EQ(http.Count(), before + 2);
    http.Reply(done);
    http.Reply(done);
    EXPECT_THAT(heard, ElementsAre("login", "a", "b"));
}

TEST_F(ChatAPITest, ACallbacksFaultDoesNotTouchTheQueue) {
    Enter();
    onFailure = [](int) { return FailoverActions::Retry; };
    api->ChangeChannel(3, [](const Text&) { throw std::runtime_error("a fault of the feature"); }, {});
    Send("a");
    http.Reply(done);
    const int sent = http.Count();
    Advance(2);
    EXPECT_EQ(http.Count(), sent);
    http.Reply(done);
    EXPECT_EQ(heard.back(), "a");
    EXPECT_EQ(TakeReports().size(), 1u);
}

TEST_F(ChatAPITest, ANewLoginAbandonsWhatTheOldSessionHadBegun) {
    Enter();
    const auto insist = [](int, const std::string&) { return FailoverActions::Retry; };
    Send("a", insist);
    http.Refuse("", 401); // to be repeated in a second
    Send("b", insist);
    api->GetMessage([](const LongPollingChannelMessage&, const Text&) {});
    onFailure = [this](int) {
        Begin();
        Login();
        return FailoverActions::Retry; // about the poll, which is gone, not about the login
    };
    const int before = http.Count();
    http.Refuse("", 401);
    Advance(3);
    EXPECT_EQ(http.Count(), before + 1);
    EXPECT_EQ(Head(), R"({"PacketIndex":0,"IdempotentChannel":0,"Token":null)");
    http.Reply(done);
    EXPECT_EQ(http.Outstanding(), 0);
    EXPECT_THAT(heard, ElementsAre("login", "login"));
}

} // namespace inn
