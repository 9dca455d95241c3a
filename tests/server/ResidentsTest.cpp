#include "server/accounts/Residents.h"

#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "server/game/World.h"
#include "tests/server/support/TestClient.h"

#include <map>
#include <set>

namespace inn::server {
namespace {

TEST(Residents, MoveInAtFirstNeedAndGrowInStrength) {
    Server server({.IsAudited = true});
    TestClient client(server);
    client.Login("first");
    server.EditAccount(client.UserId(), [](Account& account) { account.Info.name = "Pip"; });
    server.Transact([](World& world) {
        EXPECT_EQ(world.Accounts.UserIds().size(), 1u);
        EXPECT_EQ(std::ssize(ResidentsNewTo(world, "ladder")), residentCount);
    });
    server.Transact([](World& world) {
        EXPECT_TRUE(ResidentsNewTo(world, "ladder").empty());
        std::set<std::string> names{"Pip"};
        int lastLevel = 0;
        for (const Account* const resident : Residents(world)) {
            EXPECT_TRUE(names.insert(resident->Info.name.Value()).second);
            EXPECT_NE(resident->Info.AccountMascot->SetID, 0);
            ASSERT_EQ(PartyOf(*resident).HeroList.Count(), 5);
            int level = 0;
            for (const auto& [cell, id] : PartyOf(*resident).HeroList) {
                const HeroInfo& hero = resident->Info.HeroInventory.At(std::to_string(id));
                EXPECT_TRUE(hero.EquipmentsPacked[0]);
                level = hero.CurrentLevel;
            }
            EXPECT_GT(level, std::exchange(lastLevel, level));
        }
        EXPECT_EQ(lastLevel, 60);
        EXPECT_EQ(std::ssize(world.Accounts.UserIds()), residentCount + 1);
    });
}

TEST(Residents, HaveFacesThatCanBearTheirNames) {
    Server server;
    server.Transact([](World& world) {
        const std::map<std::string, GenderType> expected{{"Gwendolyn", GenderType::Female},
                                                         {"Rosamund", GenderType::Female},
                                                         {"Balthazar", GenderType::Male},
                                                         {"Pip", GenderType::Male}};
        std::size_t met = 0;
        for (const Account* const resident : Residents(world)) {
            const auto person = expected.find(resident->Info.name.Value());
            if (person == expected.end())
                continue;
            ++met;
            for (const HeroSpec* const hero : Specs().HeroSpec->CollectableHeroSpecs())
                if (hero->SetID == resident->Info.AccountMascot->SetID)
                    EXPECT_EQ(hero->GenderType, person->second) << person->first;
        }
        EXPECT_EQ(met, expected.size());
    });
}

} // namespace
} // namespace inn::server
