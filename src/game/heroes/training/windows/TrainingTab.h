// Timed training as the player sees it: a row for each scarecrow, and the choice of who trains at one.
#pragma once

#include "facilities/labor/windows/WorkRow.h"
#include "items/lists/ChoiceTab.h"
#include "ui/lists/AdvenceListContent.h"
#include "wire/Heroes.h"

#include <optional>

namespace inn {

// Closes the top window once the hero trains.
void StartTrainingAndClose(const HeroData& hero, int scareCrowIndex);

class UiWinTrainingRoomTrainingTab : public Component {
public:
    Ref<AdvenceListContent> TrainingList;

    void Initialize();
    void Refresh();
    void ClearList() { TrainingList->SetData(List<int>(Empty), true); }
};

// Its element is the index of its scarecrow.
class UiHeroTrainingListItem : public WorkRow {
public:
    Ref<Label> TrainingDesc;

    void Init();

    void OnSetItemData(int index, ListEntry data) override;
    void OnStartButtonClicked() override;
    void OnInstantCompleteButtonClicked() override;
    void OnCancelButtonClicked() override;
    void OnCompleteButtonClicked() override { Complete(0); }
    void OnUpdate() override;

private:
    void Complete(int gemCost);

    int scareCrowIndex = 0;
    std::optional<HeroTrainingInfo> trainingInfo;
};

class UiWinPopUpSelectTrainee : public HeroChoiceWindow {
public:
    // A hero that is given is chosen at once.
    static Ref<UiWinPopUpSelectTrainee> Create(int scareCrowIndex,
                                               const std::shared_ptr<HeroData>& targetHero);
    static bool FilterHeroes(const HeroData& hero); // it has levels left to gain

    Ref<Label> TitleLabel, TrainingDesc, DurationLabel;

    void OnOpenEvent(bool isByRefresh) override;

private:
    bool IsListed(const HeroData& hero) const override { return FilterHeroes(hero); }
    void ShowDetails(const Entry& hero) override;
    void ShowChosen(const Entry&) override { ShowPrice(); }
    void ShowNothingChosen() override { ShowPrice(); }
    const Text& NothingChosenNotice() const override;
    void OnConfirmed() override { StartTrainingAndClose(*Chosen(), scareCrowIndex); }
    void ShowPrice();

    int scareCrowIndex = 0;
};

} // namespace inn
