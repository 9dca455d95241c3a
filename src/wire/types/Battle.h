// Skills, buffs and what they do to a body.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

NAMED_ENUM(BuffType, None, Buff, Debuff);
NAMED_ENUM(BuffEffectLocationType, Body, Head);

// One bit each: what a buff protects from.
NAMED_ENUM(ImmuneType, None, Stun, Petrify, Freezing = 4, Confusion = 8, Silence = 16, Poison = 32, Burn = 64,
           Bleed = 128, KnockDown = 256, Aggro = 512, ClearAggro = 1024, Thorn = 2048, ElectricShock = 4096,
           Frostbite = 8192, Fury = 16384, Max = 32768);

// One bit each: what a buff brings upon its bearer. The bits are not those of ImmuneType.
NAMED_ENUM(UnusualCondition, None, Stun, Petrify, Freezing = 4, Confusion = 8, Silence = 16, Poison = 32,
           Burn = 64, Bleed = 128, Thorn = 256, Aggro = 512, ClearAggro = 1024, Fury = 2048, Max = 4096);

// What has called a hero away from what it was doing.
NAMED_ENUM(InterruptType, None, CallForDungeon, CallForBlacksmith, CallForRestaurant, CallForTraining);

NAMED_ENUM(SkillType, Base, Active);

// How a skill strikes.
NAMED_ENUM(SkillHandler, NONE, Heal, LogicalHitOnTarget, StraightProjectile, WhirlWind, LeapAttack,
           StraightPiercingProjectile, FingerKick);

NAMED_ENUM(SkillMoveType, None, WHIRLWIND, DASH, BLINK3, LEAPATTACK);
NAMED_ENUM(SkillTargetType, Enemy, EnemyAll, Party, PartyAll, Self, Invalid);
NAMED_ENUM(SkillRangeType, Circle, Box, None);

// Whom the range is measured around.
NAMED_ENUM(SkillRangeTarget, Self, TargetEnemy, None);

NAMED_ENUM(SkillChainCategory, None, Attack, Heal, Buff, Debuff);
NAMED_ENUM(SkillHitEffectType, Trailing, FixedCenter, FixedOnCollider);
NAMED_ENUM(EffectHitStartType, OnHit, OnBeginning);

// What cannot stop the hero while the skill runs.
NAMED_ENUM(SuperArmorType, NONE, IgnoreDamage, IgnoreKnockBackPoint, IgnoreBoth);

NAMED_ENUM(SkillKnockBackType, Always, BySize, Default);
NAMED_ENUM(DungeonAttributeType, None, Fire, Water, Tree, Dark, Light);

} // namespace inn
