#include "facilities/production/windows/ProductionWindow.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/rooms/RecipeSpecs.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/production/ProductionRoom.h"
#include "facilities/production/windows/ProductionPopUps.h"
#include "facilities/production/windows/RecipeGrid.h"
#include "foundation/text/Format.h"
#include "items/ItemTexts.h"
#include "items/payment/CheckCost.h"
#include "items/payment/UiRequiredMaterialsHolder.h"
#include "quests/main/MainQuestDialogProcedure.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/RoomWindows.h"
#include "world/levels/LevelDataManager.h"

#include <algorithm>

namespace inn {

BINDABLE(ProductionWindow, UiWindow, MainTitleLabel, StatusLabel, LayTabController, AvailableList,
         NotificationGroup, InfoGroup, ItemHolder, EventNameLabel, ItemNameLabel, UseLabel,
         ProductionPowerLabel, NecessaryGold, NecessaryMaterials, StartButton, WorkingList,
         NoWorkingListLabel, OnStartButtonClicked, OnMoreInfoButtonClicked);
BINDABLE(ProductionWorkRow, WorkRow);

Ref<ProductionWindow> UiWinRestaurant::Create() {
    return ProductionWindow::Create(ProductionRoom::Restaurant);
}
Ref<ProductionWindow> UiWinAlchemyRoom::Create() { return ProductionWindow::Create(ProductionRoom::Alchemy); }

Ref<ProductionWindow> ProductionWindow::Create(const ProductionRoom& room) {
    const auto window = Push<ProductionWindow>(room.WindowTemplate);
    window->room = &room;
    window->Init();
    MainQuestDialogProcedure::ShowDialog(room.VisitDialog);
    window->Show();
    return window;
}

void ProductionWindow::Init() {
    MainTitleLabel->Text = FloorTitle(*Player().LevelManager->FindLevel(room->Labor.Floor));
    AvailableList->SelectionChanged += Bind(this, &ProductionWindow::ShowSelection);
    ItemHolder->Icon().SetClickHandler(Bind(this, [this](StandardIconHandler& icon, bool isLongPress) {
        isLongPress ? icon.OpenDetails() : AvailableList->Select(nullptr);
    }));
    LayTabController->Initialize(2, Available);
    LayTabController->SetTabButtonClickHandler(Bind(this, [this](LayerTab&) { RefreshTab(); }));
    badges.FollowFinishedWork(*LayTabController, room->MenuItem, {Working});
    if (room == &ProductionRoom::Alchemy)
        badges.FollowMainQuest(*LayTabController, room->Deed, {{"Available", Available}});
    RefreshTab();
}

// What is chosen stays so: perhaps the player has only read about it.
void ProductionWindow::Refresh() {
    UiWindow::Refresh();
    const RecipeSpec* const chosen = AvailableList->Selected();
    RefreshTab();
    AvailableList->Select(chosen);
}

void ProductionWindow::RefreshTab() {
    const int count = room->Works().CurrentCount(), limit = room->CurrentCapacity().ConcurrentWorkLimit;
    StatusLabel->Text = Format("{0}/{1}", count, limit);
    LayTabController->SelectedTabIndex() == Available ? AvailableList->Fill(*room) : ShowWorks();
}

void ProductionWindow::MoveToWorkingList() {
    LayTabController->SetSelected(Working);
    RefreshTab();
}

void ProductionWindow::OnMoreInfoButtonClicked() {
    UiWinMoreInfo::Create(*Player().LevelManager->FindLevel(room->Labor.Floor));
}

// --- The recipes

void ProductionWindow::ShowSelection() {
    const RecipeSpec* const recipe = AvailableList->Selected();
    NotificationGroup->SetActive(!recipe);
    InfoGroup->SetActive(recipe != nullptr);
    ButtonSpriteProcedure::SetReady(*StartButton->Owner().Get<Sprite>(), recipe != nullptr);
    StartButton->SetEnabled(!recipe || room->Works().CanCraftMoreItem(*recipe));
    if (!recipe)
        return;
    ItemHolder->Icon().UpdateFrom(ProductOf(*recipe), true);
    EventNameLabel->Text =
        recipe->IsForEvent() ? Specs().ItemNameLangSpec->FindByName(recipe->EventName) : "";
    ItemNameLabel->Text = ProductNameOf(*recipe);
    UseLabel->Text = ItemTexts::Use(*ProductOf(*recipe)).value_or("");
    ProductionPowerLabel->Text = Format("{0:n0}", recipe->RequiredProductionPower);
    NecessaryGold->SetAmount(recipe->BaseCost);
    room->ShowMaterials(*NecessaryMaterials, *recipe, 1);
}

void ProductionWindow::OnStartButtonClicked() {
    if (const RecipeSpec* const recipe = AvailableList->Selected())
        ProductionWorkerWindow::Create(*room, *recipe);
    else
        UiWinSimpleNotification::CreateA1(ConstString.*room->NoSelectionText);
}

// --- The works

void ProductionWindow::ShowWorks() {
    List<ProductionWorkRow::Data> rows = Empty;
    for (const RecipeSpec* const recipe : room->Recipes())
        for (const auto& work : room->Works().FindWorkBySpecID(recipe->UniqueIndex))
            rows.Add({this, work});
    std::ranges::stable_sort(rows.Edit(), {}, [](const auto& row) { return row.Labor->FinishTime; });
    WorkingList->SetData(rows, true);
    NoWorkingListLabel->SetActive(rows.IsEmpty());
}

namespace {

// The row may be gone by the time that its question is answered.
void Complete(const ProductionWorkRow::Data& work) {
    work.Window->Room().Works().CompleteWork(work.Labor,
                                             Bind(work.Window.Get(), &ProductionWindow::RefreshTab));
}

void Cancel(const ProductionWorkRow::Data& work) {
    work.Window->Room().Works().CancelWork(work.Labor,
                                           Bind(work.Window.Get(), &ProductionWindow::RefreshTab));
}

} // namespace

void ProductionWorkRow::OnSetItemData(int, ListEntry data) {
    shown = data.As<Data>();
    const ProductionLabor& work = *shown.Labor;
    const ProductionRoom& room = shown.Window->Room();
    TargetItemHolder->Icon().UpdateFrom(ProductOf(*work.Spec), work.Count, false);
    if (&room == &ProductionRoom::Restaurant)
        TargetItemHolder->Icon().SetClickHandlerType(StandardIconClickHandler::NoClick);
    TargetItemName->Text = ProductNameOf(*work.Spec);
    ShowWork(work, work.Workers, ConstString.*room.DoneText);
}

void ProductionWorkRow::OnCompleteButtonClicked() { Complete(shown); }

void ProductionWorkRow::OnInstantCompleteButtonClicked() {
    ConfirmInstantCompletion(*shown.Labor, [work = shown](int) { Complete(work); });
}

void ProductionWorkRow::OnCancelButtonClicked() {
    if (shown.Labor->isUseQuestItem)
        UiWinSimpleNotification::CreateA1(ConstString.UI_QuestCookCannotBeCanceled);
    else
        ConfirmCancellation(
            *shown.Labor, ConstString.*shown.Window->Room().CancelQuestion, [work = shown] { Cancel(work); },
            [work = shown](int) { Complete(work); });
}

} // namespace inn
