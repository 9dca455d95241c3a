// The game's account and the server's, after what both have agreed on.
#include "app/account/AccountProcedure.h"
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "net/NetworkAPI.h"
#include "net/RawClient.h"
#include "server/Server.h"
#include "tests/server/support/ServerHome.h"
#include "tests/support/EngineFixture.h"
#include "wire/Account.h"

namespace inn::server {

class AccountOfAPlayer : public EngineFixture {
protected:
    AccountOfAPlayer() : EngineFixture(Play::OwnContent) {
        const char* const levels = "Exp,MaxStamina\n0,60\n10,65\n";
        home.Write("content/tables/PlayerExpSpec_Data.txt", levels);
        home.WriteNumbers({{"StaminaSupplyIntervalMinutes", 5}, {"StaminaRefillGemCost", 100}});
        server = std::make_unique<Server>(ServerSettings{.Home = home.Path()});
        client = std::make_unique<RawClient>(server->Address(), VersionInfo(), *engine.Platform().Http,
                                             [](ServerFailureType) { return FailoverActions::NONE; });
        network = std::make_unique<NetworkAPI>(*client);
        player = std::make_unique<PlayerData>(*network, events);

        Content.Write("tables/Levels.csv", levels);
        specs.PlayerLevelSpec = std::make_shared<PlayerLevelSpecManager>("Levels");
        network->Auth.Login({.AccessToken = "local:ella"}, [this](const AuthLoginToClient& reply) {
            network->SetSessionIndex(reply.SessionIndex);
            network->SetAccountID(reply.AccountID);
        });
        Advance(0.1);
    }

    AccountInfo AskServer() {
        AccountInfo info;
        network->Account.Retrieve([&info](const AccountInfo& answer) { info = answer; });
        Advance(0.1);
        return info;
    }

    ServerHome home;
    SpecManagers specs;
    EventProcedure events;
    std::unique_ptr<Server> server;
    std::unique_ptr<RawClient> client;
    std::unique_ptr<NetworkAPI> network;
    std::unique_ptr<PlayerData> player;
};

TEST_F(AccountOfAPlayer, IsTheServersFromTheStart) {
    AccountData& account = player->AccountData;
    account.InitAccountData(AskServer());
    account.ReloadEventInfo();
    Advance(0.1);
    EXPECT_EQ(account.UserName(), specs.Reader.UserName);
    EXPECT_GT(account.GemCount, 0);
    EXPECT_EQ(account.HeroSortingMethod, HeroSortingType::Grade);
    EXPECT_FALSE(account.FriendSyncronizer.FriendList.IsMissing());
    EXPECT_FALSE(account.NeedToUpdateEventInfo());
}

TEST_F(AccountOfAPlayer, PaysWhatTheServerTook) {
    AccountData& account = player->AccountData;
    account.InitAccountData(AskServer());
    account.StaminaSyncronizer.RefillStamina(StaminaRefillType::FullGem);
    Advance(0.1);
    const AccountInfo now = AskServer();
    EXPECT_EQ(account.Stamina, 65);
    EXPECT_EQ(account.Stamina, now.stamina);
    EXPECT_EQ(account.GemCount, now.gem);
}

} // namespace inn::server
