// A thing that stands or lies in a level, or that a character carries: a mug, a box, a coin, a gravestone.
// ActorControl::CreateProp makes it; who asked for it gives it its row.
#pragma once

#include "world/actors/Actor.h"

namespace inn {

struct PropActorSpec;

class PropActor : public Actor {
public:
    const inn::PropActorSpec* PropActorSpec = nullptr;

    void Destroy() override;
};

} // namespace inn
