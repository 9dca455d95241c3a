/*
 * Takes a token through the whole login: session, account, key of the tables, start of the game.
 * Each request is sent from the answer to the one before, since it needs what that one brought.
 * The callbacks carry the attempt along, so the title stays closed to touches until Succeed or
 * until the last of them is gone. Where the server cannot read the account, the player may open a
 * new one with the same token, which leads back to LogIn.
 */
#include "app/login/AccountAPIs.h"

#include "app/Telling.h"
#include "app/account/PlayerData.h"
#include "app/files/LocalFile.h"
#include "app/files/SettingHolder.h"
#include "app/login/LoginHost.h"
#include "app/login/OtherWay.h"
#include "app/login/UserNameRequests.h"
#include "app/platform/AnalyticsEvent.h"
#include "app/platform/AnalyticsInit.h"
#include "app/tables/TextAssetManager.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/windows/MainUiConnector.h"
#include "wire/Account.h"

#include <stdexcept>

namespace inn {

namespace {

// The key's two parts are checked before anything is changed. The tables get them before the game
// starts to initialize. As for new accounts, a login 2 seconds after the creation counts as the
// first, one after 3 seconds no longer does.
void Enter(PlatformTypes platform, const AccountInfo& info, const List<Text>& key) {
    if (key.Count() != 2)
        throw std::runtime_error("Get Key Error");
    LoginHost& game = LoginHost::Current();
    game.Tables().SetKey(key[0], key[1]);
    AccountData& account = Player().AccountData;
    account.SetUserName(info.name);
    account.SetEventInfo(info.EventInfo);
    game.StartInitializingGame(platform, info);

    AnalyticsEvent::Login();
    // The first login of a token opens its account.
    if (info.lastLoginTime - info.AccountCreateTime < TimeSpan::FromSeconds(3))
        AnalyticsEvent::AccountCreated();
}

// Needs the session that LogIn has stored. The attempt succeeds last: if Enter throws, neither
// Forget nor Succeed is reached, and the kept other way stays.
void LoadAccountData(PlatformTypes platform, const LoginAttemptPtr& attempt) {
    NetworkAPI& network = LoginHost::Current().Network();
    network.Account.Retrieve([=, &network](const AccountInfo& info) {
        network.SpecCrcCheck.GetKey([=](const List<Text>& key) {
            Enter(platform, info, key);
            OtherWay::Forget();
            attempt->Succeed();
        });
    });
}

// Chooses the answer to a refused login. A suspicious account ends in a restart; a failed read
// asks the player first, and beginAnew runs only if that is confirmed.
FailoverActions OnRefused(ServerFailureType reason, const std::function<void()>& beginAnew) {
    const auto restart = [] {
        LoginHost::Current().TellAndRestart(ConstString.UI_SuspiciousAccountDetected);
    };
    const auto ask = [=] {
        UiWinSimpleConfirm::CreateB1(ConstString.UI_QuestionForResetUnreadable, beginAnew);
    };
    return Telling({{ServerFailureType::IsSuspiciousAccount, {}, restart},
                    {ServerFailureType::CouchbaseReadFailed, {}, ask}})(reason);
}

} // namespace

void AccountAPIs::LogIn(const std::string& accessToken, PlatformTypes platform,
                        const LoginAttemptPtr& attempt) {
    // LoginPlatformType says how the player signs in and varies; DevicePlatformType is the same in
    // both requests here.
    const LoginRequestInfo request{.AccessToken = accessToken,
                                   .LoginPlatformType = platform,
                                   .DevicePlatformType = PlatformTypes::GOOGLE,
                                   .FCMToken = AnalyticsInit::MessagingToken(),
                                   .LanguageType = Specs().Reader.Language};
    NetworkAPI& network = LoginHost::Current().Network();
    network.Auth.Login(
        request,
        [=, &network](const AuthLoginToClient& session) {
            // Without an account there is nothing to load. The attempt has not succeeded, so the
            // title opens again once the callbacks let go of it.
            if (session.AccountID.IsMissing())
                return;
            AccountData& account = Player().AccountData;
            // All of the session is in place before LoadAccountData sends the next request.
            account.APIKey = session.apikey;
            account.APIKeyTimeStamp = session.apikey_timestamp;
            account.AccessToken = accessToken;
            network.SetSessionIndex(session.SessionIndex);
            network.SetAccountID(session.AccountID);
            LoadAccountData(platform, attempt);
        },
        [=](ServerFailureType reason) {
            // The new account gets an empty name here, as the player has not been asked for one.
            return OnRefused(reason, [=] { CreateAccount(accessToken, "", platform, attempt); });
        });
}

void AccountAPIs::CreateAccount(const std::string& accessToken, const std::string& userName,
                                PlatformTypes platform, const LoginAttemptPtr& attempt) {
    const CreateAccountRequestInfo request{.UserName = userName,
                                           .AccessToken = accessToken,
                                           .DevicePlatformType = PlatformTypes::GOOGLE,
                                           .PlatformType = platform,
                                           .LanguageType = Player().AccountData.AccountLang(),
                                           .FCMToken = AnalyticsInit::MessagingToken()};
    LoginHost::Current().Network().Account.Create(
        request,
        [=] {
            // An account just created is entered like any other, by a login with the same token.
            // That request holds the attempt by the time the windows close and drop whatever they
            // held.
            LogIn(accessToken, platform, attempt);
            MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
        },
        &TellNameRefusal);
}

// The settings' file goes too, so loading finds none, takes the defaults and writes them to a new
// file at once.
void AccountAPIs::ClearAllLocalFiles() {
    RemoveLocalFiles();
    // Or else the next change would bring all settings back.
    LoginHost::Current().Settings().LoadLocalSetting();
}

} // namespace inn
