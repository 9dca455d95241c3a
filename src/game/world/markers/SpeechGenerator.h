// Lets heroes say the lines of their personality as something begins, goes on and ends.
//
//     const int timer = Game().SpeechGenerator->CheckSpeechOnStartingEvent(hero, SpeechType::Drinking);
//     Game().SpeechGenerator->CheckSpeechOnTerminatingEvent(hero, SpeechType::Drinking, timer);
#pragma once

#include "data/presentation/SpeechSpec.h"
#include "engine/core/Ref.h"
#include "foundation/Names.h"

namespace inn {

class HeroActor;

class SpeechGenerator {
public:
    // The timer that repeats the line, or -1. It ends with the other call, or with the actor.
    int CheckSpeechOnStartingEvent(HeroActor& hero, SpeechType type);
    void CheckSpeechOnTerminatingEvent(Ref<HeroActor> hero, SpeechType type, int eventIndex);
};

} // namespace inn
