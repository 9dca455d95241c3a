// What a battle's screen shows for a moment: the call to fight, warnings, and the flash of a hit. The lowest
// layer of ModuleDungeonPlayingUIBase.
#pragma once

#include "battle/BattleScreen.h"
#include "dungeons/run/RunScreen.h"
#include "engine/animation/Tween.h"
#include "engine/ui/PictureWidget.h"

#include <optional>

namespace engine {
class ClipPlayer;
}

namespace inn {

class ScreenBanners : public Component, public RunScreen, public BattleScreen {
public:
    Ref<PictureWidget> HeroHitLeft, HeroHitRight;
    bool TutorialIsUsingHitEffect = false; // hits leave the edges to it

    void Init(StageData& stage) override;
    void HideCommonUI() override;
    void RestoreCommonUI() override { isHiddenCommonUI = false; }
    void Reset() override { ClearBanners(); }
    void OnDisable() override { StopFlash(); }

    void ShowReady(bool isShown) override { Ready->Alpha = isShown; }
    void ShowGo(bool isShown) override { Go->Alpha = isShown; }
    Routine ShowAndHideEngage() override;

    // --- One warning at a time, which only its actor ends
    void ShowWarning(HeroActor& actor) override;
    void HideWarning(HeroActor& actor) override;
    void BreakWarning(HeroActor& actor) override;
    Routine ShowingWarning() override;
    Routine HidingWarning() override;

    // --- The edges
    void ShowHeroHitEffect() override { ShowHeroHitEffect({1, 0, 0, 1}); }
    void ShowHeroHitEffect(Colour color);

    // --- Not used by the game yet
    void ShowFlashEffectUsingHitEffect() { StartFlash({}); }

protected:
    bool isHiddenCommonUI = false;

private:
    void ClearBanners();
    bool EndWarningOf(const HeroActor& actor);
    void FadeWarning(float from, float to);
    void StartFlash(Colour color);
    void StopFlash();
    Routine Flash();

    Ref<Widget> Ready, Go, Warning, WarningBroken;
    Ref<ClipPlayer> EngageAnim;

    std::optional<Ref<HeroActor>> warningFrom; // while one shows
    Tween warningFade;
    RoutineHandle flash;
    bool isShowingEngage = false;
};

} // namespace inn
