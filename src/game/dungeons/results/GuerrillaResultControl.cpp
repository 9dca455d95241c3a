#include "dungeons/results/GuerrillaResultControl.h"

#include "app/GameInstance.h"
#include "data/SpecManagers.h"
#include "data/formulas/Events.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/time/TimeManager.h"

namespace inn {

BINDABLE(UiWinPopUpScenarioDungeonResultGuerrillaResultContorl, Component, Contents, StageNameLabel,
         RewardGoldObject, RewardGoldObjecPosition);

void UiWinPopUpScenarioDungeonResultGuerrillaResultContorl::Init(std::string_view stageName, int count,
                                                                 bool showCount) {
    Contents->SetActive(false);
    if (!CommonCalculator::IsEventActivated(GameInstance::EventInfo(), LimitedEventType::GuerrillaDungeon,
                                            TimeManager::Now()))
        return;
    for (const StageSpec* const stage : Specs().GuerrillaDungeonStageSpec->AllSpecs()) {
        if (stage->UniqueName != stageName)
            continue;
        StageNameLabel->Text = Format(showCount ? ConstString.UI_ExplorationNewMultipleGuerrillaTextFormat
                                                : ConstString.UI_ExplorationNewGuerrillaTextFormat,
                                      StageSpecNameProcedure::FindUiName(*stage), count);
        if (RewardGoldObject && RewardGoldObjecPosition)
            RewardGoldObject->SetLocalPosition(RewardGoldObjecPosition->LocalPosition());
        Contents->SetActive(true);
    }
}

} // namespace inn
