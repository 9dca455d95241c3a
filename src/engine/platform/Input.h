// Fingers, mouse and keys as they stand in this frame.
#pragma once

#include "engine/core/Math.h"

#include <string>
#include <vector>

namespace engine {

enum class FingerPhase { Pressed, Moved, Resting, Released };

// The mouse's primary button is a finger too, with the number 0.
struct Finger {
    int Id = 0;
    FingerPhase Phase = FingerPhase::Resting;
    Vec2 Position{0, 0}; // screen pixels from the lower left corner
    Vec2 Movement{0, 0}; // since the last frame
};

enum class Key {
    Back,
    Confirm,
    Next,
    Previous,
    Up,
    Down,
    Left,
    Right,
    Home,
    End,
    Erase,
    EraseAhead,
    SelectAll
};

struct InputState {
    std::vector<Finger> Fingers;
    std::vector<Key> Keys; // pressed in this frame, in order, repeats included
    std::string Typed;     // text that was typed or pasted in this frame
    std::string Composing; // and what the person is still putting together, such as a Korean syllable
    Vec2 Pointer{0, 0};    // where the mouse is, pressed or not
    float Wheel = 0;       // notches, away from the person is positive
    bool QuitAsked = false;
    bool IsAway = false; // nobody sees the game: its window is minimised

    bool Has(Key key) const {
        for (const Key pressed : Keys)
            if (pressed == key)
                return true;
        return false;
    }
};

} // namespace engine
