/*
 * Runs what a hero does in the inn besides walking and waiting: drinking, buying, playing,
 * sparring, speaking and leaving the world. The longer procedures begin something in OnStateStart,
 * keep a handle or flag, and check in each tick whether the actor, the seat or the purchase has
 * moved on. The others do their work in a single tick. Playing and sparring also mark shared
 * state, a seat or the fake-skill status, and so have interrupt handlers that clear it.
 */
#include "tactics/procedures/inn/ActivityProcedures.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "engine/core/Time.h"
#include "facilities/store/StoreDataManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/training/TrainingDataManager.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/levels/LevelData.h"
#include "world/markers/FloatingTexts.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/props/PropActor.h"

namespace inn {

using Return = ActionProcBase::Return;

// --- Drinking

void ActionProcDrinking::OnStateStart(TacticsContext& context) {
    context.OwnerActor->actionControl->DrinkingMotionBegin();
}

Return ActionProcDrinking::DoTickNormal(TacticsContext& context) {
    return DoneIf(!context.OwnerActor->actorState->IsDrinking());
}

// --- Buying

void ActionProcBuyItem::OnStateStart(TacticsContext& context) {
    const HeroActor& actor = *context.OwnerActor;
    StoreDataManager& stores = *Player().StoreDataManager;
    // With no level or no store on it, `purchase` stays empty, which counts as expired; the
    // procedure then just lingers and ends.
    if (actor.ContainingLevel && stores.HasStore(actor.ContainingLevel->InstanceID))
        purchase = stores.SellToHero(actor.ContainingLevel->InstanceID, actor.HeroData->InstanceID);
}

Return ActionProcBuyItem::DoTickNormal(TacticsContext&) {
    // The clock stands still while the purchase lives, because && skips the countdown. After that,
    // frames of 0.4 seconds see 1, 0.6, 0.2 and then -0.2, which ends it.
    return DoneIf(purchase.expired() && std::exchange(WaitSecond, WaitSecond - Time().Delta()) <= 0);
}

// --- Playing

void ActionProcPlayGame::OnStateStart(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    // The seat is reserved before the walk. If there is none, the first tick fails.
    targetSit = Game().GameRoomManager->ReserveSit(*actor.HeroData);
    if (targetSit)
        actor.SeatIndex = targetSit->Index;
}

bool ActionProcPlayGame::HoldsSeat(const HeroActor& actor) const {
    // Having reserved a seat is not enough: it must still name this hero as its user. Once it does
    // not, play is over for this hero.
    return targetSit && targetSit->usingHero.lock() == actor.HeroData;
}

Return ActionProcPlayGame::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    if (state == State::PlayGame)
        return DoneIf(!HoldsSeat(actor));
    if (!targetSit)
        return Return::Failure;
    // The walk ends at SitInit, but the hero sits at SitMain. Leaving the Walking state keeps
    // Reach from ordering it back to SitInit.
    if (state == State::Walking && walk.Reach(actor, targetSit->SitInit->Position())) {
        actor.moveControl->ImmediateRotate(targetSit->SitMain->EulerAngles().y);
        actor.moveControl->SitBegin(targetSit->SitMain->Position());
        state = State::WaitSitting;
    } else if (state == State::WaitSitting && actor.actorState->IsSat()) {
        GameRoomManager::StartGame(targetSit);
        state = State::PlayGame;
    }
    return Return::Running;
}

Return ActionProcPlayGame::DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) {
    // A seat that no longer names this hero is left alone, as it may be in use by another.
    if (HoldsSeat(*context.OwnerActor)) {
        GameRoomManager::ForceToExitGame(*targetSit);
        GameRoomManager::EndGame(*targetSit);
    }
    return ActionProcBase::DoTickEscapeToSafePositionInterruptHandler(context);
}

// --- Training

namespace {

Ref<HeroActor> SparringPartnerOf(const HeroData& hero) {
    const auto dummy = Player().TrainingDataManager->GetTrainingTarget(hero);
    return dummy ? dummy->Actor : nullptr;
}

} // namespace

void ActionProcTraining::OnStateStart(TacticsContext& context) {
    context.SelectedSkill = context.OwnerActor->HeroData->FindMainAttackSkill();
}

Return ActionProcTraining::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    if (!context.SelectedSkill)
        return Return::Failure;
    if (isAttacking) {
        // The mark drops in the same tick that ends the procedure. This relies on UseSkill having
        // taken the actor out of standing by the next tick; otherwise the blow would count as
        // finished at once.
        actor.Status.SetIsUsingFakeSkill(!actor.actorState->IsStanding());
        return DoneIf(actor.actorState->IsStanding());
    }
    AttackReadyInS -= Time().Delta();
    // No partner is looked up until the delay has run out. From then on each tick asks again until
    // there is one.
    if (const Ref<HeroActor> partner = AttackReadyInS <= 0 ? SparringPartnerOf(*actor.HeroData) : nullptr) {
        // Mark and target are set first, so that the skill starts with both in place.
        actor.Status.SetIsUsingFakeSkill(true);
        actor.TargetChange(partner);
        actor.actionControl->UseSkill(*context.SelectedSkill);
        isAttacking = true;
    }
    return Return::Running;
}

Return ActionProcTraining::DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) {
    // A blow cut short never reaches the tick that clears the mark, so it is cleared here.
    context.OwnerActor->Status.SetIsUsingFakeSkill(false);
    return StopActorAndClearInterrupt(context);
}

// --- Those that take one frame

Return ActionProcShowTemporalMessage::DoTickNormal(TacticsContext& context) {
    TemporalText::Create(*context.OwnerActor->HeroData, WaitInS, Message);
    return Return::Success;
}

Return ActionProcOpenReward::DoTickNormal(TacticsContext& context) {
    const LevelData* const level = context.OwnerActor->ContainingLevel.get();
    if (!level || !level->RewardProp)
        return Return::Failure;
    level->RewardProp->actionControl->EndBegin();
    return Return::Success;
}

Return ActionProcDestroySelf::DoTickNormal(TacticsContext& context) {
    const std::shared_ptr<HeroData> hero = context.OwnerActor->HeroData;
    // Only the actor its hero currently points to may remove it. A hero that has another actor by
    // now is left untouched, and the procedure still succeeds.
    if (hero && hero->Actor == context.OwnerActor) {
        context.SetPreemptiveTactics(static_cast<const Tactics*>(nullptr));
        hero->StopTactics();
        HeroProcedure::RemoveHeroDelayed(*hero);
    }
    return Return::Success;
}

} // namespace inn
