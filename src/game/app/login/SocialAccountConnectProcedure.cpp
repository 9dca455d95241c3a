#include "app/login/SocialAccountConnectProcedure.h"

#include "app/Telling.h"
#include "app/account/PlayerData.h"
#include "app/files/SettingHolder.h"
#include "app/login/LocalAccountAPI.h"
#include "app/login/LoginHost.h"
#include "app/login/OtherWay.h"
#include "app/login/PlatformAccountProcedure.h"
#include "app/platform/PlatformServices.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bind.h"
#include "foundation/text/Format.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "wire/Account.h"

namespace inn {

namespace {

using Messages = InterfaceMessages;

constexpr PlatformTypes platform = PlatformTypes::GOOGLE;

// A way to sign in, and what is said before the account takes it.
struct Way {
    LoginType Type;
    Text Messages::* Warning;
    std::string (*OtherInn)(const Text& itsName); // there is one already, which would be gone
    Text Messages::* Done;
};

constexpr Way withSignIn{
    LoginType::Google, &Messages::UI_AccountConnectWarningMsg,
    [](const Text& inn) { return Format(ConstString.UI_AccountConnect_AlreadyHaveTavern, inn); },
    &Messages::UI_AccountConnectComplete};
constexpr Way asGuest{
    LoginType::Local, &Messages::UI_AccountDisconnectWarning,
    [](const Text& inn) { return Format(ConstString.UI_DataTransferConfirmMsg_Overwrite, inn); },
    &Messages::UI_AccountDisconnectComplete};

void CreateLinkCompletePopupAndRestart(const Way& way) {
    LoginHost::Current().Settings().SetSettingValue(SettingTypes::LoginType, static_cast<int>(way.Type));
    OtherWay::Forget();
    LoginHost::Current().TellAndRestart(ConstString.*way.Done);
}

// The account answers to the token from now on. One that did so before is gone.
//
// A refusal may follow a tie that was made, where its answer was lost. So the other way stays kept until
// the next login.
void Link(const Way& way, const std::string& token) {
    OtherWay::Keep(way.Type);
    LoginHost::Current().Network().Account.LinkAccount(
        {.AccessToken = token, .PlatformType = platform}, [&way] { CreateLinkCompletePopupAndRestart(way); },
        Telling({{ServerFailureType::GuildMasterCannotDeleteAccount,
                  ConstString.UI_AccountLinkFailed_GuildMasterCannotBeDeleted},
                 {ServerFailureType::AccountLinkFailed, ConstString.UI_AccountLinkFailed},
                 {ServerFailureType::EmptyAccountID, ConstString.UI_AccountLinkFailed}}));
}

void Take(const Way& way, const std::string& token) {
    if (token.empty())
        return;
    const auto link = [&way, token] { Link(way, token); };
    const auto askOnce = [&way, link](const Text& otherInn) {
        if (otherInn.IsEmpty())
            link();
        else
            UiWinSimpleConfirm::CreateB1(way.OtherInn(otherInn), link);
    };
    UiWinSimpleConfirm::CreateB1(ConstString.*way.Warning, [=] {
        LoginHost::Current().Network().Account.EnquiryAccountByAccountID(
            PlatformAccountProcedure::AccountIdOf(platform, token), askOnce);
    });
}

void Connect() { Take(withSignIn, Services().SignIn->PlayerId()); }

} // namespace

const Text& SocialAccountConnectProcedure::ServiceName() { return ConstString.UI_DeviceAccount; }

void SocialAccountConnectProcedure::OnSocialAccountConnectButtonClicked() {
    SettingHolder& settings = LoginHost::Current().Settings();
    if (LoginType(settings.GetSettingValue(SettingTypes::LoginType)) == LoginType::Google)
        return Take(asGuest, LocalAccountAPI::GenAccessToken());
    GameSignIn& signIn = *Services().SignIn;
    if (signIn.IsAuthenticated())
        return Connect();
    signIn.Authenticate(Bind(&settings, [](bool) { Connect(); }));
}

void AccountConnectProcedure::AccountConnectWithCurrentDataAndRemoveOldDataWithPopUp(
    const std::string& accessToken, std::string_view theirName) {
    UiWinSimpleConfirm::CreateB1(
        Format(ConstString.UI_AccountConnectJPN_DeleteTheirs, Player().AccountData.UserName(), theirName),
        [accessToken] { Link(withSignIn, accessToken); });
}

void AccountConnectProcedure::AccountConnectWithOldDataAndRemoveCurrentDataWithPopUp(
    std::string_view theirName) {
    UiWinSimpleConfirm::CreateB1(
        Format(ConstString.UI_AccountConnectJPN_OverwriteTheirs, theirName, Player().AccountData.UserName()),
        [] { CreateLinkCompletePopupAndRestart(withSignIn); });
}

} // namespace inn
