#include "server/areas/arena/Ladder.h"

#include "data/SpecManagers.h"
#include "data/formulas/Arena.h"
#include "data/formulas/HonorSeasons.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/rewards/RankRewardSpecManagers.h"
#include "engine/records/Derive.h"
#include "server/accounts/Residents.h"
#include "server/game/Refuse.h"
#include "server/rules/Heroes.h"
#include "server/rules/Mail.h"
#include "server/rules/Missions.h"
#include "server/rules/Runs.h"

#include <algorithm>
#include <random>

DESCRIBE(inn::server::Contender);
DESCRIBE(inn::server::Board);
DESCRIBE(inn::server::Standing);

namespace inn::server {

using Failure = ServerFailureType;

const Ladder Ladder::Arena{"arena", RetryDungeonType::Arena, &AccountInfo::ArenaTicket,
                           Failure::NotEnoughArenaTicket, 600};
const Ladder Ladder::Honor{"honor", RetryDungeonType::HonorArena, &AccountInfo::HonorArenaTicket,
                           Failure::NotEnoughHonorArenaTicket, 280};

namespace {

std::string KeyOf(const Ladder& ladder, std::int64_t number) {
    return Format("{0} {1}", ladder.Name, number);
}

void Rerank(Board& board) {
    std::ranges::stable_sort(board.Contenders.Edit(), std::greater(), &Contender::Score);
}

// Half of it is strength, and half the form of the week.
int ScoreOf(const Account& resident, int season, int best) {
    std::mt19937 form(static_cast<std::uint32_t>(season * residentCount + RankOf(resident)));
    const int byStrength = best * (RankOf(resident) + 1) / residentCount;
    return byStrength / 2 + static_cast<int>(form() % static_cast<std::uint32_t>(byStrength / 2 + 1));
}

void SendReward(Player& player, CostType type, int amount, int itemIndex = 0) {
    if (type == CostType::Consumable)
        return SendMail(player, "MailType_ArenaRewardItem", Enclosure::Items(itemIndex, amount));
    const auto money = FromText<MoneyTypes>(ToText(type)); // they share their names
    Require(money.has_value(), Failure::InvalidMoneyType);
    SendMail(player, "MailType_ArenaReward" + ToText(type), Enclosure::Money(*money, amount));
}

void RewardScores(Player& player, int before, int now) {
    for (const auto& row : Need(Specs().ArenaRankRewardSpecManager).GetAllScoreReward())
        if (before < row.Point && row.Point <= now)
            SendReward(player, row.RewardType, row.RewardAmount, row.ItemIndex);
}

} // namespace

List<HeroInfo> HeroesOf(Account& account, const List<std::int64_t>& ids) {
    List<HeroInfo> heroes = Empty;
    for (const HeroInfo* const hero : OwnHeroes(account, ids))
        heroes.Add(Clone(*hero));
    return heroes;
}

// --- What is kept

std::int64_t Board::RankOf(std::int64_t userID) const {
    const auto found = std::ranges::find(Contenders, userID, &Contender::UserID);
    return found == Contenders.end() ? -1 : found - Contenders.begin();
}

const Board* Ladder::FindBoard(World& world, int season) const {
    return world.Store.Find<Board>(KeyOf(*this, season));
}

const Board& Ladder::BoardOf(World& world, int season) const {
    if (const Board* const known = FindBoard(world, season))
        return *known;
    Board& board = world.Store.Edit<Board>(KeyOf(*this, season));
    for (const Account* const resident : Residents(world))
        board.Contenders.Add({resident->Info.userId, ScoreOf(*resident, season, BestResidentScore)});
    Rerank(board);
    return board;
}

Board& Ladder::EditBoard(World& world, int season) const {
    BoardOf(world, season);
    return world.Store.Edit<Board>(KeyOf(*this, season));
}

const Standing& Ladder::StandingOf(const Player& player) const {
    static const Standing none;
    const Standing* const standing =
        player.World.Store.Find<Standing>(KeyOf(*this, player.Account.Info.userId));
    return standing ? *standing : none;
}

Standing& Ladder::EditStanding(Player& player) const {
    return player.World.Store.Edit<Standing>(KeyOf(*this, player.Account.Info.userId));
}

// --- A player's season

// Every client asks at its start, so this makes no board.
ArenaStatusInfo Ladder::Status(Player& player) const {
    const AccountInfo& info = player.Account.Info;
    const Season season = Calendar.Current();
    const Standing& standing = StandingOf(player);
    const Board* const board = FindBoard(player.World, season.Index);
    const std::int64_t rank = board ? board->RankOf(info.userId) : -1;
    return {.Score = rank < 0 ? 0 : board->Contenders[static_cast<int>(rank)].Score,
            .Rank = rank,
            .TotalRank = board ? board->Contenders.Count() : residentCount,
            .Ticket = info.*Tickets,
            .TicketNextRefillTime = info.ArenaTicketNextRefillTime,
            .WinningStreak = rank < 0 ? 0 : standing.WinningStreak,
            .SeasonID = standing.Season == 0 ? Text("") : Calendar.Numbered(standing.Season).ID(),
            .IsCalculated = standing.IsCalculated,
            .TimeStamp = UTCDateTime::Now(),
            .CurrentInBattlePlayer = standing.Opponent,
            .HonorArenaSeasonIndex = IsHonor() ? season.Index : 0,
            .ArenaRewardEventActivated = info.ArenaRewardEventActivated,
            .CurrentSeasonID = season.ID(),
            .SeasonEndTime = season.End};
}

void Ladder::Join(Player& player) const {
    const int season = CurrentArenaSeason();
    if (StandingOf(player).Season != season) {
        Settle(player);
        Standing& standing = EditStanding(player);
        standing = {.Season = season, .Candidates = standing.Candidates};
    }
    // Also for one who had joined: a board that can't be read begins anew.
    const std::int64_t userID = player.Account.Info.userId;
    if (BoardOf(player.World, season).RankOf(userID) < 0)
        EditBoard(player.World, season).Contenders.Add({.UserID = userID});
}

ArenaSeasonRewardInfo Ladder::Settle(Player& player) const {
    const Standing& standing = StandingOf(player);
    if (standing.Season == 0 || standing.Season >= CurrentArenaSeason())
        return {.SeasonID = "", .Rank = -1};
    const Board& board = BoardOf(player.World, standing.Season);
    ArenaSeasonRewardInfo reward{.SeasonID = Calendar.Numbered(standing.Season).ID(),
                                 .Rank = board.RankOf(player.Account.Info.userId),
                                 .Total = board.Contenders.Count()};
    const auto rowOf = [&](const auto& table) {
        return Need(table).TryGetRewardFromRank(reward.Rank, reward.Total);
    };
    if (const auto* const honor = IsHonor() ? rowOf(Specs().HonorArenaRankRewardSpecManager) : nullptr) {
        reward.CostType = CostType::Mileage;
        reward.RewardAmount = honor->HonorPointReward;
    } else if (const auto* const row = IsHonor() ? nullptr : rowOf(Specs().ArenaRankRewardSpecManager)) {
        reward.CostType = row->RewardType;
        reward.RewardAmount = row->RewardAmount;
    }
    if (!std::exchange(EditStanding(player).IsCalculated, true))
        SendReward(player, reward.CostType, reward.RewardAmount);
    return reward;
}

// --- A fight

void Ladder::CheckParty(Player& player, const PartyInfo& party, const List<std::int64_t>& members) const {
    constexpr int lastCell = 9;
    Require(player.Account.Info.FormationInventory.Contains(party.FormationSpecIndex),
            Failure::FormationNotFound);
    List<std::int64_t> placed = Empty;
    for (const auto& [cell, id] : party.HeroList) {
        Require(cell >= 1 && cell <= lastCell && members.Contains(id), Failure::PartyInfoInvalid);
        placed.Add(id);
    }
    const std::vector<HeroInfo*> heroes = OwnHeroes(player.Account, placed);
    Require(heroes.size() == OwnHeroes(player.Account, members).size(), Failure::PartyInfoInvalid);
    for (const HeroInfo* const hero : heroes)
        Require(!IsHonor() || SpecOf(*hero).Grade == HonorSeason::GradeOf(CurrentArenaSeason()),
                Failure::HonorArenaNotMatchedGrade);
}

ArenaPlayerInfo Ladder::Begin(Player& player, const PartyInfo& party, const List<std::int64_t>& members,
                              int helpItem, const ArenaPlayerInfo& opponent) const {
    Account& account = player.Account;
    CheckParty(player, party, members);
    Require(account.Info.*Tickets > 0, NoTicket);
    --(account.Info.*Tickets);
    Join(player);
    End(player, false);

    Board& board = EditBoard(player.World, CurrentArenaSeason());
    const std::int64_t rank = board.RankOf(account.Info.userId);
    Contender& contender = board.Contenders[static_cast<int>(rank)];
    contender.Party = HeroesOf(account, members);
    contender.PartyInfo = PartyInfo{party.InstanceID, party.FormationSpecIndex, party.HeroList.Copy()};
    Standing& standing = EditStanding(player);
    standing.Opponent = Clone(opponent);
    standing.Candidates = {};

    RetryDungeonInfo& retry = BeginRun(account, PartyType::Pvp, Retry, members, helpItem).Retry;
    retry.ArenaBattlePlayer = Clone(opponent);
    retry.MyPartyInfo = Clone(contender.PartyInfo);
    retry.MyArenaScore = contender.Score;
    retry.MyArenaRank = rank;
    CountMission(account, QuestMissionTypes::PvpPlayCount);
    return opponent;
}

// In the arena even a defeat brings a little. The honor arena rates both sides.
int Ladder::ScoreAfter(const Standing& standing, int score, bool isVictory) const {
    constexpr int forDefeat = 5, forVictory = 20, forEachInARow = 2, mostInARow = 5;
    if (IsHonor())
        return std::max(score + CommonCalculator::GetWinningOrDefeatingResultPoint(
                                    score, standing.Opponent->Score, isVictory),
                        0);
    return score + (isVictory ? forVictory + forEachInARow * std::min(standing.WinningStreak, mostInARow)
                              : forDefeat);
}

void Ladder::End(Player& player, bool isVictory) const {
    if (!StandingOf(player).Opponent)
        return;
    Account& account = player.Account;
    Standing& standing = EditStanding(player);
    Require(standing.Season == CurrentArenaSeason(), Failure::SeasonEnded);
    // One whose record the player has thrown away can only be given up.
    const bool wasFought = account.Run.Party == PartyType::Pvp && account.Run.Retry.Type == Retry;
    const bool hasWon = isVictory && wasFought;

    Join(player); // the board may be a new one
    Board& board = EditBoard(player.World, standing.Season);
    int& score = board.Contenders[static_cast<int>(board.RankOf(account.Info.userId))].Score;
    const int before = std::exchange(score, ScoreAfter(standing, score, hasWon));
    if (!IsHonor())
        RewardScores(player, before, score);
    Rerank(board);
    standing.WinningStreak = hasWon ? standing.WinningStreak + 1 : 0;
    standing.Opponent = {};

    if (wasFought && !IsHonor())
        ReportDeed(account, Deed::OfArenaFight());
    if (wasFought)
        EndRun(account);
}

} // namespace inn::server
