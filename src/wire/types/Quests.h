// Missions, quests and the requests that people bring to the pub.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

// QuestSpec calls these three Types, MissionTypes and RewardTypes.
NAMED_ENUM(QuestTypes, Achievement, DailyMission, WeeklyMission, ChapterClearMission);

// What a mission counts.
NAMED_ENUM(QuestMissionTypes, CompletedDailyMissionCount, CompletedWeeklyMissionCount, AcquiredMileageAmount,
           AcquiredGoldAmount, DeadHeroCount, ChapterClearEasy, ChapterClearNormal, ChapterClearHard,
           CompletedExplorationCount, CompletedPubRequestCount, CompletedUsingBedCount,
           ClearedScenarioDungeonStageIndex, ScenarioDungeonPlayCount, GuerrillaDungeonPlayCount,
           DailyDungeonPlayCount, EquipCount, UsedStaminaAmount, MaxLevelFloorCount, MaxLevelHeroCount,
           NewGainedHeroCount, NewGainedEquipmentCount, InnLevel, LobbyLevel, PubLevel, BedroomLevel,
           DungeonGateLevel, BlacksmithRoomLevel, InnOwnerRoomLevel, ShopLevel, RestaurantRoomLevel,
           TrainingRoomLevel, EquipmentDisassemblyPlayCount, EquipmentReinforcingPlayCount,
           EquipmentModificationPlayCount, EquipmentEvolutionPlayCount, HeroReinforcingPlayCount,
           HeroEvolutionPlayCount, SkillTrainingPlayCount, RestaurantLaborPlayCount,
           RestaurantLaborAccelerationCount, AlchemyLaborPlayCount, PvpPlayCount, EquipmentCraftPlayCount,
           MimicDungeonPlayCount, ClearedMainQuestIndex, ClearedEventQuestIndex);

NAMED_ENUM(QuestRewardTypes, Gold, Gem, Mileage, Stamina, Hero, Equipment, ConsumableItem, RandomHero,
           RandomEquipment);

// What a quest pays, or that it branches.
NAMED_ENUM(MainQuestDropsetType, Item, Hero, Branch, None);

// When a character of the quest speaks.
NAMED_ENUM(MainQuestDescType, None, QuestOpen, QuestStart, QuestComplete, QuestWorldMap, QuestStageStart,
           QuestStageComplete, QuestConditionComplete, FindBoss, QuestVisitCashShop, QuestVisitPub,
           QuestVisitBlacksmith, QuestVisitExploration, QuestVisitAlchemy, QuestVisitRestaurant);

NAMED_ENUM(MainQuestOpenContentType, None, Scenario, Exploration, Floor, LockContent);
NAMED_ENUM(MainQuestOpenCondition, None, QuestStart, QuestComplete);
NAMED_ENUM(AdventQuestType, Base, Rare);
NAMED_ENUM(AdventRareQuestPlayType, DungeonClear, InnSuccess);
NAMED_ENUM(AdventRareQuestMissionType, Dungeon, Exploration, Alchemy, Restaurant, Bedroom);
NAMED_ENUM(AdventRewardType, None, Gold, Gem, Mileage, Hero, Item);

// The two phases of an advent.
NAMED_ENUM(AdventStatus, Invalid, Prepare, Dungeon);

NAMED_ENUM(PubRequestType, Invalid, Collecting, Acting, Playing, QuestItem, Branch, Nothing);
NAMED_ENUM(PubRequestAppearType, Invalid, MainScenario, StageClear, UniqueMainScenario, UniqueStageClear);

// Whether a rare request is fulfilled in a dungeon or in the inn.
NAMED_ENUM(PubRareRequestPlayType, Invalid, DungeonClear, InnSuccess);

NAMED_ENUM(PubRareRequestMissionType, Invalid, Dungeon, Exploration, Alchemy, Restaurant, Bedroom,
           FloorReinforce, CashShop, Blacksmith, Training, UsePotion, ReturnHero, DailyDungeon, PVP,
           ChangeMascot, SendFriendshipPoint, AcquireMoney);

// What an emergency in the inn asks of the player.
NAMED_ENUM(PubEmergencyRequestPlayType, Invalid, Touch, Save);

NAMED_ENUM(PubEmergencyRequestMissionType, Invalid, SpawnInn, FixRoom, TouchHero, TouchTrash);
NAMED_ENUM(PubEmergencyRequestSpawnType, Invalid, Random, Object);

} // namespace inn
