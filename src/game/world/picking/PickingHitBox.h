// Says what a tap on its object's collider means. The attachment that fits its type is set.
#pragma once

#include "data/presentation/SoundSpecs.h"
#include "engine/core/Component.h"

namespace inn {

class HeroActor;
class LevelActor;
class PropActor;

class PickingHitBox : public Component {
public:
    PickingObjectType Type{};
    Ref<HeroActor> AttachedActor;
    Ref<LevelActor> AttachedLevelActor;
    Ref<PropActor> AttachedPropActor;

    // Attaches itself to the nearest such thing above it.
    void OnCreate() override;
};

} // namespace inn
