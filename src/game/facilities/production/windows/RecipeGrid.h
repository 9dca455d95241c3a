// A room's open recipes, five in a row, of which the player picks one: UI2/Production/RecipeGrid. Each shows
// its product with how many the player has, whether it is being made, and how far its event's limit is used.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Label.h"
#include "ui/lists/BaseListItem.h"

#include <vector>

namespace inn {

class AdvenceListContent;
class StandardIconDefaultHolders;
class StandardIconHandler;
struct ItemGenBaseSpec;
struct ProductionRoom;
struct RecipeSpec;

const ItemGenBaseSpec* ProductOf(const RecipeSpec& recipe);
std::string ProductNameOf(const RecipeSpec& recipe);
void ShowOwnedProduct(StandardIconHandler& icon, const RecipeSpec& recipe);

class RecipeGrid : public Component {
public:
    Ref<AdvenceListContent> Rows;
    Event<> SelectionChanged;

    void Fill(const ProductionRoom& room); // from the top, with none selected
    const ProductionRoom& Room() const { return *room; }
    const RecipeSpec* Selected() const { return selected; }
    void Select(const RecipeSpec* recipe); // or none

private:
    const ProductionRoom* room = nullptr;
    const RecipeSpec* selected = nullptr;
};

class RecipeRow : public BaseListItem {
public:
    static constexpr std::size_t CellCount = 5;
    struct Data {
        Ref<RecipeGrid> Grid;
        std::vector<const RecipeSpec*> Recipes;
    };

    Ref<StandardIconDefaultHolders> Cells;
    std::vector<Ref<Label>> CountLimitLabels;

    void OnSetItemData(int index, ListEntry data) override;
    void Refresh();

private:
    void ShowCell(std::size_t cell, const RecipeSpec& recipe);

    Data shown;
};

} // namespace inn
