// A tap on a monster kicks it. The kick is the main attack of the innkeeper, Game().User, who joins the
// monster's level for that moment; it costs a charge of the battle screen's gauge.
#pragma once

#include "engine/world/Collider.h"
#include "foundation/Names.h"

#include <span>

namespace inn {

class HeroActor;

struct FingerKickProcedure {
    // Kicks the first living enemy that a tap on the dungeon's view has met.
    static void CheckFingerKick(std::span<const Hit> hits);
    // In the arena, while the battle runs by itself.
    static bool IsFingerBlockedByDungeonType(const HeroActor& target);
    static void FingerKick(HeroActor& target, Vec3 hitPoint);
};

} // namespace inn
