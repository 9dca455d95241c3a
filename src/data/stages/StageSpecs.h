// The stages of all dungeons. Each kind of dungeon adds columns of its own.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/types/Accounts.h"
#include "wire/types/Levels.h"

namespace inn {

// The part that stages of each kind share, so that code such as FindUiName can take a stage
// without knowing its kind. Each row type joins this with a struct of its own columns.
struct StageSpec {
    int StageIndex = 0;
    Text UniqueName;
    // A key for the language table that FindUiName picks by Type, not a text to show.
    Text UiStageNameId;
    int StageLevel = 0;
    int ReinforcementMod = 0;
    StageType Type{}; // the manager's, whatever the cell says
    Text LevelActorName;
    Text WaveGroupName;
    int RequireActingpower = 0;
    float AggroPoint = 0;
};

// No column may have the name of a StageSpec member: the row has both structs as bases, and plain
// use of that name would be ambiguous. The initial values matter too, since the reader skips empty
// cells: a blank RewardGold stays 0.
struct ScenarioDungeonStageColumns {
    int DungeonIndex = 0;
    Text DungeonUiNameId;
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
    Text UiTitleNameId, UiStageDescription;
    Text UiStageMainImage, UiStageMainIcon;
    // An empty cell leaves the enum at its zero value, which cannot be told from a cell that names
    // the member with that value.
    DayOfWeek Week{};
    DifficultyType Difficulty{};
    int DropSetId = 0;
    int RewardGold = 0;
    int PlayerExpReward = 0, HeroExpReward = 0;
    int MinRewardCount = 0, MaxRewardCount = 0;
};

struct WeeklyDungeonStageSpec : StageSpec, WeeklyDungeonStageColumns {};

struct GuerrillaDungeonStageColumns {
    Text UiStageDescription;
    int RewardGold = 0;
    int HeroExpReward = 0;
    DifficultyType Difficulty{};
};

struct GuerrillaDungeonStageSpec : StageSpec, GuerrillaDungeonStageColumns {};

struct InfiniteDungeonStageColumns {
    Text UiTitleNameId, UiStageDescription;
    Text UiStageMainImage, UiStageMainIcon;
};

struct InfiniteDungeonStageSpec : StageSpec, InfiniteDungeonStageColumns {};

struct GuildRaidDungeonStageColumns {
    Text UiStageDescription;
    int DropRewardMin = 0, DropRewardMax = 0;
    int DropSetId = 0;
    int RewardGold = 0;
    Text BackgroundImage;
};

struct GuildRaidDungeonStageSpec : StageSpec, GuildRaidDungeonStageColumns {};

struct AdventDungeonStageColumns {
    int GroupID = 0; // the advent
    // Goes together with GroupID: FindFirstAdventDungeonStage asks for both.
    int DungeonIndex = 0;
    Text DungeonUiNameId;
    Text DungeonEnabledIconName, DungeonDisabledIconName;
    int RequireActingticket = 0;
    int RewardPoint = 0;
    int PlayerExpReward = 0, HeroExpReward = 0;
    int RewardGold = 0;
};

struct AdventDungeonStageSpec : StageSpec, AdventDungeonStageColumns {};

struct EventDungeonStageColumns {
    Text UiTitleNameId, UiStageDescription;
    DayOfWeek Week{};
    DifficultyType Difficulty{};
    int DropSetId = 0;
    int RewardGold = 0;
    int PlayerExpReward = 0, HeroExpReward = 0;
    // The type needs its namespace here because the member has the same name; a bare name would
    // change its meaning within the struct.
    inn::CollaborationType CollaborationType{};
    int EventIndex = 0;
};

struct EventDungeonStageSpec : StageSpec, EventDungeonStageColumns {};

} // namespace inn
