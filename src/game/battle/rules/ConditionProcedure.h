// Switches the condition of a buff on and off: its bit, its effect, its look, and what it does to the
// bearer's state and tactics. What else a condition means is read from its bit, where targets are chosen and
// hits land.
#pragma once

#include "foundation/Names.h"

namespace inn {

class HeroActor;
struct BuffSpec;

struct ConditionProcedure {
    // Not on one who is immune to it. Two buffs with one condition share its bit, until the first ends.
    static void Add(HeroActor& defender, const BuffSpec& buffSpec);
    static void Remove(HeroActor& defender, const BuffSpec& buffSpec);
};

} // namespace inn
