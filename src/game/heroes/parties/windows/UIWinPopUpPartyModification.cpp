/*
 * Edits a party in one loop: a click in the hero list or on a cell leads to Seat or Unseat, these
 * change party->Heroes, and ShowParty redraws the window from the party. Init first records the
 * heroes' ids and the formation id, so that changes can be undone. Saving compares the heroes
 * before and after to choose between adding, removing and updating, and keeps an undo ready for a
 * refusal; cancelling undoes at once. isDecided marks that the player has ended the editing, so
 * that OnClosingEvent leaves the party alone.
 */
#include "heroes/parties/windows/UIWinPopUpPartyModification.h"

#include "app/Unanswered.h"
#include "app/account/PlayerData.h"
#include "data/heroes/HeroGrowthSpecs.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroIconLabels.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/PartyDataManager.h"
#include "heroes/parties/windows/FormationGrid.h"
#include "heroes/parties/windows/FormationTexts.h"
#include "heroes/parties/windows/FormationWindows.h"
#include "items/windows/SortFilterWindows.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/ExternalInputController.h"

#include <algorithm>

namespace inn {

BINDABLE(UIWinPopUpPartyModification, UiWindow, FormationNameLabel, FormationBuffDescription, PartyPowerLabel,
         HeroSelectSubTitleLabel, FormationHolder, HeroController, OnMoreInfoButtonClicked,
         OnClickedFormationSelect, OnClickedPartySave, OnClickedClose);
BINDABLE(UiWinPopupInfinitePartyModification, UIWinPopUpPartyModification);

static FormationDataManager& SavedParties() { return *Player().FormationDataManager; }

Ref<UIWinPopUpPartyModification> UIWinPopUpPartyModification::Create(std::shared_ptr<Party> formation,
                                                                     bool needStatus,
                                                                     HeroGrade honorArenaSeasonGrade,
                                                                     bool isCalledFromTutorial) {
    const auto window =
        Push<UIWinPopUpPartyModification>("UI2/Window/PartySetting/WinPopUpPartyModification");
    // Set before Init, which passes the grade on to the cells and to the hero list.
    window->honorArenaSeasonGrade = honorArenaSeasonGrade;
    window->isCalledFromTutorial = isCalledFromTutorial;
    window->Init(std::move(formation), needStatus);
    window->Show();
    return window;
}

Ref<UiWinPopupInfinitePartyModification>
UiWinPopupInfinitePartyModification::Create(std::shared_ptr<Party> party, bool needStatus) {
    const auto window = Push<UiWinPopupInfinitePartyModification>(
        "UI2/Window/PartySetting/WinPopupInfinitePartyModification");
    window->Init(std::move(party), needStatus);
    window->Show();
    return window;
}

void UIWinPopUpPartyModification::Init(std::shared_ptr<Party> edited, bool needStatus) {
    party = std::move(edited);
    isStatusNeeded = needStatus;
    // Must be recorded before the first edit, as both TakeChangesBack and the choice of request in
    // OnClickedPartySave rely on it.
    originalHeroDic = party->HeroInstanceIDs();
    originalFormSpecID = party->SpecID;
    // The counterpart is RemoveIfTemporary, which tests for the same id 0.
    if (party->InstanceID == 0)
        SavedParties().Of(HasReserves()).AddTemporary(party);

    FormationHolder->SetClickHandler(Bind(this, &UIWinPopUpPartyModification::OnCellClicked));
    for (const Ref<StandardIconHandler>& cell : FormationHolder->Icons()) {
        cell->HeroStateLabelControl->SetLimitedGradeStatusOfHonorArena(honorArenaSeasonGrade);
        cell->HeroStateLabelControl->SetUpdatingStateLabelForHero();
    }
    // The list must be set up before ShowParty, which ticks its entries.
    SetUpHeroList();
    ShowParty();
}

void UIWinPopUpPartyModification::SetUpHeroList() {
    HeroController->SetSortActionTypeFirst();
    HeroController->SetHonorArenaSeasonGrade(honorArenaSeasonGrade);
    HeroController->SetAutoStatusLabel();
    if (isStatusNeeded)
        HeroController->SetAutoBlindIcon();
    // selectedHeroList is still empty at this point; ShowParty fills it afterwards.
    HeroController->CreateListContents(selectedHeroList, false);
    HeroController->Clicked += Bind(this, &UIWinPopUpPartyModification::OnListClicked);
    HeroController->Owner().GetInChildren<SortAndFilterButton>()->MaxCount = Capacity();
}

void UIWinPopUpPartyModification::OnOpenEvent(bool isByRefresh) {
    // The first opening was already drawn by Init. A later one draws again, because the party may
    // have got another formation or other seats in the selection window.
    if (isByRefresh)
        ShowParty();
    ExternalInputController::Instance->SetEscapeKeyEvent(
        *this, Bind(this, &UIWinPopUpPartyModification::OnClickedClose));
}

void UIWinPopUpPartyModification::ShowParty() {
    const FormationSpec& formation = *party->Spec();
    FormationNameLabel->Text = FormationTitle(formation);
    FormationBuffDescription->Text = FormationBuffStringMaker::GetFormationBuffString(formation);
    FormationHolder->Show(formation, party->Heroes);

    // Rebuilt from the party rather than kept up to date in Seat and Unseat, so that the count,
    // the power and the ticks below agree with the seats.
    selectedHeroList.Clear();
    for (const auto& [cell, hero] : party->Heroes)
        selectedHeroList.Add(hero);
    PartyPowerLabel->Text = BattlePowerTextProcedure::BattlePowerText(
        PartyPowerProcedure::GetPartyPower(selectedHeroList.Edit()));
    HeroSelectSubTitleLabel->Text = selectedHeroList.Count() < Capacity()
                                        ? ConstString.UI_Blacksmith_ItemModify_TargetHeroTitle
                                        : ConstString.UI_PartyIsFull;
    for (const HeroContext& entry : HeroController->IconDataList)
        entry->IsChecked = selectedHeroList.Contains(entry->TargetData);
    HeroInventoryControllerCommonProcedure::UpdateSameHeroStatus(selectedHeroList, *HeroController,
                                                                 Capacity());
}

// --- Choosing

void UIWinPopUpPartyModification::OnListClicked(const HeroContext& entry, bool isLongPress) {
    // The tick decides the direction: a ticked hero leaves, an unticked one joins if CanJoin
    // allows it, and otherwise nothing happens.
    if (isLongPress)
        HeroController->FindIcon(entry->TargetData)->IconHandler->OpenDetails();
    else if (entry->IsChecked)
        Unseat(entry->TargetData);
    else if (CanJoin(*entry))
        Seat(entry->TargetData);
}

void UIWinPopUpPartyModification::OnCellClicked(StandardIconHandler& cell, bool isLongPress) {
    if (isLongPress)
        cell.OpenDetails();
    else
        Unseat(cell.TargetHeroData());
}

bool UIWinPopUpPartyModification::CanJoin(
    const InventoryIconContext<std::shared_ptr<HeroData>>& entry) const {
    const HeroData& hero = *entry.TargetData;
    const bool isBusy = isStatusNeeded && !hero.ActionType.IsActionType(HeroActionType::DoNothing);
    // Invalid means that no grade is demanded; otherwise the hero's grade must match exactly, so a
    // higher one is refused too.
    const bool hasWrongGrade =
        honorArenaSeasonGrade != HeroGrade::Invalid && honorArenaSeasonGrade != hero.HeroSpec->Grade;
    return selectedHeroList.Count() < Capacity() && !isBusy && !hasWrongGrade && entry.IsButtonColorActive;
}

// Takes the first free cell, the formation's places before the bench. With five places, a capacity
// of five adds no bench cells, while a larger one adds keys from FirstReserve upwards until there
// are as many cells as heroes allowed. Heroes.Add refuses an occupied key, which sends the loop on
// to the next.
void UIWinPopUpPartyModification::Seat(const std::shared_ptr<HeroData>& hero) {
    std::vector<int> cells = party->Spec()->PositionNumbers;
    for (int bench = Party::FirstReserve; std::ssize(cells) < Capacity(); ++bench)
        cells.push_back(bench);
    for (const int cell : cells)
        if (party->Heroes.Add(cell, hero))
            break;
    ShowChange(hero);
}

void UIWinPopUpPartyModification::Unseat(const std::shared_ptr<HeroData>& hero) {
    // This compares pointers, so the argument must be the very record that sits in the party;
    // another record of the same hero would throw.
    const auto seat = std::ranges::find(party->Heroes, hero, &Party::HeroMap::value_type::second);
    if (seat == party->Heroes.end())
        throw std::runtime_error("Wrong PartyData");
    // int{} copies the key, since seat->first belongs to the entry that is being removed.
    party->Heroes.Remove(int{seat->first});
    ShowChange(hero);
}

void UIWinPopUpPartyModification::ShowChange(const std::shared_ptr<HeroData>& hero) {
    // The list may have no entry for this hero; the party is redrawn all the same.
    if (const HeroContext entry = HeroController->FindContext(hero))
        entry->IsNeedToCheckParty = true;
    ShowParty();
}

// --- Buttons

void UIWinPopUpPartyModification::OnMoreInfoButtonClicked() {
    UiWinMoreInfo::Create(ConstString.UI_PartySetting_Title, "Setup_Party");
}

void UIWinPopUpPartyModification::OnClickedFormationSelect() { UIWinPopUpFormationSelect::Create(party); }

void UIWinPopUpPartyModification::OnClickedPartySave() {
    if (isCalledFromTutorial)
        return Close();
    const bool hadHeroes = !originalHeroDic.IsEmpty(), hasHeroes = !party->Heroes.IsEmpty();
    // An empty party passes, since saving it means removing it. One with heroes but no starter
    // keeps the window open, with a temporary entry still in place.
    if (hasHeroes && !party->HasStarter()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_InfiniteDungeon_NoStartUpHero);
        return;
    }
    // The temporary entry has to go before Add puts the party among the saved ones.
    RemoveIfTemporary();
    // Empty before and after, so there is nothing to send.
    if (!hadHeroes && !hasHeroes)
        return Close();
    const auto unanswered = std::make_shared<Unanswered>(); // a save that is refused is taken back
    // The undo is bound to the account data and holds the party and the old values itself, because
    // this window is already hidden when the answer comes. The formation id goes through
    // OwnedLevelOf, so that a level-up made in the meantime stays.
    unanswered->Steps = Bind(&Player().AccountData,
                             [edited = party, heroes = originalHeroDic,
                              specID = SavedParties().OwnedLevelOf(originalFormSpecID)](ServerFailureType) {
                                 edited->SetHeroInstanceIDs(heroes);
                                 edited->SetSpecID(specID);
                             });
    // Drops the undo before raising closed, so that listeners meet a save that is final. The
    // captured pointers keep both objects alive without the window.
    const auto tell = [closed = closed, unanswered] {
        unanswered->Steps = {};
        (*closed)();
    };
    const PartyList& saved = SavedParties().Of(HasReserves());
    // Judged by the number of heroes at the opening and now: 0 then 3 adds, 3 then 0 removes, 3
    // then 4 updates.
    if (!hadHeroes)
        saved.Add(*party, tell);
    else if (!hasHeroes)
        saved.Remove(party->InstanceID, tell);
    else
        saved.Update(*party, tell);
    // Set before Hide, so that OnClosingEvent doesn't undo edits that have just been sent.
    isDecided = true;
    Hide();
}

void UIWinPopUpPartyModification::OnClickedClose() {
    // The party is restored before Close raises closed, so that listeners find the old state.
    TakeChangesBack();
    Close();
}

// A way from a hero's details to the pub, say, closes all windows.
void UIWinPopUpPartyModification::OnClosingEvent() {
    // Closing without a decision counts as cancelling.
    if (!isDecided)
        TakeChangesBack();
}

void UIWinPopUpPartyModification::TakeChangesBack() {
    party->SetHeroInstanceIDs(originalHeroDic);
    party->SetSpecID(SavedParties().OwnedLevelOf(originalFormSpecID));
    RemoveIfTemporary();
}

void UIWinPopUpPartyModification::RemoveIfTemporary() const {
    if (party->InstanceID == 0)
        SavedParties().Of(HasReserves()).RemoveTemporary();
}

void UIWinPopUpPartyModification::Close() {
    // For endings without a request: closed is raised here at once, while a save leaves that to
    // its answer.
    isDecided = true;
    (*closed)();
    Hide();
}

} // namespace inn
