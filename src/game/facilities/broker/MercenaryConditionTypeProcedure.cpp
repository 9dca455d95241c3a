#include "facilities/broker/MercenaryConditionTypeProcedure.h"

#include "data/SpecManagers.h"
#include "data/rooms/GuestRules.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "data/texts/StatNameLangSpecManager.h"
#include "heroes/HeroData.h"

#include <algorithm>

namespace inn {

namespace {

using Condition = MercenaryConditionType;

constexpr std::pair<Condition, ParamType> stats[] = {
    {Condition::MasteryBuild, ParamType::BuildPoint},
    {Condition::MasteryBlacksmith, ParamType::BlacksmithPoint},
    {Condition::MasteryExploration, ParamType::ExplorationPoint},
    {Condition::MasteryCook, ParamType::CookPoint},
    {Condition::MasteryAlchemy, ParamType::AlchemyPoint},
    {Condition::StatSumAtk, ParamType::SumAtk},
    {Condition::StatPhysicalAC, ParamType::PhysicalAC},
    {Condition::StatMagicalAC, ParamType::MagicalAC},
    {Condition::StatHit, ParamType::Hit},
    {Condition::StatHP, ParamType::HP},
    {Condition::StatDodge, ParamType::Dodge},
};

float ValueOf(ParamType stat, const HeroData& hero) {
    const ActorParameter& values = hero.Parameters;
    switch (stat) {
    case ParamType::SumAtk: return static_cast<float>(values.Attack(false, hero.HeroType));
    case ParamType::PhysicalAC: return static_cast<float>(values.Defence(false, HeroType::Physical));
    case ParamType::MagicalAC: return static_cast<float>(values.Defence(false, HeroType::Magical));
    case ParamType::Hit: return values.Accuracy();
    case ParamType::HP: return static_cast<float>(values.MaxHP());
    case ParamType::Dodge: return values.Dodge();
    default: return std::trunc(values.GetAbsoluteValueCommon(false, stat));
    }
}

std::string GetParamTypeConditionString(ParamType stat, float value) {
    const std::string name = Specs().StatNameSpec->FindByType(stat);
    return Format(ConstString.UI_MercenaryBroker_ConditionStatFormat,
                  value >= 1 ? Format("{0} {1}", name, static_cast<int>(value))
                             : Format("{0} {1:0}%", name, value * 100));
}

} // namespace

ParamType MercenaryConditionTypeProcedure::ToParamType(Condition type) {
    const auto found = std::ranges::find(stats, type, &std::pair<Condition, ParamType>::first);
    return found == std::end(stats) ? ParamType::Invalid : found->second;
}

bool MercenaryConditionTypeProcedure::IsMet(Condition type, float value, const HeroData& hero) {
    if (const ParamType stat = ToParamType(type); stat != ParamType::Invalid)
        return value <= ValueOf(stat, hero);
    return GuestRules::MeetsCondition(type, value, *hero.HeroSpec, hero.CurrentLevel).value_or(false);
}

std::string MercenaryConditionTypeProcedure::GetConditionString(Condition type, float value) {
    const Text& kindFormat = ConstString.UI_MercenaryBroker_ConditionClassFormat;
    if (type == Condition::HeroMinLevel)
        return Format(ConstString.UI_MercenaryTradeHeroRequiredLevel, static_cast<int>(value));
    if (const ParamType stat = ToParamType(type); stat != ParamType::Invalid)
        return GetParamTypeConditionString(stat, value);
    if (const ClassType wanted = GuestRules::ToClassType(type); wanted != ClassType::Invalid)
        return Format(kindFormat, Specs().HeroClassTypeNameLang->FindByName(ToText(wanted)));
    if (const GenderType wanted = GuestRules::ToGenderType(type); wanted != GenderType::None)
        return Format(kindFormat,
                      wanted == GenderType::Male ? ConstString.UI_SexMale : ConstString.UI_SexFemale);
    return Format("{0}", value);
}

} // namespace inn
