// The states that a character can be in, and what some of them are told when they begin.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

#include <variant>

namespace inn {

NAMED_ENUM(HeroActorStateType, Idle, Attack, AttackWithWarmUp, Stand, BStand, Down, Hit, Run, Sit, Walk,
           Teleport, TurnL, TurnR, SleepL, SleepR, Drinking, BattleCry, FusionMain, FusionL, FusionR, Die,
           Stun, Slumber, Work, Evolution, Rank1SitLoop);

enum class HeroActorSitStartType { Start, Loop, End };

// For Hit and Down whether an active skill struck, for Sit where it begins.
using HeroActorStateParam = std::variant<std::monostate, bool, HeroActorSitStartType>;

} // namespace inn
