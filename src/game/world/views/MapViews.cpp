#include "engine/core/Bindable.h"
#include "ui/main/ResolutionSetting.h"
#include "world/views/ExplorationView.h"
#include "world/views/ScenarioDungeonView.h"

namespace inn {

BINDABLE(ExplorationView, ViewBase);
BINDABLE(ScenarioDungeonView, WorldView);

void ScenarioDungeonView::TurnOnCamera() {
    ResolutionSetting::CreateDungeonRenderTexture();
    CameraObject().SetActive(true);
}

void ScenarioDungeonView::TurnOffCamera() {
    CameraObject().SetActive(false);
    ResolutionSetting::ReleaseDungeonRenderTexture();
}

} // namespace inn
