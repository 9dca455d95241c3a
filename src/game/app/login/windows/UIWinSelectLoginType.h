// Asks on the title how the player wants to get in, among the ways that the platform has. Closed without a
// choice, it leads nowhere.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"
#include "wire/types/Accounts.h"

#include <functional>

namespace inn {

class UIWinSelectLoginType : public UiWindow {
public:
    struct Ways {
        std::function<void()> Social;
        std::function<void()> Local;
        std::function<void()> DataTransfer;
    };
    static Ref<UIWinSelectLoginType> Create(PlatformTypes platform, Ways ways);

    Ref<Label> SocialLoginLabel;
    Ref<Object> DataTransferLogin;

    void OnSocialLoginClicked() { Go(ways.Social); }
    void OnLocalLoginClicked();
    void OnDataTransferClicked() { Go(ways.DataTransfer); }
    void OnBackButtonClicked() { Hide(); }

private:
    void Go(const std::function<void()>& way);

    Ways ways;
};

} // namespace inn
