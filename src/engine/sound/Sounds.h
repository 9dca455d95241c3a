// Moves on all that sounds, and tells the device what is to be heard.
#pragma once

#include "engine/platform/SoundDevice.h"
#include "engine/sound/SoundEmitter.h"
#include "engine/world/Living.h"

namespace engine {

class Sounds {
public:
    // The device may be none.
    void Step(float realSeconds, SoundDevice* device);

    Living<SoundEmitter> Emitters;
    Living<SoundListener> Listeners;

    struct Placed {
        Playing Sound;
        Vec3 Place;
        float Near;
        float Reach;
    };
    std::vector<Placed> Free; // those that belong to no object

private:
    // One clip that began several times in one frame is heard once, as loud as its loudest.
    void Hear(const Playing& sound, float volume, bool loops, const Placed& from);

    std::vector<HeardSound> heard;
};

} // namespace engine
