// The fights against a guild's boss, a few a day for each member, and the raid's rankings.
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Guild.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "server/areas/dungeons/Spoils.h"
#include "server/game/Routes.h"
#include "server/guilds/Boss.h"
#include "server/guilds/Exploration.h"
#include "server/guilds/Guilds.h"
#include "server/guilds/RaidLadder.h"
#include "server/guilds/ResidentGuilds.h"
#include "server/rules/Money.h"
#include "server/rules/Runs.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

constexpr int mostMembers = 15;

GuildCard& TodaysCard(Player& player) {
    GuildCard& card = CardOf(player.World, player.Account.Info.userId);
    if (std::exchange(card.RaidDay, UTCDateTime::Today()) != UTCDateTime::Today())
        card.RaidEntries = card.RaidRefreshes = 0;
    return card;
}

int EntriesLeft(const GuildCard& card) {
    return VornhollowConstants.GuildRaidMaxClearCount - card.RaidEntries;
}

GuildRaidBossInfo GetBossInfo(Player& player) {
    const Guild& guild = OwnGuild(player);
    const GuildCard& card = TodaysCard(player);
    return {.TargetStageIndex = BossStageOf(guild),
            .DamagedHPAmount = BossDamage(guild),
            .RankersInfo = RankedFighters(guild),
            .IsMaintenanceTime = IsRaidClosed(),
            .SeasonEndTime = RaidEndTime(),
            .RemainEnterCount = EntriesLeft(card),
            .RefreshCount = card.RaidRefreshes,
            .IsExistsCompletedExploration = !card.UnseenExploration.IsMissing()};
}

void RefreshEnterCount(Player& player) {
    OwnGuild(player);
    GuildCard& card = TodaysCard(player);
    Require(card.RaidEntries > 0, Failure::GuildRaidDungeonEnterCountExceeded); // midnight has refilled them
    Pay(player.Account, CostType::Gem,
        CommonCalculator::CalculateGuildRaidEnterCountRefreshCost(card.RaidRefreshes++));
    card.RaidEntries = 0;
}

// --- A fight

GuildRaidDungeonEnterPermitInfo Enter(Player& player, const GuildRaidDungeonEnterInfo& request) {
    const Guild& guild = OwnGuild(player);
    Require(!IsRaidClosed(), Failure::GuildRaidSeasonEnded);
    Require(guild.Raid.Phase != RaidPhase::Eliminated, Failure::GuildRaidBossAlreadyEliminated);
    Require(guild.Raid.Phase == RaidPhase::Summoned, Failure::GuildRaidBossNotSummoned);
    const StageSpec& stage = GuildRaidSpecManager::GetBossStageSpec(BossStageOf(guild));
    Require(stage.UniqueName == request.TargetStageSpec, Failure::GuildRaidBossNotSummoned);
    GuildCard& card = TodaysCard(player);
    Require(EntriesLeft(card) > 0, Failure::GuildRaidDungeonEnterCountExceeded);

    ++card.RaidEntries;
    card.FoughtBossID = guild.Raid.BossID;
    RetryDungeonInfo& run = BeginRun(player.Account, stage, request.PartyMembers, request.HelpItemUniqueIndex,
                                     stage.RequireActingpower, mostMembers)
                                .Retry;
    run.FormID = player.Account.Info.RecentlyUsedFormationIDOnInfinite;
    return {run.PartyID};
}

// Nothing where the boss has fallen meanwhile, the season is over, or the player has left its guild.
double CountDamage(Player& player, int damage) {
    if (!FindGuild(player.World, player.Account))
        return 0;
    Guild& guild = OwnGuild(player);
    if (guild.Raid.Phase != RaidPhase::Summoned || guild.Raid.BossID != TodaysCard(player).FoughtBossID)
        return 0;
    return StrikeBoss(player.World, guild, player.Account, damage);
}

// However the fight has ended, a party that has hit the boss brings the stage's loot home.
GuildRaidDungeonReturnPermitInfo Return(Player& player, const GuildRaidDungeonReturnInfo& request) {
    Account& account = player.Account;
    GuildRaidDungeonReturnPermitInfo permit{
        .PartyID = request.PartyID, .PartyMembers = Empty, .RewardItems = Empty};
    const std::optional<Run> run = TakeRun(account, PartyType::GuildRaidDungeon, request.PartyID);
    if (!run)
        return permit;
    permit.PartyMembers = run->Retry.PartyMembers;
    if (request.DamagedHPAmount <= 0)
        return permit;
    const auto& stage = static_cast<const GuildRaidDungeonStageSpec&>(
        NeedStage(StageType::GuildRaid, run->Retry.TargetStageSpec, Failure::NoSpec));
    permit.TotalGold = GrantGold(account, stage.RewardGold);
    permit.RewardItems = GrantDrops(account, stage.DropSetId, stage.DropRewardMin, stage.DropRewardMax);
    permit.EarnedScore = CountDamage(player, request.DamagedHPAmount);
    return permit;
}

// --- Among the guilds

List<GuildRaidGuildRankingInfo> GetHighRanking(Player& player) {
    FoundResidentGuilds(player.World);
    return RaidRanking(player.World);
}

// It is paid already; the master hears of it once. Without one, the answer names no season.
GuildRaidSeasonRewardInfo CheckSeasonReward(Player& player) {
    if (!IsGuildMaster(player.World, player.Account))
        return {};
    const auto unseen = std::exchange(OwnGuild(player).UnseenRaidReward, {});
    return *unseen;
}

const Routes raidBoss{
    {&services::GuildRaid::GetBossInfo, &GetBossInfo},
    {&services::GuildRaid::RefreshEnterCount, &RefreshEnterCount},
    {&services::GuildRaid::GetHighRanking, &GetHighRanking},
    {&services::GuildRaid::CheckGuildRaidGuildReward, &CheckSeasonReward},
    {&services::GuildRaidDungeon::Enter, &Enter},
    {&services::GuildRaidDungeon::Return, &Return},
};

} // namespace

} // namespace inn::server
