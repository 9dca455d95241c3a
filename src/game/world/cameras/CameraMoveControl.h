// Whether the player may move the cameras of the main screen now, and moves them by themselves.
#pragma once

#include "ui/windows/ScreenType.h"

#include <functional>

namespace inn {

class CameraMoveControl : public Component {
public:
    bool IsCameraMoveAllowed = true;
    bool IsCameraHorizontalMoveAllowed = true; // from view to view

    void SetCameraMovable() { IsCameraMoveAllowed = IsCameraHorizontalMoveAllowed = true; }

    // Of the camera that shows that view, then the call. Without a duration both happen at once.
    void MoveCameraHeight(ScreenType view, float height, float duration, const std::function<void()>& then);

    // --- Not used by the game yet
    void SetCameraImmovable() { IsCameraMoveAllowed = IsCameraHorizontalMoveAllowed = false; }
};

} // namespace inn
