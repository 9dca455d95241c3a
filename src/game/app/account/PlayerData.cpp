#include "app/account/PlayerData.h"

#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/PartyDataManager.h"
#include "items/ItemInventoryData.h"
#include "world/levels/LevelDataManager.h"

#include <stdexcept>

namespace inn {

static PlayerData* running = nullptr;

PlayerData::PlayerData(NetworkAPI& network, EventProcedure& events)
    : Events(events), AccountData(network, events), LevelManager(std::make_unique<inn::LevelDataManager>()) {
    running = this;
    InventoryData.Make(AccountData);
    HeroManager.Make();
    PartyManager.Make();
    FormationDataManager.Make();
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
