// Tells widgets and colliders what fingers and keys do.
//
// The topmost active touch box under a finger gets press, every drag and release, wherever the
// finger goes. More than 10 screen pixels make a drag, and then there is no click.
#pragma once

namespace engine {

struct InputState;

class Touch {
public:
    void Notify(const InputState& input);
};

} // namespace engine
