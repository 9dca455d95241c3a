#include "app/login/PlatformAccountProcedure.h"

#include "app/Telling.h"
#include "app/account/PlayerData.h"
#include "app/files/SettingHolder.h"
#include "app/login/AccountAPIs.h"
#include "app/login/LoginHost.h"
#include "app/login/OtherWay.h"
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
    LoginHost& game = LoginHost::Current();
    SettingHolder& settings = game.Settings();
    if (LoginType(settings.GetSettingValue(SettingTypes::LoginType)) == LoginType::Local)
        OtherWay::Keep(LoginType::Local); // a sign-in without an inn leads back to the guest's
    settings.SetSettingValue(SettingTypes::LoginType, static_cast<int>(LoginType::Invalid));
    Services().SignIn->SignOut();
    game.TellAndRestart(ConstString.UI_LogoutAccountCompleteMsg);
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
            LoginHost::Current().TellAndRestart(ConstString.UI_ResetAccountCompleteMsg);
        },
        OnDeletionRefused);
}

FailoverActions PlatformAccountProcedure::OnDeletionRefused(ServerFailureType reason) {
    using enum ServerFailureType;
    return Telling({{GuildMasterCannotDeleteAccount, ConstString.UI_GuildMasterCannotDeleteAccount},
                    {NonexistentAccount, ConstString.UI_ResetAccountFailedMsg}})(reason);
}

} // namespace inn
