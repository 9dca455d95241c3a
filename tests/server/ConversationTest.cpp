// The client and the local server over real HTTP.
#include "app/NetworkEnvironment.h"

#include "engine/platform/DeviceClock.h"
#include "engine/platform/ManualClock.h"
#include "engine/platform/http/CurlHttp.h"
#include "server/Server.h"
#include "wire/Account.h"

#include <gmock/gmock.h>

namespace inn {

using testing::ElementsAre;
using testing::IsEmpty;

class Conversation : public testing::Test, protected NetworkHost {
protected:
    Conversation() { SetDeviceClock(&clock); }
    ~Conversation() override { SetDeviceClock(nullptr); }

    // Until nothing is asked any more.
    void Talk() {
        while (http->Outstanding() > 0) {
            http->AwaitAnswers();
            http->Poll();
        }
    }
    void Login() {
        network.Auth.Login({.AccessToken = "local:ella", .LoginPlatformType = PlatformTypes::DEV},
                           [this](const AuthLoginToClient& reply) {
                               network.SetSessionIndex(reply.SessionIndex);
                               network.SetAccountID(reply.AccountID);
                           });
        Talk();
    }
    // A question that changes nothing; each answer is noted.
    void AskFor(std::string name) {
        network.Account.IsExistUserName(name, [this, name](bool) { heard.push_back(name); });
    }

    void PushLoadingIndicator() override {}
    void PopLoadingIndicator() override {}
    std::string Message(std::string_view key) const override { return std::string(key); }
    void ShowNotice(const std::string& message, Button) override { heard.push_back(message); }
    void RefreshInventory(InventoryType, const InventoryRefreshResultInfo&) override {}
    void OnSessionClosed() override {}
    void TerminateApplication() override { heard.push_back("end"); }

    ManualClock clock;
    server::Server server;
    std::unique_ptr<Http> http = MakeCurlHttp();
    NetworkEnvironment environment{server.Address(), {}, *http, *this};
    NetworkAPI& network = environment.NetworkAPI;
    std::vector<std::string> heard;
};

TEST_F(Conversation, SignsInAndIsAnsweredInOrder) {
    // The second leaves before the login's answer is applied, so it is refused once and repeated signed.
    network.Auth.Login({.AccessToken = "local:ella"}, [this](const AuthLoginToClient& reply) {
        network.SetSessionIndex(reply.SessionIndex);
        network.SetAccountID(reply.AccountID);
        heard.push_back("login");
    });
    for (const char* const name : {"a", "b", "c"})
        AskFor(name);
    Talk();
    EXPECT_THAT(heard, ElementsAre("login", "a", "b", "c"));
}

TEST_F(Conversation, LosesNothingOnABadLine) {
    Login();
    server.Refuse("/account/isexistusername", ServerFailureType::Unknown);
    server.Refuse("/account/isexistusername", ServerFailureType::NotYet);
    for (const char* const name : {"a", "b", "c"})
        AskFor(name);
    Talk();
    EXPECT_THAT(heard, ElementsAre("UI_Handle_QuestNotYet", "b", "c")); // a was repeated, then given up
}

TEST_F(Conversation, TellsWhenNobodyAnswers) {
    Login();
    server.Cut("/account/isexistusername");
    AskFor("a");
    AskFor("b");
    Talk();
    EXPECT_THAT(heard, ElementsAre("UI_ServerTimeOutMsg", "b"));
}

} // namespace inn
