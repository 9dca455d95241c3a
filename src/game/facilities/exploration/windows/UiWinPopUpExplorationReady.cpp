/*
 * Gathers a spot, a party and a help item, previews what they give, and asks the server to start
 * the expedition. Create runs Init, where the difficulty control reports a spec through
 * onSpecChanged, and then hands over the party. A change of spec or party ends in
 * UpdatePartySkillPowerAndTime, which works out the figures again from targetSpec and
 * selectedHeroList. The help item takes its own path through ShowHelpItems and matters again when
 * the request is sent. The inventory and the window change in the answer to that request, not when
 * the button is pressed.
 */
#include "facilities/exploration/windows/UiWinPopUpExplorationReady.h"

#include "app/GameInstance.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "app/platform/AnalyticsEvent.h"
#include "data/SpecManagers.h"
#include "data/formulas/Exploration.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/exploration/windows/UiWinPopUpExplorationPartySelection.h"
#include "facilities/labor/windows/WorkRow.h"
#include "heroes/HeroData.h"
#include "heroes/parties/windows/FormationTexts.h"
#include "items/ItemInventoryData.h"
#include "items/icons/ItemIconControls.h"
#include "items/payment/CheckCost.h"
#include "items/windows/ItemDetailWindows.h"
#include "items/windows/ItemDisplays.h"
#include "net/NetworkAPI.h"
#include "quests/main/MainQuestNotifyIcons.h"
#include "ui/animation/ReadyMarkTweener.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiWinPopUpExplorationReadyGuerrillaDifficultyControl, Component, GuerrillaDifficultyIcons,
         GuerrillaDifficultyButtonSprites, OnEasyButtonClicked, OnNormalButtonClicked, OnHardButtonClicked);
BINDABLE(UiWinPopUpExplorationReady, UiWindow, RegionName, ProductionPowerRequirementLabel, DurationText,
         PartyPowerText, HelpItemNameText, HelpItemBuffText, BackgroundTexture, CheckCost, RewardItemHolders,
         PartyMemberHolders, HelpItemHolders, PartyModifyButton, HelpItemSelectMainQuestNotiIcon,
         ReadyToWorkMark, GuerrillaInfo, OnClickedPartyModifyButton, ConditionCheckSuccessHandler);

namespace {

using Difficulties = UiWinPopUpExplorationReadyGuerrillaDifficultyControl;
using Ready = UiWinPopUpExplorationReady;

// The list is held by value, so the erasure does not reach the spec manager's own. Items with a
// quest type other than Normal are left out, and the places of the rest match the icons in
// ShowHelpItems.
std::vector<const ItemGenBaseSpec*> HelpItems() {
    auto items = Specs().ItemGenSpec->ItemSubCategoryMap(ItemSubCategory::ExplorationConsumable);
    std::erase_if(items,
                  [](const ItemGenBaseSpec* item) { return item->QuestType != ItemQuestType::Normal; });
    return items;
}

// Runs once the server has accepted the start. An index without a base spec ends it at once, so
// nothing is removed from the inventory for it.
void UseHelpItem(int index) {
    const ItemGenBaseSpec* const item = Specs().ItemGenSpec->FindBaseSpec(index);
    if (!item)
        return;
    Player().InventoryData->RemoveMiscItem(index, 1);
    // The skill is looked up at level 0. The deed is told just for an item whose skill raises the
    // find rate; another item is used up without it.
    if (const auto* const skill = Specs().PassiveSkillSpec->GetSpecByIdAndLevel(item->HasPassiveID, 0);
        skill && skill->FindBonusRate > 0)
        Deeds::Tell({PubRareRequestMissionType::UsePotion, "Exploration"});
}

} // namespace

// --- The difficulty

void Difficulties::Init(int baseIndex) {
    // One index holds both spot and difficulty. The spot is kept as the base to which
    // ChangeDifficulty adds, and the difficulty is capped at 2, the last of the three buttons, so
    // a 3 would choose hard.
    baseSpecIndex = CommonCalculator::SpotOf(baseIndex);
    ChangeDifficulty(std::min(CommonCalculator::DifficultyOf(baseIndex), 2));
}

// Difficulties of one spot lie a fixed step apart: easy is the base index itself, hard is the base
// plus two steps. The listener hears of the spec even if the same difficulty is chosen again.
void Difficulties::ChangeDifficulty(int difficulty) {
    if (onSpecChanged)
        onSpecChanged(Specs().ExplorationSpec->GetSpec(
            baseSpecIndex + difficulty * CommonCalculator::ExplorationDifficultyStep));
    SelectButton(difficulty);
}

