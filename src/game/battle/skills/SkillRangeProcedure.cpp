/*
 * Works out where a skill's area lies and which actors are within it. GetSkillRangeInfo makes a
 * box or circle that copies its centre, direction and sizes from actor and skill, so later
 * movement does not shift it. FindTargetsInRange asks that shape about each candidate and keeps
 * the living ones it covers. IsTargetInSkillRange answers another question, whether the actor
 * stands near enough to begin, and uses the skill's distance instead of its area.
 */
#include "battle/skills/SkillRangeProcedure.h"

#include "data/constants/VornhollowConstants.h"
#include "data/skills/SkillSpecs.h"
#include "data/world/ActorSpecs.h"
#include "heroes/HeroProcedure.h"
#include "tactics/targets/TargetProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/scene/LevelActorPropMatrix.h"

#include <cmath>

namespace inn {

namespace {

// A skill without a range target lies around its user. That has to be caught here, because
// GetCenterPos gives the world's origin for it.
Vec3 CenterOfArea(HeroActor& actor, const SkillSpec& skill) {
    return skill.SkillRangeTarget == SkillRangeTarget::None
               ? actor.Position()
               : SkillRangeProcedure::GetCenterPos(actor, &skill);
}

// From the centre to the nearest point of a body.
Vec3 WayToBody(Vec3 center, Vec3 position, float radius) {
    // With the centre at 0 and a body of radius 1 standing 5 away, this is 4 long. Where the
    // radius is greater than the distance, it points away from the body.
    return position + radius * Normalised(center - position) - center;
}

class SkillRangeBox : public SkillRangeInterface {
public:
    // Turned as its user is, unless there is a living target and the skill does not lie on its
    // user: then the target's direction counts.
    SkillRangeBox(HeroActor& actor, const SkillSpec& skill)
        : halfRangeX(skill.SkillRangeX / 2), halfRangeY(skill.SkillRangeY / 2),
          centerPos(CenterOfArea(actor, skill)), forward(actor.Forward()) {
        const Ref<HeroActor> target = actor.ActionTargetActor();
        if (skill.SkillRangeTarget != SkillRangeTarget::Self && target && target->AmIAlive)
            forward = target->Forward();
    }

    bool IsTargetInRange(Vec3 position, float radius) const override {
        const float distance = glm::distance(centerPos, position);
        const float angle = glm::radians(AngleBetween(WayToBody(centerPos, position, radius), forward));
        // Splits the distance into a part along forward and a part across it. A body of radius 0.5
        // at distance 4 and 30 degrees is 3.46 along and 2 across, so half ranges of 3 and 2 reach
        // it. The absolute value lets the box extend behind its centre as well.
        return distance * std::abs(std::cos(angle)) <= halfRangeY + radius &&
               distance * std::sin(angle) <= halfRangeX + radius;
    }

private:
    float halfRangeX, halfRangeY;
    Vec3 centerPos, forward;
};

class SkillRangeCircle : public SkillRangeInterface {
public:
    SkillRangeCircle(HeroActor& actor, const SkillSpec& skill)
        : centerPos(CenterOfArea(actor, skill)), forward(actor.Forward()), radius(skill.SkillRangeRadius),
          degree(skill.SkillRangeDegree) {}

    bool IsTargetInRange(Vec3 position, float bodyRadius) const override {
        // A body that covers the centre is hit whatever the angle. It must be tested first, as the
        // way to its nearest point would be zero or turned round.
        if (bodyRadius >= glm::distance(centerPos, position))
            return true;
        const Vec3 way = WayToBody(centerPos, position, bodyRadius);
        // Half the degree lies to each side of forward, so 90 allows 45. The nearest point is on
        // the line to the body's middle, so a body whose flank alone juts into a sector is not
        // hit.
        return glm::length(way) <= radius && AngleBetween(way, forward) <= degree / 2;
    }

private:
    Vec3 centerPos, forward;
    float radius, degree;
};

} // namespace

Vec3 SkillRangeProcedure::GetCenterPos(Ref<HeroActor> actor, const SkillSpec* skill) {
    if (!actor || !skill)
        return {0, -10000, 0};
    const Ref<HeroActor> target = actor->ActionTargetActor();
    switch (skill->SkillRangeTarget) {
    case SkillRangeTarget::Self: return actor->Position() + actor->Forward() * skill->SkillRangeDistance;
    case SkillRangeTarget::TargetEnemy:
        // When the target is gone, the area lies where it was last known to be.
        return target ? target->Position() : actor->LastKnownActionTargetActorPosition;
    default: return {0, 0, 0};
    }
}

float SkillRangeProcedure::GetMaxDistanceOfSkillRange(const SkillSpec& skill) {
    // The addition counts only while the constant that switches it on is above zero.
    return skill.SkillDistance +
           (VornhollowConstants.UseSkillDistanceAddition > 0 ? skill.SkillDistanceAddition : 0);
}

bool SkillRangeProcedure::IsTargetInSkillRange(Ref<HeroActor> actor, Ref<HeroActor> target,
                                               const SkillSpec& skill) {
    // Without an actor there is no grid either, so the one test of grid below also keeps the null
    // actor from being used.
    const Ref<LevelActorPropMatrix> grid = actor ? actor->WalkGrid() : nullptr;
    return grid && target &&
           HeroProcedure::GetDistanceLackingToTargetEnemy(
               *actor, target, GetMaxDistanceOfSkillRange(skill)) <= grid->diagonalSize;
}

std::unique_ptr<SkillRangeInterface> SkillRangeProcedure::GetSkillRangeInfo(HeroActor& actor,
                                                                            const SkillSpec& skill) {
    switch (skill.SkillRangeType) {
    case SkillRangeType::Box: return std::make_unique<SkillRangeBox>(actor, skill);
    case SkillRangeType::Circle: return std::make_unique<SkillRangeCircle>(actor, skill);
    default: return nullptr;
    }
}

std::vector<Ref<HeroActor>> SkillRangeProcedure::FindTargetsInRange(HeroActor& actor,
                                                                    const SkillSpec& skill) {
    const auto area = GetSkillRangeInfo(actor, skill);
    if (!area)
        return {};
    auto targets = TargetProcedure::FindTargetCandidateGroup(actor, skill);
    // The candidates come from the skill's targeting; here the dead and those outside the area are
    // dropped. The spec's radius makes it enough that a body touches the area.
    std::erase_if(targets, [&](const Ref<HeroActor>& each) {
        return !each->AmIAlive ||
               !area->IsTargetInRange(each->Position(), each->HeroActorSpec->CollisionRadius);
    });
    return targets;
}

} // namespace inn
