#include "arena/windows/Results.h"

#include "app/account/Deeds.h"
#include "arena/ArenaProcedure.h"
#include "arena/Ladder.h"
#include "arena/honor/MatchingList.h"
#include "arena/windows/Lobbies.h"
#include "arena/windows/PlayerCards.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "heroes/screens/HeroTexts.h"
#include "social/PlainText.h"
#include "ui/icons/StandardIconHolders.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(UiArenaBattleAnalysis, Component, Icon, CharacterName, ResultValueLabel, ResultProgress);
BINDABLE(LadderResultWindow, UiWindow, WinSprite, LoseSprite, WinStreakLabel, ScoreDeltaLabel, RankValueLabel,
         PrevRankUserNameLabel, PrevRankScore, NextRankUserNameLabel, NextRankScore, MyUserNameLabel,
         EnemyUserNameLabel, MyPartyPowerLabel, EnemyPartyPowerLabel, MyAnalysis, EnemyAnalysis, Pause,
         OnClickFindNextPlayer, OnClickGoToArena, OnClickGoToInn);
BINDABLE(UiWinPopupArenaResult, LadderResultWindow);
BINDABLE(UiWinPopupHonorArenaResult, LadderResultWindow);

namespace {

using Shares = std::vector<ArenaBattleAnalysisInfo>;

void ShowRival(const Record<ArenaRankerShortProfile>& rival, Label& name, Label& rank) {
    name.Text = rival ? PlainText(rival->UserName) : "";
    rank.Text = rival ? ArenaTexts::Rank(rival->Rank) : "";
}

void ShowSide(const LadderResultWindow::Lines& lines, const Shares& shares, int most, Label& power) {
    HeroDataList shown;
    for (std::size_t place = shares.size(); place < lines.size(); ++place)
        lines[place]->Owner().SetActive(false);
    for (std::size_t place = 0; place < std::min(lines.size(), shares.size()); ++place) {
        lines[place]->UpdateForm(shares[place], most);
        shown.push_back(shares[place].Hero);
    }
    power.Text = ArenaTexts::Power(shown);
}

} // namespace

void UiArenaBattleAnalysis::UpdateForm(const ArenaBattleAnalysisInfo& info, int maxResultValue) {
    Icon->Icon().UpdateFrom(info.Hero);
    Icon->Icon().SetClickHandler(ArenaParty::OpenDetails);
    CharacterName->Text = HeroTexts::Name(*info.Hero->HeroSpec);
    ResultValueLabel->Text = Format("{0:n0}", info.ResultValue);
    ResultProgress->Value =
        static_cast<float>(info.ResultValue) / static_cast<float>(std::max(maxResultValue, 1));
}

void UiArenaBattleAnalysis::SetBedSetBedroomBuffPresentationEnabled(bool isEnabled) {
    Icon->Icon().HeroIconControl->SetBedroomBuffPresentationEnabled(isEnabled);
}

// --- What both show

void LadderResultWindow::OnOpenEvent(bool) {
    Start([this]() -> Routine {
        co_await RealSeconds(1);
        Pause->SetActive(false);
    });
}

void LadderResultWindow::Initialize(const LadderFight& fight) {
    const auto& [battleResult, status, player, enemy, rivals] = fight;
    currentStatus = status;
    playerInfo = player;
    playerInfo.Rank = status.Rank;
    playerInfo.Score = status.Score;
    ShowVerdict(battleResult);
    ShowDamages(battleResult);
    ShowRival(rivals.prevRival, *PrevRankUserNameLabel, *PrevRankScore);
    ShowRival(rivals.lastRival, *NextRankUserNameLabel, *NextRankScore);
    MyUserNameLabel->Text = PlainText(player.UserName);
    EnemyUserNameLabel->Text = PlainText(enemy.UserName);
}

void LadderResultWindow::ShowVerdict(const ArenaBattleResultInfo& battleResult) {
    WinSprite->Alpha = battleResult.IsVictory;
    LoseSprite->Alpha = !battleResult.IsVictory;
    if (battleResult.IsVictory)
        WinStreakLabel->Text =
            Format(ConstString.UI_ArenaWinningStreakMsgFormat, currentStatus.WinningStreak);
    else
        ScoreDeltaLabel->Owner().SetLocalPosition(ScoreDeltaLabel->Owner().LocalPosition() + Vec3(0, 20, 0));
    ScoreDeltaLabel->Text = Format(battleResult.ScoreDelta > 0 ? "{0} +{1}" : "{0} {1}",
                                   ConstString.UI_ArenaScoreMsgFormat, battleResult.ScoreDelta);
    const std::int64_t delta = battleResult.RankDelta;
    RankValueLabel->Text = Format(delta < 0   ? ConstString.UI_ArenaResultRankUpFormat
                                  : delta > 0 ? ConstString.UI_ArenaResultRankDownFormat
                                              : ConstString.UI_ArenaResultRankDefaultFormat,
                                  battleResult.CurrentRank + 1, std::abs(delta));
}

// One scale serves both sides.
void LadderResultWindow::ShowDamages(const ArenaBattleResultInfo& battleResult) {
    int most = 0;
    for (const Shares* const side : {&battleResult.MyBattleAnalysis, &battleResult.EnemyBattleAnalysis})
        for (const ArenaBattleAnalysisInfo& share : *side)
            most = std::max(most, share.ResultValue);
    ShowSide(MyAnalysis, battleResult.MyBattleAnalysis, most, *MyPartyPowerLabel);
    ShowSide(EnemyAnalysis, battleResult.EnemyBattleAnalysis, most, *EnemyPartyPowerLabel);
}

void LadderResultWindow::OnClickGoToInn() {
    Hide();
    MainViewTargetGroupController::Instance->ReturnToInn();
}

// --- The arena's

Ref<LadderResultWindow> UiWinPopupArenaResult::Create(const LadderFight& fight) {
    const auto window = Push<UiWinPopupArenaResult>("UI2/Window/Arena/WinPopupArenaResult");
    window->Initialize(fight);
    Deeds::Tell(Deed::OfArenaFight());
    window->Show();
    return window;
}

void UiWinPopupArenaResult::OnClickFindNextPlayer() {
    if (!Ladder::Arena.HasTicketOrOfferShop())
        return;
    Hide();
    ArenaProcedure::EnterArenaProcess(currentStatus, playerInfo, false, 0, false);
}

void UiWinPopupArenaResult::OnClickGoToArena() {
    Hide();
    UiWinArena::Create();
}

// --- The honor arena's

Ref<LadderResultWindow> UiWinPopupHonorArenaResult::Create(const LadderFight& fight) {
    const auto window = Push<UiWinPopupHonorArenaResult>("UI2/Window/HonorArena/WinPopupHonorArenaResult");
    window->Initialize(fight);
    for (const Lines& side : {window->MyAnalysis, window->EnemyAnalysis})
        for (const Ref<UiArenaBattleAnalysis>& line : side)
            line->SetBedSetBedroomBuffPresentationEnabled(false);
    window->Show();
    return window;
}

void UiWinPopupHonorArenaResult::OnClickFindNextPlayer() {
    if (!ArenaSeason::IsOpenOrTell(currentStatus))
        return;
    Hide();
    UIWinPopUpHonorArenaMatchingList::AskAndCreate(currentStatus, playerInfo, 0);
}

void UiWinPopupHonorArenaResult::OnClickGoToArena() {
    Hide();
    UiWinHonorArena::Create();
}

} // namespace inn
