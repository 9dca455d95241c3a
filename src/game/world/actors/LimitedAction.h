// What buffs and conditions keep a character from doing, one bit each.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

NAMED_ENUM(LimitedAction, None, Move, BaseAttack, Skill = 4, TargetChange = 8, TargetIdentify = 16, Max = 32);

} // namespace inn
