// The cameras that see the world for the main screen. They come with the main scene, ready to be used.
#pragma once

#include "engine/world/Camera.h"
#include "world/cameras/CameraMoveControl.h"

namespace inn {

class DungeonCameraController;

class CameraManager : public Component {
public:
    Ref<Camera> InnCamera;
    Ref<Camera> DungeonCamera;
    Ref<inn::CameraMoveControl> CameraMoveControl;
    Ref<Object> InnCameraInitPos;
    Ref<Object> InnLvBase; // on which the inn stands
    Ref<inn::DungeonCameraController> DungeonCameraController;

    void Init();

    // The inn's also for the exploration, which has none.
    Ref<Camera> GetViewCamera(ScreenType view) const;
    Ref<Camera> GetCurrentViewCamera() const;

    // A shake that is shorter than the rest of the running one is ignored. A longer one takes that one's
    // place, with the time that it has run. The exploration never shakes.
    void SetShaking(ScreenType view, float durationInS, float strength);
    void ResetShaking(ScreenType view);

    void OnUpdate() override;

private:
    struct Shaker {
        float elapsedTimeInS = 0, durationInS = 0, strength = 1;
    };
    Shaker& ShakerOf(ScreenType view) {
        return view == ScreenType::Inn ? innCameraShaker : dungeonCameraShaker;
    }

    Shaker innCameraShaker, dungeonCameraShaker;
};

} // namespace inn
