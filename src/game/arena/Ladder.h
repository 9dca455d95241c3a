// The arena and the honor arena are twins. What differs between them stands in this one descriptor, which
// procedure and windows go by.
//
//     Ladder::Of(isHonorArena).Service().Status(...);
//
// Ranks count from 0 in all records, and are shown from 1.
#pragma once

#include "app/GameInstance.h"
#include "data/texts/ConstString.h"
#include "net/Operation.h"
#include "wire/Arena.h"

#include <optional>
#include <vector>

namespace inn {

constexpr std::int64_t NoRank = -1;

// The requests that both answer alike.
struct LadderService {
    const Operation<void()>& Enter;
    const Operation<void(bool)>& EndBattle;
    const Operation<ArenaStatusInfo()>& Status;
    const Operation<List<ArenaRankerShortProfile>(ArenaLeaderboardSelectRequestInfo)>& SelectLeaderboard;
    const Operation<ArenaPlayerInfo(std::int64_t)>& GetPartyInfo;
};

// A row of either table of rewards by rank.
struct RewardBracket {
    RankingRewardDataRankType RankType{};
    std::int64_t Ranking = 0;
    CostType RewardType{};
    int RewardAmount = 0;

    bool IsPercentage() const { return RankType == RankingRewardDataRankType::Percentage; }
};

struct Ladder {
    using Message = Text InterfaceMessages::*;
    struct Prospects {
        std::optional<RewardBracket> Current, Next;
    };

    static const Ladder &Arena, &Honor;
    static const Ladder& Of(bool isHonorArena) { return isHonorArena ? Honor : Arena; }

    bool IsHonor;
    GameInstance::BattleType Battle;
    std::string_view LevelActorName, InfoId;
    Message Title, NotJoined, EmptyLeaderboard, NoTicket;

    LadderService Service() const;
    void Calculate(CallbackDelegate<> whenSettled) const;

    int Tickets() const;
    int MaxTickets() const;
    bool HasTicketOrOfferShop() const;
    static void OpenTicketShop();

    std::vector<RewardBracket> Brackets() const; // the best first
    Prospects ProspectsOf(const ArenaStatusInfo& status) const;

    void ShowHelp() const;
};

namespace ArenaSeason {

inline bool IsJoined(const ArenaStatusInfo& status) { return status.SeasonID == status.CurrentSeasonID; }
// Where it is over, a notice says so and closes all windows.
bool IsOpenOrTell(const ArenaStatusInfo& status);
// The player's place in a format of five values, or else that the season has not been joined.
std::string StandingText(const ArenaStatusInfo& status, std::string_view format, std::string_view notJoined);

} // namespace ArenaSeason

} // namespace inn
