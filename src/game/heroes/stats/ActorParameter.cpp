/*
 * Works out a hero's stats from spec, level, reinforcement, equipment, bedroom, passive skills and
 * two tables of buffs. Attack, Chance and the like build a Query, which gathers equipment and
 * bedroom values once and then answers; BattlePower puts all its questions to a single one. The
 * buff methods write to addBuffs and mulBuffs, which are read anew for each answer, so no stat has
 * to be refreshed after a change. InitBuffs wipes both tables, and therefore comes before the
 * buffs are applied. With heroOnly, only the hero's own value counts.
 */
#include "heroes/stats/ActorParameter.h"

#include "app/GameInstance.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Heroes.h"
#include "data/heroes/HeroGrowthSpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "facilities/bedroom/BedManager.h"
#include "foundation/Rounding.h"
#include "heroes/HeroData.h"
#include "heroes/stats/StatProcedure.h"
#include "world/actors/HeroActor.h"

#include <optional>
#include <stdexcept>

namespace inn {

namespace {

using Passives = PassiveSkillSpecManager;

// What formations, help items and beds can raise.
constexpr ParamType buffedStats[] = {
    ParamType::HP,          ParamType::PhysicalAtk, ParamType::PhysicalAC, ParamType::MagicalAtk,
    ParamType::MagicalAC,   ParamType::ManaGain,    ParamType::DrainLife,  ParamType::Critical,
    ParamType::CriticalDmg, ParamType::Dodge,       ParamType::Block,      ParamType::Hit,
    ParamType::ManaMax,
};

// No buff is worth 0. The five kinds of work have fields of their own; of the other stats only
// those in buffedStats are looked up, so a resistance gets 0 from a bed.
float BedroomValue(const PassiveSkillSpec* buff, ParamType type) {
    if (!buff)
        return 0;
    switch (type) {
    case ParamType::ExplorationPoint: return static_cast<float>(buff->ExplorationPoint);
    case ParamType::BlacksmithPoint: return static_cast<float>(buff->BlacksmithPoint);
    case ParamType::CookPoint: return static_cast<float>(buff->CookPoint);
    case ParamType::AlchemyPoint: return static_cast<float>(buff->AlchemyPoint);
    case ParamType::BuildPoint: return static_cast<float>(buff->BuildPoint);
    default: return std::ranges::count(buffedStats, type) ? Passives::GetMainValueOfSpec(*buff, type) : 0;
    }
}

// The hero's own value of a stat that is neither HP, attack nor defence.
float BaseValue(const HeroData& hero, ParamType type) {
    const HeroSpec& spec = *hero.HeroSpec;
    switch (type) {
    case ParamType::ManaMax: return static_cast<float>(spec.ManaMax);
    case ParamType::ResistBurn: return spec.ResistBurn;
    case ParamType::ResistPoison: return spec.ResistPoison;
    case ParamType::ResistBleed: return spec.ResistBleed;
    case ParamType::ResistPetrify: return spec.ResistPetrify;
    case ParamType::ResistStun: return spec.ResistStun;
    case ParamType::ResistKnockback: return spec.ResistKnockback;
    case ParamType::ResistFreeze: return spec.ResistFreeze;
    case ParamType::ResistConfusion: return spec.ResistConfusion;
    case ParamType::ResistSilence: return spec.ResistSilence;
    // Kinds of work get the hero's production power, and a stat without a mastery type gets 0.
    default:
        const HeroMasteryType work = StatProcedure::ToMasteryType(type);
        return work == HeroMasteryType::None ? 0 : static_cast<float>(hero.ProductionPower(work));
    }
}

float BaseChance(const HeroSpec& spec, ParamType type) {
    switch (type) {
    case ParamType::Critical: return spec.CriticalChance;
    case ParamType::CriticalDmg: return spec.CriticalDmgBonus;
    case ParamType::Dodge: return spec.DodgeChance;
    case ParamType::Block: return spec.BlockChance;
    case ParamType::BlockDmg: return spec.BlockDmgReduction;
    case ParamType::Hit: return spec.HitChance;
    default: return 0;
    }
}

// A debuff is subtracted in both tables, even from a factor: 1 with a buff of 0.2 and a debuff of
// 0.3 gives 0.9, not 1.2 * 0.7. The order of buffs therefore does not matter. Other buff types
// change nothing.
void ApplyBuff(StatTable& table, BuffType buffType, ParamType key, float value) {
    if (value != 0 && (buffType == BuffType::Buff || buffType == BuffType::Debuff))
        table[key] += buffType == BuffType::Buff ? value : -value;
}

} // namespace

// Gathers once what all stats of a hero are made of, so that battle power walks the equipment only once.
class ActorParameter::Query {
public:
    // Keeps references to the stats and the spec, so a Query must not outlive them; here each one
    // is a local or a temporary.
    Query(const ActorParameter& stats, bool heroOnly)
        : stats(stats), spec(*stats.heroData.HeroSpec), heroOnly(heroOnly),
          items(heroOnly ? StatTable() : stats.ItemValues()), bed(heroOnly ? nullptr : stats.BedroomBuff()) {}

