// Tells widgets and colliders what fingers and keys do.
//
// The topmost active touch box under a finger gets press, every drag and release, wherever the
// finger goes; where there is none, the nearest collider in the world does. More than 10 screen
// pixels make a drag, and then there is no click.
#pragma once

#include "engine/core/Math.h"
#include "engine/platform/Input.h"

namespace engine {

class Touch {
public:
    Touch();
    ~Touch();

    // Called by the engine at the start of each frame.
    void Notify(const InputState& input);

    // This frame's fingers, pointer and keys, for code that reads them itself.
    const InputState& Input() const { return input; }
    // Where the finger is that a component is being told about: screen pixels.
    Vec2 Position() const { return position; }

private:
    InputState input;
    Vec2 position{0, 0};
};

// That of the running engine.
Touch& Touches();

} // namespace engine
