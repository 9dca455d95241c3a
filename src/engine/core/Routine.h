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
// belongs to its host: marking the host for destruction, or deactivating its object or a parent,
// ends it for good, innermost frame first, while the host is still in memory. What it throws
// reaches the routine that waits for it, or else the log.
//
// Its parameters are values; the compiler refuses references, which would dangle by then. A lambda
// with captures is handed over uncalled, so that they live as long as it runs:
//
//     Start([this, id]() -> Routine { co_await Seconds(1); Show(id); });
#pragma once

#include "engine/core/RoutineFrame.h"

#include <functional>
#include <memory>
#include <type_traits>
#include <utility>

namespace engine {

class FrameTime;
struct RunningRoutine;

class [[nodiscard]] Routine {
public:
    Routine() = default;
    explicit Routine(RoutineFrame& frame) : frame(&frame) {}
    template <class Lambda>
        requires(!std::is_same_v<Lambda, Routine> && std::is_invocable_r_v<Routine, Lambda&>)
    Routine(Lambda work) : Routine(Keep(std::move(work))) {}
    Routine(Routine&& other) noexcept : frame(std::exchange(other.frame, nullptr)) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(frame, other.frame);
        return *this;
    }
    ~Routine() {
        if (frame)
            frame->Place.destroy();
    }

private:
    friend class Routines;
    friend class RoutinePart;
    template <class Lambda> static Routine Keep(Lambda work);

    RoutineFrame* frame = nullptr;
};

// Holds nothing alive: a handle may be kept as long as one likes. Waiting for it waits for the
// routine's end, whatever ends it.
class RoutineHandle {
public:
    RoutineHandle() = default;
    bool IsRunning() const;
    // Also from inside the routine itself: it still runs up to its next wait, and never goes on.
    void Stop();

private:
    friend class Routines;
    friend class RoutineEnd;
    explicit RoutineHandle(std::weak_ptr<RunningRoutine> routine) : routine(std::move(routine)) {}

    std::weak_ptr<RunningRoutine> routine;
};

// What a routine waits for: a small object in its own frame. A new kind says when it is over.
class Wait {
public:
    enum class Kind { Frames, EndOfFrame, Routine };

    explicit Wait(Kind kind = Kind::Frames) : kind(kind) {}
    virtual ~Wait() = default;

    // True where there is nothing to wait for: the routine then goes on at once.
    virtual bool Begin(const FrameTime&) { return false; }
    // Asked once a frame, from the next frame on.
    virtual bool IsOver(const FrameTime& time) = 0;

    bool await_ready() const noexcept { return false; }
    template <class Frame> bool await_suspend(std::coroutine_handle<Frame> place) {
        return BeginIn(place.promise(), place);
    }
    void await_resume() const {
        if (error)
            std::rethrow_exception(error);
    }

protected:
    std::exception_ptr error; // reaches the routine as it goes on

private:
    friend class Routines;
    bool BeginIn(RoutineFrame& frame, std::coroutine_handle<> place);

    Kind kind;
};

class NextFrame : public Wait {
public:
    bool IsOver(const FrameTime&) override { return true; }
};

class EndOfFrame : public Wait {
public:
    EndOfFrame() : Wait(Kind::EndOfFrame) {}
    bool IsOver(const FrameTime&) override { return true; }
};

class Seconds : public Wait {
public:
    explicit Seconds(double seconds) : due(seconds) {}
    bool Begin(const FrameTime& time) override;
    bool IsOver(const FrameTime& time) override;

private:
    double due;
};

class RealSeconds : public Wait {
public:
    explicit RealSeconds(double seconds) : due(seconds) {}
    bool Begin(const FrameTime& time) override;
    bool IsOver(const FrameTime& time) override;

private:
    double due;
};

class Until : public Wait {
public:
    explicit Until(std::function<bool()> condition) : condition(std::move(condition)) {}
    bool Begin(const FrameTime&) override { return condition(); }
    bool IsOver(const FrameTime&) override { return condition(); }

private:
    std::function<bool()> condition;
};

class RoutineEnd : public Wait {
public:
    explicit RoutineEnd(const RoutineHandle& handle) : Wait(Kind::Routine), awaited(handle.routine.lock()) {}
    bool Begin(const FrameTime& time) override;
    bool IsOver(const FrameTime& time) override;

private:
    std::shared_ptr<RunningRoutine> awaited;
};

inline RoutineEnd operator co_await(const RoutineHandle& handle) { return RoutineEnd(handle); }

// A routine as a part of the one that waits for it: it costs no frame of its own.
class RoutinePart {
public:
    explicit RoutinePart(Routine&& routine) : routine(std::move(routine)) {}

    bool await_ready() const noexcept { return !routine.frame; }
    template <class Frame> std::coroutine_handle<> await_suspend(std::coroutine_handle<Frame> outer) {
        return BeginIn(outer.promise(), outer);
    }
    void await_resume() const {
        if (routine.frame && routine.frame->Error)
            std::rethrow_exception(routine.frame->Error);
    }

private:
    std::coroutine_handle<> BeginIn(RoutineFrame& outer, std::coroutine_handle<> place);

    Routine routine;
};

inline RoutinePart operator co_await(Routine&& routine) { return RoutinePart(std::move(routine)); }

} // namespace engine

#include "engine/core/RoutinePromise.h"
