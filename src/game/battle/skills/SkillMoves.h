// The skills that carry their user along while its attack plays, and a meteor's fall.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class HeroActor;
struct SkillSpec;

struct HeroActorSkillMoveHandlerProcedure {
    // A leap ends at the skill's reach from the target, also backwards; a whirlwind chases it. Other skills
    // stay where they are. The move runs on the actor.
    static void TryStartMoveHandler(HeroActor& actor, const SkillSpec& skill);
};

// --- Not used by the game yet

// Falls backwards along its own axis, and bursts where it lands.
class MeteoMove : public Component {
public:
    float speed = 0;
    float startHeight = 0;
    OptionalRef<Object> boomEffect; // is copied
    OptionalRef<Object> parent;     // whose height counts too

    void OnUpdate() override;
};

} // namespace inn
