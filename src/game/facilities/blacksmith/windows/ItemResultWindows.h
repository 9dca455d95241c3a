// What the blacksmith's shows end with.
#pragma once

#include "engine/records/Map.h"
#include "engine/ui/Label.h"
#include "items/Items.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class InventoryControllerConsumable;
class UiWinPopUpEquipDetailItemInfo;

// One piece of equipment.
class ItemResultPopup : public UiWindow {
public:
    Ref<UiWinPopUpEquipDetailItemInfo> EquipmentStatController;

protected:
    void Present(const ItemPtr& item);
};

class WinItemCraftResultPopup : public ItemResultPopup {
public:
    static Ref<WinItemCraftResultPopup> Create(const ItemPtr& item);
};

class WinItemReclassifyResultPopup : public ItemResultPopup {
public:
    static Ref<WinItemReclassifyResultPopup> Create(const ItemPtr& item);
};

class WinItemReinforceResultPopup : public ItemResultPopup {
public:
    static Ref<WinItemReinforceResultPopup> Create(const ItemPtr& item, int oldLevel, float oldValue);

    Ref<Label> OldLevelLabel, NewLevelLabel;
};

class UiWinDisassembleResultPopUp : public UiWindow {
public:
    static Ref<UiWinDisassembleResultPopUp> Create(const Map<int, int>& result); // counts by item

    Ref<InventoryControllerConsumable> Materials;
};

} // namespace inn
