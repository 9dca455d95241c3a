/*
 * Fills a fixed row of icons from the heroes added before, and runs one gauge routine for each
 * hero that has a list of levels to fill. All the data is matched by slot, so the lists passed in
 * must follow the order in which the heroes were added.
 */
#include "dungeons/results/ClearHeroList.h"

#include "app/account/PlayerData.h"
#include "dungeons/results/UiHeroExpResult.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "social/mail/MailBox.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiWinPopUpScenarioDungeonClearHeroList, Component, IconHolders, BlockedHeroIcons, EXPGauge);

void UiWinPopUpScenarioDungeonClearHeroList::UpdateHeroIcons(
    int gainedExp, const std::vector<std::int64_t>& oldExps,
    const std::vector<std::vector<std::int64_t>>& maxExpsForLevelUp) {
    // Gauges still running from an earlier call would write to the same Fill as the new ones.
    StopRoutines();
    for (std::size_t slot = 0; slot < IconCountInRow; ++slot) {
        StandardIconHandler& icon = *IconHolders->Icons().at(slot);
        const bool isEmpty = slot >= heroDataList.size();
        isEmpty ? icon.ClearAndShowBaseBackgroundImage() : icon.UpdateFrom(heroDataList[slot]);
        BlockedHeroIcons.at(slot)->Visible = isEmpty;
        EXPGauge.at(slot)->Fill = 0;
        // Each hero needs an entry in maxExpsForLevelUp, or at() throws; an empty entry leaves the
        // gauge at 0 and starts nothing.
        if (!isEmpty && !maxExpsForLevelUp.at(slot).empty())
            Start(BeginEXPGaugeAnimation(slot, oldExps.at(slot), gainedExp, maxExpsForLevelUp[slot]));
    }
}

// The list is taken by value because the coroutine goes on after the caller's own list may be
// gone.
Routine UiWinPopUpScenarioDungeonClearHeroList::BeginEXPGaugeAnimation(
    std::size_t slot, std::int64_t oldExp, int gainedExp, std::vector<std::int64_t> maxExpsForLevelUp) {
    constexpr float secondsForALevel = 0.5f;
    HeroStandardIconControl& icon = *IconHolders->Icons()[slot]->HeroIconControl;
    const Ref<Sprite> gauge = EXPGauge[slot];
    std::int64_t sum = oldExp + gainedExp;
    // Each pass fills one level. With 80 old, 150 gained and needs of 100 and 200, the sum is 230:
    // the gauge runs from 0.8 to 1 in 0.5 s, then 130 remain and it runs from 0 to 0.65 in 0.325
    // s. The marker appears from the second pass on.
    for (bool isNewLevel = false; const std::int64_t max : maxExpsForLevelUp) {
        if (std::exchange(isNewLevel, true))
            icon.SetLevelUpMarker(true);
        const float share = std::min(static_cast<float>(sum) / static_cast<float>(max), 1.f);
        gauge->Fill = static_cast<float>(std::exchange(oldExp, 0)) / static_cast<float>(max);
        const Tween filling = TweenTo(gauge, &Sprite::Fill, share, secondsForALevel * share);
        co_await Until([filling] { return !filling.IsAlive(); });
        sum = std::max<std::int64_t>(sum - max, 0);
    }
    icon.AddExp(gainedExp);
    if (const HeroData& hero = *heroDataList[slot]; hero.IsBeyondMaxLevel()) {
        UiHeroExpResult::AnnounceMaxLevel(hero);
        Player().MailBox->UpdateNow();
    }
}

} // namespace inn
