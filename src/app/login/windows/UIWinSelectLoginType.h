// Asks on the title how the player wants to get in. Closed without a choice, it leads nowhere.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

#include <functional>

namespace inn {

class UIWinSelectLoginTypeGoogle : public UiWindow {
public:
    struct Ways {
        std::function<void()> Social;
        std::function<void()> Local;
        std::function<void()> DataTransfer;
    };
    static Ref<UIWinSelectLoginTypeGoogle> Create(Ways ways);

    Ref<Label> GusetLoginLabel;
    Ref<Label> GoogleSocialLoginLabel;
    Ref<Label> DataTransferLoginLabel;

    void OnSocialLoginClicked() { Go(ways.Social); }
    void OnLocalLoginClicked();
    void OnDataTransferClicked() { Go(ways.DataTransfer); }
    void OnBackButtonClicked() { Hide(); }

private:
    void Go(const std::function<void()>& way);

    Ways ways;
};

} // namespace inn
