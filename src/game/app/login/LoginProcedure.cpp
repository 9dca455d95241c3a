/*
 * Decides how a touch on the title leads to a login: as last time, or as the player now chooses.
 * Start reads the remembered LoginType and turns to the guest's way, the game sign-in or the
 * choice, and the first two meet in LogIn with a token. Each window and request on the way holds
 * the attempt, whose end opens the title again. Remember stores the way for the next start, and
 * Invalid makes that one ask.
 */
#include "app/login/LoginProcedure.h"

#include "app/files/SettingHolder.h"
#include "app/login/AccountAPIs.h"
#include "app/login/LocalAccountAPI.h"
#include "app/login/LoginAttempt.h"
#include "app/login/LoginHost.h"
#include "app/login/OtherWay.h"
#include "app/login/PlatformAccountProcedure.h"
#include "app/login/windows/UIWinSelectLoginType.h"
#include "app/login/windows/UiWinDataTransferLogin.h"
#include "app/platform/PlatformServices.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bind.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

namespace {

void Remember(LoginType type) {
    LoginHost::Current().Settings().SetSettingValue(SettingTypes::LoginType, static_cast<int>(type));
}

void Start(PlatformTypes platform, const LoginAttemptPtr& attempt);

void LogIn(LoginType way, const std::string& token, PlatformTypes platform, const LoginAttemptPtr& attempt) {
    // With another way kept, a token that has no account yet must not open a new one unasked. For
    // a guest's token with Google kept, the server is asked; if it knows no account, Google is
    // remembered and Start signs in that way. There the way equals the kept one, so it does not go
    // round again.
    const auto other = OtherWay::Kept();
    if (!other || other == way)
        return AccountAPIs::LogIn(token, platform, attempt);
    LoginHost::Current().Network().DataTransfer.CheckAccountExists(
        PlatformAccountProcedure::AccountIdOf(platform, token), [=](const Text& inn) {
            if (!inn.IsEmpty())
                return AccountAPIs::LogIn(token, platform, attempt);
            Remember(*other);
            Start(platform, attempt);
        });
}

// --- As a guest

void StartAsGuest(PlatformTypes platform, const LoginAttemptPtr& attempt) {
    LogIn(LoginType::Local, LocalAccountAPI::GenAccessToken(), platform, attempt);
}

// The way is remembered without waiting for the login to succeed. Should LogIn turn to the other
// way later, it remembers that one instead.
void BecomeGuest(PlatformTypes platform, const LoginAttemptPtr& attempt) {
    StartAsGuest(platform, attempt);
    Remember(LoginType::Local);
}

void WarnNewGuest(PlatformTypes platform, const LoginAttemptPtr& attempt) {
    // The second answer captures the attempt only to keep it alive, so the title takes no touches
    // while the warning is open.
    UiWinSimpleConfirm::CreateB1(
        ConstString.UI_LocalLoginWarning, [=] { BecomeGuest(platform, attempt); },
        [attempt] { Remember(LoginType::Invalid); });
}

// After the transfer the game goes on as a guest, with the token this device then has. The
// callback may be empty, as it is from Choose.
void Transfer(PlatformTypes platform, const LoginAttemptPtr& attempt, const std::function<void()>& moved) {
    UiWinDataTransferLogin::Create(platform, [=] {
        if (moved)
            moved();
        BecomeGuest(platform, attempt);
    });
}

// --- With the game sign-in

void StartAsPlayer(const LoginAttemptPtr& attempt) {
    GameSignIn& signIn = *Services().SignIn;
    // An empty id cannot name an account. Signing out makes the next try authenticate afresh, and
    // the attempt ends here.
    if (const std::string token = signIn.PlayerId(); !token.empty())
        LogIn(LoginType::Google, token, PlatformTypes::GOOGLE, attempt);
    else
        signIn.SignOut();
}

void SignIn(const LoginAttemptPtr& attempt) {
    // Somebody who is signed in already goes on without a question, and the buttons stay as they
    // are.
    if (Services().SignIn->IsAuthenticated())
        return StartAsPlayer(attempt);
    LoginHost& game = LoginHost::Current();
    game.HideMainButtonsAndShowProgressBar();
    Services().SignIn->Authenticate(Bind(&game.Settings(), [attempt](bool success) {
        // Either sign is enough, so a sign-in reported as failed still counts if the player turns
        // out to be authenticated. Otherwise the notice holds the attempt until it is closed, and
        // the next start offers the choice again.
        if (success || Services().SignIn->IsAuthenticated()) {
            StartAsPlayer(attempt);
            Remember(LoginType::Google);
        } else
            UiWinSimpleNotification::CreateA1(ConstString.UI_CannotLoginSocialAccount,
                                              [attempt] { Remember(LoginType::Invalid); });
    }));
}

// --- As the player chooses

void Choose(PlatformTypes platform, const LoginAttemptPtr& attempt) {
    // If this were left out, SignIn could find the last player still authenticated and go on with
    // that account, without remembering Google.
    Services().SignIn->SignOut();
    UIWinSelectLoginType::Create(platform, {
                                               .Social = [attempt] { SignIn(attempt); },
                                               .Local = [=] { WarnNewGuest(platform, attempt); },
                                               .DataTransfer = [=] { Transfer(platform, attempt, {}); },
                                           });
}

// --- As last time

void Start(PlatformTypes platform, const LoginAttemptPtr& attempt) {
    switch (LoginType(LoginHost::Current().Settings().GetSettingValue(SettingTypes::LoginType))) {
    case LoginType::Local: return StartAsGuest(platform, attempt);
    case LoginType::Google: return SignIn(attempt);
    default: return Choose(platform, attempt); // nothing yet, or what this platform lacks
    }
}

} // namespace

// While another attempt is under way Begin gives none, and the touch does nothing. This function's
// own share ends when it returns: from then on only windows and requests keep the attempt.
void LoginProcedure::StartGame(bool loginIsAvailable, PlatformTypes platformType) {
    if (const LoginAttemptPtr attempt = loginIsAvailable ? LoginAttempt::Begin() : nullptr)
        Start(platformType, attempt);
}

void LoginProcedure::SetLoginRequestAvailable() {
    LoginHost& game = LoginHost::Current();
    // Forgets the attempt even if something still holds it, or else Begin would refuse the next
    // touch.
    game.UnderWay.reset();
    game.SetLoginEnable();
}

// One answer opens the title again; the other makes the next start ask for the way.
void LoginProcedure::ShowLoginFailedPopUp() {
    UiWinSimpleConfirm::CreateB1(ConstString.UI_SocialAccountConnectFailure, &SetLoginRequestAvailable, [] {
        Remember(LoginType::Invalid);
    })->SetMessageColor({});
}

void DataTransferLoginProcedure::OnDataTransferLoginSelected(PlatformTypes platformType,
                                                             const std::function<void()>& callback) {
    // Joins the attempt under way if there is one. Begin refuses only in that case, so Transfer
    // gets an attempt either way.
    const LoginAttemptPtr underWay = LoginHost::Current().UnderWay.lock();
    Transfer(platformType, underWay ? underWay : LoginAttempt::Begin(), callback);
}

} // namespace inn
