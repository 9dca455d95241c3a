/*
 * Switches the inn between its normal state and an emergency, and runs the invasion of monsters.
 * Begin has the controller set itself up, which calls back into SetForEmergencyRequest, then turns
 * the camera to the place and starts SpawnMonster if the mission needs it. The spawning routine
 * and KillAllMonsters work on one shared EmergencyInvasion: the routine adds monsters to it, and
 * the other sets its stop flag and brings them down. ClearEmergencyRequest gives the menus and the
 * camera back.
 */
#include "facilities/pub/emergency/EmergencyRequestProcedure.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/ClientConstants.h"
#include "data/quests/PubRequestSpecs.h"
#include "engine/core/Random.h"
#include "facilities/blacksmith/scene/BlacksmithRoom_01_Actor.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "shell/menu/MenuPanel.h"
#include "shell/topbar/MainTopPanel.h"
#include "tactics/TacticsContext.h"
#include "ui/menu/MainMenu.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/cameras/CameraMoveControl.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelDataManager.h"
#include "world/population/HeroSpawnManager.h"

#include <cmath>

namespace inn {

namespace {

EmergencyRequestController& Panel() { return EmergencyRequestController::Instance(); }

// Camera, inn menu and top bar buttons change together here, so that leaving an emergency undoes
// just what entering it did.
void SetInnFree(bool isFree) {
    SceneObjects().CameraManager->CameraMoveControl->IsCameraHorizontalMoveAllowed = isFree;
    MenuPanel::Instance->SetShowInnMenu(isFree);
    MainTopPanel::Instance->LockButtons = !isFree;
}

LevelDataManager::Levels RoomsToInvade() {
    const LevelDataManager& levels = *Player().LevelManager;
    LevelDataManager::Levels rooms;
    for (const std::int64_t id : levels.InnLevelData)
        if (const auto room = levels.FindById(id);
            room->IsInnLevel() && !room->IsDecoLevel() && !room->IsRestrictedRandomAccess())
            rooms.push_back(room);
    // The owner's room is looked up by its type and added without the tests above, if the inn has
    // one.
    if (const auto ownerRoom = levels.FindLevel(LevelType::InnOwnerRoom))
        rooms.push_back(ownerRoom);
    return rooms;
}

// The room to mend, or the lowest, with its floor right above the panel and as many as fit above it.
void ShowWhereItHappens(PubEmergencyRequestMissionType mission) {
    constexpr float panel = -2.5f, seconds = 0.5f;
    const bool isInOneRoom = mission == PubEmergencyRequestMissionType::FixRoom;
    const auto room =
        Player().LevelManager->FindLevel(isInOneRoom ? LevelType::Blacksmith : LevelType::Lobby);
    MainUiConnector::Instance->CameraDragHandler->TriggerViewChangeToLevel(room, {}, false, panel, seconds);
}

// In whole milliseconds, below the longest.
float DrawInterval(float shortest, float longest) {
    // For 1.5 and 3 seconds this draws from 1500 to 2999 milliseconds. If both bounds are equal or
    // reversed, the shortest is returned, which also avoids a remainder by zero.
    const auto low = std::lrint(shortest * 1000), high = std::lrint(longest * 1000);
    return static_cast<float>(high > low ? low + SharedRandom().Next() % (high - low) : low) / 1000;
}

} // namespace

void EmergencyRequestProcedure::Begin(const PubRequestSpec& spec,
                                      EmergencyRequestController::QuestType type) {
    Panel().Init(spec, type);
    const PubPlayingRequestSpec& task = *spec.PlayingSpec;
    ShowWhereItHappens(task.MissionType);
    if (task.MissionType == PubEmergencyRequestMissionType::SpawnInn)
        SceneObjects().ActorController->Start(
            SpawnMonster(task.TargetName, task.SpawnIntervalMin, task.SpawnIntervalMax, task.SpawnTime));
}

void EmergencyRequestProcedure::SetForEmergencyRequest() {
    SetInnFree(false);
    SceneObjects().InnBottomMenu->Owner().SetActive(false);
    Panel().Show();
}

void EmergencyRequestProcedure::ClearEmergencyRequest() {
    // Marks the emergency as over before the menus come back, so that IsRunning is already false
    // for them. After a loss FailQuest has done this before, and repeating it changes nothing.
    // Hide only starts the exit clips; the panel's object stays active until both have ended.
    Panel().Clear();
    SetInnFree(true);
    SceneObjects().InnBottomMenu->ShowBottomMenu();
    Panel().Hide();
    if (const auto blacksmith = BlacksmithRoom_01_Actor::Find())
        blacksmith->HideBellowsTouchIndicator();
}

// The name is taken by value because the routine is suspended between monsters: the copy lives in
// the routine itself and does not depend on the caller's string.
Routine EmergencyRequestProcedure::SpawnMonster(std::string actorName, float intervalMin, float intervalMax,
                                                int durationTime) {
    // The routine keeps its own pointer. KillAllMonsters takes the panel's away, yet the stop flag
    // still reaches this routine, and a later emergency gets an invasion of its own.
    const auto invasion = Panel().Invasion = std::make_shared<EmergencyInvasion>();
    // The spawn time is separate from the emergency's own time limit: when it is up no more
    // monsters come, but those present stay and the emergency goes on.
    const UTCDateTime endTime = TimeManager::Now().AddSeconds(durationTime);
    const LevelDataManager::Levels rooms = RoomsToInvade();
    // The test for empty rooms also protects the remainder by their number below.
    while (TimeManager::Now() < endTime && !invasion->ForceStop && !rooms.empty()) {
        const auto monster = Player().HeroManager->CreateHeroDataWithoutActor(
            actorName, ClientConstants::GenerateTempID(), /*level=*/1, /*exp=*/0, /*reinforceLevel=*/0, {},
            /*isHired=*/false, /*isLocked=*/false);
        const auto& room = rooms[static_cast<std::size_t>(SharedRandom().Next()) % rooms.size()];
        const bool throughLeftDoor = SharedRandom().Next() % 2 == 0;
        co_await SceneObjects().HeroSpawnManager->SpawnInnMonster(monster, room, true, throughLeftDoor);
        // Without an actor the whole routine ends, not just this one monster's turn.
        if (!monster->Actor)
            co_return;
        HeroActor& actor = *monster->Actor;
        // The emergency may have ended while the spawn was awaited. This monster was not in the
        // list then, so KillAllMonsters missed it, and it has to remove itself.
        if (invasion->ForceStop) {
            actor.Tactics->SetPreemptiveTactics(ClientConstants::Tactics_DestroySelf);
            co_return;
        }
        invasion->Monsters.emplace_back(actor);
        actor.Tactics->StartTactics(ClientConstants::Tactics_InnSpawn, true);
        actor.SetInnSpawnClickHandler();
        co_await Seconds(DrawInterval(intervalMin, intervalMax));
    }
}

void EmergencyRequestProcedure::KillAllMonsters() {
    // Taking the invasion out of the panel makes a second call do nothing, as does an emergency
    // that never had monsters.
    const auto invasion = std::exchange(Panel().Invasion, {});
    if (!invasion)
        return;
    invasion->ForceStop = true;
    for (const Ref<HeroActor>& monster : invasion->Monsters) {
        // Skips monsters whose actor is gone or that are already down, so that none is sent into
        // the Down state twice.
        if (!monster || !monster->AmIAlive)
            continue;
        monster->Tactics->StopTactics();
        monster->AmIAlive = false;
        monster->ChangeState(HeroActorStateType::Down, false);
    }
}

} // namespace inn
