// Who decides how fast the game runs: features ask for a speed for some seconds of real time, and the
// first in the list gets it. When the list is empty the game runs at its normal speed.
//
//     timeScaler->InsertExclusiveAtFirst(0, TimeScaleController::Endless); // stands still
//     timeScaler->RemoveFirst();
//
// While the game stands still no request ages.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <limits>
#include <vector>

namespace inn {

class TimeScaleController : public Component {
public:
    static constexpr float Endless = std::numeric_limits<float>::infinity();

    // After all others, but its time begins now.
    void Push(float scale, float duration);
    // Before all others, whose time stands still meanwhile.
    void InsertExclusiveAtFirst(float scale, float duration);
    void RemoveFirst();
    void Clear();

    void OnUpdate() override;
    void OnDestroy() override { Clear(); } // a restart may come while the game stands still

private:
    struct TimeScaleData {
        bool IsExclusive;
        float Scale;
        float SecondsLeft; // of real time
    };
    std::vector<TimeScaleData> timeScales;
};

} // namespace inn
