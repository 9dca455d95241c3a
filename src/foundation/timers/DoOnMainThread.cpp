#include "foundation/timers/DoOnMainThread.h"

#include <deque>
#include <mutex>

namespace inn {

static std::mutex lock;
static std::deque<std::function<void()>> actions;

void DoOnMainThread::ExecuteOnMainThread(std::function<void()> action) {
    std::lock_guard guard(lock);
    actions.push_back(std::move(action));
}

void DoOnMainThread::UpdateMainThread() {
    std::function<void()> action;
    {
        std::lock_guard guard(lock);
        if (actions.empty())
            return;
        action = std::move(actions.front());
        actions.pop_front();
    }
    action();
}

} // namespace inn
