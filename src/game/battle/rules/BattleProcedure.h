// The formulas of a fight: what a hit or a heal is worth, the rolls that decide its kind, and what it then
// does to both fighters. Damage is in Damage.cpp, healing and what buffs do over time in Healing.cpp.
//
// Order and precision of the arithmetic are part of the game's balance. Rolls of a hundred come from the
// shared generator, spread and knock-back from the engine's.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Ref.h"
#include "foundation/Flag.h"

namespace inn {

class HeroActor;
class HeroData;
struct BuffSpec;
struct SkillSpec;

enum class DamageContextType {
    None = 0,
    Ignored = 1, // the defender does not fight, or its super armour swallows the hit
    Evaded = 2,
    Blocked = 4,
    Critical = 8,
    AttributeImmune = 16,
    PhysicsImmune = 32,
};

// The outcome of one hit or heal.
struct DamageContext {
    int FinalDamageValue = 0;
    Flag<DamageContextType> DamageResult;

    void On(DamageContextType type) { DamageResult.On(type); }
    bool Is(DamageContextType type) const { return DamageResult.Is(type); }
    bool Or(DamageContextType types) const { return DamageResult.Or(types); }
};

struct BattleProcedure {
    using DamageContext = inn::DamageContext;

    // Who gave, who took, and how much. Damage tells of hits and thorns, but not of buffs.
    using BattleProcedureDamageEvent = Event<HeroData&, HeroData&, int>;
    static inline BattleProcedureDamageEvent Damage, Healing;

    // --- A hit: the first does the three that follow
    static DamageContext CalculateDamageTo(HeroActor& attackerActor, HeroActor& defenderActor,
                                           const SkillSpec& skill, bool useCarpet);
    // Deals nothing yet, but shows a miss, drains life, and lets thorns strike back.
    static DamageContext CalculateDamageBySkill(HeroData& attacker, HeroData& defender,
                                                const SkillSpec& skill, bool useCarpet);
    static void ProcessDefender(HeroData& attacker, HeroData& defender, const SkillSpec& skill,
                                const DamageContext& result);
    static void ProcessAttacker(HeroData& attacker, HeroData& defender, float finalDamage); // reflection

    // --- Its parts
    static float GetDamageReduction(const HeroData& attacker, const HeroData& defender); // a share
    // Only the attacker's main attack can miss.
    static bool IsAttackEvaded(const HeroData& attacker, const HeroData& defender, const SkillSpec& skill);
    static bool IsCritical(const HeroData& attacker, const HeroData& defender);
    static bool IsBlock(const HeroData& attacker, const HeroData& defender);
    // From so many in a hundred less to just under so many more, and at least 1.
    static int AddPercentRandDamge(int damage, int percent);
    static bool IsDefenderInBattle(const HeroData& defender);
    static bool IsInSuddenDeath(const HeroData& hero);

    // --- Healing. These only compute it.
    static DamageContext CalculateHealing(HeroData& healer, HeroData& target, float bonusRatio);
    // With a result, that gets the amount with its spread.
    static float ModifyHealingAmount(const HeroData& healer, const HeroData& target, float baseHeal,
                                     DamageContext* result);
    static bool IsFinalPartyMember(const HeroData& heroData); // of its party only one is left, whoever it is

    // --- One cycle of a buff: what it is worth, and dealing it. The attacker may be gone by then.
    static float CalculateHealingValueOverTime(HeroData* healer, HeroData& target, const BuffSpec& buffSpec);
    static DamageContext CalculateDamageByBuff(const HeroData& attacker, const HeroData& defender,
                                               const BuffSpec& buffSpec);
    static void HealOverTime(HeroActor& ownerActor, Ref<HeroActor> attacker, float value);
    static void DamageOverTime(HeroActor& ownerActor, Ref<HeroActor> attacker, float value);
};

struct KnockbackPointProcedure {
    static bool CheckKnockback(float point, const HeroData& defender);
};

} // namespace inn
