// The levels, by name, with what they have room for and their clips.
#pragma once

#include "data/tables/SpecMap.h"
#include "data/world/LevelSpecs.h"

#include <span>
#include <string_view>

namespace inn {

class LevelActorSpecManager {
public:
    LevelActorSpecManager(std::string_view levels, std::string_view features, std::string_view clips);

    // Throws where there is no such level.
    const LevelActorSpec& FindByName(std::string_view uniqueName) const {
        return byName.Need("Failed to find LevelSpecName : {0}", uniqueName);
    }
    std::span<const LevelActorSpec> SpecList() const { return specs.Rows(); }

    // The levels that an arena may be drawn from. The table puts none here.
    std::vector<const LevelActorSpec*> PvpList;

    // --- Not used by the game yet
    const LevelActorSpec* SelectRandomPvpLevelActor() const; // null where there is none

private:
    LevelActorSpec* FindToComplete(std::string_view uniqueName);
    void AddFeatures(std::string_view table);
    void AddClips(std::string_view table);

    SpecLoader<LevelActorSpec> specs;
    SpecMap<LevelActorSpec, &LevelActorSpec::UniqueName> byName{specs, Repeated::Replaces};
};

} // namespace inn
