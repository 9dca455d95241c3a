// What opens an account, from the player's button to what the server has kept.
#include "app/login/AccountAPIs.h"
#include "app/login/AccountButtonClickHandler.h"
#include "app/login/OtherWay.h"
#include "app/login/PlatformAccountProcedure.h"
#include "app/login/SocialAccountConnectProcedure.h"
#include "app/login/windows/DataTransferButtonControl.h"
#include "app/login/windows/UiAccountConnectController.h"
#include "app/login/windows/UiWinDataTransferCodeIssue.h"
#include "data/texts/ConstString.h"
#include "tests/game/app/login/LoginFixture.h"

#include <gmock/gmock.h>

namespace inn {

using testing::HasSubstr;
using testing::Not;

class Keys : public LoginFixture {
protected:
    // As the settings do.
    UiAccountConnectController& ConnectButton() {
        auto& button = Object::Make("Connect").Add<UiAccountConnectController>();
        button.SocialButtonLabel = Object::Make("Label").Add<Label>();
        button.SocialButtonSprite = Object::Make("Sprite").Add<Sprite>();
        button.Init();
        return button;
    }
    // Presses the button and answers with yes.
    void Connect() {
        ConnectButton().OnSocialAccountConnectButtonClicked();
        Frame();
        TapAndTalk("OKButton");
    }
    void SignInAgain() {
        StartAgain();
        TouchTitle();
        Talk();
        ASSERT_TRUE(hasStarted);
    }
    // Nothing that the old one knew is there.
    void TakeAnotherDevice() {
        engine.Platform().Device = std::make_unique<HeadlessDevice>(*otherFolder, "en");
        for (const std::string& name : engine.Platform().Data->List())
            engine.Platform().Data->Remove(name);
        settings.LoadLocalSetting();
        StartAgain();
    }

