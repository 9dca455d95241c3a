#include "app/time/TimeScaleController.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"

namespace inn {

BINDABLE(TimeScaleController, Component);

void TimeScaleController::Push(float scale, float duration) {
    timeScales.push_back({false, scale, duration});
}

void TimeScaleController::InsertExclusiveAtFirst(float scale, float duration) {
    timeScales.insert(timeScales.begin(), {true, scale, duration});
}

void TimeScaleController::RemoveFirst() {
    if (timeScales.empty())
        return;
    timeScales.erase(timeScales.begin());
    if (timeScales.empty())
        Time().SetScale(1);
}

void TimeScaleController::Clear() {
    timeScales.clear();
    Time().SetScale(1);
}

void TimeScaleController::OnUpdate() {
    if (timeScales.empty())
        return;
    const float elapsed = Time().Scale() > 0 ? Time().Delta() / Time().Scale() : 0;
    const auto aging = timeScales.front().IsExclusive ? timeScales.begin() + 1 : timeScales.end();
    for (auto request = timeScales.begin(); request != aging; ++request)
        request->SecondsLeft -= elapsed;
    std::erase_if(timeScales,
                  [](const TimeScaleData& request) { return request.SecondsLeft <= FrameTime::Rounding; });
    Time().SetScale(timeScales.empty() ? 1 : timeScales.front().Scale);
}

} // namespace inn
