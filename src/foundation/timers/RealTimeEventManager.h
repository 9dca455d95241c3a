// Calls back at moments of real time on the server's clock: refills, resets, ends of work.
//
// A feature registers an event that happens once, or again and again, and keeps its index to take
// it back. Nothing fires before start-up calls ProcessEvents. Events are looked after ten times a
// second, on the main thread, whatever the game's time scale. All of them go with the manager.
#pragma once

#include "engine/core/Component.h"
#include "foundation/time/UTCDateTime.h"

#include <cstdint>
#include <deque>
#include <functional>
#include <map>
#include <optional>

namespace inn {

using RealTimeEventCallback = std::function<void()>;

class RealTimeEventManager : public Component {
public:
    // Forgets all events; the next one has the index 1.
    void Init();

    // A moment that has passed fires at once, one more than 15 days away not before the game is
    // started again.
    std::int64_t RegisterInstantEvent(UTCDateTime startTime, RealTimeEventCallback eventHandler);
    // First at the start, or at once where that has passed, then at that pace; what it misses while the game
    // stands still is left out. The period must be above zero.
    std::int64_t RegisterPermanentEvent(UTCDateTime startTime, TimeSpan timePeriod,
                                        RealTimeEventCallback eventHandler);
    // One that is due but has not been called yet is still called, unless it is removed as well.
    void DeregisterEvent(std::int64_t eventIndex, bool removeAlreadyFired);
    // Until one period after its start, whether that has passed or not; zero for an unknown index.
    TimeSpan GetRemainTime(std::int64_t eventIndex) const;

    void ProcessEvents();

private:
    struct RealTimeEvent {
        UTCDateTime StartTime;
        std::optional<TimeSpan> TimePeriod; // none: it fires once
        RealTimeEventCallback EventHandler;
        std::optional<double> Due = {}; // in real seconds; none while it is not armed
    };
    struct FiredEvent {
        std::int64_t Index;
        RealTimeEventCallback EventHandler;
    };

    std::int64_t RegisterEvent(RealTimeEvent event);
    void Arm(RealTimeEvent& event);
    void QueueDueEvents();
    void FireEvents();
    Routine FireAgainAndAgain();

    bool timerBeginToWork = false;
    std::map<std::int64_t, RealTimeEvent> events;
    std::int64_t nextIndex = 1;
    std::deque<FiredEvent> readyToFireEvents;
};

} // namespace inn
