#include "ui/animation/UiPointEarningAnimator.h"

#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"

#include <algorithm>
#include <charconv>

namespace inn {

BINDABLE(UiCountUp, Component, BackgroundSprite, TargetLabel);
BINDABLE(UiPointEarningAnimator, UiCountUp, PrintFormat, Duration);
BINDABLE(UiExpEarningAnimator, UiCountUp);

int UiCountUp::Step(std::int64_t remaining) {
    for (const int step : {10000, 1000, 100, 10, 5})
        if (remaining > step)
            return step;
    return 1;
}

void UiCountUp::CountUp(std::int64_t from, std::int64_t to, std::string format, float stepSeconds) {
    ShowAtOnce(std::to_string(from));
    if (BackgroundSprite)
        BackgroundSprite->Owner().SetActive(true);
    endText = Format(format, to);
    counting = Start(Count(from, to, std::move(format), stepSeconds));
}

Routine UiCountUp::Count(std::int64_t value, std::int64_t to, std::string format, float stepSeconds) {
    while (value < to) {
        value += Step(to - value);
        TargetLabel->Text = Format(format, value);
        co_await Seconds(stepSeconds);
    }
    endText.clear();
}

void UiCountUp::ShowAtOnce(std::string text) {
    counting.Stop();
    endText.clear();
    if (TargetLabel)
        TargetLabel->Text = std::move(text);
}

void UiCountUp::Hide() {
    ShowAtOnce({});
    if (BackgroundSprite)
        BackgroundSprite->Owner().SetActive(false);
}

void UiCountUp::OnDisable() {
    if (!endText.empty())
        ShowAtOnce(endText);
}

void UiPointEarningAnimator::StartAnimation(int pointGained) {
    if (pointGained > 0 && TargetLabel && Owner().IsActive())
        CountUp(0, pointGained, PrintFormat, Duration);
    else
        SetValue(std::max(pointGained, 0));
}

void UiPointEarningAnimator::StartAnimation(std::int64_t originalPoint, int pointGained) {
    if (pointGained > 0 && TargetLabel && Owner().IsActive())
        CountUp(originalPoint, originalPoint + pointGained, "{0}", UsualStepSeconds);
}

void UiPointEarningAnimator::SetValue(int value) { ShowAtOnce(Format(PrintFormat, value)); }

int UiPointEarningAnimator::GetValue() const {
    std::string text = TargetLabel ? TargetLabel->Text : "";
    std::erase_if(text, [](char letter) { return letter != '-' && (letter < '0' || letter > '9'); });
    int value = 0;
    const char* const end = text.data() + text.size();
    return std::from_chars(text.data(), end, value).ptr == end ? value : 0;
}

void UiExpEarningAnimator::StartAnimation(int expGained) {
    if (expGained <= 0 || !TargetLabel)
        return;
    Owner().SetActive(true);
    TargetLabel->Owner().SetActive(true);
    CountUp(0, expGained, "Exp +{0}", UsualStepSeconds);
}

} // namespace inn
