// Work for the end of this frame, after everything else has been updated: taking away an actor
// that others may still look at until then.
#pragma once

#include "engine/core/Engine.h"
#include "foundation/Names.h"

#include <functional>

namespace inn {

struct DelayedTaskManager {
    static void AddTask(std::function<void()> task) { Engine::Current().Queue(std::move(task)); }
};

} // namespace inn
