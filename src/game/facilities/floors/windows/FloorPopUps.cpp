#include "facilities/floors/windows/FloorPopUps.h"

#include "app/account/PlayerData.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/SpecManagers.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/floors/FloorReinforce.h"
#include "facilities/floors/FloorTexts.h"
#include "facilities/floors/windows/FloorReinforceLevelUI.h"
#include "facilities/labor/windows/WorkRow.h"
#include "foundation/text/Format.h"
#include "items/payment/UiRequiredMaterialsHolder.h"
#include "ui/lists/AdvenceListContent.h"
#include "world/levels/LevelDataManager.h"
#include "world/levels/LevelTypeProcedure.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinFloorReinforceHeroSelection, WorkerSelectionWindow, TargetLevelIcon, TargetLevelName);
BINDABLE(FloorFunctionLines, Component, DescGroup1, DescGroup2, Desc1, ValueLabel1, Desc2, ValueLabel2);
BINDABLE(UiWinPopUpFloorReinforceResult, UiWindow, ResultLevelIcon, LevelResultLabel, Functions);
BINDABLE(UiWinPopUpFloorInfo, UiWindow, LevelNameLabel, FloorLevelAndFunctionDescList);
BINDABLE(FloorLevelAndDescriptionListItem, BaseListItem, LevelLabel, DescLabel, CurrentLevelIndicator);

namespace {

FloorReinforceLevelUI& GaugeOf(LevelType floor) {
    return FloorReinforceLevelUI::Of(*Player().LevelManager->FindLevel(floor));
}

} // namespace

void CollectRaisedFloor(LevelType floor, std::function<void()> whenCollected) {
    const FloorReinforceStatusInfo* const status = FloorReinforce::FindStatus(floor);
    if (!status)
        return;
    const auto showResult = [floor, whenCollected] {
        UiWinPopUpFloorReinforceResult::Create(*FloorReinforce::GetCurrentReinforceSpec(floor));
        GaugeOf(floor).Hide();
        if (whenCollected)
            whenCollected();
    };
    ConfirmInstantCompletion(FloorReinforce::TimeOf(*status), [floor, showResult](int gems) {
        FloorReinforce::CompleteFloorReinforce(floor, gems, showResult);
    });
}

// --- The builders

Ref<UiWinFloorReinforceHeroSelection>
UiWinFloorReinforceHeroSelection::Create(const InnManagementSpec& nextLevel) {
    const auto window = Push<UiWinFloorReinforceHeroSelection>(
        "UI2/Window/InnManagement/WinPopUpFloorReinforceHeroSelection");
    window->targetSpec = &nextLevel;
    window->TargetLevelIcon->Name = LevelTypeProcedure::GetIconName(nextLevel.FloorLevelType);
    window->TargetLevelName->Text = FloorTexts::NameAndLevel(nextLevel.FloorLevelType, nextLevel.Class);
    window->NecessaryMaterials->CustomFailureMessage = ConstString.UI_CannotInnCustom_NotEnoughMaterial;
    window->BeginSelection(HeroMasteryType::Build);
    window->Show();
    return window;
}

void UiWinFloorReinforceHeroSelection::ShowOwnStatus() {
    NecessaryMaterials->UpdateFrom(*targetSpec);
    MasteryLabel->Text =
        Format("{0:n1}/{1:n0}", Estimate().totalProductionPower, targetSpec->RequiredProductionPower);
}

void UiWinFloorReinforceHeroSelection::ProcessWork() {
    const LevelType floor = targetSpec->FloorLevelType;
    FloorReinforce::BeginFloorReinforce(floor, SelectedHeroes(),
                                        [floor, close = Bind(this, &UiWindow::Hide)] {
                                            GaugeOf(floor).Show();
                                            close();
                                        });
}

// --- What a level brings

void FloorFunctionLines::SetDescAndValues(LevelType floor, int level) {
    const auto functions = FloorTexts::GetUiDescAndValue(floor, level);
    const auto show = [&](std::size_t line, Object& group, Label& description, Label& value) {
        group.SetActive(line < functions.size());
        if (line < functions.size()) {
            description.Text = functions[line].Description;
            value.Text = functions[line].Value;
        }
    };
    show(0, *DescGroup1, *Desc1, *ValueLabel1);
    show(1, *DescGroup2, *Desc2, *ValueLabel2);
}

Ref<UiWinPopUpFloorReinforceResult>
UiWinPopUpFloorReinforceResult::Create(const InnManagementSpec& newLevel) {
    const auto window =
        Push<UiWinPopUpFloorReinforceResult>("UI2/Window/InnManagement/WinPopUpFloorReinforceResult");
    const LevelType floor = newLevel.FloorLevelType;
    GlobalEffectSoundManager::PlayResultPopUpSound();
    window->Functions->SetDescAndValues(floor, newLevel.Class);
    window->ResultLevelIcon->Name = LevelTypeProcedure::GetIconName(floor);
    window->LevelResultLabel->Text =
        Format(ConstString.UI_FloorReinforceResultLabel, newLevel.Class, FloorTexts::GetLevelName(floor));
    window->Show();
    return window;
}

Ref<UiWinPopUpFloorInfo> UiWinPopUpFloorInfo::Create(LevelType targetLevelType) {
    const auto window = Push<UiWinPopUpFloorInfo>("UI2/Window/InnManagement/WinPopUpFloorInfo");
    const auto floor = Player().LevelManager->FindLevel(targetLevelType);
    window->LevelNameLabel->Text = floor ? FloorTexts::NameAndLevel(targetLevelType, floor->Level)
                                         : FloorTexts::LockedName(targetLevelType);
    auto levels = Specs().InnManagementSpecManager->GetSortedAll();
    std::erase_if(levels,
                  [=](const InnManagementSpec* row) { return row->FloorLevelType != targetLevelType; });
    std::ranges::sort(levels, {}, &InnManagementSpec::Class);
    window->FloorLevelAndFunctionDescList->SetData(List<const InnManagementSpec*>(std::move(levels)), true);
    window->Show();
    return window;
}

void FloorLevelAndDescriptionListItem::OnSetItemData(int, ListEntry data) {
    const InnManagementSpec& row = *data.As<const InnManagementSpec*>();
    CurrentLevelIndicator->SetActive(FloorReinforce::GetCurrentReinforceSpec(row.FloorLevelType) == &row);
    LevelLabel->Text = FloorTexts::LevelLabel(row.Class);
    DescLabel->Text = FloorTexts::Description(row.FloorLevelType, row.Class);
}

} // namespace inn
