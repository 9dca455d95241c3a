// Where the player sorts and filters a list. The filter is the list's own, so its changes stay also where the
// window is cancelled, and show with the list's next build.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class InventoryControllerConsumable;
class InventoryControllerEquip;
class InventoryControllerHero;
class WinFilterController;
class WinSortController;

class SortFilterWindow : public UiWindow {
public:
    Ref<WinSortController> SortController;
    Ref<WinFilterController> FilterController;

    void OnConfirmButtonClicked(); // refuses where no filter is selected

private:
    virtual void Apply() = 0; // to the list, if that is still there
};

class UIWinPopUpEquipSortFilter : public SortFilterWindow {
public:
    static Ref<UIWinPopUpEquipSortFilter> Create(InventoryControllerEquip& list);

private:
    void Apply() override;
    Ref<InventoryControllerEquip> inventoryController;
};

class UIWinPopUpMiscSortFilter : public SortFilterWindow {
public:
    static Ref<UIWinPopUpMiscSortFilter> Create(InventoryControllerConsumable& list);

private:
    void Apply() override;
    Ref<InventoryControllerConsumable> inventoryController;
};

class UIWinPopUpHeroSortFilter : public SortFilterWindow {
public:
    // Where heroes are being chosen from the list, so many can be.
    static Ref<UIWinPopUpHeroSortFilter> Create(InventoryControllerHero& list, int maxCount);

private:
    void Apply() override;
    Ref<InventoryControllerHero> inventoryController;
    int maxCount = 0;
};

// Opens the window for the one list that it names, or else for the list that it is part of.
class SortAndFilterButton : public Component {
public:
    OptionalRef<InventoryControllerHero> HeroInventory;
    OptionalRef<InventoryControllerEquip> EquipInventory;
    OptionalRef<InventoryControllerConsumable> MiscInventory;
    int MaxCount = 5;

    void OnButtonClicked();
};

} // namespace inn
