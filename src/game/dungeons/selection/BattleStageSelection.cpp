// The stage windows of the daily and the guerrilla dungeon.
#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/items/ItemSpecs.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/guerrilla/GuerrillaWidgets.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/selection/PartySelection.h"
#include "dungeons/selection/StageSelection.h"
#include "engine/core/Bindable.h"
#include "items/ItemInventoryData.h"
#include "items/icons/ItemIconControls.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/IfStill.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiWinPopUpDailyStageSelection, StageSelectionWindow, RewardLabel, CountLabel, RewardGroupObject,
         OwnInfoToggleButton, OwnInfoGroup, Rewards, OwnItems, BattleReadyButtonClicked, OnResetButtonClicked,
         OnToggleOwnInfoButtonClicked, OnMoreInfoButtonClicked);
BINDABLE(UiWinPopUpGuerrillaStageSelection, StageSelectionWindow, Rewards, ClearCountControl,
         HotTimeBonusIconControl, BattleReadyButtonClicked, OnMoreInfoButtonClicked);
BINDABLE(UiWinPopUpGuerrillaStageListItem, StageListItem, StackCountLabel, HotTimeDeco);

namespace {

using DailySelection = UiWinPopUpDailyStageSelection;
using GuerrillaSelection = UiWinPopUpGuerrillaStageSelection;

WeeklyDungeonDataManager& Daily() { return *Game().WeeklyDungeonDataManager; }
GuerrillaDungeonDataManager& Guerrillas() { return *Game().GuerrillaDungeonDataManager; }

bool IsWeekend(const WeeklyDungeonStageSpec& stage) {
    return stage.Week == DayOfWeek::Saturday || stage.Week == DayOfWeek::Sunday;
}

} // namespace

// --- The daily dungeon

Ref<DailySelection> DailySelection::Create() {
    // The caller gets an empty Ref when today has no stages, and has to allow for that. The test
    // also guards ListToday, which takes the first stage of the list.
    if (Daily().GetStageSpecsOfTheDay().empty()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_ScenarioDungeonEmptyStages);
        return {};
    }
    const auto window = Push<DailySelection>("UI2/Window/DungeonSelection/DailyDungeon/WinDailyDungeon");
    window->ListToday();
    window->ShowEntranceCount();
    window->Show();
    return window;
}

// Needs at least one stage today, which both callers check beforehand. The daily stage entered
// most recently is the one chosen, and the first of today's only when there is none.
void DailySelection::ListToday() {
    const std::vector<const WeeklyDungeonStageSpec*> stages = Daily().GetStageSpecsOfTheDay();
    const auto* const recent = Player().RecentlyEnteredDungeonDataManager->GetRecentlyEnteredDailyDungeon();
    const WeeklyDungeonStageSpec& target = recent ? *recent : *stages.front();
    TitleLabel->Text = Specs().DungeonTitleNameWeeklyLangSpec->FindByName(target.UiTitleNameId);
    targetStageSpec = &target;
    ShowOwnItems(stages);
    // The braces build a new vector from the range, since a vector of pointers to weekly stages
    // doesn't convert to one of pointers to their base.
    ListStages({stages.begin(), stages.end()}, {});
}

void DailySelection::Refresh() {
    StageSelectionWindow::Refresh();
    const std::vector<const WeeklyDungeonStageSpec*> stages = Daily().GetStageSpecsOfTheDay();
    // The day's stages can change while the window is open. With none left it closes; if the
    // chosen stage is no longer among them, the list is made anew; otherwise the choice stands and
    // only the count is renewed.
    if (stages.empty())
        return Hide();
    if (std::ranges::find(stages, targetStageSpec) == stages.end())
        ListToday();
    ShowEntranceCount();
}

