#include "items/windows/ItemDisplays.h"

#include "data/SpecManagers.h"
#include "data/items/ItemDropSetSpec.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "engine/core/Bindable.h"
#include "heroes/icons/HeroClassIconImageNameProcedure.h"
#include "items/ItemRules.h"
#include "items/ItemSpriteNames.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiEquipableClassHelper, Component, EquipableClasses, AllEquipableLabel, Align);
BINDABLE(UiEquipSalePriceHelper, Component, PriceLabel);
BINDABLE(CatalystPerformanceDescriptionItem, Component, InnerGradeMark, Probability);

void UiEquipableClassHelper::UpdateFrom(const ItemInstance& item) {
    constexpr float spacing = 30;
    const std::vector<ClassType> classes = EquippableClassProcedure::GetEquippableClassTypes(item);
    const int count = static_cast<int>(classes.size());
    const int slots = static_cast<int>(EquipableClasses.size());
    const bool isForAll = AllEquipableLabel && count >= slots;
    if (AllEquipableLabel)
        AllEquipableLabel->Owner().SetActive(isForAll);

    for (int slot = 0; slot < slots; ++slot) {
        Sprite& sprite = *EquipableClasses[slot];
        const int shown = Align == Alignment::Right ? slot - (slots - count) : slot;
        sprite.Owner().SetActive(!isForAll && shown >= 0 && shown < count);
        if (!sprite.Owner().IsSelfActive())
            continue;
        sprite.Name = HeroClassIconImageNameProcedure::GetClassSpriteName(classes[shown]);
        if (Align == Alignment::Center)
            sprite.Owner().SetLocalPosition({static_cast<float>(2 * slot - (count - 1)) * spacing / 2, 0, 0});
    }
}

void UiEquipSalePriceHelper::UpdateFrom(const ItemInstance& item, int count) {
    PriceLabel->Text = Format("{0:n0}", std::int64_t{count} * item.SellPrice());
}

void CatalystPerformanceDescriptionItem::SetDescription(ItemInnerGrade grade, Rarity catalystGrade) {
    Clear(grade);
    if (const float chance = CatalystPerformanceProcedure::Probability(grade, catalystGrade); chance > 0)
        Probability->Text = Format("{0:0.0#}%", chance);
}

void CatalystPerformanceDescriptionItem::Clear(ItemInnerGrade grade) {
    SetGradeMark(grade);
    Probability->Text = "-";
}

void CatalystPerformanceDescriptionItem::SetGradeMark(ItemInnerGrade grade) {
    InnerGradeMark->Name = EquipmentInnerGradeSpriteNameProcedure::GetInnerGradeSpriteName(grade);
    InnerGradeMark->Size = InnerGradeMark->NaturalSize();
    InnerGradeMark->Owner().SetLocalScale({1.2f, 1.2f, 1});
}

std::vector<const ItemGenBaseSpec*>
RewardIconProcedure::GetItemBaseSpecs(std::span<const ItemDropSetSpec* const> dropSets) {
    using Drops = ItemDropSetSpec;
    std::vector<const ItemGenBaseSpec*> items;
    for (const auto column : {&Drops::Item1, &Drops::Item2, &Drops::Item3, &Drops::Item4})
        for (const Drops* const dropSet : dropSets)
            if (const auto* const item =
                    dropSet ? Specs().ItemGenSpec->FindBaseSpec(dropSet->*column) : nullptr)
                items.push_back(item);
    return items;
}

void RewardIconProcedure::InitIconsWithDropSets(StandardIconDefaultHolders& iconHolders,
                                                std::span<const ItemDropSetSpec* const> dropSets) {
    iconHolders.Clear();
    const auto items = GetItemBaseSpecs(dropSets);
    const auto& icons = iconHolders.Icons();
    for (std::size_t at = 0; at < std::min(items.size(), icons.size()); ++at)
        SetItem(*icons[at], *items[at]);
}

void RewardIconProcedure::SetItem(StandardIconHandler& icon, const ItemGenBaseSpec& itemSpec) {
    icon.Clear();
    icon.SetItemCountLocationType(ItemCountShowLocationType::Hide);
    icon.UpdateFrom(&itemSpec, true);
}

} // namespace inn
