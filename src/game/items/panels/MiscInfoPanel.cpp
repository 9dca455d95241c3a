#include "items/panels/MiscInfoPanel.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/windows/UiWinBlacksmith.h"
#include "items/ItemInventoryData.h"
#include "items/ItemRequests.h"
#include "items/ItemRules.h"
#include "items/ItemTexts.h"
#include "items/ItemUse.h"
#include "items/lists/ItemLists.h"
#include "items/panels/MiscItemSaleController.h"
#include "items/windows/ItemDisplays.h"
#include "items/windows/SaleWindows.h"
#include "quests/main/ContentLocks.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(MiscInfoPanel, ItemInfoPanel, IconHolder, ItemNameLabel, ItemUseLabel, EquipSalePriceHelper,
         UseButton, UseAllButton, ItemCraftButton, SaleButton, MiscListController, HandleUseButtonClicked,
         OnCraftButtonClicked, OnSaleButtonClicked);

static ItemCounts WholeOf(const ItemInstance& stack) { return {{stack.BaseItemIndex, stack.StackCount()}}; }

AdvenceListContent& MiscInfoPanel::HostList() const { return *MiscListController->ListContents; }

ItemContext MiscInfoPanel::FindContext(const ItemPtr& item) const {
    return MiscListController->FindContext(item);
}

void MiscInfoPanel::SelectItemIconOfItemData(int baseIndex) {
    for (const ItemContext& context : MiscListController->IconDataList)
        if (context->TargetData && context->TargetData->BaseItemIndex == baseIndex)
            return SelectItem(context);
}

void MiscInfoPanel::Fill(const ItemPtr& item) {
    const ItemGenBaseSpec& spec = item->BaseSpec();
    IconHolder->Icon().UpdateFrom(item);
    IconHolder->Icon().SetClickHandler(nullptr);
    ItemNameLabel->Text = ItemTexts::Name(*item);
    ItemUseLabel->Text = ItemTexts::Use(spec).value_or(ItemUseLabel->Text);
    EquipSalePriceHelper->UpdateFrom(*item, item->StackCount());

    const bool isForQuest = spec.QuestType == ItemQuestType::Quest;
    UseButton->SetActive(IsUsable(spec));
    UseAllButton->SetActive(IsUsable(spec));
    ItemCraftButton->SetActive(!isForQuest && Specs().ItemGenSpec->FindCraftSpec(item->BaseItemIndex));
    SaleButton->SetActive(!isForQuest && item->SellPrice() > 0);
}

void MiscInfoPanel::ClearAndRebuild() {
    Clear();
    MiscListController->CreateListContents(true, false, true);
}

// --- Using

void MiscInfoPanel::HandleUseButtonClicked(bool useAll) {
    if (!CanAct())
        return;
    const ItemPtr stack = SelectedItem();
    UseItem(stack, useAll, Bind(this, [=, this, busy = GoBusy()](bool isUsedUp) {
                if (isUsedUp)
                    ClearAndRebuild();
                else
                    ShowWhatIsLeftOf(stack);
            }));
}

void MiscInfoPanel::ShowWhatIsLeftOf(const ItemPtr& stack) {
    Free();
    if (stack == SelectedItem())
        Fill(stack);
    MiscListController->RefreshCountLabel(stack);
}

// --- Crafting

void MiscInfoPanel::OnCraftButtonClicked() {
    if (!CanAct() ||
        ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::Blacksmith, true))
        return;
    const auto refresh = Bind(this, &MiscInfoPanel::OnCrafted);
    UiWinBlacksmith::CreateCraftWith(SelectedItem(), refresh)->Closing +=
        refresh; // its other tabs use up stacks too
}

void MiscInfoPanel::OnCrafted() {
    const int baseIndex = SelectedItem() ? SelectedItem()->BaseItemIndex : ItemGenBaseSpec::InvalidIndex;
    DeselectItem();
    MiscListController->CreateListContents(true, false, false);
    if (Player().InventoryData->GetMiscItemTotalCount(baseIndex) < 1)
        Close();
    else
        SelectItemIconOfItemData(baseIndex);
}

// --- Selling

void MiscInfoPanel::CheckItemsAndSaleItem(Action successCallback) {
    if (!CanAct())
        return;
    const ItemCounts counts = WholeOf(*SelectedItem());
    if (!MiscItemSaleController::CheckItemsContainsCannotSell(counts))
        UiWinPopUpItemSale::CreateForMisc(counts, Bind(this, [=, this] { SaleItem(successCallback); }));
}

void MiscInfoPanel::SaleItem(Action successCallback) {
    if (!CanAct())
        return;
    const auto clear = Bind(this, [this, busy = GoBusy()] { ClearAndRebuild(); });
    SellMiscItems(WholeOf(*SelectedItem()), {.AfterRemoval = clear, .Done = std::move(successCallback)});
}

} // namespace inn
