#include "world/markers/SpeechGenerator.h"

#include "app/GlobalObjectHolder.h"
#include "constants/Numbers.h"
#include "data/SpecManagers.h"
#include "data/presentation/SpeechSpecManager.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "heroes/HeroData.h"
#include "shell/start/GameInitializer.h"
#include "world/actors/HeroActor.h"
#include "world/markers/HeadEvent.h"

namespace inn {

namespace {

const SpeechSpec* LinesOf(const HeroActor& hero, SpeechType type) {
    return hero.HeroData
               ? Specs().SpeechSpecManager->GetSpeechSpec(type, hero.HeroData->HeroSpec->Personality)
               : nullptr;
}

void GenerateSpeech(HeroActor& hero, const SpeechSpec& speechSpec) {
    const int index = Specs().SpeechSpecManager->GetSpeechIndex(speechSpec);
    if (index != -1 && SceneObjects().GameInitializer && SceneObjects().GameInitializer->IsInitialized)
        hero.TavernHeadEvent->SpeechBubbleManager.CreateSpeechBubble(speechSpec, index);
}

void StopTalkingByCycle(int eventIndex) {
    if (eventIndex > 0)
        SceneObjects().InGameTimeEventManager->DeregisterEvent(eventIndex);
}

int StartTalkingByCycle(Ref<HeroActor> hero, const SpeechSpec& speechSpec) {
    const auto cycle = static_cast<float>(speechSpec.SpeechCycle);
    const auto index = std::make_shared<int>();
    *index = SceneObjects().InGameTimeEventManager->RegisterPermanentEvent(cycle, cycle, [=, &speechSpec] {
        hero ? GenerateSpeech(*hero, speechSpec) : StopTalkingByCycle(*index);
    });
    return *index;
}

} // namespace

int SpeechGenerator::CheckSpeechOnStartingEvent(HeroActor& hero, SpeechType type) {
    const SpeechSpec* const lines = LinesOf(hero, type);
    if (lines && lines->SpeechStartType)
        GenerateSpeech(hero, *lines);
    return lines && lines->SpeechCycle > 0 ? StartTalkingByCycle(hero, *lines)
                                           : ClientConstants::InvalidEventIndex;
}

void SpeechGenerator::CheckSpeechOnTerminatingEvent(Ref<HeroActor> hero, SpeechType type, int eventIndex) {
    StopTalkingByCycle(eventIndex);
    if (const SpeechSpec* const lines = hero ? LinesOf(*hero, type) : nullptr; lines && lines->SpeechEndType)
        GenerateSpeech(*hero, *lines);
}

} // namespace inn
