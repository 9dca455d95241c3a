// What the server refuses to explorers, and how much they find.
#include "data/formulas/Exploration.h"
#include "data/rooms/ExplorationSpecs.h"
#include "server/accounts/Account.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"
#include "wire/Facilities.h"

namespace inn::server {
namespace {

using Failure = ServerFailureType;

TEST(ExpeditionsOnServer, RefuseWhatTheMapWouldNotOffer) {
    const TestClock clock;
    Server server;
    TestClient client{server};
    client.Login("ella");
    server.EditAccount(client.UserId(),
                       [](Account& account) { account.Info.UnlockedExplorationRegions = {1, 2}; });
    List<std::int64_t> heroes = Empty;
    for (const auto& [id, hero] : server.StoredAccount(client.UserId()).Info.HeroInventory)
        heroes.Add(hero.InstanceID);
    const auto running = client.Ask<ExplorationInfo>(
        "/exploration/start", WriteJson(StartExplorationRequestInfo{201, {heroes[0]}, 0}));

    const std::pair<StartExplorationRequestInfo, Failure> starts[] = {
        {{1, {heroes[1]}, 0}, Failure::LockedExploration}, // somebody is there
        {{103, {heroes[1]}, 0}, Failure::LockedExploration},
        {{302, {heroes[1]}, 0}, Failure::NoSpec},
        {{2, {heroes[0]}, 0}, Failure::BusyHero},
        {{2, Empty, 0}, Failure::InvalidExplorationPartyMemberCount},
        {{2, {heroes[1], heroes[2], heroes[3], heroes[4], heroes[5], heroes[6]}, 0},
         Failure::InvalidExplorationPartyMemberCount},
        {{2, {heroes[1]}, 6101}, Failure::NoSpec}, // a tonic
    };
    for (const auto& [start, failure] : starts)
        EXPECT_EQ(client.Refused("/exploration/start", WriteJson(start)), failure) << WriteJson(start);

    const auto finish = [&](int gems) {
        return WriteJson(FinishExplorationRequestInfo{running.InstanceID, gems});
    };
    EXPECT_NE(client.Refused("/exploration/finish", finish(0)), Failure::Default);
    EXPECT_FALSE(client.Ask<ExplorationResultInfo>("/exploration/finish", finish(50)).RewardItems.IsEmpty());
    EXPECT_EQ(server.StoredAccount(client.UserId()).Info.gem, 2000 - 50);
    EXPECT_EQ(client.Refused("/exploration/finish", finish(50)), Failure::NoExplorationInfo);
}

TEST(ExpeditionsOnServer, FindMoreWithPowerDifficultyAndRations) {
    const struct {
        int Index;
        double Power;
        float Bonus;
        int Finds;
    } parties[] = {{1, 0, 0, 1},    {1, 50, 0, 10},    {1, 100, 0, 20},
                   {1, 900, 0, 30}, {201, 100, 0, 40}, {1, 100, 0.2f, 24}};
    for (const auto& party : parties) {
        const ExplorationSpec area{
            {.UniqueIndex = party.Index, .RunningTimeMin = 100, .ProductionPowerRequirement = 100}, {}};
        EXPECT_EQ(CommonCalculator::ExplorationFinds(area, party.Power, party.Bonus), party.Finds);
    }
}

} // namespace
} // namespace inn::server
