// The stored mailbox, and the rewards that travel through it.
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/quests/AdventSpecManager.h"
#include "server/rules/Rewards.h"
#include "server/tables/Rules.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"

namespace inn::server {
namespace {

using Lines = std::vector<std::string>;
constexpr double day = 24 * 3600;

class MailOnServer : public testing::Test {
protected:
    MailOnServer() {
        while (Specs().AdventSpecManager->AdventDungeonStatus() != AdventStatus::Dungeon)
            clock.Advance(day);
        client.Login("ella");
        userId = client.UserId();
        party = {Info().HeroInventory.begin()->second.InstanceID};
        Edit([](Account& account) { account.Info.stamina = 500; });
    }

    AccountInfo Info() { return server.StoredAccount(userId).Info; }
    void Edit(const std::function<void(Account&)>& change) { server.EditAccount(userId, change); }
    List<MailInfoViewOnly> Mails() { return client.Ask<List<MailInfoViewOnly>>("/mailbox/getall"); }
    List<MailActionResult> Collect(const List<std::int64_t>& ids) {
        return client.Ask<List<MailActionResult>>("/mailbox/runaction", WriteJson(ids));
    }
    // Type and count of each mail that waited.
    Lines CollectAll() {
        Lines lines;
        for (const MailInfoViewOnly& mail : Mails()) {
            lines.push_back(mail.MailType.Value().substr(9) + " " + mail.Parameters.At("count").Value());
            EXPECT_EQ(Collect({mail.ID}).Count(), 1);
        }
        return lines;
    }
    void Win(const char* stage) {
        const auto permit = client.Ask<ScenarioDungeonEnterPermitInfo>(
            "/scenariodungeon/enter", WriteJson(ScenarioDungeonEnterInfo{stage, party}));
        client.Value("/scenariodungeon/return", WriteJson(ScenarioDungeonReturnInfo{permit.PartyID, Empty}));
    }

    TestClock clock;
    Server server;
    TestClient client{server};
    const Rules::Here here{*Rules::Of("content")};
    std::int64_t userId = 0;
    List<std::int64_t> party;
};

TEST_F(MailOnServer, PaysOnceAndOnlyItsOwnerAndOnlyForAWeek) {
    const auto welcome = Mails();
    ASSERT_EQ(welcome.Count(), 4);
    const std::int64_t gold = Info().gold, id = welcome[0].ID;
    TestClient stranger{server};
    stranger.Login("hans");
    EXPECT_TRUE(stranger.Ask<List<MailActionResult>>("/mailbox/runaction", WriteJson(List<std::int64_t>{id}))
                    .IsEmpty());

    const auto results = Collect({id, id, 999});
    ASSERT_EQ(results.Count(), 1);
    EXPECT_EQ(results[0].MailID, id);
    EXPECT_TRUE(Collect({id}).IsEmpty());
    EXPECT_EQ(Info().gold, gold + 5000);

    client.Value("/mailbox/delete", WriteJson(List<std::int64_t>{welcome[2].ID}));
    EXPECT_EQ(Mails().Count(), 2);
    clock.Advance(7 * day);
    client.Login("ella");
    EXPECT_TRUE(Collect({welcome[1].ID}).IsEmpty());
    EXPECT_TRUE(Mails().IsEmpty());
}

TEST_F(MailOnServer, BringsTheRewardsOfLevelsChaptersAndHeroesOnce) {
    CollectAll();
    Edit([](Account& account) {
        ++account.Info.level;
        account.Info.exp = 0;
        account.Info.UnlockedScenarioDungeonStageNames.Add("Scenario01_15");
        account.Info.ClearedScenarioDungeonStageNames = Empty;
        account.Info.MaxLevelHeroSet = Empty;
    });
    EXPECT_EQ(CollectAll(),
              (Lines{"LevelUpRewardGold " + std::to_string(50 * Info().level), "LevelUpRewardGem 10"}));

    for (const Lines& due : {Lines{"HeroFirstMaxLevel 50", "ChapterClearGem 50"},
                             {"HeroRepeatedMaxLevel 10", "HeroMaxLevelEventRewardGold 5000"}}) {
        Edit([&](Account& account) {
            HeroInfo& hero = OwnHero(account, party[0]);
            hero.CurrentLevel = SpecOf(hero).MaxLevel - 1;
            hero.CurrentExp = 1'000'000'000;
        });
        Win("Scenario01_15");
        EXPECT_EQ(CollectAll(), due);
    }
    Win("Scenario01_15");
    EXPECT_EQ(CollectAll(), Lines{});
}

TEST_F(MailOnServer, BringsEachRungOfAnAdventsLadderAsItIsReached) {
    CollectAll();
    const std::string stage = "Advent_" + std::to_string(Specs().AdventSpecManager->AdventGroupID()) + "_1";
    const auto winFrom = [&](int points) {
        Edit([&](Account& account) { account.Info.adventpoint = points; });
        const auto permit = client.Ask<AdventDungeonEnterPermitInfo>(
            "/adventdungeon/enter",
            WriteJson(AdventDungeonEnterInfo{.TargetStageSpec = stage, .PartyMembers = party}));
        client.Value("/adventdungeon/return", WriteJson(AdventDungeonReturnInfo{.PartyID = permit.PartyID}));
        return CollectAll();
    };
    const int heroes = Info().HeroInventory.Count();
    EXPECT_EQ(winFrom(19), Lines{"AdventPointReward_Gold 2000"});
    EXPECT_EQ(winFrom(20), Lines{});
    EXPECT_EQ(winFrom(119), Lines{"AdventPointReward_Item 1"});
    EXPECT_EQ(winFrom(1999), Lines{"AdventPointReward_Hero 1"});
    EXPECT_EQ(Info().HeroInventory.Count(), heroes + 1);
}

TEST_F(MailOnServer, BringsGemsForTheFirstFinishOfAnAdventsChainOnly) {
    CollectAll();
    Edit([](Account& account) {
        account.Info.AdventQuestInfo.Edit().ClearedQuests = {1, 2, 3, 4};
        Grant(account, Reward{.Items = {{7002, 12}, {7004, 8}}});
    });
    for (const Lines& due : {Lines{"AdventQuestReward_Gem 50"}, Lines{}}) {
        client.Value("/adventquest/start", WriteJson(StartAdventQuestInfo{.QuestID = 5}));
        client.Value("/adventquest/complete", WriteJson(CompleteAdventQuestInfo{.QuestID = 5}));
        EXPECT_EQ(CollectAll(), due);
    }
}

} // namespace
} // namespace inn::server
