#include "facilities/gameroom/windows/UiWinGameRoom.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/Unanswered.h"
#include "app/account/PlayerData.h"
#include "data/rooms/ArcadeSpecs.h"
#include "data/rooms/GuestRules.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/gameroom/GameMachineManager.h"
#include "facilities/gameroom/GameRoomEventControl.h"
#include "facilities/gameroom/clearinghouse/UiGameRoomClearingHouse.h"
#include "facilities/gameroom/slotmachine/UiWinSlotMachine.h"
#include "facilities/gameroom/windows/GameMachinePopUps.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/RoomWindows.h"
#include "ui/windows/UiWindowStack.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

BINDABLE(UiGameRoomGame, Component, OnClickedSlotMachine);
BINDABLE(UiGameRoomGuest, Component, GameMachineList);
BINDABLE(UiWinGameRoom, UiWindow, TabController, MainTitleLabel, PossessMedal, UiGameRoomGuestTabController,
         UiGameRoomClearingHouseTabController, OnMoreInfoButtonClicked);
BINDABLE(UiGameMachineItem, GuestPlaceItem, UseCntLabel);

namespace {

GameMachineManager& Machines() { return *SceneObjects().GameMachineManager; }
const LevelData& GameRoom() { return *Player().LevelManager->FindLevel(LevelType::GameRoom); }

// The result is shown at once, while the account still says whether there is a bonus.
void CollectMedals(int index, int gemCost, const std::function<void()>& whenCollected) {
    const int medals = GuestRules::MachineMedals(GameMachineManager::SpecOf(index),
                                                 Machines().BasicRewardMedalPlusPercentValue());
    const auto result =
        UiWinPopUpGameMachineResult::Create(medals, GameMachineManager::BonusMedal(index), index);
    const auto unanswered = std::make_shared<Unanswered>();
    unanswered->Steps = Bind(result.Get(), [result](ServerFailureType) { result->Withdraw(); });
    Machines().RequestForCompleteGameMachine(index, gemCost, medals, [=] {
        unanswered->Steps = {};
        whenCollected();
    });
}

} // namespace

Ref<UiWinGameRoom> UiWinGameRoom::Create() {
    const auto window = Push<UiWinGameRoom>("UI2/Window/GameRoom/WinGameRoom");
    window->MainTitleLabel->Text = FloorTitle(GameRoom());
    window->TabController->SetTabButtonClickHandler(Bind(window.Get(), &UiWinGameRoom::OnTabSelected));
    window->TabController->Initialize(TabCount, Game);
    window->badges.FollowFinishedWork(*window->TabController, MenuItemType::GameRoom, {Guest});
    window->OnUpdate();
    window->Show();
    return window;
}

void UiWinGameRoom::OnTabSelected(LayerTab& tab) {
    if (tab.TabIndex == Guest)
        UiGameRoomGuestTabController->Init();
    else if (tab.TabIndex == ClearingHouse)
        UiGameRoomClearingHouseTabController->CreateProductList();
}

void UiWinGameRoom::OnUpdate() {
    PossessMedal->Text = Format("{0:#,##0}", Player().AccountData.GameRoomMedal);
}

void UiWinGameRoom::OnMoreInfoButtonClicked() { UiWinMoreInfo::Create(GameRoom()); }

// --- Pages

void UiGameRoomGame::OnClickedSlotMachine() {
    Game().Start(Game().GameRoomEventControl->GameEnter(&UiWinSlotMachine::Create));
}

void UiGameRoomGuest::Init() {
    Machines().AddGameMachine();
    GameMachineList->SetData(UiGameMachineItem::DataFor(Machines().GameMachineCnt()), true);
}

void UiGameRoomGuest::InitWhereOpen() {
    if (const auto window = MainUiConnector::Instance->WindowStack->FindWindow<UiWinGameRoom>())
        window->UiGameRoomGuestTabController->Init();
}

// --- A machine's row

void UiGameMachineItem::Init() {
    UseCntLabel->Text = Format(ConstString.UI_TodayAttendCheckStatusFormat,
                               Player().AccountData.GameMachinePlayCnt[placeIndex],
                               GameMachineManager::SpecOf(placeIndex).MaxPlayCount);
    GuestPlaceItem::Init();
}

GuestPlaceItem::Words UiGameMachineItem::RowWords() const {
    return {ConstString.UI_GameRoom_GuestSlot_Title, ConstString.UI_GameRoom_GuestSlot_OngoingMsg,
            ConstString.UI_GameRoom_GuestSlot_CompleteMsg, ConstString.UI_GameRoom_GuestSlot_ProgressComplete,
            ConstString.UI_GameRoom_GuestSlot_Cancel};
}

const GuestPlace& UiGameMachineItem::Place() const {
    return *Machines().GetGameMachinesInFloor().at(placeIndex);
}

int UiGameMachineItem::RunningSeconds() const { return GameMachineManager::SpecOf(placeIndex).RunningTime; }

std::function<void(int)> UiGameMachineItem::Completion() {
    return [index = placeIndex, redraw = Bind(this, &UiGameMachineItem::Init)](int gemCost) {
        CollectMedals(index, gemCost, redraw);
    };
}

std::function<void()> UiGameMachineItem::Cancellation() {
    return [index = placeIndex] {
        Machines().RequestForCancellationUsingGameMachine(index, &UiGameRoomGuest::InitWhereOpen);
    };
}

void UiGameMachineItem::OnStartButtonClicked() { UiWinPopUpSelectGameMachineUser::Create(placeIndex); }

} // namespace inn
