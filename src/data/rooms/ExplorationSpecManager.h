// The areas to explore, and the guerrilla dungeons that may be found there.
#pragma once

#include "data/rooms/ExplorationSpecs.h"
#include "data/tables/SpecMap.h"

#include <span>
#include <string_view>
#include <vector>

namespace inn {

class ExplorationSpecManager {
public:
    ExplorationSpecManager(std::string_view areas, std::string_view dungeons);

    // Throws where there is no such area.
    const ExplorationSpec& GetSpec(int index) const { return byIndex.At(index); }
    std::span<const ExplorationSpec> GetAllSpecs() const { return areas.Rows(); }
    // Regions count from 0.
    std::vector<const ExplorationSpec*> GetSpecsInSameRegion(int regionIndex) const;

    // --- Not used by the game yet
    // Draws one of the dungeons of an event. Throws where it has none.
    Text SelectFindGuerrillaEventGuerrillaStageUniqueName(int dungeonEventId) const;
    // All that can be drawn.
    std::vector<Text> FindGuerrillaEventGuerrillaStageUniqueNameList(int dungeonEventId) const;

private:
    SpecLoader<ExplorationSpec> areas;
    SpecMap<ExplorationSpec, &ExplorationSpec::UniqueIndex> byIndex{areas, Repeated::Fails};
    SpecLoader<ExplorationEventFindGuerrillaSpec> dungeons;
};

} // namespace inn
