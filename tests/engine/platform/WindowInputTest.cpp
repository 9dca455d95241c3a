#include "engine/platform/sdl/WindowInput.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <string_view>

namespace engine {

namespace {

// Has the events that an input method sends for a Korean keyboard.
class WindowInputs : public testing::Test {
protected:
    WindowInputs() { SDL_InitSubSystem(SDL_INIT_EVENTS); }
    ~WindowInputs() override { SDL_QuitSubSystem(SDL_INIT_EVENTS); }

    static void Press(SDL_Keycode key) {
        SDL_Event event{.type = SDL_KEYDOWN};
        event.key.keysym.sym = key;
        SDL_PushEvent(&event);
    }
    static void Compose(std::string_view text) {
        SDL_Event event{.type = SDL_TEXTEDITING};
        std::ranges::copy(text, event.edit.text);
        SDL_PushEvent(&event);
    }
    static void Type(std::string_view text) {
        SDL_Event event{.type = SDL_TEXTINPUT};
        std::ranges::copy(text, event.text.text);
        SDL_PushEvent(&event);
    }
    static void LeaveTheWindow() {
        SDL_Event event{.type = SDL_WINDOWEVENT};
        event.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
        SDL_PushEvent(&event);
    }
    std::string Typed() {
        InputState state;
        input.Read(state);
        return state.Typed + "|" + state.Composing;
    }

    WindowInput input{nullptr};
};

} // namespace

TEST_F(WindowInputs, HaveASyllableBeforeTheSpaceThatEndsIt) {
    Compose("안");
    EXPECT_EQ(Typed(), "|안");
    Press(SDLK_SPACE);
    Type(" ");
    Type("안");
    Compose("");
    Compose("ㄴ");
    EXPECT_EQ(Typed(), "안 |ㄴ");
}

TEST_F(WindowInputs, KeepSyllablesInOrderWhereAFrameTakesLong) {
    Compose("안");
    EXPECT_EQ(Typed(), "|안");
    Press(SDLK_LSHIFT); // the window tells of all keys first
    Press(SDLK_SPACE);
    Type(" ");
    Compose("");
    Type("안");
    Compose("쓰");
    Compose("");
    Type("쓰");
    Compose("ㄴ");
    EXPECT_EQ(Typed(), "안쓰 |ㄴ");
}

TEST_F(WindowInputs, LeaveASyllableInTheFieldWhereItWasTyped) {
    Compose("녕");
    EXPECT_EQ(Typed(), "|녕");
    input.ShowKeyboard(false);
    EXPECT_EQ(Typed(), "|");
    input.ShowKeyboard(true);
    Compose("");
    Type("녕"); // only now
    EXPECT_EQ(Typed(), "|");
    Compose("녕");
    Compose("");
    Type("녕");
    EXPECT_EQ(Typed(), "녕|");
}

TEST_F(WindowInputs, KeepASyllableWhereTheWindowIsLeft) {
    Compose("녕");
    EXPECT_EQ(Typed(), "|녕");
    LeaveTheWindow();
    Compose(""); // all that fcitx says
    EXPECT_EQ(Typed(), "녕|");
    Type("녕"); // from ibus, too
    EXPECT_EQ(Typed(), "|");
}

} // namespace engine
