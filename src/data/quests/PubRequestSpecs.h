// What people ask for in the pub: items to bring, deeds to do, emergencies in the inn.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Quests.h"

#include <span>
#include <vector>

namespace inn {

struct HeroSpec;

// Items to bring.
struct PubCollectingRequestColumns {
    int UniqueID = 0;
    int ItemID_01 = 0, Num_01 = 0;
    int ItemID_02 = 0, Num_02 = 0;
    int ItemID_03 = 0, Num_03 = 0;
    int ItemID_04 = 0, Num_04 = 0;
    int ItemID_05 = 0, Num_05 = 0;
};

struct PubCollectingRequestSpec : PubCollectingRequestColumns {
    std::vector<int> ItemID; // all five, also those not asked for
    std::vector<int> Number;
};

// A deed to do elsewhere in the game.
struct PubActingRequestSpec {
    int UniqueID = 0;
    PubRareRequestPlayType PlayType{};
    PubRareRequestMissionType MissionType{};
    Text MissionTarget;
    int ClearConditionNum = 0;
    bool NeedNotificationIcon = false;
    int UsingHeroSetID = 0; // the line of heroes that must take part; 0 for any

    // --- Not used by the game yet
    bool CheckUsingHero(std::span<const HeroSpec* const> heroes) const;
};

// Something to do on the inn's floors.
struct PubPlayingRequestSpec {
    int UniqueID = 0;
    PubEmergencyRequestPlayType PlayType{};
    PubEmergencyRequestMissionType MissionType{};
    Text TypeTarget;
    PubEmergencyRequestSpawnType SpawnType{};
    int SpawnTime = 0;
    Text TargetName;
    float SpawnIntervalMin = 0, SpawnIntervalMax = 0;
    int LifeTime = 0;
    int ClearConditionNum = 0;
    Text QuestBarIcon;
    Text MissionGuideMsg;
};

struct PubRequestColumns {
    int Id = 0;
    int QuestGroup = 0;     // the chain it belongs to
    int QuestGroupLine = 0; // its place in the chain
    Text UiNameID;
    PubRequestType RequestType{};
    int RequestTypeCollecting = 0, RequestTypeActing = 0, RequestTypePlaying = 0; // a row above; 0 for none
    PubRequestAppearType AppearType{};
    Text RequestLevel, DisappearLevel;
    int RequestFrequency = 0;
    int RunningTime = 0;
    Text RequestDescriptionID, RequestClientDescriptID;
    Text PubRequestCondition;
    Text RequestClientIcon;
    int DropItemID1 = 0, DropItemCount1 = 0;
    int DropItemID2 = 0, DropItemCount2 = 0;
    int DropItemID3 = 0, DropItemCount3 = 0;
    int DropItemID4 = 0, DropItemCount4 = 0;
    int DropItemID5 = 0, DropItemCount5 = 0;
    int PlayerExp = 0;
    int DefaultRewardGold = 0;
};

struct PubRequestSpec : PubRequestColumns {
    int QuestGroupLineMax = 0;    // how long the chain is
    std::vector<int> DropItemIDs; // all five, also the empty ones
    std::vector<int> DropItemCounts;
    const PubCollectingRequestSpec* CollectingSpec = nullptr;
    const PubActingRequestSpec* ActingSpec = nullptr;
    const PubPlayingRequestSpec* PlayingSpec = nullptr;
};

// What each level of the pub brings.
struct PubRequestEnchantSpec {
    int PubLevel = 0;
    int RequestGainMax = 0;                                 // how many requests there are at a time
    float AdditionalGoldPercentage = 0, SellPriceBonus = 0; // 0.1 for a tenth more
};

} // namespace inn
