/*
 * Works out which value a passive skill raises and by how much, and looks skills up by id and
 * level. One ordered table serves both questions: GetTypeOfSpec walks it to find the type, and
 * GetMainValueOfSpec takes that type back to its column. Callers therefore ask for the type first
 * and hand it on with the same spec.
 */
#include "data/skills/PassiveSkillSpecManager.h"

#include "foundation/text/Format.h"

#include <stdexcept>

namespace inn {

namespace {

using Spec = PassiveSkillSpec;

// The first that a skill has is what it raises. Attack and defence count as sums where it raises both kinds.
constexpr struct {
    ParamType Type;
    float Spec::* Value;
    // Where this is set, both columns must be above zero for the row to match. Such rows must stay
    // before those of the single kinds, which would otherwise match first.
    float Spec::* Also = nullptr;
} values[] = {
    {ParamType::SumAtk, &Spec::Attack, &Spec::M_Attack},
    {ParamType::PhysicalAtk, &Spec::Attack},
    {ParamType::MagicalAtk, &Spec::M_Attack},
    {ParamType::SumAC, &Spec::Defense, &Spec::M_Defense},
    {ParamType::PhysicalAC, &Spec::Defense},
    {ParamType::MagicalAC, &Spec::M_Defense},
    {ParamType::Critical, &Spec::CriticalRatio},
    {ParamType::CriticalDmg, &Spec::CriticalDamageRatio},
    {ParamType::ManaGain, &Spec::CreateMana},
    {ParamType::ManaMax, nullptr}, // the only whole number
    {ParamType::Hit, &Spec::Accuracy},
    {ParamType::Dodge, &Spec::EvadeChance},
    {ParamType::HP, &Spec::MaxHP},
    {ParamType::Block, &Spec::BlockChance},
    {ParamType::DrainLife, &Spec::DrainLife},
    {ParamType::Exploration_HeroExp, &Spec::HeroExp},
    {ParamType::Exploration_AddItem, &Spec::FindBonusRate},
    {ParamType::ResistBleed, &Spec::ResistBleed},
    {ParamType::ResistBurn, &Spec::ResistBurn},
    {ParamType::ResistConfusion, &Spec::ResistConfusion},
    {ParamType::ResistFreeze, &Spec::ResistFreeze},
    {ParamType::ResistKnockback, &Spec::ResistKnockback},
    {ParamType::ResistPetrify, &Spec::ResistPetrify},
    {ParamType::ResistPoison, &Spec::ResistPoison},
    {ParamType::ResistSilence, &Spec::ResistSilence},
    {ParamType::ResistStun, &Spec::ResistStun},
};

// A null column stands for MaxMana, an int, which a pointer to a float member cannot name.
float Of(const Spec& spec, float Spec::* value) {
    return value ? spec.*value : static_cast<float>(spec.MaxMana);
}

} // namespace

// For callers to whom a missing level is an error: it turns the null of GetSpecByIdAndLevel into
// an exception that names both numbers.
const Spec& PassiveSkillSpecManager::Need(int id, int level) const {
    if (const Spec* const skill = GetSpecByIdAndLevel(id, level))
        return *skill;
    throw std::runtime_error(Format("There is no passive skill {0} of level {1}.", id, level));
}

// Attack 5 with M_Attack 0 fails the SumAtk row and gives PhysicalAtk; with M_Attack 5 as well it
// gives SumAtk.
ParamType PassiveSkillSpecManager::GetTypeOfSpec(const PassiveSkillSpec& spec) {
    for (const auto& [type, value, also] : values) {
        if (Of(spec, value) > 0 && (!also || spec.*also > 0))
            return type;
    }
    return ParamType::Invalid;
}

// For the sums this reads the first column alone: Attack 5 and M_Attack 5 give 5, not 10.
float PassiveSkillSpecManager::GetMainValueOfSpec(const PassiveSkillSpec& spec, ParamType type) {
    for (const auto& row : values) {
        if (row.Type == type)
            return Of(spec, row.Value);
    }
    return 0;
}

// Types not listed count as shares, so a new type that is raised by a plain number needs a case
// here.
bool PassiveSkillSpecManager::IsPercentageType(ParamType type) {
    switch (type) {
    case ParamType::PhysicalAtk:
    case ParamType::MagicalAtk:
    case ParamType::HP:
    case ParamType::PhysicalAC:
    case ParamType::MagicalAC:
    case ParamType::ManaGain:
    case ParamType::SumAtk:
    case ParamType::SumAC: return false;
    default: return true;
    }
}

} // namespace inn
