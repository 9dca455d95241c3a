// Work that spans frames.
//
//     Routine UiWinPub::Open() {
//         co_await Seconds(0.3f);                          // scaled time; 0 still waits a frame
//         co_await RealSeconds(1);
//         co_await NextFrame();
//         co_await EndOfFrame();
//         co_await Until([this] { return loaded; });       // tested at once, then each frame
//         co_await FillRows();                             // a part of this routine
//         co_await other->Start(Fade());                   // one that runs on another host
//     }
//
// A routine is made without running. Component::Start runs it at once, up to its first wait. It
// belongs to its host: destroying the host, or deactivating its object or a parent, ends it for
// good, innermost frame first, while the host is still in memory. Its parameters are values; the
// compiler refuses references, which would dangle by then.
#pragma once

#include <coroutine>
#include <cstdint>
#include <functional>
#include <memory>

namespace engine {

class Component;

class [[nodiscard]] Routine {
public:
    struct promise_type;

    Routine(Routine&&) noexcept;
    Routine& operator=(Routine&&) noexcept;
    ~Routine();
};

// Holds nothing alive: a handle may be kept as long as one likes.
class RoutineHandle {
public:
    bool IsRunning() const;
    // Also from inside the routine itself: its current stretch finishes, it is never resumed.
    void Stop();
};

} // namespace engine
