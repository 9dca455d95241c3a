// A running engine for a test, on a clock that the test moves.
#pragma once

#include "engine/core/Engine.h"
#include "engine/core/Time.h"

#include <gtest/gtest.h>

namespace engine {

class Stage : public testing::Test {
protected:
    Stage();

    // Frames of 1/60 s until so many seconds have passed.
    void Advance(double seconds);
    void Frame() { engine.Frame(1.0 / 60); }

    Engine engine;
};

} // namespace engine
