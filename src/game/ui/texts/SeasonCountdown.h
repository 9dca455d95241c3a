// Counts down to the end of a season, on the label that it stands beside: "2d 5h left", and in the last hour
// "00:12:34 left". It stays at zero once the season is over.
//
//     {"Name": "RemainTimeLabel", "Label": {"Style": "Text"}, "SeasonCountdown": {}}
//
//     RemainTimeLabel->CountTo(status.SeasonEndTime);
#pragma once

#include "engine/core/Component.h"
#include "foundation/time/UTCDateTime.h"

#include <optional>

namespace inn {

class SeasonCountdown : public Component {
public:
    void CountTo(UTCDateTime end);
    void OnUpdate() override;

private:
    void UpdateTimer();

    UTCDateTime seasonEndTime;
    std::optional<UTCDateTime> nextUpdate; // none while it stands still
};

} // namespace inn
