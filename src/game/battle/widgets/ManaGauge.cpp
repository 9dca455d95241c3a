/*
 * Counts a hero's mana and shows it as a bar, with signs for a full one. Init sets the hero and
 * its limit and has to come before mana is added, because the limit starts at 0. Gains and costs
 * both pass through AccumMana, which changes the count and then the bar. Without a bar the
 * counting still works, but the methods for the full, blocked and waiting signs need their parts
 * to be there.
 */
#include "battle/widgets/ManaGauge.h"

#include "battle/rules/StagedBattle.h"
#include "engine/core/Bindable.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "heroes/HeroData.h"

#include <algorithm>

namespace inn {

BINDABLE(ManaGauge, Component, animationTime, Gauge, FullGauge, BlockedArea, FullGaugeBackgroundSprite,
         BackGroundSprite, Arrow1Sprite, Arrow2Sprite, WaitSprite);

void ManaGauge::Init(std::shared_ptr<HeroData> hero) {
    // Without a hero the former one, its count and its limit stay; just the bar and the signs are
    // reset.
    if (hero) {
        TargetHero = hero;
        manaCount = 0;
        maxManaCount = static_cast<float>(hero->Parameters.MaxMana(false));
    }
    if (!Gauge)
        return;
    Gauge->Owner().SetActive(true);
    ResetFullGauge();
    ResetBlockGauge();
    Gauge->Value = 0;
    if (hero)
        StartLoops();
}

void ManaGauge::StartLoops() {
    constexpr Vec3 end{85, 0, 0};
    // Loops of an earlier Init would go on moving the same sprites beside the new ones.
    for (Tween& loop : std::exchange(loops, {}))
        loop.Kill();
    for (const Ref<Sprite>& glimmer : {BackGroundSprite, WaitSprite}) {
        glimmer->Alpha = 1;
        loops.push_back(FadeTo(glimmer, 0, animationTime).Loop(-1, TweenLoop::BackAndForth));
    }
    // The second arrow sets off half a round later, so the two stay evenly apart: with a round of
    // 1 second, 0.5 seconds behind.
    for (const auto& [arrow, delay] :
         {std::pair(Arrow1Sprite, 0.0f), std::pair(Arrow2Sprite, animationTime / 2)}) {
        arrow->Owner().SetLocalPosition(-end);
        loops.push_back(MoveLocalTo(arrow->Owner(), end, animationTime).Delay(delay).Loop(-1));
    }
}

// --- Its mana

void ManaGauge::AccumMana(float count) {
    // Capped above but not below. With 30 mana, a cost of 50 leaves -20, and a gain of 30 then
    // brings it to 10.
    manaCount = std::min(manaCount + count, maxManaCount);
    UpdateUI();
}

void ManaGauge::AddManaWithAnimation(float count, const std::function<void()>& callBack) {
    Pulse();
    AccumMana(count);
    // Reported at each gain that ends full, also when it was full before. The callback comes last
    // and finds the new count.
    if (IsFullMana())
        StagedBattle::OnManaFull();
    if (callBack)
        callBack();
}

void ManaGauge::Pulse() {
    // A pulse cut off halfway would leave the gauge stretched, so it returns to plain size before
    // the next begins.
    pulse.Kill();
    Owner().SetLocalScale(Vec3(1));
    pulse = Sequence()
                .Add(ScaleTo(Owner(), {1.02f, 1.1f, 1}, 0.05f))
                .Add(ScaleTo(Owner(), Vec3(1), 0.15f).Ease(Easing::BounceIn));
}

void ManaGauge::UseMana(int count) {
    if (count <= 0)
        return;
    if (Gauge)
        ResetFullGauge();
    AccumMana(-static_cast<float>(count));
}

void ManaGauge::UpdateUI() {
    // A debt shows as an empty bar. The test also avoids dividing 0 by 0 when there is no limit
    // yet.
    if (Gauge)
        Gauge->Value = manaCount <= 0 ? 0 : manaCount / maxManaCount;
}

// --- What a full one says

void ManaGauge::SetFullGauge() {
    // The parts become opaque only when the sign is switched on, so repeated calls do not disturb
    // the running glimmer.
    if (!FullGauge->IsSelfActive()) {
        for (const Ref<Sprite>& part :
             {FullGaugeBackgroundSprite, BackGroundSprite, Arrow1Sprite, Arrow2Sprite})
            part->Alpha = 1;
        FullGauge->SetActive(true);
        ResetBlockGauge();
    }
    ResetWaitGauge();
}

void ManaGauge::ResetFullGauge() { FullGauge->SetActive(false); }

void ManaGauge::SetBlockGauge() {
    ResetFullGauge();
    BlockedArea->SetActive(true);
}

void ManaGauge::ResetBlockGauge() { BlockedArea->SetActive(false); }

// Either the waiting sign or the two arrows are active, not both.
void ManaGauge::ShowWaiting(bool waits) {
    WaitSprite->Owner().SetActive(waits);
    Arrow1Sprite->Owner().SetActive(!waits);
    Arrow2Sprite->Owner().SetActive(!waits);
}

} // namespace inn
