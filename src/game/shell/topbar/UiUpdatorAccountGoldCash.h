// The top bar's money. Each number runs to what the account has, and pulses on its way.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "foundation/Names.h"

#include <array>
#include <cstdint>

namespace inn {

class UiUpdatorAccountGoldCash : public Component {
public:
    Ref<Label> GoldCountLabel;
    Ref<Label> CashCountLabel; // gems
    Ref<Label> HonorPointLabel;
    Ref<Label> MimicCoinLabel;
    Ref<Label> GuildPointLabel;
    Ref<Label> FriendShipPointLabel;

    void OnUpdate() override;

private:
    struct Counter {
        Ref<Label> Number;
        std::int64_t Shown = 0;
        Tween Pulse;

        void Begin(const Ref<Label>& label, std::int64_t amount);
        void RunTo(std::int64_t amount);
        void Show(std::int64_t amount);
    };
    void Begin(const std::array<std::int64_t, 6>& amounts);

    std::array<Counter, 6> counters;
    bool isInitializing = true; // until all amounts are there
};

} // namespace inn
