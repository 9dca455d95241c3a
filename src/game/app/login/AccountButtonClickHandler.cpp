/*
 * Serves the developers' buttons, which reset an account or log out. Both resets differ only in
 * where the token comes from and meet in Reset.
 */
#include "app/login/AccountButtonClickHandler.h"

#include "app/login/AccountAPIs.h"
#include "app/login/LocalAccountAPI.h"
#include "app/login/LoginHost.h"
#include "app/login/PlatformAccountProcedure.h"
#include "app/platform/PlatformServices.h"
#include "data/texts/ConstString.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "wire/Account.h"

namespace inn {

// The player's id serves as the token, so without a sign-in there is no account to name, and only
// a notice appears.
void AccountButtonClickHandler::ResetAccount(PlatformTypes platform) {
    const GameSignIn& signIn = *Services().SignIn;
    if (signIn.IsAuthenticated())
        Reset(signIn.PlayerId(), platform);
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_CannotLogout);
}

// Where no token is kept, one is made and saved first, and goes again with the other files.
void AccountButtonClickHandler::ResetLocalAccount(PlatformTypes platform) {
    Reset(LocalAccountAPI::GenAccessToken(), platform);
}

void AccountButtonClickHandler::Reset(const std::string& accessToken, PlatformTypes platform) {
    LoginHost::Current().Network().Account.ResetForDev(
        {.AccessToken = accessToken, .LoginPlatformType = platform},
        [] {
            // Only after the server's consent: a refused reset leaves the device's files as they
            // were.
            AccountAPIs::ClearAllLocalFiles();
            UiWinSimpleNotification::CreateA1(ConstString.UI_ResetAccountCompleteMsg);
        },
        &PlatformAccountProcedure::OnDeletionRefused);
}

void AccountButtonClickHandler::LogOut() {
    AccountAPIs::ClearAllLocalFiles();
    PlatformAccountProcedure::ShowPopupAndLogOutWithRestart();
}

} // namespace inn
