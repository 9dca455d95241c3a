// All that is heard in one level: its ambience, its doors, taps on its things, and the actors in it. It
// belongs to the level's scene object. Ambience and actors follow one factor, which is 0 until a
// LevelsSoundManager says otherwise.
#pragma once

#include "app/sound/SoundSource.h"
#include "data/presentation/SoundSpecs.h"

#include <map>
#include <string>
#include <vector>

namespace inn {

class LevelActor;

class LevelActorSoundVolumeControl {
public:
    using NamedSounds = std::map<std::string, SoundSourceAndVolume, std::less<>>;

    void Init(const LevelActor& actor); // loads what the level's rows name

    // An actor comes, and goes.
    void AddSoundsInLevel(const NamedSounds& sounds);
    void RemoveSoundsInLevel(const NamedSounds& sounds);
    void SetVolume(float volume);
    float soundVolume() const { return factor; }

    Ref<Object> soundEffectObject; // its sources stand below it
    std::map<PickingObjectType, SoundSourceAndVolume> pickingSounds;
    SoundSourceAndVolume soundDoorOpen, soundDoorClose;

private:
    SoundSourceAndVolume Load(const Text& name) const;
    void Add(SoundSourceAndVolume sound);

    std::vector<SoundSourceAndVolume> soundsInLevel;
    float factor = 0;
};

} // namespace inn
