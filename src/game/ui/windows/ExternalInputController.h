// The device's back key. It closes the top window, or asks whether to leave the game where none is open.
// A window may answer it in its own way for as long as it is the top one.
//
// Start-up enables it once the inn stands; until then the key does nothing.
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

    void OnCreate() override { Instance = this; }
    void OnUpdate() override;

private:
    Ref<UiWindow> window; // whose answer it is
    std::function<void()> action;
};

} // namespace inn
