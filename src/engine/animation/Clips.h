// Moves every playing clip on, and raises the events that it passes.
#pragma once

namespace engine {

class Clips {
public:
    void Step(float scaledSeconds);
};

} // namespace engine