    std::unique_ptr<DataFolder> otherFolder = MakeMemoryFolder();
};

// --- Linking

TEST_F(Keys, AGuestsInnIsTiedToASignInAndUntiedAgain) {
    SignInAsGuest();
    const std::int64_t user = Account().UserID;
    EXPECT_EQ(ConnectButton().SocialButtonLabel->Text, "This Device");
    Connect();
    EXPECT_EQ(Message(), ConstString.UI_AccountConnectComplete);
    EXPECT_EQ(StoredLoginType(), LoginType::Google);
    TapAndTalk("OKButton");
    EXPECT_TRUE(hasRestarted);

    SignInAgain();
    EXPECT_EQ(Account().UserID, user);
    EXPECT_THAT(Account().PrivateID.Value(), Not(HasSubstr("local")));
    EXPECT_EQ(ConnectButton().SocialButtonLabel->Text, "This Device [Linked]");
    Connect(); // the same button
    EXPECT_EQ(Message(), ConstString.UI_AccountDisconnectComplete);
    EXPECT_EQ(StoredLoginType(), LoginType::Local);
    Tap("OKButton");

    SignInAgain();
    EXPECT_EQ(Account().UserID, user);
    EXPECT_THAT(Account().PrivateID.Value(), HasSubstr("local"));
}

TEST_F(Keys, TheInnOfASignInIsGivenUpOnlyAfterAnotherQuestion) {
    TouchTitle();
    TapAndTalk("SocialButton");
    const std::int64_t given = Account().UserID;
    settings.SetSettingValue(SettingTypes::LoginType, 0);
    StartAgain();
    SignInAsGuest();
    const std::int64_t kept = Account().UserID;
    ASSERT_NE(kept, given);

    Connect();
    EXPECT_THAT(Message(), HasSubstr("already runs an inn: Innkeeper"));
    Tap("CancelButton");
    EXPECT_EQ(StoredLoginType(), LoginType::Local);
    Connect();
    TapAndTalk("OKButton");
    EXPECT_EQ(Message(), ConstString.UI_AccountConnectComplete);
    Tap("OKButton");
    SignInAgain();
    EXPECT_EQ(Account().UserID, kept);
}

TEST_F(Keys, TheDevicesOwnInnIsGivenUpOnlyAfterAnotherQuestion) {
    SignInAsGuest();
    settings.SetSettingValue(SettingTypes::LoginType, 0);
    StartAgain();
    TouchTitle();
    TapAndTalk("SocialButton");
    const std::int64_t kept = Account().UserID;

    Connect(); // or rather not
    EXPECT_THAT(Message(), HasSubstr("already has an inn: Innkeeper"));
    Tap("CancelButton");
    EXPECT_EQ(StoredLoginType(), LoginType::Google);
    Connect();
    TapAndTalk("OKButton");
    EXPECT_EQ(Message(), ConstString.UI_AccountDisconnectComplete);
    Tap("OKButton");
    SignInAgain();
    EXPECT_EQ(Account().UserID, kept);
}

// The next login asks the server which way leads to the inn.
TEST_F(Keys, ALostAnswerToATieLosesNoInn) {
    SignInAsGuest();
    const std::int64_t user = Account().UserID;
    OtherWay::Keep(LoginType::Google); // and the request never got there
    SignInAgain();
    EXPECT_EQ(Account().UserID, user);
    EXPECT_EQ(StoredLoginType(), LoginType::Local);

    for (const LoginType tied : {LoginType::Google, LoginType::Local}) {
        for (int tries = 0; tries < 4; ++tries)
            server.Cut("/account/linkaccount");
        Connect();
        EXPECT_THAT(Message(), HasSubstr("isn't answering"));
        SignInAgain();
        EXPECT_EQ(Account().UserID, user);
        EXPECT_EQ(StoredLoginType(), tied);
        Stack().Pop()->Owner().SetActive(false); // its button would start the game anew
    }
}

// The server has died between the tie and its answer, and the repeat meets one that knows no session.
TEST_F(Keys, ATieMadeBeforeTheServersRestartLosesNoInn) {
    SignInAsGuest();
    const std::int64_t user = Account().UserID;
    server.Cut("/account/linkaccount");
    server.Refuse("/account/linkaccount", ServerFailureType::SessionExpired);
    Connect();
    EXPECT_EQ(TakeReports().size(), 1u); // the session has ended
    SignInAgain();
    EXPECT_EQ(Account().UserID, user);
    EXPECT_EQ(StoredLoginType(), LoginType::Google);
    EXPECT_FALSE(OtherWay::Kept());
}

TEST_F(Keys, ARefusedTieChangesNothing) {
    SignInAsGuest();
    const std::pair<ServerFailureType, const Text&> cases[] = {
        {ServerFailureType::GuildMasterCannotDeleteAccount,
         ConstString.UI_AccountLinkFailed_GuildMasterCannotBeDeleted},
        {ServerFailureType::AccountLinkFailed, ConstString.UI_AccountLinkFailed},
        {ServerFailureType::EmptyAccountID, ConstString.UI_AccountLinkFailed},
    };
    for (const auto& [reason, message] : cases) {
        server.Refuse("/account/linkaccount", reason);
        Connect();
        EXPECT_EQ(Message(), message);
        Tap("OKButton");
        EXPECT_EQ(StoredLoginType(), LoginType::Local);
    }
}

TEST_F(Keys, APlayerMayChooseWhichOfTwoInnsGoesOn) {
    SignInAsGuest();
    const std::int64_t user = Account().UserID;
    services.SignIn->Authenticate([](bool) {});
    AccountConnectProcedure::AccountConnectWithCurrentDataAndRemoveOldDataWithPopUp(
        services.SignIn->PlayerId(), "Bert");
    Frame();
    EXPECT_THAT(Message(), HasSubstr("Bert's inn closes"));
    TapAndTalk("OKButton");
    Tap("OKButton");
    SignInAgain();
    EXPECT_EQ(StoredLoginType(), LoginType::Google);
    EXPECT_EQ(Account().UserID, user);
}

TEST_F(Keys, APlayerMayGoOnWithTheOtherInnWithoutTheServer) {
    SignInAsGuest();
    AccountConnectProcedure::AccountConnectWithOldDataAndRemoveCurrentDataWithPopUp("Bert");
    Frame();
    EXPECT_THAT(Message(), HasSubstr("Bert"));
    Tap("OKButton");
    Frame();
    EXPECT_EQ(StoredLoginType(), LoginType::Google);
    Tap("OKButton");
    EXPECT_TRUE(hasRestarted);
}

// --- To another device

TEST_F(Keys, ASignInThatHasAnInnIsWarnedBeforeAnotherMovesIn) {
    TouchTitle();
    TapAndTalk("SocialButton");
    Instantiate<DataTransferButtonControl>("UI2/Window/DataTransferLogin/DataTransferButton")->OnClicked();
    Frame();
    TypeInto("UserIDText", "Bert");
    TypeInto("TransferCodeText", "1");
    TapAndTalk("ConfirmButton");
    EXPECT_THAT(Message(), HasSubstr("linked account already has an inn: Innkeeper"));
}

TEST_F(Keys, AnInnMovesToAnotherDevice) {
    SignInAsGuest();
    const std::int64_t user = Account().UserID;
    const auto window = UiWinDataTransferCodeIssue::Create();
    Frame();
    EXPECT_EQ(window->ValidityPeriodText->Text, "");
    TapAndTalk("ConfirmButton");
    EXPECT_THAT(window->ValidityPeriodText->Text, HasSubstr("1d 23:59:59"));
    const std::string name = window->UserIDText->Text;
    const std::string code = window->TransferCodeText->Text;
    Tap("CodeCopyButton");
    EXPECT_EQ(engine.Platform().Device->Clipboard(), code);
    Stack().CloseAllWindowStack();

    TakeAnotherDevice();
    TouchTitle();
    Tap("DataTransferLogin");
    Frame();
    const auto expectNotice = [&](const Text& notice) {
        EXPECT_EQ(Message(), notice);
        Tap("OKButton");
    };
    TapAndTalk("WinDataTransferLogin(Clone)/ConfirmButton");
    expectNotice(ConstString.UI_DataTransferTypeUserID);
    TypeInto("UserIDText", "Nobody");
    TapAndTalk("WinDataTransferLogin(Clone)/ConfirmButton");
    expectNotice(ConstString.UI_DataTransferTypeCode);
    TypeInto("TransferCodeText", "123");
    const auto confirm = [&] {
        TapAndTalk("WinDataTransferLogin(Clone)/ConfirmButton");
        EXPECT_EQ(Message(), ConstString.UI_DataTransferConfirmMsg);
        TapAndTalk("OKButton");
    };
    confirm();
    expectNotice(ConstString.UI_DataTransferErrorUserName);
    TypeInto("UserIDText", name);
    confirm();
    expectNotice(ConstString.UI_DataTransferErrorCode);
    TypeInto("TransferCodeText", code);
    const std::int64_t now = Clock().UniversalTicks();
    Clock().SetUniversalTicks(now + 72 * TimeSpan::TicksPerHour);
    confirm();
    expectNotice(ConstString.UI_DataTransferErrorTime);
    Clock().SetUniversalTicks(now);
    for (int tries = 0; tries < 4; ++tries)
        server.Cut("/datatransfer/transfer");
    confirm();
    EXPECT_THAT(Message(), HasSubstr("isn't answering"));
    Stack().Pop()->Owner().SetActive(false); // its button would start the game anew
    StartAgain();
    TapAndTalk("WinDataTransferLogin(Clone)/ConfirmButton"); // asks nothing: the inn has moved
    EXPECT_TRUE(hasStarted);
    EXPECT_EQ(Account().UserID, user);
    EXPECT_EQ(StoredLoginType(), LoginType::Local);
}

// --- Leaving

TEST_F(Keys, LoggingOutAsksHowToSignInAgain) {
    SignInAsGuest();
    const std::int64_t user = Account().UserID;
    AccountButtonClickHandler::LogOut(); // with the guest's token
    Frame();
    TapAndTalk("OKButton");
    EXPECT_TRUE(hasRestarted);
    EXPECT_EQ(StoredLoginType(), LoginType::Invalid);
    StartAgain();
    SignInAsGuest();
    EXPECT_EQ(Account().UserID, user);
}

TEST_F(Keys, AGuestWhoHasLoggedOutFindsTheSameInnWithTheDevicesSignIn) {
    SignInAsGuest();
    const std::int64_t user = Account().UserID;
    PlatformAccountProcedure::ShowPopupAndLogOutWithRestart();
    Frame();
    TapAndTalk("OKButton");
    StartAgain();
    TouchTitle();
    TapAndTalk("SocialButton");
    EXPECT_TRUE(hasStarted);
    EXPECT_EQ(Account().UserID, user);
    EXPECT_EQ(StoredLoginType(), LoginType::Local);
}

TEST_F(Keys, ADeletedAccountIsGoneWithAllThatTheDeviceKnew) {
    PlatformAccountProcedure::DeleteAccount();
    Frame();
    EXPECT_EQ(Message(), ConstString.UI_CannotLogout);
    Tap("OKButton");
    SignInAsGuest();
    settings.SetSettingValue(SettingTypes::BGM, 0);
    const std::int64_t user = Account().UserID;

    server.Refuse("/account/resetaccount", ServerFailureType::GuildMasterCannotDeleteAccount);
    PlatformAccountProcedure::DeleteAccount();
    Talk();
    EXPECT_EQ(Message(), ConstString.UI_GuildMasterCannotDeleteAccount);
    Tap("OKButton");
    EXPECT_EQ(StoredLoginType(), LoginType::Local);

    PlatformAccountProcedure::DeleteAccount();
    Talk();
    EXPECT_EQ(Message(), ConstString.UI_ResetAccountCompleteMsg);
    Tap("OKButton");
    EXPECT_TRUE(hasRestarted);
    EXPECT_EQ(StoredLoginType(), LoginType::Invalid);
    EXPECT_EQ(settings.GetSettingValue(SettingTypes::BGM), 1);
    StartAgain();
    SignInAsGuest();
    EXPECT_NE(Account().UserID, user);
}

TEST_F(Keys, TheTitlesResetForgetsNothingBeforeTheServerAgrees) {
    TouchTitle();
    TapAndTalk("SocialButton");
    const auto expectKept = [this](const Text& notice) {
        EXPECT_EQ(Message(), notice);
        Tap("OKButton");
        EXPECT_EQ(StoredLoginType(), LoginType::Google);
    };
    server.Refuse("/account/resetaccount_for_dev", ServerFailureType::NonexistentAccount);
    AccountButtonClickHandler::ResetAccount(PlatformTypes::GOOGLE);
    Talk();
    expectKept(ConstString.UI_ResetAccountFailedMsg);
    services.SignIn->SignOut();
    AccountButtonClickHandler::ResetAccount(PlatformTypes::GOOGLE);
    Frame();
    expectKept(ConstString.UI_CannotLogout);

    services.SignIn->Authenticate([](bool) {});
    AccountButtonClickHandler::ResetAccount(PlatformTypes::GOOGLE);
    Talk();
    EXPECT_EQ(Message(), ConstString.UI_ResetAccountCompleteMsg);
    EXPECT_EQ(StoredLoginType(), LoginType::Invalid);
}

TEST_F(Keys, OnlyTheGamesOwnFilesGo) {
    DataFolder& files = *engine.Platform().Data;
    const std::vector<std::string> strangers{"can_clear_7.dat.old", "level_up_ideas.dat", "mine.dat"};
    for (const std::string& name : strangers)
        files.Write(name, "x");
    files.Write("can_clear_7.dat", "x");
    AccountAPIs::ClearAllLocalFiles();
    EXPECT_FALSE(files.Exists("can_clear_7.dat"));
    for (const std::string& name : strangers)
        EXPECT_TRUE(files.Exists(name)) << name;
}

} // namespace inn
