#include "facilities/guests/GuestPlaceItem.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/guests/GuestPlace.h"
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
    ShowWork(Time(), {}, RowWords().TimeIsUp);
    Workers->Owner().SetActive(false);
    OnUpdate();
}

// The place's own start time is that of the login, for one that was in use by then.
WorkTime GuestPlaceItem::Time() const {
    const UTCDateTime end = Place().FinishTime;
    return {end.AddSeconds(-RunningSeconds()), end};
}

void GuestPlaceItem::OnUpdate() {
    if (!isInUse)
        return;
    WorkRow::OnUpdate();
    DescLabel->Text = Time().IsFinished() ? RowWords().Done : RowWords().Ongoing;
}

void GuestPlaceItem::OnCancelButtonClicked() {
    ConfirmCancellation(Time(), RowWords().CancelQuestion, Cancellation(), Completion());
}

} // namespace inn
