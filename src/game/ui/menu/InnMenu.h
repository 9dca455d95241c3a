// The buttons that the inn view shows over the inn.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "ui/menu/InnMenuTopLeftSubMenuControl.h"

namespace inn {

class InnMenu : public Component {
public:
    Ref<Object> TopLeftSubMenuPositionObj;

    // The sub menu is put away at once.
    void HideAllMenu();

    void OnCreate() override;

private:
    Ref<InnMenuTopLeftSubMenuControl> topLeftSubMenu;
};

} // namespace inn
