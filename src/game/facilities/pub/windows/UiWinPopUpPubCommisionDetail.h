// Who asks for what in a commission or a main quest, and what it pays.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class StandardIconDefaultHolders;
class UiRequiredMaterialsHolder;
struct MainQuestSpec;
struct PubRequestSpec;

class UiWinPopUpPubCommisionDetail : public UiWindow {
public:
    static Ref<UiWinPopUpPubCommisionDetail> Create(const PubRequestSpec& spec);

    Ref<Label> CommissionName;
    Ref<Label> ClientNameLabel; // of a main quest, its title
    Ref<Label> DescriptionLabel;
    Ref<UiRequiredMaterialsHolder> Materials;
    Ref<Label> ConditionLabel;
    Ref<StandardIconDefaultHolders> Rewards;
    Ref<Label> NoItemLabel;
    Ref<Label> ExpValue, GoldValue;
    // Only the main quest's template has these.
    OptionalRef<PictureWidget> NPCIcon;
    OptionalRef<Label> GemValue, MileageValue;

private:
    void ShowStory(const MainQuestSpec& quest);
    void ShowCondition(const PubRequestSpec& spec);
    void ShowRewards(const PubRequestSpec& spec);
};

} // namespace inn
