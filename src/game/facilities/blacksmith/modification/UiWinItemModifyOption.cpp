#include "facilities/blacksmith/modification/UiWinItemModifyOption.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "facilities/blacksmith/modification/BlacksmithLabor.h"
#include "facilities/blacksmith/modification/UiWinModifyItemOptionTargetSelection.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/AdvenceListContent.h"
#include "world/levels/LevelData.h"

namespace inn {

BINDABLE(UiWinItemModifyOption, Component, ListContent);
BINDABLE(ItemModifyListItem, WorkRow);

std::string WorkbenchTitle(int workbenchIndex) {
    return Format("{0} {1}",
                  Format(ConstString.UI_Blacksmith_ItemModify_ModifyTableTitle, BlacksmithFloor()->Level),
                  workbenchIndex + 1);
}

void UiWinItemModifyOption::UpdateList() {
    List<ItemModifyListItem::Data> rows = Empty;
    for (int bench = 0; bench < Game().BlacksmithWorkbenchManager->WorkBenchMaxCount; ++bench)
        rows.Add({bench, Bind(this, &UiWinItemModifyOption::Init)});
    ListContent->SetData(rows, true);
}

void UiWinItemModifyOption::ClearList() { ListContent->SetData({}, true); }

// --- One bench

void ItemModifyListItem::OnSetItemData(int, ListEntry data) {
    bench = data.As<Data>();
    currWork = Game().BlacksmithWorkbenchManager->GetWork(bench.WorkbenchIndex);
    TargetItemName->Text = WorkbenchTitle(bench.WorkbenchIndex);
    if (currWork) {
        TargetItemHolder->Icon().UpdateFrom(currWork->TargetItem);
        ShowWork(*currWork, currWork->Workers, ConstString.UI_CompletedItemModify);
    } else {
        TargetItemHolder->Icon().ClearAndShowBaseBackgroundImage();
        TargetItemHolder->Icon().SetBaseIcon("ui_img_itemslot_weapon");
        ShowIdle();
    }
}

void ItemModifyListItem::OnStartButtonClicked() {
    UiWinModifyItemOptionTargetSelection::Create(bench.WorkbenchIndex, bench.Changed);
}

std::function<void(int)> ItemModifyListItem::Completion() const {
    return [work = currWork, changed = bench.Changed](int gems) {
        Player().BlacksmithLaborManager->CompleteWork(work, gems, changed);
    };
}

void ItemModifyListItem::OnInstantCompleteButtonClicked() {
    ConfirmInstantCompletion(*currWork, Completion());
}

void ItemModifyListItem::OnCancelButtonClicked() {
    const auto cancel = [work = currWork, changed = bench.Changed] {
        Player().BlacksmithLaborManager->CancelWork(work, changed);
    };
    ConfirmCancellation(*currWork, ConstString.UI_Blacksmith_ItemModify_CancelConfirm, cancel, Completion());
}

} // namespace inn
