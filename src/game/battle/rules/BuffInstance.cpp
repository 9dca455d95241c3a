/*
 * Runs one buff from its start to its end. Create applies a pure health cut on the spot, or else
 * builds an instance whose constructor settles what a cycle is worth, and then starts it. Update
 * advances the clock and fires the cycles, and Overlap restarts the clock or moves on to the next
 * buff. End takes back what Start gave, and unless forced it also sets off the relay buff, the
 * last blow and the last effect.
 */
#include "battle/rules/BuffInstance.h"

#include "battle/rules/BattleProcedure.h"
#include "battle/rules/ConditionProcedure.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "data/skills/BuffSpec.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "foundation/Rounding.h"
#include "heroes/HeroData.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/effects/ActorEffectManagers.h"

namespace inn {

// --- Its beginning

std::shared_ptr<BuffInstance> BuffInstance::Create(const BuffSpec& spec, Ref<HeroActor> attacker,
                                                   HeroActor& defender) {
    if (spec.CutHP > 0) {
        std::int64_t& life = defender.HeroData->Parameters.CurHP;
        // A CutHP of 0.25 turns a life of 1000 into 750. The rest of the row is not applied.
        life = Truncated<std::int64_t>(static_cast<double>(life) * (1.0 - spec.CutHP));
        return nullptr;
    }
    auto instance = std::make_shared<BuffInstance>(spec, attacker, defender);
    // Kept out of the constructor, because AddParameters calls shared_from_this, which works only
    // once a shared_ptr owns the instance.
    instance->Start();
    return instance;
}

bool BuffInstance::IsHealBuffSpec(const BuffSpec* spec) {
    return spec && spec->Heal > 0 && spec->BuffType == BuffType::Buff;
}

BuffInstance::BuffInstance(const BuffSpec& spec, Ref<HeroActor> attacker, HeroActor& defender)
    : buffSpec(&spec), attacker(attacker), ownerActor(defender),
      attackerData(attacker ? attacker->HeroData : nullptr) {
    // The value of a cycle is worked out here once, so later changes in either fighter's stats do
    // not alter it. Healing takes precedence over damage and can do without the attacker's data,
    // while damage needs it. If neither applies, dotFunc stays null and ProcessDot does nothing.
    if (IsHealBuffSpec(&spec)) {
        dotValue =
            BattleProcedure::CalculateHealingValueOverTime(attackerData.get(), *defender.HeroData, spec);
        dotFunc = &BattleProcedure::HealOverTime;
    } else if (attackerData && (spec.DamageValue != 0 || spec.MagicalDamageValue != 0)) {
        dotValue = DamageOf(spec);
        dotFunc = &BattleProcedure::DamageOverTime;
    }
}

float BuffInstance::DamageOf(const BuffSpec& spec) const {
    return static_cast<float>(
        BattleProcedure::CalculateDamageByBuff(*attackerData, *ownerActor->HeroData, spec).FinalDamageValue);
}

void BuffInstance::Start() {
    AddParameters();
    // The condition comes before the immunity. A buff that grants immunity to its own condition
    // would otherwise be turned away by ConditionProcedure::Add.
    ConditionProcedure::Add(*ownerActor, *buffSpec);
    ownerActor->On(buffSpec->ImmuneType);
    ShowEffect();
}

void BuffInstance::AddParameters() {
    ChangeStats(1);
    if (buffSpec->Shield != 0)
        ownerActor->AddShield(shared_from_this(), buffSpec->Shield);
}

void BuffInstance::SubParameters() {
    ChangeStats(-1);
    ownerActor->buffControl->SettleStats();
    ownerActor->RemoveShield(shared_from_this());
}

// Called with 1 at the start and -1 at the end, so both calls must see the same rows of the spec
// for the stats to come out even.
void BuffInstance::ChangeStats(float sign) const {
    ActorParameter& stats = ownerActor->HeroData->Parameters;
    for (const auto& [type, value] : buffSpec->AddBuffs)
        stats.AddBuffSpecValue(buffSpec->BuffType, type, sign * value);
    for (const auto& [type, value] : buffSpec->MulBuffs)
        stats.MulBuffSpecValue(buffSpec->BuffType, type, sign * value);
}

// --- While it lasts

void BuffInstance::Update(float delta) {
    elapsedTime += delta;
    ProcessDot();
}

bool BuffInstance::IsExpire() const { return elapsedTime >= buffSpec->Duration; }
float BuffInstance::RemainTime() const { return buffSpec->Duration - elapsedTime; }

// At most one cycle in a frame. A refresh sets the count back, and so brings one at once.
void BuffInstance::ProcessDot() {
    if (!dotFunc || buffSpec->Cycle == 0)
        return;
    // With a Cycle of 2, an elapsed time of 3.9 counts as one whole cycle and 4.1 as two, so
    // dotFunc runs in the frame that passes 4.
    const int cycles = Truncated(elapsedTime / buffSpec->Cycle);
    if (std::exchange(dotCount, cycles) != cycles)
        dotFunc(*ownerActor, attacker, dotValue);
}

void BuffInstance::Overlap() {
    // With a MaxStack of 3, the second and third applications raise the count to 3, and the fourth
    // asks for the next buff. Where there is none, only the clock starts again.
    if (stackCount < buffSpec->MaxStack)
        ++stackCount;
    else
        NextBuff();
    elapsedTime = 0;
}

void BuffInstance::NextBuff() {
    if (!buffSpec->NextBuffSpec)
        return;
    ownerActor->RemoveBuff(shared_from_this(), true);
    ownerActor->AddBuff(*buffSpec->NextBuffSpec, attacker);
}

// --- Its end

void BuffInstance::End(bool forceRemove) {
    // The flag is set before anything else, so a nested or repeated End cannot subtract the stats
    // twice.
    if (std::exchange(hasEnded, true))
        return;
    SubParameters();
    ConditionProcedure::Remove(*ownerActor, *buffSpec);
    if (ownerActor) // or it has died, and lay on the ground already
        ownerActor->Off(buffSpec->ImmuneType);
    if (!forceRemove) {
        RelayBuff();
        ProcessLastDamage();
    }
    if (effect)
        forceRemove ? effect->Destroy() : effect->DestroyNow();
    if (!forceRemove)
        ShowLastEffect();
}

void BuffInstance::RelayBuff() {
    if (buffSpec->RelayBuffSpec)
        ownerActor->AddBuff(*buffSpec->RelayBuffSpec, attacker);
}

void BuffInstance::ProcessLastDamage() {
    if (buffSpec->LastDamageValue <= 0 || !attackerData)
        return;
    // A spec with nothing but the last damage goes through the usual buff formula. Unlike the
    // value of a cycle, this blow is reckoned with the stats of the moment at which the buff ends.
    BuffSpec blow;
    blow.DamageValue = buffSpec->LastDamageValue;
    BattleProcedure::DamageOverTime(*ownerActor, attacker, DamageOf(blow));
}

// --- What is seen of it

void BuffInstance::ShowEffect() { effect = CreateEffect(buffSpec->EffectName, buffSpec->EffectLocationType); }
// The reference is not kept, so End does not destroy this effect.
void BuffInstance::ShowLastEffect() { CreateEffect(buffSpec->LastEffectName, BuffEffectLocationType::Body); }

// It is the attacker who has loaded it.
Ref<Object> BuffInstance::CreateEffect(std::string_view name, BuffEffectLocationType location) const {
    if (SpecItemStringNullChecker::isNone(name) || !attacker || !ownerActor)
        return nullptr;
    const Ref<Object> shown = attacker->EffectManager->GetEffect(name);
    if (shown)
        shown->SetParent(location == BuffEffectLocationType::Head
                             ? ownerActor->actionControl->boxConnector->IndicatorPos
                             : Ref<Object>(ownerActor->Owner()),
                         Attach::ZeroPosition);
    return shown;
}

} // namespace inn
