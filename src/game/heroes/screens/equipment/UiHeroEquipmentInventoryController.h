// Fills a list with what one hero could wear in one slot, and lets the player pick one of that. It belongs to
// the window of that list.
#pragma once

#include "engine/core/Ref.h"
#include "items/lists/InventoryIconContext.h"

#include <cstdint>

namespace inn {

class InventoryControllerEquip;

class UiHeroEquipmentInventoryController : public Tracked {
public:
    static constexpr int AnySlot = -1;

    UiHeroEquipmentInventoryController(InventoryControllerEquip& equipmentInventory,
                                       std::shared_ptr<HeroData> heroData, int slotIndex);

    const int SelectedSlot;
    std::int64_t SelectedItemId = 0; // 0 for none
    Event<> StatusChanged;           // by a tap

    ItemPtr WornItem() const; // both null where there is none
    ItemPtr PickedItem() const;

    void Refresh();            // builds the list anew, without a pick
    void RefreshKeepingPick(); // where that item can still be picked
    void OnClickedCandidateIcon(const ItemContext& iconContext, bool isLongPress);
    bool itemCandidateFilter(const ItemInstance& item) const;

private:
    std::shared_ptr<HeroData> targetHeroData;
    Ref<InventoryControllerEquip> equipmentInventory;
};

} // namespace inn
