/*
 * Requests to rest, sleep, fight or fall mostly end in ChangeState on the actor, which starts the
 * new state before it returns; what that state may need is therefore written first. A skill enters
 * through UseSkill and goes either into a warm-up state or through ProcessSkillEffect straight
 * into the attack. Its blow comes later, when the clip calls ActorAction_LogicalTargetHit and the
 * skill handler takes over. A petrified actor refuses the change of state, but values written
 * before it stay. OnCreate has to run before the rest, since the other methods reach the character
 * through the actor reference it fills.
 */
#include "world/actors/HeroActorActionControl.h"

#include "battle/overhead/DamageTextManager.h"
#include "battle/skills/HeroActorSkillHandler.h"
#include "battle/skills/SkillMoves.h"
#include "data/skills/SkillSpecs.h"
#include "dungeons/run/RunScreen.h"
#include "engine/core/Bindable.h"
#include "facilities/bedroom/BedManager.h"
#include "heroes/HeroData.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/states/HeroActorState.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"

namespace inn {

BINDABLE(HeroActorActionControl, ActorActionControl, ActorAction_LogicalTargetHit, ActorAction_WarningStart,
         ActorAction_WarningEnd, DeactivateWeapons, ActorAction_HitBox_Activate,
         ActorAction_HitBox_Deactivate, ActorAction_WeaponR_Activate, ActorAction_WeaponR_Deactivate,
         ActorAction_WeaponL_Activate, ActorAction_WeaponL_Deactivate, ActorAction_DragonBreathFire,
         ActorAction_DragonBreathStop);

void HeroActorActionControl::OnCreate() {
    ActorActionControl::OnCreate();
    actor = Owner().Get<HeroActor>();
    boxConnector = Owner().Get<ActorActionBoxConnector>();
}

// The clips of these states have no events on which anything depends.
bool HeroActorActionControl::IsActiveAnimatingState() const {
    using State = HeroActorState;
    constexpr unsigned uneventful = State::Idling | State::Running | State::Walking | State::Turning |
                                    State::InnStanding | State::BattleStanding;
    const LevelData* const level = actor->ContainingLevel.get();
    // False needs both an unseen level and an uneventful state. One who idles in a level off
    // camera gives false, while one who attacks there gives true, because its hit depends on an
    // event of the clip.
    return !level || level->Status.IsMainCamVisible() || !actor->actorState->Has(uneventful);
}

// --- Life in the inn

void HeroActorActionControl::IdleMotionBegin() { actor->ChangeState(HeroActorStateType::Idle); }

// Only a clip is blended in; the state stays, so a seated character is not taken out of its
// sitting state.
void HeroActorActionControl::SitIdleMotionBegin() { BlendAnimation(ClipNameOf(HeroAnimationType::IDLE_01)); }

void HeroActorActionControl::DrinkingMotionBegin() {
    // One who may not drink keeps its present state and gets no prop.
    if (!ActorStateProcedure::IsDrinkable(*actor))
        return;
    actor->ChangeState(HeroActorStateType::Drinking);
    actor->CreateDrinkProp();
}

void HeroActorActionControl::SleepBegin() {
    const Ref<Bed> bed = actor->HeroData->UsingBed;
    // Without a bed, or with a bed of another type, the right-hand state is used.
    const bool isLeft = bed && bed->BedType == LevelFeatureType::SleepL;
    actor->ChangeState(isLeft ? HeroActorStateType::SleepL : HeroActorStateType::SleepR);
}

void HeroActorActionControl::StandUpFromBedBegin() {
    // The copy holds the sleeping state while ExitState may replace it. For one who is awake the
    // call does nothing.
    if (const auto state = actor->actorState; state->IsSleeping())
        state->ExitState();
}

void HeroActorActionControl::FusionMotionBegin(FusionMotionType type) {
    using enum HeroActorStateType;
    actor->ChangeState(type == FusionMotionType::Left    ? FusionL
                       : type == FusionMotionType::Right ? FusionR
                                                         : FusionMain);
}

// The keeper of a room never changes its state, so nothing else would bring it to life again.
static Routine GoOnAfter(std::string gesture, Ref<HeroActor> actor, std::string loop) {
    // Holding the pointer also keeps its address from being reused, so the comparisons below
    // cannot mistake a new state for the old one.
    const std::shared_ptr<HeroActorState> state = actor->actorState;
    // The wait comes before the first test because the caller plays the gesture after handing over
    // this routine; testing at once could find it not yet playing.
    do
        co_await NextFrame();
    while (actor->actorState == state && actor->actionControl->IsPlaying(gesture));
    // If the state has changed meanwhile, the new one decides what plays, and the old loop must
    // not cover it.
    if (actor->actorState == state)
        actor->actionControl->CrossFadeAnimation(loop);
}

void HeroActorActionControl::StartPickingAnimation(bool blend) {
    const std::string_view clip = ClipNameOf(HeroAnimationType::HIT_01);
    if (blend)
        return BlendAnimation(clip);
    // The posture has to be read before PlayAnimation replaces it. A keeper in a looping clip
    // flinches once, then GoOnAfter fades back to that loop; a clip that does not loop is not
    // resumed. The names are copied into strings because the routine outlives this call.
    if (const ClipMoment posture = Animation->Posture(); posture.Loops)
        Start(GoOnAfter(std::string(clip), actor, std::string(posture.Clip)));
    PlayAnimation(clip);
}

// --- Fighting

void HeroActorActionControl::BattleCry() { actor->ChangeState(HeroActorStateType::BattleCry); }

void HeroActorActionControl::UseSkill(const SkillSpec& skill) {
    // The address is kept, so the spec must outlive the attack; a temporary will not do. It is set
    // before any change of state, so the state that starts can already read it.
    actor->CurrentSkillSpec = &skill;
    actor->Status.ResetSkillCool(skill);
    if (!actor->Status.IsUsingFakeSkill())
        ++actor->HeroData->StatAttackCountAtPos;
    // The warm-up path does not call ProcessSkillEffect here, so a skill that can be cancelled by
    // taps shows no text, gives no buff and does not turn the character at this point.
    if (actor->actorState->IsAttackable())
        skill.UsePickingCancel ? UseSkillWithWarmUp(skill) : UseSkillDirectly(skill);
}

void HeroActorActionControl::UseSkillWithWarmUp(const SkillSpec&) {
    actor->ChangeState(HeroActorStateType::AttackWithWarmUp);
}

void HeroActorActionControl::UseSkillDirectly(const SkillSpec& skill) {
    // The turn toward the target comes before the attack state starts, and the skill's own
    // movement starts last, once that state has been asked for.
    ProcessSkillEffect(skill);
    actor->ChangeState(HeroActorStateType::Attack);
    HeroActorSkillMoveHandlerProcedure::TryStartMoveHandler(*actor, skill);
}

void HeroActorActionControl::ProcessSkillEffect(const SkillSpec& skill) {
    if (skill.Type == SkillType::Active && DamageTextManager::Manager)
        DamageTextManager::Manager->CreateSkillText(*actor->HeroData, skill);
    // A buff on oneself is given as the skill begins and does not wait for the hit event of the
    // clip.
    if (skill.TargetBuffSpec && skill.SkillTarget == SkillTargetType::Self)
        actor->AddBuff(*skill.TargetBuffSpec, actor);
    // A skill for the whole party has no single target to face, so the character keeps its
    // direction.
    if (skill.SkillTarget == SkillTargetType::PartyAll)
        return;
    const Ref<HeroActor> target = actor->ActionTargetActor();
    // A dead or missing target is replaced by the last known position. Right after TargetChange
    // clears the target that is a point two units ahead, so the character does not swing round.
    actor->moveControl->ImmediateRotate(
        target && target->AmIAlive ? target->Position() : actor->LastKnownActionTargetActorPosition);
}

void HeroActorActionControl::StartHit(bool byActiveSkill) {
    if (actor->actorState->IsStanding())
        actor->ChangeState(HeroActorStateType::Hit, byActiveSkill);
}

void HeroActorActionControl::StartPowerfullyHit(Vec3 enemyPosition, float moveSpeed, bool byActiveSkill,
                                                bool byKilled) {
    // Position and speed are written first because the fall may start inside ChangeState. They are
    // written even when the character then keeps its footing.
    powerfulHitEnemyPosition = enemyPosition;
    actor->moveControl->flyDistancePerSec = moveSpeed;
    // A killing blow fells the character even in a state that resists knockback; petrification
    // still stops it, inside ChangeState.
    if (byKilled || actor->actorState->IsKnockbackable())
        actor->ChangeState(HeroActorStateType::Down, byActiveSkill);
}

// Falls back on a flight of 4 units per second where the caller names no speed.
void HeroActorActionControl::StartPowerfullyHit(Vec3 enemyPosition, bool byActiveSkill, bool byKilled) {
    StartPowerfullyHit(enemyPosition, 4, byActiveSkill, byKilled);
}

void HeroActorActionControl::StartTeleportEnd() { actor->ChangeState(HeroActorStateType::Teleport); }

// --- Called by clips

void HeroActorActionControl::ActorAction_LogicalTargetHit() { actor->skillHandler->HeroActor_SkillHandler(); }

void HeroActorActionControl::ActorAction_WarningStart() {
    // With no run being played there is no screen, and the clip's warning passes without effect.
    if (RunScreen* const screen = RunScreen::Playing())
        screen->ShowWarning(*actor);
}

void HeroActorActionControl::ActorAction_WarningEnd() {
    if (RunScreen* const screen = RunScreen::Playing())
        screen->HideWarning(*actor);
}

} // namespace inn
