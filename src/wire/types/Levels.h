// The inn's floors, the dungeons' stages, and what stands in them.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

NAMED_ENUM(LevelType, Lobby, Pub, Bedroom, DungeonGate, Blacksmith, InnOwnerRoom, Shop, Restaurant,
           TrainingRoom, GameRoom, FloorDungeon, ModuleDungeon, PvP, Decoration, None);

NAMED_ENUM(StageType, Scenario, Weekly, Guerrilla, Pvp, Advent, Infinite, GuildRaid);
NAMED_ENUM(DifficultyType, VeryEasy, Easy, Normal, Hard, VeryHard);

// What a run that was cut off was.
NAMED_ENUM(RetryDungeonType, ScenarioDungeon, WeeklyDungeon, GuerrillaDungeon, Arena, HonorArena,
           InfiniteDungeon, GuildRaidDungeon);

// What a stage asks for beyond being won.
NAMED_ENUM(MissionType, Annihilation, Hero, MemberCountLimit3, TimeLimit, Except_Shield, Except_Attack,
           Except_Heal);

NAMED_ENUM(LevelActorGroupType, Inn, FloorDungeon, LargeDungeon);

// The places of a level that actors use.
NAMED_ENUM(LevelFeatureType, Door, Sit, Portal, SleepL, SleepR, GenuineFusion, Fusion, FusionL, FusionR,
           COUNT);

NAMED_ENUM(LevelEffectSoundType, NONE_YET, COUNT);
NAMED_ENUM(PropEffectSoundType, FIRST_APPEAR_01, COUNT);

} // namespace inn
