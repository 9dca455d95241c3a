// What a finger does to the main screen's views: up and down it moves the inn's camera past the floors,
// sideways it pulls the next view in, and a tap picks what lies below it. One press changes the view once at
// most. It also decides which levels are drawn: of the inn only the floors near the camera.
#pragma once

#include "ui/windows/ScreenType.h"
#include "world/views/PanelDragHandler.h"

#include <functional>
#include <limits>

namespace inn {

struct LevelData;

class MainSceneCameraDragHandler : public PanelDragHandler {
public:
    bool IsCustomViewChanging = false; // somebody else moves the views, and fingers count for nothing

    // For areas that lie above this one.
    void DoHorizontalDragFromOutside(float value) { DoDragH(value); }
    void DoVerticalDragFromOutside(float value) { DoDragV(value); }
    void DoPressFromOutside(bool isDown) { OnPress(isDown); }
    // Begins or ends a swipe, and is never a tap.
    void OnPressed(bool isDown);

    // --- Which levels are drawn
    bool DebugTurnOffLevelClipping = false; // all of them
    // Unless it is forced, only where the camera has moved or the view is changing.
    void CheckVisibleLevelsForMainCamera(bool isForced);
    void SetViewVisible(ScreenType view);
    void SetViewInvisible(ScreenType view);
    void TurnOffLevelUIsOnly(ScreenType view);

    // Brings a level before the camera, then calls. With snapY the camera stops where the inn ends.
    void TriggerViewChangeToLevel(const std::shared_ptr<LevelData>& lvData,
                                  const std::function<void()>& action, bool snapY, float yOffset,
                                  float tweenDuration);
    void TriggerViewChangeToLevel(const std::shared_ptr<LevelData>& lvData,
                                  const std::function<void()>& action, float tweenDuration = 0.5f) {
        TriggerViewChangeToLevel(lvData, action, false, 0, tweenDuration);
    }

    void OnStart() override;
    void OnUpdate() override;
    void OnAfterUpdate() override;

private:
    void OnVerticalDrag(float value);
    void OnHorizontalDrag(float value);
    void OnClicked(Vec2 position);

    static void Pick(Vec2 position);
    static void SetInnViewVisible();

    bool CanMove() const;
    float SnapCameraY(float y, float ratio);

    bool isVirtualPressing = true;  // a press that may still change the view
    float horizontalDragAmount = 0; // since it left the dead zone
    float lastKnownCameraPosY = std::numeric_limits<float>::max();
};

} // namespace inn
