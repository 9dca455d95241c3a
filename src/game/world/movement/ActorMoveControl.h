// What moves a character or a prop through its level: a target, the waypoints behind it, and the steps
// towards it. It never changes the level.
//
// A path may have to wait for its search. The setters that search then answer with a ticket, and the actor
// stands; ask again with it in a later frame:
//
//     ticket = move.SetRunTargetPosition(place, ticket);
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "world/movement/PathFinderTicket.h"

#include <vector>

namespace inn {

class Actor;

class ActorMoveControl : public Component {
public:
    void Init();

    // --- Where it goes. These leave its state alone.
    PathTicket SetTargetPosition(Vec3 position, PathTicket ticket); // around what is in the way
    // Straight. It keeps its height unless that is said to differ.
    void SetDirectTargetPosition(Vec3 position, bool isHeightDifferent = false);
    void AddTargetPosition(Vec3 position); // after all others
    void ChangeTargetPosition(Vec3 shift); // of all waypoints, when the level has moved
    Vec3 TargetPosition() const { return targetPosition; }
    Vec3 GetFinalDestinationPosition() const {
        return pathStack.empty() ? targetPosition : pathStack.front();
    }
    // Where it is not, the next waypoint becomes the target.
    bool IsPathEnded();
    bool IsReachedToTargetPosition() const;

    // --- Running and stopping
    PathTicket SetRunTargetPosition(Vec3 position, PathTicket ticket);
    void SetRunDirectTargetPosition(Vec3 position, bool isHeightDifferent = false);
    void Stop();
    virtual void StartStand() = 0;

    // --- At once
    void SetPosition(Vec3 position);
    void ImmediateRotate(Vec3 towards);
    void ImmediateRotate(float yaw);
    void ImmediateRotateAndStop(Vec3 towards);
    void ImmediateRotateAndStop(float yaw);

    // Whether a step from `last` to `position` counts as arriving.
    bool IsPassedByOrNearlyReachedToTarget(Vec3 last, Vec3 position, Vec3 target) const;
    // The yaw at which one who stands at `current` faces `target`.
    static float CalculateTargetAngle(Vec3 target, Vec3 current);
    // Moves end exactly on their target, so this is how arrivals are tested.
    static bool IsSamePosition(Vec3 a, Vec3 b);

    // --- Not used by the game yet
    Vec3 LastPosition() const { return lastPosition; }

protected:
    virtual Actor& MovedActor() const = 0;
    virtual void SetRunTargetPositionCommon() = 0; // begins to run
    virtual float SquaredArrivalDistance() const { return 0.01f; }

    // Along its facing (-1: backwards), or the rest of the way where that is shorter.
    Vec3 StepOf(float length, float direction) const;
    // There, or onto the target where that arrives.
    void StepTo(Vec3 candidate);
    float Yaw() const;
    void Turn(float degrees);
    static float ShortestTurn(float degrees); // from -180 to 180

    Vec3 targetPosition{0, 0, 0};

private:
    bool isHeightDifferent = false;
    std::vector<Vec3> pathStack; // the next waypoint is the last
    Vec3 lastPosition{0, 0, 0};
};

} // namespace inn
