// What a skill does to those whom it reaches: strikes them or heals them.
#include "battle/skills/HeroActorSkillHandler.h"

#include "battle/BattleScreen.h"
#include "battle/cameras/BattleCameras.h"
#include "battle/rules/AccumManaProcedure.h"
#include "battle/rules/BattleProcedure.h"
#include "battle/rules/FloatingTexts.h"
#include "battle/rules/StagedBattle.h"
#include "battle/skills/AttackStates.h"
#include "battle/skills/ProjectileActor.h"
#include "data/skills/SkillSpecs.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroProcedure.h"
#include "tactics/targets/AggroPointControl.h"
#include "tactics/targets/TargetProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

#include <algorithm>

namespace inn {

namespace {

using Actors = std::vector<Ref<HeroActor>>;

// With useCarpet the skill must have a CarpetEffectSpec, which is not checked here.
float DamageValueOf(const SkillSpec& skill, bool useCarpet) {
    return useCarpet ? skill.CarpetEffectSpec->DamageValue : skill.SkillDamageValue;
}

// The whole other side takes note: those who were hit in full, all others by that share. Heroes go by no
// aggro outside the arena, so a monster draws none.
void AddAggroPoints(HeroActor& user, const SkillSpec& skill, const Actors& hit, float shareOfOthers) {
    const bool isEnemy = user.HeroData->FoeType == ActorFoeType::Enemy;
    if (!user.ContainingLevel || (isEnemy && !user.Status.IsPvP()))
        return;
    const ActorParameter& stats = user.HeroData->Parameters;
    // Reduction and bonus are added up before they scale the points. An AggroPoint of 100 with a
    // reduction of 0.2 and a bonus of 0.5 gives 130.
    const float points = skill.AggroPoint * (1 - stats.AggroReduction() + stats.AggroBonus());
    const LevelData& level = *user.ContainingLevel;
    for (const Ref<HeroActor>& foe : isEnemy ? level.FriendActors : level.EnemyActors) {
        if (!foe || !foe->AmIAlive || !foe->Status.IsInBattle())
            continue;
        const bool wasHit = std::ranges::find(hit, foe) != hit.end();
        // With 130 points and a share of 0.3, a foe that was hit adds 130 and one that was not
        // adds 39.
        foe->AggroPointControl->AddPoint(wasHit ? points : points * shareOfOthers, user);
    }
}

// --- Striking

bool LogicalTargetHit(Ref<HeroActor> attacker, Ref<HeroActor> target, const SkillSpec& skill,
                      bool useCarpet) {
    using enum DamageContextType;
    // A skill without damage hits nobody, though its buff may still be offered. A projectile skips
    // MayHit because that was asked at its launch: a caster that has lost its confusion since then
    // would otherwise fail to hit the friend it shot at.
    if (DamageValueOf(skill, useCarpet) <= 0 ||
        (!IsProjectile(skill) && !SkillLogicalHit::MayHit(*attacker, *target, skill)))
        return false;
    const DamageContext result = BattleProcedure::CalculateDamageTo(*attacker, *target, skill, useCarpet);
    // Both are held as Ref rather than by plain reference, so that a character removed by the
    // damage shows up here as null.
    if (!attacker || !target) // a death has ended the run
        return false;
    // This comes before the test for ignored and evaded blows, so the mana rules are told of those
    // too.
    AccumManaProcedure::AccumManaOnHitEachEnemy(attacker, target, skill, result.Is(Critical), useCarpet);
    if (result.Is(Ignored) || result.Is(Evaded)) {
        // A fake skill shows its effect on the dummy and counts as a hit even when the blow was
        // ignored or evaded. For other skills such a blow is no hit.
        if (attacker->Status.IsUsingFakeSkill())
            attacker->skillHandler->CreateFakeHitEffectAndSound(*target);
        return attacker->Status.IsUsingFakeSkill();
    }
    attacker->skillHandler->CreateHitEffectAndSound(*target, skill, result.Is(Critical));
    if (target->HeroData->FoeType == ActorFoeType::Friend)
        if (BattleScreen* const screen = BattleScreen::Playing())
            screen->ShowHeroHitEffect();
    return true;
}

Actors ProcessHitCandidatesAndReturnHitActors(Ref<HeroActor> attacker, const Actors& candidates,
                                              const SkillSpec& skill, bool useCarpet) {
    // BeginHits and EndHits enclose the whole round of blows, so a way out added between them must
    // still reach EndHits.
    StagedBattle::BeginHits(*attacker, skill);
    Actors hit;
    // Attacker and target are asked for anew at each step, since an earlier blow in the same round
    // may have removed or killed either.
    for (const Ref<HeroActor>& target : candidates)
        if (attacker && target && target->AmIAlive && LogicalTargetHit(attacker, target, skill, useCarpet))
            hit.push_back(target);
    StagedBattle::EndHits();
    return hit;
}

// One attack offers its buff to each whom it hits once, however many hits its clip has.
Actors BuffTargets(const HeroActor& attacker, const Actors& candidates, const Actors& hit,
                   const SkillSpec& skill, bool useCarpet) {
    // The record lives in the attack state, so in any other state, such as the one with a warm-up
    // or after the attack is over, there is none and all candidates are returned. The same goes
    // for a skill without damage: its hit list is empty, and its buff would otherwise reach
    // nobody.
    auto* const attack = dynamic_cast<HeroActorStateAttack*>(attacker.actorState.get());
    if (!attack || IsForOwnSide(skill) || DamageValueOf(skill, useCarpet) <= 0)
        return candidates;
    Actors hitForTheFirstTime;
    for (const Ref<HeroActor>& target : hit) {
        // If a clip strikes three times, a foe hit by the first and third blow is offered the buff
        // at the first only. One that evaded the first and is hit by the second gets its offer
        // then.
        if (!target || attack->HasHitTargetRecord(*target->HeroData))
            continue;
        attack->RecordHitTarget(*target->HeroData);
        hitForTheFirstTime.push_back(target);
    }
    return hitForTheFirstTime;
}

// --- Healing

bool HealTarget(HeroActor& healer, HeroActor& target, const SkillSpec& skill) {
    HeroData& patient = *target.HeroData;
    // For a healing skill, SkillDamageValue is the strength of the heal.
    if (skill.SkillDamageValue <= 0)
        return false;
    if (healer.HeroData->FoeType != patient.FoeType) {
        LoggerYelt::Error("Cannot Heal Enemy!!");
        return false;
    }
    const int amount =
        BattleProcedure::CalculateHealing(*healer.HeroData, patient, skill.SkillDamageValue).FinalDamageValue;
    // Health stops at the maximum, but the number shown does not: 900 of 1000 healed by 300
    // becomes 1000, and 300 is displayed. A patient in full health still counts as healed.
    HeroProcedure::ModifyCurrentHP(patient,
                                   std::min(patient.Parameters.CurHP + amount, patient.Parameters.MaxHP()));
    healer.skillHandler->CreateHitEffectAndSound(target, skill, false);
    ShowNumber(patient, amount, DamageTextManager::TextType::Heal);
    return true;
}

} // namespace

// Any one of three things allows the blow: the two are on different sides, the attacker is
// confused, or the skill is meant for its own side. A refusal is logged as a warning.
bool SkillLogicalHit::MayHit(const HeroActor& attacker, const HeroActor& target, const SkillSpec& skill) {
    if (attacker.HeroData->FoeType != target.HeroData->FoeType || attacker.Is(UnusualCondition::Confusion) ||
        IsForOwnSide(skill))
        return true;
    LoggerYelt::Warning("Cannot Hit Friend!! attacker:{0}, skill:{1}, skillDamgeValue{2}",
                        attacker.HeroData->HeroSpec->UniqueName, skill.SkillName, skill.SkillDamageValue);
    return false;
}

bool SkillLogicalHit::LogicalHitOnTarget(HeroActor& attacker, Ref<HeroActor> actionTarget,
                                         const SkillSpec& skill, bool showMiss, bool useCarpet) {
    // The blows below may remove the attacker. This Ref then turns null, whereas the plain
    // reference could not tell, so everything that touches the attacker afterwards depends on it.
    const Ref<HeroActor> stillThere = attacker;
    const Actors candidates = TargetProcedure::GetActualTargets(attacker, actionTarget, skill);
    const Actors hit = ProcessHitCandidatesAndReturnHitActors(attacker, candidates, skill, useCarpet);
    // The shake needs only the skill, so it does not ask whether the attacker is still there. A
    // strength of 0.5 becomes 0.1.
    if (hit.empty() && showMiss)
        ShakeDungeonCamera(skill.CameraShakeDuration, skill.CameraShakeStrength * 0.2f);
    if (stillThere) {
        // Candidates go in along with the hits, because BuffTargets falls back on them where hits
        // do not decide who gets the buff.
        attacker.skillHandler->BuffControl.AddBuff(skill,
                                                   BuffTargets(attacker, candidates, hit, skill, useCarpet));
        AddAggroPoints(attacker, skill, hit, 0.3f);
    }
    return !hit.empty();
}

void SkillHeal::Heal(HeroActor& healer) {
    const SkillSpec& skill = *healer.CurrentSkillSpec;
    const Actors targets = TargetProcedure::GetCandidateTargets(healer, healer.ActionTargetActor(), skill);
    // With nobody in reach the heal draws no aggro either.
    if (targets.empty())
        return;
    Actors healed;
    for (const Ref<HeroActor>& target : targets)
        if (target && target->AmIAlive && HealTarget(healer, *target, skill))
            healed.push_back(target);
    // This waits until all healing is done, because each call is given the final number of those
    // healed: with three healed, each of the three calls gets 3.
    for (const Ref<HeroActor>& target : healed)
        AccumManaProcedure::AccumManaOnHealOrBuffOnEachParyMember(healer, target, skill,
                                                                  static_cast<int>(healed.size()));
    healer.skillHandler->BuffControl.AddBuff(skill, healed);
    // Nobody is struck by a heal, so the hit list is empty and the share of 1 gives every foe in
    // battle the full points. That holds even if none of the targets could be healed.
    AddAggroPoints(healer, skill, {}, 1);
}

} // namespace inn
