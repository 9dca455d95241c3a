/*
 * Fills and runs the window in which a saved party is picked, its heroes are moved between cells,
 * and a stage is entered. Init sets the stage before the window is shown; from then on
 * UpdateDungeonPartyInfo rebuilds form and enteredPartyList from the saved parties by partyIndex,
 * after a party button, a closed editor, a saved move or a refresh. An enter button stores its
 * Entry and goes through the conditions, the test for an empty party and the price to
 * OnEntryChecked, and from there to ProcessEnterDungeon. The campaign's window adds a confirmed
 * repeat to this path, the advent's a payment with tickets.
 */
#include "dungeons/selection/PartySelection.h"

#include "app/GlobalObjectHolder.h"
#include "app/Unanswered.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/stages/StageSpecs.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "dungeons/entry/DungeonEntry.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/results/AutoRetryConfirm.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/icons/HeroIconLabels.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/PartyDataManager.h"
#include "heroes/parties/windows/FormationGrid.h"
#include "heroes/parties/windows/FormationTexts.h"
#include "heroes/parties/windows/UIWinPopUpPartyModification.h"
#include "items/ItemInventoryData.h"
#include "items/icons/ItemIconControls.h"
#include "items/payment/CheckCost.h"
#include "net/NetworkAPI.h"
#include "quests/main/MainQuestNotifyIcons.h"
#include "quests/tutorial/TutorialManager.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/procedures/CommonProcedure.h"

#include <algorithm>

namespace inn {

BINDABLE(UIWinPopUpDungeonPartySelection, PartySelectionWindow, MainTitleLabel, FormationNameLabel,
         PartyPowerLabel, FormationBuffDescription, PartyRenameHandler, PartyButtonController, PartyFormation,
         FreePlaceHint, PartyModifyButtonLabel, HelpItemName, HelpItemBuffText, HelpItemHolders,
         HelpItemSelectMainQuestNotiIcon, StaminaCost, EntryConditions, EnterButton,
         PartySettingButtonForTutorial, EnterButtonForTutorial, OnPartyModifyButtonClicked,
         OnEnterButtonClicked, ConditionCheckSuccessHandler);
BINDABLE(UiWinPopupScenarioDungeonPartySelection, UIWinPopUpDungeonPartySelection, AutoRetryButton,
         OnAutoRetryButtonClicked);
BINDABLE(UiWinPopUpAdventDungeonPartySelection, UIWinPopUpDungeonPartySelection, TicketValueLabel,
         AcquireTicketValueLabel, AdventTicketTipBox, AdventTicketButton, TicketEnterButton,
         OnTicketEnterButtonClicked, OnStaminaEnterButtonClicked);

namespace {

using Selection = UIWinPopUpDungeonPartySelection;

FormationDataManager& SavedParties() { return *Player().FormationDataManager; }

int AdventTickets() {
    return Player().InventoryData->GetMiscItemTotalCount(SharedConstants::AdventTicketBaseIndex);
}

// What comes after a chapter's last boss has the name of its first stage, and much stronger monsters.
std::string TitleOf(const StageSpec& stage) {
    const std::string name = StageSpecNameProcedure::FindUiName(stage);
    if (stage.Type != StageType::Scenario)
        return name;
    // The cast holds because stages of other types have returned above, with the bare name as
    // their title.
    const auto& scenario = static_cast<const ScenarioDungeonStageSpec&>(stage);
    return Format("{0}\n{1}, {2}", name, StageSpecNameProcedure::DifficultyOf(scenario),
                  Format(ConstString.UI_LevelFormat, stage.StageLevel));
}

// For all that DungeonEntry knows.
class DungeonPartyControl : public UIWinPopUpDungeonControlInterface {
public:
    explicit DungeonPartyControl(const StageSpec& stage) : targetStageSpec(stage) {}

