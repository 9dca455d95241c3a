/*
 * Moves the player's account between a Google player id and a guest token of this device. The
 * button reads the saved login type: Google leads to Disconnect, anything else to Connect, after a
 * sign-in if there has been none. Both ask for a confirmation and end in Link, which has the
 * server tie the account to the new token, then saves the new login type and restarts the main
 * scene from the notice.
 */
#include "app/login/SocialAccountConnectProcedure.h"

#include "app/files/SettingHolder.h"
#include "app/login/LocalAccountAPI.h"
#include "app/login/LoginHost.h"
#include "app/login/PlatformAccountProcedure.h"
#include "app/platform/PlatformServices.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bind.h"
#include "foundation/text/Format.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "wire/Account.h"

namespace inn {

namespace {

constexpr PlatformTypes platform = PlatformTypes::GOOGLE;
constexpr std::string_view name = SocialAccountConnectProcedure::ServiceName;

// One reason has a text of its own, every other gets the general one. The saved login type stays
// as it was, since only the success answer writes it.
FailoverActions OnRefused(ServerFailureType reason) {
    UiWinSimpleNotification::CreateA1(reason == ServerFailureType::GuildMasterCannotDeleteAccount
                                          ? ConstString.UI_AccountLinkFailed_GuildMasterCannotBeDeleted
                                          : ConstString.UI_AccountLinkFailed);
    return FailoverActions::NONE;
}

// The account answers to the token from now on. One that did so before is gone.
void Link(const std::string& token, LoginType type, const Text& done) {
    LoginHost::Current().Network().Account.LinkAccount(
        {.AccessToken = token, .PlatformType = platform},
        [=] {
            // Saved before the notice is shown, so that the restart that follows from it already
            // finds the new type.
            LoginHost::Current().Settings().SetSettingValue(SettingTypes::LoginType, static_cast<int>(type));
            UiWinSimpleNotification::CreateA1(done, [] { LoginHost::Current().RestartMainScene(); });
        },
        OnRefused);
}

void Connect() {
    // Authenticate's answer is not looked at, so this is the check that ends a sign-in which
    // brought no id.
    const std::string token = Services().SignIn->PlayerId();
    if (token.empty())
        return;
    const auto link = [=] { Link(token, LoginType::Google, ConstString.UI_AccountConnectComplete); };
    // An empty name means that no other inn hangs on this token. Otherwise a second confirmation
    // names the inn that would be lost.
    const auto askOnce = [=](const Text& otherInn) {
        if (otherInn.IsEmpty())
            link();
        else
            UiWinSimpleConfirm::CreateB1(
                Format(ConstString.UI_AccountConnect_AlreadyHaveTavern, name, otherInn), link);
    };
    UiWinSimpleConfirm::CreateB1(Format(ConstString.UI_AccountConnectWarningMsg, name), [=] {
        LoginHost::Current().Network().Account.EnquiryAccountByAccountID(
            PlatformAccountProcedure::AccountIdOf(platform, token), askOnce);
    });
}

void Disconnect() {
    UiWinSimpleConfirm::CreateB1(Format(ConstString.UI_AccountDisconnectWarning, name), [] {
        // Fetched only after the confirmation, because GenAccessToken keeps a new token on the
        // device where there was none.
        Link(LocalAccountAPI::GenAccessToken(), LoginType::Local, ConstString.UI_AccountDisconnectComplete);
    });
}

} // namespace

void SocialAccountConnectProcedure::OnSocialAccountConnectButtonClicked() {
    SettingHolder& settings = LoginHost::Current().Settings();
    if (LoginType(settings.GetSettingValue(SettingTypes::LoginType)) == LoginType::Google)
        return Disconnect();
    GameSignIn& signIn = *Services().SignIn;
    if (signIn.IsAuthenticated())
        return Connect();
    // Bound to the settings, so that an answer that comes after a restart does nothing.
    signIn.Authenticate(Bind(&settings, [](bool) { Connect(); }));
}

} // namespace inn
