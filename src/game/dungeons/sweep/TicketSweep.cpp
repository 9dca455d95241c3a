/*
 * Spends tickets to settle a cleared stage without a fight. Offer works out how many tickets to
 * use, Use opens the confirmation and sends the request, and Settle books the server's answer on
 * the player's inventory and gold. Settle then creates the result window, which itself adds the
 * experience and any guerrilla dungeons found before it plays the runs back row by row. Gold and
 * experience in the answer are per ticket and are multiplied here, while the items come as one
 * list for each run.
 */
#include "dungeons/sweep/TicketSweep.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/stages/StageSpecs.h"
#include "data/texts/ConstString.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/results/GuerrillaResultControl.h"
#include "dungeons/results/UiItemRewardResult.h"
#include "engine/core/Bindable.h"
#include "engine/ui/ScrollView.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "quests/main/MainQuestDataManager.h"
#include "ui/animation/UiPointEarningAnimator.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/controls/UiPlayerExpResult.h"
#include "ui/dialogs/UiWinSimpleSelection.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/procedures/CommonProcedure.h"

#include <algorithm>

namespace inn {

BINDABLE(CheckDungeonTickets, ConditionBase, CostValue);
BINDABLE(UiWinSimpleConfirmUseDungeonTicket, UiDialog, TicketCost, ConfirmButtonSprite,
         ConditionCheckSuccessHandler, OnClicked_Cancel);
BINDABLE(UiWinPopupDungeonTicketResult, UiWindow, PlayerExp, ExpEarningAnimator, GoldEarningAnimator, Runs,
         RewardContent, GuerrillaResultControl);
BINDABLE(DungeonTicketResultListItem, BaseListItem, IndexLabel, NoRewardLabel, ItemReward);

namespace {

using Confirmation = UiWinSimpleConfirmUseDungeonTicket;
using Result = UiWinPopupDungeonTicketResult;

// Wraps one run's items into the entry type that DungeonTicketResultListItem reads back in
// OnSetItemData.
struct SweptRun {
    List<ItemInfo> Items;
};

int TicketItem() {
    return Specs().ItemGenSpec->FindBaseSpec(ItemSubCategory::ClearTicket, Rarity::Grade1)->UniqueIndex;
}

int TicketsHeld() { return Player().InventoryData->GetMiscItemTotalCount(TicketItem()); }

// Takes the tickets by the count in the reply, not the one asked for. With 5 tickets and a
// GoldReward of 300, the player gets 1500 gold.
void Settle(const ScenarioDungeonUseTicketPermitInfo& permit) {
    Player().InventoryData->RemoveMiscItem(TicketItem(), permit.TicketCount);
    AccountProcedure::IncreaseGold(permit.TicketCount * permit.GoldReward);
    for (const List<ItemInfo>& items : permit.ItemRewards)
        ReceiveItems(items);
    Result::Create(permit);
}

// The callback holds the stage by reference, so the spec must outlive the open dialog.
void Use(const ScenarioDungeonStageSpec& stage, int ticketCount) {
    Confirmation::Create(ticketCount, ConstString.UI_ScenarioDungeon_UseTicketConfirm, [&stage, ticketCount] {
        Game().Network().ScenarioDungeon.UseTicket({stage.UniqueName, ticketCount}, Settle);
    });
}

} // namespace

void TicketSweep::Offer(const ScenarioDungeonStageSpec& stage) {
    const int all = std::min(TicketsHeld(), SharedConstants::MaxClearTicketsAtOnce);
    // With one ticket or none there is no choice to offer. Holding none still leads to the
    // confirmation, which shows the cost in red.
    if (all < 2)
        return Use(stage, 1);
    UiWinSimpleSelection::CreateB2(
        ConstString.UI_ScenarioDungeon_UseTicketLabel, ConstString.UI_ScenarioDungeon_UseTicketInfo,
        ConstString.UI_ScenarioDungeon_UseTicketLabel, [&stage] { Use(stage, 1); },
        ConstString.UI_ScenarioDungeon_UseAllTicketsLabel, [&stage, all] { Use(stage, all); }, {});
}

// --- The question

void CheckDungeonTickets::SetAmount(int tickets) {
    amount = tickets;
    CostValue->Text = Format("{0:n0}", amount);
    CostValue->Tint = CanPass() ? Colour{} : Colour{1, 0, 0, 1};
}

bool CheckDungeonTickets::CanPass() { return TicketsHeld() >= amount; }

void CheckDungeonTickets::AfterFailure() { CommonProcedure::CreateNotEnoughDungeonTicketPopup(); }

Ref<Confirmation> Confirmation::Create(int cost, std::string_view message, CallbackDelegate okHandler,
                                       CallbackDelegate cancelHandler) {
    const auto window = Push<Confirmation>("UI2/Window/PopUp/WinSimpleConfirmUseDungeonTicket");
    window->Say(message);
    window->okHandler = std::move(okHandler);
    window->cancelHandler = std::move(cancelHandler);
    // Has to precede Show: OnOpenEvent picks the confirm button's sprite by CanPass, and with the
    // amount still 0 that would pass for everyone.
    window->TicketCost->SetAmount(cost);
    window->Show();
    return window;
}

void Confirmation::RefreshConfirmButtonSprite() {
    if (TicketCost->CanPass())
        ButtonSpriteProcedure::SetConfirmButtonSprite(*ConfirmButtonSprite);
    else
        ButtonSpriteProcedure::SetDisabledButtonSprite(*ConfirmButtonSprite);
}

// --- The result

Ref<Result> Result::Create(const ScenarioDungeonUseTicketPermitInfo& rewardInfo) {
    // Outside the guerrilla period a reported find counts as 0: the plain template is used and no
    // dungeon is added.
    const int found = GuerrillaDungeonDataManager::IsPeriod() ? rewardInfo.GuerrillaDungeonFoundCount : 0;
    const auto window =
        Push<Result>(found > 0 ? "UI2/Window/DungeonTicketResult/WinPopupDungeonTicketResultWithGuerrilla"
                               : "UI2/Window/DungeonTicketResult/WinPopupDungeonTicketResult");
    if (found > 0) {
        window->GuerrillaResultControl->Init(rewardInfo.GuerrillaDungeonFound, found, true);
        Game().GuerrillaDungeonDataManager->AddDungeon(rewardInfo.GuerrillaDungeonFound, found);
    }
    constexpr int mostRows = 3;
    // Adds height for the second and third row only: 1 ticket adds nothing, 2 add one cellHeight,
    // 5 add two. Further runs have to be scrolled to.
    window->Runs->Size.y += static_cast<float>(std::clamp(rewardInfo.TicketCount, 1, mostRows) - 1) *
                            window->RewardContent->cellHeight;
    window->rewardInfo = rewardInfo;
    window->PlayerExp->Init();
    // The experience is gained here, before the window is shown; the routine that comes back is
    // kept for ShowResult to wait on.
    window->fillingExpBar = window->PlayerExp->GainExp(rewardInfo.TicketCount * rewardInfo.AccountExp);
    window->Show();
    return window;
}

void Result::OnOpenEvent(bool isByRefresh) {
    // A refresh must not start the routine again, or the rows would be added twice.
    if (!isByRefresh)
        Start(ShowResult());
}

Routine Result::ShowResult() {
    constexpr float betweenRuns = 0.2f;
    isShowingResult = true;
    ExpEarningAnimator->StartAnimation(0, rewardInfo.TicketCount * rewardInfo.AccountExp);
    GoldEarningAnimator->StartAnimation(0, rewardInfo.TicketCount * rewardInfo.GoldReward);
    const Ref<ScrollView> view = RewardContent->Owner().GetInChildren<ScrollView>();
    for (const List<ItemInfo>& items : rewardInfo.ItemRewards) {
        RewardContent->AddData(SweptRun{items});
        RewardContent->SetScrollEnable(view->IsSpringing()); // a locked view would never come to rest
        // Gives the view a frame to take up the new row before it is asked again whether it
        // springs.
        co_await NextFrame();
        if (view->IsSpringing())
            co_await Until([view] { return !view->IsSpringing(); });
        else
            co_await Seconds(betweenRuns);
    }
    RewardContent->SetScrollEnable(true);
    // The routine is moved from, so it can be awaited only once. The quest check and the release
    // of Hide wait for it.
    co_await std::move(fillingExpBar);
    Player().MainQuestDataManager->CheckNewMainQuest();
    isShowingResult = false;
}

void Result::Hide() {
    if (!isShowingResult)
        UiWindow::Hide();
}

void DungeonTicketResultListItem::OnSetItemData(int index, ListEntry data) {
    const auto& items = data.As<SweptRun>().Items;
    IndexLabel->Text = Format(ConstString.UI_ScenarioDungeon_UseTicketResultListLabel, index + 1);
    NoRewardLabel->Text = items.Count() > 0 ? "" : ConstString.UI_NoRewardItems.Value();
    // A row may be filled again while its earlier reveal is running; that is stopped before the
    // new items go in.
    StopRoutines();
    ItemReward->Init(items, 0);
    Start(ItemReward->ShowReward());
}

} // namespace inn
