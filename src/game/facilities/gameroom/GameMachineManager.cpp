/*
 * Keeps the game room's machines in number with the levels of the room and the office, and seats
 * heroes at them. A machine's index is its position in the list, and the same index finds its spec
 * and its play count in the account. The requests change nothing until the server answers; then
 * the account is updated, UseGameMachine or Vacate changes the machine, and the caller's callback
 * runs last. FirstAddGameMachine has to come first, as it sets the room whose level and id the
 * other methods read.
 */
#include "facilities/gameroom/GameMachineManager.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/rooms/ArcadeSpecManagers.h"
#include "data/rooms/GuestRules.h"
#include "engine/core/Bindable.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "wire/AccountInfo.h"
#include "world/levels/LevelData.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"

namespace inn {

BINDABLE(GameMachineManager, Component);

void GameMachineManager::FirstAddGameMachine(LevelActor& gameroom) {
    Gameroom = gameroom;
    AddGameMachine();
}

void GameMachineManager::AddGameMachine() {
    const auto office = Player().LevelManager->FindLevel(LevelType::InnOwnerRoom);
    const int officeLevel = office ? office->Level : 1; // as the inn is built, this room may be the first
    // Machines are added and none removed, so a repeated call at the same levels does nothing.
    // From 2 machines to a count of 4, indexes 2 and 3 are new. Each is allocated on its own, so
    // heroes' links to the older ones survive the vector's growth.
    while (GameMachineCnt() < GuestRules::MachineCount(Gameroom->LvData->Level, officeLevel))
        gameMachinesInFloor.push_back(std::make_unique<GameMachine>());
}

void GameMachineManager::LoadFromServer(const AccountInfo& info) {
    // The machines must be there before the plays are seated, since UseGameMachine throws for an
    // index past the end.
    if (Gameroom)
        AddGameMachine();
    for (const auto& [index, play] : info.GameMachineInfo)
        UseGameMachine(play);
}

std::vector<Ref<GameMachine>> GameMachineManager::GetGameMachinesInFloor() const {
    std::vector<Ref<GameMachine>> machines;
    for (const auto& machine : gameMachinesInFloor)
        machines.emplace_back(*machine);
    return machines;
}

float GameMachineManager::BasicRewardMedalPlusPercentValue() const {
    return GuestRules::MedalPlusPercent(Gameroom->LvData->Level);
}

const ArcadeGuestSpec& GameMachineManager::SpecOf(int gameMachineIndex) {
    return Specs().ArcadeGuestSpec->At(gameMachineIndex);
}

bool GameMachineManager::HasPlaysLeft(int gameMachineIndex) {
    // A MaxPlayCount of 3 allows a play at counts 0, 1 and 2.
    return Player().AccountData.GameMachinePlayCnt[gameMachineIndex] < SpecOf(gameMachineIndex).MaxPlayCount;
}

int GameMachineManager::BonusMedal(int gameMachineIndex) {
    return AccountProcedure::GetGameMachineRecommendConditionCheck(gameMachineIndex)
               ? SpecOf(gameMachineIndex).BonusMedal
               : 0;
}

// Links both sides: the machine learns its hero and times, the hero its machine and room. The hero
// must be among the player's, as the pointer is used unchecked.
void GameMachineManager::UseGameMachine(const UsingGameMachineInfo& info) {
    const std::shared_ptr<HeroData> hero = Player().HeroManager->FindById(info.UsingHeroId);
    GameMachine& machine = *gameMachinesInFloor.at(info.GameMachineIndex);
    machine.SetUser(hero, TimeManager::Now(), info.FinishTime);
    hero->SetUsingGameMachine(machine, Gameroom->LvData->InstanceID);
}

// The machine must be in use. Its hero is released first, while the machine still knows who that
// is.
void GameMachineManager::Vacate(int gameMachineIndex, const Callback& then) {
    GameMachine& machine = *gameMachinesInFloor.at(gameMachineIndex);
    machine.User->ClearUsingGameMachine();
    machine.Clear();
    if (then)
        then();
}

void GameMachineManager::RequestForUsingGameMachine(int index, std::int64_t heroId,
                                                    Callback successCallback) {
    // The lambda copies its arguments because the answer comes after this method has returned. The
    // callback runs last, so it sees the play counted and the hero seated.
    const auto onAnswer = [=, this](const UsingGameMachineInfo& play) {
        AccountProcedure::IncreaseGameMachinePlayCnt(index);
        AccountProcedure::SetGameMachineUseTime(play.StartTime);
        AccountProcedure::SetGameMachineRecommendConditionCheck(index,
                                                                play.GameMachineRecommendConditionCheck);
        AccountProcedure::SetGameMachineRecentUseHeroId(index, heroId);
        UseGameMachine(play);
        if (successCallback)
            successCallback();
    };
    Game().Network().GameRoom.UseGameMachine({index, heroId}, Bind(this, onAnswer));
}

// Gives no medals, and the play already counted stays counted.
void GameMachineManager::RequestForCancellationUsingGameMachine(int index, Callback successCallback) {
    Game().Network().GameRoom.CancelUsingGameMachine(
        {index}, Bind(this, [=, this] { Vacate(index, successCallback); }));
}

void GameMachineManager::RequestForCompleteGameMachine(int index, int gemCost, int rewardMedal,
                                                       Callback successCallback) {
    const auto onAnswer = [=, this] {
        AccountProcedure::Pay(CostType::Gem, gemCost);
        // The bonus is read before the recommendation is cleared below; afterwards it would be 0.
        // A reward of 10 with a bonus of 5 adds 15 medals, while the server was sent the 10.
        const int medals = rewardMedal + BonusMedal(index);
        AccountProcedure::SetGameMachineRecommendConditionCheck(index, false);
        AccountProcedure::IncreaseMedal(medals);
        Vacate(index, successCallback);
    };
    Game().Network().GameRoom.CompleteUsingGameMachine({index, gemCost, rewardMedal}, Bind(this, onAnswer));
}

} // namespace inn
