#include "facilities/bedroom/windows/UiWinBedroom.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/rooms/RoomSpecs.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/bedroom/BedManager.h"
#include "facilities/bedroom/windows/BedroomPopUps.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/RoomWindows.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

BINDABLE(UiWinBedroom, UiWindow, TitleLabel, BedList, OnMoreInfoButtonClicked);
BINDABLE(UiBedItem, GuestPlaceItem);

namespace {

BedManager& Beds() { return *SceneObjects().BedManager; }
const LevelData& Bedroom() { return *Player().LevelManager->FindLevel(LevelType::Bedroom); }

} // namespace

Ref<UiWinBedroom> UiWinBedroom::Create() {
    const auto window = Push<UiWinBedroom>("UI2/Window/Bedroom/WinBedroom");
    window->TitleLabel->Text = FloorTitle(Bedroom());
    window->BedList->SetData(UiBedItem::DataFor(static_cast<int>(Beds().GetBedStates().size())), true);
    window->Show();
    return window;
}

void UiWinBedroom::Refresh() {
    for (const Ref<UiBedItem>& row : BedList->Owner().GetAllInChildren<UiBedItem>())
        row->Init();
}

void UiWinBedroom::OnMoreInfoButtonClicked() { UiWinMoreInfo::Create(Bedroom()); }

// --- A bed's row

GuestPlaceItem::Words UiBedItem::RowWords() const {
    return {ConstString.UI_Bedroom_BedTitle, ConstString.UI_Bedroom_Sleeping,
            ConstString.UI_Bedroom_SleepDone, ConstString.UI_CompletedSleeping,
            ConstString.UI_Bedroom_CancelWarningMsg};
}

const GuestPlace& UiBedItem::Place() const { return *Beds().GetBedStates().at(placeIndex); }

int UiBedItem::RunningSeconds() const { return BedProcedure::CurrentRest().RunningTimeSec; }

std::function<void(int)> UiBedItem::Completion() {
    return [bed = placeIndex](int gemCost) { Beds().RequestForLeavingBed(bed, gemCost); };
}

std::function<void()> UiBedItem::Cancellation() {
    return [bed = placeIndex, redraw = Bind(this, &UiBedItem::Init)] {
        Beds().RequestForCancellationUsingBed(bed, redraw);
    };
}

void UiBedItem::OnStartButtonClicked() { UiWinPopUpSelectBedroomUser::Create(placeIndex); }

} // namespace inn
