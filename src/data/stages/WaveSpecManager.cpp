/*
 * Gathers the rows of the wave table into one sorted list for each group. The constructor does all
 * the work, and the lookups then read the finished map. GetWaveData hands out references into that
 * map, so they must not outlive the manager.
 */
#include "data/stages/WaveSpecManager.h"

#include "data/tables/SpecLoader.h"
#include "foundation/log/LoggerYelt.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

WaveSpecManager::WaveSpecManager(std::string_view table) {
    const SpecLoader<WaveSpec> specs(table);
    for (const WaveSpec& row : specs.Rows()) {
        if (row.WaveGroup.IsEmpty()) {
            LoggerYelt::Warning("Spec or wavegroup is null");
            break;
        }
        // The first row of a group creates its list and is then added to it, so no list stays
        // empty.
        auto& group = waves[row.WaveGroup];
        // A repeated index is logged, but both waves stay: indexes 1, 2, 2 make three waves.
        if (std::ranges::find(group, row.Index, &WaveData::Index) != group.end())
            LoggerYelt::Warning("Duplicated wave index[{0}] in same wave group[{1}]", row.Index,
                                row.WaveGroup);
        group.push_back({.Index = row.Index,
                         .WaveTimeSec = row.WaveTimeSec,
                         .WaveLevel = row.WaveLevel,
                         .ReinforcementMod = row.ReinforcementMod,
                         .SpawnMonsterNames = {row.MonsterName1, row.MonsterName2, row.MonsterName3,
                                               row.MonsterName4, row.MonsterName5, row.MonsterName6,
                                               row.MonsterName7, row.MonsterName8, row.MonsterName9},
                         .SkipPower = row.SkipPower,
                         .SkipScore = row.SkipScore});
    }
    // Rows may stand in any order in the table. Waves of equal index keep their table order.
    for (auto& [name, group] : waves)
        std::ranges::stable_sort(group, {}, &WaveData::Index);
}

const std::vector<WaveSpecManager::WaveData>&
WaveSpecManager::GetWaveData(std::string_view waveGroupName) const {
    const auto found = waves.find(waveGroupName);
    if (found == waves.end())
        throw std::runtime_error("No wave data for " + std::string(waveGroupName));
    return found->second;
}

bool WaveSpecManager::IsLastWave(std::string_view waveGroupName, int waveCount) const {
    // Compares with the number of waves, not with their indexes: for indexes 1, 2, 5, wave 3 is
    // the last.
    return waveCount >= std::ssize(GetWaveData(waveGroupName));
}

} // namespace inn
