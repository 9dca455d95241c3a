#include "items/ItemTexts.h"

#include "data/SpecManagers.h"
#include "data/formulas/Items.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/items/ItemValueTexts.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "data/texts/StatNameLangSpecManager.h"
#include "heroes/stats/StatProcedure.h"
#include "items/ItemRules.h"
#include "ui/texts/DurationUIProcedure.h"

namespace inn {

std::string ItemTexts::Name(const ItemInstance& item) {
    return Specs().ItemNameLangSpec->FindByName(item.BaseSpec().UiNameId, &item);
}

std::string ItemTexts::ReinforcedName(const ItemInstance& item) {
    return item.ReinforceLevel < 1 ? Name(item) : Format("{1} +{0}", item.ReinforceLevel, Name(item));
}

// What a party takes along works through a passive skill. A share is shown in percent.
static std::string WithPassiveValue(const std::string& format, const ItemGenBaseSpec& spec) {
    const bool isTakenAlong = spec.ItemSubCategory == ItemSubCategory::CombatConsumable ||
                              spec.ItemSubCategory == ItemSubCategory::ExplorationConsumable;
    const PassiveSkillSpec* const skill =
        isTakenAlong ? Specs().PassiveSkillSpec->GetSpecByIdAndLevel(spec.HasPassiveID, 0) : nullptr;
    if (!skill)
        return format;
    const float value =
        PassiveSkillSpecManager::GetMainValueOfSpec(*skill, PassiveSkillSpecManager::GetTypeOfSpec(*skill));
    return Format(format, value < 1 ? value * 100 : value);
}

std::optional<std::string> ItemTexts::Use(const ItemGenBaseSpec& spec) {
    const std::string format = Specs().LocationNameLangSpec->FindByName(spec.UsePlace);
    if (!IsUsable(spec))
        return WithPassiveValue(format, spec);
    switch (spec.UseValueCount) {
    case 0: return format;
    case 1: return Format(format, spec.UseValue0);
    case 2: // a boost: its minutes and its percent
        return Format(format, DurationUIProcedure::GetDurationLabel(TimeSpan::FromMinutes(spec.UseValue0)),
                      spec.UseValue1);
    default: return std::nullopt;
    }
}

ItemStatText ItemTexts::MainStat(const ItemInstance& item) {
    const ItemMainValueType type = item.BaseSpec().MainValueType;
    return {StatProcedure::ConvertParamTypeToUiNameString(StatProcedure::ConvertToParamType(type)),
            ItemMainValueTypeExtension::GetValueStringForUI(type, item.MainValue)};
}

std::string ItemTexts::MainValueRange(const ItemInstance& item) {
    const auto valueAt = [&](ItemInnerGrade grade, const ItemMainValueFactorSpec& factor) {
        return ItemMainValueTypeExtension::GetValueStringForUI(
            item.BaseSpec().MainValueType,
            CommonCalculator::CalculateItemMainValue(item.BaseSpec(), item.ReinforceLevel, grade,
                                                     factor.MainValueFactor));
    };
    const ItemGenSpecManager& specs = *Specs().ItemGenSpec;
    return Format(ConstString.UI_RangeFormatWithNewLine,
                  valueAt(ItemInnerGrade::Grade1, specs.GetMinMainValueFactorSpec()),
                  valueAt(ItemInnerGrade::Grade6, specs.GetMaxMainValueFactorSpec()));
}

std::vector<ItemStatText> ItemTexts::Options(const ItemInstance& item, int places) {
    std::vector<ItemStatText> lines;
    for (int place = 0; place < std::min(places, item.Options.Count()); ++place) {
        const ItemGenOptionSpec* const option = Specs().ItemGenSpec->FindOption(item.Options[place]);
        if (!option || item.Options[place] == ItemGenOptionSpec::InvalidOptionIndex)
            continue;
        const float value = place < item.OptionValues.Count() ? item.OptionValues[place] : 0;
        lines.push_back({Specs().StatNameSpec->FindByType(option->ParamType),
                         "+" + ItemGenOptionSpecExtension::GetValueStringForUI(*option, value)});
    }
    return lines;
}

} // namespace inn
