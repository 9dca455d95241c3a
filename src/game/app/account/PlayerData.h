// All that the game knows of its player: the account and one data manager for each feature, made
// with the application object and filled from the server's record once the player has signed in.
// This header names the managers only: include the one that you ask, too.
//
//     Player().AccountData.UseGold(5);
#pragma once

#include "app/Owned.h"
#include "app/account/AccountData.h"
#include "app/files/NewMarkStorage.h"

#include <memory>

namespace inn {

class AdventQuestDataManager;
class AdventStageDataManager;
class AlchemyDataManager;
class BlacksmithLaborManager;
class CashShopDataManager;
class ExplorationRegionDataManager;
class FormationDataManager;
class GuildDataManager;
class GuildRaidDataManager;
class HeroDataManager;
class InnCustomManager;
class ItemInventoryData;
class LevelDataManager;
class MailBox;
class MainQuestDataManager;
class MissionManager;
class PartyDataManager;
class PubRequestDataManager;
class RecentlyEnteredDungeonDataManager;
class RestaurantDataManager;
class ScenarioDungeonStageDataManager;
class StageDataManager;
class StoreDataManager;
class TrainingDataManager;

struct PlayerData {
    PlayerData(NetworkAPI& network, EventProcedure& events);
    ~PlayerData();
    PlayerData(const PlayerData&) = delete;
    PlayerData& operator=(const PlayerData&) = delete;

    EventProcedure& Events;
    inn::AccountData AccountData;
    LocalStorageDataManager LocalStorage;                // what the player has not looked at yet
    std::unique_ptr<inn::LevelDataManager> LevelManager; // the inn's floors and the dungeons

    // --- Heroes and items
    Owned<ItemInventoryData> InventoryData;
    Owned<HeroDataManager> HeroManager;
    Owned<PartyDataManager> PartyManager;
    Owned<inn::FormationDataManager> FormationDataManager;
    Owned<inn::TrainingDataManager> TrainingDataManager;

    // --- Dungeons
    Owned<StageDataManager> StageManager;
    Owned<inn::AdventStageDataManager> AdventStageDataManager;
    Owned<inn::ScenarioDungeonStageDataManager> ScenarioDungeonStageDataManager;
    Owned<inn::RecentlyEnteredDungeonDataManager> RecentlyEnteredDungeonDataManager;

    // --- Facilities
    Owned<inn::InnCustomManager> InnCustomManager;
    Owned<inn::StoreDataManager> StoreDataManager;
    Owned<inn::RestaurantDataManager> RestaurantDataManager;
    Owned<inn::BlacksmithLaborManager> BlacksmithLaborManager;
    Owned<inn::AlchemyDataManager> AlchemyDataManager;
    Owned<inn::PubRequestDataManager> PubRequestDataManager;
    Owned<inn::ExplorationRegionDataManager> ExplorationRegionDataManager;

    // --- Quests
    Owned<inn::MissionManager> MissionManager;
    Owned<inn::AdventQuestDataManager> AdventQuestDataManager;
    Owned<inn::MainQuestDataManager> MainQuestDataManager;

    // --- Other players and the shop
    Owned<inn::MailBox> MailBox;
    Owned<inn::CashShopDataManager> CashShopDataManager;
    Owned<inn::GuildDataManager> GuildDataManager;
    Owned<inn::GuildRaidDataManager> GuildRaidDataManager;
};

// The running game's. Throws where there is none.
PlayerData& Player();

} // namespace inn
