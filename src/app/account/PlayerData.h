// All that the game knows of its player: the account, and later one data manager for each feature, made
// with the application object and filled from the server's record once the player has signed in.
//
//     Player().AccountData.UseGold(5);
#pragma once

#include "app/account/AccountData.h"

#include <memory>

namespace inn {

class LevelDataManager;

struct PlayerData {
    PlayerData(NetworkAPI& network, EventProcedure& events);
    ~PlayerData();
    PlayerData(const PlayerData&) = delete;
    PlayerData& operator=(const PlayerData&) = delete;

    EventProcedure& Events;
    inn::AccountData AccountData;
    std::unique_ptr<inn::LevelDataManager> LevelManager; // the inn's floors and the dungeons
};

// The running game's. Throws where there is none.
PlayerData& Player();

} // namespace inn
