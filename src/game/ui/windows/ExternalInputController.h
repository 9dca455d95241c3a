// Input that belongs to no widget: the sparkle under a finger, and the device's back key. The key closes
// the top window, or asks whether to leave the game where none is open (GameInstance::OnEscapeKeyPressed). A
// window may answer it in its own way for as long as it is the top one.
//
// The key does nothing until the inn stands, nor during a tutorial.
#pragma once

#include "ui/windows/UiWindow.h"

#include <functional>

namespace inn {

class ExternalInputController : public Component {
public:
    static inline Ref<ExternalInputController> Instance; // the running scene's

    // Replaces the answer of the window before it. Where the window is gone without having closed, the next
    // press does no more than find that out: it was meant for that window.
    void SetEscapeKeyEvent(UiWindow& window, std::function<void()> action);
    void ResetEscapeKeyEvent();
    void ForgetEscapeKeyEvent(UiWindow& window); // where it is this window's
    void OnEscapeKeyPressed();

    // At a point of the screen, in pixels.
    void CreateTouchEffect(float x, float y);
    static Vec3 GetUiPosOfInputPos(float x, float y);

    void OnCreate() override { Instance = this; }
    void OnUpdate() override;

private:
    Ref<UiWindow> window; // whose answer it is
    std::function<void()> action;
};

} // namespace inn
