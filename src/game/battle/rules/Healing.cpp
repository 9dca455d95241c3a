// Healing, and what buffs heal or deal in each cycle.
#include "battle/rules/BattleProcedure.h"

#include "app/account/PlayerData.h"
#include "battle/rules/FloatingTexts.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "data/constants/VornhollowConstants.h"
#include "data/skills/BuffSpec.h"
#include "foundation/Rounding.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/PartyDataManager.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"

#include <algorithm>

namespace inn {

namespace {

bool IsOfClass(const HeroData& hero, ClassType type) { return hero.HeroSpec->HeroClassType == type; }

// A healer that cannot be collected gets the fixed monster ratio. For the others minmax sorts the
// two constants first, so it does not matter which of them is the larger, and the ratio lies one
// two-hundredth of the way up: between 0.4 and 0.6 it is 0.401.
float AttackToHealRatio(const HeroData& healer) {
    if (!healer.HeroSpec->IsCollectable)
        return VornhollowConstants.AttackToHealRatioForMonster;
    const auto [low, high] =
        std::minmax(VornhollowConstants.AttackToHealRatioMin, VornhollowConstants.AttackToHealRatioMax);
    return low + (high - low) / 200;
}

// A debuff's Heal is the share of all healing that it spoils.
float AfterDebuff(float heal, const HeroActor& target) {
    // Only the front debuff counts, whatever else is in the list. With a Heal of 0.3, a heal of
    // 100 becomes 70; a Heal of zero or less changes nothing.
    const auto& debuffs = target.buffControl->DebuffList;
    const float spoiled = debuffs.empty() ? 0 : debuffs.front()->buffSpec->Heal;
    return spoiled > 0 ? heal * (1 - spoiled) : heal;
}

// It goes by the healer's life instead of its attack.
bool IsGreatRegeneration(const BuffSpec& buff) {
    return std::string_view(buff.UniqueName).find("Regenerate2") != std::string_view::npos &&
           VornhollowConstants.Int_EnableSaraNewSkill >= 1;
}

// Passing null makes ModifyHealingAmount return the bare float, neither rounded nor randomised, so
// the random spread is applied just once, at the end. Healing oneself is halved here on top of
// what ModifyHealingAmount already took off.
float GreatRegeneration(const HeroData& healer, const HeroData& target, const BuffSpec& buff) {
    const auto life = static_cast<float>(healer.Parameters.MaxHP(false));
    float heal = BattleProcedure::ModifyHealingAmount(healer, target, buff.Heal * life, nullptr);
    if (&healer == &target)
        heal *= 0.5f;
    return static_cast<float>(
        BattleProcedure::AddPercentRandDamge(Truncated(heal), VornhollowConstants.DamageRandomizerRange));
}

} // namespace

// --- Healing

DamageContext BattleProcedure::CalculateHealing(HeroData& healer, HeroData& target, float bonusRatio) {
    // With an attack of 1000, a ratio of 0.5, a regeneration bonus of 0.2 and a bonusRatio of 1,
    // the heal starts at 600. The final amount is also handed to Healing, so calling this does
    // more than work out a number.
    const auto attack = static_cast<float>(healer.Parameters.Attack(false, healer.HeroType));
    const float heal =
        (target.Parameters.RegenerationBonus() + 1) * (AttackToHealRatio(healer) * attack) * bonusRatio;
    DamageContext result;
    // The returned float is dropped on purpose: it is the amount before the random spread, while
    // the one to use is in result.
    ModifyHealingAmount(healer, target, heal, &result);
    Healing(healer, target, result.FinalDamageValue);
    return result;
}

// Multiplies baseHeal by each factor that applies, so their order does not matter. The result
// pointer also selects the mode: with null the plain float comes back, otherwise the rounded
// amount is returned and its randomised value is stored in FinalDamageValue.
float BattleProcedure::ModifyHealingAmount(const HeroData& healer, const HeroData& target, float baseHeal,
                                           DamageContext* result) {
    float heal = baseHeal;
    if (healer.Actor && healer.Actor->Status.IsPvP())
        heal *= VornhollowConstants.PvPHealFactor;
    if (IsInSuddenDeath(healer))
        heal *= 1 - VornhollowConstants.ArenaSuddenDeathHealUpCoefficient;
    if (target.Actor)
        heal = AfterDebuff(heal, *target.Actor);
    // The first case that fits wins, so a Supporter healing itself takes the self reduction but
    // not the one between healers. The Tanker bonus needs a result, which leaves GreatRegeneration
    // without it.
    if (IsOfClass(healer, ClassType::Supporter)) {
        if (&healer == &target)
            heal *= VornhollowConstants.SelfHealReduction;
        else if (IsOfClass(target, ClassType::Supporter))
            heal *= VornhollowConstants.HealerHealingReduction;
        else if (result && IsOfClass(target, ClassType::Tanker))
            heal *= VornhollowConstants.TankerHealingBonus;
    }
    if (IsFinalPartyMember(healer))
        heal *= 0.1f;
    if (!result)
        return heal;
    // Half is added before the cut, so 12.5 becomes 13 and 12.4 becomes 12.
    const int whole = Truncated(heal + 0.5f);
    result->FinalDamageValue = AddPercentRandDamge(whole, VornhollowConstants.DamageRandomizerRange);
    return static_cast<float>(whole);
}

// True when exactly one member of the party still stands. An id of 0 is an empty place, and a
// member without an actor or one that was killed is not counted. It does not check that the one
// standing is heroData itself, and a hero whose party is not found gets false.
bool BattleProcedure::IsFinalPartyMember(const HeroData& heroData) {
    const std::shared_ptr<PartyData> party = Player().PartyManager->FindByID(heroData.OwnerPartyID);
    const auto stands = [](std::int64_t id) {
        const Ref<HeroActor> member = id == 0 ? nullptr : Player().HeroManager->FindById(id)->Actor;
        return member && !member->isKilled;
    };
    return party && std::ranges::count_if(party->HeroInstanceIdList, stands) == 1;
}

// --- One cycle of a buff

float BattleProcedure::CalculateHealingValueOverTime(HeroData* healer, HeroData& target,
                                                     const BuffSpec& buffSpec) {
    if (!healer)
        return 0;
    // The great regeneration goes by life and does not pass through CalculateHealing; any other
    // buff uses its Heal as the bonusRatio there.
    float value = IsGreatRegeneration(buffSpec)
                      ? GreatRegeneration(*healer, target, buffSpec)
                      : static_cast<float>(CalculateHealing(*healer, target, buffSpec.Heal).FinalDamageValue);
    // This looks at the target, while ModifyHealingAmount looks at the healer. When both are in
    // sudden death the share comes off twice: at 0.3, 100 ends as 49 and not 70.
    if (IsInSuddenDeath(target))
        value *= 1 - VornhollowConstants.ArenaSuddenDeathHealUpCoefficient;
    if (IsOfClass(target, ClassType::Supporter))
        value *= VornhollowConstants.HealingCarpetPaneltyToHealer;
    return value;
}

DamageContext BattleProcedure::CalculateDamageByBuff(const HeroData& attacker, const HeroData& defender,
                                                     const BuffSpec& buffSpec) {
    constexpr int spread = 5;
    DamageContext result;
    if (!IsDefenderInBattle(defender)) {
        result.On(DamageContextType::Ignored);
    } else if (buffSpec.DamageValue != 0) {
        // With an attack of 1000, an EnemyAtkReduction of 0.1, a damage reduction of 0.2 and a
        // DamageValue of 0.5, this gives 900 and then 360, before the random spread.
        const float attack = (1 - defender.Parameters.EnemyAtkReduction(attacker.HeroType)) *
                             static_cast<float>(attacker.Parameters.Attack(false, attacker.HeroType));
        const float damage = buffSpec.DamageValue * attack * (1 - GetDamageReduction(attacker, defender));
        result.FinalDamageValue = AddPercentRandDamge(Truncated(damage), spread);
    }
    return result;
}

// The debuff is looked up when the cycle heals, so one that arrived after value was worked out
// still takes its share. ModifylHp is given the unrounded heal; only the number shown is rounded.
void BattleProcedure::HealOverTime(HeroActor& ownerActor, Ref<HeroActor>, float value) {
    const float heal = AfterDebuff(value, ownerActor);
    HeroProcedure::ModifylHp(*ownerActor.HeroData, heal);
    ShowNumber(*ownerActor.HeroData, Truncated(heal + 0.5f), DamageTextManager::TextType::Heal);
}

void BattleProcedure::DamageOverTime(HeroActor& ownerActor, Ref<HeroActor> attacker, float value) {
    // The record and the hit box are held before the damage is dealt, so the reaction and the
    // number further down still have them after CheckAsDead.
    const std::shared_ptr<HeroData> owner = ownerActor.HeroData;
    const Ref<ActorHitBox> body = ownerActor.actionControl->boxConnector->Body();
    // Without an attacker the blow is taken to come from a point just in front of the owner.
    const Vec3 from = attacker ? attacker->Position() : ownerActor.Position() + ownerActor.Forward();
    const int damage = Truncated(value);
    HeroProcedure::DamageTo(*owner, damage);
    // CurHP has to be read after DamageTo, since it decides both the death check and which of the
    // two hit reactions plays.
    const bool isLethal = owner->Parameters.CurHP <= 0;
    if (isLethal)
        ownerActor.CheckAsDead();
    if (body)
        isLethal ? body->PowerfulHit(from, false, true) : body->Hit(false);
    ShowNumber(*owner, damage, DamageTextManager::TextType::Normal);
}

} // namespace inn
