// The infinite dungeon: two rounds a day for everybody, ranked by their sum and paid at midnight.
//
// A round is taken by entering it and has the run's last save as its record until the party returns, so that
// it counts however the run ends. Waves and score are the client's word, and are held against what a party
// can have reached and killed by then.
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/rewards/RankRewardSpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/WaveSpecManager.h"
#include "engine/core/Random.h"
#include "engine/records/Derive.h"
#include "server/accounts/Residents.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/guilds/Guilds.h"
#include "server/rules/Mail.h"
#include "server/rules/Rewards.h"
#include "server/rules/Runs.h"
#include "server/rules/Seasons.h"

#include <algorithm>

namespace inn::server {

struct Climb {
    std::int64_t UserID = 0;
    Map<int, InfiniteRecord> Records = Empty; // by round
    List<std::int64_t> Party = Empty;         // that entered last
};

struct Tower {
    static constexpr std::string_view Collection = "tower";
    static constexpr std::string_view Key = "today";

    Text SeasonID;
    List<Climb> Climbs = Empty; // the best first; among equals, who was there first
};

struct BestWave {
    static constexpr std::string_view Collection = "bestwaves"; // by user id

    int Wave = 0;
};

// For the ranks of days that are over, until the player comes: thousands may have climbed.
struct UnpaidClimbs {
    static constexpr std::string_view Collection = "unpaidclimbs"; // by user id

    int Coins = 0;
};

} // namespace inn::server

DESCRIBE(inn::server::Climb);
DESCRIBE(inn::server::Tower);
DESCRIBE(inn::server::BestWave);
DESCRIBE(inn::server::UnpaidClimbs);

