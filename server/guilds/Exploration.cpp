/*
 * Leads a guild's raid through its phases and shares out what the exploration earns.
 * StartExploration opens an area, AdvanceRaid or AddExplorationPoints completes it, and SummonBoss
 * pays the explorers and begins the fight; once the boss has fallen, RetryExploration clears the
 * raid for another round. No timer runs here: points are stored as of CountedUntil, and
 * AdvanceRaid brings them up to the clock, so it has to come before code that reads or changes the
 * raid. It also replaces the raid when a new season has begun.
 */
#include "server/guilds/Exploration.h"

#include "data/SpecManagers.h"
#include "data/constants/MailTypes.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Guild.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "server/game/Refuse.h"
#include "server/guilds/Boss.h"
#include "server/guilds/Guilds.h"
#include "server/guilds/Lending.h"
#include "server/guilds/RaidLadder.h"
#include "server/rules/Mail.h"

namespace inn::server {

namespace {

using Explorer = GuildRaidExplorationDetailUserInfo;
using Failure = ServerFailureType;

constexpr int closedMinutes = 10;

float Sum(const GuildRaidState& raid, float Explorer::* value) {
    float sum = 0;
    for (const Explorer& explorer : raid.Explorers)
        sum += explorer.*value;
    return sum;
}

float MissingPoints(const Guild& guild) {
    return static_cast<float>(AreaOf(guild).CompletePoint) - Sum(guild.Raid, &Explorer::ExplorationPoint);
}

// The last of all times while nobody explores.
UTCDateTime CompleteTime(const Guild& guild) {
    // Speeds are points per minute: with 300 points missing and a speed of 3, the area is complete
    // 100 minutes after CountedUntil. Without any speed there is nothing to divide by.
    const float speed = Sum(guild.Raid, &Explorer::ExplorationSpeed);
    return guild.Raid.Phase == RaidPhase::Exploring && speed > 0
               ? guild.Raid.CountedUntil.AddMinutes(MissingPoints(guild) / speed)
               : UTCDateTime::MaxValue();
}

// Clients know a complete area by equality, so sums that are rounded must not decide.
int CurrentPoint(const Guild& guild) {
    const int complete = AreaOf(guild).CompletePoint;
    // This takes in Ready as well, for which ExplorationInfoOf puts 0 itself.
    if (guild.Raid.Phase != RaidPhase::Exploring)
        return complete;
    // While the phase is still Exploring, a sum of 1000 in an area of 1000 shows as 999.
    return std::min(static_cast<int>(Sum(guild.Raid, &Explorer::ExplorationPoint)), complete - 1);
}

List<GuildRaidRankerShortProfile> Ranking(const GuildRaidState& raid) {
    List<GuildRaidRankerShortProfile> ranking = Empty;
    for (const Explorer& each : raid.Explorers)
        ranking.Add({.Mascot = each.Mascot,
                     .UserID = each.UserID,
                     .UserName = each.UserName,
                     .Score = CommonCalculator::CalculateGuildRaidExplorationScore(each.ExplorationPoint)});
    // Equal scores keep the order of the explorers' list. Places can be numbered only after the
    // sort.
    std::ranges::stable_sort(ranking, std::greater(), &GuildRaidRankerShortProfile::Score);
    for (int rank = 0; GuildRaidRankerShortProfile & ranker : ranking)
        ranker.Rank = rank++;
    return ranking;
}

void Reward(Player explorer, const Guild& guild, const GuildRaidRewardSpec& reward) {
    const int gold = RaisedBy(guild, GuildFloorType::ExplorationManage, reward.GoldReward);
    SendMail(explorer, SharedConstants::MailType_GuildRaidExplorationRewardGold,
             Enclosure::Money(MoneyTypes::Gold, gold));
    SendRaidPrizes(explorer, SharedConstants::MailType_GuildRaidExplorationRewardMisc, reward);
}

void CallHome(Player explorer) {
    List<std::int64_t>& listed = explorer.Account.Info.GuildExplorationStatus;
    TakeBack(explorer.Account, listed, listed);
    CardOf(explorer.World, explorer.Account.Info.userId).UnseenExploration = {};
}

void BeginSeason(World& world, Guild& guild, int season) {
    SettleRaidLadder(world);
    // A boss that fell was paid for by StrikeBoss, so just a living one is settled here. The
    // payment reads the stage and the shares, so it must come before the raid is replaced below.
    if (guild.Raid.Phase == RaidPhase::Summoned)
        PayFighters(world, guild);
    for (const GuildMember& member : guild.Members)
        if (Account* const account = PlayingMember(world, guild, member.UserID))
            CallHome({world, *account});
    guild.Raid = {.Season = season};
}

} // namespace

UTCDateTime RaidEndTime() { return raidCalendar.Current().End.AddMinutes(-closedMinutes); }

bool IsRaidClosed() { return UTCDateTime::Now() >= RaidEndTime(); }

// The closing minutes belong to the next season: if season 7 ends at 12:00, this gives 8 from
// 11:50 on, and AdvanceRaid begins the guild's new raid then.
int RaidSeason() { return raidCalendar.Current().Index + (IsRaidClosed() ? 1 : 0); }

void AdvanceRaid(World& world, Guild& guild) {
    GuildRaidState& raid = guild.Raid;
    if (raid.Season < RaidSeason())
        BeginSeason(world, guild, RaidSeason());
    if (raid.Phase != RaidPhase::Exploring)
        return;
    const UTCDateTime now = UTCDateTime::Now();
    raid.CountedUntil = std::min(raid.CountedUntil, now); // the clock may have been ahead
    // The end depends on the missing points, so it must be worked out before more are added. With
    // 60 missing at speed 2 and 45 minutes gone, 30 minutes count and the area is complete. While
    // nobody explores, until is now: CountedUntil moves on, and the idle time earns nothing for
    // those who join later.
    const UTCDateTime end = CompleteTime(guild), until = std::min(now, end);
    if (until > raid.CountedUntil) {
        const auto minutes = static_cast<float>((until - raid.CountedUntil).TotalMinutes());
        for (Explorer& explorer : raid.Explorers)
            explorer.ExplorationPoint += explorer.ExplorationSpeed * minutes;
        raid.CountedUntil = until;
    }
    // Decided by time and not by the sum, which rounding may leave just short of CompletePoint.
    if (until == end)
        raid.Phase = RaidPhase::Complete;
}

const GuildExplorationSpec& AreaOf(const Guild& guild) {
    return Need(Need(Specs().GuildRaidSpecManager).GetExplorationSpec(guild.Raid.Area),
                Failure::InvalidGuildRaidExplorationAreaIndex);
}

void StartExploration(Guild& guild, int area) {
    Require(guild.Raid.Phase == RaidPhase::Ready &&
                Need(Specs().GuildRaidSpecManager).GetExplorationSpec(area),
            Failure::InvalidGuildRaidExplorationAreaIndex);
    guild.Raid.Phase = RaidPhase::Exploring;
    guild.Raid.Area = area;
    // Without this, AdvanceRaid would count time from before the start as explored.
    guild.Raid.CountedUntil = UTCDateTime::Now();
}

void SetExplorers(Guild& guild, const Account& member, List<HeroInfo> heroes) {
    // A new speed holds from CountedUntil on, so AdvanceRaid must have run first; otherwise the
    // minutes since then are counted at the new speed. The points gathered so far stay.
    Explorer& share = ShareOf(guild.Raid.Explorers, member);
    share.Heroes = heroes;
    share.ExplorationSpeed = CommonCalculator::CurrentGuildRaidExplorationSpeedPerUser(heroes);
}

void AddExplorationPoints(Guild& guild, const Account& member, float points) {
    // Read before the points go in, since the comparison below needs the old value: with 30
    // missing, 50 points add 30 and complete the area. The phase isn't checked here, so the raid
    // must be Exploring.
    const float missing = MissingPoints(guild);
    ShareOf(guild.Raid.Explorers, member).ExplorationPoint += std::min(points, missing);
    if (points >= missing)
        guild.Raid.Phase = RaidPhase::Complete;
}

void SummonBoss(World& world, Guild& guild) {
    Require(guild.Raid.Phase == RaidPhase::Complete, Failure::GuildRaidExplorationIsNotCompleted);
    const GuildExplorationSpec& area = AreaOf(guild);
    const auto ranking = Ranking(guild.Raid);
    for (const GuildRaidRankerShortProfile& ranker : ranking) {
        Account* const account = PlayingMember(world, guild, ranker.UserID);
        if (!account)
            continue;
        // The card keeps a copy of the account's list, from which CollectExplorers later takes the
        // heroes back. Members without a reward get one too.
        CardOf(world, ranker.UserID).UnseenExploration =
            GuildRaidExplorationCompletedInfo{area.UniqueIndex, account->Info.GuildExplorationStatus.Copy()};
        const GuildRaidRewardSpec* const reward =
            Specs().GuildRaidSpecManager->TryGetExplorationRewardFromRank(ranker.Rank, ranking.Count(),
                                                                          area.UniqueIndex);
        // Less than one point earns no mail, though such an explorer still counts among the
        // ranked.
        if (reward && ranker.Score >= 1)
            Reward({world, *account}, guild, *reward);
    }
    // The points stay, so the ranking can still be shown during the fight.
    for (Explorer& explorer : guild.Raid.Explorers)
        explorer.Heroes = Empty;
    GiveGuildExp(guild, area.RewardExplorationPoint);
    guild.Raid.Phase = RaidPhase::Summoned;
    guild.Raid.BossID = world.Store.Next("raid bosses");
    guild.Raid.SummonedTime = UTCDateTime::Now();
}

void RetryExploration(Guild& guild) {
    Require(guild.Raid.Phase == RaidPhase::Eliminated, Failure::GuildRaidBossNotYetEliminated);
    Require(guild.Points >= VornhollowConstants.GuildExplorationResetCost, Failure::NotEnoughGuildPoint);
    guild.Points -= VornhollowConstants.GuildExplorationResetCost;
    // The season is carried over because AdvanceRaid takes a lower one for a change of season.
    // Shares, area and boss start afresh.
    guild.Raid = {.Season = guild.Raid.Season};
}

GuildRaidExplorationCompletedInfo CollectExplorers(Player& player) {
    // Taking the result empties the card, so that it is handed out once.
    const auto unseen = std::exchange(CardOf(player.World, player.Account.Info.userId).UnseenExploration, {});
    TakeBack(player.Account, unseen->Heroes, player.Account.Info.GuildExplorationStatus);
    return *unseen;
}

void LeaveExploration(Player& member, Guild& guild) {
    CallHome(member);
    // The share itself remains with its points, so the guild's progress doesn't drop when a member
    // leaves.
    if (FindShare(guild.Raid.Explorers, member.Account.Info.userId))
        SetExplorers(guild, member.Account, Empty);
}

GuildRaidExplorationInfo ExplorationInfoOf(Player& player, const Guild& guild) {
    const GuildRaidState& raid = guild.Raid;
    const std::int64_t userId = player.Account.Info.userId;
    GuildRaidExplorationInfo info{.ExplorationAreaIndex = raid.Area,
                                  .CurrentPoint = raid.Phase == RaidPhase::Ready ? 0 : CurrentPoint(guild),
                                  .RankersInfo = Ranking(raid),
                                  .AmIGuildMaster = MasterOf(guild).UserID == userId,
                                  .IsMaintenanceTime = IsRaidClosed(),
                                  .SeasonEndTime = RaidEndTime(),
                                  .ExploreUserInfos = Empty,
                                  .CompleteTime = CompleteTime(guild),
                                  .IsBossSummoned = raid.Phase >= RaidPhase::Summoned,
                                  .IsBossEliminated = raid.Phase == RaidPhase::Eliminated,
                                  .IsExistsCompletedExploration =
                                      !CardOf(player.World, userId).UnseenExploration.IsMissing()};
    for (const Explorer& each : raid.Explorers)
        info.ExploreUserInfos.Add({each.UserID, each.UserName, each.Mascot, each.ExplorationPoint,
                                   each.ExplorationSpeed, raid.CountedUntil});
    if (const Explorer* const own = FindShare(raid.Explorers, userId))
        info.MyExploreInfo = *own;
    return info;
}

} // namespace inn::server