// With three icons and index 1 the names end in "off_01", "on_02" and "off_03", as the pictures
// count from one. There must be a button sprite for each icon, since at() throws where one is
// lacking.
void Difficulties::SelectButton(int index) {
    for (std::size_t each = 0; each < GuerrillaDifficultyIcons.size(); ++each) {
        const bool isChosen = std::cmp_equal(each, index);
        GuerrillaDifficultyIcons[each]->Name =
            Format("ui_icn_exploration_{0}_0{1}", isChosen ? "on" : "off", each + 1);
        ButtonSpriteProcedure::SetChosen(*GuerrillaDifficultyButtonSprites.at(each), isChosen);
    }
}

// --- The spot and the party

Ref<Ready> Ready::Create(const ExplorationSpec& spec, PartyAnimation pushParty,
                         const List<std::int64_t>& selectedParty) {
    const auto window = Push<Ready>("UI2/Window/Exploration/WinPopUpExplorationReady");
    window->pushParty = std::move(pushParty);
    // Init has to come before SetPartyInfo: it sets targetSpec by way of the difficulty control,
    // and the party's figures dereference that pointer.
    window->Init(spec);
    window->SetPartyInfo(WorkerProcedure::Find(selectedParty));
    window->Show();
    return window;
}

void Ready::Init(const ExplorationSpec& spec) {
    const LangSpecManager& places = *Specs().LocationNameLangSpec;
    RegionName->Text =
        Format("{0}: {1}", places.FindByName(spec.UiNameId), places.FindByName(spec.UiSubNameId));
    BackgroundTexture->Picture = LoadTexture(spec.EnterWindowBackgroundImage);
    if (MainQuestNotifyIconChecker::NeedMainQuestNotification(
            PubRareRequestPlayType::InnSuccess, PubRareRequestMissionType::UsePotion, "Dungeon"))
        HelpItemSelectMainQuestNotiIcon->Show();
    // The listener must be in place before the control's Init, which reports the first spec.
    // Without it that report would be skipped and targetSpec would stay null.
    GuerrillaInfo->onSpecChanged = Bind(this, &Ready::SetSpecBasedInfo);
    GuerrillaInfo->Init(spec.UniqueIndex);
    ShowHelpItems();
}

void Ready::SetSpecBasedInfo(const ExplorationSpec& spec) {
    // Just the address is kept, so the spec has to outlive the window.
    targetSpec = &spec;
    const ItemDropSetSpec* const drops = Specs().ItemDropSetManager->FindById(spec.DropSetID);
    // The icons and IconHolders run in parallel. Four drops in six places fill the first four and
    // switch off two; drops beyond the last icon are not shown. Without a drop set the whole row
    // is off.
    for (std::size_t place = 0; const Ref<StandardIconHandler>& icon : RewardItemHolders->Icons()) {
        const bool isUsed = drops && place < drops->ItemIdList.size();
        RewardItemHolders->IconHolders[place]->SetActive(isUsed);
        // The result is dereferenced unchecked, so an item of a drop set must have a base spec.
        if (isUsed)
            RewardIconProcedure::SetItem(*icon, *Specs().ItemGenSpec->FindBaseSpec(drops->ItemIdList[place]));
        ++place;
    }
    UpdatePartySkillPowerAndTime();
}

void Ready::SetPartyInfo(const WorkerList& party) {
    // The copy keeps the window's party apart from the list that was passed in.
    selectedHeroList = party.Copy();
    for (int place = 0; const Ref<StandardIconHandler>& icon : PartyMemberHolders->Icons()) {
        icon->UpdateFrom(place < party.Count() ? party[place] : nullptr);
        // The increment stands in the last use of place, so the line above still counts from zero
        // while the formation number counts from one.
        icon->UpdateFormationNumber(++place); // seen in an empty one
    }
    UpdatePartySkillPowerAndTime();
}

void Ready::Refresh() {
    UiWindow::Refresh();
    // Heroes may have been given work since they were chosen. They are dropped first, then
    // SetPartyInfo redraws the icons and works out cost, power and time for those who remain.
    std::erase_if(selectedHeroList.Edit(),
                  [](const auto& hero) { return !hero->ActionType.IsActionType(HeroActionType::DoNothing); });
    SetPartyInfo(selectedHeroList);
}

