// Two players who chat through the local server, each with the client's own chat.
#include "net/chat/ChatAPI.h"
#include "server/Server.h"
#include "tests/server/support/TestClient.h"
#include "tests/support/EngineFixture.h"
#include "wire/AccountInfo.h"

#include <gmock/gmock.h>

#include <chrono>

namespace inn {

using testing::ElementsAre;

const std::string chatServices = "/ChatServer/Implementation/Services/";

// Does what the game's chat does: keeps a poll going, insists on what it says, fetches what was said in a
// channel that it enters, and signs in anew when the server does not know it any more.
class Guest {
public:
    Guest(const server::Server& server, std::string name)
        : name(std::move(name)), api(Object::Make(this->name).Add<ChatAPI>()) {
        server::TestClient visitor(server);
        visitor.Login(this->name);
        user = std::to_string(visitor.Ask<AccountInfo>("/account/retrieve").userId);
        api.ServerUrl = server.Address();
        SignIn();
    }

    void Say(const std::string& text) {
        api.SendMessage(
            {.MessageType = "general_message",
             .MessageParameters = {{"message", text}},
             .SenderName = "Guest"},
            [](const Text&) {}, Insist);
    }
    void Enter(int channel) {
        const auto onAnswer = [this, channel](const Text&) {
            Channel = channel;
            api.GetMessageImmediately([this](const auto& news, const Text&) { Hear(news); });
        };
        api.ChangeChannel(channel, onAnswer, Insist);
    }

    std::vector<std::string> Heard;
    int SignIns = 0;
    int Channel = 0;

private:
    static FailoverActions Insist(int, const std::string&) { return FailoverActions::Retry; }

    void SignIn() {
        api.Initialize([this](int status, const std::string&) {
            if (status != 401)
                return FailoverActions::Retry;
            SignIn();
            return FailoverActions::NONE;
        });
        api.Login(
            PlatformTypes::GOOGLE, "local:" + name, user, name, LanguageType::English, "0",
            [this](const Text&) {
                ++SignIns;
                Poll();
            },
            Insist);
    }
    void Poll() {
        api.GetMessage([this](const auto& news, const Text&) {
            Hear(news);
            Poll();
        });
    }
    void Hear(const chat::LongPollingChannelMessage& news) {
        for (const auto& message : news.GeneralChannelMessages)
            Heard.push_back(message.MessageParameters.At("message").Value());
    }

    std::string name, user;
    ChatAPI& api;
};

class ChatConversation : public EngineFixture {
protected:
    ChatConversation() : EngineFixture(Play::OwnContent) {
        WaitUntil([this] { return ella.SignIns > 0 && bert.SignIns > 0; });
    }

    // Polls are answered in their own time. One that nothing ends lasts longer than this.
    void WaitUntil(const std::function<bool()>& isSo) {
        using std::chrono::steady_clock;
        for (const auto start = steady_clock::now(); !isSo(); Frame())
            if (steady_clock::now() - start > std::chrono::seconds(15))
                throw std::runtime_error("It never came.");
    }

    server::Server server;
    Guest ella{server, "ella"};
    Guest bert{server, "bert"};
};

TEST_F(ChatConversation, BringsEachMessageOnceAndInOrderOnABadLine) {
    const std::string send = chatServices + "GeneralChannelService/SendMessage";
    server.Cut(send);
    server.Refuse(send, ServerFailureType::Unknown);
    for (int i = 0; i < 3; ++i)
        server.Cut(chatServices + "LongPollingChannelService/GetMessage");
    for (const char* const text : {"a", "b", "b", "c"})
        ella.Say(text);
    for (const Guest* const guest : {&ella, &bert}) {
        WaitUntil([&] { return guest->Heard.size() >= 4; });
        EXPECT_THAT(guest->Heard, ElementsAre("a", "b", "b", "c"));
    }
}

TEST_F(ChatConversation, GoesOnInAnotherChannel) {
    ella.Enter(205);
    WaitUntil([&] { return ella.Channel == 205; });
    bert.Say("to nobody");
    bert.Enter(205);
    bert.Say("to Ella");
    WaitUntil([&] { return !ella.Heard.empty(); });
    EXPECT_THAT(ella.Heard, ElementsAre("to Ella"));
}

TEST_F(ChatConversation, BeginsAnewWhenItsSessionHasExpired) {
    server.EndSessions();
    WaitUntil([this] { return ella.SignIns == 2 && bert.SignIns == 2; });
    ella.Say("again");
    WaitUntil([this] { return !bert.Heard.empty(); });
    EXPECT_THAT(bert.Heard, ElementsAre("again"));
}

} // namespace inn
