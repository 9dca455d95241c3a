// A character's feet: it walks, works and runs along paths, turns, slides into chairs and out of them, and
// flies back when it is struck down. A component of every character.
//
// Beginning a move changes the character's state, and every move ends in Stop, which lets it stand. It goes
// where it faces while it turns towards the target, so it walks in curves.
#pragma once

#include "world/actors/states/HeroActorStateType.h"
#include "world/movement/ActorMoveControl.h"

namespace inn {

class HeroActor;
struct SkillSpec;

class HeroActorMoveControl : public ActorMoveControl {
public:
    static constexpr float sitDistancePerSec = 2.5f;

    Ref<HeroActor> actor;
    float flyDistancePerSec = 0; // set by the blow

    // --- Moves. Those with a ticket begin once they answer with none.
    PathTicket SetWalkTargetPosition(Vec3 position, PathTicket ticket);
    PathTicket SetWorkTargetPosition(Vec3 position, PathTicket ticket);
    void SetWalkDirectTargetPosition(Vec3 position, bool isHeightDifferent = false);
    void SetWorkDirectTargetPosition(Vec3 position, bool isHeightDifferent = false);
    bool isMoving() const;
    // Ready to fight where its tactics say so, or without tactics outside the inn.
    void StartStand() override;
    void Move(float seconds, float distancePerSec, float direction);

    // --- Pushes
    void AddInfluenceVector(Vec3 push) { influenceVector += push; } // counts for this frame

    // --- Turning on the spot
    void SetRotateTargetAngle(Vec3 towards);
    void SetRotateTargetAngleForStaring(const SkillSpec& skill); // towards its target, unless it looks at it
    void RotateDelta(float degrees);

    // --- Chairs
    void SitBegin(Vec3 seat);
    void StandUpFromChairBegin(Vec3 position, float moveSpeed = sitDistancePerSec);

    // --- Called by clips
    void ActorMove_SitStartBegin() { isSitMoveActivated = true; }
    void ActorMove_SitStartFinish() { isSitMoveActivated = false; }
    void ActorMove_SitEndBegin() { isStandUpFromChairMoveActivated = true; }
    void ActorMove_SitEndFinish() { isStandUpFromChairMoveActivated = false; }
    void ActorMove_DownStart();

    void OnCreate() override;
    void OnUpdate() override;

    // --- Not used by the game yet
    PathTicket SetSkillMoveTargetPosition(Vec3 position, PathTicket ticket);
    void SetSkillMoveDirectTargetPosition(Vec3 position);
    void MoveByForce(Vec3 direction, float distance);

private:
    Actor& MovedActor() const override;
    void SetRunTargetPositionCommon() override;
    float SquaredArrivalDistance() const override;

    void SetOut(HeroActorStateType gait);
    bool Is(unsigned anyTrait) const; // of its state
    bool IsMirrored() const;
    float FootSpeed() const;
    bool MayStandAt(Vec3 position) const;

    // --- A frame's steps, in their order
    void SlideInFusion(float seconds);
    void TurnTowardsTarget(float seconds);
    void GoOnFoot(float seconds);
    void FlyBack(float seconds);
    void GiveWay(float seconds);

    bool isFlyActivated = false;
    bool isSitMoveActivated = false;
    bool isStandUpFromChairMoveActivated = false;
    float standUpFromChairDistancePerSec = sitDistancePerSec;
    int rotateCount = 0; // frames that it has been turning for
    Vec3 influenceVector{0, 0, 0};
};

} // namespace inn
