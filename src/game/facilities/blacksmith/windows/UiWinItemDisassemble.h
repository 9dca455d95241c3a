// The blacksmith's tab on which any number of spare pieces are taken apart for materials. They are picked by
// tapping, or by grade and quality.
#pragma once

#include "engine/ui/Sprite.h"
#include "items/lists/ItemLists.h"

namespace inn {

class GradePicker;

class UiWinItemDisassemble : public Component {
public:
    Ref<InventoryControllerEquip> Candidates;
    Ref<GradePicker> FilterController;
    Ref<Sprite> ConfirmButton;

    void Initialize(); // builds the list anew, with nothing picked and no grade checked
    void CloseTab();
    const ItemList& Picked() const { return targetItems; } // in the order of picking

    void OnConfirmButtonClicked();

private:
    void OnInventoryItemClicked(const ItemContext& entry, bool isLongPress);
    void OnLockStateChanged(const ItemPtr& item);
    void PickByGrade();
    void SetPicked(InventoryIconContext<ItemPtr>& entry, bool isPicked);
    void StartDisassemble();

    ItemList targetItems;
};

} // namespace inn
