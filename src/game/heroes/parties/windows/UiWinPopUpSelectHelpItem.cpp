#include "heroes/parties/windows/UiWinPopUpSelectHelpItem.h"

#include "data/SpecManagers.h"
#include "data/items/ItemInstance.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "heroes/parties/windows/FormationTexts.h"
#include "items/windows/ItemDetailWindows.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiWinPopUpSelectHelpItem, UiWindow, EmptyGroup, DescGroup, PotionIcon, PotionName, PotionDesc,
         ConfirmButton, ConsumableController, OnConfirmButtonClicked);

Ref<UiWinPopUpSelectHelpItem>
UiWinPopUpSelectHelpItem::Create(Callback onSelected, ItemSubCategory subCategory, const ItemPtr& item) {
    const auto window = Push<UiWinPopUpSelectHelpItem>("UI2/Dungeon/WinPopUpSelectHelpItem");
    window->onSelectedCallback = std::move(onSelected);
    window->Init(subCategory, item);
    window->Show();
    return window;
}

void UiWinPopUpSelectHelpItem::Init(ItemSubCategory subCategory, const ItemPtr& item) {
    PotionIcon->Icon().SetClickHandler(nullptr);
    Describe(item);
    ConsumableController->Filter +=
        [subCategory](const ItemInstance& owned) { return owned.BaseSpec().ItemSubCategory == subCategory; };
    ConsumableController->CreateListContents(false, false, true);
    ConsumableController->Clicked += Bind(this, &UiWinPopUpSelectHelpItem::OnIconClicked);

    for (const ItemContext& entry : ConsumableController->IconDataList)
        if (item && entry->TargetData->BaseItemIndex == item->BaseItemIndex)
            return Choose(entry);
}

void UiWinPopUpSelectHelpItem::OnIconClicked(const ItemContext& entry, bool isLongPress) {
    if (isLongPress)
        UiWinPopUpConsumableDetail::Create(entry->TargetData);
    else
        Choose(entry == selectedItemCtx ? nullptr : entry);
}

void UiWinPopUpSelectHelpItem::Choose(ItemContext entry) {
    if (selectedItemCtx)
        selectedItemCtx->SetChosen(false);
    selectedItemCtx = std::move(entry);
    if (selectedItemCtx)
        selectedItemCtx->SetChosen(true);
    Describe(selectedItemCtx ? selectedItemCtx->TargetData : nullptr);
}

void UiWinPopUpSelectHelpItem::Describe(const ItemPtr& item) {
    EmptyGroup->SetActive(!item);
    DescGroup->SetActive(item != nullptr);
    ButtonSpriteProcedure::SetReady(*ConfirmButton, item != nullptr);
    if (!item)
        return PotionIcon->Icon().ClearAndShowBaseBackgroundImage();
    PotionIcon->Icon().UpdateFrom(item, true);
    PotionName->Text = Specs().ItemNameLangSpec->FindByName(item->BaseSpec().UiNameId);
    PotionDesc->Text = HelpItemStringMaker::HelpItemDescription(&item->BaseSpec());
}

void UiWinPopUpSelectHelpItem::OnConfirmButtonClicked() {
    const ItemGenBaseSpec* const chosen =
        selectedItemCtx ? &selectedItemCtx->TargetData->BaseSpec() : nullptr;
    if (onSelectedCallback)
        onSelectedCallback(chosen);
    Hide();
}

} // namespace inn