// How many the player has of each stage's first reward, or of the next that no other icon shows.
void DailySelection::ShowOwnItems(const std::vector<const WeeklyDungeonStageSpec*>& stages) {
    // The first stage's day speaks for the whole list, so at weekends the toggle is switched off.
    OwnInfoToggleButton->SetActive(!IsWeekend(*stages.front()));
    const std::vector<Ref<StandardIconHandler>>& icons = OwnItems->Icons();
    std::vector<const ItemGenBaseSpec*> shown;
    // Ends with the shorter of the two lists: 5 icons and 3 stages fill at most the first three
    // icons.
    for (std::size_t at = 0; at < std::min(icons.size(), stages.size()); ++at) {
        StandardIconHandler& icon = *icons[at];
        icon.SetClickableEvenWithNullData();
        // Set before the rewards are looked at, so an icon that ends up without one still toggles
        // the group when clicked.
        icon.SetClickHandler(
            Bind(this, [this](StandardIconHandler&, bool) { OnToggleOwnInfoButtonClicked(); }));
        auto rewards = WeeklyDungeonStageSpecManager::GetRewards(*stages[at]);
        // If an earlier icon shows A, a stage that gives A and B is left with B. If nothing is
        // left, the icon is passed over.
        std::erase_if(rewards, [&](const auto* reward) { return std::ranges::count(shown, reward) > 0; });
        if (rewards.empty())
            continue;
        shown.push_back(rewards.front());
        icon.UpdateFrom(rewards.front(), 1, false);
        // Comes after UpdateFrom, which is given a count of 1, so that the number shown is what
        // the player owns.
        icon.MiscItemIconControl->SetCustomCount(
            Player().InventoryData->GetMiscItemTotalCount(rewards.front()->UniqueIndex));
        icon.MiscItemIconControl->SetInfoScale(1.5f);
    }
}

void DailySelection::InitializeInfo() {
    // The cast holds because this window lists weekly stages only.
    const auto& stage = static_cast<const WeeklyDungeonStageSpec&>(*targetStageSpec);
    ShowEnemies(false);
    // The icons and the text label take turns: icons on weekdays, the label at weekends.
    RewardGroupObject->SetActive(!IsWeekend(stage));
    RewardLabel->Owner().SetActive(IsWeekend(stage));

    Rewards->Clear();
    const std::vector<Ref<StandardIconHandler>>& icons = Rewards->Icons();
    const auto items = WeeklyDungeonStageSpecManager::GetRewards(stage);
    // One icon is kept even without items, because the gold below goes on the first: 0 items show
    // 1 icon, 4 items show 4.
    Rewards->ShowFirst(std::max<std::size_t>(items.size(), 1));
    for (std::size_t at = 0; at < std::min(icons.size(), items.size()); ++at)
        icons[at]->UpdateFrom(items[at], 1, false);
    // Gold is shown only for a stage without a drop set. One that has a drop set keeps its item
    // icons, even if it pays gold as well.
    if (stage.DropSetId == 0 && stage.RewardGold > 0)
        icons.front()->OtherItemIconControl->UpdateFromGold(stage.RewardGold);
}

void DailySelection::ShowEntranceCount() {
    const int maxCount = VornhollowConstants.MaxDailyDungeonClearCount;
    // Passes the runs that are left, not those used up: with a maximum of 3 and 1 cleared, the
    // format gets 2 and 3.
    CountLabel->Text = Format(ConstString.UI_DailyDungeonCountFormat,
                              maxCount - Daily().WeeklyDungeonClearedCount(), maxCount);
}

void DailySelection::BattleReadyButtonClicked() {
    // While runs are left, this goes on to the party selection. With a maximum of 3, a cleared
    // count of 3 already fails the test. After that, a list that was refreshed before gets only a
    // notice, and otherwise a reset is offered for gems.
    if (Daily().WeeklyDungeonClearedCount() < VornhollowConstants.MaxDailyDungeonClearCount)
        UIWinPopUpDungeonPartySelection::Create(*targetStageSpec);
    else if (Daily().WeeklyDungeonListRefreshed())
        UiWinSimpleNotification::CreateA1(ConstString.UI_DailyDungeonCannotEnterCountMax);
    else
        UiWinSimpleConfirmUseGem::Create(
            VornhollowConstants.DailyDungeonResetGemCost,
            Format("{0}\n\n{1}\n{2}", ConstString.UI_DailyDungeonCannotEnterCountMax,
                   ConstString.UI_UseGemMessageTemplate, ConstString.UI_DailyDungeonResetMsg),
            IfStillToday(Bind(this, &DailySelection::OnResetConfirm)), {}, true);
}

void DailySelection::OnResetButtonClicked() {
    // Both refusals come before the offer, so gems are asked for only if no reset has been made
    // and at least one run is used up.
    if (Daily().WeeklyDungeonListRefreshed())
        UiWinSimpleNotification::CreateA1(ConstString.UI_CannotDailyDungeonResetMsgByRefreshCount);
    else if (Daily().WeeklyDungeonClearedCount() == 0)
        UiWinSimpleNotification::CreateA1(ConstString.UI_CannotDailyDungeonResetMsgByFullCount);
    else
        UiWinSimpleConfirmUseGem::Create(VornhollowConstants.DailyDungeonResetGemCost,
                                         ConstString.UI_DailyDungeonResetMsg,
                                         IfStillToday(Bind(this, &DailySelection::OnResetConfirm)));
}

