// The infinite dungeon: two rounds a day for everybody, ranked by their sum (Tower.h).
//
// A round is taken by entering it and has the run's last save as its record until the party returns, so that
// it counts however the run ends.
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/rewards/RankRewardSpecManagers.h"
#include "engine/core/Random.h"
#include "engine/records/Derive.h"
#include "server/areas/dungeons/InfiniteWaves.h"
#include "server/areas/dungeons/Tower.h"
#include "server/game/Routes.h"
#include "server/rules/Mail.h"
#include "server/rules/Money.h"
#include "server/rules/Runs.h"

#include <algorithm>

namespace inn::server {

struct BestWave {
    static constexpr std::string_view Collection = "bestwaves"; // by user id

    int Wave = 0;
};

} // namespace inn::server

DESCRIBE(inn::server::BestWave);

namespace inn::server {

namespace {

using Failure = ServerFailureType;

constexpr int mostMembers = 15, mostSkipWaveMembers = 10;

// --- The furthest wave of all time

int MaxWaveOf(const Player& player) {
    const BestWave* const best = player.World.Store.Find<BestWave>(player.Account.Info.userId);
    return best ? best->Wave : 0;
}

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
    for (const InfinitePointRewardSpec& reward : Specs().InfiniteRankRewardSpecManager->GetAllScoreReward()) {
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

// --- The rounds of the day

InfiniteStatusInfo Status(Player& player) {
    const Tower& tower = TowerOfToday(player.World);
    const int rank = tower.RankOf(player.Account.Info.userId);
    return {.Records = rank < 0 ? Empty : tower.Climbs[rank].Records.Copy(),
            .Rank = rank,
            .TotalRank = tower.Climbs.Count(),
            .SeasonID = tower.SeasonID,
            .MaxWave = MaxWaveOf(player),
            .TimeStamp = UTCDateTime::Now(),
            .CurrentSeasonID = tower.SeasonID,
            .SeasonEndTime = Tower::Calendar.Current().End};
}

bool HasPlayed(const Player& player, const Tower& tower, int round) {
    const int rank = tower.RankOf(player.Account.Info.userId);
    return rank >= 0 && tower.Climbs[rank].Records.Find(round);
}

InfiniteStatusInfo ResetRound(Player& player, int round) {
    Tower& tower = TowerOfToday(player.World);
    Require(HasPlayed(player, tower, round), Failure::AlreadyTerminatedEvent); // it was yesterday's
    Pay(player.Account, CostType::Gem, VornhollowConstants.InfiniteResetRoundGemCost);
    tower.Climbs.Edit()[tower.RankOf(player.Account.Info.userId)].Records.Remove(round);
    return Status(player);
}

// A run that goes on past midnight counts for the new day.
void Enrol(Player& player, const RetryDungeonInfo& run, const InfiniteRecord& record) {
    Require(record.Score >= 0 && record.Wave >= 0, Failure::Dungeon_WrongParty);
    Tower& tower = TowerOfToday(player.World);
    const std::int64_t userID = player.Account.Info.userId;
    if (tower.RankOf(userID) < 0)
        tower.Climbs.Add({userID});
    Climb& climb = tower.Climbs.Edit()[tower.RankOf(userID)];
    climb.Records.Set(run.InfiniteRound, record);
    climb.Party = run.PartyMembers.Copy();
    tower.Sort();
    PayFirstClears(player, record.Wave);
}

// --- A run

bool AreMembers(const List<std::int64_t>& ids, const RetryDungeonInfo& run) {
    return std::ranges::all_of(ids, [&run](std::int64_t id) { return run.PartyMembers.Contains(id); });
}

InfiniteDungeonEnterPermitInfo Enter(Player& player, const InfiniteDungeonEnterInfo& request) {
    const StageSpec& stage = NeedStage(StageType::Infinite, request.TargetStageSpec, Failure::NoSpec);
    Require(request.Round >= 1 && request.Round <= SharedConstants::InfiniteRoundPerDay &&
                !HasPlayed(player, TowerOfToday(player.World), request.Round),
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

const Routes infiniteDungeon{
    {&services::Infinite::Status, &Status},        {&services::Infinite::ResetRound, &ResetRound},
    {&services::InfiniteDungeon::Enter, &Enter},   {&services::InfiniteDungeon::SaveProgress, &SaveProgress},
    {&services::InfiniteDungeon::Return, &Return},
};

} // namespace

} // namespace inn::server
