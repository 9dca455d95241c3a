#include "server/areas/dungeons/Tower.h"

#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/rewards/RankRewardSpecManagers.h"
#include "engine/records/Derive.h"
#include "server/accounts/Residents.h"
#include "server/areas/dungeons/InfiniteWaves.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/guilds/Guilds.h"
#include "server/rules/Mail.h"

#include <algorithm>
#include <limits>

namespace inn::server {

// For the ranks of days that are over, until the player comes: thousands may have climbed.
struct UnpaidClimbs {
    static constexpr std::string_view Collection = "unpaidclimbs"; // by user id

    int Coins = 0;
};

} // namespace inn::server

DESCRIBE(inn::server::Climb);
DESCRIBE(inn::server::Tower);
DESCRIBE(inn::server::UnpaidClimbs);

namespace inn::server {

InfiniteRecord Climb::OfTheDay() const {
    std::int64_t score = 0;
    int wave = 0;
    for (const auto& [round, record] : Records) {
        score += record.Score;
        wave = std::max(wave, record.Wave);
    }
    return {static_cast<int>(std::min<std::int64_t>(score, std::numeric_limits<int>::max())), wave};
}

int Tower::RankOf(std::int64_t userID) const {
    const auto found = std::ranges::find(Climbs, userID, &Climb::UserID);
    return found == Climbs.end() ? -1 : static_cast<int>(found - Climbs.begin());
}

void Tower::Sort() {
    std::erase_if(Climbs.Edit(), [](const Climb& climb) { return climb.Records.IsEmpty(); });
    std::ranges::stable_sort(Climbs.Edit(), std::greater(),
                             [](const Climb& climb) { return climb.OfTheDay().Score; });
}

namespace {

// --- A day

// A little differently from day to day.
Climb ClimbOfResident(const Account& resident) {
    const auto waves = InfiniteWaves();
    const int usualWave = 2 + RankOf(resident) * static_cast<int>(waves.size()) / (residentCount + 6);
    Climb climb{resident.Info.userId};
    for (int round = 1; round <= SharedConstants::InfiniteRoundPerDay; ++round) {
        const int luck = static_cast<int>((Tower::Calendar.Current().Index + RankOf(resident) * round) % 3);
        InfiniteRecord record{.Wave = std::min(usualWave + luck, static_cast<int>(waves.size()))};
        for (int wave = 0; wave < record.Wave - 1; ++wave)
            record.Score += waves[wave].SkipScore;
        climb.Records.Set(round, record);
    }
    for (const auto& [cell, hero] : PartyOf(resident).HeroList)
        climb.Party.Add(hero);
    return climb;
}

// Notes what a day that is over has earned its climbers, and forgets it.
void Settle(World& world) {
    const Text today = Tower::Calendar.Current().ID();
    const Tower* const tower = world.Store.Find<Tower>(Tower::Key);
    if (!tower || tower->SeasonID == today)
        return;
    const InfiniteRankRewardSpecManager& rewards = *Specs().InfiniteRankRewardSpecManager;
    for (int rank = 0; rank < tower->Climbs.Count(); ++rank)
        if (const auto* const reward = rewards.TryGetRewardFromRank(rank, tower->Climbs.Count()))
            world.Store.Edit<UnpaidClimbs>(tower->Climbs[rank].UserID).Coins += reward->PointReward;
    for (const Account* const resident : Residents(world))
        world.Store.Remove<UnpaidClimbs>(resident->Info.userId);
    world.Store.Edit<Tower>(Tower::Key) = {.SeasonID = today};
}

void PayForPastDays(Player& player) {
    Store& store = player.World.Store;
    const std::int64_t userID = player.Account.Info.userId;
    if (const UnpaidClimbs* const unpaid = store.Find<UnpaidClimbs>(userID)) {
        SendMail(player, "MailType_InfiniteRankReward",
                 Enclosure::Money(MoneyTypes::InfiniteCoin, unpaid->Coins));
        store.Remove<UnpaidClimbs>(userID);
    }
}

const CatchUp pastDays{{.NewDay = [](Player& player) { Settle(player.World); }, .Timers = &PayForPastDays}};

// --- Those on it

List<InfiniteRankerShortProfile> SelectLeaderboard(Player& player,
                                                   const InfiniteLeaderboardSelectRequestInfo& wanted) {
    constexpr int mostRows = 100;
    const Tower& tower = TowerOfToday(player.World);
    List<InfiniteRankerShortProfile> rows = Empty;
    for (std::int64_t rank = std::max<std::int64_t>(wanted.Start, 0);
         rank <= wanted.End && rank < tower.Climbs.Count() && rows.Count() < mostRows; ++rank) {
        const Climb& climb = tower.Climbs[static_cast<int>(rank)];
        const Account* const account = player.World.Accounts.FindByUser(climb.UserID);
        if (!account)
            continue;
        const AccountInfo& climber = account->Info;
        const InfiniteRecord record = climb.OfTheDay();
        rows.Add({.Mascot = climber.AccountMascot,
                  .Rank = rank,
                  .UserID = climb.UserID,
                  .UserName = climber.name,
                  .Score = record.Score,
                  .Wave = record.Wave,
                  .GuildName = GuildNameOf(player.World, climber)});
    }
    return rows;
}

InfinitePlayerInfo GetPartyInfo(Player& player, std::int64_t userID) {
    const Tower& tower = TowerOfToday(player.World);
    const int rank = tower.RankOf(userID);
    Require(rank >= 0, ServerFailureType::AlreadyTerminatedEvent); // the list is yesterday's
    const Climb& climb = tower.Climbs[rank];
    const AccountInfo& climber =
        Need(player.World.Accounts.FindByUser(userID), ServerFailureType::AlreadyTerminatedEvent).Info;
    const InfiniteRecord record = climb.OfTheDay();
    InfinitePlayerInfo answer{.UserID = userID,
                              .Score = record.Score,
                              .Wave = record.Wave,
                              .Rank = rank,
                              .Mascot = climber.AccountMascot,
                              .Party = Empty,
                              .UserName = climber.name};
    for (const std::int64_t id : climb.Party)
        if (const HeroInfo* const hero = climber.HeroInventory.Find(std::to_string(id)))
            answer.Party.Add(*hero);
    return answer;
}

const Routes ranking{
    {&services::Infinite::SelectLeaderboard, &SelectLeaderboard},
    {&services::Infinite::GetPartyInfo, &GetPartyInfo},
};

} // namespace

Tower& TowerOfToday(World& world) {
    Settle(world);
    Tower& tower = world.Store.Edit<Tower>(Tower::Key);
    tower.SeasonID = Tower::Calendar.Current().ID();
    if (tower.Climbs.IsEmpty())
        for (const Account* const resident : Residents(world))
            tower.Climbs.Add(ClimbOfResident(*resident));
    std::erase_if(tower.Climbs.Edit(), [&](const Climb& climb) { return !world.Accounts.Has(climb.UserID); });
    tower.Sort();
    return tower;
}

} // namespace inn::server
