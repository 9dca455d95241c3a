#include "facilities/production/windows/RecipeGrid.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/rooms/RecipeSpecs.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/production/ProductionDataManager.h"
#include "facilities/production/ProductionRoom.h"
#include "foundation/text/Format.h"
#include "items/ItemInventoryData.h"
#include "items/icons/ItemIconLabels.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(RecipeGrid, Component, Rows);
BINDABLE(RecipeRow, BaseListItem, Cells, CountLimitLabels);

const ItemGenBaseSpec* ProductOf(const RecipeSpec& recipe) {
    return Specs().ItemGenSpec->FindBaseSpec(recipe.RewardItemIndex);
}

std::string ProductNameOf(const RecipeSpec& recipe) {
    const ItemGenBaseSpec* const product = ProductOf(recipe);
    return product ? Specs().ItemNameLangSpec->FindByName(product->UiNameId) : "";
}

void ShowOwnedProduct(StandardIconHandler& icon, const RecipeSpec& recipe) {
    icon.UpdateFrom(ProductOf(recipe), Player().InventoryData->GetMiscItemTotalCount(recipe.RewardItemIndex),
                    false);
}

// --- The grid

void RecipeGrid::Fill(const ProductionRoom& room) {
    this->room = &room;
    selected = nullptr;
    List<RecipeRow::Data> rows = Empty;
    for (const RecipeSpec* const recipe : room.OpenRecipes()) {
        if (rows.IsEmpty() || rows.Edit().back().Recipes.size() == RecipeRow::CellCount)
            rows.Add({.Grid = this, .Recipes = {}});
        rows.Edit().back().Recipes.push_back(recipe);
    }
    Rows->SetData(rows, true);
    SelectionChanged();
}

void RecipeGrid::Select(const RecipeSpec* recipe) {
    selected = recipe;
    for (const Ref<BaseListItem>& row : Rows->getItemList())
        As<RecipeRow>(*row)->Refresh();
    SelectionChanged();
}

// --- Its rows

void RecipeRow::OnSetItemData(int, ListEntry data) {
    shown = data.As<Data>();
    Refresh();
}

void RecipeRow::Refresh() {
    for (std::size_t cell = 0; cell < CellCount; ++cell) {
        CountLimitLabels.at(cell)->Text = "";
        if (cell < shown.Recipes.size()) {
            ShowCell(cell, *shown.Recipes[cell]);
        } else {
            Cells->Icons()[cell]->ClearAndShowBaseBackgroundImage();
            Cells->Icons()[cell]->HideAllContentsToMakeInvisibleIcon();
        }
    }
}

void RecipeRow::ShowCell(std::size_t cell, const RecipeSpec& recipe) {
    StandardIconHandler& icon = *Cells->Icons()[cell];
    const bool isSelected = shown.Grid->Selected() == &recipe;
    const auto running = shown.Grid->Room().Works().FindWorkBySpecID(recipe.UniqueIndex).size();
    icon.ShowContents();
    ShowOwnedProduct(icon, recipe);
    running > 0 ? icon.ItemStateLabelControl->SetInProgressState()
                : icon.ItemStateLabelControl->ClearStateLabel();
    icon.CheckControl->SetChecked(isSelected);
    icon.SetButtonColor(!isSelected);
    icon.SetClickHandler([grid = shown.Grid, &recipe](StandardIconHandler& tapped, bool isLongPress) {
        if (isLongPress)
            tapped.OpenDetails();
        else
            grid->Select(grid->Selected() == &recipe ? nullptr : &recipe);
    });
    if (recipe.IsForEvent() && recipe.EventCountLimit >= 0)
        CountLimitLabels[cell]->Text =
            Format(running > 0 ? "{0}+{1}/{2}" : "{0}/{2}", ProductionDataManager::CraftedCount(recipe),
                   static_cast<int>(running), recipe.EventCountLimit);
}

} // namespace inn
