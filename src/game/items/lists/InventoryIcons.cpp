#include "items/lists/InventoryIcons.h"

#include "app/account/PlayerData.h"
#include "data/items/ItemInstance.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "items/icons/ItemIconControls.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

// --- All kinds

template <class Self, class T> Self& InventoryIcon<Self, T>::CreateUnder(Object& row) {
    using Context = InventoryIconContext<T>;
    Self& cell = Object::Make("InventoryIcon", row).Add<Self>();
    StandardIconHandler& icon = StandardIconCache::CreateIconObjectUnder(cell.Owner());
    cell.IconHandler = icon;
    // The icon lies below the cell, which therefore outlasts these.
    icon.SetClickHandler(
        [&cell](StandardIconHandler&, bool isLongPress) { cell.Clicked(cell, isLongPress); });
    icon.CheckControl->CheckStatusChanged += [&cell](StandardIconHandler& changed) {
        cell.WriteBack(&Context::IsChecked, changed.CheckControl->IsChecked());
    };
    icon.ButtonColorStatusChanged += [&cell](StandardIconHandler& changed) {
        cell.WriteBack(&Context::IsButtonColorActive, changed.IsButtonColorActive());
    };
    return cell;
}

template <class Self, class T>
void InventoryIcon<Self, T>::WriteBack(bool InventoryIconContext<T>::* field, bool value) {
    if (CurrentIconContext && Shows(CurrentIconContext->TargetData))
        (*CurrentIconContext).*field = value;
}

template <class Self, class T> void InventoryIcon<Self, T>::Clear(bool isTemporary) {
    CurrentIconContext = nullptr;
    IconHandler->SetIconType(HandlerType::None);
    IconHandler->OtherItemIconControl->Clear();
    IconHandler->CheckControl->SetChecked(false);
    IconHandler->ItemSellCountControl->ClearSellCount();
    if (isTemporary)
        IconHandler->HideAllContentsToMakeInvisibleIcon();
}

template <class Self, class T> void InventoryIcon<Self, T>::OnAfterUpdate() {
    const ContextPtr<T> context = CurrentIconContext;
    if (!context)
        return;
    StandardIconHandler& icon = *IconHandler;
    if (!Shows(context->TargetData))
        Draw(*context);
    FollowFirst(*context);
    if (context->IsChecked != icon.CheckControl->IsChecked())
        icon.CheckControl->SetChecked(context->IsChecked);
    if (context->IsButtonColorActive != icon.IsButtonColorActive())
        icon.SetButtonColor(context->IsButtonColorActive);
    FollowLast(*context);
}

template class InventoryIcon<InventoryIconEquip, ItemPtr>;
template class InventoryIcon<InventoryIconConsumable, ItemPtr>;
template class InventoryIcon<InventoryIconHero, std::shared_ptr<HeroData>>;
template class InventoryIcon<InventoryIconOther, std::string>;

BINDABLE(InventoryIconEquip, Component);
BINDABLE(InventoryIconConsumable, Component);
BINDABLE(InventoryIconHero, Component);
BINDABLE(InventoryIconOther, Component);

// --- Items

static void FollowSellCost(StandardIconHandler& icon, const InventoryIconContext<ItemPtr>& context) {
    if (context.IsSellTarget())
        icon.ItemSellCostControl->SetSellCost(*context.TargetData, context.SellCount);
    else
        icon.ItemSellCostControl->ClearSellCost();
}

bool InventoryIconEquip::Shows(const ItemPtr& item) const {
    return IconHandler->EquipmentIconControl->TargetItem == item;
}

void InventoryIconEquip::Draw(const InventoryIconContext<ItemPtr>& context) {
    IconHandler->EquipmentIconControl->UpdateFrom(context.TargetData, false, context.IsButtonColorActive);
}

void InventoryIconEquip::FollowLast(const InventoryIconContext<ItemPtr>& context) {
    EquipmentStandardIconControl& control = *IconHandler->EquipmentIconControl;
    if (control.LockSprite->Owner().IsSelfActive() != context.TargetData->IsLocked)
        control.RefreshLockInfo();
    FollowSellCost(*IconHandler, context);
    if (Player().LocalStorage.NewEquipmentStorage.Has(context.TargetData->InstanceID))
        control.ShowNewMark();
}

void InventoryIconConsumable::OnStart() {
    IconHandler->SetDecreaseSellCountClickHandler(
        [this](StandardIconHandler&, bool isLongPress) { DecreaseSellCountClicked(*this, isLongPress); });
}

bool InventoryIconConsumable::Shows(const ItemPtr& item) const {
    return IconHandler->TargetItemData() == item;
}

void InventoryIconConsumable::Draw(const InventoryIconContext<ItemPtr>& context) {
    IconHandler->UpdateFrom(context.TargetData);
}

void InventoryIconConsumable::FollowLast(const InventoryIconContext<ItemPtr>& context) {
    FollowSellCost(*IconHandler, context);
    // The price lies over it, and "3/200" has it too. Whether there is a count at all is up to the icon.
    IconHandler->MiscItemIconControl->CountLabel->Visible = !context.IsSellTarget();
    if (context.IsSellTarget())
        IconHandler->ItemSellCountControl->SetSellCount(context.SellCount, context.TargetData->StackCount());
    else
        IconHandler->ItemSellCountControl->ClearSellCount();
}

// --- Heroes

bool InventoryIconHero::Shows(const Target& hero) const { return IconHandler->TargetHeroData() == hero; }

void InventoryIconHero::Draw(const InventoryIconContext<Target>& context) {
    IconHandler->HeroIconControl->UpdateFrom(context.TargetData, false, context.IsButtonColorActive);
}

void InventoryIconHero::FollowFirst(InventoryIconContext<Target>& context) {
    HeroStandardIconControl& control = *IconHandler->HeroIconControl;
    if (control.LockSprite->Owner().IsSelfActive() != context.TargetData->IsLocked)
        control.RefreshHeroLockInfo();
    if (!std::exchange(context.IsNeedToCheckParty, false))
        return;
    const InventoryIconContext<Target> before = context; // drawing writes the icon's own colour back
    IconHandler->UpdateFrom(context.TargetData);
    context = before;
}

void InventoryIconHero::FollowLast(const InventoryIconContext<Target>& context) {
    if (context.IsInPartyLabelActive)
        IconHandler->HeroStateLabelControl->SetInPartyLabel();
    else
        IconHandler->HeroStateLabelControl->ClearInPartyLabel();
    if (Player().LocalStorage.NewHeroStroage.Has(context.TargetData->InstanceID))
        IconHandler->HeroIconControl->ShowNewMark();
}

// --- Pictures

bool InventoryIconOther::Shows(const std::string& textureName) const {
    return IconHandler->OtherItemIconControl->CurrentTextureName() == textureName;
}

void InventoryIconOther::Draw(const InventoryIconContext<std::string>& context) {
    IconHandler->OtherItemIconControl->UpdateFromTextureName(context.TargetData);
}

} // namespace inn