namespace inn::server {

namespace {

using Failure = ServerFailureType;

constexpr SeasonCalendar calendar{.Days = 1};
constexpr int mostMembers = 15, mostSkipWaveMembers = 10;
constexpr std::int64_t mostRowsAtOnce = 100;

const InfiniteRankRewardSpecManager& Rewards() { return *Specs().InfiniteRankRewardSpecManager; }

const Text& WaveGroup() { return Specs().InfiniteDungeonStageSpec->AllSpecs().at(0)->WaveGroupName; }
std::vector<WaveSpecManager::WaveData> Waves() { return Specs().WaveSpec->GetWaveData(WaveGroup()); }

// --- The ranking

InfiniteRecord DayOf(const Climb& climb) {
    std::int64_t score = 0;
    int wave = 0;
    for (const auto& [round, record] : climb.Records) {
        score += record.Score;
        wave = std::max(wave, record.Wave);
    }
    return {static_cast<int>(std::min<std::int64_t>(score, std::numeric_limits<int>::max())), wave};
}

void Sort(Tower& tower) {
    std::erase_if(tower.Climbs.Edit(), [](const Climb& climb) { return climb.Records.IsEmpty(); });
    std::ranges::stable_sort(tower.Climbs.Edit(), std::greater(),
                             [](const Climb& climb) { return DayOf(climb).Score; });
}

// From 0, or -1.
int RankIn(const Tower& tower, std::int64_t userID) {
    const auto found = std::ranges::find(tower.Climbs, userID, &Climb::UserID);
    return found == tower.Climbs.end() ? -1 : static_cast<int>(found - tower.Climbs.begin());
}

// Each gets about as far as its heroes would, a little differently from day to day.
Climb ClimbOfResident(const Account& resident) {
    const auto waves = Waves();
    const int usualWave = 2 + RankOf(resident) * static_cast<int>(waves.size()) / (residentCount + 6);
    Climb climb{resident.Info.userId};
    for (int round = 1; round <= SharedConstants::InfiniteRoundPerDay; ++round) {
        const int luck = static_cast<int>((calendar.Current().Index + RankOf(resident) * round) % 3);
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
    const Tower* const tower = world.Store.Find<Tower>(Tower::Key);
    if (!tower || tower->SeasonID == calendar.Current().ID())
        return;
    for (int rank = 0; rank < tower->Climbs.Count(); ++rank)
        if (const auto* const reward = Rewards().TryGetRewardFromRank(rank, tower->Climbs.Count()))
            world.Store.Edit<UnpaidClimbs>(tower->Climbs[rank].UserID).Coins += reward->PointReward;
    for (const Account* const resident : Residents(world))
        world.Store.Remove<UnpaidClimbs>(resident->Info.userId);
    world.Store.Edit<Tower>(Tower::Key) = {.SeasonID = calendar.Current().ID()};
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

Tower& Today(World& world) {
    Settle(world);
    Tower& tower = world.Store.Edit<Tower>(Tower::Key);
    tower.SeasonID = calendar.Current().ID();
    if (tower.Climbs.IsEmpty())
        for (const Account* const resident : Residents(world))
            tower.Climbs.Add(ClimbOfResident(*resident));
    std::erase_if(tower.Climbs.Edit(), [&](const Climb& climb) { return !world.Accounts.Has(climb.UserID); });
    Sort(tower);
    return tower;
}

int MaxWaveOf(const Player& player) {
    const BestWave* const best = player.World.Store.Find<BestWave>(player.Account.Info.userId);
    return best ? best->Wave : 0;
}

InfiniteStatusInfo Status(Player& player) {
    const Tower& tower = Today(player.World);
    const int rank = RankIn(tower, player.Account.Info.userId);
    return {.Records = rank < 0 ? Empty : tower.Climbs[rank].Records.Copy(),
            .Rank = rank,
            .TotalRank = tower.Climbs.Count(),
            .SeasonID = tower.SeasonID,
            .MaxWave = MaxWaveOf(player),
            .TimeStamp = UTCDateTime::Now(),
            .CurrentSeasonID = tower.SeasonID,
            .SeasonEndTime = calendar.Current().End};
}

List<InfiniteRankerShortProfile> SelectLeaderboard(Player& player,
                                                   const InfiniteLeaderboardSelectRequestInfo& wanted) {
    const Tower& tower = Today(player.World);
    List<InfiniteRankerShortProfile> rows = Empty;
    for (std::int64_t rank = std::max<std::int64_t>(wanted.Start, 0);
         rank <= wanted.End && rank < tower.Climbs.Count() && rows.Count() < mostRowsAtOnce; ++rank) {
        const Climb& climb = tower.Climbs[static_cast<int>(rank)];
        const Account* const account = player.World.Accounts.FindByUser(climb.UserID);
        if (!account)
            continue;
        const AccountInfo& climber = account->Info;
        rows.Add({.Mascot = climber.AccountMascot,
                  .Rank = rank,
                  .UserID = climb.UserID,
                  .UserName = climber.name,
                  .Score = DayOf(climb).Score,
                  .Wave = DayOf(climb).Wave,
                  .GuildName = GuildNameOf(player.World, climber)});
    }
    return rows;
}

InfinitePlayerInfo GetPartyInfo(Player& player, std::int64_t userID) {
    const Tower& tower = Today(player.World);
    const int rank = RankIn(tower, userID);
    Require(rank >= 0, Failure::AlreadyTerminatedEvent); // the list is yesterday's
    const Climb& climb = tower.Climbs[rank];
    const AccountInfo& climber =
        Need(player.World.Accounts.FindByUser(userID), Failure::AlreadyTerminatedEvent).Info;
    InfinitePlayerInfo answer{.UserID = userID,
                              .Score = DayOf(climb).Score,
                              .Wave = DayOf(climb).Wave,
                              .Rank = rank,
                              .Mascot = climber.AccountMascot,
                              .Party = Empty,
                              .UserName = climber.name};
    for (const std::int64_t id : climb.Party)
        if (const HeroInfo* const hero = climber.HeroInventory.Find(std::to_string(id)))
            answer.Party.Add(*hero);
    return answer;
}

bool HasPlayed(const Player& player, const Tower& tower, int round) {
    const int rank = RankIn(tower, player.Account.Info.userId);
    return rank >= 0 && tower.Climbs[rank].Records.Find(round);
}

InfiniteStatusInfo ResetRound(Player& player, int round) {
    Tower& tower = Today(player.World);
    Require(HasPlayed(player, tower, round), Failure::AlreadyTerminatedEvent); // it was yesterday's
    Pay(player.Account, CostType::Gem, VornhollowConstants.InfiniteResetRoundGemCost);
    tower.Climbs.Edit()[RankIn(tower, player.Account.Info.userId)].Records.Remove(round);
    return Status(player);
}

// --- Records

int DrawPiece(const InfinitePointRewardSpec& reward) {
    std::vector<int> fitting;
    for (const ItemGenBaseSpec& item : Specs().ItemGenSpec->GetAllIItemSpecs())
        if (item.ItemSubCategory == reward.RewardItemSubCategory && item.Rarity == reward.RewardItemRarity &&
            item.QuestType == ItemQuestType::Normal && !item.UserCreated)
            fitting.push_back(item.UniqueIndex);
    Require(!fitting.empty(), Failure::NoSpec);
    return fitting[SharedRandom().Next(static_cast<int>(fitting.size()))];
}

void PayFirstClears(Player& player, int wave) {
    const int before = MaxWaveOf(player);
    if (wave <= before)
        return;
    player.World.Store.Edit<BestWave>(player.Account.Info.userId).Wave = wave;
    for (const InfinitePointRewardSpec& reward : Rewards().GetAllScoreReward()) {
        if (reward.Point <= before || reward.Point > wave)
            continue;
        SendMail(player, "MailType_InfiniteWaveRewardGem",
                 Enclosure::Money(MoneyTypes::Gem, reward.GemReward));
        if (reward.RewardType == InfinitePointRewardType::Gold)
            SendMail(player, "MailType_InfiniteWaveRewardGold",
                     Enclosure::Money(MoneyTypes::Gold, reward.RewardAmount));
        else if (reward.RewardType != InfinitePointRewardType::None)
            SendMail(player, "MailType_InfiniteWaveRewardEquip", Enclosure::Items(DrawPiece(reward)));
    }
}

int MostFoughtWaves(const Run& run) {
    constexpr double quickestWave = 5; // seconds: the next one is never called sooner
    const double since = (UTCDateTime::Now() - run.Begun).TotalSeconds() / quickestWave;
    return 1 + static_cast<int>(std::min(since, static_cast<double>(Waves().size())));
}

int MostWaves(const Run& run) {
    const RetryDungeonInfo& retry = run.Retry;
    const int skipped = retry.SkipWaveMembers.IsEmpty() ? 0 : retry.MaxWave;
    return std::max(retry.ReachedWaveCount, skipped + MostFoughtWaves(run));
}

int KillPointsOf(const Text& monster) {
    const HeroSpecManager& monsters = *Specs().HeroSpec;
    return monsters.ContainsHeroSpecByName(monster) ? monsters.FindByName(monster).KillPoint : 0;
}

// The last waves are fought, and those before them skipped. Who clears one early meets a mimic for each
// second until the next.
int MostPoints(int waveCount, int fought) {
    const auto waves = Waves();
    const auto mimics = Specs().WaveSpec->GetWaveData(Format("{0}_Bonus", WaveGroup()));
    int points = 0;
    for (int place = 0; place < waveCount; ++place) {
        if (place < waveCount - fought) {
            points += waves[place].SkipScore;
            continue;
        }
        int killed = 0, best = 0;
        for (const Text& monster : waves[place].SpawnMonsterNames)
            killed += KillPointsOf(monster);
        for (const Text& mimic : mimics.at(place).SpawnMonsterNames)
            best = std::max(best, KillPointsOf(mimic));
        if (place + 1 < std::ssize(waves))
            killed += best * (waves[place + 1].WaveTimeSec - waves[place].WaveTimeSec);
        points += std::max(killed, waves[place].SkipScore);
    }
    return points;
}

InfiniteRecord Believed(const Run& run, const InfiniteRecord& told) {
    const int wave = std::min({told.Wave, MostWaves(run), static_cast<int>(Waves().size())});
    return {std::min(told.Score, MostPoints(wave, MostFoughtWaves(run))), wave};
}

// A run that goes on past midnight counts for the new day.
void Enrol(Player& player, const RetryDungeonInfo& run, const InfiniteRecord& record) {
    Require(record.Score >= 0 && record.Wave >= 0, Failure::Dungeon_WrongParty);
    Tower& tower = Today(player.World);
    const std::int64_t userID = player.Account.Info.userId;
    if (RankIn(tower, userID) < 0)
        tower.Climbs.Add({userID});
    Climb& climb = tower.Climbs.Edit()[RankIn(tower, userID)];
    climb.Records.Set(run.InfiniteRound, record);
    climb.Party = run.PartyMembers.Copy();
    Sort(tower);
    PayFirstClears(player, record.Wave);
}

// --- A run

bool AreMembers(const List<std::int64_t>& ids, const RetryDungeonInfo& run) {
    return std::ranges::all_of(ids, [&run](std::int64_t id) { return run.PartyMembers.Contains(id); });
}

InfiniteDungeonEnterPermitInfo Enter(Player& player, const InfiniteDungeonEnterInfo& request) {
    const StageSpec& stage = NeedStage(StageType::Infinite, request.TargetStageSpec, Failure::NoSpec);
    Require(request.Round >= 1 && request.Round <= SharedConstants::InfiniteRoundPerDay &&
                !HasPlayed(player, Today(player.World), request.Round),
            Failure::InfiniteDungeon_AlreadyPlayed);
    RetryDungeonInfo& run =
        BeginRun(player.Account, stage, request.PartyMembers, request.HelpItemUniqueIndex, 0, mostMembers)
            .Retry;
    Require(AreMembers(request.SkipWaveMembers, run) &&
                request.SkipWaveMembers.Count() <= mostSkipWaveMembers,
            Failure::Dungeon_WrongParty);
    run.FormID = player.Account.Info.RecentlyUsedFormationIDOnInfinite;
    run.InfiniteRound = request.Round;
    run.SkipWaveMembers = request.SkipWaveMembers.Copy();
    run.MaxWave = MaxWaveOf(player);
    Enrol(player, run, {});
    return {run.PartyID};
}

void SaveProgress(Player& player, const InfiniteDungeonProgressInfo& progress) {
    const Run& whole = NeedRun(player.Account, PartyType::InfiniteDungeon, progress.PartyID);
    RetryDungeonInfo& run = player.Account.Run.Retry;
    Require(progress.CurrentHPs.Count() == run.PartyMembers.Count() &&
                AreMembers(progress.HeroesInBattle, run),
            Failure::Dungeon_WrongParty);
    const InfiniteRecord record = Believed(whole, {progress.EarnedScore, progress.ReachedWaveCount});
    run.ReachedWaveCount = record.Wave;
    run.EarnedScore = record.Score;
    run.CurHPs = progress.CurrentHPs.Copy();
    run.HeroesInBattle = progress.HeroesInBattle.Copy();
    Enrol(player, run, record);
}

InfiniteDungeonReturnPermitInfo Return(Player& player, const InfiniteDungeonReturnInfo& request) {
    if (const std::optional<Run> run = TakeRun(player.Account, PartyType::InfiniteDungeon, request.PartyID))
        Enrol(player, run->Retry, request.Record ? Believed(*run, *request.Record) : InfiniteRecord{});
    return {request.PartyID, Status(player), UTCDateTime::Now()};
}

const CatchUp yesterdaysRanks{
    {.NewDay = [](Player& player) { Settle(player.World); }, .Timers = &PayForPastDays}};

const Routes infiniteDungeon{
    {&services::Infinite::Status, &Status},
    {&services::Infinite::SelectLeaderboard, &SelectLeaderboard},
    {&services::Infinite::GetPartyInfo, &GetPartyInfo},
    {&services::Infinite::ResetRound, &ResetRound},
    {&services::InfiniteDungeon::Enter, &Enter},
    {&services::InfiniteDungeon::SaveProgress, &SaveProgress},
    {&services::InfiniteDungeon::Return, &Return},
};

} // namespace

} // namespace inn::server
