#include "world/views/WorldView.h"

#include "app/GlobalObjectHolder.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/CameraManager.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/cameras/ResolutionSetting.h"

namespace inn {

BINDABLE(WorldView, ViewBase);

Object& WorldView::CameraObject() const {
    return SceneObjects().CameraManager->GetViewCamera(Screen())->Owner();
}

std::vector<Ref<Camera>> WorldView::Cameras() const {
    return CameraObject().GetAllInChildren<Camera>(Search::All);
}

void WorldView::SetBlur(float blur) {
    for (const Ref<Camera>& camera : Cameras())
        camera->Blur = blur;
}

void WorldView::TurnOnView() {
    MainUiConnector::Instance->CameraDragHandler->SetViewVisible(Screen());
    ViewBase::TurnOnView();
}

void WorldView::TurnOffView() {
    MainUiConnector::Instance->CameraDragHandler->SetViewInvisible(Screen());
    ViewBase::TurnOffView();
}

void WorldView::TurnOffAndBlur() {
    MainUiConnector::Instance->CameraDragHandler->TurnOffLevelUIsOnly(Screen());
    SetBlur(0.5f);
    Start(WaitAndTurnOffCamera());
}

// Its last picture must be a blurred one.
Routine WorldView::WaitAndTurnOffCamera() {
    co_await NextFrame();
    MainUiConnector::Instance->CameraDragHandler->SetViewInvisible(Screen()); // holds from the next frame on
    co_await NextFrame();
    CameraObject().SetActive(false);
}

void WorldView::TurnOnAndDisableBlur() {
    StopRoutines();
    CameraObject().SetActive(true);
    MainUiConnector::Instance->CameraDragHandler->SetViewVisible(Screen());
    SetBlur(0);
}

void WorldView::SetViewTexture(const std::shared_ptr<const CameraPicture>& newTexture) {
    for (const Ref<Camera>& camera : Cameras())
        camera->Target = newTexture;
    ShowPicture(newTexture);
}

void WorldView::OnAfterUpdate() {
    const engine::Screen& screen = *Engine::Current().Platform().Screen;
    const auto shown = std::dynamic_pointer_cast<const CameraPicture>(Texture->Picture);
    if (!shown || Vec2(shown->Width, shown->Height) == Vec2(screen.Width(), screen.Height()))
        return;
    if (CameraObject().IsActive())
        SetViewTexture(ResolutionSetting::CreateRenderTexture(false));
    else
        ShowPicture(shown); // the last one is stretched until the camera draws again
}

} // namespace inn
