// Two players at the chat server, over real HTTP.
#include "wire/Chat.h"
#include "server/Server.h"
#include "server/game/World.h"
#include "tests/server/support/TestClient.h"
#include "wire/AccountInfo.h"

#include <deque>

namespace inn::server {

class Chat : public testing::Test {
protected:
    // A client of the chat. Its polls wait on a connection of their own.
    class Guest {
    public:
        Guest(const Server& server, const std::string& name)
            : name(name), address(server.Address()), visitor(server) {
            visitor.Login(name);
            visitor.Ask<Text>("/account/changeusername", engine::WriteJson(name));
            user = visitor.Ask<AccountInfo>("/account/retrieve").userId;
            SignIn();
        }

        int SignIn(const std::string& accessToken) {
            return Ask("AuthService/Login", "\"GOOGLE\",\"" + accessToken + "\",\"" + std::to_string(user) +
                                                "\",\"" + name + "\",\"English\",\"0\"");
        }
        int SignIn() { return SignIn("local:" + name); }
        int Say(const std::string& text, const std::string& sender) {
            const chat::SendMessagePacket message{.MessageType = "general_message",
                                                  .MessageParameters = {{"message", text}},
                                                  .SenderName = sender};
            return Ask("GeneralChannelService/SendMessage", engine::WriteJson(message));
        }

        // Sends and waits; the status.
        int Ask(const std::string& operation, const std::string& parameters = "") {
            int status = 0;
            Send(operation, parameters, 0, [&](const HttpReply& reply) {
                status = reply.Status;
                if (status != 200)
                    return;
                Last = JsonValue::Parse(reply.Body);
                if (!token.empty())
                    ++answers;
                token = Last["UserData"]["Token"].As<Text>().Value();
            });
            while (status == 0)
                http->Poll();
            return status;
        }
        void Poll() {
            polled.clear();
            Send("LongPollingChannelService/GetMessage", "", 1,
                 [this](const HttpReply& reply) { polled = reply.Body; });
        }
        // What the poll has brought, joined by blanks.
        std::string AwaitPoll() {
            while (polled.empty())
                http->Poll();
            ++polls;
            return TextsOf(JsonValue::Parse(polled));
        }
        static std::string TextsOf(const JsonValue& answer) {
            std::string texts;
            for (const JsonValue& message : answer["ReturnValue"]["GeneralChannelMessages"].Items())
                texts += message["SenderName"].As<Text>().Value() + ":" +
                         message["MessageParameters"]["message"].As<Text>().Value() + " ";
            return texts;
        }

        JsonValue Last;
        int answers = 0;

    private:
        void Send(const std::string& operation, const std::string& parameters, int channel,
                  Http::Callback callback) {
            const Text written = token.empty() ? Text() : Text(token);
            http->Send({.Address = address + "/ChatServer/Implementation/Services/" + operation,
                        .Body = R"({"PacketIndex":)" + std::to_string(channel ? polls : answers) +
                                R"(,"IdempotentChannel":)" + std::to_string(channel) + R"(,"Token":)" +
                                engine::WriteJson(written) + R"(,"Parameters":[)" + parameters + "]}",
                        .IsLongPoll = channel == 1},
                       std::move(callback));
        }

        std::string name, address, token, polled;
        std::int64_t user = 0;
        int polls = 0;
        TestClient visitor;
        std::unique_ptr<Http> http = MakeCurlHttp();
    };

