#include "ui/texts/SeasonCountdown.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Label.h"
#include "foundation/time/TimeManager.h"
#include "ui/texts/DurationUIProcedure.h"

#include <algorithm>

namespace inn {

BINDABLE(SeasonCountdown, Component);

void SeasonCountdown::CountTo(UTCDateTime end) {
    seasonEndTime = end;
    UpdateTimer();
}

void SeasonCountdown::OnUpdate() {
    if (nextUpdate && *nextUpdate <= TimeManager::Now())
        UpdateTimer();
}

void SeasonCountdown::UpdateTimer() {
    const UTCDateTime now = TimeManager::Now();
    const TimeSpan left = seasonEndTime - now;
    Label& label = *Owner().Get<Label>();
    if (left > TimeSpan::FromHours(1)) {
        label.Text = Format(ConstString.UI_TimeLeft, DurationUIProcedure::GetTimeLeftLabel(left));
        nextUpdate = now.AddMinutes(1);
        return;
    }
    const TimeSpan shown = std::max(left + TimeSpan::FromSeconds(1), TimeSpan());
    label.Text = Format(ConstString.UI_TimeLeft, DurationUIProcedure::GetCountdownLabel(shown));
    nextUpdate = left < TimeSpan() ? std::nullopt : std::optional(now.AddSeconds(1));
}

} // namespace inn
