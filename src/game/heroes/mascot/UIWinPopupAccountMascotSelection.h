// Lets the player pick the mascot among all lines of heroes ever hired. The caller tells the server.
#pragma once

#include "items/lists/InventoryIconContext.h"
#include "ui/windows/UiWindow.h"

#include <functional>

namespace inn {

class InventoryControllerHero;

class UIWinPopupAccountMascotSelection : public UiWindow {
public:
    // The hero is only a stand-in for its kind. Cancelling calls nobody.
    using CallbackDelegate = std::function<void(const HeroData& hero)>;
    static Ref<UIWinPopupAccountMascotSelection> Create(CallbackDelegate callback);

    Ref<InventoryControllerHero> HeroController;

    void OnConfirmButtonClicked();
    void OnCancelButtonClicked() { Hide(); }

private:
    void Init();
    void Select(HeroContext entry); // null for none

    CallbackDelegate callback;
    HeroContext selectedHeroIcon;
};

} // namespace inn
