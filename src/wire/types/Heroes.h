// Heroes and all others who walk the inn and the dungeons.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

NAMED_ENUM(HeroType, Invalid, Physical, Magical);

NAMED_ENUM(HeroGrade, Grade1, Grade2, Grade3, Grade4, Grade5, Grade6, Grade7, Grade8, Grade9, COUNT, Random,
           Invalid);

NAMED_ENUM(HeroSizeType, None, Small, Medium, Large);
NAMED_ENUM(HeroMasteryType, Alchemy, Blacksmith, Cook, Build, Exploration, None);

NAMED_ENUM(HeroSortingType, Grade, Honor, EvolutionLevel, Reinforcement, Level, HeroName, Class, PhysicalAtk,
           MagicalAtk, PhysicalAC, MagicalAC, HP, MasteryAlchemy, MasteryBlacksmith, MasteryCook,
           MasteryBuild, MasteryExploration, ActionType, IsLocked, Invalid);

NAMED_ENUM(PassiveSkillGrade, F, D, C, B, A, S);
NAMED_ENUM(PassiveSkillType, Normal, Advanced);
NAMED_ENUM(ActorType, Hero, Monster, NPC, None);
NAMED_ENUM(ActorSize, Small, Medium, Large, Huge);
NAMED_ENUM(ActorAttackType, None, Melee, Ranged);

// On which side an actor stands, or what brings it to the inn.
NAMED_ENUM(ActorFoeType, Friend, Enemy, NPC, Citizen, Noblesse, User, DeliveryMan, QuestHero);

NAMED_ENUM(AttributeType, None, Fire, Water, Tree, Dark, Light);

// The values a hero is made of, and those that items, skills and buffs add.
NAMED_ENUM(ParamType, PhysicalAtk, MagicalAtk, HP, Hit, Dodge, PhysicalAC, MagicalAC, Critical, CriticalDmg,
           Block, BlockDmg, ManaMax, ManaGain, ExplorationPoint, BlacksmithPoint, CookPoint, AlchemyPoint,
           BuildPoint, CurHP, KnockBack, SumAtk, SumAC, Regeneration, ReflectDamage, DrainLife,
           Exploration_HeroExp, Exploration_AddItem, EnemyPDefDown, EnemyMDefDown, EnemyDodgeDown,
           EnemyBlockDown, EnemyBlockShieldReduction, AggroReduction, EnemyPAtkReduction, EnemyMAtkReduction,
           EnemyCriticalReduction, EnemyCriticalDmgReduction, EnemyHitChanceReduction, AggroBonus,
           RegenerationBonus, ResistBurn, ResistPoison, ResistBleed, ResistPetrify, ResistStun,
           ResistKnockback, ResistFreeze, ResistConfusion, ResistSilence, Atk_Multiply, HP_Multiply,
           AC_Multiply, CriticalDmg_Addition, MAX, Invalid);

// What a party is out for.
NAMED_ENUM(PartyType, Invalid, ScenarioDungeon, WeeklyDungeon, GuerrillaDungeon, AdventDungeon, Pvp,
           Exploration, InfiniteDungeon, EventDungeon, GuildRaidDungeon);

// What the mercenary broker asks of a hero.
NAMED_ENUM(MercenaryConditionType, MasteryBuild, MasteryBlacksmith, MasteryExploration, MasteryCook,
           MasteryAlchemy, ClassArcher, ClassTanker, ClassMagician, ClassSupporter, ClassDealer, SexMale,
           SexFemale, StatSumAtk, StatPhysicalAC, StatMagicalAC, StatHit, StatHP, StatDodge, HonorHero,
           HonorMaxLevel, HeroMinLevel, All, None);

NAMED_ENUM(HeroEffectSoundType, WALK_L_01, WALK_R_01, RUN_L_01, RUN_R_01, SIT_01, STAND_R_01, STAND_L_01,
           DOWN, SKILL_BASE);

} // namespace inn
