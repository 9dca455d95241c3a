#include "heroes/icons/UiHeroEquipmentIcon.h"

#include "data/constants/SharedConstants.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "items/icons/ItemIconControls.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiHeroEquipmentIcon, Component, SlotIndex, IconSlotType);
BINDABLE(UiHeroEquipmentIconUpdater, Component, UpdaterType, Equipments);

using SharedConstants::HeroEquipmentSlotTypeInfo;

// --- One slot

StandardIconHandler& UiHeroEquipmentIcon::IconHandler() {
    if (iconHandler)
        return *iconHandler;
    iconHandler = StandardIconCache::CreateIconObjectUnder(Owner());
    iconHandler->SetClickableEvenWithNullData();
    iconHandler->SetClickHandler(
        Bind(this, [this](StandardIconHandler&, bool isLongPress) { Clicked(*this, isLongPress); }));
    iconHandler->CheckControl->SetCheckType(StandardIconCheckType::Dot);
    iconHandler->EquipmentIconControl->HideEquippedFlag();
    return *iconHandler;
}

void UiHeroEquipmentIcon::UpdateFrom(const ItemPtr& itemInstance, ItemSlotType slotType, int slotIndex) {
    IconSlotType = slotType;
    SlotIndex = slotIndex;
    IconHandler().UpdateFrom(itemInstance);
    if (!itemInstance)
        IconHandler().EquipmentIconControl->SetEmptyEquipmentBackground(slotType);
}

void UiHeroEquipmentIcon::Clear() {
    IconHandler().ClearAndShowBaseBackgroundImage();
    IconHandler().EquipmentIconControl->EquippableIndicator->RemoveIndicator();
}

void UiHeroEquipmentIcon::ShowEquippableItemIndicator(ItemSlotType slotType, const HeroSpec& heroSpec) {
    IconHandler().EquipmentIconControl->EquippableIndicator->ShowEquippableItemIndicator(slotType, heroSpec);
}

void UiHeroEquipmentIcon::ShowHasSuperiorCandidateMark() {
    IconHandler().EquipmentIconControl->HasSuperiorMark->EnableMark();
}

// --- A row

void UiHeroEquipmentIconUpdater::UpdateFrom(const HeroData* heroData) {
    if (!heroData)
        return Clear();
    int slot = equipmentIndexOffset();
    for (const Ref<UiHeroEquipmentIcon>& icon : Equipments) {
        const ItemPtr worn = slot < heroData->Equipments.Count() ? heroData->Equipments[slot] : nullptr;
        icon->UpdateFrom(worn, HeroEquipmentSlotTypeInfo.at(slot), slot);
        ++slot;
    }
}

void UiHeroEquipmentIconUpdater::Clear() {
    for (const Ref<UiHeroEquipmentIcon>& icon : Equipments)
        icon->Clear();
}

void UiHeroEquipmentIconUpdater::ShowEquippableItemIndicator(const HeroSpec& heroSpec) {
    int slot = equipmentIndexOffset();
    for (const Ref<UiHeroEquipmentIcon>& icon : Equipments)
        icon->ShowEquippableItemIndicator(HeroEquipmentSlotTypeInfo.at(slot++), heroSpec);
}

void UiHeroEquipmentIconUpdater::ShowHasSuperiorCandidateMark() {
    for (const Ref<UiHeroEquipmentIcon>& icon : Equipments)
        icon->ShowHasSuperiorCandidateMark();
}

void UiHeroEquipmentIconUpdater::ShowSelectedFrame(int index) {
    Equipments.at(index)->IconHandler().CheckControl->SetChecked(true);
}

void UiHeroEquipmentIconUpdater::ClearSelctedFrame() {
    for (const Ref<UiHeroEquipmentIcon>& icon : Equipments)
        icon->IconHandler().CheckControl->SetChecked(false);
}

} // namespace inn
