// What a finger does to the main screen's views: up and down it moves the inn's camera past the floors,
// sideways it pulls the next view in. One press changes the view once at most.
#pragma once

#include "ui/main/PanelDragHandler.h"

namespace inn {

class MainSceneCameraDragHandler : public PanelDragHandler {
public:
    static inline Ref<MainSceneCameraDragHandler> Instance; // the running scene's

    bool IsCustomViewChanging = false; // somebody else moves the views, and fingers count for nothing

    // For areas that lie above this one.
    void DoHorizontalDragFromOutside(float value) { DoDragH(value); }
    void DoVerticalDragFromOutside(float value) { DoDragV(value); }
    void DoPressFromOutside(bool isDown) { OnPress(isDown); }
    // Begins or ends a swipe, and is never a tap.
    void OnPressed(bool isDown);

    void OnCreate() override { Instance = this; }
    void OnStart() override;
    void OnUpdate() override;

private:
    void OnVerticalDrag(float value);
    void OnHorizontalDrag(float value);
    void OnClicked(Vec2 position);

    bool CanMove() const;
    float SnapCameraY(float y, float ratio);

    bool isVirtualPressing = true;  // a press that may still change the view
    float horizontalDragAmount = 0; // since it left the dead zone
};

} // namespace inn
