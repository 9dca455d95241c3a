// Where parties go exploring, and the dungeons they may find.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"

namespace inn {

// An area. Three by three they form the regions, from index 1.
struct ExplorationColumns {
    int UniqueIndex = 0;
    Text UiNameId, UiSubNameId;
    Text EnterWindowBackgroundImage;
    int RunningTimeMin = 0;
    int DropSetID = 0;
    int NormalEventDropSetID = 0;
    int GoldPerHour = 0;
    float ProductionPowerRequirement = 0;
};

struct ExplorationSpec : ExplorationColumns {
    Map<CollaborationType, int> EventDropSetID;
};

struct ExplorationEventFindGuerrillaSpec {
    int DungeonEventId = 0;
    Text GuerrillaStageUniqueName;
    int Frequency = 0;
};

// --- Not used by the game yet

struct ExplorationEventSpeechSpec {
    Text SpeechId;
};

} // namespace inn
