// The procedures that move a character within its level.
#pragma once

#include "engine/core/Object.h"
#include "tactics/procedures/ActionProcBase.h"
#include "tactics/procedures/PointWalk.h"

namespace inn {

// After its target, until the selected skill reaches it.
class ActionProcMoveToTarget : public ActionProcBase {
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::StopAndFail; }
    std::string DevState(const TacticsContext& context) const override;
};

// To an object, until its squared distance along the floor is at most `maxDistance`.
class ActionProcGoToTarget : public ActionProcBase {
public:
    ActionProcGoToTarget(Ref<Object> target, MoveType moveType, bool doRotate, float maxDistance,
                         bool ignoreInterrupt = false)
        : target(target), walk(GaitOf(moveType)), DoRotate(doRotate), MaxDistance(maxDistance),
          IgnoreInterrupt(ignoreInterrupt) {}

protected:
    Ref<Object> target;

private:
    Return DoTickNormal(TacticsContext& context) override;
    Return DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) override;

    PointWalk walk;
    bool DoRotate;
    float MaxDistance;
    bool IgnoreInterrupt;
};

// So far along its facing.
class ActionProcMoveStraight : public ActionProcBase {
public:
    explicit ActionProcMoveStraight(const TacticsContext& context);

private:
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return Escape::StopAndFail; }
    std::string DevState(const TacticsContext&) const override {
        return isMoving ? "MoveStraight:Move" : "MoveStraight:SetTarget";
    }

    int moveUnit;
    MoveType moveType;
    bool isMoving = false;
};

// Away from its target, but not out of the reach of its last skill. It fails where there is no room for that.
class ActionProcTeleportToSafeAttackPos : public ActionProcBase {
    Return DoTickNormal(TacticsContext& context) override;
    Escape OnEscape() const override { return isTeleporting ? Escape::FinishFirst : Escape::StopAndFail; }
    std::string DevState(const TacticsContext&) const override {
        return isTeleporting ? "TeleportToSafeAttackPos:Teleporting" : "TeleportToSafeAttackPos:Starting";
    }

    bool isTeleporting = false;
};

// Only warns that nobody can do this.
class ActionProcTeleportToNearPos : public ActionProcBase {
    Return DoTickNormal(TacticsContext& context) override;
};

// --- Not used by the game yet

// To the place in a queue that it has reserved.
class ActionProcGoToNPC : public ActionProcGoToTarget {
public:
    explicit ActionProcGoToNPC(MoveType moveType) : ActionProcGoToTarget({}, moveType, true, 0.3f) {}

private:
    void OnStateStart(TacticsContext& context) override;
};

} // namespace inn
