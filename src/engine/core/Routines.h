// Every running routine of the engine, in the order in which they were started.
//
// One that ends its own host runs up to its next wait, and its frames are destroyed then: the host
// must stay in memory until the call that resumed the routine returns.
#pragma once

#include "engine/core/Routine.h"

#include <unordered_map>
#include <vector>

namespace engine {

class Component;

class Routines {
public:
    explicit Routines(const FrameTime& time) : time(time) {}
    ~Routines();
    Routines(const Routines&) = delete;
    Routines& operator=(const Routines&) = delete;

    // Runs it up to its first wait. None starts on a host that is inactive or marked for destruction.
    RoutineHandle Start(Component& host, Routine routine);
    // The host is going, or stops its routines: they end, the last started first.
    void EndOf(const Component& host);

    // Goes on with those whose wait has ended.
    void Step();
    // The same for those that wait for the end of the frame.
    void StepEndOfFrame();

    // How many go on.
    std::size_t Count() const { return all.size(); }

private:
    friend class RoutineHandle;
    using Running = std::shared_ptr<RunningRoutine>;
    class Work;

    bool IsDue(const RunningRoutine& routine) const;
    void Resume(const Running& routine);
    void ResumeWaitersOfEnded();
    void Run(const Running& routine);
    void Stop(const Running& routine);
    void End(const Running& routine);

    const FrameTime& time;
    std::vector<Running> all;                              // ended ones stay until all work is done
    std::unordered_map<const Component*, int> countByHost; // most components have none
    int workDepth = 0;
    bool hasEnded = false;        // some of `all`
    bool hasEndedAwaited = false; // one that others wait for
};

} // namespace engine
