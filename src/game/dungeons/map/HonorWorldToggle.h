// The world map has a second, honor world, with flags of its own on the picture that is also its night. The
// way there is closed: the control stays hidden, and its button only leads back.
#pragma once

#include "engine/animation/ClipPlayer.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Widget.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

// Fades between the two pictures.
class UiScenarioWorldMapColorTweener : public Component {
public:
    Ref<Widget> WorldMapSprite, HonorMapSprite;

    void Toggle(bool toHonor, bool needAnimation);
    bool IsColorTweenerFinished() const { return !tween.IsAlive(); }
    void StopTween() { tween.Kill(); }

private:
    Tween tween;
};

class UiScenarioWorldMapToggleControl : public Component {
public:
    std::vector<Ref<ClipPlayer>> StageButtonAnimators;
    std::vector<Ref<Object>> NormalFlags, HonorFlags;
    Ref<UiScenarioWorldMapColorTweener> ColorTweener;

    void Init();
    void InitFlags(bool isForHonor);
    void ToggleToNormal(bool needAnimation) { Toggle(false, needAnimation); }
    void ToggleToHonor(bool needAnimation) { Toggle(true, needAnimation); }
    bool HonorWorld() const { return honorWorld; }
    bool IsAnimationRunning() const;

private:
    void Toggle(bool toHonor, bool needAnimation);

    bool honorWorld = false;
};

class UiScenarioWorldMapToggleButton : public Component {
public:
    Ref<Object> ToNormalGroup, ToHonorGroup;
    Ref<UiScenarioWorldMapToggleControl> WorldMapToggleControl;

    void Init(bool forHonor) { Show(forHonor, false); }
    void InitForNormal(bool needAnimation) { Show(false, needAnimation); }
    void OnClickedToNormalButton();

    // --- Not used by the game yet
    void InitForHonor(bool needAnimation) { Show(true, needAnimation); }

private:
    void Show(bool forHonor, bool needAnimation);
};

} // namespace inn
