#include "items/windows/ItemDetailWindows.h"

#include "app/account/PlayerData.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "items/ItemRequests.h"
#include "items/ItemTexts.h"
#include "items/windows/EquipmentBlocks.h"
#include "items/windows/ItemDisplays.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiWinPopUpEquipDetail, UiWindow, EquipmentStat, EquipableClassHelper, EquipSalePriceHelper, IdLabel,
         OwnerInfo, OwnerHeroIcon, LockButtonObject, LockButtonSprite, OnLockButtonClicked);
BINDABLE(UiWinPopUpItemDetailIconHolder, Component);
BINDABLE(UiWinPopUpConsumableDetail, UiWindow, IconHolder, ItemNameLabel, ItemUseLabel, EquipSalePriceHelper,
         OnOkClicked);

void OpenItemDetails(const ItemPtr& item) {
    if (item && ItemGenSpecManager::IsEquipment(item->BaseSpec()))
        UiWinPopUpEquipDetail::Create(item);
    else
        UiWinPopUpConsumableDetail::Create(item);
}

// --- Equipment

Ref<UiWinPopUpEquipDetail> UiWinPopUpEquipDetail::Create(const ItemPtr& item) { return Open(item, false); }

Ref<UiWinPopUpEquipDetail> UiWinPopUpEquipDetail::CreateForArenaResult(const ItemPtr& item) {
    return Open(item, true);
}

Ref<UiWinPopUpEquipDetail> UiWinPopUpEquipDetail::Open(const ItemPtr& item, bool isArenaResult) {
    if (!item)
        return {};
    const auto window = Push<UiWinPopUpEquipDetail>(item->OwnerHeroInstanceId != 0 && !isArenaResult
                                                        ? "UI2/Window/ItemDetail/WinPopUpEquipDetailWithHero"
                                                        : "UI2/Window/ItemDetail/WinPopUpEquipDetail");
    window->TargetItem = item;
    window->isArenaResult = isArenaResult;
    window->Init();
    window->Show();
    return window;
}

void UiWinPopUpEquipDetail::Init() {
    EquipmentStat->UpdateFrom(TargetItem);
    EquipmentStat->Icon->Icon().SetClickHandler(nullptr);
    if (OwnerInfo)
        SetOwnerHeroInfo();
    EquipableClassHelper->UpdateFrom(*TargetItem);
    EquipSalePriceHelper->UpdateFrom(*TargetItem, 1);
    IdLabel->Text = std::to_string(TargetItem->BaseItemIndex);
    RefreshLockInfo();
}

void UiWinPopUpEquipDetail::SetOwnerHeroInfo() {
    const HeroDataManager& heroes = *Player().HeroManager;
    OwnerInfo->SetActive(heroes.ContainsId(TargetItem->OwnerHeroInstanceId));
    if (!OwnerInfo->IsSelfActive())
        return;
    OwnerHeroIcon->Icon().UpdateFrom(heroes.FindById(TargetItem->OwnerHeroInstanceId));
    OwnerHeroIcon->Icon().SetClickHandler(nullptr);
}

void UiWinPopUpEquipDetail::RefreshLockInfo() {
    // A result may wait until a find is sold, and some pieces were made only to be shown.
    const bool isOwned =
        Player().InventoryData->FindEquipmentItemWithHeroInventory(TargetItem->InstanceID) != nullptr;
    LockButtonObject->SetActive(!isArenaResult && isOwned);
    LockButtonSprite->Name = TargetItem->IsLocked ? "ui_img_lock1" : "ui_img_lock2";
}

void UiWinPopUpEquipDetail::OnLockButtonClicked() {
    ToggleLock(TargetItem, Bind(this, &UiWinPopUpEquipDetail::ShowNewLockState));
}

void UiWinPopUpEquipDetail::ShowNewLockState() {
    EquipmentStat->UpdateFrom(TargetItem);
    RefreshLockInfo();
    OnLockStateChanged(TargetItem);
}

// --- All other items

void UiWinPopUpItemDetailIconHolder::UpdateFrom(const ItemPtr& itemInstance, bool forDisplay) {
    StandardIconHandler& icon = Owner().Get<StandardIconDefaultHolder>()->Icon();
    icon.UpdateFrom(itemInstance, forDisplay);
    icon.SetTouchable(false);
}

Ref<UiWinPopUpConsumableDetail> UiWinPopUpConsumableDetail::Create(const ItemPtr& itemInstance) {
    if (!itemInstance)
        return {};
    const auto window = Push<UiWinPopUpConsumableDetail>("UI2/Window/ItemDetail/WinPopUpConsumableDetail");
    window->TargetItemInstance = itemInstance;
    window->SetWindowDepth(BaseDepth);
    window->Init();
    window->Show();
    return window;
}

void UiWinPopUpConsumableDetail::Init() {
    const ItemInstance& item = *TargetItemInstance;
    IconHolder->UpdateFrom(TargetItemInstance, true);
    ItemNameLabel->Text = ItemTexts::Name(item);
    ItemUseLabel->Text = ItemTexts::Use(item.BaseSpec()).value_or(ItemUseLabel->Text);
    EquipSalePriceHelper->UpdateFrom(item, 1);
}

} // namespace inn
