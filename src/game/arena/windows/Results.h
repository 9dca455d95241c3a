// What a fight has brought: the verdict, score and rank, the neighbours on the ladder, and what each hero of
// both sides has dealt. From here the same party may fight again.
#pragma once

#include "arena/ArenaOutcome.h"
#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class StandardIconDefaultHolder;

struct LadderFight {
    ArenaBattleResultInfo Result;
    ArenaStatusInfo Status;        // after it
    ArenaPlayerInfo Player, Enemy; // before it
    ArenaRivals Rivals;
};

// One hero's line.
class UiArenaBattleAnalysis : public Component {
public:
    Ref<StandardIconDefaultHolder> Icon;
    Ref<Label> CharacterName, ResultValueLabel;
    Ref<ProgressBar> ResultProgress;

    void UpdateForm(const ArenaBattleAnalysisInfo& info, int maxResultValue);
    void SetBedSetBedroomBuffPresentationEnabled(bool isEnabled);
};

// UI2/Window/Arena/Result has what the two share.
class LadderResultWindow : public UiWindow {
public:
    using Lines = std::vector<Ref<UiArenaBattleAnalysis>>;

    Ref<Widget> WinSprite, LoseSprite;
    Ref<Label> WinStreakLabel, ScoreDeltaLabel, RankValueLabel;
    Ref<Label> PrevRankUserNameLabel, PrevRankScore, NextRankUserNameLabel, NextRankScore;
    Ref<Label> MyUserNameLabel, EnemyUserNameLabel, MyPartyPowerLabel, EnemyPartyPowerLabel;
    Lines MyAnalysis, EnemyAnalysis;
    Ref<Object> Pause; // lies over all for a moment, since a finger may still be busy with the fight

    void OnOpenEvent(bool isByRefresh) override;

    virtual void OnClickFindNextPlayer() = 0;
    virtual void OnClickGoToArena() = 0;
    void OnClickGoToInn();

protected:
    void Initialize(const LadderFight& fight);

    ArenaStatusInfo currentStatus;
    ArenaPlayerInfo playerInfo; // with the rank and the score of now

private:
    void ShowVerdict(const ArenaBattleResultInfo& battleResult);
    void ShowDamages(const ArenaBattleResultInfo& battleResult);
};

class UiWinPopupArenaResult : public LadderResultWindow {
public:
    static Ref<LadderResultWindow> Create(const LadderFight& fight);

    void OnClickFindNextPlayer() override;
    void OnClickGoToArena() override;
};

class UiWinPopupHonorArenaResult : public LadderResultWindow {
public:
    static Ref<LadderResultWindow> Create(const LadderFight& fight);

    void OnClickFindNextPlayer() override;
    void OnClickGoToArena() override;
};

} // namespace inn
