// Mixes what is to be heard into one stream of samples, for the left and the right ear in turn.
//
// Files are read as they go. A sound that stops, or changes its volume, does so over a moment, so
// that nothing clicks.
#pragma once

#include "engine/platform/SoundDevice.h"

#include <span>
#include <vector>

namespace engine {

class Mixer {
public:
    explicit Mixer(int samplesInSecond);
    ~Mixer();

    // As SoundDevice says. The caller keeps this and Mix apart where they run on two threads.
    void Play(std::span<const HeardSound> sounds);
    void Mix(std::span<float> samples);

private:
    class Voice;
    int rate;
    std::vector<std::unique_ptr<Voice>> voices;
    std::vector<float> part;
};

} // namespace engine
