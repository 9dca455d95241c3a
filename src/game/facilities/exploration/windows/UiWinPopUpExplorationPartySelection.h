// Chooses up to five idle heroes for an expedition, and shows their power and their wages.
#pragma once

#include "engine/ui/Label.h"
#include "facilities/labor/TimedWork.h"
#include "ui/windows/UiWindow.h"

#include <functional>

namespace inn {

class CheckCost;
class HeroPicker;
class ReadyMarkTweener;
struct ExplorationSpec;

class UiWinPopUpExplorationPartySelection : public UiWindow {
public:
    // All zero without members.
    struct ProductionInfo {
        double totalProductionPower = 0;
        TimeSpan totalDuration;
        double totalDurationInHour = 0;
        int totalGoldCost = 0;

        std::string DurationLabel() const;
    };
    static ProductionInfo GetProductionInfo(const WorkerList& members, const ExplorationSpec& spec);

    // It edits the caller's list. The callback gets that, or the party from before where it is cancelled.
    using Callback = std::function<void(const WorkerList&)>;
    static Ref<UiWinPopUpExplorationPartySelection> Create(Callback callback, const ExplorationSpec& spec,
                                                           WorkerList heroes);

    Ref<HeroPicker> Picker;
    Ref<Label> TimeLabel, MasteryLabel, ProductionPowerRequirementLabel, NoCandidatesLabel;
    Ref<inn::CheckCost> CheckCost;
    Ref<ReadyMarkTweener> ReadyToWorkMark;

    void OnConfirmButtonClicked();
    void OnCancelButtonClicked();
    void OnOpenEvent(bool isByRefresh) override;

private:
    void UpdatePartyPower();

    const ExplorationSpec* targetSpec = nullptr;
    WorkerList originalHeroList;
    Callback callback;
};

} // namespace inn
