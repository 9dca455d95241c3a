// Who is met in a stage, wave by wave.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"

namespace inn {

struct WaveSpec {
    Text WaveGroup;
    int Index = 0;
    int WaveTimeSec = 0;
    int WaveLevel = 0;
    int ReinforcementMod = 0;
    Text MonsterName1, MonsterName2, MonsterName3;
    Text MonsterName4, MonsterName5, MonsterName6;
    Text MonsterName7, MonsterName8, MonsterName9;
    int SkipPower = 0, SkipScore = 0;
};

} // namespace inn
