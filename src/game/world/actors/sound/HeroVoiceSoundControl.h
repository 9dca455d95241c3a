// Lets one hero speak at a time: a voice that is asked for while another sounds is dropped.
// Game().HeroVoiceSoundControl.
#pragma once

#include "app/sound/SoundSource.h"
#include "data/presentation/SoundSpecs.h"

namespace inn {

class HeroActor;

class HeroVoiceSoundControl {
public:
    void PlaySound(const HeroActor& hero, HeroVoiceType type);
    bool IsPlayingSoundExists() const { return playingSound && playingSound->IsPlaying(); }

private:
    Ref<SoundSource> playingSound;
};

} // namespace inn
