// The procedures of those who are seen at work, and of the monster that runs through a room.
#pragma once

#include "tactics/procedures/ActionProcBase.h"
#include "tactics/procedures/DoorPassage.h"

namespace inn {

enum class LaborKind { Restaurant, AlchemyRoom, Blacksmith, EnhancingLevel };

// Carries boxes from its door to its line, again and again. It ends with its shift, by chance in the doorway,
// or once its hero is no longer at work.
class ActionProcDoLabor : public ActionProcBase {
public:
    explicit ActionProcDoLabor(LaborKind kind) : kind(kind) {}

private:
    enum class State {
        SearchDoorToOut,
        MovingToDoorMain,
        HoldBox,
        MovingBackToDoorInit,
        MovingBackToLine,
        DropBox,
        TerminateWork
    };

    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return IsInDoorway() ? Escape::FinishFirst : Escape::Fail; }
    Return DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) override;
    bool IsInDoorway() const;
    State Step(HeroActor& actor);
    static void ChangeShift(HeroActor& actor);

    LaborKind kind;
    DoorPassage door;
    PointWalk walk{Gait::Walk}, carry{Gait::Carry};
    State CurrentState = State::HoldBox;
    int waitTickCount = 0; // frames that it has yet to stand at its line
};

// In at its door, out at the other, and then it is taken away.
class ActionProcDoInnSpawnMonster : public ActionProcBase {
    void OnStateStart(TacticsContext& context) override;
    Return DoTickNormal(TacticsContext& context) override;

    DoorPassage door;
    PointWalk run{Gait::Run};
    bool isLeaving = false;
};

} // namespace inn
