#include "battle/kick/FingerKickGauge.h"

#include "battle/BattleScreen.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"

namespace inn {

BINDABLE(FingerKickGaugeControl, Component, ProgressBar, WarningColorSprite);
BINDABLE(FingerKickGaugeGenerator, Component);

namespace {

constexpr float gaugeIncreaseInterval = 1;
constexpr float showingTimeInSec = 1, hideAnimationDurationInSec = 0.5f;
constexpr float scaleUpRatio = 1.02f, flashInSec = 0.1f;

} // namespace

void FingerKickGaugeControl::Init() {
    StopTweens();
    SetCharges(max);
    elapsedTime = 0;
    ProgressBar->Owner().SetActive(true);
    ProgressBar->Alpha = 0;
}

void FingerKickGaugeControl::Hide() { ProgressBar->Owner().SetActive(false); }

void FingerKickGaugeControl::UpdateGauge(float deltaTime) {
    if (cur == max || (elapsedTime += deltaTime) < gaugeIncreaseInterval)
        return;
    elapsedTime = 0;
    SetCharges(cur + 1);
}

bool FingerKickGaugeControl::CanUse() {
    if (cur > 0)
        return true;
    Show();
    warningEmptyTweener = FadeTo(WarningColorSprite, 1, flashInSec).Loop(2, TweenLoop::BackAndForth);
    return false;
}

void FingerKickGaugeControl::Use() {
    if (cur > 0)
        SetCharges(cur - 1);
    Show();
}

void FingerKickGaugeControl::SetCharges(int charges) {
    cur = charges;
    ProgressBar->Value = static_cast<float>(cur) / max;
}

void FingerKickGaugeControl::Show() {
    StopTweens();
    ProgressBar->Alpha = 1;
    scaleTweener =
        ScaleTo(ProgressBar->Owner(), Vec3(scaleUpRatio), flashInSec).Loop(2, TweenLoop::BackAndForth);
    hideTweener = FadeTo(ProgressBar, 0, hideAnimationDurationInSec).Delay(showingTimeInSec);
}

void FingerKickGaugeControl::StopTweens() {
    for (Tween* const tween : {&hideTweener, &scaleTweener, &warningEmptyTweener})
        tween->Kill();
    ProgressBar->Owner().SetLocalScale(Vec3(1));
    WarningColorSprite->Alpha = 0;
}

void FingerKickGaugeGenerator::Generate() {
    if (!Owner().Children().empty())
        return;
    const auto gauge = Instantiate<FingerKickGaugeControl>("UI2/FingerKickGauge/FingerKickGauge", Owner());
    for (Ref<Object> above = Owner(); above; above = above->Parent())
        for (const auto& component : above->Components())
            if (BattleScreen* const screen = As<BattleScreen>(*component))
                screen->FingerKickGauge = gauge;
}

} // namespace inn
