/*
 * Builds props from their spec rows and runs them until they end. Generate hands over the row and
 * calls Init, which places the prop, starts its first clip and registers it with its level. From
 * then on the prop's state is the one thing its parts share: the action control plays the state's
 * clip and passes from the start clip to the loop, the move control steps while the state is
 * Run_01, and the prop destroys itself once a chosen state's clip or its particles are over.
 */
#include "world/props/PropActor.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "constants/Names.h"
#include "data/SpecManagers.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/world/PropActorSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/world/ParticleEffect.h"
#include "engine/world/Prop.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "world/actors/ActorControl.h"
#include "world/actors/sound/ActorSoundControl.h"
#include "world/levels/LevelData.h"
#include "world/props/PropActorEffectPreloader.h"
#include "world/scene/LevelActor.h"

#include <algorithm>

namespace inn {

using enum PropAnimationType;

BINDABLE(PropActor, Actor);
BINDABLE(PropActorActionControl, ActorActionControl, PropActorAction_AnimationEvent_01);
BINDABLE(PropActorMoveControl, ActorMoveControl, SpeedRatio);

namespace {

constexpr float scaleInCombat = 0.7f;
constexpr float pulseStep = 0.05f;

std::string_view ClipOf(PropAnimationType type) {
    return ClientConstants::PropAnimationNames[static_cast<std::size_t>(type)];
}

Ref<PropActor> Generate(const PropActorSpec& spec, Ref<Object> parent, Vec3 pos, Vec3 angle,
                        std::shared_ptr<LevelData> level) {
    const Ref<PropActor> prop = SceneObjects().ActorController->CreateProp(spec.UniqueName);
    if (prop) {
        // The row must be set before Init, which reads the sounds, scale and name from it. The
        // prop keeps a bare pointer, so the row has to outlive it.
        prop->PropActorSpec = &spec;
        prop->Init(parent, pos, angle, std::move(level));
    }
    return prop;
}

} // namespace

Ref<PropActor> PropProcedure::GenUnattachedPropAt(const PropActorSpec& propSpec, Vec3 pos, Vec3 angle,
                                                  std::shared_ptr<LevelData> level) {
    return Generate(propSpec, Game().EffectBase, pos, angle, std::move(level));
}

Ref<PropActor> PropProcedure::GenAttachedProp(std::string_view propName, Object& parent,
                                              std::shared_ptr<LevelData> level) {
    return Generate(Specs().PropActorSpec->FindByName(propName), parent, parent.Position(),
                    parent.EulerAngles(), std::move(level));
}

// --- The prop

void PropActor::OnCreate() {
    actionControl = Owner().Get<PropActorActionControl>();
    soundControl = Owner().Get<PropActorSoundControl>();
    moveControl = Owner().Get<PropActorMoveControl>();
    particle = Owner().Get<ParticleEffect>();
}

void PropActor::Init(Ref<Object> parent, Vec3 pos, Vec3 angle, std::shared_ptr<LevelData> lvData) {
    InitBase();
    Owner().SetParent(parent, Attach::ZeroPosition);
    SetContainingLevel(lvData);
    if (moveControl)
        moveControl->Init();
    soundControl->InitForPropActor(PropActorSpec->SoundNames);

    // The place is set after the parent, because attaching puts the prop at the parent's origin.
    SetPosition(pos);
    // A particle prop adds the angle to the one its template has, so 90 on a template turned by 30
    // gives 120; others take the angle as it is.
    Owner().SetEulerAngles(particle ? Owner().EulerAngles() + angle : angle);
    const bool isInCombat = lvData && lvData->IsLevelForCombat();
    Owner().SetLocalScale(Vec3(PropActorSpec->ModelScale * (isInCombat ? scaleInCombat : 1)));
    DisablePicking();

    // Without a start clip the state stays at its initial LOOP_01.
    if (!particle && actionControl->Animation)
        actionControl->StartBegin();
    // A step other than 0 is what makes UpdateChild pulse the prop.
    if (PropActorSpec->UniqueName == "BuffDefence_01")
        colorBDelta = pulseStep;
    if (lvData && lvData->LvRendering)
        lvData->LvRendering->AddRenderedProp(Owner());
}

void PropActor::ChangeState(PropAnimationType newState) {
    // The exchange stores the new state and yields the old one, so a clip begins on a change and
    // asking for the current state does nothing.
    if (std::exchange(actorState, newState) != newState)
        actionControl->PlayAnimation(ClipOf(newState));
}

void PropActor::ShowMainEffect() {
    const Text& path = PropActorSpec->EffectMain;
    if (SpecItemStringNullChecker::isNone(path))
        return;
    if (const Ref<Object> effect = Game().PropActorEffectPreloader->GetEffect(path))
        effect->SetParent(Owner(), Attach::ZeroPosition);
    else
        DebugQuorv::LogError("Failed to load resource : " + path.Value());
}

void PropActor::UpdateChild() {
    if (IsOver())
        Destroy();
    else if (colorBDelta != 0)
        Pulse();
}

bool PropActor::IsOver() const {
    // An empty destroySelfAnimation equals no state. With END_01 chosen, the prop lives on through
    // its start and loop, until EndBegin has changed the state and that clip has run out.
    return (destroySelfAnimation == actorState && !actionControl->IsPlaying(actorState)) ||
           (particle && !particle->IsAlive());
}

// Applies the alpha first and steps afterwards. From 1 the step turns negative and the next values
// are 0.95, 0.9 and so on, about 20 calls down to 0, where it turns again. Rounding can carry the
// value slightly past either end, hence the clamp.
void PropActor::Pulse() {
    for (const Ref<Prop>& picture : Owner().GetAllInChildren<Prop>())
        picture->Tint.A = std::clamp(colorB, 0.0f, 1.0f);
    if (colorB >= 1 || colorB <= 0)
        colorBDelta = colorB >= 1 ? -pulseStep : pulseStep;
    colorB += colorBDelta;
}

void PropActor::SetSelfDestroyTime(float time) {
    Owner().DestroyAfter(time);
    SceneObjects().RealTimeEventManager->RegisterInstantEvent(TimeManager::Now().AddSeconds(time),
                                                              Bind(this, &PropActor::Destroy));
}

// Its main effect is below it.
void PropActor::Destroy() {
    // The sounds go first, while the object that carries their control still exists.
    soundControl->UnloadSoundSources();
    Owner().Destroy();
}

void PropActor::OnPickingBoxHit(PickingHitBox&) {
    // The handler is called through a copy, because it may replace UserClickEvent while it runs
    // and would otherwise destroy itself.
    if (const auto click = UserClickEvent)
        click();
}

// --- Its clips

void PropActorActionControl::OnCreate() {
    ActorActionControl::OnCreate();
    actor = Owner().Get<PropActor>();
}

void PropActorActionControl::StartBegin() {
    actor->soundControl->PropActorSound_Appearance();
    actor->ChangeState(START_01);
}

void PropActorActionControl::LoopBegin() { actor->ChangeState(LOOP_01); }
void PropActorActionControl::EndBegin() { actor->ChangeState(END_01); }
bool PropActorActionControl::IsPlaying(PropAnimationType aniType) const { return IsPlaying(ClipOf(aniType)); }

void PropActorActionControl::OnUpdate() {
    ActorActionControl::OnUpdate();
    // Nothing changes while the state's clip plays. Once it is over, START_01 passes into the
    // loop; a state such as Hit_01 simply stays, which lets IsOver recognise its end.
    if (IsPlaying(actor->ActorState()))
        return;
    if (actor->ActorState() == END_01)
        isAnimationCompleted = true;
    else if (actor->ActorState() == START_01)
        LoopBegin();
}

// --- Its moves

void PropActorMoveControl::OnCreate() { actor = Owner().Get<PropActor>(); }
Actor& PropActorMoveControl::MovedActor() const { return *actor; }
void PropActorMoveControl::StartStand() { actor->ChangeState(LOOP_01); }

void PropActorMoveControl::SetRunTargetPositionCommon() {
    actor->actionControl->ResumeAllAnimation();
    actor->ChangeState(Run_01);
    SetPosition(actor->Position()); // an arrival is judged from the last step, which may be long ago
}

void PropActorMoveControl::OnUpdate() {
    // Any other state halts the run, so StartStand stops it just by going back to the loop.
    if (actor->Status.IsPaused() || actor->ActorState() != Run_01)
        return;
    Rotate(Time().Delta());
    Run(Time().Delta());
}

void PropActorMoveControl::Rotate(float deltaTime) {
    constexpr float degreesPerSec = 3960;
    const Vec3 here = actor->Position();
    // The target is taken at the prop's own height, so a difference in level does not affect the
    // turn.
    const float wanted = CalculateTargetAngle({targetPosition.x, here.y, targetPosition.z}, here);
    // The limit grows with the frame's time: at 1/60 second it is 66 degrees, so a turn of 90
    // takes two frames, 66 and then 24.
    const float most = degreesPerSec * deltaTime;
    Turn(std::clamp(ShortestTurn(wanted - Yaw()), -most, most));
}

void PropActorMoveControl::Run(float deltaTime) {
    constexpr float distancePerSec = 4;
    // Arrival is tested again below because this step may have brought it about. The prop stops
    // only if the path has no further point. At ratio 1.5 and 0.02 seconds a step is 1.5 * 4 *
    // 0.02 = 0.12 long.
    if (!IsReachedToTargetPosition())
        StepTo(actor->Position() + StepOf(SpeedRatio * distancePerSec * deltaTime, 1));
    if (IsReachedToTargetPosition() && IsPathEnded())
        Stop();
}

} // namespace inn
