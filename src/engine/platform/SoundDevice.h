// What the game is heard through. The engine says in each frame what is to be heard; the device
// only follows. Without one, all sounds take their time in silence.
#pragma once

#include <cstdint>
#include <memory>
#include <span>

namespace engine {

class SoundClip; // sound/SoundClip.h

// A sound as it is to be heard now.
struct HeardSound {
    std::uint64_t Id = 0; // stays the same as long as the sound goes on
    std::shared_ptr<const SoundClip> Clip;
    double Position = 0; // seconds from the clip's start
    float Left = 1;      // volumes, 0 to 1
    float Right = 1;
    bool Loops = false;
};

class SoundDevice {
public:
    virtual ~SoundDevice() = default;
    // From now on these and no others are heard. One that goes on is not interrupted.
    virtual void Play(std::span<const HeardSound> sounds) = 0;
};

} // namespace engine
