// What the mercenary broker gives for which heroes.
#pragma once

#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

#include <string>

namespace inn {

struct MercenaryBrokerSpec {
    int UniqueID = 0; // number 1 is always on the list
    inn::Rarity Rarity{};
    std::string UITitleName, UIClientName, UIClientSpeech;
    int Frequency = 0;
    HeroGrade Grade{};
    MercenaryConditionType Condition1{};
    float ConditionValue1 = 0;
    MercenaryConditionType Condition2{};
    float ConditionValue2 = 0;
    int HonorPoint = 0, Gem = 0;
    std::string RewardCalculator; // how the reward is reckoned; "Normal" or empty for the usual way
    int RewardCalculatorParameter = 0;
};

} // namespace inn
