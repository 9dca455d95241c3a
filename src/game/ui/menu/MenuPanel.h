// Holds what the inn view shows over the inn besides the bottom menu.
//
//     MenuPanel::Instance->SetShowInnMenu(false);
#pragma once

#include "ui/menu/InnMenu.h"

namespace inn {

class MenuPanel : public Component {
public:
    static inline Ref<MenuPanel> Instance; // the running scene's

    Ref<InnMenu> InnMenuController; // inactive until the inn is shown

    void SetShowInnMenu(bool isShown) { InnMenuController->Owner().SetActive(isShown); }

    void OnCreate() override { Instance = this; }
};

} // namespace inn
