// The player's settings, what becomes of the account, and the ways to help and terms.
#pragma once

#include "app/login/windows/UiAccountConnectController.h"
#include "shell/settings/UiResolutionSetting.h"
#include "shell/settings/UiSwitchSetting.h"
#include "ui/windows/UiWindow.h"

#include <vector>

namespace inn {

class UiWinSettingPopup : public UiWindow {
public:
    static Ref<UiWinSettingPopup> Create();

    std::vector<Ref<UiSwitchSetting>> Switches;

    Ref<UiResolutionSetting> ResolutionController; // shown where it makes a difference
    Ref<Label> AccountIDLabel;
    Ref<Label> AccountIDWarningLabel;
    Ref<UiAccountConnectController> AccountConnectController;

    void OnCopyAccountIDButton();
    void OnButtonClicked_LanguageChange();
    void OnDataTransferCodeIssueButtonClicked();
    void OnForumButtonClicked();
    void OnViewPolicyButtonClicked();
    void OnLogoutButtonClicked();
    void OnDeleteButtonClicked();
    void OnClose() { Hide(); }

private:
    void Init();
};

} // namespace inn
