#include "items/ItemRules.h"

#include "data/SpecManagers.h"
#include "data/formulas/Items.h"
#include "data/items/ItemDropSetSpec.h"
#include "data/items/ItemGenEnumExtentions.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/tables/SpecItemStringNullChecker.h"

#include <algorithm>
#include <cmath>

namespace inn {

bool IsUsable(const ItemGenBaseSpec& spec) { return !SpecItemStringNullChecker::isNone(spec.UseType); }

std::vector<ClassType> EquippableClassProcedure::GetEquippableClassTypes(const ItemGenBaseSpec& spec) {
    using enum ClassType;
    if (spec.UseClass1 == All || spec.UseClass2 == All)
        return {Supporter, Dealer, Tanker, Archer, Magician};
    std::vector<ClassType> classes{spec.UseClass1};
    if (spec.UseClass2 != spec.UseClass1)
        classes.push_back(spec.UseClass2);
    std::erase(classes, Invalid);
    return classes;
}

std::vector<ClassType> EquippableClassProcedure::GetEquippableClassTypes(const ItemInstance& item) {
    return GetEquippableClassTypes(item.BaseSpec());
}

bool EquippableClassProcedure::CanWear(ClassType heroClass, const ItemGenBaseSpec& spec) {
    return CommonCalculator::CanWear(heroClass, spec);
}

ItemSubCategory ItemSlotTypeHelper::ToSubCategory(ItemSlotType slotType) {
    const auto& all = ItemGenEnumExtentions::SubCategoryList();
    const auto found = std::ranges::find(all, slotType, ItemGenEnumExtentions::ToSlotType);
    return found == all.end() || slotType == ItemSlotType::NoEquip ? ItemSubCategory::Invalid : *found;
}

CraftTargetItemMinMaxValueProcedure::Range
CraftTargetItemMinMaxValueProcedure::GetMinMaxValueOfItemsInDropSet(const ItemDropSetSpec& spec) {
    const ItemGenSpecManager& items = *Specs().ItemGenSpec;
    Range range;
    for (const int index : spec.ItemIdList) {
        const ItemGenBaseSpec* const item = items.FindBaseSpec(index);
        if (!item)
            continue;
        const float base = item->MainValueBase;
        const auto valueWith = [base](float quality, float factor) {
            const float value = base * quality * factor;
            return base == std::trunc(base) ? std::trunc(value) : value;
        };
        const float low = valueWith(items.GetMinQualitySpec().MainValueFactor,
                                    items.GetMinMainValueFactorSpec().MainValueFactor);
        const float high = valueWith(items.GetMaxQualitySpec().MainValueFactor,
                                     items.GetMaxMainValueFactorSpec().MainValueFactor);
        range.Min = range.Min < 0 ? low : std::min(range.Min, low);
        range.Max = range.Max < 0 ? high : std::max(range.Max, high);
    }
    return range;
}

static int FrequencyOf(ItemInnerGrade innerGrade, Rarity catalystGrade) {
    const ItemGenInnerGradeSpec* const quality = Specs().ItemGenSpec->GetQualitySpec(innerGrade);
    if (!quality || catalystGrade < Rarity::Grade1 || catalystGrade > Rarity::Grade5)
        return 0;
    const int byCatalyst[] = {quality->FrequencyByCatalystGrade1, quality->FrequencyByCatalystGrade2,
                              quality->FrequencyByCatalystGrade3, quality->FrequencyByCatalystGrade4,
                              quality->FrequencyByCatalystGrade5};
    return byCatalyst[static_cast<int>(catalystGrade)];
}

int CatalystPerformanceProcedure::FrequencyTotal(Rarity catalystGrade) {
    using enum ItemInnerGrade;
    int total = 0;
    for (const ItemInnerGrade grade : {Grade1, Grade2, Grade3, Grade4, Grade5, Grade6})
        total += FrequencyOf(grade, catalystGrade);
    return total;
}

float CatalystPerformanceProcedure::Probability(ItemInnerGrade innerGrade, Rarity catalystGrade) {
    const auto total = static_cast<float>(FrequencyTotal(catalystGrade));
    return total == 0 ? 0 : static_cast<float>(FrequencyOf(innerGrade, catalystGrade)) / total * 100;
}

} // namespace inn