// Needs targetSpec to be set; an empty party is fine and gives zeros.
void Ready::UpdatePartySkillPowerAndTime() {
    const auto party = UiWinPopUpExplorationPartySelection::GetProductionInfo(selectedHeroList, *targetSpec);
    ProductionPowerRequirementLabel->Text =
        Format(ConstString.UI_ExplorationProductionPowerRequirement, targetSpec->ProductionPowerRequirement);
    CheckCost->SetAmount(party.totalGoldCost);
    PartyPowerText->Text = Format("{0:0.0}", party.totalProductionPower);
    DurationText->Text = party.DurationLabel();
    // Asked after the new cost is set, so that a condition on the amount judges the current party.
    // An empty party never shows the mark, even if no condition fails.
    const bool isReady = !selectedHeroList.IsEmpty() && !ConditionBase::FindFailing(Owner());
    isReady ? ReadyToWorkMark->Show() : ReadyToWorkMark->Hide();
}

void Ready::OnClickedPartyModifyButton() {
    // The choice comes back through SetPartyInfo, the same way as the first party, so icons and
    // figures follow without further calls.
    UiWinPopUpExplorationPartySelection::Create(Bind(this, &Ready::SetPartyInfo), *targetSpec,
                                                selectedHeroList);
}

// --- Help

void Ready::ShowHelpItems() {
    // Redraws the whole row from the inventory and selectedHelpItemIndex, at opening and after a
    // choice. Items without an icon left for them are not shown.
    const auto items = HelpItems();
    const auto& icons = HelpItemHolders->Icons();
    for (std::size_t place = 0; place < std::min(items.size(), icons.size()); ++place) {
        StandardIconHandler& icon = *icons[place];
        const int count = Player().InventoryData->GetMiscItemTotalCount(items[place]->UniqueIndex);
        icon.UpdateFrom(items[place], false);
        icon.MiscItemIconControl->SetCustomCount(count);
        icon.SetButtonColor(count > 0);
        icon.CheckControl->SetChecked(items[place]->UniqueIndex == selectedHelpItemIndex);
        // An item that the player does not own gets an empty handler, so it can be neither chosen
        // nor opened for its details.
        icon.SetClickHandler(count > 0 ? Bind(this, &Ready::OnHelpItemIconClicked)
                                       : StandardIconHandler::ClickHandler());
    }
    const ItemGenBaseSpec* const chosen = Specs().ItemGenSpec->FindBaseSpec(selectedHelpItemIndex);
    HelpItemNameText->Owner().SetActive(chosen != nullptr);
    HelpItemNameText->Text = chosen ? Specs().ItemNameLangSpec->FindByName(chosen->UiNameId) : "";
    HelpItemBuffText->Text = chosen ? HelpItemStringMaker::HelpItemDescription(chosen, true)
                                    : ConstString.UI_NoSelectedItemMsg.Value();
}

void Ready::OnHelpItemIconClicked(StandardIconHandler& icon, bool isLongPress) {
    const ItemPtr item = icon.TargetItemData();
    // A long press shows the details and leaves the choice as it was.
    if (isLongPress) {
        UiWinPopUpConsumableDetail::Create(item);
        return;
    }
    // A click on the chosen item takes the choice back, and a click on another moves it there, so
    // there is at most one.
    selectedHelpItemIndex =
        item->BaseItemIndex == selectedHelpItemIndex ? ItemGenBaseSpec::InvalidIndex : item->BaseItemIndex;
    ShowHelpItems();
}

// --- Setting out

void Ready::ConditionCheckSuccessHandler() {
    // The ready mark does not stop the button, so an empty party is turned away here, before a
    // request is made.
    if (selectedHeroList.IsEmpty())
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoSelectedHeroPopUpMsg);
    else
        ProcessExploration();
}

void Ready::ProcessExploration() {
    // The help item and the animation are captured as they are now. What the answer uses up is
    // thus the item sent with the request, even if the choice changes in between.
    const auto started = [helpItem = selectedHelpItemIndex, push = pushParty,
                          close = Bind(this, &UiWindow::Hide)](const ExplorationInfo& answer) {
        UseHelpItem(helpItem);
        AnalyticsEvent::ExplorationStarted();
        close();
        Game().Start(Game().ExplorationManager->StartExploration(answer, push));
    };
    Game().Network().Exploration.Start(
        {targetSpec->UniqueIndex, WorkerProcedure::IdsOf(selectedHeroList), selectedHelpItemIndex}, started);
}

} // namespace inn
