/*
 * Films a cut-scene in a room. A companion first brings the inn's camera to the room's height;
 * then the rig notes that place in cameraOriPos, opens the overlay and flies in. The way out
 * returns to the noted place and closes the event. The event camera and the overlay share one
 * picture, which the rig asks of ResolutionSetting and receives through SetTexture. The tutorial's
 * follow shot uses the same filming and flights.
 */
#include "world/cutscenes/InnEventCameraControl.h"

#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/states/HeroActorState.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/cameras/ResolutionSetting.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"
#include "world/views/InnView.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(InnEventCameraControl, Component, InnCamera, InnEventCamera, BaseUIPanel, MenuPanel, UiWindowStack,
         InnEventControlUI);

namespace {

// Empty while another view is current, so callers use it both as a test and to reach the view.
Ref<InnView> InnViewIfCurrent() {
    if (MainUiConnector::Instance->CurrentView != ScreenType::Inn)
        return nullptr;
    return MainViewTargetGroupController::Instance->InnView;
}

} // namespace

// --- A companion

void InnEventCameraCompanion::BeginCameraWork(const std::shared_ptr<LevelData>& room) {
    if (!InnViewIfCurrent()) // at once: the views do not slide while the interface is hidden
        MainViewTargetGroupController::Instance->ChangeViewTo(ScreenType::Inn, false);
    if (shot.DrawsAllFloors)
        for (const std::int64_t id : Player().LevelManager->InnLevelData)
            Player().LevelManager->FindById(id)->SetIsMainCamVisible(true);
    // The event opens only in the callback, once the height is reached. If it opened earlier, the
    // rig would note a place on the way as the one to return to.
    MainUiConnector::Instance->CameraDragHandler->TriggerViewChangeToLevel(
        room, [this] { AfterCameraHeightSet(); }, false, shot.HeightOffset, shot.HeightTime);
}

void InnEventCameraCompanion::BeginCameraWork(const std::shared_ptr<LevelData>& room, float zoomInTime) {
    // The time is stored in the shot, so it also holds for later calls that give none: after a
    // call with 1.5, the default of 6 seconds no longer applies.
    shot.ZoomInTime = zoomInTime;
    BeginCameraWork(room);
}

// The rig and the camera that the tweens move end together, with the scene.
void InnEventCameraCompanion::AfterCameraHeightSet() {
    rig.ReadyForEvent();
    rig.MoveCameraIn(shot.ZoomOffset, shot.ZoomInTime, [this] { OnCameraMoveInDone(); });
}

void InnEventCameraCompanion::FinCameraWork() {
    rig.MoveCameraOut(shot.ZoomOutTime, [this] {
        // Closing comes before the announcement, so listeners find the interface shown again.
        rig.CloseEvent();
        OnCameraMoveOutDone();
    });
}

void InnEventCameraCompanion::FinCameraWork(float zoomOutTime) {
    shot.ZoomOutTime = zoomOutTime;
    FinCameraWork();
}

void InnEventCameraCompanion::ShowFocusEffect() { rig.InnEventControlUI->ShowFocusEffect(); }
void InnEventCameraCompanion::HideFocusEffect() { rig.InnEventControlUI->HideFocusEffect(); }

// --- An event

void InnEventCameraControl::ReadyForEvent(bool needToBlockUIBlur) {
    // Without an account key the filming still starts, but the overlay stays closed and the
    // interface stays up, so IsEventOpen does not become true through this call.
    StartFilming();
    if (!Player().AccountData.APIKey.IsMissing()) { // or else a notice leads back to the title
        InnEventControlUI->ReadyForEvent();
        ShowInterface(false);
    }
    if (const Ref<InnView> view = InnViewIfCurrent(); view && needToBlockUIBlur)
        view->BlockTurnOffAndBlurRequest();
}

void InnEventCameraControl::MoveCameraIn(Vec3 offset, float duration, std::function<void()> callback) {
    // The offset counts from the noted place, not from where the camera is now. From (0, 5, -40)
    // an offset of (0, 0, 21.5) leads to (0, 5, -18.5), even if an earlier flight was under way.
    Fly(cameraOriPos + offset, duration, Easing::CubicIn, std::move(callback));
}

void InnEventCameraControl::MoveCameraOut(float duration, std::function<void()> callback) {
    Fly(cameraOriPos, duration, Easing::QuintOut, std::move(callback));
}

