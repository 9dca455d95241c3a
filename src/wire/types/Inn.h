// What floors are good for, the work done on them, and guilds.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

// What the next level of a floor improves, as its window tells it.
NAMED_ENUM(FloorInfoDataType, BuffAbilityAttack, BuffAbilityAttackAndDefense, BuffAbilityDefense,
           FloorLevelLimit, FloorUpgradeLimit, FriendsAddLimit, SellPriceBonus, SubQuestRewardGoldPercentage,
           ScenarioDungeonExpBonus, TrainingHeroCount, BlacksmithConvertTime, ConcurrentWorkLimit,
           CostReduction, None);

NAMED_ENUM(FloorEnhanceType, None, CurrentLevel, RequestLevel, ActingpowerDecreaseTimePassive, AdditionGold,
           AdditionExp, VisitSeller, RecipeLevel, Reinforce, GoldGainBonus, RecoverActingpower,
           ShopReduceTime, ShopMakingValue, MaximumWaypoint, RequestCountLimit);

NAMED_ENUM(FloorBonusType, PeddlerBuyPrice, ExploreItemEvent, MercenaryBrokerReward,
           ItemModificationMaxOption, HeroEvolutionPassiveSkillGainValue);

NAMED_ENUM(WorkType, Invalid, Build, Alchemy, Cook, Bed, Training, Modify, Exploration, GameMachine);

// The floors of a guild's house.
NAMED_ENUM(GuildFloorType, MemberManage, Warehouse, TrainingRoom, ExplorationManage, Cellar, MAX);

NAMED_ENUM(GuildMemberType, Invalid, Member, ViceMaster, Master);

} // namespace inn
