#include "tests/game/support/GameFixture.h"

#include "app/account/PlayerData.h"

#include <gtest/gtest-spi.h>

namespace inn {

class GameFixtureTest : public GameFixture {};

TEST_F(GameFixtureTest, SeedsTheAccountAndNoticesAClientThatDrifts) {
    Seed([](server::Account& account) { account.Info.gold = 500; });
    EnterInn();
    Screenshot("inn");
    Player().AccountData.UseGold(1);
    EXPECT_NONFATAL_FAILURE(ExpectAgreement(), "gold is 499 on the client, but 500 on the server");

    Seed([](server::Account& account) { account.Info.gem = 7; });
    LogInAgain();
    EXPECT_EQ(Player().AccountData.GoldCount, 500);
    EXPECT_EQ(Player().AccountData.GemCount, 7);
    const UTCDateTime before = TimeManager::Now();
    PassHours(1);
    EXPECT_GE(TimeManager::Now(), before.AddHours(1));
}

} // namespace inn
