/*
 * Blurs a view's camera and switches it off from a routine two frames later, so turning it on must
 * first stop that routine.
 */
#include "world/views/WorldView.h"

#include "engine/core/Bindable.h"
#include "world/cameras/CameraManager.h"

namespace inn {

BINDABLE(WorldView, ViewBase);

Camera& WorldView::Camera() const { return *CameraManager::Instance->GetViewCamera(Screen()); }

void WorldView::TurnOffAndBlur() {
    Camera().Blur = 0.5f;
    Start(WaitAndTurnOffCamera());
}

// Its last picture must be a blurred one.
Routine WorldView::WaitAndTurnOffCamera() {
    co_await NextFrame();
    co_await NextFrame();
    Camera().SetEnabled(false);
}

void WorldView::TurnOnAndDisableBlur() {
    // A switch-off that still waits would disable the camera after this call had enabled it.
    StopRoutines();
    Camera().SetEnabled(true);
    Camera().Blur = 0;
}

void WorldView::SetViewTexture(const std::shared_ptr<const CameraPicture>& newTexture) {
    ShowPictureOf(Camera(), newTexture);
}

} // namespace inn
