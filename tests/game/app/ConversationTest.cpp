// The client and the local server over real HTTP.
#include "app/NetworkEnvironment.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/log/LogContent.h"
#include "server/Server.h"
#include "tests/support/EngineFixture.h"
#include "tests/support/FaultyHttp.h"
#include "wire/Account.h"
#include "wire/Shop.h"

#include <gmock/gmock.h>

namespace inn {

using testing::ElementsAre;
using Trouble = FaultyHttp::Trouble;

// The fixture plays the host of the network itself and writes into heard, in order, both the
// answers and what the player would be shown. One list for both lets a test check their sequence.
class Conversation : public EngineFixture, protected NetworkHost {
protected:
    // The reference is bound first and the platform takes ownership in the body, so line must not
    // be deleted here. It stays usable until the engine in the base class goes, after all members
    // of this class.
    Conversation() : EngineFixture(Play::OwnContent), line(*new FaultyHttp) {
        engine.Platform().Http.reset(&line);
    }

    // Until nothing is asked any more.
    void Talk() {
        // One step passes before the first check, so a request that has been made but not yet sent
        // is not mistaken for silence.
        do
            Advance(0.1);
        while (line.Outstanding() > 0);
    }
    // This merely makes the request; session and account are set when the answer arrives during
    // Talk. Whatever is asked in between has to wait behind it.
    void SignIn() {
        network.Auth.Login({.AccessToken = "local:ella", .LoginPlatformType = PlatformTypes::DEV},
                           [this](const AuthLoginToClient& reply) {
                               network.SetSessionIndex(reply.SessionIndex);
                               network.SetAccountID(reply.AccountID);
                               heard.emplace_back("signed in");
                           });
    }
    void BeSignedIn() {
        SignIn();
        Talk();
        // The tests that begin signed in then compare heard with their own events alone.
        heard.clear();
    }
    // A question that changes nothing; each answer is noted.
    void AskFor(std::string name) {
        // The name is captured by value because the answer comes long after this call has
        // returned.
        network.Account.IsExistUserName(name, [this, name](bool) { heard.push_back(name); });
    }

    // Pushes and pops must balance, so a test that ends with a number other than 0 has left the
    // indicator on the screen or removed it too often.
    void PushLoadingIndicator() override { ++indicators; }
    void PopLoadingIndicator() override { --indicators; }
    // Returning the key with a placeholder shows two things at once: which text was chosen, and
    // whether something was filled in. A bare {0} in an expectation means that nothing was.
    std::string Message(std::string_view key) const override { return std::string(key) + " {0}"; }
    void ShowNotice(const std::string& message, Button button) override {
        heard.push_back(message + (button == Button::Restart     ? " restart"
                                   : button == Button::OpenStore ? " store"
                                                                 : ""));
    }
    void RefreshInventory(InventoryType, const InventoryRefreshResultInfo&) override {}
    void OnSessionClosed() override { heard.emplace_back("closed"); }
    void TerminateApplication(ServerFailureType) override { heard.emplace_back("end"); }
    void ExitSystemByInconsistency(std::string_view reason) override {
        // Both ways of ending leave the same word in heard; this one also logs the reason.
        DebugQuorv::LogError(reason);
        heard.emplace_back("end");
    }

    server::Server server;
    FaultyHttp& line;
    // Built from the server's address and from line, so it has to be declared after both; it is
    // also destroyed before them.
    NetworkEnvironment environment{server.Address(), {}, line, *this};
    NetworkAPI& network = environment.NetworkAPI;
    std::vector<std::string> heard;
    int indicators = 0;
};

// What waits behind the login leaves before the login's answer is applied, thus without a signature.
TEST_F(Conversation, SignsInAndIsAnsweredInOrder) {
    SignIn();
    for (const char* const name : {"a", "b", "c"}) // the first is refused once, and repeated signed
        AskFor(name);
    Talk();
    EXPECT_THAT(heard, ElementsAre("signed in", "a", "b", "c"));
}

TEST_F(Conversation, TakesAPlainAnswerToAPlainRequest) {
    SignIn();
    // Made between the login and the question, it must also be answered between them.
    network.LogError.ReportErrorBeforeLogin({}, [this](std::int64_t) { heard.emplace_back("reported"); });
    AskFor("a");
    Talk();
    EXPECT_THAT(heard, ElementsAre("signed in", "reported", "a"));
}

TEST_F(Conversation, DoesNothingTwiceHoweverOftenItIsAsked) {
    BeSignedIn();
    const char* const path = "/account/changeusername";
    // Three troubles await one request: an answer that comes too late, one that is cut off and a
    // refusal. The first two are overcome by repeating without asking the caller; the third
    // reaches the failure callback.
    line.Next = Trouble::NoPatience;
    server.Delay(path, 1);
    server.Cut(path);
    server.Refuse(path, ServerFailureType::Unknown);
    std::vector<ServerFailureType> failures;
    network.Account.ChangeUserName( // refused for a name that is taken
        "Ella", [this] { heard.emplace_back("named"); },
        [&](ServerFailureType type) {
            // Retry has the refused request sent again, which is how "named" can still follow the
            // refusal.
            failures.push_back(type);
            return FailoverActions::Retry;
        });
    AskFor("a");
    Talk();
    EXPECT_THAT(failures, ElementsAre(ServerFailureType::Unknown)); // of a lost answer it hears nothing
    // One "named" for all the attempts, and the question behind it is answered after it, not lost
    // or overtaken.
    EXPECT_THAT(heard, ElementsAre("named", "a"));
    EXPECT_EQ(indicators, 0);
}

TEST_F(Conversation, BridgesAGapAndEndsWithADeadLine) {
    BeSignedIn();
    const char* const path = "/account/isexistusername";
    // Each entry spoils one exchange in its own way: the answer is lost, the answer is late, or
    // the request never leaves.
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"cut", [&] { server.Cut(path); }},
        {"late",
         [&] {
             // Lateness takes both sides, a server that delays its answer and a client that does
             // not wait for it.
             server.Delay(path, 1);
             line.Next = Trouble::NoPatience;
         }},
        {"not sent", [&] { line.Next = Trouble::CannotSend; }},
    };
    for (const auto& [name, spoil] : cases) {
        spoil();
        AskFor("a");
        AskFor("b");
        Talk();
        // The exchange empties the record, so that each case is compared with its own answers.
        EXPECT_THAT(std::exchange(heard, {}), ElementsAre("a", "b")) << name;
    }
    // A single cut was bridged above; four in a row use up the repeats and the connection is given
    // up.
    for (int tries = 0; tries < 4; ++tries)
        server.Cut(path);
    AskFor("a");
    AskFor("b");
    Talk();
    // The same reaction as to TimeOut in the table of failures below. It comes once, although two
    // questions were waiting, and neither of them is answered.
    EXPECT_THAT(heard, ElementsAre("closed", "UI_ServerTimeOutMsg 295 restart"));
    EXPECT_EQ(indicators, 0);
    EXPECT_EQ(TakeReports().size(), 1u); // of the one that was not sent
}

