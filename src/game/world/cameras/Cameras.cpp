/*
 * Chooses the camera for a view, shakes it and moves its height. SetShaking only records a shake,
 * and OnUpdate turns the record into a random offset in each frame until the time is over and
 * ResetShaking clears it. Heights go through CameraMoveControl, which finds its camera by way of
 * CameraManager.
 */
#include "app/GlobalObjectHolder.h"
#include "dungeons/cameras/DungeonCameraController.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/CameraManager.h"

namespace inn {

BINDABLE(CameraManager, Component, InnCamera, DungeonCamera, CameraMoveControl, InnCameraInitPos, InnLvBase,
         DungeonCameraController);
BINDABLE(CameraMoveControl, Component);

void CameraManager::Init() {
    InnCamera->Owner().SetPosition(InnCameraInitPos->Position());
    CameraMoveControl->SetCameraMovable();
    DungeonCameraController->InitCameraHolder();
}

Ref<Camera> CameraManager::GetViewCamera(ScreenType view) const {
    return view == ScreenType::ScenarioDungeon ? DungeonCamera : InnCamera;
}

Ref<Camera> CameraManager::GetCurrentViewCamera() const {
    return GetViewCamera(MainUiConnector::Instance->CurrentView);
}

// --- Shaking

void CameraManager::SetShaking(ScreenType view, float durationInS, float strength) {
    // The dungeon's camera does not shake while its own animation plays.
    if (view == ScreenType::Exploration ||
        (view == ScreenType::ScenarioDungeon && DungeonCameraController->CameraAnimController->IsPlaying()))
        return;
    Shaker& shaker = ShakerOf(view);
    // A shake of 1 s that has run 0.4 s has 0.6 s left, so one of 0.5 s is ignored. One of 0.7 s
    // takes over with the 0.4 s already run and ends 0.3 s later.
    if (durationInS >= shaker.durationInS - shaker.elapsedTimeInS)
        shaker = {shaker.elapsedTimeInS, durationInS, strength};
}

void CameraManager::ResetShaking(ScreenType view) {
    if (view == ScreenType::Exploration)
        return;
    // A duration of 0 marks the shaker as idle. The camera's offset must be cleared too, or the
    // picture would stay displaced.
    ShakerOf(view) = {};
    GetViewCamera(view)->Shake = Vec3(0);
}

void CameraManager::OnUpdate() {
    constexpr float reach = 0.12f; // units at strength 1
    for (const ScreenType view : {ScreenType::Inn, ScreenType::ScenarioDungeon}) {
        Shaker& shaker = ShakerOf(view);
        // While time stands still the last offset stays.
        if (shaker.durationInS <= 0 || Time().Delta() == 0)
            continue;
        // The offset is drawn afresh and replaces the last one, so it cannot add up. At strength 2
        // it reaches 0.24 units on each axis.
        shaker.elapsedTimeInS += Time().Delta();
        if (shaker.elapsedTimeInS >= shaker.durationInS)
            ResetShaking(view);
        else
            GetViewCamera(view)->Shake =
                Vec3{LooseRandom().Range(-reach, reach), LooseRandom().Range(-reach, reach), 0} *
                shaker.strength;
    }
}

// --- Moving

void CameraMoveControl::MoveCameraHeight(ScreenType view, float height, float duration,
                                         const std::function<void()>& then) {
    Object& camera = SceneObjects().CameraManager->GetViewCamera(view)->Owner();
    // Only y changes. The place is local to the camera's parent, unlike the world position set in
    // Init.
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