// A scene may be over before the camera is all the way in: the later flight takes over.
void InnEventCameraControl::Fly(Vec3 target, float duration, Easing easing, std::function<void()> callback) {
    flight.Kill();
    flight = MoveLocalTo(InnCamera->Owner(), target, duration).Ease(easing).Then(std::move(callback));
}

void InnEventCameraControl::CloseEvent() {
    // The flight has to end first, or it would go on moving the camera after it was put back. The
    // place is set outright, so this also works in the middle of a flight.
    flight.Kill();
    InnCamera->Owner().SetLocalPosition(cameraOriPos);
    CloseEventForTutorial();
    if (const Ref<InnView> view = InnViewIfCurrent())
        view->ReleaseTurnOffAndBlurBlock();
}

void InnEventCameraControl::CloseEventForTutorial() {
    StopFilming();
    InnEventControlUI->CloseEvent();
    ShowInterface(true);
}

void InnEventCameraControl::ShowInterface(bool isShown) {
    // IsEventOpen reads the state of UiWindowStack, so that root has to be switched along with the
    // others.
    for (const Ref<Object>& root : {BaseUIPanel, MenuPanel, UiWindowStack})
        root->SetActive(isShown);
}

// --- The picture

void InnEventCameraControl::StartFilming() {
    // Taken before any flight begins. Starting again while zoomed in would make the zoomed place
    // the one to return to.
    cameraOriPos = InnCamera->Owner().LocalPosition();
    ResolutionSetting::CreateInnEventRenderTexture();
    InnEventCamera->SetEnabled(true);
}

void InnEventCameraControl::StopFilming() {
    ResolutionSetting::ReleaseInnEventRenderTexture();
    InnEventCamera->SetEnabled(false);
}

void InnEventCameraControl::SetTexture(const std::shared_ptr<const CameraPicture>& texture) {
    // The overlay shows the very picture that the event camera draws; both change together, also
    // when it is null on release.
    InnEventControlUI->SetTexture(texture);
    InnEventCamera->Target = texture;
}

// When the window changes its size, the inn's view hands its new picture to both cameras.
void InnEventCameraControl::OnAfterUpdate() {
    // Sharing a target with the inn's camera is the sign that the close-up has lost its own
    // picture. The new one is a separate object, so the test fails again in the next frame.
    if (InnEventCamera->IsEnabled() && InnEventCamera->Target == InnCamera->Target)
        ResolutionSetting::CreateInnEventRenderTexture();
}

Vec3 InnEventCameraControl::PlaceOnPicture(Vec3 world) const {
    // The viewport's centre is 0.5, so the result counts from the middle of the picture: on a
    // picture of 1000 by 600, a viewport point of (0.75, 0.5) becomes (250, 0).
    const Vec2 fromCentre = Vec2(InnEventCamera->ToViewport(world)) - 0.5f;
    return {fromCentre * InnEventControlUI->CameraTargetTexture->Size, 0};
}

// --- The tutorial

void InnEventCameraControl::SetCameraHeight(const LevelData& level) {
    constexpr float aboveFloor = 2.75f;
    Vec3 place = InnCamera->Owner().Position();
    // Only the height changes: a floor at 10 puts the camera at 12.75.
    place.y = level.LvRendering->Owner().Position().y + aboveFloor;
    InnCamera->Owner().SetPosition(place);
}

void InnEventCameraControl::SetCameraZoomForActorForTutorialScene7(std::shared_ptr<HeroData> heroData) {
    following = Start(Follow(std::move(heroData)));
}

// Takes the hero by value, so the routine keeps it alive between frames. It ends when the hero
// sits or has no actor, but the filming goes on until TerminateTutorialScene7Camera.
Routine InnEventCameraControl::Follow(std::shared_ptr<HeroData> hero) {
    StartFilming();
    MoveCameraIn({-5.5f, -1, 21.5f}, 1);
    while (hero->Actor && !hero->Actor->actorState->IsSat()) {
        Vec3 place = InnCamera->Owner().Position();
        // The larger value wins, so following never pulls the camera left: at 3 it stays for a
        // hero at 1 and moves to 4 for a hero at 4.
        place.x = std::max(place.x, hero->Actor->Position().x);
        InnCamera->Owner().SetPosition(place);
        co_await NextFrame();
    }
}

void InnEventCameraControl::TerminateTutorialScene7Camera() {
    // Stopped before the flight back, since the loop would otherwise keep pushing the camera right
    // to the hero. Filming ends only when the flight has landed.
    following.Stop();
    MoveCameraOut(0.5f, Bind(this, &InnEventCameraControl::StopFilming));
}

} // namespace inn