    Server server;
    Guest ella{server, "Ella"};
    Guest bert{server, "Bert"};
};

TEST_F(Chat, BringsMessagesToThosePollsThatWait) {
    ella.Poll();
    bert.Say("hello", "Bert");
    EXPECT_EQ(ella.AwaitPoll(), "Bert:hello ");
    ella.Poll();
    bert.Say("again", "TheOperator");
    EXPECT_EQ(ella.AwaitPoll(), "Bert:again ") << "Nobody speaks in another's name.";
}

TEST_F(Chat, ReleasesThePollsOfThoseWhoChangeTheChannel) {
    bert.Say("hello", "Bert");
    ella.Poll();
    EXPECT_EQ(ella.AwaitPoll(), "Bert:hello ");
    ella.Poll();
    EXPECT_EQ(ella.Ask("GeneralChannelService/ChangeChannel", "205"), 200);
    EXPECT_EQ(ella.Last["UserData"]["ChannelIndex"].As<int>(), 205);
    EXPECT_EQ(ella.AwaitPoll(), "");
    bert.Say("anybody?", "Bert");
    ella.Ask("LongPollingChannelService/GetMessageImmediately");
    EXPECT_EQ(Guest::TextsOf(ella.Last), "") << "Bert speaks in another channel.";

    ella.Ask("GeneralChannelService/ChangeChannel", "0");
    for (int overtaking = 0; overtaking < 3; ++overtaking) {
        ella.Poll();
        EXPECT_EQ(ella.AwaitPoll(), "") << "She may not know yet that she is there.";
    }
    ella.Ask("LongPollingChannelService/GetMessageImmediately");
    EXPECT_EQ(Guest::TextsOf(ella.Last), "Bert:hello Bert:anybody? ")
        << "Who comes in reads what was said before.";
}

TEST_F(Chat, ShutsTheGuildsChannelToOneWhoHasLeft) {
    const auto setGuild = [&](const char* name, int guild) {
        server.Transact([=](World& world) {
            world.Accounts.Edit(*world.Accounts.FindByName(name)).Info.guildId = guild;
        });
    };
    setGuild("Ella", 7);
    setGuild("Bert", 7);
    for (Guest* const guest : {&ella, &bert})
        guest->Ask("GeneralChannelService/ChangeToGuildChannel", "7");
    bert.Say("hello", "Bert");
    setGuild("Bert", 0);
    bert.Say("and another thing", "Bert");
    ella.Say("he is gone", "Ella");
    ella.Ask("LongPollingChannelService/GetMessageImmediately");
    EXPECT_EQ(Guest::TextsOf(ella.Last), "Bert:hello Ella:he is gone ");
    bert.Ask("LongPollingChannelService/GetMessageImmediately");
    EXPECT_EQ(Guest::TextsOf(bert.Last), "");
}

TEST_F(Chat, TakesAMessageOnceHoweverOftenItComes) {
    bert.Say("hello", "Bert");
    --bert.answers; // as if the answer had been lost
    bert.Say("hello", "Bert");
    ella.Ask("LongPollingChannelService/GetMessageImmediately");
    EXPECT_EQ(Guest::TextsOf(ella.Last), "Bert:hello ");
}

TEST_F(Chat, EndsWithTheAccountButNotWithAReplay) {
    bert.Say("hello", "Bert");
    const int next = std::exchange(bert.answers, std::numeric_limits<int>::max());
    EXPECT_EQ(bert.Say("hello", "Bert"), 400);
    bert.answers = next;
    EXPECT_EQ(bert.Say("still here", "Bert"), 200);

    TestClient(server).Value("/account/resetaccount",
                             R"({"AccessToken":"local:Bert","LoginPlatformType":"GOOGLE"})");
    EXPECT_EQ(bert.Say("gone", "Bert"), 401);
}

TEST_F(Chat, KnowsItsGuests) {
    EXPECT_EQ(ella.SignIn("local:Bert"), 403);
    const struct {
        const char* Operation;
        const char* Parameters;
        const char* Reason;
    } refused[] = {
        {"GeneralChannelService/ChangeChannel", "-1", "NoSuchChannel"},
        {"GeneralChannelService/ChangeToGuildChannel", "7", "NoSuchChannel"},
        {"GeneralChannelService/SendMessage", R"({"MessageType":"Notice"})", "NotAllowed"},
    };
    for (const auto& [operation, parameters, reason] : refused) {
        EXPECT_EQ(ella.Ask(operation, parameters), 200);
        EXPECT_EQ(ella.Last["HaltReason"].As<Text>(), reason);
    }
    server.EndSessions();
    EXPECT_EQ(bert.Say("hello", "Bert"), 401);
    EXPECT_EQ(bert.SignIn(), 200);
    EXPECT_EQ(bert.Say("hello", "Bert"), 200);
}

} // namespace inn::server
