// How far a climb has come, what it has scored, and where that leaves the player today. The stage is gone by
// the time it opens.
#pragma once

#include "dungeons/results/UiWinPopUpResultBase.h"

namespace inn {

struct InfiniteDungeonReturnPermitInfo;
struct InfiniteStatusInfo;

class UiWinPopupInfiniteDungeonResult : public UiWinPopUpResultBase {
public:
    static Ref<UiWinPopupInfiniteDungeonResult> Create(const InfiniteDungeonReturnPermitInfo& info);

    Ref<Label> RoundTitleLabel, RoundWaveLabel, RoundScoreLabel;
    Ref<Label> RoundLowMimicScoreLabel, RoundNormalMimicScoreLabel, RoundGoldMimicScoreLabel;
    Ref<Label> TodayRankLabel, TodayWaveLabel, TodayTotalScoreLabel;
    std::vector<Ref<Label>> TodayRoundTitleLabels, TodayRoundScoreLabels;

    void OnClickedReturn(); // to the mode's main window
    void OnClickedWorldMap();
    void OpenInfiniteWindow();
    void OnClosedEvent() override;

private:
    void ShowRound();
    void ShowToday(const InfiniteStatusInfo& status);
    void OnEscapeKeyPressed() override { OnClickedReturn(); }
};

} // namespace inn
