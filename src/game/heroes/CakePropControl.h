// The cake that a hero eats while it is reinforced. The cut-scene owns one.
#pragma once

#include "engine/core/Ref.h"
#include "foundation/Names.h"

namespace inn {

class HeroActor;
class PropActor;

class CakePropControl {
public:
    void CreateCake(const HeroActor& heroActor); // into its right hand
    void RemoveCake();

private:
    Ref<PropActor> cake;
};

} // namespace inn
