// The cameras that see the world for the main screen. They come with the main scene, ready to be used.
#pragma once

#include "engine/world/Camera.h"
#include "world/cameras/CameraMoveControl.h"

namespace inn {

class CameraManager : public Component {
public:
    static inline Ref<CameraManager> Instance; // the running scene's

    Ref<Camera> InnCamera;
    Ref<Camera> DungeonCamera;
    Ref<inn::CameraMoveControl> CameraMoveControl;
    Ref<Object> InnLvBase; // on which the inn stands

    // The inn's also for the exploration, which has none.
    Ref<Camera> GetViewCamera(ScreenType view) const;
    Ref<Camera> GetCurrentViewCamera() const;

    void OnCreate() override { Instance = this; }
};

} // namespace inn
