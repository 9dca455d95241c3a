// Calls back after seconds of game time, which follow the game's time scale: speech bubbles,
// effects and icons that remove themselves, the regular ticks of the inn.
//
// Each event runs on an object of its own below this one, "InGameTimeEvent_" and its index, and
// ends with it. Nothing fires before start-up calls ProcessEvents.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <functional>
#include <map>

namespace inn {

using InGameTimeEventCallback = std::function<void()>;

// Does nothing but keep routines: they end with its object.
class RoutineHost : public Component {};

class InGameTimeEventManager : public Component {
public:
    // Ends all events; the next one has the index 1.
    void Init();

    // A start below 0 fires at once, 0 in the next frame.
    int RegisterInstantEvent(float startTime, InGameTimeEventCallback eventHandler);
    // A period of 0 fires once a frame.
    int RegisterPermanentEvent(float startTime, float timePeriod, InGameTimeEventCallback eventHandler);
    void DeregisterEvent(int eventIndex);
    bool IsRegistered(int eventIndex) const { return events.contains(eventIndex); }

    void ProcessEvents();

private:
    struct InGameTimeEvent {
        bool IsInstant;
        float StartTime;
        float TimePeriod;
        InGameTimeEventCallback EventHandler;
        Ref<inn::RoutineHost> RoutineHost = {};
    };

    int RegisterEvent(InGameTimeEvent event);
    Routine Run(int eventIndex, InGameTimeEvent event);

    bool startTimer = false;
    std::map<int, InGameTimeEvent> events;
    int nextIndex = 1;
};

} // namespace inn
