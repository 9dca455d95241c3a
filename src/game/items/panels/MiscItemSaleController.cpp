#include "items/panels/MiscItemSaleController.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/Gemstone.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "items/lists/ItemLists.h"
#include "items/windows/SaleWindows.h"
#include "quests/main/ContentLocks.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/levels/LevelDataManager.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinSelectPackageButton, Component, CheckSprite, OnClicked);

MiscItemSaleController::MiscItemSaleController(InventoryControllerConsumable& miscListController,
                                               Ref<UiWinSelectPackageButton> packageSelectionButton)
    : miscListController(miscListController), packageSelectionButton(packageSelectionButton) {
    miscListController.Clicked += Bind(this, &MiscItemSaleController::OnIconClicked);
    miscListController.DecreaseSellCountClicked +=
        Bind(this, &MiscItemSaleController::DecreaseSellCountClicked);
}

void MiscItemSaleController::Begin() {
    IsRunning = true;
    filterToken = miscListController->Filter += &Filter;
    StatusChanged();
    RebuildList();
    miscListController->ListContents->SetMargin(ListMargin);
}

void MiscItemSaleController::Clear() {
    IsRunning = false;
    miscListController->Filter.Remove(filterToken);
    DropPicks();
    StatusChanged();
    RebuildList();
}

void MiscItemSaleController::RebuildList() {
    miscListController->Clear();
    miscListController->SetRepeatWhileHeld(IsRunning);
    miscListController->CreateListContents(true, false, true);
}

// --- Picking

void MiscItemSaleController::OnIconClicked(const ItemContext& iconContext, bool) { Step(iconContext, 1); }

void MiscItemSaleController::DecreaseSellCountClicked(const ItemContext& iconContext, bool) {
    Step(iconContext, -1);
}

void MiscItemSaleController::Step(const ItemContext& context, int direction) {
    if (!IsRunning || !context || !context->TargetData)
        return;
    const int held = context->TargetData->StackCount();
    const int step = packageSelectionButton && packageSelectionButton->IsChecked() ? held : 1;
    const int count = std::clamp(context->SellCount + direction * step, 0, held);
    if (count == context->SellCount)
        return;
    SetCount(context, count);
    StatusChanged();
}

int MiscItemSaleController::GetTotalSelectedCount() const {
    int total = 0;
    for (const ItemContext& context : selectedIconList)
        total += context->SellCount;
    return total;
}

ItemCounts MiscItemSaleController::PickedCounts() const {
    ItemCounts counts = Empty;
    for (const ItemContext& context : selectedIconList)
        counts[context->TargetData->BaseItemIndex] += context->SellCount;
    return counts;
}

// --- What is not for sale yet

static bool HasKind(const ItemCounts& items, ItemSubCategory first, ItemSubCategory last) {
    return std::ranges::any_of(items, [=](const ItemCounts::value_type& entry) {
        const ItemGenBaseSpec* const spec = Specs().ItemGenSpec->FindBaseSpec(entry.first);
        return spec && spec->ItemSubCategory >= first && spec->ItemSubCategory <= last;
    });
}

static bool HasKind(const ItemCounts& items, ItemSubCategory kind) { return HasKind(items, kind, kind); }

static bool RefuseIf(bool isRefused, std::string_view reason) {
    if (isRefused)
        UiWinSimpleNotification::CreateA1(reason);
    return isRefused;
}

bool MiscItemSaleController::CheckItemsContainsCannotSell(const ItemCounts& items) {
    return CheckItemsContainsCake(items) || CheckItemsContainsPotion(items) ||
           CheckItemsContainsEvolutionStone(items);
}

bool MiscItemSaleController::CheckItemsContainsCake(const ItemCounts& items) {
    return RefuseIf(HasKind(items, ItemSubCategory::Food) &&
                        !Player().LevelManager->FindLevel(LevelType::Restaurant),
                    ConstString.UI_CannotSellCakeBeforeBuildRestaurant);
}

bool MiscItemSaleController::CheckItemsContainsPotion(const ItemCounts& items) {
    const bool hasPotion = HasKind(items, ItemSubCategory::CombatConsumable) ||
                           HasKind(items, ItemSubCategory::ExplorationConsumable);
    return RefuseIf(hasPotion && !Player().LevelManager->FindLevel(LevelType::Shop),
                    ConstString.UI_CannotSellPotionBeforeBuildAlchemyRoom);
}

bool MiscItemSaleController::CheckItemsContainsEvolutionStone(const ItemCounts& items) {
    return RefuseIf(
        HasKind(items, ItemSubCategory::DealerEvolutionStone, ItemSubCategory::SupporterEvolutionStone) &&
            ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::DailyDungeon, true),
        ConstString.UI_CannotSellEvolutionStoneBeforeOpenWeeklyDungeon);
}

// --- Selling and transforming

void MiscItemSaleController::CheckItemsAndSaleItem(Action successCallback) {
    const ItemCounts counts = PickedCounts();
    if (!CheckItemsContainsCannotSell(counts))
        UiWinPopUpItemSale::CreateForMisc(counts, Bind(this, [=, this] { SaleItem(successCallback); }));
}

void MiscItemSaleController::SaleItem(Action successCallback) {
    if (!RefuseIf(selectedIconList.empty(), ConstString.UI_Shop_SelectItemText))
        SellMiscItems(PickedCounts(), {.Done = Finish(std::move(successCallback))});
}

void MiscItemSaleController::CheckItemsAndGemstoneTransform(Action successCallback) {
    const ItemCounts counts = PickedCounts();
    if (RefuseIf(counts.Contains(GemstoneItemIndex), ConstString.UI_GemstoneTransformContainsGemstones) ||
        CheckItemsContainsCannotSell(counts))
        return;
    UiWinPopUpGemstoneTransform::Create(counts, GetTotalSelectedCount(),
                                        Bind(this, [=, this] { GemstoneTransform(successCallback); }));
}

void MiscItemSaleController::GemstoneTransform(Action successCallback) {
    if (RefuseIf(selectedIconList.empty(), ConstString.UI_Shop_SelectGemstoneTransform))
        return;
    TransformIntoGemstones(PickedCounts(), [finish = Finish(std::move(successCallback))](int gemstones) {
        UiWinSimpleNotification::CreateA1(Format(ConstString.UI_GemstoneTransformResultFormat, gemstones),
                                          finish);
    });
}

} // namespace inn
