#include "engine/core/Routines.h"

#include "engine/core/Component.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"

#include <string>

namespace engine {

bool RoutineSignature::IsLambda() const {
    const std::string_view text = Text;
    return text.find("(anonymous class)::operator()") != text.npos || text.find("<lambda") != text.npos;
}

// One started routine with all its parts.
struct RunningRoutine {
    Routines& Owner;
    const FrameTime& Time;
    const Component* Host;
    std::string Name;
    Routine Outermost;             // its frame holds those of its parts
    std::coroutine_handle<> Place; // where it goes on
    Wait* WaitsFor = nullptr;      // none while it runs
    std::int64_t WaitsSince = 0;   // the frame
    bool IsAwaited = false;
    bool IsStopped = false;
    bool HasEnded = false;
    std::exception_ptr Error; // until somebody hears of it

    ~RunningRoutine() {
        if (Error)
            Guarded(Name, [this] { std::rethrow_exception(Error); });
    }
};

// While any work goes on, the list of routines only grows. An ended one leaves after that: whoever
// started it may still wait for it, and take over its error.
class Routines::Work {
public:
    explicit Work(Routines& routines) : routines(routines) { ++routines.workDepth; }
    ~Work() {
        if (--routines.workDepth > 0 || !std::exchange(routines.hasEnded, false))
            return;
        std::vector<Running> ended; // reports what nobody heard of once the list is whole again
        std::erase_if(routines.all, [&](const Running& routine) {
            if (routine->HasEnded)
                ended.push_back(routine);
            return routine->HasEnded;
        });
    }

private:
    Routines& routines;
};

// --- The scheduler

Routines::~Routines() {
    const Work work(*this);
    for (std::size_t i = all.size(); i-- > 0;)
        Stop(Running(all[i]));
}

RoutineHandle Routines::Start(Component& host, Routine routine) {
    if (!routine.frame)
        return {};
    const Object& owner = host.Owner();
    if (!owner.IsActive() || owner.IsMarkedForDestruction()) {
        Report(Severity::Warning,
               std::string(routine.frame->Name) + " was not started: \"" + owner.Name() + "\" is inactive");
        return {};
    }
    RoutineFrame& frame = *routine.frame;
    const auto running =
        std::make_shared<RunningRoutine>(*this, time, &host, frame.Name, std::move(routine), frame.Place);
    frame.Whole = running.get();
    all.push_back(running);
    ++countByHost[&host];
    Resume(running);
    return RoutineHandle(running);
}

void Routines::EndOf(const Component& host) {
    if (!countByHost.contains(&host))
        return;
    const Work work(*this);
    for (std::size_t i = all.size(); i-- > 0;)
        if (all[i]->Host == &host)
            Stop(Running(all[i]));
}

void Routines::Step() {
    const Work work(*this);
    ResumeWaitersOfEnded();
    for (std::size_t i = 0; i < all.size(); ++i)
        if (IsDue(*all[i]))
            Resume(Running(all[i]));
}

void Routines::StepEndOfFrame() {
    const Work work(*this);
    ResumeWaitersOfEnded();
    std::vector<Running> due; // without those that wait for it again meanwhile
    for (const Running& routine : all)
        if (routine->WaitsFor && routine->WaitsFor->kind == Wait::Kind::EndOfFrame)
            due.push_back(routine);
    for (const Running& routine : due)
        if (routine->WaitsFor)
            Resume(routine);
}

bool Routines::IsDue(const RunningRoutine& routine) const {
    Wait* const wait = routine.WaitsFor;
    if (!wait || wait->kind != Wait::Kind::Frames || routine.WaitsSince == time.Frame())
        return false;
    try {
        return wait->IsOver(time);
    } catch (...) {
        wait->error = std::current_exception();
        return true;
    }
}

// Ends the wait of a routine in one of the two passes. Who waits for its end goes on right after it.
void Routines::Resume(const Running& routine) {
    Run(routine);
    ResumeWaitersOfEnded();
}

void Routines::ResumeWaitersOfEnded() {
    while (std::exchange(hasEndedAwaited, false))
        for (std::size_t i = 0; i < all.size(); ++i) {
            Wait* const wait = all[i]->WaitsFor;
            if (wait && wait->kind == Wait::Kind::Routine && wait->IsOver(time))
                Run(Running(all[i]));
        }
}

void Routines::Run(const Running& routine) {
    const Work work(*this);
    routine->WaitsFor = nullptr;
    routine->Place.resume();
    if (routine->IsStopped || routine->Outermost.frame->Place.done())
        End(routine);
}

void Routines::Stop(const Running& routine) {
    const Work work(*this);
    routine->IsStopped = true;
    if (routine->WaitsFor) // one that runs ends after its current stretch
        End(routine);
}

void Routines::End(const Running& routine) {
    routine->HasEnded = hasEnded = true;
    routine->WaitsFor = nullptr;
    if (routine->Outermost.frame->Error)
        routine->Error = routine->Outermost.frame->Error;
    if (--countByHost[routine->Host] == 0)
        countByHost.erase(routine->Host);
    routine->Outermost = {}; // may well run code that starts or stops others
    hasEndedAwaited |= routine->IsAwaited;
}

// --- Handles and waits

bool RoutineHandle::IsRunning() const {
    const auto running = routine.lock();
    return running && !running->IsStopped && !running->HasEnded;
}

void RoutineHandle::Stop() {
    if (const auto running = routine.lock(); running && !running->HasEnded)
        running->Owner.Stop(running);
}

std::coroutine_handle<> RoutineFrame::AfterEnd() noexcept {
    if (!Whole->IsStopped)
        return Outer;
    Whole->Error = Error;
    return std::noop_coroutine();
}

std::coroutine_handle<> RoutinePart::BeginIn(RoutineFrame& outer, std::coroutine_handle<> place) {
    routine.frame->Whole = outer.Whole;
    routine.frame->Outer = place;
    return outer.Whole->IsStopped ? std::noop_coroutine() : routine.frame->Place;
}

bool Wait::BeginIn(RoutineFrame& frame, std::coroutine_handle<> place) {
    RunningRoutine& routine = *frame.Whole;
    if (!routine.IsStopped && Begin(routine.Time))
        return false;
    routine.Place = place;
    routine.WaitsFor = this;
    routine.WaitsSince = routine.Time.Frame();
    return true;
}

bool Seconds::Begin(const FrameTime& time) {
    due += time.Now() - FrameTime::Rounding;
    return false;
}

bool Seconds::IsOver(const FrameTime& time) { return time.Now() >= due; }

bool RealSeconds::Begin(const FrameTime& time) {
    due += time.RealNow() - FrameTime::Rounding;
    return false;
}

bool RealSeconds::IsOver(const FrameTime& time) { return time.RealNow() >= due; }

bool RoutineEnd::Begin(const FrameTime& time) {
    if (awaited)
        awaited->IsAwaited = true;
    return IsOver(time);
}

bool RoutineEnd::IsOver(const FrameTime&) {
    if (awaited && !awaited->HasEnded)
        return false;
    if (awaited)
        error = std::exchange(awaited->Error, nullptr);
    return true;
}

} // namespace engine
