// The levels that make up the inn and the dungeons.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Levels.h"
#include "wire/types/Shops.h"

#include <vector>

namespace inn {

struct LevelClipSpec {
    bool IsLooping = false;
};

struct LevelActorColumns {
    Text UniqueName; // as in "Lobby_01"
    LevelType Type{};
    bool NeedMirroring = false;
    LevelActorGroupType LevelCategory{};
    Text AssetName;
    Text NpcActorName; // who lives there; empty for nobody
    Text UiId, MoreInfoUiId;
    int Width = 0;
    int MaxPeopleCount = 0;
    Text SoundMain;
    Text AssetNameForSummerEvent, SoundMainForSummerEvent;
    Text EnvironmentEffectName;
};

struct LevelActorSpec : LevelActorColumns {
    std::vector<Text> SoundNames;
    int SoundCount = 0;
    std::vector<LevelFeatureType> FeatureTypes;
    Map<Text, LevelClipSpec> ClipData; // by the clip's name

    // --- Not used by the game yet
    const Text& AssetNameOfEvent() const { return AssetName; }
    const Text& SoundMainByEvent() const { return SoundMain; }
};

// What a level has room for.
struct LevelActorFeatureSpec {
    Text LevelActorName;
    bool FeatureDoor = false, FeatureSit = false, FeatureSleepL = false, FeatureSleepR = false;
    bool GenuineFusion = false, Fusion = false, FusionL = false, FusionR = false;
    bool Portal = false;
};

struct LevelAnimSpec {
    Text LevelActorName, ClipName;
    bool IsLoopping = false;
};

// --- Not used by the game yet

// What it takes to build one more floor.
struct InnCustomLevelBuildSpec {
    inn::LevelType LevelType{};
    Text LevelDesc;
    int MaxBuildingCount = 0, UsingSlotCount = 0;
    inn::CostType CostType{};
    int BuildCost = 0;
};

// What it takes to improve a floor.
struct InnCustomLevelEnhanceSpec {
    inn::LevelType LevelType{};
    int EnhanceLevel = 0;
    Text EnhanceDesc;
    int EnhanceDurationSec = 0;
    inn::CostType CostType{};
    int EnhanceCost = 0;
};

} // namespace inn
