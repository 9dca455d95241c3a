// The levels that make up the inn and the dungeons.
#pragma once

#include "engine/records/Map.h"
#include "wire/types/Levels.h"
#include "wire/types/Shops.h"

#include <string>
#include <vector>

namespace inn {

struct LevelClipSpec {
    bool IsLooping = false;
};

struct LevelActorColumns {
    std::string UniqueName; // as in "Lobby_01"
    LevelType Type{};
    bool NeedMirroring = false;
    LevelActorGroupType LevelCategory{};
    std::string AssetName;
    std::string NpcActorName; // who lives there; empty for nobody
    std::string UiId, MoreInfoUiId;
    int Width = 0;
    int MaxPeopleCount = 0;
    std::string SoundMain;
    std::string AssetNameForSummerEvent, SoundMainForSummerEvent;
    std::string EnvironmentEffectName;
};

struct LevelActorSpec : LevelActorColumns {
    std::vector<std::string> SoundNames;
    int SoundCount = 0;
    std::vector<LevelFeatureType> FeatureTypes;
    Map<std::string, LevelClipSpec> ClipData; // by the clip's name

    const std::string& AssetNameOfEvent() const { return AssetName; }
    const std::string& SoundMainByEvent() const { return SoundMain; }
};

// What a level has room for.
struct LevelActorFeatureSpec {
    std::string LevelActorName;
    bool FeatureDoor = false, FeatureSit = false, FeatureSleepL = false, FeatureSleepR = false;
    bool GenuineFusion = false, Fusion = false, FusionL = false, FusionR = false;
    bool Portal = false;
};

struct LevelAnimSpec {
    std::string LevelActorName, ClipName;
    bool IsLoopping = false;
};

// What it takes to build one more floor.
struct InnCustomLevelBuildSpec {
    inn::LevelType LevelType{};
    std::string LevelDesc;
    int MaxBuildingCount = 0, UsingSlotCount = 0;
    inn::CostType CostType{};
    int BuildCost = 0;
};

// What it takes to improve a floor.
struct InnCustomLevelEnhanceSpec {
    inn::LevelType LevelType{};
    int EnhanceLevel = 0;
    std::string EnhanceDesc;
    int EnhanceDurationSec = 0;
    inn::CostType CostType{};
    int EnhanceCost = 0;
};

} // namespace inn
