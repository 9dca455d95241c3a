#include "facilities/floors/windows/FloorReinforceLevelUI.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/floors/FloorReinforce.h"
#include "facilities/floors/windows/FloorPopUps.h"
#include "facilities/labor/windows/WorkRow.h"
#include "world/levels/LevelData.h"
#include "world/levels/ui/LevelBaseUIForInn.h"

namespace inn {

BINDABLE(FloorReinforceLevelUI, Component, Contents, ImmediateButtonObject, ProgressBar, ProgressLabel,
         OnImmediateCompleteButtonClicked);

FloorReinforceLevelUI& FloorReinforceLevelUI::Of(const LevelData& floor) {
    return *floor.LevelUi->Owner().Get<LevelBaseUIForInn>()->FloorReinforceGauge;
}

LevelType FloorReinforceLevelUI::FloorType() const {
    return Owner().GetInParents<LevelBaseUI>()->AttachedLevelData->Spec->Type;
}

void FloorReinforceLevelUI::Show() {
    Contents->SetActive(true);
    SetRunning(true);
}

void FloorReinforceLevelUI::Hide() {
    Contents->SetActive(false);
    SetRunning(false);
}

void FloorReinforceLevelUI::SetRunning(bool isRunning) {
    needUpdateGauge = isRunning;
    ImmediateButtonObject->SetActive(isRunning);
}

void FloorReinforceLevelUI::OnUpdate() {
    if (!needUpdateGauge)
        return;
    const FloorReinforceStatusInfo* const status = FloorReinforce::FindStatus(FloorType());
    if (!status)
        return SetRunning(false);
    const WorkTime time = FloorReinforce::TimeOf(*status);
    SetRunning(!time.IsFinished());
    ShowWorkProgress(time, *ProgressBar, *ProgressLabel, ConstString.Complete);
}

void FloorReinforceLevelUI::OnImmediateCompleteButtonClicked() { CollectRaisedFloor(FloorType()); }

} // namespace inn
