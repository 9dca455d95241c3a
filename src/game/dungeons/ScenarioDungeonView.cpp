#include "dungeons/ScenarioDungeonView.h"

#include "arena/battle/ArenaBattleDungeonPlayingUI.h"
#include "battle/overhead/DamageText.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/screen/PlayingScreens.h"
#include "engine/core/Bindable.h"
#include "world/cameras/ResolutionSetting.h"

namespace inn {

BINDABLE(ScenarioDungeonView, WorldView, WorldMap, DungeonPlayingUI);

void ScenarioDungeonView::Init() { WorldMap->Init(); }
void ScenarioDungeonView::ShowWorldMap() { WorldMap->Show(); }
void ScenarioDungeonView::HideWorldMap() { WorldMap->Hide(); }

Ref<Component> ScenarioDungeonView::ScreenFor(StageType type) const {
    if (type == StageType::Pvp)
        return DungeonPlayingUI->GetInChildren<ArenaBattleDungeonPlayingUI>(Search::All).Get();
    if (type == StageType::Scenario)
        return DungeonPlayingUI->GetInChildren<ScenarioDungeonPlayingUI>(Search::All).Get();
    return DungeonPlayingUI->GetInChildren<BattleDungeonPlayingUI>(Search::All).Get();
}

void ScenarioDungeonView::TurnOnView() {
    if (!Owner().IsSelfActive()) // those that piled up while nobody looked
        DestroyAllDamageText();
    WorldView::TurnOnView();
    if (WorldMap->IsShown())
        WorldMap->Refresh();
    DungeonPlayingUI->GetInChildren<AutoRetryScenarioDungeonManager>(Search::All)->Show();
}

void ScenarioDungeonView::TurnOffView() {
    DungeonPlayingUI->GetInChildren<AutoRetryScenarioDungeonManager>(Search::All)->Hide();
    WorldView::TurnOffView();
}

void ScenarioDungeonView::DestroyAllDamageText() {
    for (const Ref<DamageTextBase>& text : Owner().GetAllInChildren<DamageTextBase>(Search::All))
        text->Owner().Destroy();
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
