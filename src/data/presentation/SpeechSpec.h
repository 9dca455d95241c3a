// The bubbles heroes speak in while they are about the inn, by their personality.
#pragma once

#include "engine/records/Enum.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

// What a hero does while speaking.
NAMED_ENUM(SpeechType, Picking, Stand, Walk, Run, Drinking, SitLoop, Work, MakingWork, MakingWorkFast, Bstand,
           Attack, SleepEnd, SleepLoop, Idle, SitEnd, WorkFast);

struct SpeechColumns {
    Text Personality;
    inn::SpeechType SpeechType{};
    float SpeechRate = 0;         // the chance that a bubble appears when one is due, 0 to 1
    bool SpeechStartType = false; // speaks when the activity begins
    bool SpeechEndType = false;   // speaks when it ends
    int SpeechCycle = 0;          // speaks again after so long; 0 for never
    Text Speech1, Speech2, Speech3, Speech4, Speech5;
    Text Speech6, Speech7, Speech8, Speech9, Speech10;
    Text Speech11, Speech12, Speech13, Speech14, Speech15;
};

struct SpeechSpec : SpeechColumns {
    std::vector<Text> Speeches; // those of the first ten that are not empty
};

} // namespace inn
