/*
 * Lets the player choose the heroes for a spot and shows the party's power, time and gold as the
 * choice changes. Create fills the window and hands the earlier choice to the picker; each change
 * there leads to UpdatePartyPower, which works everything out anew. Confirming gives the picker's
 * choice to the callback, cancelling gives back the list the window began with, and both then hide
 * the window.
 */
#include "facilities/exploration/windows/UiWinPopUpExplorationPartySelection.h"

#include "app/account/PlayerData.h"
#include "data/formulas/Exploration.h"
#include "data/rooms/ExplorationSpecs.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroDataManager.h"
#include "items/lists/HeroPicker.h"
#include "items/payment/CheckCost.h"
#include "ui/animation/ReadyMarkTweener.h"
#include "ui/texts/DurationUIProcedure.h"
#include "ui/windows/ExternalInputController.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

BINDABLE(UiWinPopUpExplorationPartySelection, UiWindow, Picker, TimeLabel, MasteryLabel,
         ProductionPowerRequirementLabel, NoCandidatesLabel, CheckCost, ReadyToWorkMark,
         OnConfirmButtonClicked, OnCancelButtonClicked);

using Selection = UiWinPopUpExplorationPartySelection;

// Always green: the time is the spot's, whoever goes.
std::string Selection::ProductionInfo::DurationLabel() const {
    return DurationUIProcedure::GetDurationLabelWithMasteryColor(totalDuration, true, 0, 0);
}

Selection::ProductionInfo Selection::GetProductionInfo(const WorkerList& members,
                                                       const ExplorationSpec& spec) {
    // An empty party gets the default values, before any level or cost is looked up.
    if (members.IsEmpty())
        return {};
    const int lobbyLevel = Player().LevelManager->FindLevel(LevelType::Lobby)->Level;
    // Dividing by 60.0 keeps the fraction: 90 minutes are 1.5 hours. Only the power and the gold
    // depend on who goes.
    return {.totalProductionPower = WorkerProcedure::ProductionPower(members, HeroMasteryType::Exploration),
            .totalDuration = TimeSpan::FromMinutes(spec.RunningTimeMin),
            .totalDurationInHour = spec.RunningTimeMin / 60.0,
            .totalGoldCost = CommonCalculator::ExplorationGoldCost(spec, members.Count(), lobbyLevel)};
}

Ref<Selection> Selection::Create(Callback callback, const ExplorationSpec& spec, WorkerList heroes) {
    const auto window = Push<Selection>("UI2/Window/Exploration/WinPopUpExplorationPartySelection");
    window->callback = std::move(callback);
    window->targetSpec = &spec;
    // Copied before the list is moved into the picker below, since cancelling has to return it.
    window->originalHeroList = heroes.Copy();
    window->ProductionPowerRequirementLabel->Text = Format("{0:0.0}", spec.ProductionPowerRequirement);
    // Shown only where no hero is hired at all, not where all are busy.
    window->NoCandidatesLabel->Owner().SetActive(Player().HeroManager->AllHiredHeroes.empty());
    window->Picker->Changed += Bind(window.Get(), &Selection::UpdatePartyPower);
    window->Picker->Begin(ParamType::ExplorationPoint, std::move(heroes));
    // Fills the labels for the first time, whether or not the picker has reported a change. It
    // needs targetSpec, which is set above.
    window->UpdatePartyPower();
    window->Show();
    return window;
}

void Selection::OnOpenEvent(bool) {
    // Heroes from the earlier choice may have found work since, so they are taken out as the
    // window opens. Escape then counts as cancelling and runs the callback too.
    Picker->DeselectBusyHeroes();
    ExternalInputController::Instance->SetEscapeKeyEvent(*this,
                                                         Bind(this, &Selection::OnCancelButtonClicked));
}

void Selection::UpdatePartyPower() {
    const ProductionInfo party = GetProductionInfo(Picker->Chosen(), *targetSpec);
    MasteryLabel->Text = Format("{0:0.0}", party.totalProductionPower);
    TimeLabel->Text = party.DurationLabel();
    CheckCost->SetAmount(party.totalGoldCost);
    Picker->Chosen().IsEmpty() ? ReadyToWorkMark->Hide() : ReadyToWorkMark->Show();
}

void Selection::OnConfirmButtonClicked() {
    callback(Picker->Chosen());
    Hide();
}

void Selection::OnCancelButtonClicked() {
    // The list as Create received it, including heroes that were deselected on opening because
    // they were busy.
    callback(originalHeroList);
    Hide();
}

} // namespace inn
