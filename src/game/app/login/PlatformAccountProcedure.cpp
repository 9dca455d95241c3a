#include "app/login/PlatformAccountProcedure.h"

#include "app/account/PlayerData.h"
#include "app/files/SettingHolder.h"
#include "app/login/AccountAPIs.h"
#include "app/login/LoginHost.h"
#include "app/platform/PlatformServices.h"
#include "data/texts/ConstString.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "wire/Account.h"

namespace inn {

PlatformTypes PlatformAccountProcedure::Platform() {
    const std::string& id = Player().AccountData.PrivateID;
    for (const PlatformTypes platform : {PlatformTypes::GOOGLE, PlatformTypes::APPLE})
        if (id.find(ToText(platform)) != std::string::npos)
            return platform;
    return PlatformTypes::DEV;
}

std::string PlatformAccountProcedure::AccountIdOf(PlatformTypes platform, std::string_view accessToken) {
    return ToText(platform) + ":" + std::string(accessToken);
}

void PlatformAccountProcedure::ShowPopupAndLogOutWithRestart() {
    UiWinSimpleNotification::CreateA1(ConstString.UI_LogoutAccountCompleteMsg, [] {
        LoginHost& game = LoginHost::Current();
        game.Settings().SetSettingValue(SettingTypes::LoginType, static_cast<int>(LoginType::Invalid));
        Services().SignIn->SignOut();
        game.RestartMainScene();
    });
}

void PlatformAccountProcedure::DeleteAccount() {
    const Text& token = Player().AccountData.AccessToken;
    if (token.IsMissing()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_CannotLogout);
        return;
    }
    LoginHost::Current().Network().Account.Reset(
        {.AccessToken = token, .LoginPlatformType = Platform()},
        [] {
            AccountAPIs::ClearAllLocalFiles(); // whether or not the notice is read
            Services().SignIn->SignOut();
            UiWinSimpleNotification::CreateA1(ConstString.UI_ResetAccountCompleteMsg,
                                              [] { LoginHost::Current().RestartMainScene(); });
        },
        OnDeletionRefused);
}

FailoverActions PlatformAccountProcedure::OnDeletionRefused(ServerFailureType reason) {
    const bool isMaster = reason == ServerFailureType::GuildMasterCannotDeleteAccount;
    if (!isMaster && reason != ServerFailureType::NonexistentAccount)
        return FailoverActions::RunDefaultFailover;
    UiWinSimpleNotification::CreateA1(isMaster ? ConstString.UI_GuildMasterCannotDeleteAccount
                                               : ConstString.UI_ResetAccountFailedMsg);
    return FailoverActions::NONE;
}

} // namespace inn
