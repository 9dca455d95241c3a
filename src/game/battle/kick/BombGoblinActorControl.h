// The goblin who runs at the party with a bomb. Kicks do not hurt it, but enough of them set the bomb off
// before it arrives, and harm nobody else.
#pragma once

#include "engine/core/Math.h"
#include "foundation/Names.h"

namespace inn {

class HeroActor;

struct BombGoblinActorControl {
    static void AddBombSparkEffect(HeroActor& goblin); // at each of its objects "Bomb"
    static void CheckFingerCancel(HeroActor& goblin);
    // It dies in the blast of its current skill, thrown away from that place.
    static void BlowUp(HeroActor& goblin, Vec3 awayFrom);
};

} // namespace inn
