/*
 * Shows a gain as a label that shrinks from four times its size, then rises and fades together,
 * half a second for each step. The end of the first step starts the second.
 */
#include "ui/animation/UiExpEarningTweener.h"

#include "engine/core/Bind.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"

namespace inn {

BINDABLE(UiExpEarningTweener, Component, ExpLabel);

constexpr float stepSeconds = 0.5f;

void UiExpEarningTweener::StartAnimation(int exp) {
    if (exp < 1)
        return Hide();
    Owner().SetActive(true);
    ExpLabel->Owner().SetActive(true);
    ExpLabel->Text = Format("+{0} EXP", exp);
    BeginTween();
}

// Icons are used again, so it begins from wherever the last gain has left it.
void UiExpEarningTweener::BeginTween() {
    // A fade left running would go on lowering the Alpha that is set to 1 below.
    for (Tween* const last : {&pop, &rise, &fade})
        last->Kill();
    Object& label = ExpLabel->Owner();
    ExpLabel->Alpha = 1;
    label.SetLocalPosition({0, 0, 0});
    label.SetLocalScale({4, 4, 1});
    pop = ScaleTo(label, {1, 1, 1}, stepSeconds).Then(Bind(this, &UiExpEarningTweener::MoveUp));
}

void UiExpEarningTweener::MoveUp() {
    rise = MoveLocalTo(ExpLabel->Owner(), {0, 36, 0}, stepSeconds);
    fade = FadeTo(ExpLabel, 0, stepSeconds);
}

} // namespace inn
