#include "facilities/pub/windows/PubListItem.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "facilities/pub/RequestConditionStringMaker.h"
#include "facilities/pub/windows/UiWinPopUpPubCommisionDetail.h"
#include "quests/main/windows/StageWayButton.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/menu/MainMenu.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(PubListItem, BaseListItem, CommissionTitle, ClientName, OfferLabel, CommissionClearCondition,
         CompleteMark, Fader, DetailViewButton, ReceiveButton, CompleteButton, StageWay, CompleteNotiIcon,
         OnDetailViewButtonClicked, OnReceiveButtonClicked, OnCompleteButtonClicked);

void ShowConditionLine(Label& label, const PubRequestSpec& spec, bool isAccepted) {
    label.Text = isAccepted ? Format(ConstString.UI_QuestClearConditionFormat,
                                     RequestConditionStringMaker::GetClearCondition(spec, false))
                            : BBCodeProcedure::SetBBCode(BBCodeType::Yellow, ConstString.UI_QuestNotReceived);
}

static std::string TitleOf(const PubRequestSpec& spec) {
    const std::string title = Specs().PubRequestTitleLang->FindByName(spec.UiNameID);
    if (spec.QuestGroupLineMax < 2)
        return title;
    return Format("{0} {1} {2}/{3}", ConstString.UI_GroupQuestHeader, title, spec.QuestGroupLine,
                  spec.QuestGroupLineMax);
}

static std::string OfferOf(const PubRequestSpec& spec) {
    std::string pay = Format("{0:n0} {1}", spec.DefaultRewardGold, Specs().ItemKindLang->FindByName("Gold"));
    for (std::size_t column = 0; column < spec.DropItemIDs.size(); ++column)
        if (const ItemGenBaseSpec* const item = Specs().ItemGenSpec->FindBaseSpec(spec.DropItemIDs[column]))
            pay += Format(", {0} ×{1}", Specs().ItemNameLangSpec->FindByName(item->UiNameId),
                          spec.DropItemCounts[column]);
    return Format(ConstString.UI_QuestClearConditionFormat,
                  RequestConditionStringMaker::GetClearCondition(spec, false)) +
           Format("\n{0}: {1}", ConstString.UI_PubCommissionClearRewards, pay);
}

void PubListItem::OnSetItemData(int, ListEntry data) {
    shown = data.As<Data>();
    const PubRequest& commission = Commission();
    CommissionTitle->Text = TitleOf(*commission.Spec);
    ClientName->Text = Specs().PubRequestClientLang->FindByName(commission.Spec->RequestClientDescriptID);
    ShowCondition();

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
    if (isReady)
        SceneObjects().InnBottomMenu->SetNewEvent(MenuItemType::Pub);
}

void PubListItem::ShowCondition() {
    const PubRequest& commission = Commission();
    ShowConditionLine(*CommissionClearCondition, *commission.Spec, commission.IsPurchased);
    CommissionClearCondition->Owner().SetActive(!commission.IsCompleted);
    OfferLabel->Text = OfferOf(*commission.Spec);
    OfferLabel->Owner().SetActive(!commission.IsPurchased && !commission.IsCompleted);
}

void PubListItem::OnDetailViewButtonClicked() {
    ShowCondition();
    UiWinPopUpPubCommisionDetail::Create(*Commission().Spec);
}

// The commission takes another place in the list, and stands out there for a moment.
void PubListItem::OnReceiveButtonClicked() {
    const auto showAgain = [accepted = shown, list = Owner().GetInParents<AdvenceListContent>()] {
        accepted.Callback();
        if (!list)
            return;
        const Ref<PubListItem> row = list->FindRow<PubListItem>(
            [&](PubListItem& listed) { return listed.shown.Request == accepted.Request; });
        if (!row)
            return;
        row->Owner().SetLocalScale({0.9f, 0.9f, 1});
        ScaleTo(row->Owner(), {1, 1, 1}, 0.6f).RealTime();
    };
    Player().PubRequestDataManager->StartCommission(Commission(), showAgain);
}

void PubListItem::OnCompleteButtonClicked() {
    Player().PubRequestDataManager->CompleteCommission(Commission(), shown.Callback);
}

} // namespace inn
