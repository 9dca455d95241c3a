#include "facilities/guests/GuestPlaceItem.h"

#include "app/account/AccountProcedure.h"
#include "data/formulas/Work.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "facilities/guests/GuestPlace.h"
#include "facilities/guests/Guests.h"
#include "foundation/time/TimeManager.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/payment/UiWinSimpleConfirmUse.h"

namespace inn {

BINDABLE(GuestPlaceItem, BaseListItem, UsingHeroIconHolder, NameLabel, DescLabel, RemainingTimeLabel,
         ProgressBar, StartGroup, UsingInfoGroup, InProgressButtonGroup, OnDoneButtonGroup, DoneNotiIcon,
         OnUseBedButtonClicked, OnImmediatelyCompleteButtonClicked, OnCancelButtonClicked,
         OnCompleteButtonClicked);

namespace {

constexpr float secondsBetweenUpdates = 0.5f;

std::string TimeOfDay(int seconds) { return Guests::DurationText(seconds % (24 * 3600)); }

} // namespace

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
    NameLabel->Text = Format("{0} {1}", RowWords().Title, placeIndex + 1);
    if (const std::shared_ptr<HeroData>& user = Place().User) {
        UsingHeroIconHolder->Icon().UpdateFrom(user);
        DescLabel->Text = RowWords().Ongoing;
        Show(State::InUse);
        UpdateTimer();
    } else {
        UsingHeroIconHolder->Icon().ClearAndShowBaseBackgroundImage();
        DescLabel->Text.clear();
        RemainingTimeLabel->Text = TimeOfDay(RunningSeconds());
        ProgressBar->Value = 0;
        Show(State::Free);
    }
}

void GuestPlaceItem::Show(State newState) {
    state = newState;
    StartGroup->SetActive(state == State::Free);
    UsingInfoGroup->SetActive(state != State::Free);
    InProgressButtonGroup->SetActive(state == State::InUse);
    OnDoneButtonGroup->SetActive(state == State::Done);
    DoneNotiIcon->SetActive(state == State::Done);
}

// An update, and no routine: it goes on when its tab is shown again.
void GuestPlaceItem::OnUpdate() {
    if (state == State::InUse && (untilNextUpdate -= Time().Delta()) <= 0)
        UpdateTimer();
}

void GuestPlaceItem::UpdateTimer() {
    untilNextUpdate = secondsBetweenUpdates;
    const double left = (Place().FinishTime - TimeManager::Now()).TotalSeconds();
    if (left > 0) {
        RemainingTimeLabel->Text = TimeOfDay(static_cast<int>(left));
        ProgressBar->Value = std::max(1 - static_cast<float>(left / RunningSeconds()), 0.0f);
        return;
    }
    RemainingTimeLabel->Text = RowWords().TimeIsUp;
    DescLabel->Text = RowWords().Done;
    ProgressBar->Value = 1;
    Show(State::Done);
}

void GuestPlaceItem::OnImmediatelyCompleteButtonClicked() {
    const double left = (Place().FinishTime - TimeManager::Now()).TotalSeconds();
    const int price = left > 0 ? CommonCalculator::GetImmediatelyCompleteGemCost(static_cast<int>(left)) : 0;
    const auto pay = [price, complete = Completion()] {
        if (AccountProcedure::CanPay(CostType::Gem, price))
            complete(price);
        else
            UiWinSimpleConfirm::CreateNotEnoughGemPopUp();
    };
    UiWinSimpleConfirmUseGem::Create(price, ConstString.UI_UseGemForImmediateCompletionConfirmMsgFormat, pay,
                                     WhenDeclined());
}

} // namespace inn
