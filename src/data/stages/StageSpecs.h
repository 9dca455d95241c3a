// The stages of all dungeons. Each kind of dungeon adds columns of its own.
#pragma once

#include "foundation/time/UTCDateTime.h"
#include "wire/types/Accounts.h"
#include "wire/types/Levels.h"

#include <string>

namespace inn {

struct StageSpec {
    int StageIndex = 0;
    std::string UniqueName;
    std::string UiStageNameId;
    int StageLevel = 0;
    int ReinforcementMod = 0;
    StageType Type{}; // the manager's, whatever the cell says
    std::string LevelActorName;
    std::string WaveGroupName;
    int RequireActingpower = 0;
    float AggroPoint = 0;
};

struct ScenarioDungeonStageColumns {
    int DungeonIndex = 0;
    std::string DungeonUiNameId;
    DifficultyType Difficulty{};
    int RewardMin = 0, RewardMax = 0;
    int DropSetId = 0, EventDropSetId = 0;
    int PlayerExpReward = 0, HeroExpReward = 0;
    int RewardGold = 0;
    float GuerrillaDungeonProb = 0;
    int MinGuerrillaDungeonID = 0, MaxGuerrillaDungeonID = 0;
    bool LockedContents = false;
};

struct ScenarioDungeonStageSpec : StageSpec, ScenarioDungeonStageColumns {};

struct WeeklyDungeonStageColumns {
    std::string UiTitleNameId, UiStageDescription;
    std::string UiStageMainImage, UiStageMainIcon;
    DayOfWeek Week{};
    DifficultyType Difficulty{};
    int DropSetId = 0;
    int RewardGold = 0;
    int PlayerExpReward = 0, HeroExpReward = 0;
    int MinRewardCount = 0, MaxRewardCount = 0;
};

struct WeeklyDungeonStageSpec : StageSpec, WeeklyDungeonStageColumns {};

struct GuerrillaDungeonStageColumns {
    std::string UiStageDescription;
    int RewardGold = 0;
    int HeroExpReward = 0;
    DifficultyType Difficulty{};
};

struct GuerrillaDungeonStageSpec : StageSpec, GuerrillaDungeonStageColumns {};

struct InfiniteDungeonStageColumns {
    std::string UiTitleNameId, UiStageDescription;
    std::string UiStageMainImage, UiStageMainIcon;
};

struct InfiniteDungeonStageSpec : StageSpec, InfiniteDungeonStageColumns {};

struct GuildRaidDungeonStageColumns {
    std::string UiStageDescription;
    int DropRewardMin = 0, DropRewardMax = 0;
    int DropSetId = 0;
    int RewardGold = 0;
    std::string BackgroundImage;
};

struct GuildRaidDungeonStageSpec : StageSpec, GuildRaidDungeonStageColumns {};

struct AdventDungeonStageColumns {
    int GroupID = 0; // the advent
    int DungeonIndex = 0;
    std::string DungeonUiNameId;
    std::string DungeonEnabledIconName, DungeonDisabledIconName;
    int RequireActingticket = 0;
    int RewardPoint = 0;
    int PlayerExpReward = 0, HeroExpReward = 0;
    int RewardGold = 0;
};

struct AdventDungeonStageSpec : StageSpec, AdventDungeonStageColumns {};

struct EventDungeonStageColumns {
    std::string UiTitleNameId, UiStageDescription;
    DayOfWeek Week{};
    DifficultyType Difficulty{};
    int DropSetId = 0;
    int RewardGold = 0;
    int PlayerExpReward = 0, HeroExpReward = 0;
    inn::CollaborationType CollaborationType{};
    int EventIndex = 0;
};

struct EventDungeonStageSpec : StageSpec, EventDungeonStageColumns {};

} // namespace inn
