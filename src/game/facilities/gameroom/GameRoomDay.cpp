/*
 * Runs two separate resets, one for the machines' play counts and recommended guests, one for the
 * clearing house's purchases and items. Each is registered for the time the account holds. When it
 * comes due it asks the server, and the answer stores the next time, clears the old counts,
 * redraws an open window and registers the event again. One call of ScheduleResets thus keeps both
 * going, and neither waits for the other.
 */
#include "facilities/gameroom/GameRoomDay.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/Unanswered.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "facilities/gameroom/clearinghouse/UiGameRoomClearingHouse.h"
#include "facilities/gameroom/windows/GameMachinePopUps.h"
#include "facilities/gameroom/windows/UiWinGameRoom.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"
#include "wire/Guests.h"

namespace inn {

namespace {

// Looks among the windows already there and opens none; with no such window the callers have
// nothing to redraw.
template <class T> Ref<T> OpenWindow() { return MainUiConnector::Instance->WindowStack->FindWindow<T>(); }

// Takes the time from the account at the moment of the call, so a new time has to be stored before
// it.
void ScheduleMachines() {
    SceneObjects().RealTimeEventManager->RegisterInstantEvent(
        Player().AccountData.GameRoomGuestInitTime,
        &GameRoomDay::GameMachinePlaycntAndRecommendConditionInitialization);
}

void ScheduleClearingHouse() {
    SceneObjects().RealTimeEventManager->RegisterInstantEvent(
        Player().AccountData.GameRoomClearingHouseInitTime,
        &GameRoomDay::GameRoomClaeringHouseInitialization);
}

} // namespace

void GameRoomDay::ScheduleResets() {
    ScheduleMachines();
    ScheduleClearingHouse();
}

void GameRoomDay::GameMachinePlaycntAndRecommendConditionInitialization() {
    const auto unanswered = AskingAgain(&GameMachinePlaycntAndRecommendConditionInitialization);
    const auto onAnswer = [unanswered](const GameMachineInitTimeResponseInfo& day) {
        unanswered->Steps = {};
        // Stored before ScheduleMachines reads it below, or the event would be registered again
        // for the time that has just passed.
        AccountProcedure::SetGameRoomGuestInitTime(day.InitTime);
        AccountProcedure::ClearGameMachinePlayCnt();
        AccountProcedure::SetGameMachineRecommendCondition(day.ArcadeGuestConditionSpecIndexList);
        // The windows come after the account's changes, so that they are filled with the new day's
        // counts and guests.
        UiGameRoomGuest::InitWhereOpen();
        if (const auto choice = OpenWindow<UiWinPopUpSelectGameMachineUser>())
            choice->Init();
        ScheduleMachines();
    };
    Game().Network().GameRoom.GameMachinePlaycntAndRecommendConditionInitialization(onAnswer);
}

void GameRoomDay::GameRoomClaeringHouseInitialization() {
    const auto unanswered = AskingAgain(&GameRoomClaeringHouseInitialization);
    const auto onAnswer = [unanswered](const GameRoomClearingHouseInitTimeResponseInfo& day) {
        unanswered->Steps = {};
        AccountProcedure::SetGameRoomClearingHouseInitTime(day.InitTime);
        AccountProcedure::ClearGameRoomClearingHouseItemPurchaseCnt();
        AccountProcedure::SetGameRoomClearingHouseDailyItem(day.DailyShopDataSpecIndex);
        // Rebuilds the product list after the day's items are stored.
        if (const auto window = OpenWindow<UiWinGameRoom>())
            window->UiGameRoomClearingHouseTabController->CreateProductList();
        ScheduleClearingHouse();
    };
    Game().Network().GameRoom.GameRoomClaeringHouseInitialization(onAnswer);
}

} // namespace inn
