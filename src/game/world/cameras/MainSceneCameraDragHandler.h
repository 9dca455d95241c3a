// What a finger does to the main screen's views: up and down it moves the inn's camera past the floors,
// sideways it pulls the next view in. One press changes the view once at most.
#pragma once

#include "ui/main/PanelDragHandler.h"

namespace inn {

class MainSceneCameraDragHandler : public PanelDragHandler {
public:
    static inline Ref<MainSceneCameraDragHandler> Instance; // the running scene's

    bool IsCustomViewChanging = false; // somebody else moves the views, and fingers count for nothing

    void OnCreate() override { Instance = this; }
    void OnStart() override;
    void OnUpdate() override;

protected:
    void StopDamping() override;

private:
    void OnVerticalDrag(float value);
    void OnHorizontalDrag(float value);
    void OnPressed(bool isDown);
    void OnClicked();

    bool CanMove() const;
    float SnapCameraY(float y);

    bool isVirtualPressing = true;  // a press that may still change the view
    float horizontalDragAmount = 0; // since it left the dead zone
};

} // namespace inn
