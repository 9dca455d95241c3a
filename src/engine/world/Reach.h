// Where a finger reaches things, for touching them by name: tests do, and a game that plays by itself.
#pragma once

#include "engine/core/Object.h"

#include <string>

namespace engine {

struct Reach {
    bool IsFree = false;
    Vec2 Pixel{0, 0};
    std::string Obstacle; // why not
};

// The middle of the object's touch box or collider, as long as it is the first thing there.
Reach ReachOf(const Object& object);

} // namespace engine
