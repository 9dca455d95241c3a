// What a battle's screen shows for a moment: the call to fight, warnings, and the flash of a hit.
#include "dungeons/screen/ModuleDungeonPlayingUIBase.h"

#include "app/GlobalObjectHolder.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "engine/animation/ClipPlayer.h"
#include "world/actors/HeroActor.h"

namespace inn {

using PlayingUI = ModuleDungeonPlayingUIBase;

namespace {

constexpr float warningFadeSeconds = 0.1f;
constexpr const char* engageClip = "ShowEngage";

} // namespace

void PlayingUI::ClearBanners() {
    warningFade.Kill();
    warningFrom.reset();
    Warning->Alpha = WarningBroken->Alpha = Ready->Alpha = Go->Alpha = 0;
    EngageAnim->Stop();
    EngageAnim->Sample(engageClip, 0);
    isShowingEngage = false;
}

Routine PlayingUI::ShowAndHideEngage() {
    if (std::exchange(isShowingEngage, true))
        co_return;
    EngageAnim->Play(engageClip);
    // Behind another view the clip stands still, and the fight must not.
    while (EngageAnim->IsPlaying(engageClip) && EngageAnim->IsRunning())
        co_await Seconds(0.1f);
    EngageAnim->Stop();
    EngageAnim->Sample(engageClip, 0);
    Ready->Alpha = Go->Alpha = 0;
    isShowingEngage = false;
}

// --- Warnings

void PlayingUI::FadeWarning(float from, float to) {
    warningFade.Kill();
    WarningBroken->Alpha = 0;
    Warning->Alpha = from;
    warningFade = FadeTo(Warning, to, warningFadeSeconds).Ease(Easing::Linear);
}

Routine PlayingUI::ShowingWarning() {
    FadeWarning(0, 1);
    co_await Seconds(warningFadeSeconds);
}

Routine PlayingUI::HidingWarning() {
    FadeWarning(1, 0);
    co_await Seconds(warningFadeSeconds);
}

void PlayingUI::ShowWarning(HeroActor& actor) {
    if (warningFrom && *warningFrom)
        return;
    warningFrom = Ref(actor);
    FadeWarning(0, 1);
}

bool PlayingUI::EndWarningOf(const HeroActor& actor) {
    if (!warningFrom || warningFrom->Get() != &actor)
        return false;
    warningFrom.reset();
    return true;
}

void PlayingUI::HideWarning(HeroActor& actor) {
    if (EndWarningOf(actor))
        FadeWarning(1, 0);
}

void PlayingUI::BreakWarning(HeroActor& actor) {
    if (!EndWarningOf(actor))
        return;
    warningFade.Kill();
    Warning->Alpha = 0;
    WarningBroken->Alpha = 1;
    warningFade = FadeTo(WarningBroken, 0, warningFadeSeconds).Ease(Easing::Linear).Delay(0.5f);
}

// --- The edges

void PlayingUI::ShowHeroHitEffect(Colour color) {
    if (!isHiddenCommonUI && !TutorialIsUsingHitEffect)
        StartFlash(color);
}

void PlayingUI::StartFlash(Colour color) {
    StopFlash();
    if (!Owner().IsActive() ||
        SceneObjects().AutoRetryScenarioDungeonManager->IsPlayingAutoRetryInScenarioDungeon())
        return;
    HeroHitLeft->Tint = HeroHitRight->Tint = color;
    flash = Start(Flash());
}

Routine PlayingUI::Flash() {
    constexpr float step = 0.06f; // in each frame
    for (const float end : {1.f, 0.f})
        while (HeroHitLeft->Alpha != end) {
            HeroHitLeft->Alpha = HeroHitRight->Alpha =
                std::clamp(HeroHitLeft->Alpha + (end > 0 ? step : -step), 0.f, 1.f);
            co_await NextFrame();
        }
}

void PlayingUI::StopFlash() {
    flash.Stop();
    if (HeroHitLeft && HeroHitRight)
        HeroHitLeft->Alpha = HeroHitRight->Alpha = 0;
}

} // namespace inn
