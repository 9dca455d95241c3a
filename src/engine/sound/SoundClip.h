// A sound of the game by its name: an entry of the art mapping. One whose file is not installed
// lasts a second and is silent.
#pragma once

#include "engine/resources/Resources.h"

namespace engine {

class SoundClip : public Resource {
public:
    std::string File; // its full path; empty: silence
    double Seconds = 1;
    float Volume = 1; // evens out the files' own

    static std::shared_ptr<SoundClip> Read(Resources& files, std::string_view path);
};

} // namespace engine
