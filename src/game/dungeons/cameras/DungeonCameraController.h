// The dungeon's camera on its holder, which plays the camera's clips and passes their events on to the run.
// It is on the holder's object, in the main scene. ModuleDungeonCameraMoveControl decides what it does.
#pragma once

#include "battle/cameras/BattleCameras.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/world/Camera.h"

#include <optional>

namespace inn {

class DungeonCameraController : public Component {
public:
    Ref<ClipPlayer> CameraAnimController;
    Ref<Camera> DefaultCamera;

    void InitCameraHolder(); // where it stands now is its rest
    void ReturnToRest();     // whatever was moving it
    void GlideToRest();

    Vec3 CamPos() const { return Owner().Position(); }
    void SetCameraPosition(Vec3 position) { Owner().SetPosition(position); }
    void SaveCameraState() { savedHolderPos = CamPos(); }
    void RestoreCameraState();

    // --- Each ends with its move
    Routine PlayClip(std::string clip);
    Routine PlayDeathCamera();
    Routine PlayRebirthCamera();
    void SetDeathOrRebirthCameraDefault() { deathRebirthCameraMover->StopCurrentMovingAndSetDefault(); }

    // --- Called by clips
    void AnimEvent_ShowReady();
    void AnimEvent_HideReady();
    void AnimEvent_ShowGo();
    void AnimEvent_HideGo();
    void AnimEvent_ShowTreasureBox();
    void AnimEvent_OpenTreasureBox();

private:
    Vec3 savedHolderPos{0, 0, 0}, holderRest{0, 0, 0}, cameraRest{0, 0, 0};
    std::optional<DeathRebirthCameraMover> deathRebirthCameraMover;
};

} // namespace inn
