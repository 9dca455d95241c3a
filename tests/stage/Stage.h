// A running engine for a test, on a clock that the test moves.
#pragma once

#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "tests/stage/TempFolder.h"

#include <gtest/gtest.h>

#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Stage : public testing::Test {
protected:
    // With the game's own content, or with what the test writes into Content.
    enum class Play { Game, OwnContent };
    explicit Stage(Play play = Play::Game);
    ~Stage() override;

    // Frames of 1/60 s until so many seconds have passed.
    void Advance(double seconds);
    void Frame() { engine.Frame(1.0 / 60); }

    // An object by its name, active or not. The test fails where there is none.
    Object& Find(std::string_view name) const;

    TempFolder Content;
    std::vector<std::string> Log; // what was reported, without notes
    Engine engine;
};

} // namespace engine
