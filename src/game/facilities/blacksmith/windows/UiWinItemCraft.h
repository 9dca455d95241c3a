// The blacksmith's tab on which a recipe becomes a piece of equipment.
#pragma once

#include "engine/ui/PictureWidget.h"
#include "items/lists/ChoiceTab.h"

namespace inn {

class UiRequiredMaterialsHolder;
struct ItemCraftSpec;
struct ItemDropSetSpec;

// The shape of what a recipe yields, and who can wear that: "All", too, where that differs from result to
// result.
class UiWinItemCraftSilhouetteIconControl : public Component {
public:
    Ref<PictureWidget> MainItemIconTexture;
    std::vector<Ref<Sprite>> ClassIcons; // two
    Ref<Label> ClassAllLabel;

    void Init(const ItemCraftSpec& spec, const ItemDropSetSpec& results);
};

class UiWinItemCraft : public MiscChoiceTab {
public:
    Ref<Label> MainStatDescLabel, MainStatMinMax;
    Ref<Sprite> RaritySprite;
    Ref<UiRequiredMaterialsHolder> Materials;
    Ref<UiWinItemCraftSilhouetteIconControl> TargetItemSilhouetteControl;

    // The callback hears of everything that is crafted on this tab from now on.
    void SetPreSelectedItem(const ItemPtr& recipe, std::function<void()> callback);

private:
    bool IsListed(const ItemInstance& item) const override;
    void ShowChosen(const ItemPtr& recipe) override;
    void OnConfirmed() override;
    void ChooseAnotherOf(int recipeIndex);

    std::function<void()> craftDoneCallback;
};

} // namespace inn