    void EnterDungeonRequest(const HeroDataList& heroes, std::int64_t formID, bool isUseTicket,
                             int helpItemIndex, bool isInvokedFromTutorial) override {
        DungeonEntry{targetStageSpec, heroes, formID, isUseTicket, helpItemIndex, isInvokedFromTutorial}
            .EnterDungeonRequest();
    }

private:
    // A reference, so the spec has to outlive the control. The control can outlive the window,
    // because ProcessEnterDungeon copies the shared pointer into the callback that waits for the
    // server.
    const StageSpec& targetStageSpec;
};

// Fills a slot that has no saved party: no heroes, a default name, and the first owned formation
// with an ID below 200. First means in list order, not the lowest: owned IDs 201, 7, 3 give 7.
// With none below 200 it throws.
std::shared_ptr<Party> NewParty(int index) {
    constexpr int firstSpecialFormation = 200;
    const std::vector<int>& owned = SavedParties().availableFormationIDList;
    const auto formation = std::ranges::find_if(owned, [](int id) { return id < firstSpecialFormation; });
    if (formation == owned.end())
        throw std::runtime_error("The account has no formation for a new party.");
    return std::make_shared<Party>(0, Party::HeroMap(Empty), *formation, DefaultPartyName(index));
}

} // namespace

Ref<Selection> Selection::Create(const StageSpec& sSpec) {
    const auto window = Push<Selection>("UI2/Window/DungeonPartySelection/WinPopUpDungeonPartySelection");
    window->Init(sSpec);
    window->Show();
    return window;
}

void Selection::Init(const StageSpec& sSpec) {
    targetStageSpec = &sSpec;
    MainTitleLabel->Text = TitleOf(sSpec);
    ShowStaminaCost();
    partyControl = MakePartyControl();
    Game().CurrentBattleType = DungeonEntry::BattleTypeOf(sSpec.Type);

    PartyFormation->Clear();
    // Grey from the start: if the recent party is no longer in the list,
    // SelectRecentlyUsedFormation presses no button, and ShowReady does not run.
    ButtonSpriteProcedure::SetReady(*EnterButton, false);
    PartyButtonController->Init();
    SelectRecentlyUsedFormation();

    if (MainQuestNotifyIconChecker::NeedMainQuestNotification(
            PubRareRequestPlayType::InnSuccess, PubRareRequestMissionType::UsePotion, "Dungeon"))
        HelpItemSelectMainQuestNotiIcon->Show();
    SetHelpItemArea();
}

std::shared_ptr<UIWinPopUpDungeonControlInterface> Selection::MakePartyControl() const {
    return std::make_shared<DungeonPartyControl>(*targetStageSpec);
}

void Selection::ShowStaminaCost() const {
    if (StaminaCost)
        StaminaCost->SetAmount(targetStageSpec->RequireActingpower);
}

void Selection::Refresh() {
    ShowStaminaCost();
    UpdateDungeonPartyInfo();
    UiWindow::Refresh();
}

// --- The party

void Selection::SelectRecentlyUsedFormation() {
    const FormationDataManager& saved = SavedParties();
    // A recent ID of 0 means none, and the first button is pressed. Otherwise a party's place in
    // the list is its button's index: with IDs 7, 9, 12 and a recent ID of 9, button 1 is pressed.
    if (saved.RecentPartyID == 0 || saved.partyList.empty())
        return PartyButtonController->OnPartyButtonClicked(0);
    for (int index = 0; index < std::ssize(saved.partyList); ++index)
        if (saved.partyList[index]->InstanceID == saved.RecentPartyID)
            PartyButtonController->OnPartyButtonClicked(index);
}

void Selection::OnPartyButtonClicked(int index) {
    partyIndex = index;
    UpdateDungeonPartyInfo();
}

// Rebuilds what depends on the chosen party, from the saved data and not from what is on the
// screen. It renews form and enteredPartyList together, so that the power, the readiness and the
// entry request speak of the same heroes.
void Selection::UpdateDungeonPartyInfo() {
    // Dropped first: the cells are about to be filled anew, and a stale pick would turn the next
    // tap into a move.
    Pick(nullptr);
    form = SavedParties().Of(SelectsInfiniteParties()).FindByIndex(partyIndex);
    if (!form)
        form = NewParty(partyIndex);
    PartyButtonController->Init();
    if (PartyRenameHandler)
        PartyRenameHandler->SetActiveParty(partyIndex);
    const FormationSpec& formation = *form->Spec();
    FormationNameLabel->Text = FormationTitle(formation);
    FormationBuffDescription->Text = FormationBuffStringMaker::GetFormationBuffString(formation);

    PartyFormation->SetClickHandler(Bind(this, &Selection::OnClickedFormationIcon));
    for (const Ref<StandardIconHandler>& cell : PartyFormation->Icons()) {
        // Free cells have to take taps too, since a picked hero can be moved there.
        cell->SetClickableEvenWithNullData();
        cell->HeroStateLabelControl->SetLimitedGradeStatusOfHonorArena(honorArenaSeasonGrade);
        cell->HeroStateLabelControl->SetUpdatingStateLabelForHero();
        cell->HeroStateLabelControl->SetUpdatingBlindByHeroState();
    }
    PartyFormation->Show(formation, form->Heroes);

    enteredPartyList.clear();
    // Cells count from 1, icons from 0. The walk fixes the order of enteredPartyList: heroes in
    // cells 2 and 5 give a list of two, the one from cell 2 first.
    for (int cell = 1; cell <= std::ssize(PartyFormation->Icons()); ++cell)
        if (const auto* const hero = form->Heroes.Find(cell))
            enteredPartyList.push_back(*hero);
    PartyPowerLabel->Text =
        BattlePowerTextProcedure::BattlePowerText(PartyPowerProcedure::GetPartyPower(enteredPartyList));
    // True for an empty list as well, hence the second test below.
    const bool canAllGo = std::ranges::all_of(
        enteredPartyList, [](const auto& hero) { return HeroProcedure::CanRecruit(*hero); });
    ShowReady(canAllGo && !enteredPartyList.empty());
    FreePlaceHint->SetActive(CouldBeJoined());
    PartyModifyButtonLabel->Text = enteredPartyList.empty()
                                       ? ConstString.UI_Blacksmith_ItemModify_TargetHeroTitle
                                       : ConstString.UI_PartyModify_Text;
}

// A place is free, and somebody idle might take it.
bool Selection::CouldBeJoined() const {
    using Common = HeroInventoryControllerCommonProcedure;
    // An honorArenaSeasonGrade of Invalid means no limit by grade. Heroes count as the same by
    // HeroNumber, not by object, so a second hero with a member's number does not fit.
    const auto fits = [this](const std::shared_ptr<HeroData>& hero) {
        return HeroProcedure::CanRecruit(*hero) &&
               (honorArenaSeasonGrade == HeroGrade::Invalid ||
                honorArenaSeasonGrade == hero->HeroSpec->Grade) &&
               std::ranges::none_of(enteredPartyList, [&](const std::shared_ptr<HeroData>& member) {
                   return Common::HeroNumber(*member) == Common::HeroNumber(*hero);
               });
    };
    return !SelectsInfiniteParties() &&
           std::ssize(enteredPartyList) < UIWinPopUpPartyModification::maxHeroCount &&
           std::ranges::any_of(Player().HeroManager->AllHiredHeroes, fits);
}

void Selection::ShowReady(bool isReady) { ButtonSpriteProcedure::SetReady(*EnterButton, isReady); }

void Selection::OpenEditor(bool isFromTutorial) {
    if (!form)
        PartyButtonController->OnPartyButtonClicked(0);
    UIWinPopUpPartyModification& editor =
        SelectsInfiniteParties()
            ? *UiWinPopupInfinitePartyModification::Create(form, true)
            : *UIWinPopUpPartyModification::Create(form, true, honorArenaSeasonGrade, isFromTutorial);
    editor.OnClosed() += Bind(this, &Selection::UpdateDungeonPartyInfo);
}

// Moves a hero in two taps. The first picks the hero; the second drops the pick and, on another
// cell, moves the hero there, be it free or taken. A second tap on the same cell only drops the
// pick. A long press on a hero leaves the pick alone; on a free cell it counts as a tap.
void Selection::OnClickedFormationIcon(StandardIconHandler& icon, bool isLongPress) {
    if (PartyFormation->IsDark(icon))
        return;
    if (isLongPress && icon.TargetHeroData())
        return icon.OpenDetails();
    const Ref<StandardIconHandler> picked = checkedFormHeroIcon;
    Pick(!picked && icon.TargetHeroData() ? &icon : nullptr);
    const auto cellOf = [&cells = PartyFormation->Icons()](const Ref<StandardIconHandler>& cell) {
        return static_cast<int>(std::ranges::find(cells, cell) - cells.begin()) + 1;
    };
    if (picked && picked != &icon)
        MoveHero(cellOf(picked), cellOf(icon));
}

void Selection::Pick(StandardIconHandler* icon) {
    if (checkedFormHeroIcon)
        checkedFormHeroIcon->CheckControl->SetChecked(false);
    checkedFormHeroIcon = icon;
    if (icon)
        icon->CheckControl->SetChecked(true);
}

// Whoever stands there takes the other's place.
void Selection::MoveHero(int from, int to) {
    // The copy tells who stood where while form is being overwritten, and it is what the party
    // returns to on a failure. A hero must stand at from, as the result of Find is read without a
    // test; Pick is given only icons with a hero. With A in 1 and B in 4, moving 1 to 4 swaps
    // them; moving 1 to 5 leaves 1 free.
    const Party::HeroMap before = form->Heroes.Copy();
    form->Heroes.Set(to, *before.Find(from));
    if (const auto* const other = before.Find(to))
        form->Heroes.Set(from, *other);
    else
        form->Heroes.Remove(from);

    const auto unanswered = std::make_shared<Unanswered>();
    // Holds the changed party itself, so the way back still reaches it if another one has been
    // chosen since. Success empties the steps before redrawing, so that an accepted move is not
    // undone.
    unanswered->Steps = [party = form, before](ServerFailureType) { party->SetHeroes(before); };
    const auto saved = [unanswered, show = Bind(this, &Selection::UpdateDungeonPartyInfo)] {
        unanswered->Steps = {};
        show();
    };
    SavedParties().Of(SelectsInfiniteParties()).Update(*form, saved);
}

// --- The potion

void Selection::SetHelpItemArea() {
    const std::vector<Ref<StandardIconHandler>>& icons = HelpItemHolders->Icons();
    // Advances only for items that are shown, so the icons fill without gaps. Potions beyond the
    // last icon are passed over; that test has to stay ahead of the dereference.
    auto icon = icons.begin();
    for (const ItemGenBaseSpec& item : Specs().ItemGenSpec->GetAllIItemSpecs()) {
        if (item.ItemSubCategory != ItemSubCategory::CombatConsumable ||
            item.QuestType != ItemQuestType::Normal || icon == icons.end())
            continue;
        StandardIconHandler& shown = **icon++;
        const int held = Player().InventoryData->GetMiscItemTotalCount(item.UniqueIndex);
        shown.UpdateFrom(&item, 1, false);
        shown.MiscItemIconControl->SetCustomCount(held);
        shown.SetButtonColor(held > 0);
        if (held > 0)
            shown.SetClickHandler(Bind(this, &Selection::OnHelpItemIconClicked));
        else
            shown.SetClickHandlerType(StandardIconClickHandler::NoClick);
    }
    HelpItemBuffText->Text = ConstString.UI_NoSelectedItemMsg;
}

void Selection::OnHelpItemIconClicked(StandardIconHandler& icon, bool isLongPress) {
    if (isLongPress)
        return icon.OpenDetails();
    // Read before the loop changes the marks. A tap on the marked potion unmarks it, a tap on
    // another moves the mark.
    const bool isChosen = !icon.CheckControl->IsChecked();
    for (const Ref<StandardIconHandler>& each : HelpItemHolders->Icons())
        each->CheckControl->SetChecked(isChosen && each == &icon);
    const ItemGenBaseSpec& item = icon.TargetItemData()->BaseSpec();
    selectedHelpItemIndex = isChosen ? item.UniqueIndex : 0;
    HelpItemName->Owner().SetActive(isChosen);
    HelpItemName->Text = isChosen ? Specs().ItemNameLangSpec->FindByName(item.UiNameId) : "";
    HelpItemBuffText->Text = isChosen ? HelpItemStringMaker::HelpItemDescription(&item, true)
                                      : ConstString.UI_NoSelectedItemMsg.Value();
}

// --- Entering

void Selection::CheckAndEnter(Entry how) {
    // The success handler takes no argument, so the pressed button is remembered here, before the
    // check that leads to the handler.
    entry = how;
    EntryConditions->CheckConditions();
}

// A tutorial calls this directly, and then entry keeps its last value. CanPayOrTell has already
// told the player when it returns false, so nothing is added here.
void Selection::ConditionCheckSuccessHandler() {
    if (enteredPartyList.empty())
        UiWinSimpleNotification::CreateA1(ConstString.UI_TrainingRoom_NoHeroSelected);
    else if (CanPayOrTell())
        OnEntryChecked();
}

// Only compares; nothing is deducted here. Holding exactly the price is enough: 5 tickets pay for
// 5. OnRepeat is paid with stamina. The cast relies on ForTicket being set by the advent window
// alone, whose Create takes such a spec.
bool Selection::CanPayOrTell() const {
    if (entry == Entry::ForTicket) {
        if (AdventTickets() >=
            static_cast<const AdventDungeonStageSpec&>(*targetStageSpec).RequireActingticket)
            return true;
        UiWinSimpleNotification::CreateA1(ConstString.UI_NotEnoughTicketDesc);
    } else {
        if (Player().AccountData.Stamina >= targetStageSpec->RequireActingpower)
            return true;
        CommonProcedure::CreateNotEnoughStaminaPopUp();
    }
    return false;
}

void Selection::ProcessEnterDungeon(bool useTicket) {
    // An entry ends a repeat that is still on, which is why EnterOnRepeat activates it afterwards.
    SceneObjects().AutoRetryScenarioDungeonManager->HideAndDeactivate();
    const std::int64_t formID = form->InstanceID;
    const int helpItem = entry == Entry::OnRepeat ? 0 : selectedHelpItemIndex;
    // Takes copies of what it needs and no pointer to the window, because the answer may come
    // after the window has changed or closed.
    const auto start = [=, control = partyControl, heroes = enteredPartyList] {
        control->EnterDungeonRequest(heroes, formID, useTicket, helpItem, TutorialManager::IsPlaying());
    };
    if (SavedParties().RecentPartyID == formID)
        return start();
    // The local ID changes and the run starts only in the callback, so neither gets ahead of the
    // server.
    Game().Network().Party.UpdateRecentFormation(formID, [=] {
        SavedParties().SetRecentPartyID(formID);
        start();
    });
}

std::shared_ptr<PartyData> Selection::GetPartyDataForTutorial() const {
    return Player().PartyManager->CreateParty(0, PartyType::ScenarioDungeon, enteredPartyList,
                                              targetStageSpec, 0, form->InstanceID, nullptr, false);
}

// --- The campaign's

Ref<UiWinPopupScenarioDungeonPartySelection>
UiWinPopupScenarioDungeonPartySelection::Create(const ScenarioDungeonStageSpec& sSpec) {
    const auto window = Push<UiWinPopupScenarioDungeonPartySelection>(
        "UI2/Window/DungeonPartySelection/WinPopupScenarioDungeonPartySelection");
    window->Init(sSpec);
    // The very first stage does not show the mark by which the repeating is stopped.
    window->AutoRetryButton->SetActive(sSpec.StageIndex != 1);
    window->Show();
    return window;
}

void UiWinPopupScenarioDungeonPartySelection::ShowReady(bool isReady) {
    UIWinPopUpDungeonPartySelection::ShowReady(isReady);
    Sprite& repeat = *AutoRetryButton->Get<Sprite>();
    isReady ? ButtonSpriteProcedure::SetActivatedButtonSprite(repeat)
            : ButtonSpriteProcedure::SetDisabledButtonSprite(repeat);
}

// Conditions and price have been checked for both buttons by now. A repeat starts nothing yet:
// EnterOnRepeat is left to the confirm window.
void UiWinPopupScenarioDungeonPartySelection::OnEntryChecked() {
    if (entry != Entry::OnRepeat)
        return EnterDungeon();
    UiWinPopUpScenarioDungeonAutoRetryConfirm::Create(
        static_cast<const ScenarioDungeonStageSpec&>(*targetStageSpec),
        Bind(this, &UiWinPopupScenarioDungeonPartySelection::EnterOnRepeat));
}

void UiWinPopupScenarioDungeonPartySelection::EnterOnRepeat() {
    // This has to come first: it hides and deactivates the manager, which would undo an earlier
    // Activate.
    EnterDungeon();
    SceneObjects().AutoRetryScenarioDungeonManager->Activate();
}

// --- The advent's

Ref<UiWinPopUpAdventDungeonPartySelection>
UiWinPopUpAdventDungeonPartySelection::Create(const AdventDungeonStageSpec& spec) {
    const auto window = Push<UiWinPopUpAdventDungeonPartySelection>(
        "UI2/Window/AdventDungeon/WinPopUpAdventDungeonPartySelection");
    window->Init(spec);
    window->TicketValueLabel->Text = Format("{0:n0}", AdventTickets());
    window->AcquireTicketValueLabel->Text = Format("{0}", spec.RequireActingticket);
    window->AdventTicketTipBox->Name = window->AdventTicketButton->Name =
        Specs().ItemGenSpec->FindBaseSpec(SharedConstants::AdventTicketBaseIndex)->IconName;
    window->Show();
    return window;
}

// Both buttons follow the party alone. A lack of tickets or stamina is told after the press, by
// CanPayOrTell.
void UiWinPopUpAdventDungeonPartySelection::ShowReady(bool isReady) {
    UIWinPopUpDungeonPartySelection::ShowReady(isReady);
    ButtonSpriteProcedure::SetReady(*TicketEnterButton, isReady);
}

} // namespace inn
