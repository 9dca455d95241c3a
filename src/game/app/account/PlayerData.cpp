#include "app/account/PlayerData.h"

#include "items/ItemInventoryData.h"
#include "world/levels/LevelDataManager.h"

#include <stdexcept>

namespace inn {

static PlayerData* running = nullptr;

PlayerData::PlayerData(NetworkAPI& network, EventProcedure& events)
    : Events(events), AccountData(network, events), LevelManager(std::make_unique<inn::LevelDataManager>()) {
    running = this;
    InventoryData.Make(AccountData);
}

PlayerData::~PlayerData() {
    if (running == this)
        running = nullptr;
}

PlayerData& Player() {
    if (!running)
        throw std::logic_error("The player was asked for before the game has any.");
    return *running;
}

} // namespace inn
