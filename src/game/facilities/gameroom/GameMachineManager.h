// The game room's machines, at each of which a hero plays for medals. Lives in the main scene:
// SceneObjects().GameMachineManager. They change only with the server's answers; what the day has counted is
// in the account (AccountGameRoom).
#pragma once

#include "engine/core/Component.h"
#include "facilities/guests/GuestPlace.h"

#include <functional>
#include <vector>

namespace inn {

class LevelActor;
struct AccountInfo;
struct ArcadeGuestSpec;
struct UsingGameMachineInfo;

class GameMachine : public GuestPlace {};

class GameMachineManager : public Component {
public:
    using Callback = std::function<void()>; // after the answer; may be empty

    // The room calls it as it starts, before the account is loaded.
    void FirstAddGameMachine(LevelActor& gameroom);
    void AddGameMachine(); // catches up with the room's level and the office's
    void LoadFromServer(const AccountInfo& info);

    std::vector<Ref<GameMachine>> GetGameMachinesInFloor() const;
    int GameMachineCnt() const { return static_cast<int>(gameMachinesInFloor.size()); }
    float BasicRewardMedalPlusPercentValue() const;

    static const ArcadeGuestSpec& SpecOf(int gameMachineIndex);
    static bool HasPlaysLeft(int gameMachineIndex); // today
    static int BonusMedal(int gameMachineIndex);    // 0 unless its user is the recommended guest

    void RequestForUsingGameMachine(int gameMachineIndex, std::int64_t heroId, Callback successCallback);
    void RequestForCancellationUsingGameMachine(int gameMachineIndex, Callback successCallback);
    // The medals are without the bonus.
    void RequestForCompleteGameMachine(int gameMachineIndex, int gemCost, int rewardMedal,
                                       Callback successCallback);

private:
    void UseGameMachine(const UsingGameMachineInfo& info);
    void Vacate(int gameMachineIndex, const Callback& then);

    Ref<LevelActor> Gameroom;
    std::vector<std::unique_ptr<GameMachine>> gameMachinesInFloor;
};

} // namespace inn
