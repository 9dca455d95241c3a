/*
 * Turns hits, heals and buffs into mana. Both entry points work out what the two sides earn and
 * pass it to AccumMana, which drops the case of a missing actor or a fake skill, doubles the
 * amounts for a critical hit, credits one side on the battle screen and then raises
 * ManaAccumulating.
 */
#include "battle/rules/AccumManaProcedure.h"

#include "battle/BattleScreen.h"
#include "data/constants/VornhollowConstants.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"

#include <cmath>

namespace inn {

namespace {

constexpr float MaxPartyMemberCountPlusOne = 6;

float GainOf(Ref<HeroActor> attacker, const SkillSpec& skill) {
    return attacker ? attacker->HeroData->Parameters.ManaGain(skill) : 0;
}

} // namespace

void AccumManaProcedure::AccumManaOnHitEachEnemy(Ref<HeroActor> attacker, Ref<HeroActor> defender,
                                                 const SkillSpec& skill, bool isCritical, bool byCarpet) {
    float forDefender = defender ? static_cast<float>(defender->HeroData->HeroSpec->ManaGainByHit) : 0;
    if (byCarpet)
        forDefender *= VornhollowConstants.ManaGainRatioByCarpet;
    AccumMana(attacker, defender, GainOf(attacker, skill), forDefender, isCritical);
}

void AccumManaProcedure::AccumManaOnHealOrBuffOnEachParyMember(Ref<HeroActor> attacker,
                                                               Ref<HeroActor> defender,
                                                               const SkillSpec& skill,
                                                               int totalAppliedPartyCount) {
    const auto served = static_cast<float>(totalAppliedPartyCount);
    // With a gain of 10, one member served yields 10 * 5 / 1 = 50, and five served yield 10 * 1 /
    // 5 = 2 each, 10 in all. The count is a divisor, so it must be at least 1.
    const float each = std::trunc(GainOf(attacker, skill) * (MaxPartyMemberCountPlusOne - served) / served);
    AccumMana(attacker, defender, each, 0, false);
}

void AccumManaProcedure::AccumMana(Ref<HeroActor> attacker, Ref<HeroActor> defender, float attackManaValue,
                                   float defenderManaValue, bool isCritical) {
    if (!attacker || !defender || attacker->Status.IsUsingFakeSkill())
        return;
    if (isCritical) {
        attackManaValue *= 2;
        defenderManaValue *= 2;
    }
    if (BattleScreen* const screen = BattleScreen::Of(*attacker)) {
        if (attacker->HeroData->FoeType == ActorFoeType::Friend)
            screen->AddManaPoint(*attacker, attackManaValue);
        else
            screen->AddManaPoint(*defender, defenderManaValue);
    }
    // Raised even when the attacker has no battle screen, and with both amounts, though the screen
    // is credited with just one of them.
    ManaAccumulating(*attacker->HeroData, *defender->HeroData, attackManaValue, defenderManaValue);
}

} // namespace inn
