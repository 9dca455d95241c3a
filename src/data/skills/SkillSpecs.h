// Skills, by name and level, and what they leave on the ground.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Battle.h"
#include "wire/types/Heroes.h"

namespace inn {

struct BuffSpec;

// An effect on the ground that strikes who stands in it.
struct CarpetEffectSpec {
    Text UniqueName;
    float DamageValue = 0;
    float EffectCreationDelay = 0;
    float Duration = 0;
    float FirstHitTime = 0;
    int HitCount = 0;
    float CameraShakeDuration = 0, CameraShakeStrength = 0;
    Text EffectName;
    float OffSetY = 0;
};

// One level of an active skill. Names of buffs and effects say "None" for nothing.
struct SkillColumns {
    Text SkillName;
    Text UiNameId, UiDescriptionId;
    int Level = 0;
    SkillType Type{};
    int ManaCost = 0;
    float SkillManaGain = 0;
    Text SkillAnimName, UiIconName;
    float SkillDamageValue = 0;
    int HitCount = 0;
    Text TargetBuffName;
    float TargetBuffChance = 0;
    float AggroDuration = 0;
    float CriticalRatio = 0, CriticalDamageRatio = 0;
    float AttackReadyInS = 0;
    inn::SuperArmorType SuperArmorType{};
    SkillTargetType SkillTarget{};
    float SkillDistance = 0, SkillDistanceAddition = 0;
    inn::SkillRangeType SkillRangeType{};
    inn::SkillRangeTarget SkillRangeTarget{};
    float SkillRangeDistance = 0, SkillRangeRadius = 0, SkillRangeDegree = 0;
    float SkillRangeX = 0, SkillRangeY = 0;
    float CoolTime = 0;
    float KnockBackPoint = 0;
    float AggroPoint = 0;
    inn::SkillHandler SkillHandler{};
    Text CarpetEffect;
    Text ProjectileEffect, ProjectileCastingEffect;
    float ProjectileCastingEffectTime = 0;
    Text CastingEffect;
    float CastingEffectDistance = 0, CastingEffectTime = 0;
    Text EffectHit;
    inn::EffectHitStartType EffectHitStartType{};
    SkillHitEffectType EffectHitType{};
    float CameraShakeDuration = 0, CameraShakeStrength = 0;
    Text SoundSkillCasting, SoundSkillMain, SoundHit, SoundCriticalHit;
    bool UsePickingCancel = false; // whether tapping the hero stops it
    Text CancelBuffName;
    int PickingCountToCancel = 0;
    float PickingWaitDuration = 0;
    Text PickingNotiMaterial;
};

struct SkillSpec : SkillColumns {
    static constexpr int MaxSkillCount = 10; // of one hero

    const BuffSpec* TargetBuffSpec = nullptr;
    const inn::CarpetEffectSpec* CarpetEffectSpec = nullptr;
    const BuffSpec* CancelBuff = nullptr;
};

// One level of a passive skill, which raises one value, or both kinds of attack or defence.
struct PassiveSkillSpec {
    int ID = 0;
    Text UiNameId, UiDescriptionId;
    PassiveSkillGrade Grade{};
    int Level = 0;
    Text SkillIcon;
    float Attack = 0, M_Attack = 0, Defense = 0, M_Defense = 0;
    float CriticalRatio = 0, CriticalDamageRatio = 0;
    float CreateMana = 0;
    int MaxMana = 0;
    float Accuracy = 0, EvadeChance = 0;
    float MaxHP = 0;
    float BlockChance = 0;
    float DrainLife = 0;
    float ResistBurn = 0, ResistPoison = 0, ResistBleed = 0, ResistPetrify = 0, ResistStun = 0;
    float ResistKnockback = 0, ResistFreeze = 0, ResistConfusion = 0, ResistSilence = 0;
    int ExplorationPoint = 0, BlacksmithPoint = 0, CookPoint = 0, AlchemyPoint = 0, BuildPoint = 0;
    float HeroExp = 0;
    float FindBonusRate = 0;
    float Frequency = 0;
    PassiveSkillType SkillType{};
    SkillTargetType FirstTarget{};
    ParamType FirstParameter{};
    SkillTargetType SecondTarget{};
    ParamType SecondParameter{};
};

} // namespace inn
