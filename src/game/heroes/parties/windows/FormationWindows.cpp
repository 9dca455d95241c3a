/*
 * Runs three windows: a list of formations to choose from, the purchase of the next level, and its
 * result. A chosen row writes its id into the shared party at once, and the rows then redraw by
 * comparing their id with the party's; heroes change cells on confirming. A row's level-up button
 * opens the second window, whose success opens the third and then hands the new id back to the row
 * through a callback. The id kept in specID is the basis for both reseating and cancelling.
 */
#include "heroes/parties/windows/FormationWindows.h"

#include "app/account/PlayerData.h"
#include "constants/Looks.h"
#include "constants/Names.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/heroes/FormationSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/BBCodeType.h"
#include "foundation/text/Format.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/windows/FormationGrid.h"
#include "heroes/parties/windows/FormationTexts.h"
#include "items/payment/CheckCost.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/windows/ExternalInputController.h"

namespace inn {

BINDABLE(UIWinPopUpFormationSelect, UiWindow, FormationList, OnConfirmButtonClicked, OnCancelButtonClicked);
BINDABLE(FormationListItem, BaseListItem, FormationNameLabel, FormationBuffLabel, ReinforceButtonLabel,
         Background, ReinforceButtonSprite, UseButtonSprite, IsUsing, FormationHolder, OnUseButtonClicked,
         OnReinforceButtonClicked);
BINDABLE(UIWinPopUpFormationReinforcement, UiWindow, FormationHolder, BeforeFormationNameLabel,
         AfterFormationNameLabel, BuffString, NecessaryGold, ConditionCheckSuccessHandler);
BINDABLE(UIWinPopUpFormationReinforceComplete, UiWindow, FormationHolder, FormationNameLabel,
         FormationBuffLabel);

namespace {

// Keys of the reserves, both ends included, which makes ten.
constexpr int firstReserve = 10, lastReserve = 19;

// For ids that must exist: a missing one throws here, whereas FillList passes over it.
const FormationSpec& Formation(int id) {
    if (const FormationSpec* const spec = Specs().FormationSpecManager->FindByIndex(id))
        return *spec;
    throw std::out_of_range(Format("There is no formation {0}.", id));
}

} // namespace

// --- Choosing

Ref<UIWinPopUpFormationSelect> UIWinPopUpFormationSelect::Create(std::shared_ptr<Party> form) {
    const auto window = Push<UIWinPopUpFormationSelect>("UI2/Window/Formation/WinPopUpFormationSelect");
    // Read before the move on the next line, which leaves form null.
    window->specID = form->SpecID;
    window->party = std::move(form);
    window->FillList();
    window->Show();
    return window;
}

void UIWinPopUpFormationSelect::FillList() {
    using Data = FormationListItem::Data;
    List<std::shared_ptr<Data>> rows = Empty;
    const auto add = [&](int id) {
        if (const FormationSpec* const spec = Specs().FormationSpecManager->FindByIndex(id))
            rows.Add(std::make_shared<Data>(Data{spec, this}));
    };
    // The party's own formation comes first, and is listed even if GetAllAvailableFormation lacks
    // it. The loop skips that id so that it doesn't appear twice.
    add(specID);
    for (const int id : Player().FormationDataManager->GetAllAvailableFormation())
        if (id != specID)
            add(id);
    FormationList->SetData(rows, true);
}

void UIWinPopUpFormationSelect::OnOpenEvent(bool) {
    ExternalInputController::Instance->SetEscapeKeyEvent(
        *this, Bind(this, &UIWinPopUpFormationSelect::OnCancelButtonClicked));
}

void UIWinPopUpFormationSelect::OnClickedListItem(int formationID) {
    party->SetSpecID(formationID);
    // The row that loses the mark must be redrawn as well as the one that gains it, which is why a
    // click goes through the window and not just to its row.
    for (const Ref<BaseListItem>& row : FormationList->getItemList())
        As<FormationListItem>(*row)->Refresh();
}

void UIWinPopUpFormationSelect::OnConfirmButtonClicked() {
    // Choosing another formation and then the first one again leaves the seats untouched.
    if (party->SpecID != specID)
        ReseatHeroes();
    Hide();
}

// Heroes keep their rank in PositionNumbers, not their key: with places 1, 3 before and 2, 5
// after, the hero on 3 goes to 5. The new map is filled completely before the party's heroes are
// replaced, because move reads them from the party.
void UIWinPopUpFormationSelect::ReseatHeroes() {
    Party::HeroMap seats = Empty;
    const auto move = [&](int from, int to) {
        if (const auto* const hero = party->Heroes.Find(from))
            seats.Set(to, *hero);
    };
    const std::vector<int>& before = Formation(specID).PositionNumbers;
    const std::vector<int>& after = Formation(party->SpecID).PositionNumbers;
    // The new formation needs at least as many places as the old one, otherwise at throws before
    // the party is touched.
    for (std::size_t place = 0; place < before.size(); ++place)
        move(before[place], after.at(place));
    // Reserve keys don't depend on the formation, so these heroes stay where they are. Without
    // this loop they would be missing from seats and so leave the party.
    for (int key = firstReserve; key <= lastReserve; ++key)
        move(key, key);
    party->SetHeroes({});
    party->SetHeroes(seats);
}

void UIWinPopUpFormationSelect::OnCancelButtonClicked() {
    // The formation may have gained a level since the window opened, so the old id goes through
    // OwnedLevelOf. The heroes need no undoing, since this window moves them on confirming.
    party->SetSpecID(Player().FormationDataManager->OwnedLevelOf(specID));
    Hide();
}

void FormationListItem::OnSetItemData(int, ListEntry entry) {
    data = entry.As<std::shared_ptr<Data>>();
    Refresh();
}

// Draws everything from data and the window's current choice, so it serves a newly assigned entry,
// a changed choice and a level-up alike.
void FormationListItem::Refresh() {
    const FormationSpec& spec = *data->Spec;
    FormationNameLabel->Text = FormationTitle(spec);
    FormationBuffLabel->Text = FormationBuffStringMaker::GetFormationBuffString(spec);
    FormationHolder->ShowPlaces(spec);

    const bool isHighest = spec.Lv >= SharedConstants::MaxFormationLevel;
    ReinforceButtonLabel->Text =
        isHighest ? ConstString.UI_FormationReinforcementMaxLevel : ConstString.UI_FormationReinforcement;
    ReinforceButtonSprite->Name =
        isHighest ? ClientConstants::DeactivatedButtonSpriteName : ClientConstants::ActivatedButtonSpriteName;

    const bool isUsing = data->ParentWindow->IsUsing(spec.UniqueID);
    if (IsUsing)
        IsUsing->SetActive(isUsing);
    ButtonSpriteProcedure::SetChosen(*UseButtonSprite, isUsing);
    Background->Alpha = isUsing ? 0.5f : 1;
}

void FormationListItem::OnUseButtonClicked() { data->ParentWindow->OnClickedListItem(data->Spec->UniqueID); }

void FormationListItem::OnReinforceButtonClicked() {
    // The same test as in Refresh. Beyond it, Create would look for a level above the highest.
    if (data->Spec->Lv >= SharedConstants::MaxFormationLevel)
        return;
    // The callback may come after this row has been given another entry. The captured levelled is
    // the entry that was clicked, so the new spec goes there, while Refresh draws whatever entry
    // the row holds by then.
    UIWinPopUpFormationReinforcement::Create(*data->Spec, Bind(this, [this, levelled = data](int id) {
        levelled->Spec = &Formation(id);
        Refresh();
    }));
}

// --- Levelling up

Ref<UIWinPopUpFormationReinforcement> UIWinPopUpFormationReinforcement::Create(const FormationSpec& spec,
                                                                               Callback callback) {
    // The next level of a formation has the following id: 12 leads to 13. It is looked up before
    // Push, so that a throw opens no window.
    const FormationSpec& next = Formation(spec.UniqueID + 1);
    const auto window =
        Push<UIWinPopUpFormationReinforcement>("UI2/Window/Formation/WinPopUpFormationReinforcement");
    window->nextSpec = &next;
    window->callbackHandler = std::move(callback);
    window->FormationHolder->ShowPlaces(spec);
    window->NecessaryGold->SetAmount(next.GoldCost);
    window->BeforeFormationNameLabel->Text = FormationTitle(spec);
    window->AfterFormationNameLabel->Text = Format(ClientConstants::BlueFormationNameFormat, next.Lv,
                                                   FormationName(next), GetBBCode(BBCodeType::Blue));
    window->BuffString.at(0)->Text =
        FormationBuffStringMaker::GetFormationBuffStringForReinforce(spec, false);
    window->BuffString.at(1)->Text = FormationBuffStringMaker::GetFormationBuffStringForReinforce(next, true);
    window->Show();
    return window;
}

// nextSpec is the level to be reached, while LevelupFormation is given the id one below it, that
// of the present level. The result is shown from its callback and not straight away.
void UIWinPopUpFormationReinforcement::ConditionCheckSuccessHandler() {
    Player().FormationDataManager->LevelupFormation(
        nextSpec->UniqueID - 1, Bind(this, &UIWinPopUpFormationReinforcement::ShowResult));
}

void UIWinPopUpFormationReinforcement::ShowResult() {
    Hide();
    UIWinPopUpFormationReinforceComplete::Create(nextSpec->UniqueID);
    // Calling an empty std::function would throw, so a caller may pass none.
    if (callbackHandler)
        callbackHandler(nextSpec->UniqueID);
}

Ref<UIWinPopUpFormationReinforceComplete> UIWinPopUpFormationReinforceComplete::Create(int specID) {
    const FormationSpec& spec = Formation(specID);
    const auto window =
        Push<UIWinPopUpFormationReinforceComplete>("UI2/Window/Formation/WinPopUpFormationReinforceComplete");
    window->FormationHolder->ShowPlaces(spec);
    window->FormationNameLabel->Text =
        Format(ConstString.UI_FloorReinforceResultLabel, spec.Lv, FormationName(spec));
    window->FormationBuffLabel->Text = FormationBuffStringMaker::GetFormationBuffString(spec);
    window->Show();
    return window;
}

} // namespace inn
