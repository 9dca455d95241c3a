// What the blacksmith's shows end with.
#pragma once

#include "engine/records/Map.h"
#include "engine/ui/Label.h"
#include "items/Items.h"
#include "ui/windows/UiWindow.h"

#include <string>

namespace inn {

class InventoryControllerConsumable;
class UiWinPopUpEquipDetailItemInfo;

// The name of the item in blue, and what has become of it.
std::string ItemResultHeadline(const ItemInstance& item, std::string_view outcome);

// One piece of equipment below a headline.
class ItemResultPopup : public UiWindow {
public:
    Ref<UiWinPopUpEquipDetailItemInfo> EquipmentStatController;
    Ref<Label> Headline;

protected:
    void Present(const ItemPtr& item, std::string_view headline);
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
