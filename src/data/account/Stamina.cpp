#include "data/account/Stamina.h"

#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/world/PlayerLevelSpecManagers.h"

namespace inn {

TimeSpan StaminaRules::Interval() {
    return TimeSpan::FromMinutes(VornhollowConstants.StaminaSupplyIntervalMinutes);
}

int StaminaRules::Full(int level) { return Specs().PlayerLevelSpec->GetPlayerLevelSpec(level).MaxStamina; }

int StaminaRules::ForReaching(int level) { return Full(level); }

UTCDateTime StaminaRules::NextSupply(UTCDateTime due, int staminaBefore, int full, UTCDateTime now) {
    return staminaBefore >= full ? now + Interval() : due;
}

StaminaRules::Refill StaminaRules::RefillOf(StaminaRefillType type) {
    switch (type) {
    case StaminaRefillType::HalfGem: return {CostType::Gem, VornhollowConstants.StaminaHalfRefillGemCost, 2};
    case StaminaRefillType::FullFriendshipPoint:
        return {CostType::FriendshipPoint, VornhollowConstants.StaminaRefillFriendshipCost};
    default: return {CostType::Gem, VornhollowConstants.StaminaRefillGemCost};
    }
}

} // namespace inn
