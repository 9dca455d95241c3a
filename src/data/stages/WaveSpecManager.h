// The waves of enemies that a stage sends, by group.
#pragma once

#include "data/stages/WaveSpec.h"
#include "engine/records/Text.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

class WaveSpecManager {
public:
    struct WaveData {
        int Index = 0;
        int WaveTimeSec = 0;
        int WaveLevel = 0;
        int ReinforcementMod = 0;
        std::vector<Text> SpawnMonsterNames; // all nine, also the empty ones
        int SkipPower = 0, SkipScore = 0;
    };

    // The table ends at its first row without a group.
    explicit WaveSpecManager(std::string_view table);

    // In the order in which they come; at least one. Throws where there is no such group.
    const std::vector<WaveData>& GetWaveData(std::string_view waveGroupName) const;
    // Waves count from 1.
    bool IsLastWave(std::string_view waveGroupName, int waveCount) const;

private:
    std::map<std::string, std::vector<WaveData>, std::less<>> waves;
};

} // namespace inn
