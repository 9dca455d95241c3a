#include "app/login/windows/UiWinDataTransferLogin.h"

#include "app/Telling.h"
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

// Whoever plays on this device may have two inns already: that of the sign-in, which waits for the next
// sign-in, and the guest's, which the other one replaces.
void UiWinDataTransferLogin::CheckCode() {
    const auto way = LoginType(LoginHost::Current().Settings().GetSettingValue(SettingTypes::LoginType));
    const bool isGuest = way != LoginType::Google && way != LoginType::Apple;
    const auto askAboutGuest = [this](bool isAsked) {
        AskAbout(LocalAccountAPI::GenAccessToken(), ConstString.UI_DataTransferConfirmMsg_Overwrite,
                 [this, isAsked](bool isAskedNow) {
                     if (isAsked || isAskedNow)
                         return DataTransfer();
                     UiWinSimpleConfirm::CreateB1(ConstString.UI_DataTransferConfirmMsg,
                                                  Bind(this, &UiWinDataTransferLogin::DataTransfer));
                 });
    };
    if (isGuest)
        askAboutGuest(false);
    else
        AskAbout(Services().SignIn->PlayerId(), ConstString.UI_DataTransferConfirmMsg_SNS, askAboutGuest);
}

// The question names the inn that the token opens. Goes on at once where it opens none, and where it opens
// the one that moves: then it has moved already, and the answer was lost.
void UiWinDataTransferLogin::AskAbout(const std::string& token, const Text& question,
                                      std::function<void(bool isAsked)> next) {
    LoginHost::Current().Network().DataTransfer.CheckAccountExists(
        PlatformAccountProcedure::AccountIdOf(platformType, token),
        Bind(this, [this, question, next = std::move(next)](const Text& inn) {
            if (inn.IsEmpty() || inn == UserIDText->Value)
                next(!inn.IsEmpty());
            else
                UiWinSimpleConfirm::CreateB1(Format(question, inn), Bind(this, [next] { next(true); }));
        }));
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
        Telling({{ServerFailureType::CouchbaseReadFailed, ConstString.UI_DataTransferErrorUserName},
                 {ServerFailureType::DataTransfer_NotMatchedCode, ConstString.UI_DataTransferErrorCode},
                 {ServerFailureType::DataTransfer_CodeExpired, ConstString.UI_DataTransferErrorTime}}));
}

} // namespace inn
