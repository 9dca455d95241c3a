// The top bar's stamina: how much there is, and when the next point comes. It counts down by itself and
// shows the point at once; the server has the last word.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "foundation/Names.h"

#include <cstdint>
#include <string>

namespace inn {

class StaminaCounter : public Component {
public:
    Ref<Label> StaminaCounterLabel;
    Ref<Label> StaminaRemainTimeLabel; // empty where nothing comes by itself

    // Once the account is there.
    void Initailize();
    // Takes the account's values. A tick of the clock counts the second that passes.
    void UpdateStamina(bool timeEvent);

    void OnPause(bool paused) override;
    void OnDestroy() override { StopCounting(); }

private:
    void StartCounting();
    void StopCounting();
    void ReadStamina();
    void ShowStamina(bool timeEvent);
    void ShowRemainTime();
    std::string CounterText() const;

    std::int64_t staminaEventIndex = 0; // none while it doesn't count
    int stamina = 0;
    int maxStamina = 0;
    int remainSeconds = 0;
};

} // namespace inn
