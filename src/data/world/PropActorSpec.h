// A thing that can stand or lie in the inn: a table, a mug, litter.
#pragma once

#include "engine/records/Describe.h"
#include "foundation/Names.h"

namespace inn {

struct PropActorSpec {
    Text UniqueName;
    float ModelScale = 0;
    Text SoundInit; // its first sound
    Text EffectMain;
    bool IsTrash = false;
    float TrashHeight = 0;
    float TrashDropRangeRadius = 0;
    float TrashRotationX = 0;
    float TrashRotationY = 0;
    float TrashRotationZ = 0;

    // Filled by the manager.
    std::vector<Text> SoundNames;
    int SoundCount = 0;
};

} // namespace inn
