// The game room.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

// By what a machine picks its guests.
NAMED_ENUM(ConditionType, Personality, Grade, Class, Gender);

NAMED_ENUM(ArcadeShopGachaType, RewardGacha, MaterialGacha, HeroGacha, EquipGacha);
NAMED_ENUM(BonusType, Jackpot, Medal, Gold, Stamina, FreeSpin);

namespace arcade {
// Not to be confused with the RewardType of the rest of the game.
NAMED_ENUM(RewardType, Medal, Gold, Stamina);
} // namespace arcade

} // namespace inn
