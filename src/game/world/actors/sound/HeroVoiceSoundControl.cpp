/*
 * Plays a hero's voice line at full volume and remembers its source, so that the next request can
 * tell whether someone is still speaking.
 */
#include "world/actors/sound/HeroVoiceSoundControl.h"

#include "data/SpecManagers.h"
#include "data/presentation/SoundSpecManagers.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/actors/sound/ActorSoundControl.h"

namespace inn {

void HeroVoiceSoundControl::PlaySound(const HeroActor& hero, HeroVoiceType type) {
    if (IsPlayingSoundExists())
        return;
    const Text name =
        Specs().HeroVoiceSpecManager->GetVoiceSoundSourceName(hero.HeroData->HeroSpec->HeroVoiceSpec, type);
    // If the hero has no such source, null is stored and the next request is free to play. A name
    // of none leaves the old, finished source in place.
    if (!SpecItemStringNullChecker::isNone(name))
        playingSound = hero.soundControl->PlaySoundOneShotAtSoundManagerWithMaxVolume(name);
}

} // namespace inn
