// The main menu, along the lower edge of the inn. Its categories and items are made once, from their
// tables; an item exists as long as the floor that it leads to.
//
//     menu->InitializeUIMenu([&](LevelType floor) { return levels.FindLevel(floor) != nullptr; });
//     menu->SetNewEvent(MenuItemType::Restaurant); // the food is ready
//     menu->HideBottomMenu();                      // the player looks elsewhere
#pragma once

#include "foundation/Names.h"
#include "ui/animation/MultipleTweenHelper.h"
#include "ui/menu/MainMenu.h"

#include <functional>
#include <vector>

namespace inn {

class MenuCategory;
class MenuItem;
struct LocalStorageDataManager;

class MenuControl : public MainMenu {
public:
    Ref<Object> Categories; // stand below it
    int SpacingWidth = 0;   // between two categories
    int SpacingHeight = 0;  // between two items

    // --- Making it
    void InitializeUIMenu(const std::function<bool(LevelType)>& ownsFloor);
    void AddMenuItem(const MenuItemSpec& spec) override;
    // Unseen heroes, items and quests put their marks on it, now and from now on.
    void FollowNewMarks(LocalStorageDataManager& marks);

    bool HasMenuItem(MenuItemType type) const override { return static_cast<bool>(FindItem(type)); }

    // What tutorials point at; none while it is not in the menu.
    Ref<MenuCategory> InnMenuCategoryForTutorial() const;
    Ref<MenuCategory> ShopMenuCategoryForTutorial() const;
    Ref<MenuItem> CashShopMenuItemForTutorial() const; // the jewel shop's
    Ref<MenuItem> PubMenuItemForTutorial() const;

    // --- The open category; -1 where none is. A touch anywhere else closes it.
    int SelectedIndex() const { return selectedIndex; }
    void SelectCategory(int index);
    bool IsMyTutorialGoing = false; // touches elsewhere count for nothing

    bool HasNewEvent(MenuItemType type) const override;

    void ShowBottomMenu() override; // but not during an emergency
    void HideBottomMenu() override;

    void OnCreate() override;
    void OnStart() override;
    void OnUpdate() override;

    // --- Not used by the game yet
    const std::vector<Ref<MenuCategory>>& CategoryList() const { return categoryList; }
    Ref<MenuItem> HonorShopMenuItemForTutorial() const;

private:
    void AddCategory(const MenuCategorySpec& spec);
    Ref<MenuCategory> FindCategory(MenuCategoryType type) const;
    Ref<MenuItem> FindItem(MenuItemType type) const;
    bool MarkNewEvent(MenuItemType type, bool isNew) override;
    void MarkMainQuest(MenuCategoryType category, MenuItemType item, LevelType floor, bool isShown) override;
    void Slide(float down, float alpha, std::function<void()> then);
    bool IsOverMenu(Vec2 pixels) const;

    std::vector<Ref<MenuCategory>> categoryList;
    int selectedIndex = -1;
    Vec3 shownPosition{0, 0, 0};
    MultipleTweenHelper tweens;
};

} // namespace inn
