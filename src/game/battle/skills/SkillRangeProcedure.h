// How far a skill reaches, and whom its area covers: a box, or a circle or a sector of one.
#pragma once

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "foundation/Names.h"

#include <memory>
#include <vector>

namespace inn {

class HeroActor;
struct SkillSpec;

// A skill's area, where it lay when it was made.
class SkillRangeInterface {
public:
    virtual ~SkillRangeInterface() = default;
    virtual bool IsTargetInRange(Vec3 targetPosition, float targetCollisionRadius) const = 0;
};

struct SkillRangeProcedure {
    // Far below the world without an actor or a skill.
    static Vec3 GetCenterPos(Ref<HeroActor> actor, const SkillSpec* skill);
    static float GetMaxDistanceOfSkillRange(const SkillSpec& skill);
    // To the target's body, with a cell of the walk grid to spare.
    static bool IsTargetInSkillRange(Ref<HeroActor> actor, Ref<HeroActor> target, const SkillSpec& skill);

    // None, and nobody, for a skill without an area.
    static std::unique_ptr<SkillRangeInterface> GetSkillRangeInfo(HeroActor& actor, const SkillSpec& skill);
    static std::vector<Ref<HeroActor>> FindTargetsInRange(HeroActor& actor, const SkillSpec& skill);
};

} // namespace inn
