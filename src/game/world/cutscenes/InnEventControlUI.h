// What covers the screen during a cut-scene in the inn: the close-up, a pulsing frame that draws the eye to
// its middle, and a skip button. It lives in the main scene, and InnEventCameraControl drives it.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Bind.h"
#include "engine/ui/PictureWidget.h"
#include "foundation/Names.h"

#include <array>
#include <memory>

namespace inn {

class InnEventControlUISkipButton : public Component {
public:
    Ref<Object> ButtonObject;
    Event<> OnSkipButtonClicked;

    void Show() { ButtonObject->SetActive(true); }
    void Hide(); // and forgets its listeners
    void OnButtonClicked() { OnSkipButtonClicked(); }
};

// Fades one layer of the frame in and out, each time faster and brighter.
class InnEventFocusEffectFadeInOutControl : public Component {
public:
    void BeginTween(bool fadeIn);
    void Hide();

private:
    void Fade(bool fadeIn);

    Tween tweener;
    float tweenTimeInSeconds = 0;
    float alphaMax = 0;
};

class InnEventControlUI : public Component {
public:
    Ref<PictureWidget> CameraTargetTexture; // cut-scenes put their icons below it
    Ref<InnEventControlUISkipButton> SkipButton;

    void SetTexture(std::shared_ptr<const Picture> texture);
    void ReadyForEvent() { CameraTargetTexture->Owner().SetActive(true); }
    void CloseEvent();

    void ShowFocusEffect();
    void HideFocusEffect();

private:
    std::array<Ref<InnEventFocusEffectFadeInOutControl>, 2> focusEffects; // made at their first use
};

} // namespace inn
