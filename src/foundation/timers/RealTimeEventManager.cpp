#include "foundation/timers/RealTimeEventManager.h"

#include "engine/core/Bindable.h"
#include "engine/core/Log.h"
#include "engine/platform/DeviceClock.h"
#include "foundation/time/TimeManager.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <vector>

namespace inn {

BINDABLE(RealTimeEventManager, Component);

static constexpr double longestWait = 15 * 24 * 3600;

void RealTimeEventManager::Init() {
    events.clear();
    readyToFireEvents.clear();
    nextIndex = 1;
}

std::int64_t RealTimeEventManager::RegisterInstantEvent(UTCDateTime startTime,
                                                        RealTimeEventCallback eventHandler) {
    return RegisterEvent({startTime, {}, std::move(eventHandler)});
}

std::int64_t RealTimeEventManager::RegisterPermanentEvent(UTCDateTime startTime, TimeSpan timePeriod,
                                                          RealTimeEventCallback eventHandler) {
    if (timePeriod <= TimeSpan())
        throw std::invalid_argument("A repeated event needs a period above zero.");
    return RegisterEvent({startTime, timePeriod, std::move(eventHandler)});
}

std::int64_t RealTimeEventManager::RegisterEvent(RealTimeEvent event) {
    if (timerBeginToWork)
        Arm(event);
    events.emplace(nextIndex, std::move(event));
    return nextIndex++;
}

void RealTimeEventManager::DeregisterEvent(std::int64_t eventIndex, bool removeAlreadyFired) {
    QueueDueEvents();
    events.erase(eventIndex);
    if (removeAlreadyFired)
        std::erase_if(readyToFireEvents, [=](const FiredEvent& fired) { return fired.Index == eventIndex; });
}

TimeSpan RealTimeEventManager::GetRemainTime(std::int64_t eventIndex) const {
    const auto found = events.find(eventIndex);
    if (found == events.end())
        return {};
    return found->second.StartTime + found->second.TimePeriod.value_or(TimeSpan()) - TimeManager::Now();
}

void RealTimeEventManager::ProcessEvents() {
    timerBeginToWork = true;
    for (auto& [index, event] : events)
        Arm(event);
    Start(FireAgainAndAgain());
}

void RealTimeEventManager::Arm(RealTimeEvent& event) {
    const double wait = (event.StartTime - TimeManager::Now()).TotalSeconds();
    if (wait <= longestWait)
        event.Due = DeviceClock().RealSeconds() + std::max(wait, 0.0); // one that is late starts now
}

// Moves what is due to the queue, the earliest first.
void RealTimeEventManager::QueueDueEvents() {
    const double now = DeviceClock().RealSeconds();
    std::vector<std::pair<double, std::int64_t>> due;
    for (const auto& [index, event] : events) {
        if (event.Due && *event.Due <= now)
            due.emplace_back(*event.Due, index);
    }
    std::sort(due.begin(), due.end());
    for (const auto& [moment, index] : due) {
        RealTimeEvent& event = events.at(index);
        readyToFireEvents.push_back({index, event.EventHandler});
        if (!event.TimePeriod) {
            events.erase(index);
            continue;
        }
        // Keeps its pace, but does not make up for what it missed while the game stood still.
        const double period = event.TimePeriod->TotalSeconds();
        event.Due = moment + period * (std::floor((now - moment) / period) + 1);
    }
}

void RealTimeEventManager::FireEvents() {
    QueueDueEvents();
    // What a handler registers for now has its turn in the next round.
    for (auto count = readyToFireEvents.size(); count > 0 && !readyToFireEvents.empty(); --count) {
        const RealTimeEventCallback handler = std::move(readyToFireEvents.front().EventHandler);
        readyToFireEvents.pop_front();
        if (handler)
            Guarded("A real-time event", handler);
    }
}

Routine RealTimeEventManager::FireAgainAndAgain() {
    while (true) {
        co_await RealSeconds(0.1);
        FireEvents();
    }
}

} // namespace inn
