/*
 * Builds the inn menu's sub menu when InnMenu is created, and hides it on request.
 */
#include "ui/menu/MenuPanel.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(MenuPanel, Component, InnMenuController);
BINDABLE(InnMenu, Component, TopLeftSubMenuPositionObj);

void InnMenu::OnCreate() {
    topLeftSubMenu = InnMenuTopLeftSubMenuControl::Create(*TopLeftSubMenuPositionObj);
}

void InnMenu::HideAllMenu() {
    // Empty until OnCreate has run; a call before that does nothing.
    if (topLeftSubMenu)
        topLeftSubMenu->Hide();
}

} // namespace inn
