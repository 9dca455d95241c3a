#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "world/cameras/CameraManager.h"

namespace inn {

BINDABLE(CameraManager, Component, InnCamera, DungeonCamera, CameraMoveControl, InnLvBase);
BINDABLE(CameraMoveControl, Component);

Ref<Camera> CameraManager::GetViewCamera(ScreenType view) const {
    return view == ScreenType::ScenarioDungeon ? DungeonCamera : InnCamera;
}

Ref<Camera> CameraManager::GetCurrentViewCamera() const {
    return GetViewCamera(MainUiConnector::Instance->CurrentView);
}

void CameraMoveControl::MoveCameraHeight(ScreenType view, float height, float duration,
                                         const std::function<void()>& then) {
    Object& camera = CameraManager::Instance->GetViewCamera(view)->Owner();
    Vec3 place = camera.LocalPosition();
    place.y = height;
    if (duration > 0) {
        MoveLocalTo(camera, place, duration).Ease(Easing::ExpoOut).Then(then);
        return;
    }
    camera.SetLocalPosition(place);
    if (then)
        then();
}

} // namespace inn
