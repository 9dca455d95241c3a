#include "facilities/guests/GuestPlaceItem.h"

#include "app/account/AccountProcedure.h"
#include "data/formulas/Work.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/guests/GuestPlace.h"
#include "foundation/time/TimeManager.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/texts/DurationUIProcedure.h"

namespace inn {

BINDABLE(GuestPlaceItem, WorkRow, DescLabel);

List<int> GuestPlaceItem::DataFor(int placeCount) {
    List<int> indexes = Empty;
    while (indexes.Count() < placeCount)
        indexes.Add(indexes.Count());
    return indexes;
}

void GuestPlaceItem::OnSetItemData(int, ListEntry data) {
    placeIndex = data.As<int>();
    Init();
}

void GuestPlaceItem::Init() {
    const GuestPlace& place = Place();
    TargetItemName->Text = Format("{0} {1}", RowWords().Title, placeIndex + 1);
    isInUse = place.User != nullptr;
    if (!isInUse) {
        TargetItemHolder->Icon().ClearAndShowBaseBackgroundImage();
        TargetItemHolder->Icon().SetBaseIcon("ui_img_itemslot_hero");
        DescLabel->Text =
            Format(ConstString.UI_GuestPlace_Free,
                   DurationUIProcedure::GetDurationLabel(TimeSpan::FromSeconds(RunningSeconds())));
        return ShowIdle();
    }
    TargetItemHolder->Icon().UpdateFrom(place.User);
    // The place's own start time is that of the login, for one that was in use by then.
    ShowWork({place.FinishTime.AddSeconds(-RunningSeconds()), place.FinishTime}, {}, RowWords().TimeIsUp);
    Workers->Owner().SetActive(false);
    OnUpdate();
}

void GuestPlaceItem::OnUpdate() {
    if (!isInUse)
        return;
    WorkRow::OnUpdate();
    const double left = (Place().FinishTime - TimeManager::Now()).TotalSeconds();
    DescLabel->Text = left > 0 ? RowWords().Ongoing : RowWords().Done;
}

void GuestPlaceItem::OnInstantCompleteButtonClicked() {
    const double left = (Place().FinishTime - TimeManager::Now()).TotalSeconds();
    const int price = left > 0 ? CommonCalculator::GetImmediatelyCompleteGemCost(static_cast<int>(left)) : 0;
    const auto pay = [price, end = Place().FinishTime, complete = Completion()] {
        if (end <= TimeManager::Now()) // it is done by now
            complete(0);
        else if (AccountProcedure::CanPay(CostType::Gem, price))
            complete(price);
        else
            UiWinSimpleConfirm::CreateNotEnoughGemPopUp();
    };
    UiWinSimpleConfirmUseGem::Create(price, ConstString.UI_UseGemForImmediateCompletionConfirmMsgFormat, pay);
}

} // namespace inn
