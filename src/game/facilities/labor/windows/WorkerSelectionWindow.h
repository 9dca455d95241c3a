// The base of the windows in which workers are chosen: their power, the time and gold that follow from it,
// the materials, and the list of heroes. Its template, UI2/Work/WorkerSelection, leaves `Subject` empty
// for what is worked on.
//
// The confirm button checks gold and materials, and that somebody works who will ever be done.
#pragma once

#include "data/formulas/WorkEstimate.h"
#include "engine/ui/Label.h"
#include "facilities/labor/TimedWork.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class CheckCost;
class HeroPicker;
class ReadyMarkTweener;
class UiRequiredMaterialsHolder;

class WorkerSelectionWindow : public UiWindow {
public:
    Ref<HeroPicker> Picker;
    Ref<Label> MasteryTitleLabel, MasteryLabel, DurationLabel;
    Ref<CheckCost> NecessaryGold, NecessaryGoldOnButton;
    Ref<UiRequiredMaterialsHolder> NecessaryMaterials;
    Ref<ReadyMarkTweener> ReadyToWorkMark;

    const WorkerList& SelectedHeroes() const;
    WorkEstimate Estimate() const;
    void UpdateCurrentStatus(); // after each change of the choice

    void ConditionCheckSuccessHandler();
    // Heroes, gold and materials may have gone elsewhere while other windows were open.
    void Refresh() override;

protected:
    // The list stays shared with the caller.
    void BeginSelection(HeroMasteryType work, WorkerList alreadyChosen = Empty);

    virtual WorkTerms Terms() const = 0;
    // Why the room takes no such work now; empty where it does.
    virtual std::string Obstacle() const { return {}; }
    virtual void ProcessWork() = 0;
    // What a window shows of the choice beside the base, such as the materials.
    virtual void ShowOwnStatus() {}
    // Grey until somebody works, and gold and materials are there.
    virtual bool IsReady() const;

private:
    HeroMasteryType mastery{};
};

// The value by which the heroes for such a work are sorted.
ParamType ParamOfMastery(HeroMasteryType mastery);

} // namespace inn
