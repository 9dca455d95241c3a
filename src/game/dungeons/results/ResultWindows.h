// The result window of each mode, with its ways out. Only the advent's can be left while it counts.
#pragma once

#include "dungeons/results/UiWinPopUpResultBase.h"
#include "wire/Dungeons.h"

namespace inn {

class CheckCost;
class UiWinPopUpScenarioDungeonResultGuerrillaResultContorl;
struct AdventDungeonStageSpec;
struct ScenarioDungeonStageSpec;

// The campaign's result. Besides the shared counting it holds a found guerrilla dungeon until the
// gains are complete, and it can press its own retry button while an automatic retry plays.
class UiWinPopUpScenarioDungeonResult : public UiWinPopUpResultBase {
public:
    static Ref<UiWinPopUpScenarioDungeonResult> Create(const ScenarioDungeonReturnPermitInfo& info,
                                                       std::shared_ptr<StageData> targetStage,
                                                       bool isFakeResultForTutorial);

    Ref<Object> ExitButton; // a tutorial points at it

    void OnClickedReturn(); // to the list of stages
    void OnClickedWorldMap();
    // Enters the same stage again without a new choice of the party, if DungeonEntry allows it.
    void OnClickedRetry();
    // Leads to the choice of the party, not straight into the stage.
    void OnClickedNext();

    void OnOpenEvent(bool isByRefresh) override;
    void OnUpdate() override; // an automatic retry goes on from here

private:
    // Reads targetStage, so it may be called only after InitBase.
    const ScenarioDungeonStageSpec& Cleared() const;
    void OpenSelectedStageHeroSelectionWin(const ScenarioDungeonStageSpec& stage);
    void OnAllGained() override;
    // Goes through the button's handler, so Escape is held back during the counting as well.
    void OnEscapeKeyPressed() override { OnClickedReturn(); }

    Ref<CheckCost> RetryStminaCost;
    Ref<UiWinPopUpScenarioDungeonResultGuerrillaResultContorl> GuerrillaResultControl;
    // Kept as a member because the record given to Create is not at hand when the counting ends.
    Text guerrillaDungeonFound;
};

// The daily result offers no retry and no next stage; returning opens the daily list of stages.
class UiWinPopUpDailyDungeonResult : public UiWinPopUpResultBase {
public:
    static Ref<UiWinPopUpDailyDungeonResult> Create(const WeeklyDungeonReturnPermitInfo& info,
                                                    std::shared_ptr<StageData> targetStage);
    void OnClickedReturn();
    void OnClickedWorldMap();

private:
    void OnEscapeKeyPressed() override { OnClickedReturn(); }
};

// Its one way out leads to the guerrilla list while stages are open there, and otherwise to the
// map.
class UiWinPopUpGuerrillaDungeonResult : public UiWinPopUpResultBase {
public:
    static Ref<UiWinPopUpGuerrillaDungeonResult> Create(const GuerrillaDungeonReturnPermitInfo& info,
                                                        std::shared_ptr<StageData> targetStage);
    void OnClickedReturn();

private:
    void OnEscapeKeyPressed() override { OnClickedReturn(); }
};

// The advent's result. Unlike the campaign's, its retry leads back to the choice of the party and
// does not enter the stage at once.
class UiWinPopUpAdventDungeonResult : public UiWinPopUpResultBase {
public:
    static Ref<UiWinPopUpAdventDungeonResult> Create(const AdventDungeonReturnPermitInfo& info,
                                                     std::shared_ptr<StageData> targetStage);
    void OnClickedReturn();
    void OnClickedRetry();
    void OnClickedNext();

private:
    const AdventDungeonStageSpec& Cleared() const;
    void OpenAdventDungeonStageSelection(const AdventDungeonStageSpec& stage);
    void OpenSelectedStageHeroSelectionWin(const AdventDungeonStageSpec& stage);
    Routine ShowResult() override;

    Ref<UiPointEarningAnimator> AdventPoint;
    // Used for the animation alone; this class books no points.
    int adventPoints = 0;
};

} // namespace inn
