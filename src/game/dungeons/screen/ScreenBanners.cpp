/*
 * Drives the brief overlays of a fight: the engage clip, the warning pictures and the flash at the
 * edges. An actor's warning belongs to the actor in warningFrom until that actor hides or breaks
 * it, and all fades share one tween, so a new fade replaces the old. The flash is a routine that
 * restarts with each accepted hit. Init and Reset clear the banners, while hiding the common UI
 * stops the flash and keeps hits from starting another until it is restored.
 */
#include "dungeons/screen/ScreenBanners.h"

#include "app/GlobalObjectHolder.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/core/Bindable.h"
#include "world/actors/HeroActor.h"

namespace inn {

BINDABLE(ScreenBanners, Component, HeroHitLeft, HeroHitRight, Ready, Go, Warning, WarningBroken, EngageAnim);

namespace {

constexpr float warningFadeSeconds = 0.1f;
constexpr const char* engageClip = "ShowEngage";

} // namespace

void ScreenBanners::Init(StageData&) {
    isHiddenCommonUI = false;
    ClearBanners();
}

void ScreenBanners::HideCommonUI() {
    isHiddenCommonUI = true;
    StopFlash();
}

void ScreenBanners::ClearBanners() {
    warningFade.Kill();
    warningFrom.reset();
    Warning->Alpha = WarningBroken->Alpha = Ready->Alpha = Go->Alpha = 0;
    EngageAnim->Stop();
    // Stopping alone may leave the animated objects in mid-pose; sampling time 0 puts them back to
    // the clip's beginning.
    EngageAnim->Sample(engageClip, 0);
    isShowingEngage = false;
}

Routine ScreenBanners::ShowAndHideEngage() {
    // The exchange sets the flag and returns its old value, so a second call during the clip ends
    // at once without waiting for it.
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

void ScreenBanners::FadeWarning(float from, float to) {
    // The old fade is dropped before the alphas are set, or it would go on writing to them. The
    // picture jumps to its starting value even from the middle of a fade.
    warningFade.Kill();
    WarningBroken->Alpha = 0;
    Warning->Alpha = from;
    warningFade = FadeTo(Warning, to, warningFadeSeconds).Ease(Easing::Linear);
}

// No actor is entered in warningFrom, so HideWarning does not end this one; HidingWarning does.
// The wait is as long as the fade, and the caller goes on when the picture is fully there.
Routine ScreenBanners::ShowingWarning() {
    FadeWarning(0, 1);
    co_await Seconds(warningFadeSeconds);
}

Routine ScreenBanners::HidingWarning() {
    FadeWarning(1, 0);
    co_await Seconds(warningFadeSeconds);
}

void ScreenBanners::ShowWarning(HeroActor& actor) {
    // An owner whose reference has become null no longer counts, so a vanished actor cannot block
    // later warnings.
    if (warningFrom && *warningFrom)
        return;
    warningFrom = Ref(actor);
    FadeWarning(0, 1);
}

bool ScreenBanners::EndWarningOf(const HeroActor& actor) {
    if (!warningFrom || warningFrom->Get() != &actor)
        return false;
    warningFrom.reset();
    return true;
}

void ScreenBanners::HideWarning(HeroActor& actor) {
    if (EndWarningOf(actor))
        FadeWarning(1, 0);
}

void ScreenBanners::BreakWarning(HeroActor& actor) {
    if (!EndWarningOf(actor))
        return;
    warningFade.Kill();
    Warning->Alpha = 0;
    WarningBroken->Alpha = 1;
    // The broken picture stays whole for 0.5 seconds and fades in 0.1, so it is gone after 0.6.
    warningFade = FadeTo(WarningBroken, 0, warningFadeSeconds).Ease(Easing::Linear).Delay(0.5f);
}

// --- The edges

void ScreenBanners::ShowHeroHitEffect(Colour color) {
    if (!isHiddenCommonUI && !TutorialIsUsingHitEffect)
        StartFlash(color);
}

void ScreenBanners::StartFlash(Colour color) {
    // Comes before the tests, so a flash under way ends even if no new one may start, and two
    // routines never change the edges together.
    StopFlash();
    if (!Owner().IsActive() ||
        SceneObjects().AutoRetryScenarioDungeonManager->IsPlayingAutoRetryInScenarioDungeon())
        return;
    HeroHitLeft->Tint = HeroHitRight->Tint = color;
    flash = Start(Flash());
}

Routine ScreenBanners::Flash() {
    constexpr float step = 0.06f; // in each frame
    for (const float end : {1.f, 0.f})
        while (HeroHitLeft->Alpha != end) {
            // The clamp makes the alpha land exactly on 1 and 0, which the loop's comparison
            // needs. Sixteen steps reach 0.96 and the seventeenth 1, so a whole flash takes 34
            // frames.
            HeroHitLeft->Alpha = HeroHitRight->Alpha =
                std::clamp(HeroHitLeft->Alpha + (end > 0 ? step : -step), 0.f, 1.f);
            co_await NextFrame();
        }
}

void ScreenBanners::StopFlash() {
    flash.Stop();
    // OnDisable comes here too, so either picture may be unset.
    if (HeroHitLeft && HeroHitRight)
        HeroHitLeft->Alpha = HeroHitRight->Alpha = 0;
}

} // namespace inn
