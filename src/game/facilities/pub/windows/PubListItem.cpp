/*
 * Shows one commission as a row of the pub's list and passes its buttons on. OnSetItemData keeps
 * the entry and works out from the purchase, completion and progress which buttons and marks are
 * visible. ShowCondition writes the goal and the pay. Receiving and completing go to
 * PubRequestDataManager with the entry's callback, and the row itself is left as it is until it is
 * filled again.
 */
#include "facilities/pub/windows/PubListItem.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "facilities/pub/RequestConditionStringMaker.h"
#include "facilities/pub/windows/UiWinPopUpPubCommisionDetail.h"
#include "quests/main/windows/StageWayButton.h"
#include "ui/menu/MainMenu.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(PubListItem, BaseListItem, CommissionTitle, ClientName, OfferLabel, CommissionClearCondition,
         CompleteMark, Fader, DetailViewButton, ReceiveButton, CompleteButton, StageWay, CompleteNotiIcon,
         OnDetailViewButtonClicked, OnReceiveButtonClicked, OnCompleteButtonClicked);

// The request is treated as not completed, so the goal reflects the present state. That suits
// completed rows as well, since ShowCondition hides both labels there.
static std::string GoalOf(const PubRequestSpec& spec) {
    return Format(ConstString.UI_QuestClearConditionFormat,
                  RequestConditionStringMaker::GetClearCondition(spec, false));
}

void ShowConditionLine(Label& label, const PubRequestSpec& spec, bool isAccepted) {
    label.Text = isAccepted ? GoalOf(spec)
                            : BBCodeProcedure::SetBBCode(BBCodeType::Yellow, ConstString.UI_QuestNotReceived);
}

static std::string TitleOf(const PubRequestSpec& spec) {
    const std::string title = Specs().PubRequestTitleLang->FindByName(spec.UiNameID);
    // A commission that stands alone keeps its plain title. The second of three in a group gets
    // the group header in front and 2/3 behind.
    if (spec.QuestGroupLineMax < 2)
        return title;
    return Format("{0} {1} {2}/{3}", ConstString.UI_GroupQuestHeader, title, spec.QuestGroupLine,
                  spec.QuestGroupLineMax);
}

static std::string PayOf(const PubRequestSpec& spec) {
    std::string pay = Format("{0:n0} {1}", spec.DefaultRewardGold, Specs().ItemKindLang->FindByName("Gold"));
    // IDs and counts are parallel lists, so one column index serves both. A column whose ID has no
    // item spec is left out of the text.
    for (std::size_t column = 0; column < spec.DropItemIDs.size(); ++column)
        if (const ItemGenBaseSpec* const item = Specs().ItemGenSpec->FindBaseSpec(spec.DropItemIDs[column]))
            pay += Format(", {0} ×{1}", Specs().ItemNameLangSpec->FindByName(item->UiNameId),
                          spec.DropItemCounts[column]);
    return Format("{0}: {1}", ConstString.UI_PubCommissionClearRewards, pay);
}

void PubListItem::OnSetItemData(int, ListEntry data) {
    // Commission() and the button handlers read from this copy, so it has to be set before
    // anything else. It shares ownership of the request and keeps it alive while the row shows it.
    shown = data.As<Data>();
    const PubRequest& commission = Commission();
    CommissionTitle->Text = TitleOf(*commission.Spec);
    ClientName->Text = Specs().PubRequestClientLang->FindByName(commission.Spec->RequestClientDescriptID);
    ShowCondition();

    // A row is in one of four states. A new one offers Receive; a running one offers the details
    // and the way to the stage; a ready one the details and Complete; a completed one shows only
    // its mark and fader.
    const bool isRunning = commission.IsPurchased && !commission.IsCompleted;
    const bool isReady = isRunning && PubRequestDataManager::CheckRequestCompleted(
                                          commission.Spec, commission.CurrentProgress);
    CompleteMark->SetActive(commission.IsCompleted);
    Fader->SetActive(commission.IsCompleted);
    ReceiveButton->SetActive(!isRunning && !commission.IsCompleted);
    DetailViewButton->SetActive(isRunning);
    StageWay->LeadFrom(isRunning && !isReady ? commission.Spec : nullptr);
    CompleteButton->SetActive(isReady);
    isReady ? CompleteNotiIcon->Show() : CompleteNotiIcon->Hide();
    // Filling a ready row also flags the pub in the bottom menu. Nothing here takes that flag
    // back.
    if (isReady)
        SceneObjects().InnBottomMenu->SetNewEvent(MenuItemType::Pub);
}

void PubListItem::ShowCondition() {
    const PubRequest& commission = Commission();
    ShowConditionLine(*CommissionClearCondition, *commission.Spec, commission.IsPurchased);
    CommissionClearCondition->Owner().SetActive(!commission.IsCompleted);
    const std::string pay = PayOf(*commission.Spec);
    // Before acceptance the condition line only says that the quest is not received, so the goal
    // is put above the pay here. Afterwards the condition line holds the goal, and repeating it
    // would show it twice.
    OfferLabel->Text = commission.IsPurchased ? pay : GoalOf(*commission.Spec) + "\n" + pay;
    OfferLabel->Owner().SetActive(!commission.IsCompleted);
}

void PubListItem::OnDetailViewButtonClicked() {
    // The goal text may include how many items the player holds, which can have changed since the
    // row was filled, so it is written again on the click.
    ShowCondition();
    UiWinPopUpPubCommisionDetail::Create(*Commission().Spec);
}

void PubListItem::OnReceiveButtonClicked() {
    Player().PubRequestDataManager->StartCommission(Commission(), shown.Callback);
}

void PubListItem::OnCompleteButtonClicked() {
    Player().PubRequestDataManager->CompleteCommission(Commission(), shown.Callback);
}

} // namespace inn