void DailySelection::OnResetConfirm() {
    // The payment, the count and the refreshed mark wait for the callback, so the local data stays
    // as it was until then. The count is set to 0 before show runs, since ShowEntranceCount reads
    // it. The lambda holds the bound method instead of a bare pointer to the window.
    Game().Network().WeeklyDungeon.Reset([show = Bind(this, &DailySelection::ShowEntranceCount)] {
        AccountProcedure::Pay(CostType::Gem, VornhollowConstants.DailyDungeonResetGemCost);
        Daily().SetClearedCount(0);
        Daily().SetListRefreshed();
        show();
        UiWinSimpleNotification::CreateA1(ConstString.UI_DailyDungeonRefreshedMsg);
    });
}

void DailySelection::OnMoreInfoButtonClicked() {
    UiWinMoreInfo::Create(ConstString.UI_TitleDailyDungeon, "Battle_Weekly");
}

// --- The guerrilla dungeon

Ref<GuerrillaSelection> GuerrillaSelection::Create() {
    // As with the daily window, the caller gets an empty Ref when nothing is open.
    if (Guerrillas().OpenedStageCount() == 0) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuerrillaDungeonEmptyStages);
        return {};
    }
    const auto window =
        Push<GuerrillaSelection>("UI2/Window/DungeonSelection/GuerrillaDungeon/WinGuerrillaDungeon");
    window->RefreshContents();
    // Create is static, so the window is bound by its pointer here. The control receives the same
    // method that has just filled the window, which therefore has to bear being run more than
    // once.
    window->ClearCountControl->Init(Bind(window.Get(), &GuerrillaSelection::RefreshContents));
    window->Show();
    return window;
}

// Builds the list and the choice from scratch, so it can be repeated at will. The stage entered
// most recently wins over the first in the sorted list. With neither, the target stays null, which
// InitializeInfo and BattleReadyButtonClicked both allow for.
void GuerrillaSelection::RefreshContents() {
    HotTimeBonusIconControl->Init();
    std::vector<const StageSpec*> held;
    for (const GuerrillaDungeonOpenInfo& found : Guerrillas().GetSortedOpenedStageList())
        held.push_back(&Specs().GuerrillaDungeonStageSpec->FindByName(found.StageSpecName));
    targetStageSpec = Player().RecentlyEnteredDungeonDataManager->GetRecentlyEnteredGuerrillaDungeon();
    if (!targetStageSpec && !held.empty())
        targetStageSpec = held.front();
    ListStages(held, ConstString.UI_GuerrillaDungeonEmptyStages);
}

void GuerrillaSelection::InitializeInfo() {
    // Cleared before the test, so that no reward of an earlier choice stays up when there is no
    // stage.
    Rewards->Clear();
    if (!targetStageSpec)
        return;
    ShowEnemies(false);
    Rewards->Icons().front()->OtherItemIconControl->UpdateFromGold(
        static_cast<const GuerrillaDungeonStageSpec&>(*targetStageSpec).RewardGold);
}

void GuerrillaSelection::BattleReadyButtonClicked() {
    // The limit on clears is reported ahead of a missing choice, and the target is dereferenced
    // only after both tests have passed.
    if (!ClearCountControl->CanEnterDungeon())
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuerrillaDungeon_ClearCountLimit);
    else if (!targetStageSpec)
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuerrillaDungeon_StageNotSelected);
    else
        UIWinPopUpDungeonPartySelection::Create(*targetStageSpec);
}

void GuerrillaSelection::OnMoreInfoButtonClicked() {
    UiWinMoreInfo::Create(ConstString.UI_GuerrillaDungeonTitle, "Battle_Guerrilla");
}

void UiWinPopUpGuerrillaStageListItem::OnSetItemData(int index, ListEntry data) {
    // The base goes first, as the loop below reads stageSpec, which this method doesn't set
    // itself. The stack count is then found by matching the stage's name against the open ones.
    StageListItem::OnSetItemData(index, data);
    for (const GuerrillaDungeonOpenInfo& found : Guerrillas().GetSortedOpenedStageList())
        if (found.StageSpecName == stageSpec->UniqueName)
            StackCountLabel->Text = Format("{0}", found.StackCount);
    HotTimeDeco->SetActive(GuerrillaDungeonDataManager::IsHotTime());
}

} // namespace inn
