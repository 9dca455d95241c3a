// The running clip players, in the order in which they came.
#pragma once

#include "engine/core/Ref.h"

#include <vector>

namespace engine {

class ClipPlayer;

class Clips {
public:
    void Add(ClipPlayer& player);
    void Remove(ClipPlayer& player);
    // Moves their clips on and raises the events that they pass.
    void Step(float scaledSeconds, float realSeconds);

private:
    std::vector<Ref<ClipPlayer>> players;
};

} // namespace engine
