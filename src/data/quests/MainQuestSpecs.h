// The main quest and the quests of events. They are requests of the pub with more to them.
#pragma once

#include "data/quests/PubRequestSpecs.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Shops.h"

#include <vector>

namespace inn {

struct QuestItemColumns {
    bool IsTutorial = false;
    int TargetItemID = 0;
    int MaterialItemID1 = 0, MaterialItemCount1 = 0;
    int MaterialItemID2 = 0, MaterialItemCount2 = 0;
    int MaterialItemID3 = 0, MaterialItemCount3 = 0;
    int MaterialItemID4 = 0, MaterialItemCount4 = 0;
    int MaterialItemID5 = 0, MaterialItemCount5 = 0;
};

// A deed that needs items to be made and handed over.
struct PubQuestItemRequestSpec : PubActingRequestSpec, QuestItemColumns {
    std::vector<int> QuestItemIDs; // only those needed
    std::vector<int> QuestItemCounts;
};

struct MainQuestColumns {
    int DefaultRewardGem = 0, DefaultRewardHonorPoint = 0;
    int RequestTypeQuestItem = 0;
    MainQuestDropsetType DropSetType{};
    Text DropHero;
    MainQuestDescType NpcDescType1{};
    Text NpcDescTypeValue1;
    MainQuestDescType NpcDescType2{};
    Text NpcDescTypeValue2;
    MainQuestDescType NpcDescType3{};
    Text NpcDescTypeValue3;
    MainQuestDescType NpcDescType4{};
    Text NpcDescTypeValue4;
    MainQuestDescType NpcDescType5{};
    Text NpcDescTypeValue5;
    MainQuestOpenContentType OpenContentType{}; // what the quest opens
    MainQuestOpenCondition TypeOpenCondition{};
    Text OpenContentValue, OpenContentIcon, OpenContentText;
};

struct MainQuestSpec : PubRequestSpec, MainQuestColumns {
    const PubQuestItemRequestSpec* QuestItemRequestSpec = nullptr;
};

// Leaves the player a choice of what comes next.
struct PubQuestBranchColumns {
    int UniqueID = 0;
    int BranchQuestId1 = 0;
    Text BranchQuestDesc1;
    int BranchQuestId2 = 0;
    Text BranchQuestDesc2;
    int BranchQuestId3 = 0;
    Text BranchQuestDesc3;
    int BranchQuestId4 = 0;
    Text BranchQuestDesc4;
    int BranchQuestId5 = 0;
    Text BranchQuestDesc5;
    Text StoryScriptId, FaceIcon;
};

struct PubQuestBranchSpec : PubQuestBranchColumns {
    std::vector<int> BranchQuestIDs; // only those there are
    std::vector<Text> BranchQuestDescriptions;
};

struct EventQuestColumns {
    LimitedEventType EventType{};
    int RequestTypeBranch = 0;
    int BranchId = 0;
    int NextQuestId = 0;
};

struct EventQuestSpec : MainQuestSpec, EventQuestColumns {
    const PubQuestBranchSpec* QuestBranchSpec = nullptr;
};

} // namespace inn
