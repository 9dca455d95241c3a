#include "foundation/timers/InGameTimeEventManager.h"

#include "engine/core/Bindable.h"
#include "engine/core/Log.h"

#include <string>

namespace inn {

BINDABLE(RoutineHost, Component);
BINDABLE(InGameTimeEventManager, Component);

void InGameTimeEventManager::Init() {
    while (!events.empty())
        DeregisterEvent(events.begin()->first);
    nextIndex = 1;
}

int InGameTimeEventManager::RegisterInstantEvent(float startTime, InGameTimeEventCallback eventHandler) {
    return RegisterEvent({true, startTime, 0, std::move(eventHandler)});
}

int InGameTimeEventManager::RegisterPermanentEvent(float startTime, float timePeriod,
                                                   InGameTimeEventCallback eventHandler) {
    return RegisterEvent({false, startTime, timePeriod, std::move(eventHandler)});
}

int InGameTimeEventManager::RegisterEvent(InGameTimeEvent event) {
    const int index = nextIndex++;
    event.RoutineHost = Object::Make("InGameTimeEvent_" + std::to_string(index), Owner()).Add<RoutineHost>();
    events[index] = event;
    if (startTimer)
        event.RoutineHost->Start(Run(index, event));
    return index;
}

void InGameTimeEventManager::DeregisterEvent(int eventIndex) {
    const auto event = events.extract(eventIndex);
    if (event && event.mapped().RoutineHost)
        event.mapped().RoutineHost->Owner().Destroy();
}

void InGameTimeEventManager::ProcessEvents() {
    startTimer = true;
    const auto registered = events; // an event may fire at once and change them
    for (const auto& [index, event] : registered) {
        if (IsRegistered(index))
            event.RoutineHost->Start(Run(index, event));
    }
}

Routine InGameTimeEventManager::Run(int eventIndex, InGameTimeEvent event) {
    if (event.StartTime >= 0)
        co_await Seconds(event.StartTime);
    while (true) {
        Guarded("A game-time event", event.EventHandler);
        if (event.IsInstant)
            DeregisterEvent(eventIndex);
        if (!IsRegistered(eventIndex))
            co_return;
        co_await Seconds(event.TimePeriod);
    }
}

} // namespace inn
