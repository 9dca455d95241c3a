// The fight against a guild's boss, from the dungeon menu's button to the season's reward.
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/formulas/Guild.h"
#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"
#include "guild/GuildDataManager.h"
#include "guild/raid/GuildRaidProcedure.h"
#include "guild/raid/UiWinGuildRaid.h"
#include "guild/raid/battle/GuildRaidDungeonController.h"
#include "guild/raid/battle/RaidBattleWindows.h"
#include "guild/raid/boss/BossPopups.h"
#include "guild/windows/UiWinGuild.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "server/guilds/Boss.h"
#include "server/guilds/Exploration.h"
#include "server/guilds/Guilds.h"
#include "server/guilds/ResidentGuilds.h"
#include "tests/game/guild/GuildFixture.h"
#include "world/actors/HeroActor.h"

namespace inn {
namespace {

// Tests the boss fight with one game while reaching straight into the server's world. OnServer
// runs its work in a transaction on the player's account, and StoredDamage reads the boss's wounds
// through it. Summon sets up a guild whose boss already carries a given damage, so that a test can
// start right before the fight; Resume logs in again and accepts the first window that opens. Such
// changes reach the game by a reload, a login or a later request.
class RaidBattle : public GuildFixture {
protected:
    static std::int64_t Life() { return CommonCalculator::GuildRaidBossLife(1); }

