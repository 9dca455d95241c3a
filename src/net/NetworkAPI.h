// All that the game server can be asked for: one service for each of its areas, one operation for
// each of its paths.
//
//     network.ScenarioDungeon.Enter({.StageName = stage}, Bind(this, &Controller::Begin));
//
// Operation.h says how they are called. Lives as long as the client that it asks through.
#pragma once

#include "net/services/Accounts.h"
#include "net/services/Arenas.h"
#include "net/services/Dungeons.h"
#include "net/services/Facilities.h"
#include "net/services/Guilds.h"
#include "net/services/Heroes.h"
#include "net/services/Items.h"
#include "net/services/Quests.h"
#include "net/services/Shops.h"
#include "net/services/Social.h"

#include <string>

namespace inn {

class NetworkAPI {
    RawClient& client; // before the services, which ask through it

public:
    explicit NetworkAPI(RawClient& client) : client(client) {}
    NetworkAPI(const NetworkAPI&) = delete;
    NetworkAPI& operator=(const NetworkAPI&) = delete;

    // Who asks: sent with every request after the login.
    void SetSessionIndex(int sessionIndex);
    void SetAccountID(const std::string& accountID);

    services::Account Account{client};
    services::Arena Arena{client};
    services::HonorArena HonorArena{client};
    services::Auth Auth{client};
    services::AutoEarning AutoEarning{client};
    services::BedRoom BedRoom{client};
    services::CashShop CashShop{client};
    services::Exploration Exploration{client};
    services::GameRoom GameRoom{client};
    services::Hero Hero{client};
    services::Hotkey Hotkey{client};
    services::DungeonHeroDeath DungeonHeroDeath{client};
    services::ScenarioDungeon ScenarioDungeon{client};
    services::GuerrillaDungeon GuerrillaDungeon{client};
    services::WeeklyDungeon WeeklyDungeon{client};
    services::AdventDungeon AdventDungeon{client};
    services::InnCustomize InnCustomize{client};
    services::Intro Intro{client};
    services::Item Item{client};
    services::LogError LogError{client};
    services::MailBox MailBox{client};
    services::Quest Quest{client};
    services::Store Store{client};
    services::Tutorial Tutorial{client};
    services::Restaurant Restaurant{client};
    services::Inventory Inventory{client};
    services::Stamina Stamina{client};
    services::MercenaryBroker MercenaryBroker{client};
    services::AttendCheck AttendCheck{client};
    services::Party Party{client};
    services::Formation Formation{client};
    services::TrainingRoom TrainingRoom{client};
    services::Friend Friend{client};
    services::Alchemy Alchemy{client};
    services::PubRequest PubRequest{client};
    services::AdventQuest AdventQuest{client};
    services::MainQuest MainQuest{client};
    services::EventQuest EventQuest{client};
    services::PurchaseLimitByAge PurchaseLimitByAge{client};
    services::MaintenanceStatus MaintenanceStatus{client};
    services::AppleReviewStatus AppleReviewStatus{client};
    services::Version Version{client};
    services::CollectEvent CollectEvent{client};
    services::TouchEvent TouchEvent{client};
    services::CompatibleVersion CompatibleVersion{client};
    services::RetryDungeon RetryDungeon{client};
    services::Infinite Infinite{client};
    services::InfiniteShop InfiniteShop{client};
    services::InfiniteDungeon InfiniteDungeon{client};
    services::InfiniteParty InfiniteParty{client};
    services::Guild Guild{client};
    services::GuildShop GuildShop{client};
    services::DataTransfer DataTransfer{client};
    services::GemGoldDetail GemGoldDetail{client};
    services::AutoSkill AutoSkill{client};
    services::EventDungeon EventDungeon{client};
    services::EventInfoRetrieve EventInfoRetrieve{client};
    services::GameRateRecord GameRateRecord{client};
    services::HonorScenarioDungeon HonorScenarioDungeon{client};
    services::Coupon Coupon{client};
    services::GuildRaid GuildRaid{client};
    services::GuildRaidDungeon GuildRaidDungeon{client};
    services::SpecCrcCheck SpecCrcCheck{client};
    services::HeroTransform HeroTransform{client};
    services::ChatUtils ChatUtils{client};
};

} // namespace inn
