/*
 * Shows experience on a gauge and plays a gain level by level. GainExp books the gain in the
 * account at once, then hands the list of level maxima to Gaining, which fills the gauge for each
 * and calls OnLevelReached whenever one is used up. Init comes first: it draws the state before
 * the gain and notes where the marker rests.
 */
#include "ui/controls/UiPlayerExpResult.h"

#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiExpResult, Component, ExpGauge, LevelUpMarker, expLabel);
BINDABLE(UiPlayerExpResult, UiExpResult, Level);

static float Share(std::int64_t exp, std::int64_t max) {
    // A gain that overshoots the level fills the gauge just to its end: 250 of 100 gives 1, while
    // 50 of 200 gives 0.25.
    return exp >= max ? 1 : static_cast<float>(exp) / static_cast<float>(max);
}

void UiPlayerExpResult::Init() {
    const AccountData& account = Player().AccountData;
    SetLevel(account.AccountLevel);
    SetExp(account.AccountLevel, account.AccountExp);
    ResetMarker();
    ExpGained = IsLevelUp = false;
}

void UiPlayerExpResult::SetLevel(int lv) { Level->Text = Format(ConstString.UI_LevelFormat, lv); }

void UiPlayerExpResult::SetExp(int lv, std::int64_t exp) {
    ShowExp(exp, lv >= Specs().PlayerLevelSpec->MaxLevel() ? 0 : AccountProcedure::GetMaxExp(lv));
}

Routine UiPlayerExpResult::GainExp(int gainedExp) {
    AccountData& account = Player().AccountData;
    // Level and experience are read before AddPlayerExp changes them, as the show starts from the
    // old state.
    const int curLv = account.AccountLevel;
    const std::int64_t curExp = account.AccountExp + gainedExp;
    ShowGain(gainedExp);
    auto maxExpList = account.AddPlayerExp(gainedExp);
    ExpGained = true;
    IsLevelUp = account.AccountLevel > curLv;
    return Gaining(curLv, curExp, std::move(maxExpList));
}

void UiExpResult::ResetMarker() {
    LevelUpMarker->Alpha = 0;
    // ShowLevelUp starts from this place each time; without it the marker would climb 20 higher
    // with every level.
    levelUpMarkerOriPos = LevelUpMarker->Owner().LocalPosition();
}

void UiExpResult::ShowExp(std::int64_t exp, std::int64_t max) {
    if (expLabel)
        expLabel->Text.clear();
    ExpGauge->Value = max == 0 ? 0 : Share(exp, max);
}

void UiExpResult::ShowGain(int gainedExp) {
    if (expLabel)
        expLabel->Text = Format("+{0:n0}", gainedExp);
}

Routine UiExpResult::Gaining(int curLv, std::int64_t curExp, std::vector<std::int64_t> maxExpList) {
    constexpr float expGaugeFillingDuration = 0.6f;
    for (const std::int64_t max : maxExpList) {
        Tween filling = TweenTo(ExpGauge, &ProgressBar::Value, Share(curExp, max), expGaugeFillingDuration);
        co_await Seconds(expGaugeFillingDuration);
        // Ends the tween before the gauge goes back to 0 for the next level.
        filling.Complete();
        // With 250 and the maxima 100 and 200, the first round fills the gauge and leaves 150; the
        // second stops at 0.75 and leaves -50, which ends the loop. Exactly 0 left still counts as
        // a level reached.
        curExp -= max;
        if (curExp < 0)
            break;
        OnLevelReached(++curLv);
        ExpGauge->Value = 0;
        ShowLevelUp();
    }
}

void UiExpResult::ShowLevelUp() {
    constexpr float lvUpShowingDuration = 0.5f;
    Object& marker = LevelUpMarker->Owner();
    marker.SetLocalPosition(levelUpMarkerOriPos);
    MoveLocalTo(marker, levelUpMarkerOriPos + Vec3{0, 20, 0}, lvUpShowingDuration).Ease(Easing::ExpoIn);
    FadeTo(LevelUpMarker, 1, lvUpShowingDuration).Ease(Easing::ExpoOut).Then(Bind(this, [this] {
        LevelUpMarker->Alpha = 0;
    }));
}

} // namespace inn