    void OnServer(const std::function<void(server::Player&)>& work) {
        // The account is looked up by the user's ID, so it has to exist on the server before this
        // is called.
        server.Transact([&](server::World& world) {
            server::Player player{
                world, world.Accounts.Edit(*world.Accounts.FindByUser(Player().AccountData.UserID))};
            work(player);
        });
    }
    std::int64_t StoredDamage() {
        std::int64_t damage = 0;
        OnServer([&](server::Player& player) { damage = server::BossDamage(server::OwnGuild(player)); });
        return damage;
    }
    // In a guild of one, with the recent party and two reserves saved for it.
    void Summon(std::int64_t damage) {
        OnServer([=](server::Player& player) {
            server::FoundGuild(player.World, player.Account, {.Name = "Night Owls", .CountryCode = "int"});
            server::Guild& guild = server::OwnGuild(player);
            server::StartExploration(guild, 1);
            // Setting the phase by hand stands in for the hours of exploring; the boss is summoned
            // from there, and only then can it be struck.
            guild.Raid.Phase = server::RaidPhase::Complete;
            server::SummonBoss(player.World, guild);
            server::StrikeBoss(player.World, guild, player.Account, damage);
        });
        // The game has not seen the guild being made on the server, so it has to fetch its record
        // before windows are opened.
        Player().GuildDataManager->Reload([](const GuildRecord&) {});
        SaveReserveParty(2);
    }
    void EnterFight() {
        TapTop("EnterBattleButton");
        TapTop("EnterButton");
        AwaitFight();
    }
    void Resume() {
        LogInAgain();
        AwaitWindow();
        TapTop("OKButton");
    }
};

TEST_F(RaidBattle, IsFoughtBesideResidentsUntilTheBossFalls) {
    EnterInn();
    for (const int stage : {1, 2, 3})
        EXPECT_EQ(GuildRaidBoss::OfStage(stage).MakeForDisplay()->Parameters.MaxHP(true),
                  CommonCalculator::GuildRaidBossLife(stage));
    SaveReserveParty(2);
    OnServer([](server::Player& player) {
        server::FoundResidentGuilds(player.World);
        const server::Guild& birds = *server::FindGuild(player.World, Text("Early Birds"));
        server::AddMember(player.World, server::EditGuild(player.World, birds), player.Account);
    });
    Player().GuildDataManager->Reload([](const GuildRecord&) {});
    Settle();
    SwipeToTheMap();
    TapAndSettle("GuildRaidButton");
    Screenshot("raid-story");
    Top<UiWinStoryPlayer>().Hide();
    Settle();
    Screenshot("raid-no-boss");
    TapTop("RewardListButton");
    ExpectNotice(ConstString.UI_SummonGuildRaidBoss);

    OnServer([](server::Player& player) {
        // The 6000 points fill the first exploration. The boss is then summoned and wounded by the
        // resident members, without a tap from the player.
        server::AddExplorationPoints(server::OwnGuild(player), player.Account, 6000);
    });
    TapTop("EnterCountRefreshButton");
    ExpectNotice(ConstString.UI_GuildRaidDungeon_EnterCountIsMax);
    Top<UiWinPopUpGuildRaidExplorationResult>();
    Screenshot("raid-summoned");
    TapTop("ConfirmButton");
    Screenshot("raid-boss");
    TapTop("EnterBattleButton");
    Screenshot("raid-party");
    // Taken before the player's first blow, so that the result can be checked for the player's
    // share alone: with 1,000 before and 1,500 after, the label has to say 500.
    const std::int64_t wounds = StoredDamage();
    ASSERT_GT(wounds, 0);
    TapTop("EnterButton");
    AwaitFight();
    EXPECT_EQ(Boss().Parameters.CurHP, Life() - wounds);
    EXPECT_EQ(TextOf("RemainLabel"), "7/7");

    Advance(8);
    Screenshot("raid-fight");
    FallTogether();
    AwaitWindow();
    // In defeat the stage is gone by the time the result shows; after the victory below it stays
    // until ExitButton is tapped.
    EXPECT_FALSE(Raid().stage);
    ASSERT_GT(StoredDamage(), wounds);
    EXPECT_EQ(TextOf("DamageAmountLabel"), Format("{0:n0}", StoredDamage() - wounds));
    Advance(1);
    Screenshot("raid-result");

    // The last blow is none that the fight counts, and the party falls behind the victory.
    TapTop("RetryButton");
    AwaitFight();
    EXPECT_EQ(Boss().Parameters.CurHP, Life() - StoredDamage());
    Strike(Boss().Actor);
    PlayUntil([] { return Raid().IsStageCleared; });
    Settle();
    FallTogether();
    Screenshot("raid-victory");
    AwaitWindow();
    EXPECT_TRUE(Raid().stage);
    EXPECT_FALSE(Top<UiWinPopUpGuildRaidDungeonResult>().RetryButton->IsActive());
    EXPECT_NE(TextOf("ScoreAmountLabel"), "0");
    Screenshot("raid-eliminated");

    TapTop("ExitButton");
    EXPECT_FALSE(Raid().stage);
    EXPECT_EQ(TextOf("BossHPBarLabel"), Format("0/{0:n0} (0.00%)", Life()));
    // The first fight and the retry have used two of three entries, so 1 is left.
    EXPECT_EQ(TextOf("EnterCountLabel"), "1/3");
    TapTop("EnterBattleButton");
    Top<UiWinGuildRaid>();
    Screenshot("raid-boss-dead");
    TapTop("GuildRankingButton");
    Screenshot("raid-guilds");
    EXPECT_NE(TextOf("InfoLabel"), ConstString.UI_GuildRaid_GuildRankingPopupNoInfo);
    TapTop("ConfirmButton");
    TapTop("RewardListButton");
    Screenshot("raid-rewards");
    EXPECT_TRUE(TextOf("MyInfoLabel").starts_with("#1 of 5"));
}

TEST_F(RaidBattle, RefusalsLeaveNeitherBuffsNorEntries) {
    constexpr int strengthTonic = 6101;
    Give(strengthTonic, 1);
    EnterInn();
    Summon(0);
    OnServer([](server::Player& player) {
        server::GuildCard& card = server::CardOf(player.World, player.Account.Info.userId);
        card.RaidDay = UTCDateTime::Today();
        // Two of the day's three entries are spent. The last one shows whether a refused entry
        // costs anything: if it did, EnterFight below would not get in.
        card.RaidEntries = 2;
    });
    const auto power = [] { return RecentParty()[0]->Parameters.BattlePower(); };
    // Measured before entering, as the party's power has to be the same after the refusal and
    // different once a fight has begun.
    const int powerAtHome = power();
    OpenRaid();
    TapTop("EnterBattleButton");
    server.Refuse("/guildraiddungeon/enter", ServerFailureType::GuildRaidBossAlreadyEliminated);
    TapTop("EnterButton");
    ExpectNotice(ConstString.UI_GuildRaid_AlreadyBossEliminated);
    EXPECT_EQ(power(), powerAtHome);

    TapAndSettle("GuildRaidButton");
    EnterFight();
    EXPECT_NE(power(), powerAtHome);
    DrinkPotion();
    // Two blows of 2,147,483,647 add up to 4,294,967,294, beyond an int. The server still has to
    // end up with exactly the boss's life.
    for (int blow = 0; blow < 2; ++blow) // more than the request can say
        Raid().OnAnalysis(*RecentParty()[0], Boss(), std::numeric_limits<int>::max());
    // Only the boss's details fail to arrive on leaving; the damage must be stored all the same.
    server.Refuse("/guildraid/getbossinfo", droppedFailure);
    TapAndSettle("ExitButtonObject");
    TapTop("OKButton");
    EXPECT_EQ(StoredDamage(), Life());

    // With no entries left, retrying from this result leads to the offer to buy new ones.
    GuildRaidBossInfo spent{.TargetStageIndex = 1, .RemainEnterCount = 0};
    const auto stage = std::make_shared<StageData>();
    stage->StageSpec = &Stage(StageType::GuildRaid, "GuildRaid_1");
    UiWinPopUpGuildRaidDungeonResult::Create(0, spent, {}, stage);
    AwaitWindow();
    TapTop("RetryButton");
    server.Refuse("/guildraid/refreshentercount", droppedFailure);
    TapTop("RightButton");
    // Noted after the dropped request, so the 30 gems checked below are the price of the one that
    // succeeds.
    const std::int64_t gems = Stored().Info.gem;
    TapTop("RetryButton"); // asks again
    TapTop("RightButton");
    ExpectNotice(ConstString.UI_GuildRaidDungeon_RefreshedEnterCount);
    EXPECT_EQ(Stored().Info.gem, gems - 30);
}

TEST_F(RaidBattle, IsResumedWhileItsBossLivesAndEndsWithItsSeason) {
    EnterInn();
    Summon(Life() / 2);
    OpenRaid();
    EnterFight();
    Resume();
    AwaitFight();
    // Not Life() / 2, since integer division rounds down: of 101, a half of 50 is dealt and 51
    // remain.
    EXPECT_EQ(Boss().Parameters.CurHP, Life() - Life() / 2);
    EXPECT_EQ(Raid().GetEnteredHeroes().size(), 7u);

    // Fighters[0] is the player, the guild's only member, entered there by the blow in Summon.
    // Full damage kills the boss while the fight is still recorded as unfinished, so resuming has
    // to drop the record.
    OnServer([](server::Player& player) { server::OwnGuild(player).Raid.Fighters[0].Damage = Life(); });
    Resume();
    EXPECT_FALSE(Raid().stage);
    EXPECT_FALSE(Stored().Info.HasUnfinishedDungeonRecord);
    ExpectNotice(ConstString.UI_RemoveDungeonRecord);
    ExpectNotice(ConstString.UI_GuildRaid_AlreadyBossEliminated);

    OnServer([](server::Player& player) { server::OwnGuild(player).Raid.Fighters[0].Damage = 1; });
    // 9 minutes and 50 seconds remain, which the warning rounds up to "10m".
    PassTo(server::RaidEndTime().AddSeconds(-9 * 60 - 50));
    LogInAgain();
    OpenRaid();
    TapTop("EnterBattleButton");
    ExpectNotice(Format(ConstString.UI_GuildRaid_TimeLimitPopupMsgFormat, "10m"));
    TapTop("EnterButton");
    AwaitFight();
    Strike(Boss().Actor);
    // 0.2 hours are 12 minutes, more than was left: the boss falls within the season, but the
    // reward is asked for after its end.
    PassHours(0.2);
    PlayUntil([] { return Raid().IsStageCleared; });
    Advance(1);
    TapAndSettle("GetRewardButton");
    ExpectNotice(ConstString.UI_GuildRaidSeasonEnded);
    EXPECT_FALSE(Raid().stage) << "no result is there to remove it";

    // The season's reward comes first and covers the guild window, which is on top once the reward
    // is confirmed.
    UiWinGuild::Open();
    Settle();
    Top<UiWinPopUpGuildRaidRewardResult>();
    Screenshot("raid-season");
    TapTop("ConfirmButton");
    Top<UiWinGuild>();
}

TEST_F(RaidBattle, IsOverForAWindowThatOutlastsItsSeason) {
    EnterInn();
    Summon(1);
    OpenRaid();
    // The window was opened in time and stays open past the end; trying to enter is what brings
    // the notice and closes it.
    PassTo(server::RaidEndTime().AddSeconds(3 * 60));
    TapTop("EnterBattleButton");
    ExpectNotice(ConstString.UI_GuildRaidSeasonEnded);
    EXPECT_FALSE(TopWindow());
}

} // namespace
} // namespace inn
