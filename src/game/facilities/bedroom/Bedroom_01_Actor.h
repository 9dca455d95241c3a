// The bedroom in the scene: it lights its candles, and gives its beds to the BedManager.
#pragma once

#include "world/scene/rooms/InnRoomActor.h"

namespace inn {

class Bedroom_01_Actor : public InnRoomActor {
public:
    Ref<LevelFeatureSleepL> BedL;
    Ref<LevelFeatureSleepR> BedR;

    void StartChild() override;
};

} // namespace inn