TEST_F(Conversation, BelievesNothingWithAWrongSignature) {
    BeSignedIn();
    // A forged request is refused by the server, so it can be repeated and "a" still gets its
    // answer. A forged answer is not asked for again: the application ends and "b" is never noted.
    line.Next = Trouble::ForgedRequest;
    AskFor("a");
    Talk();
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("a")); // refused, and repeated
    line.Next = Trouble::ForgedAnswer;
    AskFor("b");
    Talk();
    EXPECT_THAT(heard, ElementsAre("end"));
    EXPECT_EQ(TakeReports().size(), 1u);
}

TEST_F(Conversation, HasAWayOutOfEveryFailure) {
    using enum ServerFailureType;
    using Reaction = std::vector<std::string>;
    // Beside each failure stands everything the host is told, in order. An empty list means the
    // request is dropped without a word; "closed" comes before its notice; "end" comes without
    // one.
    const std::pair<ServerFailureType, Reaction> cases[] = {
        {Dungeon_WrongParty, {}},
        {NoExplorationInfo, {}},
        {PubRequest_AlreadyRefreshed, {}},
        {AlreadyCleared, {"UI_Handle_QuestAlreadyCleared {0}"}},
        {NotYet, {"UI_Handle_QuestNotYet {0}"}},
        {FinishTimeIsNotYetCome, {"UI_Handle_QuestNotYet {0}"}},
        {TooLowGemCostToImmediatelyComplete, {"UI_Handle_QuestNotYet {0}"}},
        {CouchbaseLockFailed, {"UI_CouchBaseLockFailedErrorMsg {0}"}},
        {CashShop_CannotFreePurchase, {"UI_Handle_CashShop_CannotFreePurchase {0}"}},
        {InvalidBoostRequest_Cook, {"UI_InvalidBoostRequest {0}"}},
        {InvalidBoostRequest_Alchemy, {"UI_InvalidBoostRequest {0}"}},
        {InvalidBoostRequest_FloorReinforce, {"UI_InvalidBoostRequest {0}"}},
        {InvalidBoostRequest_ItemModify, {"UI_InvalidBoostRequest {0}"}},
        {AlreadyReceivedEventReward, {"UI_CollectEventAlreadyGetReward {0}"}},
        {AlreadyTerminatedEvent, {"UI_EventTerminated {0}"}},
        {CouchbaseReadFailed, {"closed", "UI_ServerTimeOutMsg 177 restart"}},
        {TimeOut, {"closed", "UI_ServerTimeOutMsg 295 restart"}},
        {PacketIDUnmatched, {"end"}},
        {SessionExpired, {"end"}},
        {ServerIsMaintenance, {"closed", "UI_ServerIsMaintenanceMsgFormat {0} restart"}},
        {BinaryVersionVerification, {"closed", "UI_ErrorMsgBinaryVersionVerification {0} store"}},
        {NoMoney, {"done"}}, // like all others, it is tried again
    };
    for (const auto& [type, reaction] : cases) {
        // Several cases close the session or end the application, so each starts with an
        // environment of its own.
        NetworkEnvironment fresh(server.Address(), {}, line, *this);
        // The refusal holds for one request. That is why NoMoney ends in "done": the repeat is
        // answered normally.
        server.Refuse("/maintenancestatus/getstatus2", type);
        fresh.NetworkAPI.MaintenanceStatus.GetMaintenanceEndTime(
            LanguageType::English, [this](const MaintenanceStatusInfo&) { heard.emplace_back("done"); });
        Talk();
        EXPECT_EQ(std::exchange(heard, {}), reaction) << ToText(type);
    }
    // Checked after all cases, this shows that the abandoned requests took their indicators away
    // too.
    EXPECT_EQ(indicators, 0);
}

// The notice would be gone before it is read if one of those that wait ended the application.
TEST_F(Conversation, LetsThePlayerReadWhyTheSessionIsClosed) {
    BeSignedIn();
    server.Refuse("/account/isexistusername", ServerFailureType::ServerIsMaintenance);
    AskFor("a");
    AskFor("b");
    // It has no callback, so it could show itself in heard just by a notice or an end, and neither
    // may come after the closing.
    network.Stamina.UpdateAndGetStamina();
    Talk();
    EXPECT_THAT(heard, ElementsAre("closed", "UI_ServerIsMaintenanceMsgFormat {0} restart"));
    EXPECT_EQ(indicators, 0) << "The notice lies under it.";
}

} // namespace inn
