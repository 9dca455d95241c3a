// The mana of one hero, below its skill button. It only shows: no skill waits for it, and one that is fired
// early leaves a debt that has to be earned back. Template "UI2/Battle/ManaGauge"; one without it
// only counts, as those of the arena's opponents do.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <functional>
#include <memory>
#include <vector>

namespace engine {
class ProgressBar;
class Sprite;
} // namespace engine

namespace inn {

class HeroData;

class ManaGauge : public Component {
public:
    std::shared_ptr<HeroData> TargetHero;
    float animationTime = 1; // seconds of one round of its glimmer and its arrows

    // Empty. Without a hero only the bar is.
    void Init(std::shared_ptr<HeroData> hero);

    // --- Its mana, up to the hero's most
    float ManaCount() const { return manaCount; }
    bool IsFullMana() const { return maxManaCount <= manaCount; }
    bool HasEnoughMana(int /*count*/) const { return true; }
    void AccumMana(float count);
    void AddManaWithAnimation(float count, const std::function<void()>& callBack = {}); // calls at once
    void UseMana(int count);
    void UpdateUI();

    // --- What a full one says of the skill: ready, forbidden, or not yet
    void SetFullGauge();
    void ResetFullGauge();
    void SetBlockGauge();
    void ResetBlockGauge();
    void SetWaitGauge() { ShowWaiting(true); }
    void ResetWaitGauge() { ShowWaiting(false); }

private:
    void StartLoops();
    void Pulse();
    void ShowWaiting(bool waits);

    Ref<ProgressBar> Gauge;
    Ref<Object> FullGauge, BlockedArea;
    Ref<Sprite> FullGaugeBackgroundSprite, BackGroundSprite, Arrow1Sprite, Arrow2Sprite, WaitSprite;

    float manaCount = 0, maxManaCount = 0;
    std::vector<Tween> loops;
    Tween pulse;
};

} // namespace inn
