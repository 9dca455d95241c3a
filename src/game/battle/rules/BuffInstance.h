// One buff or debuff while it is on its bearer: its clock, its cycles and its effect. Its stats, shield,
// condition and immunity hold from Create to End.
//
// It belongs to a list of the bearer's HeroActorBuffControl. Ending or updating one may empty that list:
// whoever calls it holds it meanwhile.
#pragma once

#include "engine/core/Object.h"
#include "foundation/Names.h"
#include "wire/types/Battle.h"

#include <memory>
#include <string_view>

namespace inn {

class HeroActor;
class HeroData;
struct BuffSpec;

class BuffInstance : public std::enable_shared_from_this<BuffInstance> {
public:
    // Started. None for a row that only cuts the bearer's health.
    static std::shared_ptr<BuffInstance> Create(const BuffSpec& spec, Ref<HeroActor> attacker,
                                                HeroActor& defender);
    static bool IsHealBuffSpec(const BuffSpec* spec);

    BuffInstance(const BuffSpec& spec, Ref<HeroActor> attacker, HeroActor& defender);

    const BuffSpec* const buffSpec;
    const Ref<HeroActor> attacker; // may be gone before its buff
    const Ref<HeroActor> ownerActor;
    float elapsedTime = 0; // since it began or was last refreshed
    int stackCount = 1;    // decides when the next buff comes, and nothing else

    void Update(float delta);
    bool IsExpire() const;
    float RemainTime() const;
    // It is applied again: a stack more, or at the last stack its next buff. Its time begins anew.
    void Overlap();
    // Once. Only one that runs out, and is not forced, has a relay, a last damage and a last effect.
    void End(bool forceRemove);

private:
    float DamageOf(const BuffSpec& spec) const;
    void Start();
    void AddParameters();
    void SubParameters();
    void ChangeStats(float sign) const;
    void ProcessDot();
    void NextBuff();
    void RelayBuff();
    void ProcessLastDamage();
    void ShowEffect();
    void ShowLastEffect();
    Ref<Object> CreateEffect(std::string_view name, BuffEffectLocationType location) const;

    std::shared_ptr<HeroData> attackerData; // whose stats count, also once its actor is gone
    Ref<Object> effect;
    int dotCount = 0; // whole cycles so far
    float dotValue = 0;
    void (*dotFunc)(HeroActor& owner, Ref<HeroActor> attacker, float value) = nullptr;
    bool hasEnded = false;
};

} // namespace inn
