// The menus along the lower edge of the main screen, as features know them.
//
//     SceneObjects().InnBottomMenu->SetNewEvent(MenuItemType::Restaurant); // the food is ready
#pragma once

#include "data/presentation/MenuSpecs.h"
#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

// It slides in and out, also while the game's time stands still.
class BottomMenu : public Component {
public:
    float BottomMenuAlphaSeconds = 0.3f;
    float BottomMenuSpeedSeconds = 0.3f;
    float BottomMenuMovePosition = 200; // so far down it hides

    virtual void ShowBottomMenu() = 0;
    virtual void HideBottomMenu() = 0;
    bool MenuStatus() const { return menuActive; } // shown, or on its way

protected:
    bool menuActive = false;
};

// The inn's. Features mark in it what is new. An item exists as long as the floor that it leads to.
class MainMenu : public BottomMenu {
public:
    virtual bool HasMenuItem(MenuItemType type) const = 0;
    // For a floor that is new. Throws for an item that is there already.
    virtual void AddMenuItem(const MenuItemSpec& spec) = 0;

    // --- Marks for something new. Nothing happens where no such item is.
    void SetNewEvent(MenuItemType type) {
        if (MarkNewEvent(type, true))
            OnNewEventSet(type);
    }
    void ClearNewEvent(MenuItemType type) {
        if (MarkNewEvent(type, false))
            OnNewEventCleared(type);
    }
    virtual bool HasNewEvent(MenuItemType type) const = 0;
    // --- and for the main quest, on a category, one of its items and the sign of a floor
    void SetNewMainQuest(MenuCategoryType category, MenuItemType item, LevelType floor = LevelType::None) {
        MarkMainQuest(category, item, floor, true);
    }
    void ClearNewMainQuest(MenuCategoryType category, MenuItemType item, LevelType floor = LevelType::None) {
        MarkMainQuest(category, item, floor, false);
        OnMainQuestCleared();
    }

    Event<MenuItemType> OnNewEventSet, OnNewEventCleared;
    Event<> OnMainQuestCleared;

private:
    virtual bool MarkNewEvent(MenuItemType type, bool isNew) = 0; // false where no such item is
    virtual void MarkMainQuest(MenuCategoryType category, MenuItemType item, LevelType floor,
                               bool isShown) = 0;
};

} // namespace inn
