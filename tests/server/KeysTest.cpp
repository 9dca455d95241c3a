/*
 * Checks how an account moves to another login by an issued code, and how requests that work once
 * behave when they are sent again. The account's owner asks for a code, and another client sends
 * it with her user name and its own access token. A successful transfer ends the owner's session,
 * so tests that go on with her account must log in anew. Time is moved by a test clock, and lost
 * answers are staged by cutting a route.
 */
#include "server/game/World.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"
#include "wire/AccountInfo.h"
#include "wire/Social.h"

namespace inn::server {

namespace {

class KeysRoutes : public testing::Test {
protected:
    // Transfers look the account up by its user name, so it gets one here. The content is a JSON
    // string, hence the inner quotes.
    KeysRoutes() {
        ella.Login("ella");
        ella.Value("/account/changeusername", "\"Ella\"");
    }
    Text IssueCode() { return ella.Ask<DataTransferIssuedCodeInfo>("/datatransfer/issuecode").Code; }
    // The token decides who receives the account. The default is the one behind Login("other").
    static std::string Fetching(std::string_view name, const Text& code, const Text& token = "local:other") {
        return WriteJson(DataTransferRequestInfo{
            .UserName = name, .Code = code, .PlatformType = PlatformTypes::GOOGLE, .AccessToken = token});
    }

    static constexpr const char* transfer = "/datatransfer/transfer";
    TestClock clock;
    Server server;
    TestClient ella{server};
    TestClient other{server};
};

TEST_F(KeysRoutes, ACodeFetchesAnAccountOnceWithinTwoDays) {
    // No code has been issued yet, and an empty one must not match that state.
    EXPECT_EQ(other.Refused(transfer, Fetching("Ella", "")), ServerFailureType::DataTransfer_NotMatchedCode);
    const Text late = IssueCode();
    // One second past the two days.
    clock.Advance(48 * 3600 + 1);
    EXPECT_EQ(other.Refused(transfer, Fetching("Ella", late)), ServerFailureType::DataTransfer_CodeExpired);

    const Text code = IssueCode();
    // A new code replaces the old one, which now fails as wrong and no longer as expired.
    EXPECT_EQ(other.Refused(transfer, Fetching("Ella", late)),
              ServerFailureType::DataTransfer_NotMatchedCode);
    EXPECT_EQ(other.Refused(transfer, Fetching("", code)), ServerFailureType::CouchbaseReadFailed);
    other.Ask<Text>(transfer, Fetching("Ella", code));
    clock.Advance(3600);
    other.Ask<Text>(transfer, Fetching("Ella", code)); // by one who has not heard the answer
    // The repeat above worked because it came with the same token. For someone else the code is
    // spent.
    EXPECT_EQ(other.Refused(transfer, Fetching("Ella", code, "local:third")),
              ServerFailureType::DataTransfer_NotMatchedCode);
    EXPECT_EQ(ella.Refused("/account/retrieve"), ServerFailureType::SessionExpired);
    other.Login("other");
    EXPECT_EQ(other.Ask<AccountInfo>("/account/retrieve").name, "Ella");
}

TEST_F(KeysRoutes, ARefusedTransferLeavesSessionAndCodeAlone) {
    const Text code = IssueCode();
    EXPECT_EQ(other.Refused(transfer, Fetching("Ella", code, "")), ServerFailureType::EmptyAccountID);
    // Default means not refused: the session outlived the failed transfer, and the code still
    // works below.
    EXPECT_EQ(ella.Refused("/account/retrieve"), ServerFailureType::Default);
    other.Value(transfer, Fetching("Ella", code));
}

TEST_F(KeysRoutes, AGuesserNeitherKeepsTheOwnerOutNorGoesOnForEver) {
    const auto guess = [&] { return other.Refused(transfer, Fetching("Ella", "1", "local:guesser")); };
    Text code = IssueCode();
    // Twenty wrong guesses by a stranger must not lock out the holder of the right code.
    for (int guesses = 0; guesses < 20; ++guesses)
        EXPECT_EQ(guess(), ServerFailureType::DataTransfer_NotMatchedCode);
    other.Value(transfer, Fetching("Ella", code));

    ella = TestClient(server); // her old session is over
    // The transfer gave the account to "other", so this login reaches it again.
    ella.Login("other");
    code = IssueCode();
    const std::int64_t user = ella.UserId();
    // Set directly to spare a million requests. The next wrong guess makes it 1,000,000, after
    // which even the right code is refused, until a new one is issued.
    server.Transact([&](World& world) { world.WrongTransferCodes[user] = 999'999; });
    guess();
    EXPECT_EQ(other.Refused(transfer, Fetching("Ella", code, "local:third")),
              ServerFailureType::DataTransfer_CodeExpired);
    other.Value(transfer, Fetching("Ella", IssueCode(), "local:third"));
}

TEST_F(KeysRoutes, WhatWorksOnlyOnceGetsItsFirstAnswerAgain) {
    TestClient bert(server);
    bert.Login("bert");
    const std::string reset = R"({"AccessToken":"local:bert","LoginPlatformType":"GOOGLE"})";
    const struct {
        TestClient& Client;
        const char* Path;
        std::string Content;
    } cases[] = {
        {other, "/account/create", R"({"UserName":"Cora","AccessToken":"local:cora"})"},
        {other, transfer, Fetching("Ella", IssueCode())},
        {bert, "/account/resetaccount", reset}, // signed, in the session that it ends
    };
    for (const auto& [client, path, content] : cases) {
        // The first sending loses its answer. Sending the same content again must succeed,
        // although the code is spent or the session over by then.
        server.Cut(path);
        EXPECT_EQ(client.Send(path, content).Failure, HttpFailure::Cut);
        client.Value(path, content);
    }

    // The same request, meant anew, is carried out anew.
    for (int round = 0; round < 2; ++round) {
        TestClient returned(server);
        returned.Login("bert");
        // A count of 1 in the second round shows that the reset of the first round was really
        // carried out, not just answered as a repeat.
        EXPECT_EQ(returned.Ask<AccountInfo>("/account/retrieve").LoginCount, 1);
        TestClient(server).Value("/account/resetaccount", reset);
    }
}

} // namespace

} // namespace inn::server
