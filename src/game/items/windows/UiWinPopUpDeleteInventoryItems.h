// Clearing out: the player ticks any number of the given items, and they are sold, stacks as a whole.
#pragma once

#include "items/lists/InventoryIconContext.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/UiWindow.h"
#include "wire/types/Items.h"

#include <functional>

namespace inn {

class StandardIconHandler;

class UiWinPopUpDeleteInventoryItems : public UiWindow {
public:
    // They are shown in this order. The callback follows a sale.
    static Ref<UiWinPopUpDeleteInventoryItems> Create(InventoryType invenType, const ItemList& sortedItemList,
                                                      std::function<void()> callback);
    void Init(InventoryType invenType, const ItemList& sortedItemList, std::function<void()> callback);

    Ref<AdvenceListContent> ListContents;
    ItemList SelectedItems; // in the order in which they were ticked

    void OnConfirmButtonClicked();

private:
    void CreateCandidateList(const ItemList& sortedItemList);
    void OnIconClicked(const ItemContext& entry, bool isLongPress);
    void SetSelected(const ItemContext& entry, bool isSelected);
    void Sell();

    InventoryType invenType{};
    std::function<void()> afterDeletionCallback;
};

// --- Not used by the game yet

// One piece that is up for sale. A tap takes it back, a long press opens its details.
class UiWinEquipmentIconToSell : public Component {
public:
    std::function<void(const ItemPtr&)> OnItemDeselected;

    void UpdateFrom(const ItemPtr& item); // null shows the empty slot
    void Clear() { UpdateFrom(nullptr); }
    ItemPtr ItemData() const;

    void OnCreate() override;

private:
    Ref<StandardIconHandler> iconHandler;
};

} // namespace inn
