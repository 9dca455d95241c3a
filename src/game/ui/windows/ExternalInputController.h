// Input that belongs to no widget: the sparkle under a finger, and the device's back key. The key closes
// the top window, or asks whether to leave the game where none is open (GameInstance::OnEscapeKeyPressed). A
// window may answer it in its own way whenever it is the top one.
//
// The key reaches only what a finger could. It does nothing until the inn stands, nor during a tutorial.
#pragma once

#include "ui/windows/UiWindow.h"

#include <functional>
#include <vector>

namespace inn {

class ExternalInputController : public Component {
public:
    static inline Ref<ExternalInputController> Instance; // the running scene's

    // In place of the window's former answer, if any. The other windows keep theirs.
    void SetEscapeKeyEvent(UiWindow& window, std::function<void()> action);
    void OnEscapeKeyPressed();

    // At a point of the screen, in pixels.
    void CreateTouchEffect(float x, float y);
    static Vec3 GetUiPosOfInputPos(float x, float y);

    void OnCreate() override { Instance = this; }
    void OnUpdate() override;

private:
    struct Answer {
        Ref<UiWindow> Window;
        std::function<void()> Action;
    };
    std::vector<Answer> answers; // of the windows that have one of their own
};

} // namespace inn
