// The main menu, along the lower edge of the inn. Its categories and items are made once, from their
// tables; an item exists as long as the floor that it leads to.
//
//     menu->InitializeUIMenu([&](LevelType floor) { return levels.FindLevel(floor) != nullptr; });
//     menu->SetNewEvent(MenuItemType::Restaurant); // the food is ready
//     menu->HideBottomMenu();                      // the player looks elsewhere
#pragma once

#include "data/presentation/MenuSpecs.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "ui/animation/MultipleTweenHelper.h"

#include <functional>
#include <vector>

namespace inn {

class MenuCategory;
class MenuItem;
struct LocalStorageDataManager;

class MenuControl : public Component {
public:
    Ref<Object> Categories; // stand below it
    int SpacingWidth = 0;   // between two categories
    int SpacingHeight = 0;  // between two items
    float BottomMenuAlphaSeconds = 0.3f;
    float BottomMenuSpeedSeconds = 0.3f;
    float BottomMenuMovePosition = 200; // so far down it hides

    // --- Making it
    void InitializeUIMenu(const std::function<bool(LevelType)>& ownsFloor);
    // For a floor that is new. Throws for an item that is there already.
    void AddMenuItem(const MenuItemSpec& spec);
    // Unseen heroes, items and quests put their marks on it, now and from now on.
    void FollowNewMarks(LocalStorageDataManager& marks);

    bool HasMenuItem(MenuItemType type) const { return static_cast<bool>(FindItem(type)); }
    const std::vector<Ref<MenuCategory>>& CategoryList() const { return categoryList; }

    // What tutorials point at; none while it is not in the menu.
    Ref<MenuCategory> InnMenuCategoryForTutorial() const;
    Ref<MenuCategory> ShopMenuCategoryForTutorial() const;
    Ref<MenuItem> CashShopMenuItemForTutorial() const; // the jewel shop's
    Ref<MenuItem> HonorShopMenuItemForTutorial() const;
    Ref<MenuItem> PubMenuItemForTutorial() const;

    // --- The open category; -1 where none is. A touch anywhere else closes it.
    int SelectedIndex() const { return selectedIndex; }
    void SelectCategory(int index);
    bool IsMyTutorialGoing = false; // touches elsewhere count for nothing

    // --- Marks for something new. Nothing happens where no such item is.
    void SetNewEvent(MenuItemType type) { MarkNewEvent(type, true, OnNewEventSet); }
    void ClearNewEvent(MenuItemType type) { MarkNewEvent(type, false, OnNewEventCleared); }
    bool HasNewEvent(MenuItemType type) const;
    // --- and for the main quest, on a category, one of its items and the sign of a floor
    void SetNewMainQuest(MenuCategoryType category, MenuItemType item, LevelType floor = LevelType::None) {
        MarkMainQuest(category, item, floor, true);
    }
    void ClearNewMainQuest(MenuCategoryType category, MenuItemType item, LevelType floor = LevelType::None);

    // For the window that is open; it empties them as it closes.
    std::function<void(MenuItemType)> OnNewEventSet;
    std::function<void(MenuItemType)> OnNewEventCleared;
    std::function<void()> OnMainQuestCleared;
    void Clear_OnNewEventSet() { OnNewEventSet = nullptr; }
    void Clear_OnNewEventCleared() { OnNewEventCleared = nullptr; }
    void Clear_OnMainQuestCleared() { OnMainQuestCleared = nullptr; }

    // --- Sliding in and out, also while the game's time stands still
    void ShowBottomMenu(); // but not during an emergency
    void HideBottomMenu();
    bool MenuStatus() const { return menuActive; } // shown, or on its way

    void OnCreate() override;
    void OnStart() override;
    void OnUpdate() override;

private:
    void AddCategory(const MenuCategorySpec& spec);
    Ref<MenuCategory> FindCategory(MenuCategoryType type) const;
    Ref<MenuItem> FindItem(MenuItemType type) const;
    void MarkNewEvent(MenuItemType type, bool isNew, const std::function<void(MenuItemType)>& listener);
    void MarkMainQuest(MenuCategoryType category, MenuItemType item, LevelType floor, bool isShown);
    void Slide(float down, float alpha, std::function<void()> then);
    bool IsOverMenu(Vec2 pixels) const;

    std::vector<Ref<MenuCategory>> categoryList;
    int selectedIndex = -1;
    bool menuActive = true;
    Vec3 shownPosition{0, 0, 0};
    MultipleTweenHelper tweens;
};

} // namespace inn
