// The blacksmith's tab on which a piece of equipment, worn or not, gains one level of reinforcement or many.
#pragma once

#include "items/lists/ChoiceTab.h"

namespace inn {

class UiRequiredMaterialsHolder;
class ValueSelector;

class UiWinItemReinforce : public EquipChoiceTab {
public:
    Ref<Label> ItemNameLabel;
    Ref<Label> ReinforceLevelBefore, ReinforceLevelAft;
    Ref<Label> MainStatDescLabel, MainStatBefore, MainStatAft;
    Ref<ValueSelector> TargetLevel;
    Ref<UiRequiredMaterialsHolder> Materials;

    // The callback hears of every reinforcement on this tab from now on.
    void SetPreSelectedItem(const ItemPtr& item, std::function<void()> callback);
    void FollowRegrades(); // each of which replaces an ItemInstance

private:
    bool IsListed(const ItemInstance& item) const override;
    void ShowChosen(const ItemPtr& item) override;
    void SetNextItemInfoAndCost(int level);
    void OnConfirmed() override;
    void ChooseAnew(std::int64_t itemId); // in a new list
    void OnServerResponseReached(std::int64_t itemId);

    Map<int, int> usedMaterials; // up to the target level
    std::function<void()> reinforceDoneCallback;
};

} // namespace inn
