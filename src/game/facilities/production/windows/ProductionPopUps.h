// The windows above that of the restaurant or the alchemy room: who makes what how often, another recipe for
// them, and what has come of it.
#pragma once

#include "engine/ui/Button.h"
#include "facilities/labor/windows/WorkerSelectionWindow.h"
#include "items/Items.h"

#include <functional>

namespace inn {

class RecipeGrid;
class StandardIconDefaultHolder;
class StandardIconDefaultHolders;
class ValueSelector;
struct ProductionLabor;
struct ProductionRoom;

class ProductionWorkerWindow : public WorkerSelectionWindow {
public:
    static Ref<ProductionWorkerWindow> Create(const ProductionRoom& room, const RecipeSpec& recipe,
                                              WorkerList partyMembers = Empty, int count = 1);

    Ref<StandardIconDefaultHolder> TargetItemHolder;
    Ref<ValueSelector> CountSelector;
    Ref<Label> CountLabel;
    Ref<Button> ConfirmButton;

    void Refresh() override;

private:
    int MostAtOnce() const; // a subscription allows more, as long as it runs
    void SetRecipe(const RecipeSpec& recipe, int count);
    void AskForOtherRecipe();
    WorkTerms Terms() const override;
    std::string Obstacle() const override;
    void ProcessWork() override;
    void ShowOwnStatus() override;

    const ProductionRoom* room = nullptr;
    const RecipeSpec* spec = nullptr;
};

// It never closes itself: the callback does, which gets null for a cancel.
class RecipeSelectorWindow : public UiWindow {
public:
    using Callback = std::function<void(RecipeSelectorWindow& window, const RecipeSpec* recipe)>;
    static Ref<RecipeSelectorWindow> Create(const ProductionRoom& room, Callback callback);

    Ref<RecipeGrid> Recipes;
    Ref<Button> OkButton;

    void OnOkButtonClicked();
    void OnCancelButtonClicked() { callback(*this, nullptr); }

private:
    Callback callback;
};

// Offers the same again, with the same heroes.
class ProductionResultWindow : public UiWindow {
public:
    static Ref<ProductionResultWindow> Create(const ProductionRoom& room, const ProductionLabor& work,
                                              const ItemPtr& item);

    Ref<StandardIconDefaultHolder> ResultItemIcon;
    Ref<Label> ItemNameLabel, MasteryTitleLabel, MasteryLabel;
    Ref<StandardIconDefaultHolders> WorkerHolders;

    void OnRetryButtonClicked();

private:
    void ShowProduct();
    void ShowWorkers();

    const ProductionRoom* room = nullptr;
    const RecipeSpec* spec = nullptr;
    WorkerList workers; // a copy: the labor party shortens the work's list
    int count = 0;
};

} // namespace inn
