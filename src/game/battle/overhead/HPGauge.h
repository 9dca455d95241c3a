// The health bar over a fighter: green with its class for the player's side, red for all others. The actor's
// CombatHeadEvent has its manager.
#pragma once

#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "world/markers/HeadEventItem.h"

#include <array>

namespace inn {

struct HeroSpec;

class HPGauge : public HeadEventUIBase {
public:
    Ref<ProgressBar> Gauge;
    Ref<Sprite> Background, DecoIcon, DecoIconBG;

    void SetClassIcon(const HeroSpec& heroSpec);
    void RemoveSelf();

    void SetDepth() override;
    void Show() override; // only on the current view
    void Hide() override { SetAlpha(0); }

private:
    float YOffset() const override { return 0.2f; }
    float UiHeight() const override;
    void UpdateChild() override;
    void SetAlpha(float alpha);
    std::array<Ref<Widget>, 4> Parts() const {
        return {Background, Gauge, DecoIconBG, DecoIcon};
    } // back to front
};

class HPGaugeManager : public HeadEventItemManagerBase {
public:
    using HeadEventItemManagerBase::HeadEventItemManagerBase;

    Ref<inn::HPGauge> HPGauge() const;
    void CreateHPGauge(); // in place of the one that it has

    void Clear() override;
    bool CanBeShown() const override;

    // --- Not used by the game yet
    bool IsTheSameHPGauge(const inn::HPGauge& hpGauge) const { return RepresentativeEvent.Get() == &hpGauge; }
};

// --- Not used by the game yet

struct HPGaugeAnimationProcedure {
    // One frame of a glide that takes a second for the whole bar.
    static void AnimateGauge(float curHP, float maxHP, ProgressBar& gauge);
};

} // namespace inn
