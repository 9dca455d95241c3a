/*
 * Keeps one stored ladder of guilds for the running season and pays it out when the next season
 * has begun. Adding a score and reading the ranking both go through CurrentLadder, which first
 * settles a finished season and then brings the standings up to date. Guilds made up of residents
 * earn their score by the day in Update, while the others get theirs through AddRaidScore.
 * Settling runs the same Update once more, so the last days count before the places are paid.
 */
#include "server/guilds/RaidLadder.h"

#include "data/SpecManagers.h"
#include "data/constants/MailTypes.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "engine/records/Derive.h"
#include "server/guilds/Boss.h"
#include "server/guilds/Exploration.h"
#include "server/guilds/Guilds.h"
#include "server/guilds/ResidentGuilds.h"
#include "server/rules/Mail.h"

#include <algorithm>

namespace inn::server {

struct RaidStanding {
    std::int64_t GuildID = 0;
    int StageIndex = 0;
    double Score = 0;
};

struct RaidLadder {
    static constexpr std::string_view Collection = "raid ladder";
    static constexpr std::string_view Key = "current";

    int Season = 0;
    // Days of the season already credited, so that calling Update twice on one day adds nothing
    // the second time.
    int CountedDays = 0; // of the residents who raid by themselves
    List<RaidStanding> Standings = Empty;
};

} // namespace inn::server

DESCRIBE(inn::server::RaidStanding);
DESCRIBE(inn::server::RaidLadder);

namespace inn::server {

namespace {

// Keeps one standing for each guild: the hardest stage and the sum of the scores. Stage 2 with 100
// and then stage 1 with 50 make stage 2 with 150. The order by score is left to the next Update.
void Add(RaidLadder& ladder, const RaidStanding& more) {
    auto& standings = ladder.Standings.Edit();
    const auto own = std::ranges::find(standings, more.GuildID, &RaidStanding::GuildID);
    if (own == standings.end())
        standings.push_back(more);
    else
        *own = {more.GuildID, std::max(own->StageIndex, more.StageIndex), own->Score + more.Score};
}

// Up to today, or to the end of its season, and without the guilds that are gone.
void Update(World& world, RaidLadder& ladder) {
    const TimeSpan passed = UTCDateTime::Today() - raidCalendar.Numbered(ladder.Season).Start;
    // The first day counts as 1, and the length of the season is the cap. On the fifth day with 2
    // days counted, a guild gets three times its daily score.
    const int days = std::min(passed.Days() + 1, raidCalendar.Days);
    if (days > ladder.CountedDays) {
        for (const Guild* const guild : world.Store.All<Guild>())
            if (const auto day = RaidDayOfResidents(world, *guild))
                Add(ladder, {guild->ID, day->StageIndex, day->Score * (days - ladder.CountedDays)});
        ladder.CountedDays = days;
    }
    // RaidRanking and SettleRaidLadder look up each guild without a check for null, so they depend
    // on this step.
    std::erase_if(ladder.Standings.Edit(),
                  [&](const RaidStanding& each) { return !world.Store.Find<Guild>(each.GuildID); });
    std::ranges::stable_sort(ladder.Standings.Edit(), std::greater(), &RaidStanding::Score);
}

void PayGuild(World& world, Guild& guild, const GuildRaidGuildRewardSpec& reward) {
    guild.Points += reward.GuildPointReward;
    for (const GuildMember& each : guild.Members) {
        Account* const account = PlayingMember(world, guild, each.UserID);
        if (!account)
            continue;
        Player member{world, *account};
        if (reward.RewardType == GuildRaidRewardType::Gold)
            SendMail(member, SharedConstants::MailType_GuildRaidGuildRewardGold,
                     Enclosure::Money(MoneyTypes::Gold, reward.RewardAmount));
        // Goes out for each type of reward; gold only adds a mail of its own before it.
        SendRaidPrizes(member, SharedConstants::MailType_GuildRaidGuildRewardMisc, reward);
    }
}

RaidLadder& CurrentLadder(World& world) {
    // Has to come first: otherwise the next line would carry the old season's standings over into
    // the new one, unpaid.
    SettleRaidLadder(world);
    RaidLadder& ladder = world.Store.Edit<RaidLadder>(RaidLadder::Key);
    ladder.Season = std::max(ladder.Season, RaidSeason());
    Update(world, ladder);
    return ladder;
}

} // namespace

void AddRaidScore(World& world, const Guild& guild, int stageIndex, double score) {
    Add(CurrentLadder(world), {guild.ID, stageIndex, score});
}

List<GuildRaidGuildRankingInfo> RaidRanking(World& world) {
    List<GuildRaidGuildRankingInfo> ranking = Empty;
    for (const RaidStanding& standing : CurrentLadder(world).Standings) {
        const Guild& guild = *world.Store.Find<Guild>(standing.GuildID);
        // The count before the addition is the place, so the best guild has rank 0, as in the
        // settlement.
        ranking.Add({guild.ID, guild.Profile.Name, ranking.Count(), guild.Profile.LogoID, guild.Level,
                     standing.Score});
    }
    return ranking;
}

void SettleRaidLadder(World& world) {
    const RaidLadder* const found = world.Store.Find<RaidLadder>(RaidLadder::Key);
    if (!found || found->Season >= RaidSeason())
        return;
    RaidLadder& ladder = world.Store.Edit<RaidLadder>(RaidLadder::Key);
    Update(world, ladder);
    const int total = ladder.Standings.Count();
    for (int rank = 0; rank < total; ++rank) {
        const RaidStanding& standing = ladder.Standings[rank];
        const auto* const reward =
            Specs().GuildRaidSpecManager->TryGetGuildRewardFromRank(rank, total, standing.StageIndex);
        if (!reward)
            continue;
        Guild& guild = world.Store.Edit<Guild>(standing.GuildID);
        PayGuild(world, guild, *reward);
        guild.UnseenRaidReward = GuildRaidSeasonRewardInfo{raidCalendar.Numbered(ladder.Season).ID(), rank,
                                                           total, reward->GuildPointReward};
    }
    // Starts the new season with no standings and no counted days. It comes last because the
    // rewards above still need the old season's number.
    ladder = {.Season = RaidSeason()};
}

} // namespace inn::server
