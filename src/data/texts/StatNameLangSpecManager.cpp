#include "data/texts/StatNameLangSpecManager.h"

#include "data/SpecManagers.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/texts/TextReader.h"
#include "foundation/Rounding.h"
#include "foundation/text/BBCodeType.h"

namespace inn {

StatNameLangSpecManager::StatNameLangSpecManager(std::string_view table)
    : specs(table),
      byType(specs, Repeated::IsLeft, "[StatNameLangSpec] Duplicated StatNameLangSpec name : '{0}'") {}

const Text& StatNameLangSpecManager::FindByType(ParamType pType) const {
    return TextIn(byType.Need("Failed to find StatNameLangSpec : {0}", pType), Specs().Reader.Language);
}

std::string StatNameLangSpecManager::GetStringOfPassiveSkill(const PassiveSkillSpec& pSpec,
                                                             bool isBlue) const {
    const ParamType type = PassiveSkillSpecManager::GetTypeOfSpec(pSpec);
    const float value = PassiveSkillSpecManager::GetMainValueOfSpec(pSpec, type);
    const std::string amount = type == ParamType::ManaMax || type == ParamType::ManaGain
                                   ? Format("{0}", Truncated(value))
                               : type == ParamType::Exploration_AddItem ? Format("{0:0}%", value * 100)
                                                                        : Format("{0:0.##}%", value * 100);
    const Text& name = FindByType(type);
    return isBlue ? Format("{0} [{2}]+{1}[-]", name, amount, GetBBCode(BBCodeType::Blue))
                  : Format("{0} +{1}", name, amount);
}

ParamType ItemMainValueTypeExtension::ToParamType(ItemMainValueType type) {
    switch (type) {
    case ItemMainValueType::PhysicalAtk: return ParamType::PhysicalAtk;
    case ItemMainValueType::PhysicalAC: return ParamType::PhysicalAC;
    case ItemMainValueType::MagicalAtk: return ParamType::MagicalAtk;
    case ItemMainValueType::MagicalAC: return ParamType::MagicalAC;
    case ItemMainValueType::Critical: return ParamType::Critical;
    case ItemMainValueType::CriticalDmg: return ParamType::CriticalDmg;
    case ItemMainValueType::Dodge: return ParamType::Dodge;
    case ItemMainValueType::Block: return ParamType::Block;
    case ItemMainValueType::HP: return ParamType::HP;
    case ItemMainValueType::Atk_Multiply: return ParamType::Atk_Multiply;
    case ItemMainValueType::HP_Multiply: return ParamType::HP_Multiply;
    case ItemMainValueType::AC_Multiply: return ParamType::AC_Multiply;
    case ItemMainValueType::CriticalDmg_Addition: return ParamType::CriticalDmg_Addition;
    default: return ParamType::Invalid;
    }
}

const Text& ItemMainValueTypeExtension::GetValueNameStringForUI(ItemMainValueType type) {
    const bool isNamed = type != ItemMainValueType::Dodge && type != ItemMainValueType::Block;
    return Specs().StatNameSpec->FindByType(isNamed ? ToParamType(type) : ParamType::Invalid);
}

} // namespace inn
