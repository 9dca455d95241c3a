// What the mercenary broker gives for which heroes.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

namespace inn {

struct MercenaryBrokerSpec {
    int UniqueID = 0; // number 1 is always on the list
    inn::Rarity Rarity{};
    Text UITitleName, UIClientName, UIClientSpeech;
    int Frequency = 0;
    HeroGrade Grade{};
    MercenaryConditionType Condition1{};
    float ConditionValue1 = 0;
    MercenaryConditionType Condition2{};
    float ConditionValue2 = 0;
    int HonorPoint = 0, Gem = 0;
    Text RewardCalculator; // how the reward is reckoned; "Normal" or empty for the usual way
    int RewardCalculatorParameter = 0;
};

} // namespace inn
