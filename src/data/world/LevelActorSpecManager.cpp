#include "data/world/LevelActorSpecManager.h"

#include "data/tables/SpecDraws.h"
#include "data/tables/SpecItemStringNullChecker.h"

namespace inn {

static constexpr struct {
    bool LevelActorFeatureSpec::* Has;
    LevelFeatureType Type;
} features[] = {
    {&LevelActorFeatureSpec::FeatureDoor, LevelFeatureType::Door},
    {&LevelActorFeatureSpec::FeatureSit, LevelFeatureType::Sit},
    {&LevelActorFeatureSpec::FeatureSleepL, LevelFeatureType::SleepL},
    {&LevelActorFeatureSpec::FeatureSleepR, LevelFeatureType::SleepR},
    {&LevelActorFeatureSpec::GenuineFusion, LevelFeatureType::GenuineFusion},
    {&LevelActorFeatureSpec::Fusion, LevelFeatureType::Fusion},
    {&LevelActorFeatureSpec::FusionL, LevelFeatureType::FusionL},
    {&LevelActorFeatureSpec::FusionR, LevelFeatureType::FusionR},
    {&LevelActorFeatureSpec::Portal, LevelFeatureType::Portal},
};

LevelActorSpecManager::LevelActorSpecManager(std::string_view levels, std::string_view features,
                                             std::string_view clips)
    : specs(levels) {
    for (LevelActorSpec& level : specs.Rows()) {
        level.SoundNames = {level.SoundMain};
        level.SoundCount = 1;
        if (SpecItemStringNullChecker::isNone(level.NpcActorName))
            level.NpcActorName = "";
    }
    AddFeatures(features);
    AddClips(clips);
}

const LevelActorSpec* LevelActorSpecManager::SelectRandomPvpLevelActor() const {
    return PickRandomly(PvpList);
}

void LevelActorSpecManager::AddFeatures(std::string_view table) {
    const SpecLoader<LevelActorFeatureSpec> rows(table);
    for (const LevelActorFeatureSpec& row : rows.Rows()) {
        LevelActorSpec* const level = FindToComplete(row.LevelActorName);
        if (!level)
            continue;
        for (const auto& [has, type] : features) {
            if (row.*has)
                level->FeatureTypes.push_back(type);
        }
    }
}

// The first clip of an unknown level ends the table.
void LevelActorSpecManager::AddClips(std::string_view table) {
    const SpecLoader<LevelAnimSpec> rows(table);
    for (const LevelAnimSpec& row : rows.Rows()) {
        LevelActorSpec* const level = FindToComplete(row.LevelActorName);
        if (!level)
            return;
        level->ClipData[row.ClipName] = {.IsLooping = row.IsLoopping};
    }
}

LevelActorSpec* LevelActorSpecManager::FindToComplete(std::string_view uniqueName) {
    const LevelActorSpec* const level = byName.Find(uniqueName);
    if (!level) {
        LoggerYelt::Log("Failed to find LevelActor:{0}", uniqueName);
        return nullptr;
    }
    return &specs.Rows()[level - specs.Rows().data()];
}

} // namespace inn
