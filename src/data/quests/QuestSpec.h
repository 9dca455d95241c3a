// Daily and weekly missions, achievements and the rewards for cleared chapters.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"
#include "wire/types/Quests.h"

namespace inn {

struct QuestSpec {
    using Types = QuestTypes;
    using MissionTypes = QuestMissionTypes;
    using RewardTypes = QuestRewardTypes;
    static constexpr int NoPriorQuestId = -1;

    int Id = 0;
    Types Type{};
    MissionTypes MissionType{}; // what is counted
    int ClearValue = 0;         // the count that clears it
    Text MissionTextID;
    RewardTypes RewardType{};
    int RewardAmount = 0;
    Text RewardHeroUniqueName;
    int RewardItemID = 0;
    HeroGrade RewardHeroGrade{};
    ItemSubCategory RewardItemSubCategory{};
    Rarity RewardItemRarity{};
    Text AchieveTitleID, TrophyType;
    int PriorQuestId = 0; // must be cleared before
    int AchievePoint = 0;

    int GetRewardAmount() const { return RewardAmount; }
};

} // namespace inn
