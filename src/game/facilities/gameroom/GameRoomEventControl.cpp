/*
 * Moves the camera in to the game room, runs the caller's action there and brings the camera back.
 * GameEnter is one routine for the whole trip, and goes on into GameReturn once the slot machine's
 * windows are gone. Both use gameRoomActor, set at the start and released at the end, so a second
 * trip must not begin during the first.
 */
#include "facilities/gameroom/GameRoomEventControl.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "facilities/gameroom/slotmachine/UiWinSlotMachine.h"
#include "facilities/gameroom/windows/UiWinGameRoom.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"
#include "world/actors/HeroActor.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"

namespace inn {

namespace {

constexpr float zoomInTime = 0.5f, zoomOutTime = 1;

InnEventCameraControl& Rig() { return *SceneObjects().InnEventCameraControl; }

// Listens from its own start, so an event raised earlier is missed. The flag is shared with the
// listener, and stays valid for it even if the routine is dropped before the Remove.
Routine WaitFor(Event<>* done) {
    const auto isDone = std::make_shared<bool>();
    const auto listening = *done += [isDone] { *isDone = true; };
    while (!*isDone)
        co_await NextFrame();
    done->Remove(listening);
}

} // namespace

Routine GameRoomEventControl::GameEnter(std::function<void()> action) {
    MainUiConnector::Instance->WindowStack->CloseTopWindow();
    const auto gameroom = Player().LevelManager->FindLevel(LevelType::GameRoom);
    gameRoomActor = gameroom->LvRendering;
    gameRoomActor->InitilizeEvent({gameroom->NpcActors.at(0)->HeroData});
    co_await NextFrame();

    Rig().GameRoomControl.BeginCameraWork(gameroom, zoomInTime);
    co_await WaitFor(&Rig().GameRoomControl.OnCameraMoveInDone);
    Rig().UiWindowStack->SetActive(true);
    action();

    // Who closes all windows takes the result away before it is open, without its closing hook.
    const Ref<UiWindowStack> windows = MainUiConnector::Instance->WindowStack;
    // The action has to open its window promptly: with neither window found, the wait ends and the
    // camera turns back.
    co_await Until([windows] {
        return !windows->FindWindow<UiWinSlotMachine>() && !windows->FindWindow<UiWinSlotMachineResult>();
    });
    co_await GameReturn();
}

Routine GameRoomEventControl::GameReturn() {
    Rig().UiWindowStack->SetActive(false); // the back key stays quiet on the way
    Rig().GameRoomControl.FinCameraWork(zoomOutTime);
    co_await WaitFor(&Rig().GameRoomControl.OnCameraMoveOutDone);
    UiWinGameRoom::Create();
    // The room is released last, when its window is already open again.
    gameRoomActor->FinalizeEvent();
}

} // namespace inn
