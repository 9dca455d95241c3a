// A character's life from frame to frame, its places and what it carries. Fighting is in HeroActorCombat.cpp,
// its looks are in looks/HeroActorLooks.cpp.
#include "world/actors/HeroActor.h"

#include "battle/skills/ActiveSkillController.h"
#include "battle/skills/HeroActorSkillHandler.h"
#include "data/world/ActorSpecs.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/world/Figure.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "tactics/targets/AggroPointControl.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/sound/ActorSoundControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/effects/ActorEffectManagers.h"
#include "world/levels/LevelData.h"
#include "world/markers/HeadEvent.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActor.h"

namespace inn {

BINDABLE(HeroActor, Actor, projectile, Model);

namespace {

// The field is emptied before Destroy runs, so whatever reacts to the destruction already finds
// nothing held. An empty field makes the call do nothing, which lets the cleanup methods below
// overlap freely.
void DestroyProp(Ref<PropActor>& held) {
    if (const Ref<PropActor> prop = std::exchange(held, {}))
        prop->Destroy();
}

// Same exchange as DestroyProp, but the object goes at once through DestroyNow.
void DestroyAtOnce(Ref<Object>& held) {
    if (const Ref<Object> effect = std::exchange(held, {}))
        effect->DestroyNow();
}

} // namespace

// --- Its life

void HeroActor::OnCreate() {
    moveControl = Owner().Get<HeroActorMoveControl>();
    actionControl = Owner().Get<HeroActorActionControl>();
    soundControl = Owner().Get<HeroActorSoundControl>();
    Tactics = Owner().Get<TacticsContext>();
    buffControl = Owner().Get<HeroActorBuffControl>();
    skillHandler = Owner().Get<HeroActorSkillHandler>();
}

void HeroActor::Init() {
    InitBase();
    // Dropping the target first also lowers the count that an old target keeps of those aiming at
    // it.
    TargetChange({});
    targetedActors = 0;
    moveControl->Init();
    // Put in place directly and not through ChangeState, so neither FinalizeState nor StartState
    // runs for this first state.
    actorState = ActorStateProcedure::CreateNewState(HeroActorStateType::Stand, *this);
    moveControl->Stop();
    isKilled = false;
    AmIAlive = true;
    CurrentActorSpeed = 1;
    EnablePicking();
    SetDefaultClickEventHandler();
    skillHandler->Init(*this);
    AggroPointControl.Make(*this);
    EffectManager.Make(*this);
    PropDropped = EventPropDropped = GoldPropDropped = GemPropDropped = false;
    IsBoostButtonActivated = false;
}

void HeroActor::UpdateChild() {
    // The local copy keeps the state alive while UpdateState runs, even if that call puts another
    // state into actorState.
    const std::shared_ptr<HeroActorState> state = actorState;
    // Returning here also keeps RemoveIfDeadAndForgotten, which reads the record unchecked, away
    // from figures without one.
    if (!HeroData) { // a figure of the hero view
        if (state && state->IsBattleCrying())
            state->UpdateState();
        return;
    }
    // Copied in each update, so a death in CheckAsDead or a return in RestoreLife reaches the
    // figure here without either of them touching it.
    if (Model)
        Model->IsDead = !AmIAlive;
    RemoveIfDeadAndForgotten();
    if (state && !Status.IsPaused())
        state->UpdateState();
}

// A fallen enemy stays until nobody needs it. With two heroes aiming at it, targetedActors is 2;
// each one's TargetChange takes one off, and the first update that finds 0, with no effect of its
// skill left on the ground, removes it. Characters that are not enemies stay, so Rebirth can still
// find them.
void HeroActor::RemoveIfDeadAndForgotten() {
    if (AmIAlive || !isKilled || HeroData->FoeType != ActorFoeType::Enemy || targetedActors > 0 ||
        CarpetActive)
        return;
    HeroProcedure::RemoveHeroFromContainingLevel(*HeroData);
    DestroyAllAttachments();
    Owner().Destroy();
}

// A reservation left behind would still count this character among the people of a level that it
// never reaches.
void HeroActor::OnDestroy() {
    ReleaseReservedLevel();
    DestroyPickingNoti();
}

// --- States and animation

void HeroActor::ChangeState(HeroActorStateType type, HeroActorStateParam param) {
    // The request is dropped, not kept for later, and the caller gets no sign of it.
    if (Is(UnusualCondition::Petrify))
        return;
    // Built before the old state is finalized, so when no state comes back the current one simply
    // goes on.
    const std::shared_ptr<HeroActorState> next = ActorStateProcedure::CreateNewState(type, *this, param);
    if (!next)
        return;
    // Finalizing the old state can destroy this very actor. The Ref then turns empty, and no
    // member may be touched after that.
    const Ref<HeroActor> self = this;
    FinalizeState();
    if (!self) // a monster that lay dying has been taken away
        return;
    // Stored before it starts, so a StartState that changes the state again finalizes this one.
    // The local pointer keeps it alive until its call returns.
    actorState = next;
    next->StartState();
}

void HeroActor::FinalizeState() {
    if (const std::shared_ptr<HeroActorState> state = actorState)
        state->FinalizeState();
}

// The speed is stored even when there is no Animation to pass it to.
void HeroActor::SetAnimSpeed(float speed) {
    CurrentActorSpeed = speed;
    if (actionControl && actionControl->Animation)
        actionControl->Animation->SetSpeed(speed);
}

// The pause reaches beyond the clip: UpdateChild skips UpdateState while the status is paused, so
// the state stands still too.
void HeroActor::PlayAnimation(bool play) {
    actionControl->PlayAnimation(play);
    Status.SetIsPaused(!play);
}

void HeroActor::DeleteAnimationClip(ClipPlayer& animation, std::string_view clipName) {
    animation.Remove(clipName);
}

// --- Levels and places

void HeroActor::InitializeForLevel() { soundControl->InitializeForLevel(); }

void HeroActor::FinalizeForLevel() {
    ClearEventStates();
    soundControl->finalizeForLevel();
}

// A SeatIndex of -1 means no seat. With neither seat nor bed, or outside a level, there is nothing
// to give up.
void HeroActor::ClearEventStates() {
    if (ContainingLevel && (SeatIndex != -1 || (HeroData && HeroData->UsingBed)))
        ContainingLevel->ClearEventState(*this);
}

void HeroActor::ClearOldStatus() {
    if (Status.IsUsingActiveSkill())
        HeroData->ActiveSkillController->RemoveUsingActiveSkillStatus();
}

// The level comes by value, so it stays valid even if the caller passes ReservedLevelToMoveIn
// itself, which the release empties. Going from level A to B, A forgets the character first; B
// then drops an entry it may already have before adding one, so it is not counted twice.
void HeroActor::ReserveLevelToMoveIn(std::shared_ptr<LevelData> level) {
    ReleaseReservedLevel();
    level->RemoveHeroFromReservation(*HeroData);
    level->ReserveToBeAdded(HeroData);
    ReservedLevelToMoveIn = std::move(level);
}

void HeroActor::ReleaseReservedLevel() {
    if (const std::shared_ptr<LevelData> level = std::exchange(ReservedLevelToMoveIn, {}))
        level->RemoveHeroFromReservation(*HeroData);
}

// Without a level, or when the level hands out no place, Line ends up empty and the answer is
// false.
bool HeroActor::ReserveLine() {
    Line = ContainingLevel ? ContainingLevel->LvRendering->ReserverLine() : nullptr;
    return static_cast<bool>(Line);
}

// Line is emptied even when the level or its rendering is already gone.
void HeroActor::FreeLine() {
    if (ContainingLevel && ContainingLevel->LvRendering)
        ContainingLevel->LvRendering->FreeLine(Line);
    Line = {};
}

void HeroActor::RecallForBasement() {
    constexpr std::string_view script = "PartyCalleeForBasement";
    RecallForDungeon();
    // If that script is already running, a repeated call raises no second interrupt.
    if (!Tactics->isTheSameTactics(script))
        Tactics->SetInterrupt(InterruptFlagType::EscapeToSafePosition, script);
}

// --- What it carries

void HeroActor::DestroyAllAttachments() {
    RemoveAllProps();
    DestroyAllEffects();
    if (TavernHeadEvent)
        TavernHeadEvent->ClearAll();
    if (HeroData)
        HeroData->DestroyDamageTexts();
}

// The relic hangs on the record and not on the actor, so it goes through HeroData, which a figure
// lacks.
void HeroActor::RemoveAllProps() {
    DestroyHoldingProp();
    if (HeroData)
        HeroData->DestroyRelic();
    DestroyBuffProp();
}

void HeroActor::DestroyHoldingProp() { DestroyProp(HoldingProp); }
void HeroActor::DestroyBuffProp() { DestroyProp(BuffProp); }

// The effect is switched off but kept, so that RevealAllEffects can show the same one again.
void HeroActor::HideAllEffects() {
    if (SleepEffect)
        SleepEffect->SetActive(false);
}

void HeroActor::RevealAllEffects() {
    if (SleepEffect)
        SleepEffect->SetActive(true);
}

void HeroActor::DestroyAllEffects() { DestroyAtOnce(SleepEffect); }
void HeroActor::DestroyAuraEffect() { DestroyAtOnce(AuraEffect); }

// --- For developers

void HeroActor::DebugDrawCollisionCircle() {
    // Erasing first means that repeated calls leave one cylinder, not a pile.
    DebugEraseCollisionCircle();
    debugCollisionCylinder = Instantiate("Character/DebugCylinderYellow", Owner());
    // The cylinder is a child of the actor, so dividing by ModelScale cancels the scale it
    // inherits. With a radius of 0.6 and a scale of 1.5 the local width is 1.2 / 1.5 = 0.8, which
    // the parent's scale brings back to 1.2, the full diameter.
    const float width = 2 * HeroActorSpec->CollisionRadius / HeroActorSpec->ModelScale;
    debugCollisionCylinder->SetLocalScale(Vec3(width));
}

void HeroActor::DebugEraseCollisionCircle() { DestroyAtOnce(debugCollisionCylinder); }

} // namespace inn
