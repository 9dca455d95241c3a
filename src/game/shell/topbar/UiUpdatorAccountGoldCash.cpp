/*
 * Shows six account amounts as numbers that run towards their real values, frame by frame.
 * OnUpdate gathers the amounts anew each time and gives each to its Counter, which holds the value
 * on display and a looping pulse. The first complete set of amounts is shown at once instead of
 * being run up from zero.
 */
#include "shell/topbar/UiUpdatorAccountGoldCash.h"

#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "shell/topbar/MainTopPanel.h"

#include <cstdlib>

namespace inn {

BINDABLE(UiUpdatorAccountGoldCash, Component, GoldCountLabel, CashCountLabel, HonorPointLabel, MimicCoinLabel,
         GuildPointLabel, FriendShipPointLabel);

namespace {

// Each digit takes a few frames, so that millions arrive as soon as tens do.
std::int64_t StepOver(std::int64_t distance) {
    // The step never exceeds the distance, so a number cannot overshoot. From 1234 the steps are
    // 1000, 100, 100, 10, 10, 10 and then four times 1. The largest step is 1,000,000.
    if (distance <= 10)
        return distance > 5 ? 5 : 1;
    std::int64_t step = 10;
    while (step < 1'000'000 && distance > step * 10)
        step *= 10;
    return step;
}

} // namespace

void UiUpdatorAccountGoldCash::OnUpdate() {
    const AccountData& account = Player().AccountData;
    // isInitializing stays true while this returns, so Begin still runs on the first frame that
    // has the friend data.
    if (!account.FriendSyncronizer.FriendSystemData)
        return;
    const std::array<std::int64_t, 6> amounts{account.GoldCount,
                                              account.GemCount,
                                              account.Mileage,
                                              account.InfiniteCoinAmount,
                                              MainTopPanel::Instance->RealGuildPoint,
                                              account.FriendshipPoint()};
    if (std::exchange(isInitializing, false))
        Begin(amounts);
    for (std::size_t i = 0; i < counters.size(); ++i)
        counters[i].RunTo(amounts[i]);
}

void UiUpdatorAccountGoldCash::Begin(const std::array<std::int64_t, 6>& amounts) {
    // The labels must stand in the same order as the amounts in OnUpdate, since they are matched
    // by index alone.
    const std::array labels{GoldCountLabel, CashCountLabel,  HonorPointLabel,
                            MimicCoinLabel, GuildPointLabel, FriendShipPointLabel};
    for (std::size_t i = 0; i < counters.size(); ++i)
        counters[i].Begin(labels[i], amounts[i]);
}

void UiUpdatorAccountGoldCash::Counter::Begin(const Ref<Label>& label, std::int64_t amount) {
    Number = label;
    Pulse = Sequence()
                .Add(ScaleTo(label->Owner(), {1.1f, 1.1f, 1}, 0.15f))
                .Add(ScaleTo(label->Owner(), {1, 1, 1}, 0.15f))
                .Loop(-1);
    Pulse.Pause();
    Show(amount);
}

void UiUpdatorAccountGoldCash::Counter::RunTo(std::int64_t amount) {
    if (Shown == amount) {
        // The pulse loops without end, so it has to be stopped here once the amount is reached.
        if (!Pulse.IsPaused())
            Pulse.Rewind();
        return;
    }
    if (Pulse.IsPaused())
        Pulse.Restart();
    const std::int64_t distance = amount - Shown;
    const std::int64_t step = StepOver(std::abs(distance));
    Show(Shown + (distance > 0 ? step : -step));
}

void UiUpdatorAccountGoldCash::Counter::Show(std::int64_t amount) {
    Shown = amount;
    Number->Text = Format("{0:#,##0}", amount);
}

} // namespace inn
