/*
 * Connects the row of party slots with the window around it, and handles the shown party's name. A
 * click goes from the button up to its controller, which checks the index, redraws the row and
 * then tells the window. Slots and parties share indices from 0. The party count is read anew on
 * Init and on a click, so it needs no update when parties come or go.
 */
#include "heroes/parties/windows/PartyButtons.h"

#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/windows/FormationTexts.h"
#include "heroes/parties/windows/UiWinPopupChangePartyName.h"
#include "ui/controls/ButtonSpriteProcedure.h"

namespace inn {

BINDABLE(PartySelectionWindow, UiWindow);
BINDABLE(PartyButton, Component, Background, Label, ButtonIndex, OnClicked);
BINDABLE(PartyButtonController, Component);
BINDABLE(PartyRenameHandler, Component, PartyNameLabel, OnRenameClicked);

void PartyButton::Init(bool isEnabled, bool isSelected) {
    Label->Text = Format(ConstString.UI_Party, ButtonIndex + 1);
    ButtonSpriteProcedure::SetSmallChoice(*Background, isSelected, isEnabled);
}

void PartyButton::OnClicked() {
    Owner().GetInParents<PartyButtonController>()->OnPartyButtonClicked(ButtonIndex);
}

PartySelectionWindow& PartyButtonController::ParentWindow() const {
    return *Owner().GetInParents<PartySelectionWindow>();
}

int PartyButtonController::PartyCount() const {
    return static_cast<int>(
        Player().FormationDataManager->Of(ParentWindow().SelectsInfiniteParties()).size());
}

void PartyButtonController::Init() {
    const int partyCount = PartyCount();
    // The slot after the last party stays enabled: with 3 parties, indices 0 to 3 can be chosen
    // and 4 can't.
    for (const Ref<PartyButton>& button : Owner().GetAllInChildren<PartyButton>(Search::All))
        button->Init(button->ButtonIndex <= partyCount, button->ButtonIndex == activatedButtonIndex);
}

void PartyButtonController::OnPartyButtonClicked(int index) {
    if (index > PartyCount())
        return;
    // Set before Init, which compares the buttons with it to mark the chosen one.
    activatedButtonIndex = index;
    Init();
    ParentWindow().OnPartyButtonClicked(index);
}

void PartyRenameHandler::SetActiveParty(int activePartyIndex) {
    if (!PartyNameLabel)
        return;
    partyIndex = activePartyIndex;
    party = Player().FormationDataManager->partyList.FindByIndex(partyIndex);
    // Without a party, or without a name of its own, the label gets the default. An index of -1 is
    // raised to 0 and reads like the first slot.
    PartyNameLabel->Text = party && !party->UserDefinedName.IsEmpty()
                               ? party->UserDefinedName.Value()
                               : DefaultPartyName(std::max(partyIndex, 0));
}

void PartyRenameHandler::OnRenameClicked() {
    // A missing name leaves the label as it was.
    UiWinPopupChangePartyName::Create(party, partyIndex, Bind(this, [this](const Text& name) {
                                          if (!name.IsMissing())
                                              PartyNameLabel->Text = name.Value();
                                      }));
}

} // namespace inn
