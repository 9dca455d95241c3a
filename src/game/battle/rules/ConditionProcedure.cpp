/*
 * Applies and lifts the condition that a buff carries. A table holds, for each condition, the
 * immunity that bars it, its effect and the functions run on entering and leaving it; the
 * condition's bit gives the row. Add shows the effect and enters the condition only if the bearer
 * does not have it yet, and Remove clears the bit before it calls the leaving function. The
 * functions act on the bearer's state, look, tactics and permitted actions.
 */
#include "battle/rules/ConditionProcedure.h"

#include "app/GameInstance.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "data/skills/BuffSpec.h"
#include "heroes/HeroData.h"
#include "tactics/TacticsContext.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/effects/CommonEffectManager.h"
#include "world/movement/HeroActorMoveControl.h"

#include <array>
#include <bit>

namespace inn {

namespace {

using namespace CommonEffectNames;

bool IsDown(const HeroActor& actor) { return actor.actorState->type == HeroActorStateType::Down; }

// One who is down stays down instead of changing to the stunned state, but the tactics are
// suspended either way. RemoveStun likewise resumes the tactics and leaves a downed actor where it
// is.
void AddStun(HeroActor& actor) {
    if (!IsDown(actor))
        actor.ChangeState(HeroActorStateType::Stun);
    actor.Tactics->SuspendTactics();
}

void RemoveStun(HeroActor& actor) {
    actor.Tactics->ResumeTactics();
    if (!IsDown(actor))
        actor.moveControl->StartStand();
}

void AddPetrify(HeroActor& actor) {
    actor.Tactics->SuspendTactics();
    actor.PlayAnimation(false);
    actor.WearPetrify();
    actor.On(LimitedAction::Skill);
}

void RemovePetrify(HeroActor& actor) {
    // ChipStone frees the bearer when this count equals the stone's Cycle. With a leftover count
    // of 3 and a Cycle of 5, the next stone would already break at its second hit, and a leftover
    // beyond the Cycle would never match.
    actor.buffControl->petrifyHitCount = 0;
    actor.PlayAnimation(true);
    actor.RemovePetrify();
    actor.Tactics->ResumeTactics();
    actor.Off(LimitedAction::Skill);
}

// Friend and foe have changed places.
void ChooseSidesAnew(HeroActor& actor) {
    // The old target is dropped before the tactics stop, since it may now be on the wrong side.
    // This serves both the start and the end of confusion, and the dead get no new tactics.
    actor.TargetChange({});
    actor.Tactics->StopTactics();
    if (actor.AmIAlive)
        actor.HeroData->StartTactics();
}

void AddConfusion(HeroActor& actor) {
    actor.On(UnusualCondition::Confusion); // before its new tactics look for a target
    ChooseSidesAnew(actor);
}

// In the middle of an attack the active tactics are handed back as preemptive ones. Otherwise they
// are simply restarted.
void ChooseTargetAnew(HeroActor& actor) {
    if (actor.actorState->IsAttacking())
        actor.Tactics->SetPreemptiveTactics(actor.Tactics->ActiveTactics);
    else
        actor.Tactics->RestartTactics();
}

void AddSilence(HeroActor& actor) { actor.On(LimitedAction::Skill); }
void RemoveSilence(HeroActor& actor) { actor.Off(LimitedAction::Skill); }

// Wraps a member function as a plain function, so that the table can hold it in the same kind of
// pointer as the others.
template <void (HeroActor::*Change)()> void Look(HeroActor& actor) { (actor.*Change)(); }
// Stands in for a missing step, so that enter and leave can be called without a check for null.
void Nothing(HeroActor&) {}

struct StateClass {
    ImmuneType immune;
    std::string_view effect; // empty for none
    bool effectOnHead = false;
    float effectHeight = 0;
    void (*enter)(HeroActor&) = Nothing;
    void (*leave)(HeroActor&) = Nothing;
};

// In the order of the bits of UnusualCondition.
constexpr std::array<StateClass, 12> rows{{
    {ImmuneType::Stun, ConditionStun_01, true, 0.4f, AddStun, RemoveStun},
    {ImmuneType::Petrify, ConditionPerification_01, true, 0, AddPetrify, RemovePetrify},
    {ImmuneType::Freezing, ConditionFreeze_01, false, 0.1f, Look<&HeroActor::WearFreezing>,
     Look<&HeroActor::RemoveFreezing>},
    {ImmuneType::Confusion, ConditionChaos_01, true, 0, AddConfusion, ChooseSidesAnew},
    {ImmuneType::Silence, ConditionSilence_01, true, 0, AddSilence, RemoveSilence},
    {ImmuneType::Poison, ConditionToxic_01, false, 0.1f, Look<&HeroActor::WearPoison>,
     Look<&HeroActor::RemovePoison>},
    {ImmuneType::Burn, ConditionBurn_01, false, 0.1f, Look<&HeroActor::WearBurn>,
     Look<&HeroActor::RemoveBurn>},
    {ImmuneType::Bleed, ConditionBleed_01, true},
    {ImmuneType::Thorn, ""},
    {ImmuneType::Aggro, ConditionAggro_01, true, 0, ChooseTargetAnew},
    {ImmuneType::ClearAggro, ConditionAggro_02, true, 0, ChooseTargetAnew},
    {ImmuneType::Fury, "", false, 0, Look<&HeroActor::WearFury>, Look<&HeroActor::RemoveFury>},
}};

// Of several bits the highest counts.
const StateClass& GetItem(UnusualCondition condition) {
    // A condition with the value 8 has a bit width of 4 and so takes row 3. None would give an
    // index of -1, for which at() throws, so callers rule it out first. A new condition needs its
    // row at the place of its bit.
    return rows.at(std::bit_width(static_cast<unsigned>(condition)) - 1);
}

void CreateEffect(HeroActor& defender, UnusualCondition condition) {
    const StateClass& row = GetItem(condition);
    const Ref<Object> effect =
        row.effect.empty() ? nullptr : Game().CommonEffectManager->GetEffect(row.effect);
    if (!effect)
        return;
    effect->SetParent(row.effectOnHead ? defender.actionControl->boxConnector->IndicatorPos
                                       : Ref<Object>(defender.Owner()));
    // The height is relative to the parent, so it is set after the parent has been chosen.
    effect->SetLocalPosition({0, row.effectHeight, 0});
    defender.AddEffect(condition, effect);
}

} // namespace

void ConditionProcedure::Add(HeroActor& defender, const BuffSpec& buffSpec) {
    const UnusualCondition condition = buffSpec.ConditionType;
    // None must be tested first, because GetItem has no row for it. A bearer who is immune gets
    // neither the bit nor the change of speed.
    if (condition == UnusualCondition::None || defender.Is(GetItem(condition).immune))
        return;
    // The entering function runs before the general On below, so one that depends on the bit has
    // to set it itself, as AddConfusion does.
    if (!defender.Is(condition)) {
        CreateEffect(defender, condition);
        GetItem(condition).enter(defender);
    }
    defender.On(condition);
    if (buffSpec.AnimationSpeed != 0)
        defender.SetAnimSpeed(defender.CurrentActorSpeed / buffSpec.AnimationSpeed);
}

void ConditionProcedure::Remove(HeroActor& defender, const BuffSpec& buffSpec) {
    const UnusualCondition condition = buffSpec.ConditionType;
    if (condition == UnusualCondition::None || !defender.Is(condition))
        return;
    // The bit goes before the leaving function runs, so that after confusion the new tactics
    // already look for targets with the true sides.
    defender.Off(condition);
    if (buffSpec.AnimationSpeed != 0)
        defender.SetAnimSpeed(buffSpec.AnimationSpeed * defender.CurrentActorSpeed);
    if (defender.Is(condition))
        return;
    defender.RemoveEffect(condition);
    GetItem(condition).leave(defender);
}

} // namespace inn
