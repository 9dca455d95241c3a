// Daily and weekly missions, achievements and the rewards for cleared chapters.
#pragma once

#include "wire/types/Heroes.h"
#include "wire/types/Items.h"
#include "wire/types/Quests.h"

#include <string>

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
    std::string MissionTextID;
    RewardTypes RewardType{};
    int RewardAmount = 0;
    std::string RewardHeroUniqueName;
    int RewardItemID = 0;
    HeroGrade RewardHeroGrade{};
    ItemSubCategory RewardItemSubCategory{};
    Rarity RewardItemRarity{};
    std::string AchieveTitleID, TrophyType;
    int PriorQuestId = 0; // must be cleared before
    int AchievePoint = 0;

    int GetRewardAmount() const { return RewardAmount; }
};

} // namespace inn
