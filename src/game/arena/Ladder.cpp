#include "arena/Ladder.h"

#include "app/account/PlayerData.h"
#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/rewards/RankRewardSpecManagers.h"
#include "data/texts/ConstString.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"
#include "shop/cashshop/windows/ShopWindows.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

namespace {

using Messages = InterfaceMessages;

constexpr Ladder arena{.IsHonor = false,
                       .Battle = GameInstance::BattleType::Arena,
                       .LevelActorName = ClientConstants::ArenaLevelActorName,
                       .InfoId = "Battle_PVP",
                       .Title = &Messages::UI_Pvp_Title,
                       .NotJoined = &Messages::UI_Pvp_NotAppliedDetailMsg,
                       .EmptyLeaderboard = &Messages::UI_PvP_EmptyLeaderBoard,
                       .NoTicket = &Messages::UI_RefillArenaTicketFromJewelShop};
constexpr Ladder honorArena{.IsHonor = true,
                            .Battle = GameInstance::BattleType::HonorArena,
                            .LevelActorName = ClientConstants::HonorArenaLevelActorName,
                            .InfoId = "Battle_HonorArena",
                            .Title = &Messages::UI_HonorArena_Title,
                            .NotJoined = &Messages::UI_HonorArena_NotAppliedMsg,
                            .EmptyLeaderboard = &Messages::UI_HonorArena_EmptyLeaderBoard,
                            .NoTicket = &Messages::UI_RefillHonorArenaTicketFromJewelShop};

LadderService RequestsOf(const auto& service) {
    return {service.Enter, service.EndBattle, service.Status, service.SelectLeaderboard,
            service.GetPartyInfo};
}

RewardBracket BracketOf(const ArenaRankRewardRankingRewardSpec& row) {
    return {row.RankType, row.Ranking, row.RewardType, row.RewardAmount};
}
RewardBracket BracketOf(const HonorArenaRankingRewardSpec& row) {
    return {row.RankType, row.Ranking, CostType::Mileage, row.HonorPointReward};
}

auto WithRewards(const Ladder& ladder, const auto& use) {
    return ladder.IsHonor ? use(*Specs().HonorArenaRankRewardSpecManager)
                          : use(*Specs().ArenaRankRewardSpecManager);
}

} // namespace

const Ladder& Ladder::Arena = arena;
const Ladder& Ladder::Honor = honorArena;

LadderService Ladder::Service() const {
    return IsHonor ? RequestsOf(Game().Network().HonorArena) : RequestsOf(Game().Network().Arena);
}

// The reward comes by mail, so the answer is of no interest.
void Ladder::Calculate(CallbackDelegate<> whenSettled) const {
    const auto answered = [whenSettled](const auto&) { whenSettled(); };
    IsHonor ? Game().Network().HonorArena.Calculate(answered) : Game().Network().Arena.Calculate(answered);
}

// --- Tickets

int Ladder::Tickets() const { return Player().AccountData.GetArenaTicketCount(IsHonor); }

int Ladder::MaxTickets() const {
    return IsHonor ? VornhollowConstants.MaxHonorArenaTicket : VornhollowConstants.MaxArenaTicket;
}

bool Ladder::HasTicketOrOfferShop() const {
    if (Tickets() > 0)
        return true;
    UiWinSimpleConfirm::CreateB1(ConstString.*NoTicket, OpenTicketShop);
    return false;
}

void Ladder::OpenTicketShop() { UiWinJewelShop::Create(JewelShopPageType::ArenaTicketShop); }

// --- Rewards

std::vector<RewardBracket> Ladder::Brackets() const {
    return WithRewards(*this, [](const auto& rewards) {
        std::vector<RewardBracket> brackets;
        for (const auto& row : rewards.GetAllRankingReward())
            brackets.push_back(BracketOf(row));
        return brackets;
    });
}

Ladder::Prospects Ladder::ProspectsOf(const ArenaStatusInfo& status) const {
    return WithRewards(*this, [&status](const auto& rewards) {
        const auto* const current = rewards.TryGetRewardFromRank(status.Rank, status.TotalRank);
        const auto* const next = rewards.TryGetNextRankingData(current, status.TotalRank);
        return Prospects{current ? std::optional(BracketOf(*current)) : std::nullopt,
                         next ? std::optional(BracketOf(*next)) : std::nullopt};
    });
}

void Ladder::ShowHelp() const { UiWinMoreInfo::Create(ConstString.*Title, InfoId); }

// --- Seasons

bool ArenaSeason::IsOpenOrTell(const ArenaStatusInfo& status) {
    if (status.SeasonEndTime >= TimeManager::Now())
        return true;
    UiWinSimpleNotification::CreateA1(ConstString.UI_PvP_NotOpened,
                                      [] { MainUiConnector::Instance->WindowStack->CloseAllWindowStack(); });
    return false;
}

std::string ArenaSeason::StandingText(const ArenaStatusInfo& status, std::string_view format,
                                      std::string_view notJoined) {
    if (!IsJoined(status))
        return std::string(notJoined);
    const std::int64_t place = status.Rank + 1, total = status.TotalRank == 0 ? 1 : status.TotalRank;
    const float percentage = static_cast<float>(place) * 100 / static_cast<float>(total);
    return Format(format, place, total, Format("{0:##0.0#}", percentage), status.Score, status.WinningStreak);
}

} // namespace inn
