#include "world/movement/HeroActorMoveControl.h"

#include "data/skills/SkillSpecs.h"
#include "data/world/ActorSpecs.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/scene/LevelActorPropMatrix.h"

#include <algorithm>
#include <cmath>

namespace inn {

BINDABLE(HeroActorMoveControl, ActorMoveControl, ActorMove_SitStartBegin, ActorMove_SitStartFinish,
         ActorMove_SitEndBegin, ActorMove_SitEndFinish, ActorMove_DownStart);

namespace {

constexpr Vec3 nowhere{0, 0, 0};

} // namespace

void HeroActorMoveControl::OnCreate() { actor = Owner().Get<HeroActor>(); }

Actor& HeroActorMoveControl::MovedActor() const { return *actor; }

// --- Beginning a move

PathTicket HeroActorMoveControl::SetWalkTargetPosition(Vec3 position, PathTicket ticket) {
    ticket = SetTargetPosition(position, ticket);
    if (!ticket)
        SetOut(HeroActorStateType::Walk);
    return ticket;
}

PathTicket HeroActorMoveControl::SetWorkTargetPosition(Vec3 position, PathTicket ticket) {
    ticket = SetTargetPosition(position, ticket);
    if (!ticket)
        actor->ChangeState(HeroActorStateType::Work);
    return ticket;
}

PathTicket HeroActorMoveControl::SetSkillMoveTargetPosition(Vec3 position, PathTicket ticket) {
    ImmediateRotate(position);
    return SetTargetPosition(position, ticket);
}

void HeroActorMoveControl::SetWalkDirectTargetPosition(Vec3 position, bool differs) {
    SetDirectTargetPosition(position, differs);
    SetOut(HeroActorStateType::Walk);
}

void HeroActorMoveControl::SetWorkDirectTargetPosition(Vec3 position, bool differs) {
    SetDirectTargetPosition(position, differs);
    actor->ChangeState(HeroActorStateType::Work);
}

void HeroActorMoveControl::SetSkillMoveDirectTargetPosition(Vec3 position) {
    ImmediateRotate(position);
    SetDirectTargetPosition(position);
}

void HeroActorMoveControl::SetRunTargetPositionCommon() { SetOut(HeroActorStateType::Run); }

void HeroActorMoveControl::SetOut(HeroActorStateType gait) {
    if (actor->HeroData)
        actor->HeroData->StatAttackCountAtPos = 0;
    actor->ChangeState(gait);
}

void HeroActorMoveControl::StartStand() {
    const Tactics* const script = actor->Tactics->ActiveTactics;
    const bool isForBattle = script ? script->StandType == ActorStandType::Battle
                                    : actor->ContainingLevel && !actor->IsInInnLevel();
    if (!Is(isForBattle ? HeroActorState::BattleStanding : HeroActorState::InnStanding))
        actor->ChangeState(isForBattle ? HeroActorStateType::BStand : HeroActorStateType::Stand);
}

// --- Frames

bool HeroActorMoveControl::Is(unsigned anyTrait) const {
    return actor->actorState && actor->actorState->Has(anyTrait);
}

bool HeroActorMoveControl::isMoving() const { return Is(HeroActorState::Walking | HeroActorState::Running); }

void HeroActorMoveControl::OnUpdate() {
    using State = HeroActorState;
    if (actor && actor->actorState && !actor->Status.IsPaused()) {
        const float seconds = Time().Delta();
        if (Is(State::FusioningL | State::FusioningR))
            SlideInFusion(seconds);
        if (Is(State::Walking | State::Running | State::Turning))
            TurnTowardsTarget(seconds);
        if (isMoving())
            GoOnFoot(seconds);
        if (isFlyActivated && Is(State::FlyingBack))
            FlyBack(seconds);
        if (isSitMoveActivated && Is(State::StartSitting) && !IsReachedToTargetPosition())
            StepTo(Owner().Position() + StepOf(sitDistancePerSec * seconds, -1));
        if (influenceVector != nowhere)
            GiveWay(seconds);
        if (isStandUpFromChairMoveActivated && Is(State::StandingUpFromChair) && !IsReachedToTargetPosition())
            StepTo(Owner().Position() + Owner().Forward() * standUpFromChairDistancePerSec * seconds);
        if (!actor->Tactics->ActiveTactics && Is(State::InnStanding)) // it may have been put on a stage
            StartStand();
    }
    influenceVector = nowhere;
}

// --- On foot

float HeroActorMoveControl::FootSpeed() const {
    const HeroActorSpec& spec = *actor->HeroActorSpec;
    return (Is(HeroActorState::Running) ? spec.RunSpeed : spec.WalkSpeed) * actor->CurrentActorSpeed;
}

float HeroActorMoveControl::SquaredArrivalDistance() const {
    return Is(HeroActorState::Running) ? 0.04f : 0.01f;
}

void HeroActorMoveControl::GoOnFoot(float seconds) {
    Move(seconds, FootSpeed(), 1);
    if (IsReachedToTargetPosition() && IsPathEnded())
        Stop();
}

void HeroActorMoveControl::Move(float seconds, float distancePerSec, float direction) {
    if (IsReachedToTargetPosition())
        return;
    const float length = distancePerSec * seconds;
    const Vec3 position = Owner().Position();
    Vec3 step = StepOf(length, direction);
    if (influenceVector != nowhere) {
        const Vec3 bent =
            Normalised(step + std::exchange(influenceVector, nowhere) * glm::length(step)) * length;
        if (MayStandAt(position + bent))
            step = bent;
    }
    StepTo(position + step);
}

// --- Pushes

bool HeroActorMoveControl::MayStandAt(Vec3 position) const {
    const Ref<LevelActorPropMatrix> grid = actor->WalkGrid();
    return grid && grid->IsValidPosition(position);
}

void HeroActorMoveControl::GiveWay(float seconds) {
    const Vec3 place =
        Owner().Position() + Normalised(influenceVector) * actor->HeroActorSpec->WalkSpeed * seconds;
    if (MayStandAt(place))
        SetPosition(place);
}

void HeroActorMoveControl::MoveByForce(Vec3 direction, float distance) {
    if (!isMoving())
        return;
    LoggerYelt::Error("MOVE BY FORCE");
    direction.y = 0;
    if (direction == nowhere)
        return;
    Turn(std::clamp(ShortestTurn(YawOf(direction) - Yaw()), -60.0f, 60.0f));
    SetPosition(Owner().Position() + Owner().Forward() * std::min(FootSpeed() * Time().Delta(), distance));
}

// --- Turning

bool HeroActorMoveControl::IsMirrored() const {
    const Vec3 scale = Owner().LocalScale();
    return scale.x < 0 && scale.y < 0 && scale.z < 0;
}

void HeroActorMoveControl::RotateDelta(float degrees) { Turn(IsMirrored() ? -degrees : degrees); }

// The longer it turns the faster, so that it cannot circle its target for ever.
void HeroActorMoveControl::TurnTowardsTarget(float seconds) {
    const Vec3 position = Owner().Position();
    const Vec3 aim{targetPosition.x, position.y, targetPosition.z};
    const float missing = CalculateTargetAngle(IsMirrored() ? 2.0f * position - aim : aim, position) - Yaw();
    const float turn = ShortestTurn(missing);
    // Straight ahead is both 0 and 360, and no turn leads from one to the other.
    if (std::abs(missing) < 0.1f || std::abs(turn) < 0.001f) {
        if (Is(HeroActorState::Turning))
            Stop();
        rotateCount = 0;
        return;
    }
    const auto frames = static_cast<float>(++rotateCount);
    const float speed = actor->HeroActorSpec->RotateSpeed;
    const float most = (speed + speed / 10 * frames * frames) * actor->CurrentActorSpeed * seconds;
    RotateDelta(std::abs(turn) < most ? turn : std::copysign(most, turn));
}

void HeroActorMoveControl::SetRotateTargetAngle(Vec3 towards) {
    SetDirectTargetPosition(towards);
    const float turn = ShortestTurn(CalculateTargetAngle(towards, Owner().Position()) - Yaw());
    actor->ChangeState(turn < 0 ? HeroActorStateType::TurnL : HeroActorStateType::TurnR);
}

void HeroActorMoveControl::SetRotateTargetAngleForStaring(const SkillSpec& skill) {
    if (skill.SkillTarget != SkillTargetType::PartyAll &&
        HeroProcedure::GetAngleToTargetEnemy(*actor) > actor->HeroActorSpec->StaringAngle)
        SetRotateTargetAngle(actor->ActionTargetActor()->Position());
}

// --- Chairs

void HeroActorMoveControl::SitBegin(Vec3 seat) {
    SetDirectTargetPosition(seat);
    actor->ChangeState(HeroActorStateType::Sit);
}

void HeroActorMoveControl::StandUpFromChairBegin(Vec3 position, float moveSpeed) {
    standUpFromChairDistancePerSec = moveSpeed;
    SetDirectTargetPosition(position);
    if (const auto state = actor->actorState; state->IsSitting())
        state->ExitState();
    else
        actor->ChangeState(HeroActorStateType::Sit, HeroActorSitStartType::End);
}

// --- Struck down, and drawn into a fusion

void HeroActorMoveControl::ActorMove_DownStart() {
    const Vec3 position = Owner().Position();
    Vec3 landing = position;
    if (!actor->Status.IsKnockBackFlyDisabled()) {
        landing -= Owner().Forward() * flyDistancePerSec / 3.0f;
        ImmediateRotate(actor->actionControl->powerfulHitEnemyPosition);
    }
    if (const Ref<LevelActorPropMatrix> grid = actor->WalkGrid())
        landing = grid->TowardInsideWall(position, landing);
    ImmediateRotate(position + (position - landing));
    SetDirectTargetPosition(landing);
    isFlyActivated = true;
}

void HeroActorMoveControl::FlyBack(float seconds) {
    Move(seconds, flyDistancePerSec, -1);
    if (IsReachedToTargetPosition() && IsPathEnded())
        isFlyActivated = false;
}

void HeroActorMoveControl::SlideInFusion(float seconds) {
    const Vec3 direction{Is(HeroActorState::FusioningL) ? 1 : -1, 0, 0};
    SetPosition(Owner().Position() +
                direction * actor->HeroActorSpec->FusionMoveSpeed * actor->CurrentActorSpeed * seconds);
}

} // namespace inn
