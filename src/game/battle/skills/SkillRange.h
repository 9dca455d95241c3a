// Whom a skill reaches: how far its user may stand from the target, and who is inside its circle, sector
// or box.
#pragma once

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "foundation/Names.h"

#include <memory>
#include <vector>

namespace inn {

class HeroActor;
struct SkillSpec;

// The area of a skill as it lies at the moment of Init.
class SkillRangeInterface {
public:
    virtual ~SkillRangeInterface() = default;
    virtual bool IsTargetInRange(Vec3 targetActorPosition, float targetActorCollisionRadius) const = 0;
    virtual void Init(const HeroActor& actor, const SkillSpec& skill) = 0;
};

// One that lies on a living target is turned as that is.
struct SkillRangeBox : SkillRangeInterface {
    float halfRangeX = 0, halfRangeY = 0; // across, and along `forward`
    Vec3 centerPos{0, 0, 0}, forward{0, 0, 1};

    bool IsTargetInRange(Vec3 position, float collisionRadius) const override;
    void Init(const HeroActor& actor, const SkillSpec& skill) override;
};

// A sector opens where the user looks.
struct SkillRangeCircle : SkillRangeInterface {
    Vec3 centerPos{0, 0, 0}, forward{0, 0, 1};
    float radius = 0, degree = 0;

    bool IsTargetInRange(Vec3 position, float collisionRadius) const override;
    void Init(const HeroActor& actor, const SkillSpec& skill) override;
};

struct SkillRangeProcedure {
    // Far below the world without an actor or a skill.
    static Vec3 GetCenterPos(Ref<HeroActor> actor, const SkillSpec* skill);
    static float GetMaxDistanceOfSkillRange(const SkillSpec& skill);
    // Near enough to begin the skill, give or take a cell of the walk grid. False where either is missing.
    static bool IsTargetInSkillRange(Ref<HeroActor> actor, Ref<HeroActor> target, const SkillSpec& skill);
    // Both give nothing for a skill without a shape.
    static std::unique_ptr<SkillRangeInterface> GetSkillRangeInfo(const HeroActor& actor,
                                                                  const SkillSpec& skill);
    static std::vector<Ref<HeroActor>> FindTargetsInRange(HeroActor& actor, const SkillSpec& skill);
};

} // namespace inn
