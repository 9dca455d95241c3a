// The windows before and after a hero's play at a machine. However they close, the machines' rows are built
// anew.
#pragma once

#include "facilities/guests/GuestChoiceWindow.h"

namespace inn {

// Lists the heroes who are at no machine, and says whom this one would like today.
class UiWinPopUpSelectGameMachineUser : public GuestChoiceWindow {
public:
    static Ref<UiWinPopUpSelectGameMachineUser> Create(int gameMachineIndex);

    Ref<Label> RecommendConditionLabel, RewardLabel;

    void Init(); // again when a new day begins
    void OnClosedEvent() override;

private:
    bool IsListed(const HeroData& hero) const override;
    void OnConfirmed() override;

    int gameMachineIndex = 0;
};

// The medals of a play, and the offer to seat the same hero again.
class UiWinPopUpGameMachineResult : public UiWindow {
public:
    static Ref<UiWinPopUpGameMachineResult> Create(int basicRewadMedal, int recommendConditionRewardMedal,
                                                   int index);

    Ref<Label> BasicRewadMedalLabel, RecommendConditionRewardMedalLabel;

    void Withdraw(); // the medals did not come; a notice above it stays
    void OnRetryButtonClicked();
    void OnClosedEvent() override;

private:
    int gameMachineIndex = 0;
};

struct GameMachineRecommendConditionLabel {
    // The label stays as it is for a condition that has no words.
    static void RecommendConditionLabelSet(int gameMachineIndex, Label& label);
};

} // namespace inn
