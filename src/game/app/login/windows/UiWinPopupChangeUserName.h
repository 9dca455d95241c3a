// A new name for the innkeeper, for gems.
#pragma once

#include "engine/ui/TextInput.h"
#include "items/payment/CheckCost.h"
#include "ui/windows/UiWindow.h"

#include <functional>

namespace inn {

class UiWinPopupChangeUserName : public UiWindow {
public:
    static Ref<UiWinPopupChangeUserName> Create(std::function<void()> callback = {}); // once it is changed

    Ref<Label> NickNameBlockDescriptionLabel;
    Ref<TextInput> UserNameInput;
    Ref<CheckCost> GemCost;

    void OnClickIsExistButton();
    void OnClickConfirmButton();
    void OnClickCancelButton() { Hide(); }

private:
    void CheckNewName(std::function<void()> whenFree);

    std::function<void()> callback;
};

} // namespace inn
