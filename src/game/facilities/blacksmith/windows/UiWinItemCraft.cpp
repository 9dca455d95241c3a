#include "facilities/blacksmith/windows/UiWinItemCraft.h"

#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/formulas/Blacksmith.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/items/ItemValueTexts.h"
#include "data/texts/ConstString.h"
#include "data/texts/StatNameLangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "heroes/icons/HeroClassIconImageNameProcedure.h"
#include "items/ItemRules.h"
#include "items/ItemSpriteNames.h"
#include "items/payment/CheckCost.h"
#include "items/payment/UiRequiredMaterialsHolder.h"

namespace inn {

BINDABLE(UiWinItemCraftSilhouetteIconControl, Component, MainItemIconTexture, ClassIcons, ClassAllLabel);
BINDABLE(UiWinItemCraft, MiscChoiceTab, MainStatDescLabel, MainStatMinMax, RaritySprite, Materials,
         TargetItemSilhouetteControl);

static std::vector<ClassType> WearersOf(int itemIndex) {
    const ItemGenBaseSpec& item = *Specs().ItemGenSpec->FindBaseSpec(itemIndex);
    return {item.UseClass2, item.UseClass1};
}

void UiWinItemCraftSilhouetteIconControl::Init(const ItemCraftSpec& spec, const ItemDropSetSpec& results) {
    std::vector<ClassType> wearers = WearersOf(results.ItemIdList.at(0));
    const bool isForAll =
        std::ranges::count(wearers, ClassType::All) > 0 ||
        std::ranges::any_of(results.ItemIdList, [&](int item) { return WearersOf(item) != wearers; });
    std::erase(wearers, ClassType::Invalid);
    for (std::size_t slot = 0; slot < ClassIcons.size(); ++slot) {
        const bool isUsed = !isForAll && slot < wearers.size();
        ClassIcons[slot]->Owner().SetActive(isUsed);
        if (isUsed)
            ClassIcons[slot]->Name = HeroClassIconImageNameProcedure::GetClassSpriteName(wearers[slot]);
    }
    ClassAllLabel->Owner().SetActive(isForAll);
    MainItemIconTexture->Picture = LoadIcon(spec.TargetSilhouetteIconName);
}

bool UiWinItemCraft::IsListed(const ItemInstance& item) const {
    return Specs().ItemGenSpec->FindCraftSpec(item.BaseItemIndex) &&
           FitsTheQuest(item, BlacksmithWork::Craft);
}

void UiWinItemCraft::SetPreSelectedItem(const ItemPtr& recipe, std::function<void()> callback) {
    craftDoneCallback = std::move(callback);
    Choose(recipe);
}

void UiWinItemCraft::ShowChosen(const ItemPtr& recipe) {
    const ItemCraftSpec& spec = *Specs().ItemGenSpec->FindCraftSpec(recipe->BaseItemIndex);
    const ItemDropSetSpec& results = *Specs().ItemDropSetManager->FindById(spec.DropSetID);
    const ItemMainValueType type = Specs().ItemGenSpec->FindBaseSpec(results.ItemIdList.at(0))->MainValueType;
    const auto [least, most] = CraftTargetItemMinMaxValueProcedure::GetMinMaxValueOfItemsInDropSet(results);

    MainStatDescLabel->Text = ItemMainValueTypeExtension::GetValueNameStringForUI(type);
    MainStatMinMax->Text =
        Format(ConstString.UI_RangeFormat, ItemMainValueTypeExtension::GetValueStringForUI(type, least),
               ItemMainValueTypeExtension::GetValueStringForUI(type, most));
    TargetItemSilhouetteControl->Init(spec, results);
    RaritySprite->Name = RarityIconNameProcedure::RaritySpriteName(recipe->ItemRarity());
    Price->SetAmount(spec.GoldCost);
    Materials->UpdateFrom(CommonCalculator::GetCraftMaterials(spec, QuestItemsOfWork(BlacksmithWork::Craft)));
}

void UiWinItemCraft::OnConfirmed() {
    const int recipeIndex = Chosen()->BaseItemIndex;
    CraftItem(Chosen(), {.Applied = craftDoneCallback,
                         .Shown = Bind(this, [this, recipeIndex] { ChooseAnotherOf(recipeIndex); })});
}

void UiWinItemCraft::ChooseAnotherOf(int recipeIndex) {
    Initialize();
    for (const ItemContext& context : Candidates->IconDataList)
        if (context->TargetData->BaseItemIndex == recipeIndex && Choose(context->TargetData))
            return;
}

} // namespace inn
