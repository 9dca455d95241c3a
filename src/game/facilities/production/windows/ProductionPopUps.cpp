#include "facilities/production/windows/ProductionPopUps.h"

#include "app/account/AccountProcedure.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/SpecManagers.h"
#include "data/items/ItemInstance.h"
#include "data/rooms/RecipeSpecs.h"
#include "data/texts/ConstString.h"
#include "data/texts/StatNameLangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/production/ProductionRoom.h"
#include "facilities/production/windows/ProductionWindow.h"
#include "facilities/production/windows/RecipeGrid.h"
#include "foundation/text/Format.h"
#include "ui/controls/ValueSelector.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/windows/UiWindowStack.h"

#include <algorithm>

namespace inn {

BINDABLE(ProductionWorkerWindow, WorkerSelectionWindow, TargetItemHolder, CountSelector, CountLabel,
         ConfirmButton);
BINDABLE(RecipeSelectorWindow, UiWindow, Recipes, OkButton, OnOkButtonClicked, OnCancelButtonClicked);
BINDABLE(ProductionResultWindow, UiWindow, ResultItemIcon, ItemNameLabel, MasteryTitleLabel, MasteryLabel,
         WorkerHolders, OnRetryButtonClicked);

// --- The workers

Ref<ProductionWorkerWindow> ProductionWorkerWindow::Create(const ProductionRoom& room,
                                                           const RecipeSpec& recipe, WorkerList partyMembers,
                                                           int count) {
    const auto window = Push<ProductionWorkerWindow>(room.WorkerTemplate);
    window->room = &room;
    window->TargetItemHolder->Icon().SetClickHandler([window](StandardIconHandler& icon, bool isLongPress) {
        isLongPress ? icon.OpenDetails() : window->AskForOtherRecipe();
    });
    window->SetRecipe(recipe, count);
    window->BeginSelection(room.Mastery, std::move(partyMembers));
    window->Show();
    return window;
}

int ProductionWorkerWindow::MostAtOnce() const {
    return spec->IsForEvent() ? 1 : AccountProcedure::GetMaxSerializedWorkCount();
}

void ProductionWorkerWindow::SetRecipe(const RecipeSpec& recipe, int count) {
    spec = &recipe;
    ShowOwnedProduct(TargetItemHolder->Icon(), recipe);
    CountSelector->Init(1, MostAtOnce(), count, Bind(this, [this](int) { UpdateCurrentStatus(); }));
}

void ProductionWorkerWindow::Refresh() {
    CountSelector->Refresh(1, MostAtOnce(), CountSelector->CurrentCount());
    WorkerSelectionWindow::Refresh();
}

void ProductionWorkerWindow::AskForOtherRecipe() {
    RecipeSelectorWindow::Create(*room,
                                 Bind(this, [this](RecipeSelectorWindow& selector, const RecipeSpec* recipe) {
                                     selector.Hide();
                                     if (!recipe)
                                         return;
                                     SetRecipe(*recipe, CountSelector->CurrentCount());
                                     UpdateCurrentStatus();
                                 }));
}

WorkTerms ProductionWorkerWindow::Terms() const {
    return WorkTerms::Of(*spec, CountSelector->CurrentCount(), room->CurrentCapacity().CostReduction);
}

void ProductionWorkerWindow::ShowOwnStatus() {
    CountLabel->Text = Format(ConstString.UI_Worker_Count, CountSelector->CurrentCount());
    room->ShowMaterials(*NecessaryMaterials, *spec, CountSelector->CurrentCount());
    ConfirmButton->SetEnabled(room->Works().CanCraftMoreItem(*spec));
}

std::string ProductionWorkerWindow::Obstacle() const {
    if (room->Works().CurrentCount() >= room->CurrentCapacity().ConcurrentWorkLimit)
        return ConstString.UI_MaxConcurrentWorksReached;
    if (!room->Works().CanCraftMoreItem(*spec))
        return ConstString.UI_EventItemCraftMaxReached;
    if (CountSelector->CurrentCount() > MostAtOnce())
        return Format(ConstString.UI_SubscriptionEndedAtWork, MostAtOnce());
    if (Estimate().TakesLongerThan(WorkEstimate::RecipeDayLimit))
        return Format(ConstString.UI_WorkingDayLimitFormat, WorkEstimate::RecipeDayLimit);
    return {};
}

void ProductionWorkerWindow::ProcessWork() {
    room->Works().AddWork(*spec, SelectedHeroes(), CountSelector->CurrentCount(), Bind(this, [this] {
        const Ref<ProductionWindow> below = WindowStack->FindWindow<ProductionWindow>();
        Hide();
        if (below)
            below->MoveToWorkingList();
    }));
}

// --- Another recipe

Ref<RecipeSelectorWindow> RecipeSelectorWindow::Create(const ProductionRoom& room, Callback callback) {
    const auto window = Push<RecipeSelectorWindow>(room.SelectorTemplate);
    window->callback = std::move(callback);
    window->Recipes->SelectionChanged +=
        [window] { window->OkButton->SetEnabled(window->Recipes->Selected() != nullptr); };
    window->Recipes->Fill(room);
    window->Show();
    return window;
}

void RecipeSelectorWindow::OnOkButtonClicked() {
    if (Recipes->Selected())
        callback(*this, Recipes->Selected());
}

// --- The result

Ref<ProductionResultWindow> ProductionResultWindow::Create(const ProductionRoom& room,
                                                           const ProductionLabor& work, const ItemPtr& item) {
    const auto window = Push<ProductionResultWindow>(room.ResultTemplate);
    GlobalEffectSoundManager::PlayResultPopUpSound();
    window->room = &room;
    window->spec = work.Spec;
    window->workers = work.Workers.Copy();
    window->count = item->StackCount();
    window->ShowProduct();
    window->ShowWorkers();
    window->Show();
    return window;
}

void ProductionResultWindow::ShowProduct() {
    ResultItemIcon->Icon().UpdateFrom(ProductOf(*spec), true);
    ResultItemIcon->Icon().SetClickHandlerType(StandardIconClickHandler::NoClick);
    ItemNameLabel->Text = Format(ConstString.UI_CookCompleteRewardItem, ProductNameOf(*spec), count);
}

void ProductionResultWindow::ShowWorkers() {
    MasteryTitleLabel->Text = Specs().StatNameSpec->FindByType(ParamOfMastery(room->Mastery));
    MasteryLabel->Text = Format("{0:0.0}", WorkerProcedure::ProductionPower(workers, room->Mastery));
    ShowWorkersIn(*WorkerHolders, workers);
}

void ProductionResultWindow::OnRetryButtonClicked() {
    Hide();
    if (std::ranges::count(room->OpenRecipes(), spec) > 0)
        ProductionWorkerWindow::Create(*room, *spec, workers, count);
}

} // namespace inn
