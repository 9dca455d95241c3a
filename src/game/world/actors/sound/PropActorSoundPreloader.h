// Loads the sounds of all props while the game starts, and holds them. Game().PropActorSoundPreloader.
#pragma once

#include "engine/core/Routine.h"
#include "engine/sound/SoundClip.h"
#include "foundation/Names.h"

#include <map>
#include <string>
#include <string_view>

namespace inn {

class PropActorSoundPreloader {
public:
    Routine Preload();
    Routine WaitPreload();
    std::shared_ptr<const SoundClip> GetAudioClip(std::string_view effectSoundName) const; // or none

private:
    std::map<std::string, std::shared_ptr<const SoundClip>, std::less<>> audioResourceMap;
    bool preloadDone = false;
};

} // namespace inn
