// Advents: a time to prepare, then a dungeon that is open for a while, with quests and a ladder of rewards.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/types/Quests.h"

#include <cstdint>
#include <vector>

namespace inn {

struct AdventSpec {
    int UniqueID = 0;
    Text PreparatoryIcon, PreparatoryIconName;
    Text PreparatoryNpcPrefab;
    int PreparatoryQuestID = 0;
    int PreparatoryTime = 0; // hours
    Text AdventIcon, AdventIconName;
    Text AdventStanceIcon, AdventStanceIconName;
    Text AdventMapImage, AdventMapName;
    int AdventTime = 0; // hours
    int RewardGroupID = 0;
};

// When an advent takes place.
struct AdventTimeColumns {
    int AdventIndex = 0;
    Text AdventOpenDate;
};

struct AdventTimeSpec : AdventTimeColumns {
    UTCDateTime AdventPrepareOpenTime;
    UTCDateTime AdventDungeonOpenTime;
};

// Items to bring.
struct AdventBaseQuestColumns {
    int UniqueID = 0;
    int ItemID_01 = 0, Num_01 = 0, ShortCut_01 = 0;
    int ItemID_02 = 0, Num_02 = 0, ShortCut_02 = 0;
    int ItemID_03 = 0, Num_03 = 0, ShortCut_03 = 0;
    int ItemID_04 = 0, Num_04 = 0, ShortCut_04 = 0;
    int ItemID_05 = 0, Num_05 = 0, ShortCut_05 = 0;
};

struct AdventBaseQuestSpec : AdventBaseQuestColumns {
    std::vector<int> ItemID; // all five, also those not asked for
    std::vector<int> Num;
    std::vector<int> ShortCut;
};

// A deed to do.
struct AdventRareQuestSpec {
    int UniqueID = 0;
    AdventRareQuestPlayType PlayType{};
    AdventRareQuestMissionType MissionType{};
    Text MissionTarget;
    int ClearConditionNum = 0;
    Text ClearConditionDesc;
};

struct AdventQuestColumns {
    int QuestGroupID = 0; // the advent
    int QuestID = 0;
    Text UiTitleID, UiNameID, RequestDescriptionID;
    AdventQuestType RequestType{};
    int RequestTypeBase = 0, RequestTypeRare = 0;
    bool Repeat = false;
    int DropSetId = 0;
    int FirstFinishRewardGem = 0;
};

struct AdventQuestSpec : AdventQuestColumns {
    const AdventBaseQuestSpec* baseSpec = nullptr;
    const AdventRareQuestSpec* rareSpec = nullptr;
};

// A rung of the ladder.
struct AdventRewardSpec {
    int RewardGroupID = 0; // the advent
    int RewardID = 0;      // from 1 upward
    std::int64_t AchievePoint = 0;
    AdventRewardType RewardType1{};
    Text Value1, Value1Icon; // a hero's name, an item's number or an amount
    AdventRewardType RewardType2{};
    Text Value2, Value2Icon;
};

} // namespace inn
