#include "engine/platform/sdl/WindowInput.h"

#include "engine/platform/sdl/Window.h"

#include <algorithm>
#include <utility>

namespace engine {

namespace {

constexpr int mouseFinger = 0;

struct KeyMeaning {
    SDL_Keycode Code;
    Key Meaning;
};
constexpr KeyMeaning keyMeanings[] = {
    {SDLK_ESCAPE, Key::Back},      {SDLK_AC_BACK, Key::Back},    {SDLK_RETURN, Key::Confirm},
    {SDLK_KP_ENTER, Key::Confirm}, {SDLK_UP, Key::Up},           {SDLK_DOWN, Key::Down},
    {SDLK_LEFT, Key::Left},        {SDLK_RIGHT, Key::Right},     {SDLK_HOME, Key::Home},
    {SDLK_END, Key::End},          {SDLK_BACKSPACE, Key::Erase}, {SDLK_DELETE, Key::EraseAhead},
};

} // namespace

WindowInput::WindowInput(std::shared_ptr<SDL_Window> window) : window(std::move(window)) {
    SDL_StopTextInput();
}

void WindowInput::Read(InputState& state) {
    state = {};
    for (SDL_Event event; SDL_PollEvent(&event);)
        Take(event, state);
    state.Typed += std::exchange(ofKeys, {});
    state.Fingers = trail.Read();
    state.Pointer = pointer;
    state.Composing = composing;
    state.IsAway = SDL_GetWindowFlags(window.get()) & SDL_WINDOW_MINIMIZED;
}

void WindowInput::ShowKeyboard(bool shown) {
    if (!composing.empty())
        leftBehind = std::exchange(composing, {});
    shown ? SDL_StartTextInput() : SDL_StopTextInput();
}

void WindowInput::Take(const SDL_Event& event, InputState& state) {
    switch (event.type) {
    case SDL_QUIT: state.QuitAsked = true; break;
    case SDL_MOUSEMOTION:
        pointer = FromMouse(event.motion.x, event.motion.y);
        if (event.motion.state & SDL_BUTTON_LMASK)
            trail.Move(mouseFinger, pointer);
        break;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        pointer = FromMouse(event.button.x, event.button.y);
        if (event.button.button == SDL_BUTTON_LEFT)
            event.type == SDL_MOUSEBUTTONDOWN ? trail.Press(mouseFinger, pointer)
                                              : trail.Release(mouseFinger, pointer);
        break;
    case SDL_MOUSEWHEEL: state.Wheel += event.wheel.preciseY; break;
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: {
        auto place = std::ranges::find(touches, event.tfinger.fingerId);
        if (place == touches.end() && event.type == SDL_FINGERDOWN) {
            place = std::ranges::find(touches, SDL_FingerID(-1)); // the first number that is free again
            if (place == touches.end())
                place = touches.insert(place, -1);
            *place = event.tfinger.fingerId;
        }
        if (place == touches.end())
            break;
        const int finger = static_cast<int>(place - touches.begin()) + 1;
        const Vec2 at = FromTouch(event.tfinger);
        if (event.type == SDL_FINGERDOWN)
            trail.Press(finger, at);
        else if (event.type == SDL_FINGERMOTION)
            trail.Move(finger, at);
        else {
            trail.Release(finger, at);
            *place = -1;
        }
        break;
    }
    case SDL_KEYDOWN: TakeKey(event.key.keysym, state); break;
    case SDL_TEXTEDITING:
        composing = event.edit.text;
        if (!composing.empty())
            leftBehind.clear();
        break;
    case SDL_TEXTINPUT:
        if (static_cast<unsigned char>(event.text.text[0]) < 0x80 && !composing.empty()) {
            ofKeys += event.text.text;
            break;
        }
        composing.clear();
        if (event.text.text != std::exchange(leftBehind, {}))
            state.Typed += event.text.text;
        break;
    case SDL_WINDOWEVENT: // some input methods drop it then, others type it
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST && !composing.empty())
            state.Typed += leftBehind = std::exchange(composing, {});
        break;
    default: break;
    }
}

void WindowInput::TakeKey(const SDL_Keysym& key, InputState& state) {
    if (key.sym == SDLK_TAB)
        state.Keys.push_back(key.mod & KMOD_SHIFT ? Key::Previous : Key::Next);
    else if (key.sym == SDLK_v && (key.mod & KMOD_CTRL))
        (composing.empty() ? state.Typed : ofKeys) += ClipboardText();
    else if (key.sym == SDLK_a && (key.mod & KMOD_CTRL))
        state.Keys.push_back(Key::SelectAll);
    else if (const auto* known = std::ranges::find(keyMeanings, key.sym, &KeyMeaning::Code);
             known != std::end(keyMeanings))
        state.Keys.push_back(known->Meaning);
}

// The window's own units may be coarser than its pixels.
Vec2 WindowInput::FromMouse(int x, int y) const {
    int width = 1, height = 1, pixelWidth = 1, pixelHeight = 1;
    SDL_GetWindowSize(window.get(), &width, &height);
    SDL_GetWindowSizeInPixels(window.get(), &pixelWidth, &pixelHeight);
    const Vec2 scale = Vec2(pixelWidth, pixelHeight) / Vec2(width, height);
    return CanvasOf(*window).FromWindow((Vec2(x, y) + 0.5f) * scale);
}

Vec2 WindowInput::FromTouch(const SDL_TouchFingerEvent& touch) const {
    int width = 1, height = 1;
    SDL_GetWindowSizeInPixels(window.get(), &width, &height);
    return CanvasOf(*window).FromWindow(Vec2(touch.x, touch.y) * Vec2(width, height));
}

} // namespace engine
