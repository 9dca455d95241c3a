// Shows and hides the panel about blocking a player, UI2/Window/Chat/UserBlock. Neither blocks anybody, and
// no button of the game leads to it.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class UIUserBlockWindow : public Component {
public:
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }
};

class UIChatBlockController : public Component {
public:
    Ref<UIUserBlockWindow> UserBlockWindow;

    void OnUserBlockWindowCloseClicked() { UserBlockWindow->Hide(); }
    void OnCreate() override { UserBlockWindow->Hide(); }

    // --- Not used by the game yet
    void OnUserBlockButtonClicked() { UserBlockWindow->Show(); }
};

} // namespace inn
