// Hands out the code with which the player takes this account to another device.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "foundation/time/UTCDateTime.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class UiWinDataTransferCodeIssue : public UiWindow {
public:
    static Ref<UiWinDataTransferCodeIssue> Create();

    Ref<Label> WarningMessageLabel;
    Ref<Label> UserIDText;
    Ref<Label> TransferCodeText;
    Ref<Label> ValidityPeriodText;
    Ref<Button> CodeCopyButton;

    void OnIssueButtonClicked(); // the one before is worth nothing any more
    void OnCopyUserIDButtonClicked();
    void OnCopyCodeButtonClicked();

    void OnUpdate() override;

private:
    UTCDateTime codeExpiryDate; // long gone before there is a code
};

} // namespace inn
