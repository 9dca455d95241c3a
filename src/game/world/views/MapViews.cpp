#include "engine/core/Bindable.h"
#include "ui/main/ResolutionSetting.h"
#include "world/views/ExplorationView.h"
#include "world/views/ScenarioDungeonView.h"
#include "dungeons/map/UiScenarioWorldMap.h"

namespace inn {

BINDABLE(ExplorationView, ViewBase);
BINDABLE(ScenarioDungeonView, WorldView, WorldMap);

void ScenarioDungeonView::Init() { WorldMap->Init(); }
void ScenarioDungeonView::ShowWorldMap() { WorldMap->Show(); }
void ScenarioDungeonView::HideWorldMap() { WorldMap->Hide(); }

void ScenarioDungeonView::TurnOnView() {
    WorldView::TurnOnView();
    if (WorldMap->IsShown())
        WorldMap->Refresh();
}

void ScenarioDungeonView::TurnOnCamera() {
    ResolutionSetting::CreateDungeonRenderTexture();
    CameraObject().SetActive(true);
}

void ScenarioDungeonView::TurnOffCamera() {
    CameraObject().SetActive(false);
    ResolutionSetting::ReleaseDungeonRenderTexture();
}

} // namespace inn
