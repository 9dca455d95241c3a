/*
 * Shows the close-up over the screen, along with a skip button and two pulsing frame layers. The
 * layers are made when first shown, and from then on the end of each fade starts the next one
 * until Hide kills the tween. CloseEvent removes the picture and the button but not the layers,
 * which need HideFocusEffect.
 */
#include "world/cutscenes/InnEventControlUI.h"

#include "constants/Numbers.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/text/Format.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>

namespace inn {

BINDABLE(InnEventControlUISkipButton, Component, ButtonObject, OnButtonClicked);
BINDABLE(InnEventFocusEffectFadeInOutControl, Component);
BINDABLE(InnEventControlUI, Component, CameraTargetTexture, SkipButton);

void InnEventControlUISkipButton::Hide() {
    ButtonObject->SetActive(false);
    // Dropped so that a later scene's button does not call the listeners of this one.
    OnSkipButtonClicked.Clear();
}

// --- One layer of the frame

void InnEventFocusEffectFadeInOutControl::BeginTween(bool fadeIn) {
    // Clears a pulse that is still running, so showing the effect again starts it afresh from
    // transparent.
    Hide();
    tweenTimeInSeconds = 0.6f;
    alphaMax = 0.6f;
    Fade(fadeIn);
}

void InnEventFocusEffectFadeInOutControl::Fade(bool fadeIn) {
    using namespace ClientConstants;
    // Adjusted before use, so even the first fade differs from the starting values of 0.6. Time
    // stops shrinking at its minimum and the peak stops growing at 1.
    tweenTimeInSeconds =
        std::max(tweenTimeInSeconds - InnEventFocusTweenTimeDecreasing, InnEventFocusTweenTimeMinInSeconds);
    alphaMax = std::min(alphaMax + InnEventFocusAlphaMaxIncreasing, 1.0f);
    // Fading out ends at a share of the current peak, so the low point rises along with it.
    tweener = FadeTo(Owner().Get<Widget>(), fadeIn ? alphaMax : InnEventFocusAlphaMinRatio * alphaMax,
                     tweenTimeInSeconds)
                  .Then([this, fadeIn] { Fade(!fadeIn); }); // the tween ends with this object
}

void InnEventFocusEffectFadeInOutControl::Hide() {
    Owner().Get<Widget>()->Alpha = 0;
    tweener.Kill();
}

// --- The overlay

void InnEventControlUI::SetTexture(std::shared_ptr<const Picture> texture) {
    CameraTargetTexture->Picture = std::move(texture);
    // Set anew with each picture, because PlaceOnPicture scales by this size.
    CameraTargetTexture->Size = {MainViewTargetGroupController::Width(),
                                 MainViewTargetGroupController::Height()};
}

void InnEventControlUI::CloseEvent() {
    CameraTargetTexture->Owner().SetActive(false);
    SkipButton->Hide();
}

void InnEventControlUI::ShowFocusEffect() {
    for (std::size_t layer = 0; layer < focusEffects.size(); ++layer) {
        if (!focusEffects[layer])
            focusEffects[layer] = Instantiate<InnEventFocusEffectFadeInOutControl>(
                Format("UI2/InnEventFocusPanel/FocusEffect{0}", layer + 1), Owner());
        // Layer 0 begins by fading in, layer 1 with the low target.
        focusEffects[layer]->BeginTween(layer == 0); // in opposite phase
    }
}

void InnEventControlUI::HideFocusEffect() {
    for (const auto& layer : focusEffects)
        if (layer)
            layer->Hide();
}

} // namespace inn
