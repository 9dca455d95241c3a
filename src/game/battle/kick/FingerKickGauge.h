// How many kicks the player has left. One comes back each second, and it is seen only just after a kick.
// Each battle screen has one.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace engine {
class ProgressBar;
class Sprite;
} // namespace engine

namespace inn {

class FingerKickGaugeControl : public Component {
public:
    static constexpr int max = 100;

    void Init(); // full
    void Hide(); // until the next Init
    void UpdateGauge(float deltaTime);

    int Charges() const { return cur; }
    bool CanUse(); // an empty one flashes red
    void Use();

private:
    void SetCharges(int charges);
    void Show();
    void StopTweens();

    Ref<engine::ProgressBar> ProgressBar;
    Ref<Sprite> WarningColorSprite;
    int cur = 0;
    float elapsedTime = 0; // towards the next charge
    Tween hideTweener, scaleTweener, warningEmptyTweener;
};

// Puts a gauge below itself, and gives it to the BattleScreen that it is a part of.
class FingerKickGaugeGenerator : public Component {
public:
    void Generate(); // once; a run that nobody watches needs it before it is ever active
    void OnCreate() override { Generate(); }
};

} // namespace inn
