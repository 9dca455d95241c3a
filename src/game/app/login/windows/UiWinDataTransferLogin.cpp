#include "app/login/windows/UiWinDataTransferLogin.h"

#include "app/files/SettingHolder.h"
#include "app/login/LocalAccountAPI.h"
#include "app/login/LoginHost.h"
#include "app/login/PlatformAccountProcedure.h"
#include "app/platform/PlatformServices.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "wire/Social.h"

namespace inn {

BINDABLE(UiWinDataTransferLogin, UiWindow, WarningMessageLabel, UserIDText, TransferCodeText,
         OnClicked_Confirm, OnClicked_Cancle);

Ref<UiWinDataTransferLogin> UiWinDataTransferLogin::Create(PlatformTypes platformType,
                                                           std::function<void()> onSuccess) {
    const auto window = Push<UiWinDataTransferLogin>("UI2/Window/DataTransferLogin/WinDataTransferLogin");
    window->UserIDText->Placeholder = ConstString.UI_DataTransferUserID;
    window->TransferCodeText->Placeholder = ConstString.UI_DataTransferCode;
    window->WarningMessageLabel->Text = Format("{0}\n\n{1}", ConstString.UI_DataTransfer_WarningMsg,
                                               ConstString.UI_IssueCodeExpiresIn48Hours);
    window->platformType = platformType;
    window->onSuccess = std::move(onSuccess);
    window->Show();
    return window;
}

void UiWinDataTransferLogin::OnClicked_Confirm() {
    if (UserIDText->Value.empty())
        UiWinSimpleNotification::CreateA1(ConstString.UI_DataTransferTypeUserID);
    else if (TransferCodeText->Value.empty())
        UiWinSimpleNotification::CreateA1(ConstString.UI_DataTransferTypeCode);
    else
        CheckCode();
}

// Whoever plays on this device may have an account already, which the other one would replace.
void UiWinDataTransferLogin::CheckCode() {
    LoginHost& game = LoginHost::Current();
    const auto way = LoginType(game.Settings().GetSettingValue(SettingTypes::LoginType));
    const bool isGuest = way != LoginType::Google && way != LoginType::Apple;
    const std::string token = isGuest ? LocalAccountAPI::GenAccessToken() : Services().SignIn->PlayerId();
    game.Network().DataTransfer.CheckAccountExists(
        PlatformAccountProcedure::AccountIdOf(platformType, token),
        Bind(this, [this, isGuest](const Text& account) {
            const Text& replaces = isGuest ? ConstString.UI_DataTransferConfirmMsg_Overwrite
                                           : ConstString.UI_DataTransferConfirmMsg_SNS;
            UiWinSimpleConfirm::CreateB1(account.IsEmpty() ? ConstString.UI_DataTransferConfirmMsg : replaces,
                                         Bind(this, &UiWinDataTransferLogin::DataTransfer));
        }));
}

static FailoverActions OnRefused(ServerFailureType reason) {
    const Text* message = nullptr;
    switch (reason) {
    case ServerFailureType::CouchbaseReadFailed: message = &ConstString.UI_DataTransferErrorUserName; break;
    case ServerFailureType::DataTransfer_NotMatchedCode:
        message = &ConstString.UI_DataTransferErrorCode;
        break;
    case ServerFailureType::DataTransfer_CodeExpired: message = &ConstString.UI_DataTransferErrorTime; break;
    default: return FailoverActions::RunDefaultFailover;
    }
    UiWinSimpleNotification::CreateA1(*message);
    return FailoverActions::NONE;
}

void UiWinDataTransferLogin::DataTransfer() {
    LoginHost::Current().Network().DataTransfer.TransferData(
        {.UserName = UserIDText->Value,
         .Code = TransferCodeText->Value,
         .PlatformType = platformType,
         .AccessToken = LocalAccountAPI::GenAccessToken()},
        Bind(this,
             [this] {
                 Hide();
                 onSuccess();
             }),
        OnRefused);
}

} // namespace inn
