// One of the main menu's large buttons. The shop and the inn open into a fan of items; the others lead
// somewhere themselves. It is unseen while it has no item.
#pragma once

#include "data/presentation/MenuSpecs.h"
#include "shell/menu/MenuButton.h"

#include <vector>

namespace inn {

class MenuControl;
class MenuItem;

class MenuCategory : public MenuButton {
public:
    static MenuCategory& Create(MenuControl& menu, const MenuCategorySpec& spec, int index);

    const MenuCategorySpec& Spec() const { return *spec; }
    MenuControl& Menu() const { return *menu; }
    const std::vector<Ref<MenuItem>>& Items() const { return items; } // from the nearest upwards
    Ref<MenuItem> FindItem(MenuItemType type) const;
    MenuItem& AddItem(const MenuItemSpec& itemSpec);

    bool Selected() const; // its fan is open
    void ShowMenuItems();
    void HideMenuItems();
    void OnClickCategorySelectButton();

    bool HasNewEvents() const; // some item has
    void CheckNewEvents();

private:
    bool Unfolds() const;

    Ref<MenuControl> menu;
    const MenuCategorySpec* spec = nullptr;
    int categoryIndex = 0;
    std::vector<Ref<MenuItem>> items;
};

} // namespace inn
