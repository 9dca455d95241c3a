/*
 * Works out levels, medals and hero matches from the values passed in, and keeps no state between
 * calls. For the game room, a room level becomes a bonus in percent, which MachineMedals then
 * applies to one machine's row. For the broker, MeetsCondition tries the class and gender mappings
 * first and decides the remaining kinds itself.
 */
#include "data/rooms/GuestRules.h"

#include "data/constants/SharedConstants.h"
#include "data/heroes/HeroSpec.h"
#include "data/rooms/ArcadeSpecs.h"
#include "data/rooms/MercenaryBrokerSpec.h"
#include "foundation/Rounding.h"

#include <algorithm>

namespace inn::GuestRules {

int MachineCount(int roomLevel, int officeLevel) {
    // Office level 3 gives 2 * 3 - 1 = 5, so a room of level 2 has five machines, unless the cap
    // is lower.
    return std::min(std::max(roomLevel, 2 * officeLevel - 1), SharedConstants::GameMachineMaxCount);
}

float MedalPlusPercent(int roomLevel) {
    constexpr int plusPercentApplyLevel = 6;
    constexpr float firstPlusPercent = 5;
    if (roomLevel < plusPercentApplyLevel)
        return 0;
    float percent = firstPlusPercent;
    // Level 6 starts at 5; levels 7 to 12 bring it to 11, level 30 has 20, and level 31 adds a
    // whole point to make 21. Steps of a half are exact in a float, so the sum gathers no error.
    for (int level = plusPercentApplyLevel + 1; level <= roomLevel; ++level)
        percent += level <= 12 || level == 31 ? 1 : 0.5f;
    return percent;
}

int MachineMedals(const ArcadeGuestSpec& machine, float plusPercent) {
    // The order of the products matters: 5 * 100 * 0.01f would round to 5, one medal more than
    // this gives.
    const float share = plusPercent * 0.01f;
    return machine.RewardMedal + Truncated(share * static_cast<float>(machine.RewardMedal));
}

int PurchaseSlot(const ArcadeShopDataSpec& product) {
    // Indexes 1 to 7 take places 0 to 6 and higher ones place 7, so the counts need eight places.
    return std::min(product.UniqueIndex - 1, FixedProductCount);
}

bool AcceptsGrade(const MercenaryBrokerSpec& offer, HeroGrade grade) {
    // The special offer sets an upper bound on the grade, the others a lower one.
    return offer.UniqueID == OfferForLowGrades ? grade < HeroGrade::Grade4 : grade >= offer.Grade;
}

std::optional<bool> MeetsCondition(MercenaryConditionType type, float value, const HeroSpec& hero,
                                   int level) {
    using enum MercenaryConditionType;
    // Invalid means that the condition is about something else, so the search goes on instead of
    // failing.
    if (const ClassType wanted = ToClassType(type); wanted != ClassType::Invalid)
        return hero.HeroClassType == wanted;
    if (const GenderType wanted = ToGenderType(type); wanted != GenderType::None)
        return hero.GenderType == wanted;
    const bool isHonorHero = hero.EvolutionLevel > 4;
    switch (type) {
    case HonorHero: return isHonorHero;
    // The level must equal the maximum exactly, and a hero of evolution level 4 or less fails even
    // then.
    case HonorMaxLevel: return isHonorHero && level == hero.MaxLevel;
    case HeroMinLevel: return value <= static_cast<float>(level);
    case All:
    case None: return true;
    default: return std::nullopt;
    }
}

ClassType ToClassType(MercenaryConditionType type) {
    switch (type) {
    case MercenaryConditionType::ClassArcher: return ClassType::Archer;
    case MercenaryConditionType::ClassTanker: return ClassType::Tanker;
    case MercenaryConditionType::ClassMagician: return ClassType::Magician;
    case MercenaryConditionType::ClassSupporter: return ClassType::Supporter;
    case MercenaryConditionType::ClassDealer: return ClassType::Dealer;
    // A class condition without a case here ends as no answer in MeetsCondition, not as a refusal.
    default: return ClassType::Invalid;
    }
}

GenderType ToGenderType(MercenaryConditionType type) {
    switch (type) {
    case MercenaryConditionType::SexMale: return GenderType::Male;
    case MercenaryConditionType::SexFemale: return GenderType::Female;
    default: return GenderType::None;
    }
}

} // namespace inn::GuestRules
