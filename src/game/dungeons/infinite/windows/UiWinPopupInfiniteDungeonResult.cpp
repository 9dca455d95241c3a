/*
 * Builds the popup that closes an infinite dungeon run. Create fills it from two sources before
 * showing it: the finished round is read from the scene's InfiniteDungeonBehaviourHandler, the
 * day's standing from the status inside the permit info. Both buttons wait for IsRoutineCompleted
 * and then leave through ReturnToWorldMap; the return button goes on to open the mode's main
 * window.
 */
#include "dungeons/infinite/windows/UiWinPopupInfiniteDungeonResult.h"

#include "app/GlobalObjectHolder.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/texts/ConstString.h"
#include "dungeons/infinite/InfiniteDungeonController.h"
#include "dungeons/infinite/InfiniteStanding.h"
#include "dungeons/infinite/windows/UiWinInfinite.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(UiWinPopupInfiniteDungeonResult, UiWinPopUpResultBase, RoundTitleLabel, RoundWaveLabel,
         RoundScoreLabel, RoundLowMimicScoreLabel, RoundNormalMimicScoreLabel, RoundGoldMimicScoreLabel,
         TodayRankLabel, TodayWaveLabel, TodayTotalScoreLabel, TodayRoundTitleLabels, TodayRoundScoreLabels,
         OnClickedReturn, OnClickedWorldMap);

using Result = UiWinPopupInfiniteDungeonResult;

Ref<Result> Result::Create(const InfiniteDungeonReturnPermitInfo& info) {
    GlobalEffectSoundManager::PlayResultPopUpSound();
    const auto window =
        Push<Result>("UI2/Window/DungeonSelection/InfiniteDungeon/InfiniteDungeonClearResult");
    window->ShowRound();
    // An answer without StatusInfo is shown as a default-constructed status. That temporary lives
    // only until this call ends, so ShowToday must not keep its reference.
    window->ShowToday(info.StatusInfo ? *info.StatusInfo : InfiniteStatusInfo{});
    window->Show();
    return window;
}

void Result::ShowRound() {
    const InfiniteDungeonController& run = *SceneObjects().InfiniteDungeonBehaviourHandler;
    // Joins kills and score of one size, with thousands separators and no decimals: 1234 kills
    // worth 56000 points read "1,234 (56,000)".
    const auto mimics = [&run](HeroSizeType size) {
        return Format("{0:n0} ({1:n0})", run.KillCountByMimicSize(size), run.ScoreByMimicSize(size));
    };
    RoundTitleLabel->Text = Format(ConstString.UI_InfiniteResult_RoundTitle, run.Round);
    RoundWaveLabel->Text = Format(ConstString.UI_InfiniteResult_WaveScore, run.CurrentWave());
    // None asks for the score of the round as a whole, while Small, Medium and Large fill the low,
    // normal and gold lines.
    RoundScoreLabel->Text = Format("{0:#,##0}", run.ScoreByMimicSize(HeroSizeType::None));
    RoundLowMimicScoreLabel->Text = mimics(HeroSizeType::Small);
    RoundNormalMimicScoreLabel->Text = mimics(HeroSizeType::Medium);
    RoundGoldMimicScoreLabel->Text = mimics(HeroSizeType::Large);
}

void Result::ShowToday(const InfiniteStatusInfo& status) {
    const InfiniteStanding standing(status);
    TodayRankLabel->Text = standing.RankText(ConstString.UI_InfiniteResult_MyRanking);
    TodayWaveLabel->Text = standing.WaveText(ConstString.UI_InfiniteResult_WaveScore);
    TodayTotalScoreLabel->Text = standing.TotalScoreText();
    // Rounds count from 1 and the labels from 0, so round 1 writes index 0. The score labels set
    // the number of rounds; there must be at least as many title labels, or at() throws.
    for (int round = 1; round <= std::ssize(TodayRoundScoreLabels); ++round) {
        TodayRoundTitleLabels.at(round - 1)->Text =
            Format(ConstString.UI_InfiniteResult_TodayRoundTitle, round);
        TodayRoundScoreLabels[round - 1]->Text = standing.RoundScoreText(round);
    }
}

// The Escape key lands here too, so it is held back by the same check as the button.
void Result::OnClickedReturn() {
    if (IsRoutineCompleted())
        OpenInfiniteWindow();
}

void Result::OnClickedWorldMap() {
    if (IsRoutineCompleted())
        ReturnToWorldMap();
}

void Result::OpenInfiniteWindow() {
    ReturnToWorldMap();
    UiWinInfinite::Create();
}

void Result::OnClosedEvent() { MainViewTargetGroupController::Instance->ShowBottomMenu(); }

} // namespace inn
