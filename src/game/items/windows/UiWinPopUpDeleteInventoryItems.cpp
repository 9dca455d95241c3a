#include "items/windows/UiWinPopUpDeleteInventoryItems.h"

#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "items/ItemRequests.h"
#include "items/lists/InventoryRows.h"
#include "items/windows/ItemDetailWindows.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinPopUpDeleteInventoryItems, UiWindow, ListContents, OnConfirmButtonClicked);
BINDABLE(UiWinEquipmentIconToSell, Component);

constexpr int leastRows = 3;

Ref<UiWinPopUpDeleteInventoryItems> UiWinPopUpDeleteInventoryItems::Create(InventoryType invenType,
                                                                           const ItemList& sortedItemList,
                                                                           std::function<void()> callback) {
    const auto window = Push<UiWinPopUpDeleteInventoryItems>("UI2/Window/G04.WinPopUpDeleteItems");
    window->Init(invenType, sortedItemList, std::move(callback));
    window->Show();
    return window;
}

void UiWinPopUpDeleteInventoryItems::Init(InventoryType invenType, const ItemList& sortedItemList,
                                          std::function<void()> callback) {
    this->invenType = invenType;
    CreateCandidateList(sortedItemList);
    afterDeletionCallback = std::move(callback);
}

void UiWinPopUpDeleteInventoryItems::CreateCandidateList(const ItemList& sortedItemList) {
    using Row = InventoryRowConsumable; // its icons show any item
    SelectedItems.clear();
    List<Row::Data> rows = Empty;
    for (std::span<const ItemPtr> rest = sortedItemList; !rest.empty() || rows.Count() < leastRows;) {
        Row::Data row = Row::Data::BuildFrom(rest, false);
        row.SetUpIcon = [this](Row::Icon& icon) {
            icon.Clicked += Bind(this, [this](Row::Icon& tapped, bool isLongPress) {
                OnIconClicked(tapped.CurrentIconContext, isLongPress);
            });
        };
        rows.Add(std::move(row));
    }
    ListContents->SetData(rows, true);
}

void UiWinPopUpDeleteInventoryItems::OnIconClicked(const ItemContext& entry, bool isLongPress) {
    if (!entry)
        return;
    if (!isLongPress)
        SetSelected(entry, !entry->IsChecked);
    else if (invenType != InventoryType::Equipment)
        OpenItemDetails(entry->TargetData);
    else // where it may be locked
        UiWinPopUpEquipDetail::Create(entry->TargetData)->OnLockStateChanged +=
            Bind(this, [this, entry](const ItemPtr&) { SetSelected(entry, false); });
}

void UiWinPopUpDeleteInventoryItems::SetSelected(const ItemContext& entry, bool isSelected) {
    entry->IsChecked = isSelected && IsSpare(*entry->TargetData);
    if (entry->IsChecked)
        SelectedItems.push_back(entry->TargetData);
    else
        std::erase(SelectedItems, entry->TargetData);
}

void UiWinPopUpDeleteInventoryItems::OnConfirmButtonClicked() {
    const auto isRare = [](const ItemPtr& item) { return item->ItemRarity() > Rarity::Grade2; };
    if (SelectedItems.empty())
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoItemSelectedMsg);
    else if (std::ranges::any_of(SelectedItems, isRare))
        UiWinSimpleConfirm::CreateB1(ConstString.UI_DeleteRareItemWarningMsg,
                                     Bind(this, &UiWinPopUpDeleteInventoryItems::Sell));
    else
        Sell();
}

void UiWinPopUpDeleteInventoryItems::Sell() {
    const auto done = [callback = afterDeletionCallback, close = Bind(this, &UiWindow::Hide)] {
        if (callback)
            callback();
        close();
    };
    const SaleSteps steps{.ShowsGain = false, .Done = done};
    if (invenType == InventoryType::Equipment)
        return SellEquipment(SelectedItems, steps);
    ItemCounts counts;
    for (const ItemPtr& stack : SelectedItems)
        counts[stack->BaseItemIndex] += stack->StackCount();
    SellMiscItems(counts, steps);
}

void UiWinEquipmentIconToSell::OnCreate() {
    iconHandler = StandardIconCache::CreateIconObjectUnder(Owner());
    iconHandler->SetClickHandler(Bind(this, [this](StandardIconHandler& icon, bool isLongPress) {
        if (isLongPress)
            icon.OpenDetails();
        else if (OnItemDeselected)
            OnItemDeselected(ItemData());
    }));
    Clear();
}

void UiWinEquipmentIconToSell::UpdateFrom(const ItemPtr& item) { iconHandler->UpdateFrom(item); }

ItemPtr UiWinEquipmentIconToSell::ItemData() const { return iconHandler->TargetItemData(); }

} // namespace inn
