// Hands work from any thread to the main thread, where one piece a frame is done, in order.
#pragma once

#include "foundation/Names.h"

#include <functional>

namespace inn {

struct DoOnMainThread {
    static void ExecuteOnMainThread(std::function<void()> action);
    // Called by the application object once a frame.
    static void UpdateMainThread();
};

} // namespace inn
