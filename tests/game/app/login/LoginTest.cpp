#include "app/login/LoginProcedure.h"

#include "app/login/AccountAPIs.h"
#include "app/login/LocalAccountAPI.h"
#include "app/platform/AnalyticsInit.h"
#include "data/texts/ConstString.h"
#include "server/game/World.h"
#include "tests/foundation/LogLines.h"
#include "tests/game/app/login/LoginFixture.h"

#include <gmock/gmock.h>

namespace inn {

using testing::Each;
using testing::HasSubstr;
using testing::Not;

class Login : public LoginFixture {};

constexpr const char* tokenFile = "accesstoken_dev.dat";

TEST_F(Login, AGuestFindsTheSameInnAgain) {
    SignInAsGuest();
    EXPECT_TRUE(hasStarted);
    EXPECT_EQ(StoredLoginType(), LoginType::Local);
    const Text id = Account().PrivateID;
    StartAgain();
    TouchTitle(); // nothing is asked any more
    Talk();
    EXPECT_TRUE(hasStarted);
    EXPECT_EQ(Account().PrivateID, id);
    EXPECT_EQ(engine.Platform().Data->Read(tokenFile), Account().AccessToken.Value() + "\n");
}

TEST_F(Login, ANewAccountMayHaveANameAtOnce) {
    const auto open = [](const char* token, const char* name) {
        AccountAPIs::CreateAccount(token, name, PlatformTypes::GOOGLE, LoginAttempt::Begin());
    };
    open("local:1", "two words");
    Talk();
    EXPECT_EQ(Message(), ConstString.UI_UserNameNotVerified);
    EXPECT_FALSE(hasStarted);
    open("local:1", "Ella");
    Talk();
    EXPECT_TRUE(hasStarted);
    EXPECT_EQ(Account().UserName(), "Ella");
    EXPECT_EQ(Stack().Count(), 0);
}

TEST_F(Login, APlayerWithAnAccountFindsItWithItsSignIn) {
    TouchTitle();
    TapAndTalk("SocialButton");
    EXPECT_TRUE(hasStarted);
    EXPECT_EQ(StoredLoginType(), LoginType::Google);
    const Text id = Account().PrivateID;
    EXPECT_THAT(id.Value(), Not(HasSubstr("local")));
    StartAgain();
    TouchTitle();
    Talk();
    EXPECT_TRUE(hasStarted);
    EXPECT_EQ(Account().PrivateID, id);
}

// The token is the account's only key.
TEST_F(Login, KeepsItsSecrets) {
    TestLog log;
    SignInAsGuest();
    const std::string token = Account().AccessToken;
    const std::string key = Account().APIKey;
    server.Refuse("/auth/login", ServerFailureType::CouchbaseLockFailed);
    StartAgain();
    TouchTitle();
    Talk();
    ASSERT_GT(token.size(), 30u);
    const auto lines = log.Take();
    EXPECT_FALSE(lines.empty());
    EXPECT_THAT(lines, Each(Not(HasSubstr(token.substr(token.find(':') + 1)))));
    EXPECT_THAT(lines, Each(Not(HasSubstr(key))));
}

class GuestToken : public EngineFixture {
protected:
    GuestToken() : EngineFixture(Play::OwnContent) {}
};

TEST_F(GuestToken, IsMadeOnceForItsOwnersEyes) {
    engine.Platform().Data = MakeDiskFolder(Content.Path());
    DataFolder& files = *engine.Platform().Data;
    const std::string token = LocalAccountAPI::GenAccessToken();
    using std::filesystem::perms;
    EXPECT_EQ(std::filesystem::status(Content.Path() / tokenFile).permissions(),
              perms::owner_read | perms::owner_write);
    const std::string other = "local:" + std::string(32, '7'); // brought from another device
    const std::pair<std::string, std::string> cases[] = {
        {"", token},
        {" \n" + other, token},
        {" " + other + " \r\nmore", other},
        {token.substr(0, 20), token},
        {std::string(38, '\0'), token}, // damaged
    };
    for (const auto& [kept, read] : cases) {
        files.Write(tokenFile, kept);
        EXPECT_EQ(LocalAccountAPI::GenAccessToken(), read) << kept;
    }
}

class Refusing : public LocalSignIn {
public:
    void Authenticate(std::function<void(bool success)> answer) override { answer(false); }
};
class Nameless : public LocalSignIn {
public:
    std::string PlayerId() const override { return ""; }
};

TEST_F(Login, EveryEarlyEndLeavesTheTitleReady) {
    const auto refuse = [this](const char* path) {
        settings.SetSettingValue(SettingTypes::LoginType, static_cast<int>(LoginType::Local));
        server.Refuse(path, ServerFailureType::CouchbaseLockFailed);
    };
    const std::pair<const char*, std::function<void()>> ends[] = {
        {"no choice", [&] { Tap("CloseButton"); }},
        {"warned",
         [&] {
             Tap("GuestButton");
             Frame();
             Tap("CancelButton");
         }},
        {"no other device's account",
         [&] {
             Tap("DataTransferLogin");
             Frame();
             Tap("CancelButton");
         }},
        {"not signed in",
         [&] {
             services.SignIn = std::make_unique<Refusing>();
             Tap("SocialButton");
             Frame();
             EXPECT_EQ(Message(), ConstString.UI_CannotLoginSocialAccount);
             Tap("OKButton");
         }},
        {"nobody in particular",
         [&] {
             services.SignIn = std::make_unique<Nameless>();
             Tap("SocialButton");
         }},
    };
    for (const auto& [name, end] : ends) {
        settings.SetSettingValue(SettingTypes::LoginType, 0);
        TouchTitle();
        ASSERT_EQ(Stack().Count(), 1) << name;
        EXPECT_FALSE(titleTakesTouches);
        end();
        Frame();
        Frame();
        EXPECT_TRUE(titleTakesTouches) << name;
        EXPECT_EQ(Stack().Count(), 0) << name;
    }
    for (const char* const path : {"/auth/login", "/account/retrieve", "/speccrccheck/getkey"}) {
        refuse(path);
        TouchTitle();
        Talk();
        EXPECT_TRUE(titleTakesTouches) << path;
        TapAndTalk("OKButton");
    }
    EXPECT_FALSE(hasStarted);
}

TEST_F(Login, AnUnknownWayToSignInIsChosenAnew) {
    settings.SetSettingValue(SettingTypes::LoginType, static_cast<int>(LoginType::Apple));
    TouchTitle();
    EXPECT_EQ(Stack().Count(), 1);
}

TEST_F(Login, AFailedSignInIsTriedAgainOrForgotten) {
    settings.SetSettingValue(SettingTypes::LoginType, static_cast<int>(LoginType::Google));
    for (const auto& [button, stored] :
         {std::pair{"OKButton", LoginType::Google}, {"CancelButton", LoginType::Invalid}}) {
        titleTakesTouches = false;
        LoginProcedure::ShowLoginFailedPopUp();
        Frame();
        TapAndTalk(button);
        EXPECT_EQ(StoredLoginType(), stored);
        EXPECT_TRUE(titleTakesTouches || stored == LoginType::Invalid);
    }
}

TEST_F(Login, OneAttemptAtATime) {
    TouchTitle();
    titleTakesTouches = true;
    TouchTitle();
    EXPECT_EQ(Stack().Count(), 1);
    Tap("GuestButton");
    Frame();
    TouchTitle();
    EXPECT_EQ(Stack().Count(), 1);
}

TEST_F(Login, ASuspiciousAccountStaysOutside) {
    server.Refuse("/auth/login", ServerFailureType::IsSuspiciousAccount);
    SignInAsGuest();
    EXPECT_EQ(Message(), ConstString.UI_SuspiciousAccountDetected);
    Tap("OKButton");
    EXPECT_TRUE(hasRestarted);
    EXPECT_FALSE(hasStarted);
}

TEST_F(Login, AnInnThatNobodyCanReadMayBeGivenUp) {
    SignInAsGuest();
    const std::int64_t user = Account().UserID;
    const std::string key = Account().PrivateID;
    StartAgain();
    server.Refuse("/auth/login", ServerFailureType::CouchbaseReadFailed);
    server.Transact([&](server::World& world) { world.Store.Edit<server::AccountOwner>(key).UserId = 1; });
    TouchTitle();
    Talk();
    EXPECT_EQ(Message(), ConstString.UI_QuestionForResetUnreadable);
    TapAndTalk("OKButton");
    EXPECT_TRUE(hasStarted);
    EXPECT_GT(Account().UserID, user);
}

TEST_F(Login, IsCountedAndBringsThePushMessages) {
    auto& analytics = dynamic_cast<LocalAnalytics&>(*services.Analytics);
    auto& messages = dynamic_cast<LocalPushMessages&>(*services.PushMessages);
    auto& start = Object::Make("Analytics").Add<AnalyticsInit>();
    start.Initialize();
    start.Initialize();
    EXPECT_THAT(messages.Topics, testing::ElementsAre("/topics/time_reward"));
    messages.TokenReceived("device 7");
    EXPECT_EQ(AnalyticsInit::MessagingToken(), "device 7");
    Object::Make("Another").Add<AnalyticsInit>().Initialize(); // of the title after a restart
    Frame();
    EXPECT_FALSE(Has("Another"));
    EXPECT_EQ(AnalyticsInit::MessagingToken(), "device 7");

    const auto counted = [&] {
        std::string names;
        for (const auto& event : std::exchange(analytics.Events, {}))
            names += event.Name + " ";
        return names;
    };
    SignInAsGuest();
    EXPECT_EQ(counted(), "Login Account_created ");
    Clock().Advance(3);
    StartAgain();
    TouchTitle();
    Talk();
    EXPECT_EQ(counted(), "Login ");
}

} // namespace inn
