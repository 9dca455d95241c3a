// The camera rig that films every cut-scene inside a room of the inn. It hides the interface, shows a
// close-up over the whole screen and flies the inn's camera in and out. A feature drives it through its own
// companion, one cut-scene at a time, and always ends what it has begun:
//
//     InnEventCameraCompanion& camera = SceneObjects().InnEventCameraControl->BlacksmithControl;
//     camera.BeginCameraWork(room, 1.5f);
//     ...
//     camera.FinCameraWork(1.5f);
//
// Hiding the windows ends their routines: host a cut-scene on SceneObjects().ActorController.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Bind.h"
#include "engine/world/Camera.h"
#include "world/cutscenes/InnEventControlUI.h"

#include <functional>
#include <memory>

namespace inn {

class HeroData;
class InnEventCameraControl;
struct LevelData;

// How one kind of cut-scene is filmed. Times are in seconds.
struct InnEventShot {
    Vec3 ZoomOffset{0, 0, 21.5f};
    float ZoomInTime = 6;
    float ZoomOutTime = 1.5f;
    float HeightOffset = -1.6f;
    float HeightTime = 0;
    bool DrawsAllFloors = false;
};

class InnEventCameraCompanion {
public:
    InnEventCameraCompanion(InnEventCameraControl& rig, InnEventShot shot) : rig(rig), shot(shot) {}

    // Raises the camera to the room, where it stays afterwards, opens the event and flies in.
    void BeginCameraWork(const std::shared_ptr<LevelData>& room);
    void BeginCameraWork(const std::shared_ptr<LevelData>& room, float zoomInTime);
    // Flies out, then closes the event.
    void FinCameraWork();
    void FinCameraWork(float zoomOutTime);
    void ShowFocusEffect();
    void HideFocusEffect();

    Event<> OnCameraMoveInDone;
    Event<> OnCameraMoveOutDone; // the interface is back by then

private:
    void AfterCameraHeightSet();

    InnEventCameraControl& rig;
    InnEventShot shot;
};

using FusionEventCameraControl = InnEventCameraCompanion;
using MercenaryTradeEventCameraControl = InnEventCameraCompanion;
using HeroEvolutionEventCameraControl = InnEventCameraCompanion;
using HeroReinforceEventCameraControl = InnEventCameraCompanion;
using BlacksmithEventCameraControl = InnEventCameraCompanion;
using GameRoomEventCameraControl = InnEventCameraCompanion;

class InnEventCameraControl : public Component {
public:
    Ref<Camera> InnCamera;
    Ref<Camera> InnEventCamera; // rides on the other; enabled only during an event
    Ref<Object> BaseUIPanel, MenuPanel, UiWindowStack;
    Ref<inn::InnEventControlUI> InnEventControlUI;

    FusionEventCameraControl FusionControl{*this, {}};
    MercenaryTradeEventCameraControl MercenaryTradeControl{
        *this, {.ZoomInTime = 4.5f, .HeightOffset = -1.5f, .HeightTime = 0.1f}};
    HeroEvolutionEventCameraControl HeroEvolutionControl{*this, {}};
    HeroReinforceEventCameraControl HeroReinforceControl{*this, {}};
    BlacksmithEventCameraControl BlacksmithControl{*this, {.DrawsAllFloors = true}};
    GameRoomEventCameraControl GameRoomControl{*this,
                                               {.ZoomOffset = {2.4f, 0, 38.5f}, .DrawsAllFloors = true}};

    // --- An event. Flights start from, and return to, where the camera stood when it was made ready.
    void ReadyForEvent(bool needToBlockUIBlur = true);
    void MoveCameraIn(Vec3 offset, float duration, std::function<void()> callback = {});
    void MoveCameraOut(float duration, std::function<void()> callback = {});
    void CloseEvent();
    void CloseEventForTutorial(); // the camera stays where it is, and the inn stays sharp
    bool IsEventOpen() const { return !UiWindowStack->IsActive(); }

    // Where a place of the world is seen on the close-up, for what stands below CameraTargetTexture.
    Vec3 PlaceOnPicture(Vec3 world) const;

    // --- For ResolutionSetting
    void SetTexture(const std::shared_ptr<const CameraPicture>& texture);
    void ReleaseTexture() { SetTexture(nullptr); }

    // --- For the tutorial
    // Follows a hero to the right until it sits. The interface stays.
    void SetCameraZoomForActorForTutorialScene7(std::shared_ptr<HeroData> heroData);
    void TerminateTutorialScene7Camera();

    void OnAfterUpdate() override;

    // --- Not used by the game yet
    Vec3 CameraOriPos() const { return cameraOriPos; }
    void SetCameraHeight(const LevelData& level);

private:
    void StartFilming();
    void StopFilming();
    void ShowInterface(bool isShown);
    void Fly(Vec3 target, float duration, Easing easing, std::function<void()> callback);
    Routine Follow(std::shared_ptr<HeroData> hero);

    Vec3 cameraOriPos{0, 0, 0};
    Tween flight;
    RoutineHandle following;
};

} // namespace inn
