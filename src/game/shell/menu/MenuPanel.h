// Holds what the inn view shows over the inn besides the bottom menu.
//
//     MenuPanel::Instance->SetShowInnMenu(false);
#pragma once

#include "engine/core/Bind.h"
#include "foundation/time/UTCDateTime.h"
#include "shell/menu/InnMenu.h"
#include "ui/animation/MultipleTweenHelper.h"

namespace inn {

class MenuPanel : public Component {
public:
    static inline Ref<MenuPanel> Instance; // the running scene's

    Ref<InnMenu> InnMenuController; // inactive until the inn is shown

    void SetShowInnMenu(bool isShown) { InnMenuController->Owner().SetActive(isShown); }

    // --- Fading in and out as a whole
    void ShowAll() { Fade(1); }
    void HideAll();
    Event<> AllMenuPanelObjectHided;

    void OnCreate() override;

    // --- Not used by the game yet
    // For a screen that calls it in each frame: a touch shows the panel, ten seconds without one hide it.
    void UpdateShowStatus();

private:
    void Fade(float alpha);

    UTCDateTime lastAnyTabTime;
    float shownAlpha = 1; // or on its way there
    MultipleTweenHelper tweens;
};

} // namespace inn
