// The procedures that take a character through doors, which is the only way from one level to another. One
// who is called away in a doorway gets out of it first.
#pragma once

#include "tactics/procedures/ActionProcBase.h"
#include "tactics/procedures/DoorPassage.h"

#include <optional>

namespace inn {

NAMED_ENUM(DoorPhase, SearchingDoor, MovingToDoorInit, CheckForExit, RandomWaitForEntering, MovingToDoorMain,
           MovingToNewDoorInit, MovingBeyondDoor);

class ActionProcThroughDoor : public ActionProcBase {
protected:
    explicit ActionProcThroughDoor(MoveType moveType) : moveType(moveType), walk(GaitOf(moveType)) {}
    std::string DevState(const TacticsContext& context) const override;
    Return RunOnTo(DoorPhase next, bool isDue = true);

    MoveType moveType;
    PointWalk walk;
    DoorPassage door;
    DoorPhase CurrentState = DoorPhase::SearchingDoor;
};

// Out through either door, and after a moment on the stairs into the level that it has reserved.
class ActionProcMoveToLevel : public ActionProcThroughDoor {
public:
    explicit ActionProcMoveToLevel(MoveType moveType) : ActionProcThroughDoor(moveType) {}

private:
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override;
    Return DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) override;
    std::string DevState(const TacticsContext& context) const override;
    Return ChooseDoor(HeroActor& actor);
    bool HasWaited();
    Return ChangeLevel(HeroActor& actor);

    std::optional<float> waitTimeInS; // that is left
};

// Into a doorway, where it stays.
class ActionProcMoveToDoor : public ActionProcThroughDoor {
public:
    ActionProcMoveToDoor(MoveType moveType, int doorIndex)
        : ActionProcThroughDoor(moveType), doorIndex(doorIndex) {}

private:
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override;
    Return DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) override;

    int doorIndex;
};

// From a doorway into the room.
class ActionProcMoveToDoorInitFromDoorMainDirect : public ActionProcThroughDoor {
public:
    ActionProcMoveToDoorInitFromDoorMainDirect(MoveType moveType, int doorIndex)
        : ActionProcThroughDoor(moveType), doorIndex(doorIndex) {}

private:
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::FinishFirst; }
    std::string DevState(const TacticsContext& context) const override;

    int doorIndex;
};

// --- Not used by the game yet

// Through the door to the dungeons, and some way beyond it.
class ActionProcMoveToDungeon : public ActionProcThroughDoor {
public:
    explicit ActionProcMoveToDungeon(MoveType moveType) : ActionProcThroughDoor(moveType) {}

private:
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override;

    Vec3 targetPosition{0, 0, 0};
};

} // namespace inn
