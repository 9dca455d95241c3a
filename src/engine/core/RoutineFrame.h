// One call of a coroutine: the outermost of a routine, or a part that another one waits for.
// Only Routine.h and the scheduler use it.
#pragma once

#include <coroutine>
#include <exception>

namespace engine {

struct RunningRoutine;

struct RoutineFrame {
    const char* Name = "";
    std::coroutine_handle<> Place;                         // the frame itself
    std::coroutine_handle<> Outer = std::noop_coroutine(); // goes on when this one has ended
    RunningRoutine* Whole = nullptr;                       // known once it runs
    std::exception_ptr Error;

    struct BackToOuter {
        bool await_ready() const noexcept { return false; }
        template <class Frame>
        std::coroutine_handle<> await_suspend(std::coroutine_handle<Frame> ended) noexcept {
            return ended.promise().AfterEnd();
        }
        void await_resume() const noexcept {}
    };

    std::suspend_always initial_suspend() const noexcept { return {}; }
    BackToOuter final_suspend() const noexcept { return {}; }
    void return_void() const noexcept {}
    void unhandled_exception() noexcept { Error = std::current_exception(); }

private:
    // The frame that waits for this one, unless the routine was stopped meanwhile.
    std::coroutine_handle<> AfterEnd() noexcept;
};

} // namespace engine
