// One hit of a skill on one target.
#include "battle/rules/BattleProcedure.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "battle/IDungeonController.h"
#include "battle/rules/FloatingTexts.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "battle/rules/StagedBattle.h"
#include "battle/skills/HeroActorSkillHandler.h"
#include "data/constants/VornhollowConstants.h"
#include "data/skills/BuffSpec.h"
#include "data/skills/SkillSpecs.h"
#include "engine/core/Random.h"
#include "foundation/Rounding.h"
#include "heroes/HeroProcedure.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/levels/LevelData.h"

#include <algorithm>
#include <cmath>

namespace inn {

namespace {

using enum DamageContextType;
using TextType = DamageTextManager::TextType;

// Told by identity: it has to be the very object that the game holds as its user, not one with
// equal contents.
bool IsInnkeeper(const HeroData& hero) { return &hero == Game().User.get(); }

// The innkeeper only lends a finger, and one whose ground effect outlives it has nothing left to lose.
bool CanBeStruckBack(const HeroData& attacker) {
    return attacker.Actor && attacker.Actor->AmIAlive && !IsInnkeeper(attacker);
}

bool HasSuperArmor(const HeroActor& actor, SuperArmorType against) {
    // Super armour belongs to the skill in progress, so without a current skill there is none.
    // IgnoreBoth answers for either kind.
    const SkillSpec* const skill = actor.CurrentSkillSpec;
    return skill && (skill->SuperArmorType == against || skill->SuperArmorType == SuperArmorType::IgnoreBoth);
}

bool RollUpTo(float chance, int mostInHundred) {
    // With a limit of 60, a chance of 0.35 rolls at 35 and one of 0.9 at 60. A negative chance,
    // left when the other side's reduction is the larger, counts as 0.
    const float inHundred = std::min(std::max(chance, 0.0f) * 100, static_cast<float>(mostInHundred));
    return GameInstance::RollDice100(Rounded(inHundred));
}

// --- The steps of the formula

float PowerOf(const HeroData& attacker, const HeroData& defender, const SkillSpec& skill, bool useCarpet) {
    // An attack of 200, a skill value of 1.5 and a reduction of 0.1 give 0.9 * 200 * 1.5 = 270.
    // When useCarpet is set, the skill must have a CarpetEffectSpec, as it is read without a
    // check.
    const auto attack = static_cast<float>(attacker.Parameters.Attack(false, attacker.HeroType));
    const float ratio = useCarpet ? skill.CarpetEffectSpec->DamageValue : skill.SkillDamageValue;
    float damage = (1 - defender.Parameters.EnemyAtkReduction(attacker.HeroType)) * attack * ratio;
    if (BattleProcedure::IsInSuddenDeath(attacker))
        damage *= VornhollowConstants.ArenaSuddenDeathAttackUpCoefficient + 1;
    if (attacker.HeroSpec->IsCollectable && attacker.Actor && attacker.Actor->Is(UnusualCondition::Confusion))
        damage *= VornhollowConstants.AttackReductionByConfusion;
    return damage;
}

bool IsStone(const HeroActor& actor) {
    // The list must not be empty, because ChipStone reads its first entry.
    return actor.Is(UnusualCondition::Petrify) && !actor.buffControl->DebuffList.empty();
}

// Each hit takes the same share of its life, whatever its armour, and so many hits free it.
float ChipStone(const HeroData& defender) {
    HeroActorBuffControl& buffs = *defender.Actor->buffControl;
    // The first debuff is taken for the stone. A DamageSelf of 0.05 on a maximum health of 2000
    // makes each hit worth 100.
    const BuffSpec& stone = *buffs.DebuffList.front()->buffSpec;
    const float damage = stone.DamageSelf * static_cast<float>(defender.Parameters.MaxHP(false));
    // Cycle is a number of hits here, not a time as in BuffInstance: with 3, the third hit removes
    // the debuff. The damage has been worked out by then, so the freeing hit still counts in full.
    if (stone.Cycle == static_cast<float>(++buffs.petrifyHitCount))
        buffs.RemoveBuff(buffs.DebuffList.front(), true);
    return damage;
}

float CriticalFactor(const ActorParameter& attacker, const ActorParameter& defender) {
    // A critical damage of 2 against a reduction of 0.3 gives 1.7, or less if the upper limit is
    // switched on and lower. The floor of 1 keeps a critical hit from being weaker than a plain
    // one.
    float factor = attacker.CriticalDamage(false) - defender.EnemyCriticalDmgReduction();
    if (VornhollowConstants.UseMaxCriticalDamageRatio == 1)
        factor = std::min(factor, VornhollowConstants.MaxCriticalDamageRatio);
    return std::max(factor, 1.0f);
}

float BlockedShare(const ActorParameter& attacker, const ActorParameter& defender) {
    // A block worth 0.5 against a reduction of 0.2 takes off 0.3 of the damage. The floor of 0
    // keeps a block from adding damage.
    float share = defender.BlockReduceDamage(false) - attacker.EnemyBlockShieldReduction();
    if (VornhollowConstants.UseMaxBlockDamageReductionRate == 1)
        share = std::min(share, VornhollowConstants.MaxBlockDamageReductionRate);
    return std::max(share, 0.0f);
}

// What is left after evasion, armour, a critical hit and a block, which it notes in the result.
float AfterDefence(float damage, const HeroData& attacker, const HeroData& defender, const SkillSpec& skill,
                   DamageContext& result) {
    const HeroActor& target = *defender.Actor;
    // Evasion is rolled first, so a hit that misses is not also noted as ignored, critical or
    // blocked.
    if (BattleProcedure::IsAttackEvaded(attacker, defender, skill)) {
        result.On(Evaded);
        target.skillHandler->ShowSkillMiss();
        return 0;
    }
    if (target.Status.IsSuperArmor() && HasSuperArmor(target, SuperArmorType::IgnoreDamage)) {
        result.On(Ignored);
        return 0;
    }
    damage *= 1 - BattleProcedure::GetDamageReduction(attacker, defender);
    // The critical roll and the block roll are separate, and one hit can be both. With a reduction
    // of 0.25, a factor of 2 and a blocked share of 0.4, damage of 200 goes to 150, then 300, then
    // 180.
    if (BattleProcedure::IsCritical(attacker, defender)) {
        result.On(Critical);
        damage *= CriticalFactor(attacker.Parameters, defender.Parameters);
    }
    if (BattleProcedure::IsBlock(attacker, defender)) {
        result.On(Blocked);
        damage *= 1 - BlockedShare(attacker.Parameters, defender.Parameters);
    }
    return damage;
}

void DrainLife(const HeroData& attacker, int damage) {
    if (!attacker.Actor || !attacker.Actor->AmIAlive)
        return;
    // Each passive rolls for itself, so several can heal from the same hit. Damage of 200 with a
    // DrainLife of 0.1 heals with a value of 20.
    for (const PassiveSkillSpec* const passive : attacker.HeroSkill.PassiveSkills())
        if (passive && passive->DrainLife > 0 && SharedRandom().NextDouble() <= passive->Frequency)
            BattleProcedure::HealOverTime(*attacker.Actor, {},
                                          static_cast<float>(damage) * passive->DrainLife);
}

void StrikeBackWithThorns(HeroData& attacker, HeroData& defender, int damage) {
    if (!defender.Actor->Is(UnusualCondition::Thorn) || !CanBeStruckBack(attacker))
        return;
    const auto& buffs = defender.Actor->buffControl->BuffList;
    // Only the first buff with thorns counts, however many there are. The bit alone is not enough,
    // since the amount comes from the buff.
    const auto thorns = std::ranges::find(buffs, UnusualCondition::Thorn,
                                          [](const auto& buff) { return buff->buffSpec->ConditionType; });
    if (thorns == buffs.end())
        return;
    // Damage of 120 with a ReflectDamage of 0.25 returns 30. Because of the floor, a hit of 0
    // still returns 1.
    const float reflected = std::max(static_cast<float>(damage) * (*thorns)->buffSpec->ReflectDamage, 1.0f);
    BattleProcedure::DamageOverTime(*attacker.Actor, defender.Actor, reflected);
    // The roles are swapped, because the defender is now the one who deals the damage.
    BattleProcedure::Damage(defender, attacker, Truncated(reflected));
}

} // namespace

// --- A hit

DamageContext BattleProcedure::CalculateDamageTo(HeroActor& attackerActor, HeroActor& defenderActor,
                                                 const SkillSpec& skill, bool useCarpet) {
    // Holds both fighters' data until the end, because the steps below can kill either of them.
    const std::shared_ptr<HeroData> attacker = attackerActor.HeroData, defender = defenderActor.HeroData;
    const LevelData* const level =
        defender && defender->Actor ? defender->Actor->ContainingLevel.get() : nullptr;
    if (!level || !level->Status.IsSectionInBattle()) {
        DamageContext ignored;
        ignored.On(Ignored);
        return ignored;
    }
    const DamageContext result = CalculateDamageBySkill(*attacker, *defender, skill, useCarpet);
    // An evaded hit ends here, with neither knock-back nor reflection. An ignored one goes on,
    // because ProcessDefender may still knock the target back.
    if (result.Is(Evaded))
        return result;
    if (result.Is(Blocked))
        ShowWord(*defender, DamageText::Type::TextBlock);
    ProcessDefender(*attacker, *defender, skill, result);
    ProcessAttacker(*attacker, *defender, static_cast<float>(result.FinalDamageValue));
    return result;
}

DamageContext BattleProcedure::CalculateDamageBySkill(HeroData& attacker, HeroData& defender,
                                                      const SkillSpec& skill, bool useCarpet) {
    DamageContext result;
    // The steps below use the defender's actor without a check, so this test must stay ahead of
    // them.
    if (!IsDefenderInBattle(defender)) {
        result.On(Ignored);
        return result;
    }
    float damage = PowerOf(attacker, defender, skill, useCarpet);
    // The stone is tested first, so even the innkeeper chips at it. Both of these branches replace
    // the computed power and skip AfterDefence, so such hits cannot be evaded, critical or
    // blocked.
    if (IsStone(*defender.Actor))
        damage = ChipStone(defender);
    else if (IsInnkeeper(attacker))
        damage = static_cast<float>(Player().AccountData.AccountLevel);
    else if (damage != 0)
        damage = AfterDefence(damage, attacker, defender, skill, result);
    // A hit that came to nothing raises no event, drains no life and wakes no thorns.
    if (result.Is(Evaded) || result.Is(Ignored))
        return result;

    // Applied after the branches above, so it also scales the damage to stone.
    if (attacker.HeroSpec->HeroClassType == ClassType::Supporter)
        damage *= VornhollowConstants.HealerAttackRatio;
    // AddPercentRandDamge returns at least 1, so zero has to be kept away from it to remain zero.
    if (damage != 0) {
        result.FinalDamageValue =
            AddPercentRandDamge(Truncated(damage + 0.5f), VornhollowConstants.DamageRandomizerRange);
        DrainLife(attacker, result.FinalDamageValue);
    }
    // The limit comes after the drain, which therefore heals by the unlimited amount. The event,
    // the thorns and the caller get the limited one.
    result.FinalDamageValue = StagedBattle::LimitDamage(result.FinalDamageValue, defender);
    Damage(attacker, defender, result.FinalDamageValue);
    StrikeBackWithThorns(attacker, defender, result.FinalDamageValue);
    return result;
}

void BattleProcedure::ProcessDefender(HeroData& attacker, HeroData& defender, const SkillSpec& skill,
                                      const DamageContext& result) {
    const Ref<HeroActor> target = defender.Actor;
    const Ref<ActorHitBox> body = target ? target->actionControl->boxConnector->Body() : nullptr;
    if (!body)
        return;
    // The roll is made before any damage, and the result serves both the ignored hit and the one
    // that lands.
    const bool knocks = !HasSuperArmor(*target, SuperArmorType::IgnoreKnockBackPoint) &&
                        KnockbackPointProcedure::CheckKnockback(skill.KnockBackPoint, defender);
    // Without an attacker's actor, the blow is taken to come from just in front of the target.
    const Vec3 from = attacker.Actor ? attacker.Actor->Position() : target->Position() + target->Forward();
    const bool byActiveSkill = attacker.Actor && attacker.Actor->Status.IsUsingActiveSkill();
    if (knocks && result.Is(Ignored))
        return body->PowerfulHit(from, byActiveSkill, false);
    if (result.FinalDamageValue == 0)
        return;

    HeroProcedure::DamageTo(defender, result.FinalDamageValue);
    const bool isLethal = defender.Parameters.CurHP <= 0; // a shield may have taken the blow
    // The debuffs go before the body is struck, so that the fall is not held back by one of them.
    if (isLethal)                                         // stone could not fall
        target->buffControl->ClearDebuff();
    // A lethal blow gets the powerful reaction even if the knock-back roll failed. The reaction
    // comes before CheckAsDead.
    isLethal || knocks ? body->PowerfulHit(from, byActiveSkill, true) : body->Hit(byActiveSkill);
    if (isLethal)
        target->CheckAsDead();
    if (result.Is(Critical))
        ShowWord(defender, DamageText::Type::TextCritical);
    ShowNumber(defender, result.FinalDamageValue,
               result.Is(Critical) ? TextType::Critical : TextType::Normal);
}

void BattleProcedure::ProcessAttacker(HeroData& attacker, HeroData& defender, float finalDamage) {
    // This comes from the defender's own stats and is independent of the thorns condition, so one
    // hit can set off both. A ratio of 0.1 on damage of 250 costs the attacker 25, and the least
    // is 1.
    const float ratio = defender.Parameters.ReflectDamageRatio(false);
    if (ratio <= 0 || !CanBeStruckBack(attacker))
        return;
    const float reflected = std::max(ratio * finalDamage, 1.0f);
    HeroProcedure::ModifylHp(attacker, -reflected);
    ShowNumber(attacker, Rounded(reflected), TextType::Normal);
}

// --- Its parts

float BattleProcedure::GetDamageReduction(const HeroData& attacker, const HeroData& defender) {
    const auto defence = static_cast<float>(defender.Parameters.Defence(false, attacker.HeroType));
    const auto factor = static_cast<float>(VornhollowConstants.DefFactor);
    const float pierced = attacker.Parameters.EnemyDefDown(attacker.HeroType);
    if (VornhollowConstants.UseOldDefence == 1) {
        // Piercing lowers the defence itself here. With a defence of 500, a piercing of 0.2 and a
        // factor of 600, 400 is left, and 400 / 1000 takes off 0.4 of the damage.
        const float left = std::max((1 - pierced) * defence, 0.0f);
        return left / (left + factor);
    }
    // Here piercing shrinks the finished share instead. A piercing of 0.5 with a log factor of 2
    // gives a weakening of 2, whose logarithm is about 0.3, so a share of 0.4 falls to about 0.28.
    // Without piercing the weakening is 1, its logarithm 0, and the share stands.
    const double weakening = std::max(1 + pierced * VornhollowConstants.DefenceLogFactor, 1.0f);
    return defence / (defence + factor) * (1 - static_cast<float>(std::log10(weakening)));
}

bool BattleProcedure::IsAttackEvaded(const HeroData& attacker, const HeroData& defender,
                                     const SkillSpec& skill) {
    // Compared by address, so the caller must pass the hero's own spec object and not a copy.
    if (&skill != attacker.FindMainAttackSkill())
        return false;
    const ActorParameter &striking = attacker.Parameters, &struck = defender.Parameters;
    const float hit = std::max(striking.Accuracy(false) - struck.EnemyHitChanceReduction(), 0.0f);
    const float dodge = std::max(struck.Dodge(false) - striking.EnemyDodgeDown(), 0.0f);
    // An accuracy of 0.95 against a dodge of 0.2 gives a hit chance of 75, and so the roll below
    // is for a miss at 25. MinHitChance keeps a high dodge from shutting out all hits.
    const float chance = std::max((hit - dodge) * 100, static_cast<float>(VornhollowConstants.MinHitChance));
    return GameInstance::RollDice100(100 - Rounded(chance));
}

bool BattleProcedure::IsCritical(const HeroData& attacker, const HeroData& defender) {
    return RollUpTo(attacker.Parameters.Critical(false) - defender.Parameters.EnemyCriticalReduction(),
                    VornhollowConstants.MaxCriticalChance);
}

bool BattleProcedure::IsBlock(const HeroData& attacker, const HeroData& defender) {
    return RollUpTo(defender.Parameters.Block(false) - attacker.Parameters.EnemyBlockDown(),
                    VornhollowConstants.MaxBlockChance);
}

int BattleProcedure::AddPercentRandDamge(int damage, int percent) {
    // A percent of 0 draws no random number at all. With 10, a draw of -10 turns damage of 200
    // into 180.
    const auto spread = static_cast<float>(percent == 0 ? 0 : LooseRandom().Range(-percent, percent));
    const auto value = static_cast<float>(damage);
    return Rounded(std::max(value + value * spread * 0.01f, 1.0f));
}

bool BattleProcedure::IsDefenderInBattle(const HeroData& defender) {
    const Ref<HeroActor> actor = defender.Actor;
    return actor && actor->ContainingLevel && actor->ContainingLevel->Status.IsSectionInBattle() &&
           actor->Status.IsInBattle();
}

bool BattleProcedure::IsInSuddenDeath(const HeroData& hero) {
    if (!hero.Actor || !hero.Actor->Status.IsPvP())
        return false;
    // Outside PvP the arena is not even looked up, and without a controller for it there is no
    // sudden death.
    const IDungeonController* const arena = ModuleDungeonControllerProcedure::Find(StageType::Pvp);
    return arena && arena->HasSuddenDeathBegun();
}

bool KnockbackPointProcedure::CheckKnockback(float point, const HeroData& defender) {
    // The defender must have an actor; ProcessDefender has made sure of that before it calls this.
    const HeroActor& actor = *defender.Actor;
    if (!actor.actorState->IsKnockbackable() || actor.Is(ImmuneType::KnockDown))
        return false;
    // A point of 0.4 against a resistance of 0.25 leaves a chance of 0.3. A resistance of 1 leaves
    // none.
    return LooseRandom().Value() < (1 - defender.Parameters.ResistKnockback()) * point;
}

} // namespace inn
