// An emitter that follows the player's wish for silence: every sound of the game comes from one.
//
//     sound->PlayMusic();        // in its place, from the start; muted while effect sounds are off
//     sound->PlayMusicOneShot(); // beside what it plays already; not at all while they are off
#pragma once

#include "engine/sound/SoundEmitter.h"
#include "foundation/Names.h"

namespace inn {

class SoundSource : public SoundEmitter {
public:
    void PlayMusic();
    void PlayMusicAt(Vec3 place);
    // Only where it does not play yet.
    void ResumeMusic();

    void PlayMusicOneShot() { PlayMusicOneShotAt(Owner().Position()); }
    void PlayMusicOneShotAt(Vec3 place);
    // A copy that moves with its parent and goes once it has ended; none where nothing is heard.
    Ref<SoundSource> PlayMusicOneShotUnderWithVolume(Object& parent, float volume);

    // --- Not used by the game yet
    Ref<SoundSource> PlayMusicOneShotUnder(Object& parent) {
        return PlayMusicOneShotUnderWithVolume(parent, Volume);
    }
};

// What else makes a source louder and quieter does so by shares of the volume it began with.
struct SoundSourceAndVolume {
    Ref<SoundSource> sound;
    float volume = 0;
};

// Takes its object away once the sound there has ended.
class AudioSourceDestroyer : public Component {
public:
    void OnUpdate() override;
};

} // namespace inn