    std::int64_t MaxHP() {
        return Grown(ParamType::HP, spec.HPMin, spec.HPMax, VornhollowConstants.PvPHpFactor);
    }
    int Attack(HeroType type) {
        const float inArena = VornhollowConstants.PvPAttackFactor;
        if (type == HeroType::Physical)
            return Grown(ParamType::PhysicalAtk, spec.PhysicalAtkMin, spec.PhysicalAtkMax, inArena);
        if (type == HeroType::Magical)
            return Grown(ParamType::MagicalAtk, spec.MagicalAtkMin, spec.MagicalAtkMax, inArena);
        // A hero type that is neither physical nor magical has no attack, and below no defence.
        return 0;
    }
    int Defence(HeroType type) {
        const float inArena = VornhollowConstants.PvPDefenceFactor;
        if (type == HeroType::Physical)
            return Grown(ParamType::PhysicalAC, spec.PhysicalDefMin, spec.PhysicalDefMax, inArena);
        if (type == HeroType::Magical)
            return Grown(ParamType::MagicalAC, spec.MagicalDefMin, spec.MagicalDefMax, inArena);
        return 0;
    }

    // Passive skills come after the multiplier here, and are part of it everywhere else.
    float Chance(ParamType type) const {
        const float base = BaseChance(spec, type);
        if (heroOnly)
            return base;
        // With a base of 0.2, items 0.05, a buff of 0.05, a multiplier of 1.1 and a passive skill
        // of 0.1, the chance is 0.3 * 1.1 + 0.1 = 0.43.
        const float sum = base + items[type] + BedroomValue(bed, type) + stats.addBuffs[type];
        return sum * stats.mulBuffs[type] + stats.AddPassiveSkillValue(type);
    }
    float Absolute(ParamType type) const {
        const float base = BaseValue(stats.heroData, type);
        if (heroOnly)
            return base;
        // Everything is added here, and mulBuffs is not read.
        return base + stats.addBuffs[type] + stats.AddPassiveSkillValue(type) + items[type] +
               BedroomValue(bed, type);
    }
    float ManaGain(const SkillSpec& skill) const {
        constexpr ParamType type = ParamType::ManaGain;
        // A skill that gives 10, with 2 from items and a passive skill of 0.25, gives 12 * 1.25 =
        // 15.
        return (skill.SkillManaGain + items[type] + stats.addBuffs[type]) * MultiplyBuffPercentage(type);
    }

private:
    struct Growth {
        double ByLevel; // from 0 to 1
        double ByReinforcement;
    };

    // The shares are added to one factor and not multiplied together: 1 from mulBuffs, 0.1 from a
    // skill and 0.05 from a bed make 1.15.
    float MultiplyBuffPercentage(ParamType type) const {
        return stats.mulBuffs[type] + stats.AddPassiveSkillValue(type) + BedroomValue(bed, type);
    }

    // For a range of 100 to 300, half grown, base is 200. A reinforcement bonus of 0.1 makes own
    // 220, items worth 30 make the sum 250, a factor of 1.2 makes it 300, and an arena factor of
    // 0.5 leaves 150. Each step rounds, so merging or reordering them can shift results by a
    // point.
    template <class T> T Grown(ParamType type, T min, T max, float inArena) {
        const HeroData& hero = stats.heroData;
        // Growth depends on level and reinforcement but not on the stat, so the first stat asked
        // for works it out for the others. This is why the methods that call Grown are not const.
        if (!growth)
            growth = {
                CommonCalculator::StatGrowthFactor(hero.CurrentLevel, stats.MaxLevel()),
                HeroReinforceSpecManager::GetBonusIncrementRatioByReinforceLevel(spec, hero.ReinforceLevel)};
        const T base = min + Rounded<T>(growth->ByLevel * static_cast<double>(max - min));
        const T own = Rounded<T>((growth->ByReinforcement + 1) * static_cast<double>(base));
        if (heroOnly)
            return own;
        // Added up in 64 bits even where T is int, so that large items or buffs do not overflow
        // the sum.
        const std::int64_t sum = std::int64_t{own} + Rounded(items[type]) + Rounded(stats.addBuffs[type]);
        const T buffed = Rounded<T>(MultiplyBuffPercentage(type) * static_cast<float>(sum));
        // The arena factor comes last and so scales the buffs as well. A heroOnly value has
        // returned before it.
        return stats.IsPvP() ? Rounded<T>(inArena * static_cast<float>(buffed)) : buffed;
    }

