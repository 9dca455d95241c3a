// What buffs do to whom they are on.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Battle.h"
#include "wire/types/Heroes.h"

namespace inn {

// Most values are shares of the bearer's own: 0.1 for a tenth more.
struct BuffColumns {
    Text UniqueName;
    inn::BuffType BuffType{};
    float Duration = 0;
    int MaxStack = 0;
    Text NextBuff; // comes when this one ends; "None" for nothing
    Text SpecGroupName;
    Text RelayBuff; // comes together with this one; "None" for nothing
    Text EffectName;
    BuffEffectLocationType EffectLocationType{};
    Text LastEffectName, IconName, HeadEventName;
    bool IsRemove = false;
    float DamageValue = 0, MagicalDamageValue = 0, DamageSelf = 0, LastDamageValue = 0;
    float Heal = 0, Drain = 0, CutHP = 0;
    float Critical = 0, CriticalDmgRatio = 0;
    float AnimationSpeed = 0;
    float Attack = 0, Defence = 0, MagicalAttack = 0, MagicalDefence = 0;
    float Dodge = 0, Hit = 0, BlockChance = 0;
    float ReduceDamage = 0, ReflectDamage = 0;
    float ManaGain = 0;
    float KnockBack = 0;
    float Cycle = 0;
    float Shield = 0;
    float MainValue = 0;
    inn::ImmuneType ImmuneType{};
    UnusualCondition ConditionType{};
};

struct BuffSpec : BuffColumns {
    static constexpr int buffMax = 3; // at one time on one bearer
    static constexpr int debuffMax = 1;

    const BuffSpec* NextBuffSpec = nullptr;
    const BuffSpec* RelayBuffSpec = nullptr;
    Map<ParamType, float> AddBuffs = Empty;
    Map<ParamType, float> MulBuffs = Empty;
};

} // namespace inn
