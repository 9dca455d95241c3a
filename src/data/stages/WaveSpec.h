// Who is met in a stage, wave by wave.
#pragma once

#include <string>

namespace inn {

struct WaveSpec {
    std::string WaveGroup;
    int Index = 0;
    int WaveTimeSec = 0;
    int WaveLevel = 0;
    int ReinforcementMod = 0;
    std::string MonsterName1, MonsterName2, MonsterName3;
    std::string MonsterName4, MonsterName5, MonsterName6;
    std::string MonsterName7, MonsterName8, MonsterName9;
    int SkipPower = 0, SkipScore = 0;
};

} // namespace inn
