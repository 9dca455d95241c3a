#include "facilities/labor/windows/WorkerSelectionWindow.h"

#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/StatNameLangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "items/lists/HeroPicker.h"
#include "items/payment/CheckCost.h"
#include "items/payment/UiRequiredMaterialsHolder.h"
#include "ui/animation/ReadyMarkTweener.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/texts/DurationUIProcedure.h"

namespace inn {

BINDABLE(WorkerSelectionWindow, UiWindow, Picker, MasteryTitleLabel, MasteryLabel, DurationLabel,
         NecessaryGold, NecessaryGoldOnButton, NecessaryMaterials, ReadyToWorkMark,
         ConditionCheckSuccessHandler);

ParamType ParamOfMastery(HeroMasteryType mastery) {
    switch (mastery) {
    case HeroMasteryType::Alchemy: return ParamType::AlchemyPoint;
    case HeroMasteryType::Blacksmith: return ParamType::BlacksmithPoint;
    case HeroMasteryType::Cook: return ParamType::CookPoint;
    case HeroMasteryType::Build: return ParamType::BuildPoint;
    default: return ParamType::ExplorationPoint;
    }
}

void WorkerSelectionWindow::BeginSelection(HeroMasteryType work, WorkerList alreadyChosen) {
    mastery = work;
    MasteryTitleLabel->Text = Specs().StatNameSpec->FindByType(ParamOfMastery(work));
    Picker->Changed += Bind(this, &WorkerSelectionWindow::UpdateCurrentStatus);
    Picker->Begin(ParamOfMastery(work), std::move(alreadyChosen));
    UpdateCurrentStatus();
}

void WorkerSelectionWindow::Refresh() {
    UiWindow::Refresh();
    Picker->DeselectBusyHeroes();
    UpdateCurrentStatus();
}

const WorkerList& WorkerSelectionWindow::SelectedHeroes() const { return Picker->Chosen(); }

WorkEstimate WorkerSelectionWindow::Estimate() const {
    return WorkEstimate::Of(Terms(), WorkerProcedure::ProductionPower(SelectedHeroes(), mastery),
                            SelectedHeroes().Count());
}

void WorkerSelectionWindow::UpdateCurrentStatus() {
    const WorkEstimate estimate = Estimate();
    NecessaryGold->SetAmount(estimate.totalGoldCost);
    NecessaryGoldOnButton->SetAmount(estimate.totalGoldCost);
    MasteryLabel->Text = Format("{0:0.0}", estimate.totalProductionPower);
    DurationLabel->Text = DurationUIProcedure::GetDurationLabelWithMasteryColor(
        TimeSpan::FromSeconds(estimate.totalDurationInSec), true, SelectedHeroes().Count(),
        WorkEstimate::MaxWorkers);
    ShowOwnStatus();
    IsReady() ? ReadyToWorkMark->Show() : ReadyToWorkMark->Hide();
}

bool WorkerSelectionWindow::IsReady() const {
    return !SelectedHeroes().IsEmpty() && !ConditionBase::FindFailing(Owner());
}

void WorkerSelectionWindow::ConditionCheckSuccessHandler() {
    if (const std::string obstacle = Obstacle(); !obstacle.empty())
        UiWinSimpleNotification::CreateA1(obstacle);
    else if (SelectedHeroes().IsEmpty())
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoWorkers);
    else if (Estimate().IsEndless())
        UiWinSimpleNotification::CreateA1(
            Format(ConstString.UI_WorkingDayLimitFormat, WorkEstimate::RecipeDayLimit));
    else
        ProcessWork();
}

} // namespace inn
