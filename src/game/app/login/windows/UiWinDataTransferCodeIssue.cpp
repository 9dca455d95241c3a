#include "app/login/windows/UiWinDataTransferCodeIssue.h"

#include "app/account/PlayerData.h"
#include "app/login/LoginHost.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"
#include "ui/texts/DurationUIProcedure.h"
#include "wire/Social.h"

namespace inn {

BINDABLE(UiWinDataTransferCodeIssue, UiWindow, WarningMessageLabel, UserIDText, TransferCodeText,
         ValidityPeriodText, CodeCopyButton, OnIssueButtonClicked, OnCopyUserIDButtonClicked,
         OnCopyCodeButtonClicked);

Ref<UiWinDataTransferCodeIssue> UiWinDataTransferCodeIssue::Create() {
    const auto window =
        Push<UiWinDataTransferCodeIssue>("UI2/Window/DataTransferLogin/WinDataTransferCodeIssue");
    window->WarningMessageLabel->Text =
        Format("{0}\n\n{1}", ConstString.UI_DataTransferIssueCodeNoticeMessage,
               ConstString.UI_IssueCodeExpiresIn48Hours);
    window->UserIDText->Text = Player().AccountData.UserName();
    window->TransferCodeText->Text = "-";
    window->Show();
    return window;
}

void UiWinDataTransferCodeIssue::OnIssueButtonClicked() {
    LoginHost::Current().Network().DataTransfer.IssueCode(
        Bind(this, [this](const DataTransferIssuedCodeInfo& issued) {
            TransferCodeText->Text = issued.Code;
            codeExpiryDate = issued.ExpiryDate;
        }));
}

void UiWinDataTransferCodeIssue::OnUpdate() {
    const TimeSpan left = codeExpiryDate - TimeManager::Now();
    const bool isValid = left >= TimeSpan();
    CodeCopyButton->SetEnabled(isValid);
    ValidityPeriodText->Text = isValid ? Format(ConstString.UI_DataTransferCodeValidityPeriod,
                                                DurationUIProcedure::GetCountdownLabel(left))
                                       : "";
}

static void Copy(const Label& label) { Engine::Current().Platform().Device->SetClipboard(label.Text); }

void UiWinDataTransferCodeIssue::OnCopyUserIDButtonClicked() { Copy(*UserIDText); }
void UiWinDataTransferCodeIssue::OnCopyCodeButtonClicked() { Copy(*TransferCodeText); }

} // namespace inn
