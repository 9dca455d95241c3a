// What the inn's rooms are capable of at each level, and what raising them takes.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Inn.h"
#include "wire/types/Levels.h"

#include <vector>

namespace inn {

// Row n is for level n.
struct RestaurantReinforceSpec {
    int RestaurantLevel = 0;
    int ConcurrentWorkLimit = 0;
    float CostReduction = 0;
};

// Row n is for level n.
struct AlchemyReinforceSpec {
    int AlchemyLevel = 0;
    int ConcurrentWorkLimit = 0;
    float CostReduction = 0;
};

struct BlacksmithSpec {
    int BlacksmithLevel = 0;
    float CostReduction = 0;
    int ConcurrentWorkLimit = 0;
};

struct BedroomSpec {
    int BedroomLevel = 0;
    int PassiveID = 0; // the skill that a rested hero has for a while
    int RunningTimeSec = 0;
    int RequireGold = 0;
    int MaintainTimeSec = 0;
};

struct TrainingRoomSpec {
    int TrainingRoomLevel = 0;
    float ExpBonus = 0;
    int MaxTraineeCount = 0;
    int TrainingExp = 0;
    int RunningTimeSec = 0;
    int RequireGold = 0, RequireStamina = 0;
};

struct InnOwnerRoomSpec {
    int InnOwnerRoomLevel = 0;
    int FloorReinforceLevelLimit = 0; // how high the other floors may go
};

inline constexpr LevelType ReinforcedFloors[] = {
    LevelType::Lobby,        LevelType::Pub,  LevelType::Bedroom,    LevelType::Blacksmith,
    LevelType::InnOwnerRoom, LevelType::Shop, LevelType::Restaurant, LevelType::TrainingRoom};

struct InnManagementMaterial {
    int MaterialItemIndex = 0;
    int Amount = 0;
};

// One step of raising a floor.
struct InnManagementColumns {
    int UniqueID = 0;
    int SortIndex = 0;
    int PlayerLevelToAppear = 0;
    int Class = 0; // the floor's level
    LevelType FloorLevelType{};
    float RequiredProductionPower = 0;
    int CostPerHour = 0;
    int MaterialItemIndex1 = 0, MaterialItemAmount1 = 0;
    int MaterialItemIndex2 = 0, MaterialItemAmount2 = 0;
    int MaterialItemIndex3 = 0, MaterialItemAmount3 = 0;
    int MaterialItemIndex4 = 0, MaterialItemAmount4 = 0;
    int MaterialItemIndex5 = 0, MaterialItemAmount5 = 0;
    Text ClassNameId;
    Text NextLevelStrUniqueName;
    Text FloorInfoStrUniqueName1;
    FloorInfoDataType FloorInfoStrDataType1{};
    Text FloorInfoStrUniqueName2;
    FloorInfoDataType FloorInfoStrDataType2{};
    Text RewardString;
};

struct InnManagementSpec : InnManagementColumns {
    std::vector<InnManagementMaterial> Materials; // only those needed
};

} // namespace inn
