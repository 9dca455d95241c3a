// Asks a new innkeeper's name, in the first tutorial. It stays until that goes on.
#pragma once

#include "engine/ui/TextInput.h"
#include "ui/windows/UiWindow.h"

#include <functional>
#include <string>

namespace inn {

class UiWindowCreateNickName : public UiWindow {
public:
    using CallbackDelegate = std::function<void(const std::string& accessToken, const std::string& name)>;
    static Ref<UiWindowCreateNickName> Create(std::string accessToken, CallbackDelegate callback);

    Ref<TextInput> UserIDText;

    void OnClickIsExistButton();
    void OnClicked_Confirm();
    bool ClosesByBackKey() const override { return false; }

private:
    std::string accessToken;
    CallbackDelegate callback;
};

} // namespace inn
