/*
 * Looks up a found stage by its unique name among the guerrilla specs, and reveals a line of text
 * about it. The contents are hidden at the start and shown only after a match, so each way out
 * without one leaves them hidden, even if an earlier call had shown them.
 */
#include "dungeons/results/GuerrillaResultControl.h"

#include "app/GameInstance.h"
#include "app/account/LimitedEvents.h"
#include "data/SpecManagers.h"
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
    if (!IsEventOn(LimitedEventType::GuerrillaDungeon))
        return;
    for (const StageSpec* const stage : Specs().GuerrillaDungeonStageSpec->AllSpecs()) {
        if (stage->UniqueName != stageName)
            continue;
        StageNameLabel->Text = Format(showCount ? ConstString.UI_ExplorationNewMultipleGuerrillaTextFormat
                                                : ConstString.UI_ExplorationNewGuerrillaTextFormat,
                                      StageSpecNameProcedure::FindUiName(*stage), count);
        // The gold moves only along with a visible notice, and only in a window that has both
        // objects, since either may be absent.
        if (RewardGoldObject && RewardGoldObjecPosition)
            RewardGoldObject->SetLocalPosition(RewardGoldObjecPosition->LocalPosition());
        Contents->SetActive(true);
    }
}

} // namespace inn
