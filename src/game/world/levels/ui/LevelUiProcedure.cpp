// What UiProcedure does for levels.
#include "ui/procedures/UiProcedure.h"

#include "engine/core/Engine.h"
#include "ui/windows/MainBaseUiPanel.h"
#include "world/levels/LevelData.h"
#include "world/levels/ui/LevelBaseUI.h"
#include "world/scene/LevelActor.h"

#include <algorithm>

namespace inn {

// An inn level takes one template and a hunting dungeon the other; a level of another kind returns
// early and keeps its LevelUi as it was.
void UiProcedure::AttachLevelBaseUI(const std::shared_ptr<LevelData>& lvData) {
    if (!lvData->IsHuntingDungeonLevel() && !lvData->IsInnLevel())
        return;
    const Ref<LevelBaseUI> widget = Instantiate<LevelBaseUI>(
        lvData->IsInnLevel() ? "UI2/Level/LevelBaseUiForInn" : "UI2/Level/LevelBaseUiForDgn",
        MainBaseUiPanel::Instance->PanelContents);
    lvData->LevelUi = widget;
    widget->Owner().SetName("UI-" + std::string(lvData->Spec->UniqueName));
    widget->Initialize(lvData);
    widget->UpdatePosition(); // which also brings it below the picture of its view
    lvData->Status.IsDirty = true;
}

void UiProcedure::DetachLevelBaseUI(LevelData& lvData) {
    // The handle is emptied before the widget goes, so a second call finds nothing and does
    // nothing.
    if (const Ref<LevelBaseUI> widget = std::exchange(lvData.LevelUi, {}))
        widget->Owner().DestroyNow();
}

void UiProcedure::SnapUiToOwnerLevel(Object& transform, float uiHeight, const LevelData* lvData) {
    if (!lvData || !lvData->IsInnLevel() || !lvData->LvRendering)
        return;
    const Vec2 limit = lvData->LvRendering->UiLimit();
    Vec3 place = transform.LocalPosition();
    // limit.x is the lowest and limit.y the highest y that the widget's edges may reach. With
    // limits -50 and 50 and a height of 20, a centre at 45 has its top at 55, so over is 5 and it
    // moves to 40. A centre at -45 gives an under of 5 and moves to -40.
    const float over = std::max(0.f, place.y + uiHeight / 2 - limit.y);
    const float under = std::max(0.f, limit.x - (place.y - uiHeight / 2));
    place.y += under - over;
    transform.SetLocalPosition(place);
}

} // namespace inn
