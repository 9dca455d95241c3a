/*
 * Finds exploration areas by region, and draws or lists the guerrilla stages that belong to a
 * dungeon event. Both stage methods go through DungeonsOf, so the list holds the same rows that a
 * draw picks from.
 */
#include "data/rooms/ExplorationSpecManager.h"

#include "data/tables/SpecDraws.h"

namespace inn {

namespace {

constexpr int areasInRegion = 3;

using Dungeon = ExplorationEventFindGuerrillaSpec;

// Keeps the rows of one event and weights them by Frequency.
GachaTable<const Dungeon*> DungeonsOf(const SpecLoader<Dungeon>& dungeons, int event) {
    return DrawTable(dungeons.AllWhere([event](const Dungeon& row) { return row.DungeonEventId == event; }),
                     &Dungeon::Frequency);
}

} // namespace

ExplorationSpecManager::ExplorationSpecManager(std::string_view areas, std::string_view dungeons)
    : areas(areas), dungeons(dungeons) {
    // The parameter areas hides the member of that name, hence this->. Each area starts with its
    // normal drop set under CollaborationType::None.
    for (ExplorationSpec& area : this->areas.Rows())
        area.EventDropSetID = {{CollaborationType::None, area.NormalEventDropSetID}};
}

std::vector<const ExplorationSpec*> ExplorationSpecManager::GetSpecsInSameRegion(int regionIndex) const {
    // Regions count from 0 and UniqueIndex from 1: region 2 starts at 7 and covers 7 to 9.
    const int first = areasInRegion * regionIndex + 1;
    return areas.AllWhere([first](const ExplorationSpec& area) {
        return area.UniqueIndex >= first && area.UniqueIndex < first + areasInRegion;
    });
}

Text ExplorationSpecManager::SelectFindGuerrillaEventGuerrillaStageUniqueName(int dungeonEventId) const {
    return DungeonsOf(dungeons, dungeonEventId).SelectRandomItem()->GuerrillaStageUniqueName;
}

std::vector<Text>
ExplorationSpecManager::FindGuerrillaEventGuerrillaStageUniqueNameList(int dungeonEventId) const {
    const auto found = DungeonsOf(dungeons, dungeonEventId);
    std::vector<Text> names;
    for (const Dungeon* const dungeon : found.GetItemList())
        names.push_back(dungeon->GuerrillaStageUniqueName);
    return names;
}

} // namespace inn
