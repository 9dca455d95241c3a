// Takes over an account from another device, on the title: its owner types what the code window there shows,
// and the account belongs to this device's guest from then on.
#pragma once

#include "engine/ui/TextInput.h"
#include "ui/windows/UiWindow.h"
#include "wire/types/Accounts.h"

#include <functional>

namespace inn {

class UiWinDataTransferLogin : public UiWindow {
public:
    static Ref<UiWinDataTransferLogin> Create(PlatformTypes platformType, std::function<void()> onSuccess);

    Ref<Label> WarningMessageLabel;
    Ref<TextInput> UserIDText;
    Ref<TextInput> TransferCodeText;

    void OnClicked_Confirm();
    void OnClicked_Cancle() { Hide(); }

private:
    void CheckCode();
    void AskAbout(const std::string& token, const Text& question, std::function<void(bool isAsked)> next);
    void DataTransfer();

    PlatformTypes platformType{};
    std::function<void()> onSuccess;
};

} // namespace inn
