#include "world/movement/ActorMoveControl.h"

#include "constants/Numbers.h"
#include "engine/core/Bindable.h"
#include "foundation/log/LoggerYelt.h"
#include "world/actors/Actor.h"
#include "world/scene/LevelActorPropMatrix.h"

namespace inn {

BINDABLE(ActorMoveControl, Component);

void ActorMoveControl::Init() { SetDirectTargetPosition(ClientConstants::InvalidPosition); }

// --- Where it goes

PathTicket ActorMoveControl::SetTargetPosition(Vec3 position, PathTicket ticket) {
    const Ref<LevelActorPropMatrix> grid = MovedActor().WalkGrid();
    if (!grid) {
        SetDirectTargetPosition(position);
        return {};
    }
    pathStack.clear();
    ticket = grid->FindPath(pathStack, Owner().Position(), position, ticket);
    if (ticket)
        Stop();
    else if (IsPathEnded())
        LoggerYelt::Error("Still Zero Stack size;;");
    return ticket;
}

void ActorMoveControl::SetDirectTargetPosition(Vec3 position, bool differs) {
    targetPosition = position;
    pathStack.clear();
    isHeightDifferent = differs;
}

void ActorMoveControl::AddTargetPosition(Vec3 position) { pathStack.insert(pathStack.begin(), position); }

void ActorMoveControl::ChangeTargetPosition(Vec3 shift) {
    targetPosition += shift;
    for (Vec3& waypoint : pathStack)
        waypoint += shift;
}

bool ActorMoveControl::IsPathEnded() {
    if (pathStack.empty())
        return true;
    targetPosition = pathStack.back();
    pathStack.pop_back();
    return false;
}

bool ActorMoveControl::IsReachedToTargetPosition() const {
    return IsSamePosition(Owner().Position(), targetPosition);
}

// --- Running and stopping

PathTicket ActorMoveControl::SetRunTargetPosition(Vec3 position, PathTicket ticket) {
    ticket = SetTargetPosition(position, ticket);
    if (!ticket)
        SetRunTargetPositionCommon();
    return ticket;
}

void ActorMoveControl::SetRunDirectTargetPosition(Vec3 position, bool differs) {
    SetDirectTargetPosition(position, differs);
    SetRunTargetPositionCommon();
}

void ActorMoveControl::Stop() {
    lastPosition = Owner().Position();
    SetDirectTargetPosition(lastPosition);
    StartStand();
}

// --- Steps

void ActorMoveControl::SetPosition(Vec3 position) {
    Owner().SetPosition(position);
    lastPosition = position;
}

Vec3 ActorMoveControl::StepOf(float length, float direction) const {
    const Vec3 way = targetPosition - Owner().Position();
    if (glm::length(way) < length)
        return way;
    return (isHeightDifferent ? Normalised(way) : Owner().Forward()) * direction * length;
}

void ActorMoveControl::StepTo(Vec3 candidate) {
    SetPosition(IsPassedByOrNearlyReachedToTarget(lastPosition, candidate, targetPosition) ? targetPosition
                                                                                           : candidate);
}

bool ActorMoveControl::IsPassedByOrNearlyReachedToTarget(Vec3 last, Vec3 position, Vec3 target) const {
    const Vec3 counted{1, isHeightDifferent ? 1 : 0, 1};
    const Vec3 before = (target - last) * counted;
    const Vec3 after = (target - position) * counted;
    return glm::dot(before, after) <= 0 || glm::dot(before, before) < SquaredArrivalDistance();
}

bool ActorMoveControl::IsSamePosition(Vec3 a, Vec3 b) { return glm::dot(a - b, a - b) < 1e-10f; }

// --- Turning

float ActorMoveControl::CalculateTargetAngle(Vec3 target, Vec3 current) {
    const float angle = AngleBetween({0, 0, 1}, target - current);
    return target.x < current.x ? 360 - angle : angle;
}

float ActorMoveControl::ShortestTurn(float degrees) {
    return degrees > 180 ? degrees - 360 : degrees < -180 ? degrees + 360 : degrees;
}

float ActorMoveControl::Yaw() const { return YawOf(Owner().Forward()); }

void ActorMoveControl::Turn(float degrees) {
    Owner().SetRotation(
        glm::normalize(glm::angleAxis(glm::radians(degrees), Vec3(0, 1, 0)) * Owner().Rotation()));
}

void ActorMoveControl::ImmediateRotate(Vec3 towards) {
    if (const float turn = CalculateTargetAngle(towards, Owner().Position()) - Yaw(); turn != 0)
        Turn(ShortestTurn(turn));
}

void ActorMoveControl::ImmediateRotate(float yaw) {
    const Vec3 angles = Owner().EulerAngles();
    Owner().SetEulerAngles({angles.x, yaw, angles.z});
}

void ActorMoveControl::ImmediateRotateAndStop(Vec3 towards) {
    ImmediateRotate(towards);
    Stop();
}

void ActorMoveControl::ImmediateRotateAndStop(float yaw) {
    ImmediateRotate(yaw);
    Stop();
}

} // namespace inn
