#include "shell/settings/UiWinSettingPopup.h"

#include "app/account/PlayerData.h"
#include "app/login/PlatformAccountProcedure.h"
#include "app/login/windows/UiWinDataTransferCodeIssue.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/text/Format.h"
#include "shell/settings/UiWinLanguageSettingPopup.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/WebPage.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(UiWinSettingPopup, UiWindow, Switches, ResolutionController, AccountIDLabel, AccountIDWarningLabel,
         AccountConnectController, OnCopyAccountIDButton, OnButtonClicked_LanguageChange,
         OnDataTransferCodeIssueButtonClicked, OnForumButtonClicked, OnViewPolicyButtonClicked,
         OnLogoutButtonClicked, OnDeleteButtonClicked, OnClose);

Ref<UiWinSettingPopup> UiWinSettingPopup::Create() {
    const auto window = Push<UiWinSettingPopup>("UI2/Window/Setting/WinSettingPopup");
    window->Init();
    window->Show();
    return window;
}

void UiWinSettingPopup::Init() {
    for (const Ref<UiSwitchSetting>& setting : Switches)
        setting->Init();
    ResolutionController->Owner().SetActive(ResolutionSetting::CanSmooth);
    if (ResolutionSetting::CanSmooth)
        ResolutionController->Init();

    const std::string id = Player().AccountData.PrivateID;
    AccountIDLabel->Text =
        id.substr(id.rfind(':') + 1); // without the platform's name, which means nothing here
    AccountIDWarningLabel->Text =
        BBCodeProcedure::SetBBCode(BBCodeType::Orange, ConstString.UI_PrivateIDNoticeMsg);
    AccountConnectController->Init();
}

void UiWinSettingPopup::OnCopyAccountIDButton() {
    Engine::Current().Platform().Device->SetClipboard(Player().AccountData.PrivateID);
}
void UiWinSettingPopup::OnButtonClicked_LanguageChange() { UiWinLanguageSettingPopup::Create(); }
void UiWinSettingPopup::OnDataTransferCodeIssueButtonClicked() { UiWinDataTransferCodeIssue::Create(); }
void UiWinSettingPopup::OnForumButtonClicked() { OpenWebPage(ConstString.CommunityForumURL); }
void UiWinSettingPopup::OnViewPolicyButtonClicked() { OpenWebPage(ConstString.PolicyURL); }

void UiWinSettingPopup::OnLogoutButtonClicked() {
    const auto question = UiWinSimpleConfirm::CreateB1(
        ConstString.UI_LogoutWarningMsg, &PlatformAccountProcedure::ShowPopupAndLogOutWithRestart);
    question->SetMessageColor({});
}

void UiWinSettingPopup::OnDeleteButtonClicked() {
    UiWinSimpleConfirm::CreateB1(
        BBCodeProcedure::SetBBCode(BBCodeType::DarkRed, Format(ConstString.UI_QuestionForResetAccount,
                                                               Player().AccountData.UserName())),
        [] { PlatformAccountProcedure::DeleteAccount(); });
}

} // namespace inn
