// Numbers that count up to what was gained, in ever smaller steps: 7 goes 5, 6, 7. One that is switched off
// while it counts shows its end.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <cstdint>
#include <string>

namespace inn {

class UiCountUp : public Component {
public:
    static constexpr float UsualStepSeconds = 0.08f;
    static int Step(std::int64_t remaining);

    OptionalRef<Sprite> BackgroundSprite; // appears as it begins
    OptionalRef<Label> TargetLabel;

    bool IsCounting() const { return counting.IsRunning(); }
    void Hide();

    void OnDisable() override;

protected:
    void CountUp(std::int64_t from, std::int64_t to, std::string format, float stepSeconds);
    void ShowAtOnce(std::string text);

private:
    Routine Count(std::int64_t value, std::int64_t to, std::string format, float stepSeconds);

    RoutineHandle counting;
    std::string endText; // of a count that has not come to it yet
};

class UiPointEarningAnimator : public UiCountUp {
public:
    static constexpr const char *PrintFormatGained = "+{0:n0}", *PrintFormatLost = "-{0:n0}";

    std::string PrintFormat = PrintFormatGained;
    float Duration = UsualStepSeconds; // of one step

    void SetPrintFormat(std::string format) { PrintFormat = std::move(format); }
    void SetDuration(float seconds) { Duration = seconds; }

    void StartAnimation(int pointGained); // from 0; at once where it is inactive
    // As plain numbers. Nothing changes where it is inactive.
    void StartAnimation(std::int64_t originalPoint, int pointGained);

    void SetEmpty() { ShowAtOnce({}); }
    void SetValue(int value);
    void SetValue(std::string text) { ShowAtOnce(std::move(text)); }
    int GetValue() const; // 0 where it shows no number

    // --- Not used by the game yet
    void SetBaseSetting(std::string format, float duration) {
        SetPrintFormat(std::move(format));
        SetDuration(duration);
    }
};

// --- Not used by the game yet

class UiExpEarningAnimator : public UiCountUp {
public:
    void StartAnimation(int expGained);
};

} // namespace inn
