/*
 * Looks up one door of the actor's level and carries out the frames of walking through it. On the
 * way out, WalkUpAndOpen() is called until it is true and then WalkOutAndClose(); the way in needs
 * WalkInAndClose() alone. A passage keeps no progress of its own: the caller holds the walk and
 * the phase.
 */
#include "tactics/procedures/DoorPassage.h"

#include "foundation/log/LoggerYelt.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorAutoDoorManager.h"

namespace inn {

Ref<LevelFeatureDoor> DoorsOf(const HeroActor& actor) {
    const LevelData* const level = actor.ContainingLevel.get();
    return level && level->LvRendering ? level->LvRendering->DoorFeature() : nullptr;
}

DoorPassage DoorPassage::Find(const HeroActor& actor, int index, std::string_view procedure) {
    const DoorPassage door(DoorsOf(actor), index);
    // Doors without this index and a level without doors get different lines; an actor outside any
    // level gets none.
    if (door.doors && !door)
        LoggerYelt::Log("[{0}] wrong door index ({1})", procedure, index);
    else if (!door && actor.ContainingLevel)
        LoggerYelt::Log("[{0}] Failed to door feature from {1}", procedure,
                        actor.ContainingLevel->Spec->UniqueName);
    return door;
}

DoorPassage::operator bool() const { return doors && index >= 0 && index < std::ssize(doors->EventInits); }

bool DoorPassage::IsInDoorway(const HeroActor& actor) const {
    const float x = actor.Position().x;
    // The product is zero or negative only when x lies between the two points, ends included. With
    // the points at 4 and 6, x = 5 gives 1 * -1 = -1, and x = 7 gives 3 * 1 = 3. Only x is
    // compared.
    return *this && (x - Approach().Position().x) * (x - Doorway().Position().x) <= 0;
}

void DoorPassage::Open(HeroActor& actor) const { doors->DoorManagers.at(index)->RequestOpenDoor(actor); }

void DoorPassage::Close(HeroActor& actor) const {
    if (*this)
        doors->DoorManagers.at(index)->RequestCloseDoor(actor);
}

bool DoorPassage::WalkUpAndOpen(HeroActor& actor, PointWalk& walk) const {
    if (!walk.Reach(actor, Approach().Position()))
        return false;
    actor.moveControl->ImmediateRotate(Approach().EulerAngles().y);
    Open(actor);
    // Started in the same frame as the door opens, so the caller's next step has only to ask
    // whether the doorway is reached.
    walk.StartStraight(actor, Doorway().Position());
    return true;
}

bool DoorPassage::WalkOutAndClose(HeroActor& actor, const PointWalk& walk) const {
    const bool isOut = walk.ReachStraight(actor, Doorway().Position());
    if (isOut)
        Close(actor);
    return isOut;
}

bool DoorPassage::WalkInAndClose(HeroActor& actor, const PointWalk& walk) const {
    const bool isIn = walk.ReachStraight(actor, Approach().Position());
    if (isIn)
        Close(actor);
    return isIn;
}

} // namespace inn
