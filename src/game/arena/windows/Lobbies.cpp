#include "arena/windows/Lobbies.h"

#include "app/account/PlayerData.h"
#include "arena/ArenaProcedure.h"
#include "arena/Ladder.h"
#include "arena/windows/PartySelections.h"
#include "arena/windows/Rewards.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/texts/SeasonCountdown.h"

namespace inn {

BINDABLE(UIArenaInfoUpdater, Component, MyInfoLabel, ArenaRemainTimeLabel);
BINDABLE(UIArenaKeyInfoUpdater, Component, ArenaKeyCountLabel);
BINDABLE(LadderLobby, UiWindow, RankingList, EmptyLabel, PointToNextRewardLabel, DisableObjectForFirstRanker,
         CurrentReward, NextReward, ArenaInfoUpdator, ArenaKeyInfoUpdator, OnClickConfirm,
         OnClickShowRewardInfo, OnMoreInfoButtonClicked);
BINDABLE(UiWinArena, LadderLobby);
BINDABLE(UiWinHonorArena, LadderLobby);

void UIArenaInfoUpdater::UpdateForm(const ArenaStatusInfo& status, bool isHonorArena) {
    MyInfoLabel->Text = ArenaSeason::StandingText(status, ConstString.UI_PvP_MyInfoFormat,
                                                  ConstString.*Ladder::Of(isHonorArena).NotJoined);
    ArenaRemainTimeLabel->CountTo(status.SeasonEndTime);
}

void UIArenaKeyInfoUpdater::UpdateForm(bool isHonor) {
    const Ladder& ladder = Ladder::Of(isHonor);
    ArenaKeyCountLabel->Text = Format("{0}/{1}", ladder.Tickets(), ladder.MaxTickets());
    OnTicketCountModified(ladder.Tickets());
}

// --- Opening

void LadderLobby::Open(const Ladder& ladder, std::string_view templatePath) {
    ArenaProcedure::SettleThenOpen(ladder, [&ladder, templatePath](const ArenaStatusInfo& status) {
        AccountData& account = Player().AccountData;
        account.SetArenaTicketRefillTime(status.TicketNextRefillTime);
        ladder.IsHonor ? account.SetHonorArenaTicket(status.Ticket) : account.SetArenaTicket(status.Ticket);

        constexpr int lastShown = 29;
        ladder.Service().SelectLeaderboard(
            {0, lastShown}, [templatePath, status](const List<ArenaRankerShortProfile>& leaderboard) {
                const auto window = Push<LadderLobby>(templatePath);
                window->currentStatus = status;
                window->Init(leaderboard);
                window->Show();
            });
    });
}

void LadderLobby::Init(const List<ArenaRankerShortProfile>& currentLeaderboard) {
    ArenaInfoUpdator->UpdateForm(currentStatus, ladder.IsHonor);
    ArenaKeyInfoUpdator->UpdateForm(ladder.IsHonor);
    if (currentLeaderboard.IsEmpty())
        EmptyLabel->Text = ConstString.*ladder.EmptyLeaderboard;
    else
        RankingList->SetData(currentLeaderboard, true);
    InitializeReward();
}

void LadderLobby::InitializeReward() {
    const std::int64_t rank = currentStatus.Rank;
    const auto [current, next] = ladder.ProspectsOf(currentStatus);
    if (current)
        CurrentReward->InitWithCostType(rank, current->RewardAmount, false, current->RewardType);
    else
        CurrentReward->InitWithGold(NoRank, 0, false);

    if (next && rank != 0) {
        const bool isShare = next->IsPercentage();
        const std::int64_t threshold =
            isShare ? currentStatus.TotalRank * next->Ranking / 10000 : next->Ranking;
        NextReward->InitWithCostType(threshold, next->RewardAmount, true,
                                     isShare && !ladder.IsHonor ? CostType::Gem : next->RewardType);
        PointToNextRewardLabel->Text =
            Format(ConstString.UI_Pvp_PlusRankFormat, rank - threshold + (isShare ? 0 : 1));
    } else {
        DisableObjectForFirstRanker->SetActive(false);
        NextReward->Owner().SetActive(false);
        Object& single = CurrentReward->Owner();
        single.SetLocalPosition({0, single.LocalPosition().y, single.LocalPosition().z});
    }
    if (!current)
        PointToNextRewardLabel->Text = ConstString.UI_Pvp_Applies;
}

void LadderLobby::Refresh() {
    UiWindow::Refresh();
    ArenaKeyInfoUpdator->UpdateForm(ladder.IsHonor);
}

// --- Buttons

void LadderLobby::OnClickConfirm() {
    if (!ArenaSeason::IsOpenOrTell(currentStatus))
        return;
    if (ladder.Tickets() < 1)
        UiWinSimpleNotification::CreateA1(ConstString.*ladder.NoTicket);
    else
        ChooseParty();
}

void LadderLobby::OnMoreInfoButtonClicked() { ladder.ShowHelp(); }

// --- The arena's

UiWinArena::UiWinArena() : LadderLobby(Ladder::Arena) {}
void UiWinArena::Create() { Open(Ladder::Arena, "UI2/Window/Arena/WinArena"); }
void UiWinArena::ChooseParty() { UIWinPopUpArenaPartySelection::Create(currentStatus); }
void UiWinArena::OnClickShowRewardInfo() { UiWinPopupArenaRewardInfo::Create(currentStatus); }

// --- The honor arena's

UiWinHonorArena::UiWinHonorArena() : LadderLobby(Ladder::Honor) {}
void UiWinHonorArena::Create() { Open(Ladder::Honor, "UI2/Window/HonorArena/WinHonorArena"); }
void UiWinHonorArena::ChooseParty() { UIWinPopUpHonorArenaPartySelection::Create(currentStatus); }
void UiWinHonorArena::OnClickShowRewardInfo() { UiWinPopupHonorArenaRewardInfo::Create(currentStatus); }

} // namespace inn