    const ActorParameter& stats;
    const HeroSpec& spec;
    bool heroOnly;
    StatTable items;
    // Null for heroOnly, in the HonorArena and for a hero without a bedroom buff; BedroomValue
    // takes it as 0.
    const PassiveSkillSpec* bed;
    std::optional<Growth> growth; // two powers, which chances do without
};

int ActorParameter::MaxLevel() const { return heroData.HeroSpec->LevelLimit; }

std::int64_t ActorParameter::MaxHP(bool heroOnly) const { return Query(*this, heroOnly).MaxHP(); }
int ActorParameter::Attack(bool heroOnly, HeroType type) const { return Query(*this, heroOnly).Attack(type); }
int ActorParameter::Defence(bool heroOnly, HeroType type) const {
    return Query(*this, heroOnly).Defence(type);
}
float ActorParameter::Chance(bool heroOnly, ParamType type) const {
    return Query(*this, heroOnly).Chance(type);
}
float ActorParameter::ManaGain(const SkillSpec& skill) const { return Query(*this, false).ManaGain(skill); }

float ActorParameter::GetAbsoluteValueCommon(bool heroOnly, ParamType pType) const {
    return Query(*this, heroOnly).Absolute(pType);
}

int ActorParameter::Whole(bool heroOnly, ParamType type) const {
    return Truncated(GetAbsoluteValueCommon(heroOnly, type));
}

// Counts equipment, buffs and bedroom, and also the arena factors while the hero's actor is in
// PvP.
int ActorParameter::BattlePower() const {
    Query query(*this, false);
    // Any hero type but Physical is measured by its magical attack.
    const auto attack = static_cast<float>(
        query.Attack(heroData.HeroType == HeroType::Physical ? HeroType::Physical : HeroType::Magical));
    const float critical = query.Chance(ParamType::Critical);
    const float block = query.Chance(ParamType::Block);
    // In whole numbers, and therefore 0 for every defence there is: the rankings rest on it.
    const auto absorbed = [&query](HeroType type) {
        const int defence = query.Defence(type);
        // A defence of 500 with a factor of 1000 gives 500 / 1500, which is 0 in whole numbers.
        // The test below avoids a division by zero where the two cancel out.
        const int whole = defence + VornhollowConstants.DefFactor;
        return whole == 0 ? 0 : defence / whole;
    };

    // Plain hits, critical hits and the skill. With a hit chance of 1, critical 0.2, critical
    // damage 1.5 and skill level 5, that is 80 + 30 + 14 = 124.
    const float offence = (query.Chance(ParamType::Hit) - critical) * 100 +
                          critical * query.Chance(ParamType::CriticalDmg) * 100 +
                          (2 + static_cast<float>(heroData.HeroSkill.SkillLevel) * 0.16f) * 5;
    // The part of the blows that gets through, so less is worse for the enemy. Dodge 0.1, block
    // 0.2 and a block reduction of 0.5 give 50 - 15 + 5 = 40.
    const float guard = 50 - (query.Chance(ParamType::Dodge) + block) * 50 +
                        block * 50 * (1 - query.Chance(ParamType::BlockDmg));
    const auto exposure = static_cast<float>(2 - absorbed(HeroType::Physical) - absorbed(HeroType::Magical));
    // With 10000 HP, an attack of 100, offence 124, guard 40 and exposure 2, this is (10000 +
    // 12400 - 8000) / 10 = 1440.
    return Truncated((static_cast<float>(query.MaxHP()) + offence * attack - guard * exposure * attack) / 10);
}

// --- Sources

StatTable ActorParameter::ItemValues() const {
    StatTable values;
    const ItemGenSpecManager& specs = *Specs().ItemGenSpec;
    for (const auto& item : heroData.Equipments) {
        if (!item)
            continue;
        // An item whose main value has no stat is passed over together with its options.
        const ParamType main = StatProcedure::ConvertToParamType(item->BaseSpec().MainValueType);
        if (main == ParamType::Invalid)
            continue;
        values[main] += item->MainValue;
        // Options and their values are parallel lists, read only as far as both reach.
        const int optionCount = std::min(item->Options.Count(), item->OptionValues.Count());
        for (int index = 0; index < optionCount; ++index) {
            const int id = item->Options[index];
            const auto* const option =
                id == ItemGenOptionSpec::InvalidOptionIndex ? nullptr : specs.FindOption(id);
            // Unknown options are skipped, and so are types from MAX on, which do not name a stat
            // in the table.
            if (option && option->ParamType < ParamType::MAX)
                values[option->ParamType] += item->OptionValues[index];
        }
    }
    return values;
}

float ActorParameter::AddPassiveSkillValue(ParamType mainType) const {
    // Normal skills count for whatever stat is asked. Advanced ones count if the first effect is
    // on the hero or the second on the party, and the stat matches. The answer is yes or no, so a
    // skill that matches twice is added once.
    const auto servesOwner = [mainType](const PassiveSkillSpec& skill) {
        if (skill.SkillType != PassiveSkillType::Advanced)
            return skill.SkillType == PassiveSkillType::Normal;
        return (skill.FirstTarget == SkillTargetType::Self && skill.FirstParameter == mainType) ||
               (skill.SecondTarget == SkillTargetType::PartyAll && skill.SecondParameter == mainType);
    };
    float sum = 0;
    for (const PassiveSkillSpec* const skill : heroData.HeroSkill.PassiveSkills())
        if (skill && servesOwner(*skill))
            sum += Passives::GetMainValueOfSpec(*skill, mainType);
    return sum;
}

float ActorParameter::AddBedroomBuffPassiveSkillValue(ParamType mainType) const {
    return BedroomValue(BedroomBuff(), mainType);
}

const PassiveSkillSpec* ActorParameter::BedroomBuff() const {
    // The instance is tested before Game() is used, so stats can also be worked out while there is
    // none.
    if (GameInstance::Instance && Game().CurrentBattleType == GameInstance::BattleType::HonorArena)
        return nullptr;
    const auto buff = BedroomBuffOf(heroData);
    return buff ? &Specs().PassiveSkillSpec->Need(
                      Specs().BedroomSpecManager->GetSpec(buff->BedLevel).PassiveID, 0)
                : nullptr;
}

// A hero without an actor is not in PvP.
bool ActorParameter::IsPvP() const { return heroData.Actor && heroData.Actor->Status.IsPvP(); }

// --- Buffs

void ActorParameter::InitBuffs() {
    addBuffs = StatTable(0);
    mulBuffs = StatTable(1);
}

void ActorParameter::ApplyPassiveSkill(int id, int level, float sign) {
    const PassiveSkillSpec& skill = Specs().PassiveSkillSpec->Need(id, level);
    for (const ParamType type : buffedStats)
        (Passives::IsPercentageType(type) ? addBuffs : mulBuffs)[type] +=
            sign * Passives::GetMainValueOfSpec(skill, type);
}

void ActorParameter::SetFormationBuff(const FormationSpec& formSpec) {
    for (const int id : formSpec.PassiveSkillIDs)
        ApplyPassiveSkill(id, formSpec.Lv, 1);
}

void ActorParameter::ApplyItemBuff(const ItemGenBaseSpec* baseSpec, float sign) {
    // No spec means no buff. The passive skill of an item is looked up at level 0.
    if (baseSpec)
        ApplyPassiveSkill(baseSpec->HasPassiveID, 0, sign);
}

// Applies what the giver's Advanced skills do for the whole party. AddPassiveSkillValue covers the
// hero's own skills, so the callers leave the hero out as a giver.
void ActorParameter::ApplyPartyBuff(const HeroData& giver, float sign) {
    for (const PassiveSkillSpec* const skill : giver.HeroSkill.PassiveSkills()) {
        if (!skill || skill->SkillType != PassiveSkillType::Advanced)
            continue;
        for (const auto& [target, type] : {std::pair(skill->FirstTarget, skill->FirstParameter),
                                           std::pair(skill->SecondTarget, skill->SecondParameter)})
            if (target == SkillTargetType::PartyAll)
                (Passives::IsPercentageType(type) ? addBuffs : mulBuffs)[type] +=
                    sign * Passives::GetMainValueOfSpec(*skill, type);
    }
}

void ActorParameter::SetPartyBuffPassiveSkillValue(HeroDataSpan heroes) {
    for (const auto& hero : heroes)
        if (hero && hero.get() != &heroData)
            ApplyPartyBuff(*hero, 1);
}

void ActorParameter::AddPartyBuffPassiveSkillValue(const HeroData& hero) {
    if (hero.InstanceID != heroData.InstanceID)
        ApplyPartyBuff(hero, 1);
}

// Recalculates from the giver's present skills, so they must be the same as when the buff was
// added, or a difference stays in the tables.
void ActorParameter::RemovePartyBuffPassiveSkillValue(const HeroData& hero) {
    if (hero.InstanceID != heroData.InstanceID)
        ApplyPartyBuff(hero, -1);
}

void ActorParameter::AddBuffSpecValue(BuffType buffType, ParamType key, float value) {
    ApplyBuff(addBuffs, buffType, key, value);
}

// The value is a share and not a factor: 0.1 raises a stat by a tenth of its sum, where 1.1 would
// more than double it.
void ActorParameter::MulBuffSpecValue(BuffType buffType, ParamType key, float value) {
    ApplyBuff(mulBuffs, buffType, key, value);
}

} // namespace inn
