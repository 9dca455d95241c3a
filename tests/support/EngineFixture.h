// A running engine for a test, with everything that a person or a machine would add to it: time
// passes when the test says so, random numbers are what it lines up, and fingers touch what it names.
//
//     class Inn : public EngineFixture {};
//     TEST_F(Inn, ClosesItsWindow) {
//         Instantiate("UI2/UiWinPub");
//         Tap("CloseButton");
//         Advance(0.5);
//         EXPECT_FALSE(Has("UiWinPub(Clone)"));
//     }
//
// What the engine reports as wrong fails the test, unless it asks for it with TakeReports.
#pragma once

#include "engine/core/Component.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "engine/platform/Headless.h"
#include "engine/platform/ManualClock.h"
#include "tests/support/ScriptedRandom.h"
#include "tests/support/TempFolder.h"

#include <gtest/gtest.h>

#include <initializer_list>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class EngineFixture : public testing::Test {
public:
    // Called before a test and before each of its frames, so that no result depends on how fast a thread is.
    static inline void (*AwaitOtherThreads)() = [] {};

protected:
    // With the game's own content, or with what the test writes into Content.
    enum class Play { Game, OwnContent };
    explicit EngineFixture(Play play = Play::Game, const HeadlessSettings& device = {.Language = "en"});
    ~EngineFixture() override;

    // --- Time: everything moves together, the device's clock and its timers too.
    void Frame(); // 1/60 s
    void Advance(double seconds);
    ManualClock& Clock();

    // --- Objects, by name or as "Row/Icon", an Icon somewhere below a Row. Active or not, the first
    // in order of the tree. One that is not there fails the test.
    Object& Find(std::string_view name) const;
    template <class T> T& Find(std::string_view name) const;
    std::vector<Ref<Object>> FindAll(std::string_view name) const;
    bool Has(std::string_view name) const;

    // --- Fingers and keys. Each of these takes a frame, a tap takes two. A press that would be the second of
    // a double click, on something new, waits until it is not.
    // The first of that name that a finger can reach: a widget with a touch box, or something in the
    // world with a collider. Where something lies over it, the test fails and says what.
    void Tap(const char* name);
    void Press(const char* name, int finger = 0);
    bool IsInReach(std::string_view name) const;
    // Places in units of the interface, from the middle of the screen.
    void Tap(Vec2 place);
    void Press(Vec2 place, int finger = 0);
    void Drag(Vec2 movement, int finger = 0);
    void Release(int finger = 0);
    void Type(std::initializer_list<Key> keys, std::string_view text = "");
    void TurnWheel(float notches); // where the last finger was

    // The errors and exceptions reported since the last call.
    std::vector<std::string> TakeReports() { return std::exchange(reports, {}); }

private:
    HeadlessInput& Hand();
    void Put(int finger, Vec2 pixels);

    std::vector<std::string> reports;
    std::map<int, Vec2> fingers; // in pixels

protected:
    TempFolder Content;
    Engine engine;
    // What comes next from the game's shared generator and from the engine's.
    ScriptedShared& Draws;
    ScriptedLoose& Looks;
};

template <class T> T& EngineFixture::Find(std::string_view name) const { return *Find(name).Get<T>(); }

} // namespace engine
