/*
 * Loads the buff table and links its rows to one another. The rows are read first and byName is
 * built over them, so the constructor's body can already use Find to turn names into pointers.
 * Those pointers lead into rows that this manager owns, so they hold only while it lives.
 */
#include "data/skills/BuffSpecManager.h"

#include "data/tables/SpecLinks.h"

namespace inn {

namespace {

// The constructor copies these columns into MulBuffs under the type beside them; a column without
// a row here does not get there.
constexpr struct {
    ParamType Type;
    float BuffColumns::* Value;
} bearersValues[] = {
    {ParamType::PhysicalAtk, &BuffSpec::Attack},
    {ParamType::PhysicalAC, &BuffSpec::Defence},
    {ParamType::MagicalAtk, &BuffSpec::MagicalAttack},
    {ParamType::MagicalAC, &BuffSpec::MagicalDefence},
    {ParamType::Critical, &BuffSpec::Critical},
    {ParamType::CriticalDmg, &BuffSpec::CriticalDmgRatio},
    {ParamType::Dodge, &BuffSpec::Dodge},
    {ParamType::Hit, &BuffSpec::Hit},
    {ParamType::Block, &BuffSpec::BlockChance},
    {ParamType::BlockDmg, &BuffSpec::ReduceDamage},
    {ParamType::ManaGain, &BuffSpec::ManaGain},
    {ParamType::KnockBack, &BuffSpec::KnockBack},
    {ParamType::ReflectDamage, &BuffSpec::ReflectDamage},
    {ParamType::DrainLife, &BuffSpec::Drain},
    {ParamType::Regeneration, &BuffSpec::Heal},
};

// The order is a ranking: FindMainValue stops at the first column above zero, so moving a row can
// change what a description says. Shield and ManaGain are shown as they stand, hence the factor 1.
constexpr struct {
    float BuffColumns::* Value;
    float Shown = 100;
} mainValues[] = {
    {&BuffSpec::DamageValue},
    {&BuffSpec::MagicalDamageValue},
    {&BuffSpec::DamageSelf},
    {&BuffSpec::Heal},
    {&BuffSpec::Drain},
    {&BuffSpec::CutHP},
    {&BuffSpec::Critical},
    {&BuffSpec::CriticalDmgRatio},
    {&BuffSpec::AnimationSpeed},
    {&BuffSpec::Attack},
    {&BuffSpec::Defence},
    {&BuffSpec::MagicalAttack},
    {&BuffSpec::MagicalDefence},
    {&BuffSpec::Dodge},
    {&BuffSpec::Hit},
    {&BuffSpec::BlockChance},
    {&BuffSpec::Shield, 1},
    {&BuffSpec::ReduceDamage},
    {&BuffSpec::ReflectDamage},
    {&BuffSpec::ManaGain, 1},
    {&BuffSpec::KnockBack},
};

} // namespace

BuffSpecManager::BuffSpecManager(std::string_view table) : buffs(table) {
    const auto find = [this](std::string_view name) { return Find(name); };
    for (BuffSpec& buff : buffs.Rows()) {
        for (const auto& [type, value] : bearersValues)
            buff.MulBuffs.Set(type, buff.*value);
        // A row may name a buff further down the table, since byName covers the whole table before
        // this loop starts.
        buff.NextBuffSpec = FindLinked(buff.NextBuff, "네스트 버프를 못찾았습니다. {0}", find);
        buff.RelayBuffSpec = FindLinked(buff.RelayBuff, "릴레이 버프를 못찾았습니다. {0}", find);
    }
}

const BuffSpec* BuffSpecManager::Find(std::string_view buffName) const {
    const BuffSpec* const buff = byName.Find(buffName);
    if (!buff)
        LoggerYelt::Log(std::string(buffName) + "을 찾을 수 없습니다.");
    return buff;
}

// Heal 0.25 with Attack 0.1 gives 25, because Heal ranks higher. Negative values are passed over,
// and 0 comes back if nothing is above zero.
float BuffSpecManager::FindMainValue(const BuffSpec& buff) {
    for (const auto& [value, shown] : mainValues) {
        if (buff.*value > 0)
            return buff.*value * shown;
    }
    return 0;
}

} // namespace inn
