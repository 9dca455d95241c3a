// What a character carries and drops, and what a tap on it does in the inn.
#include "world/actors/HeroActor.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "constants/ClientConstants.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/world/ActorSpecs.h"
#include "engine/core/Random.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "foundation/log/LoggerYelt.h"
#include "tactics/TacticsContext.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/levels/LevelData.h"
#include "world/props/HeroActorDumpPropChanceControl.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActor.h"

namespace inn {

using namespace ClientConstants;

namespace {

// The level is checked first because its Spec is read right after; a character in no level counts
// as outside. The comparison rests on the order of LevelType: GameRoom and every value before it
// pass.
bool IsInInnRoom(const HeroActor& actor) {
    return actor.ContainingLevel && actor.ContainingLevel->Spec->Type <= LevelType::GameRoom;
}

// At its feet, for a few seconds.
bool Drop(const HeroActor& actor, std::string_view propName, bool& dropped, void (PropActor::*setHandler)()) {
    // Reads ContainingLevel unchecked, so each caller tests it first, either directly or through
    // IsInInnRoom.
    Object& level = actor.ContainingLevel->LvRendering->Owner();
    const Ref<PropActor> prop = PropProcedure::GenAttachedProp(propName, level, actor.ContainingLevel);
    if (!prop)
        return false;
    // This is the caller's own flag on the actor, passed by reference. It is set only once the
    // prop exists, so a prop that could not be made does not use up the drop.
    dropped = true;
    const PropActorSpec& spec = *prop->PropActorSpec;
    const Vec3 feet = level.ToLocal(actor.Position());
    // Only x and z come from the actor. The height is half of TrashHeight in the level's own
    // space, so a TrashHeight of 0.4 puts the prop at y 0.2.
    prop->Owner().SetLocalPosition({feet.x, spec.TrashHeight / 2, feet.z});
    const bool liesAnyWay = spec.TrashRotationX == 360;
    // A TrashRotationX of 360 is a marker, not an angle: it asks for a random tilt, so a Value()
    // of 0.25 gives 90 degrees. Other numbers are used as they stand.
    prop->Owner().SetEulerAngles({liesAnyWay ? LooseRandom().Value() * 360 : spec.TrashRotationX, 0, 0});
    prop->ChangeState(PropAnimationType::Drop_01);
    prop->SetSelfDestroyTime(InnTrashDuration);
    prop->EnablePicking();
    (*prop.*setHandler)();
    return true;
}

// Takes a Ref rather than a plain reference because the monster may be gone when the half second
// is over.
Routine KnockOutSoon(Ref<HeroActor> monster) {
    co_await Seconds(0.5f);
    if (!monster)
        co_return;
    monster->Tactics->StopTactics();
    // EnableMeshes__TEST reads this too: from here on it brings back the relic but not the body.
    monster->AmIAlive = false;
    monster->ChangeState(HeroActorStateType::Down, false);
}

} // namespace

// --- Carrying

void HeroActor::CreateDrinkProp() {
    // The old prop goes even if no new one follows, so a row without a DrinkProp leaves the hand
    // empty.
    DestroyHoldingProp();
    if (ContainingLevel && !SpecItemStringNullChecker::isNone(HeroActorSpec->DrinkProp))
        HoldingProp = PropProcedure::GenAttachedProp(
            HeroActorSpec->DrinkProp, *actionControl->boxConnector->EventHandSwap_R, ContainingLevel);
}

// Without an EventMaking point the box hangs on IndicatorPos, after a warning.
void HeroActor::CreateBoxProp() {
    const ActorActionBoxConnector& points = *actionControl->boxConnector;
    if (!points.EventMaking)
        LoggerYelt::Warning("no EventMaking point.");
    DestroyHoldingProp();
    HoldingProp = PropProcedure::GenAttachedProp(
        BlacksmithBoxPropName, points.EventMaking ? *points.EventMaking : *points.IndicatorPos,
        ContainingLevel);
}

// --- Dropping

bool HeroActor::DumpTrash(int percentage) { return GameInstance::RollDice100(percentage) && DumpTrash(); }

// Asks the control before it rolls, and counts the drop once both have agreed, ahead of making the
// prop.
bool HeroActor::DumpGold(int percentage) {
    if (!Game().DumpPropControl->CanDropGold() || !GameInstance::RollDice100(percentage))
        return false;
    Game().DumpPropControl->AddGoldDropCount();
    return DumpGoldProp();
}

// As DumpGold, but on a finer scale: 50 here means 0.5 percent, there 50 percent.
bool HeroActor::DumpGem(int chanceIn10000) {
    if (!Game().DumpPropControl->CanDropGem() || !GameInstance::RollDice10000(chanceIn10000))
        return false;
    Game().DumpPropControl->AddGemDropCount();
    return DumpGemProp();
}

bool HeroActor::DumpTrash() {
    return !PropDropped && IsInInnRoom(*this) &&
           Drop(*this, "Beaker_01", PropDropped, &PropActor::SetClickTrashCollectHandler);
}

// Any level will do here, while the other drops ask for an inn room.
bool HeroActor::DumpEventItem() {
    return !EventPropDropped && ContainingLevel &&
           Drop(*this, "Rollpaper_01", EventPropDropped, &PropActor::SetClickItemCollectHandler);
}

bool HeroActor::DumpGoldProp() {
    return IsInInnRoom(*this) &&
           Drop(*this, "TouchGold_01", GoldPropDropped, &PropActor::SetClickGoldPropCollectHandler);
}

bool HeroActor::DumpGemProp() {
    return !GemPropDropped && IsInInnRoom(*this) &&
           Drop(*this, "TouchGemme_01", GemPropDropped, &PropActor::SetClickGemPropCollectHandler);
}

// --- Taps

void HeroActor::SetDefaultClickEventHandler() { UserClickEvent = Bind(this, &HeroActor::OnPickInnHero); }

void HeroActor::SetInnSpawnClickHandler() {
    UserClickEvent = Bind(this, &HeroActor::OnClickEventInnSpawnedMonster);
}

// While the count is above 0 a tap only lowers it: from 2, two taps bring it to 0 and the third
// one rolls. The rolls stop at the first success, trash before gold before gem, so one tap yields
// at most one prop. If all fail the count stays at 0 and the next tap rolls again.
void HeroActor::OnPickInnHero() {
    EmergencyRequestController::Count(PubEmergencyRequestMissionType::TouchHero);
    if (hitCountAftLastDumpProp > 0)
        --hitCountAftLastDumpProp;
    else if (DumpTrash(DropPropPercentOnPicking) || DumpGold(DropPropPercentOnPickingGold) ||
             DumpGem(DropPropPercentOnPickingGem))
        ResetHitCountAftLastDumpProp();
}

void HeroActor::OnClickEventInnSpawnedMonster() {
    if (!actorState || actorState->type != HeroActorStateType::Run)
        return;
    Object& body = actionControl->boxConnector->HitBoxes.at(0)->Owner();
    // The hammer is only for show; without it the monster is knocked out all the same.
    if (const Ref<PropActor> hammer =
            PropProcedure::GenAttachedProp(BByongHammerPropName, body, ContainingLevel))
        hammer->DestroySelfAfterAnimation(PropAnimationType::START_01);
    // Leaving Run makes the check at the top turn away further taps while KnockOutSoon waits.
    ChangeState(HeroActorStateType::Stand);
    // Runs on the ActorController, not on the monster, so the routine can outlive it and has to
    // check its Ref.
    SceneObjects().ActorController->Start(KnockOutSoon(this));
    EmergencyRequestController::Count(PubEmergencyRequestMissionType::SpawnInn);
}

} // namespace inn
