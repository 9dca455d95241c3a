// The stats of one hero. Only its current HP and its buffs are stored. All else is computed on each query
// from its kind, level, reinforcement, equipment, passive skills and last night in bed, so nothing is ever
// out of date. With `heroOnly`, only kind, level and reinforcement count.
//
// Each HeroData owns one. Order and precision of the arithmetic are part of the game's balance.
#pragma once

#include "heroes/HeroLists.h"
#include "wire/types/Battle.h"
#include "wire/types/Heroes.h"

#include <array>
#include <cstdint>

namespace inn {

struct FormationSpec;
struct ItemGenBaseSpec;
struct PassiveSkillSpec;
struct SkillSpec;

// One number for each kind of stat. Throws for MAX and Invalid.
class StatTable {
public:
    explicit StatTable(float each = 0) { values.fill(each); }
    float& operator[](ParamType type) { return values.at(static_cast<std::size_t>(type)); }
    float operator[](ParamType type) const { return values.at(static_cast<std::size_t>(type)); }

private:
    std::array<float, static_cast<std::size_t>(ParamType::MAX)> values;
};

class ActorParameter {
public:
    explicit ActorParameter(const HeroData& hero) : heroData(hero) {}
    ActorParameter(const ActorParameter&) = delete;
    ActorParameter& operator=(const ActorParameter&) = delete;

    std::int64_t CurHP = 0;
    int MaxLevel() const; // where the growth of its whole line ends

    // --- What grows with the level; scaled in the arena
    std::int64_t MaxHP(bool heroOnly = false) const;
    int Attack(bool heroOnly, HeroType type) const;
    int Defence(bool heroOnly, HeroType type) const;
    int BattlePower() const;

    // --- Chances and ratios
    float Critical(bool heroOnly = false) const { return Chance(heroOnly, ParamType::Critical); }
    float CriticalDamage(bool heroOnly = false) const { return Chance(heroOnly, ParamType::CriticalDmg); }
    float Dodge(bool heroOnly = false) const { return Chance(heroOnly, ParamType::Dodge); }
    float Block(bool heroOnly = false) const { return Chance(heroOnly, ParamType::Block); }
    float BlockReduceDamage(bool heroOnly = false) const { return Chance(heroOnly, ParamType::BlockDmg); }
    float Accuracy(bool heroOnly = false) const { return Chance(heroOnly, ParamType::Hit); }
    float ReflectDamageRatio(bool heroOnly = false) const {
        return Chance(heroOnly, ParamType::ReflectDamage);
    }
    float ManaGain(const SkillSpec& skill) const;

    // --- Plain sums, which nothing multiplies
    float GetAbsoluteValueCommon(bool heroOnly, ParamType pType) const;
    int MaxMana(bool heroOnly = false) const { return Whole(heroOnly, ParamType::ManaMax); }
    int ExplorationPoint(bool heroOnly = false) const { return Whole(heroOnly, ParamType::ExplorationPoint); }
    int BlacksmithPoint(bool heroOnly = false) const { return Whole(heroOnly, ParamType::BlacksmithPoint); }
    int CookPoint(bool heroOnly = false) const { return Whole(heroOnly, ParamType::CookPoint); }
    int AlchemyPoint(bool heroOnly = false) const { return Whole(heroOnly, ParamType::AlchemyPoint); }
    int BuildPoint(bool heroOnly = false) const { return Whole(heroOnly, ParamType::BuildPoint); }

    float EnemyDefDown(HeroType type) const {
        return Sum(type == HeroType::Physical ? ParamType::EnemyPDefDown : ParamType::EnemyMDefDown);
    }
    float EnemyAtkReduction(HeroType type) const {
        return Sum(type == HeroType::Physical ? ParamType::EnemyPAtkReduction
                                              : ParamType::EnemyMAtkReduction);
    }
    float EnemyDodgeDown() const { return Sum(ParamType::EnemyDodgeDown); }
    float EnemyBlockDown() const { return Sum(ParamType::EnemyBlockDown); }
    float EnemyBlockShieldReduction() const { return Sum(ParamType::EnemyBlockShieldReduction); }
    float EnemyCriticalReduction() const { return Sum(ParamType::EnemyCriticalReduction); }
    float EnemyCriticalDmgReduction() const { return Sum(ParamType::EnemyCriticalDmgReduction); }
    float EnemyHitChanceReduction() const { return Sum(ParamType::EnemyHitChanceReduction); }
    float AggroReduction() const { return Sum(ParamType::AggroReduction); }
    float AggroBonus() const { return Sum(ParamType::AggroBonus); }
    float RegenerationBonus() const { return Sum(ParamType::RegenerationBonus); }
    float ResistBurn() const { return Sum(ParamType::ResistBurn); }
    float ResistPoison() const { return Sum(ParamType::ResistPoison); }
    float ResistBleed() const { return Sum(ParamType::ResistBleed); }
    float ResistPetrify() const { return Sum(ParamType::ResistPetrify); }
    float ResistStun() const { return Sum(ParamType::ResistStun); }
    float ResistKnockback() const { return Sum(ParamType::ResistKnockback); }
    float ResistFreeze() const { return Sum(ParamType::ResistFreeze); }
    float ResistConfusion() const { return Sum(ParamType::ResistConfusion); }
    float ResistSilence() const { return Sum(ParamType::ResistSilence); }

    // --- What each source adds
    float AddPassiveSkillValue(ParamType mainType) const;

    // --- Buffs, for the length of a run or a battle
    StatTable addBuffs{0};
    StatTable mulBuffs{1};
    void InitBuffs(); // takes all of them away
    void SetFormationBuff(const FormationSpec& formSpec);
    // Of the help item that a party carries, if any.
    void SetItemBuff(const ItemGenBaseSpec* baseSpec) { ApplyItemBuff(baseSpec, 1); }
    void RemoveItemBuff(const ItemGenBaseSpec* baseSpec) { ApplyItemBuff(baseSpec, -1); }
    // What other members of its party do for all; the hero itself is passed over.
    void SetPartyBuffPassiveSkillValue(HeroDataSpan heroes);
    void AddPartyBuffPassiveSkillValue(const HeroData& hero);
    void RemovePartyBuffPassiveSkillValue(const HeroData& hero);
    // A Buff adds the value, a Debuff takes it away.
    void AddBuffSpecValue(BuffType buffType, ParamType key, float value);
    void MulBuffSpecValue(BuffType buffType, ParamType key, float value);

    // --- Not used by the game yet
    float AddItemValue(ParamType mainType) const { return ItemValues()[mainType]; }
    float AddBedroomBuffPassiveSkillValue(ParamType mainType) const;

private:
    class Query;

    StatTable ItemValues() const;
    const PassiveSkillSpec* BedroomBuff() const;
    bool IsPvP() const;
    float Chance(bool heroOnly, ParamType type) const;
    float Sum(ParamType type) const { return GetAbsoluteValueCommon(false, type); }
    int Whole(bool heroOnly, ParamType type) const;

    void ApplyPassiveSkill(int id, int level, float sign);
    void ApplyItemBuff(const ItemGenBaseSpec* baseSpec, float sign);
    void ApplyPartyBuff(const HeroData& giver, float sign);

    const HeroData& heroData;
};

} // namespace inn
