#include "app/account/PlayerData.h"

#include "app/account/EventProcedure.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/run/StageData.h"
#include "facilities/blacksmith/modification/BlacksmithLabor.h"
#include "facilities/exploration/ExplorationManager.h"
#include "facilities/floors/InnCustomManager.h"
#include "facilities/production/ProductionDataManager.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "facilities/pub/PubRequestProcedure.h"
#include "facilities/store/StoreDataManager.h"
#include "guild/GuildDataManager.h"
#include "guild/raid/GuildRaidProcedure.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/PartyDataManager.h"
#include "heroes/training/TrainingDataManager.h"
#include "items/ItemInventoryData.h"
#include "quests/advent/AdventQuestDataManager.h"
#include "quests/advent/AdventQuestProcedure.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestProcedure.h"
#include "quests/missions/MissionManager.h"
#include "shop/cashshop/CashShopDataManager.h"
#include "social/mail/MailBox.h"
#include "world/levels/LevelDataManager.h"

#include <stdexcept>

namespace inn {

static PlayerData* running = nullptr;

PlayerData::PlayerData(NetworkAPI& network, EventProcedure& events)
    : Events(events), AccountData(network, events), LevelManager(std::make_unique<inn::LevelDataManager>()) {
    running = this;
    InventoryData.Make(AccountData);
    HeroManager.Make();
    StoreDataManager.Make();
    CashShopDataManager.Make();
    RestaurantDataManager.Make();
    AlchemyDataManager.Make();
    PartyManager.Make();
    FormationDataManager.Make();
    TrainingDataManager.Make();
    StageManager.Make();
    ExplorationRegionDataManager.Make();
    AdventStageDataManager.Make();
    ScenarioDungeonStageDataManager.Make();
    RecentlyEnteredDungeonDataManager.Make();
    InnCustomManager.Make();
    BlacksmithLaborManager.Make();
    PubRequestDataManager.Make(network);
    MissionManager.Make(network);
    AdventQuestDataManager.Make(network);
    MainQuestDataManager.Make(network);
    MailBox.Make(network);
    GuildDataManager.Make();
    GuildRaidDataManager.Make();

    events.DeedDone += &PubRequestProcedure::UpdateCommissionProgress;
    events.DeedDone += &AdventQuestProcedure::UpdateCommissionProgress;
    events.DeedDone += &MainQuestProcedure::UpdateQuestProgress;
    events.ItemCountChanged += &PubRequestProcedure::CheckBaseCommission;
    events.ItemCountChanged += &AdventQuestProcedure::CheckBaseCommission;
    events.ItemCountChanged += &MainQuestProcedure::CheckBaseCommission;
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
