#include "items/icons/EquipmentIndicators.h"

#include "app/account/PlayerData.h"
#include "data/heroes/HeroSpec.h"
#include "data/items/ItemInstance.h"
#include "engine/core/Bindable.h"
#include "items/ItemInventoryData.h"
#include "items/ItemRules.h"
#include "ui/icons/StandardIconHandler.h"

#include <algorithm>

namespace inn {

BINDABLE(EquipmentStandardIconEquippableIndicator, StandardIconPart);
BINDABLE(EquipmentStandardIconSuperiorIndicator, StandardIconPart);
BINDABLE(EquipmentStandardIconHasSuperiorCandidateIndicator, StandardIconPart);

namespace {

bool Beats(const ItemInstance& item, const ItemInstance& other) {
    return item.BaseSpec().MainValueType == other.BaseSpec().MainValueType &&
           item.MainValue > other.MainValue;
}

bool CanReplace(const ItemGenBaseSpec& candidate, const ItemGenBaseSpec& worn) {
    const auto isShared = [&](ClassType wearer) {
        return wearer == worn.UseClass1 || wearer == worn.UseClass2;
    };
    return candidate.ItemCategory == worn.ItemCategory &&
           (isShared(candidate.UseClass1) ||
            (candidate.UseClass2 != ClassType::Invalid && isShared(candidate.UseClass2)));
}

template <class Condition> bool InventoryHas(const Condition& fits) {
    return std::ranges::any_of(Player().InventoryData->EquipItemList,
                               [&](const ItemPtr& item) { return fits(*item); });
}

} // namespace

void EquipmentStandardIconEquippableIndicator::ShowEquippableItemIndicator(ItemSlotType type,
                                                                           const HeroSpec& heroSpec) {
    slotType = type;
    targetHeroSpec = &heroSpec;
    if (!BaseIcon().TargetItemData())
        SetIndicator();
}

void EquipmentStandardIconEquippableIndicator::SetIndicator() {
    if (!targetHeroSpec)
        return;
    const ItemSubCategory wanted = ItemSlotTypeHelper::ToSubCategory(slotType);
    Owner().SetActive(InventoryHas([&](const ItemInstance& item) {
        return item.BaseSpec().ItemSubCategory == wanted &&
               EquippableClassProcedure::CanWear(targetHeroSpec->HeroClassType, item.BaseSpec());
    }));
}

void EquipmentStandardIconSuperiorIndicator::EnableSuperiorMark(ItemPtr replaced) {
    showMark = true;
    comparisonTarget = std::move(replaced);
}

void EquipmentStandardIconSuperiorIndicator::TryShow() {
    const ItemPtr item = showMark ? BaseIcon().TargetItemData() : nullptr;
    Owner().SetActive(item && (!comparisonTarget || Beats(*item, *comparisonTarget)));
}

void EquipmentStandardIconHasSuperiorCandidateIndicator::EnableMark() {
    showMark = true;
    TryShow();
}

void EquipmentStandardIconHasSuperiorCandidateIndicator::TryShow() {
    const ItemPtr worn = showMark ? BaseIcon().TargetItemData() : nullptr;
    Owner().SetActive(worn && InventoryHas([&](const ItemInstance& item) {
                          return CanReplace(item.BaseSpec(), worn->BaseSpec()) && Beats(item, *worn);
                      }));
}

} // namespace inn
