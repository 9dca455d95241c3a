// Times one stretch of code after another and writes a summary to the engine's log. For
// developers, on one thread.
#pragma once

#include "foundation/Names.h"

namespace inn {

// --- Not used by the game yet

struct TimerTool {
    static void Start();
    // Throws where nothing was started since the last one.
    static void Stop();
    static void Reset();
    // Every time, their sum and the three longest.
    static void PrintResult();
};

} // namespace inn
