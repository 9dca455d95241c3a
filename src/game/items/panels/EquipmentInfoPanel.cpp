#include "items/panels/EquipmentInfoPanel.h"

#include "app/account/PlayerData.h"
#include "data/formulas/Blacksmith.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/windows/ReclassifyWindows.h"
#include "facilities/blacksmith/windows/UiWinBlacksmith.h"
#include "items/ItemInventoryData.h"
#include "items/ItemRequests.h"
#include "items/lists/ItemLists.h"
#include "items/windows/EquipmentBlocks.h"
#include "items/windows/ItemDisplays.h"
#include "items/windows/SaleWindows.h"
#include "quests/main/ContentLocks.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(EquipmentInfoPanel, ItemInfoPanel, ItemInfo, EquipableClassHelper, EquipSalePriceHelper,
         ReinforceButton, ReclassifyButton, SaleButton, LockButtonSprite, EquipListController,
         OnLockButtonClicked, OnReinforceButtonClicked, OnReclassifyButtonClicked, OnSaleButtonClicked);

AdvenceListContent& EquipmentInfoPanel::HostList() const { return *EquipListController->ListContents; }

ItemContext EquipmentInfoPanel::FindContext(const ItemPtr& item) const {
    return EquipListController->FindContext(item);
}

std::int64_t EquipmentInfoPanel::SelectedItemInstanceID() const {
    return SelectedItem() ? SelectedItem()->InstanceID : 0;
}

ItemCategory EquipmentInfoPanel::SelectedItemCategory() const {
    return SelectedItem() ? SelectedItem()->BaseSpec().ItemCategory : ItemCategory::Invalid;
}

void EquipmentInfoPanel::Fill(const ItemPtr& item) {
    ItemInfo->UpdateFrom(item);
    ItemInfo->Icon->Icon().SetClickHandler(nullptr);
    EquipableClassHelper->UpdateFrom(*item);
    EquipSalePriceHelper->UpdateFrom(*item, 1);

    const bool isForQuest = item->BaseSpec().QuestType == ItemQuestType::Quest;
    ReinforceButton->SetActive(!isForQuest);
    ReclassifyButton->SetActive(!isForQuest);
    SaleButton->SetActive(!isForQuest && !item->IsLocked);
    LockButtonSprite->Name = item->IsLocked ? "ui_img_lock1" : "ui_img_lock2";
}

void EquipmentInfoPanel::OnLockButtonClicked() {
    if (CanAct())
        ToggleLock(SelectedItem(), Bind(this, [this, item = SelectedItem()] { ShowLockOf(item); }));
}

void EquipmentInfoPanel::ShowLockOf(const ItemPtr& item) {
    if (item == SelectedItem())
        Fill(item);
    EquipListController->RefreshLockState(item);
}

void EquipmentInfoPanel::OnReinforceButtonClicked() {
    if (!CanAct() ||
        ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::Blacksmith, true))
        return;
    if (SelectedItem()->ReinforceLevel >= MaxItemReinforceLevel) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_HeroDetailControl_Reinforce_MaxLevel);
        return;
    }
    UiWinBlacksmith::CreateReinforceWinWith(SelectedItem(), {})->Closing +=
        Bind(this, &EquipmentInfoPanel::OnBackFromBlacksmith);
}

void EquipmentInfoPanel::OnReclassifyButtonClicked() {
    if (!CanAct() ||
        ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::BlackSmith_Evo_Mod, true))
        return;
    UiWinPopUpSelectCatalyst::Create(SelectedItem(), Bind(this, &EquipmentInfoPanel::OnBackFromBlacksmith));
}

// Pieces may have been changed, replaced or taken apart.
void EquipmentInfoPanel::OnBackFromBlacksmith() {
    const ItemPtr item = Player().InventoryData->FindEquipmentItemWithHeroInventory(SelectedItemInstanceID());
    DeselectItem();
    EquipListController->CreateListContents(nullptr, true, false, false);
    if (item)
        SelectItemIconOfItemData(item);
    if (!SelectedItem())
        Clear();
}

void EquipmentInfoPanel::CheckItemsGradeFirstAndSaleItem(Action successCallback) {
    if (!CanAct())
        return;
    const ItemPtr item = SelectedItem();
    if (item->OwnerHeroInstanceId != 0)
        UiWinSimpleNotification::CreateA1(ConstString.UI_HeroManagement_CannotSellEquip);
    else if (item->IsModifying())
        UiWinSimpleNotification::CreateA1(ConstString.UI_HeroManagement_CannotSellModifying);
    else
        UiWinPopUpItemSale::CreateForEquip({item}, Bind(this, [=, this] { SaleItem(successCallback); }));
}

void EquipmentInfoPanel::SaleItem(Action successCallback) {
    if (!CanAct())
        return;
    if (!IsSpare(*SelectedItem())) // locked from the confirmation
        return ShowLockOf(SelectedItem());
    const auto done = Bind(this, [=, this, busy = GoBusy()] {
        if (successCallback)
            successCallback();
        Clear();
        EquipListController->CreateListContents(nullptr, true, false, false);
    });
    SellEquipment({SelectedItem()}, {.IsGoldFirst = true, .Done = done});
}

} // namespace inn
