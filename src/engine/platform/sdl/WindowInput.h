// Fingers, mouse, keys and typed text of the window.
#pragma once

#include "engine/platform/FingerTrail.h"
#include "engine/platform/Platform.h"

#include <SDL.h>

#include <memory>

namespace engine {

class WindowInput : public Input {
public:
    explicit WindowInput(std::shared_ptr<SDL_Window> window);

    void Read(InputState& state) override;
    void ShowKeyboard(bool shown) override;

private:
    void Take(const SDL_Event& event, InputState& state);
    void TakeKey(const SDL_Keysym& key, InputState& state);
    Vec2 FromMouse(int x, int y) const;
    Vec2 FromTouch(const SDL_TouchFingerEvent& touch) const;

    std::shared_ptr<SDL_Window> window;
    FingerTrail trail;
    Vec2 pointer{0, 0};
    std::string composing;
    std::string ofKeys;     // in this frame: a space is told of before the syllable that it ends
    std::string leftBehind; // and kept; it may be typed once more as soon as a text input has the focus
    std::vector<SDL_FingerID> touches; // a finger's number is its place here, from 1
};

} // namespace engine
