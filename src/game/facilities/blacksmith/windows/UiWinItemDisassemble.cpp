#include "facilities/blacksmith/windows/UiWinItemDisassemble.h"

#include "data/formulas/Blacksmith.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "items/ItemRequests.h"
#include "items/windows/GradePicker.h"
#include "items/windows/ItemDetailWindows.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/dialogs/WinHighGradeIncludedNotification.h"

namespace inn {

BINDABLE(UiWinItemDisassemble, Component, Candidates, FilterController, ConfirmButton,
         OnConfirmButtonClicked);

namespace {

bool IsCandidate(const ItemInstance& item) {
    return item.OwnerHeroInstanceId == 0 && (item.BaseSpec().QuestType != ItemQuestType::Quest ||
                                             QuestItemsOfWork(BlacksmithWork::Disassemble));
}

bool IsValuable(const ItemPtr& item) {
    return item->ItemRarity() > Rarity::Grade3 || item->ReinforceLevel > 0;
}

} // namespace

void UiWinItemDisassemble::Initialize() {
    CloseTab();
    Candidates->Filter += &IsCandidate;
    Candidates->Clicked += Bind(this, &UiWinItemDisassemble::OnInventoryItemClicked);
    Candidates->SetAutoStatusLabel();
    Candidates->SetAutoBlindIcon();
    Candidates->CreateListContents(nullptr, false, false, true);
    FilterController->Reset(Bind(this, &UiWinItemDisassemble::PickByGrade));
}

void UiWinItemDisassemble::CloseTab() {
    targetItems.clear();
    ButtonSpriteProcedure::SetReadyToDestroy(*ConfirmButton, false);
    Candidates->Filter.Clear();
    Candidates->CleanClickedEvent();
    Candidates->Clear();
}

// --- Picking

void UiWinItemDisassemble::OnInventoryItemClicked(const ItemContext& entry, bool isLongPress) {
    if (isLongPress)
        UiWinPopUpEquipDetail::Create(entry->TargetData)->OnLockStateChanged +=
            Bind(this, &UiWinItemDisassemble::OnLockStateChanged);
    else if (IsSpare(*entry->TargetData))
        SetPicked(*entry, !entry->IsChecked);
}

void UiWinItemDisassemble::OnLockStateChanged(const ItemPtr& item) {
    Candidates->RefreshLockState(item);
    if (const ItemContext entry = Candidates->FindContext(item); entry && item->IsLocked)
        SetPicked(*entry, false);
}

void UiWinItemDisassemble::PickByGrade() {
    for (const ItemContext& entry : Candidates->IconDataList)
        if (IsSpare(*entry->TargetData))
            SetPicked(*entry, FilterController->Matches(*entry->TargetData));
}

void UiWinItemDisassemble::SetPicked(InventoryIconContext<ItemPtr>& entry, bool isPicked) {
    if (entry.IsChecked == isPicked)
        return;
    entry.SetChosen(isPicked);
    if (isPicked)
        targetItems.push_back(entry.TargetData);
    else
        std::erase(targetItems, entry.TargetData);
    ButtonSpriteProcedure::SetReadyToDestroy(*ConfirmButton, !targetItems.empty());
}

// --- Taking apart

void UiWinItemDisassemble::OnConfirmButtonClicked() {
    // Its details may have been closed before the server had confirmed its lock.
    for (const ItemPtr& item : ItemList(targetItems))
        if (item->IsLocked)
            OnLockStateChanged(item);

    if (targetItems.empty())
        UiWinSimpleNotification::CreateA1(ConstString.UI_Blacksmith_SelectTarget);
    else if (std::ranges::none_of(targetItems, IsValuable))
        StartDisassemble();
    else
        WinHighGradeIncludedNotification::Create(ConstString.UI_SellItem_HighGradeEquipmentIncluded,
                                                 ConstString.UI_DisassembleConfirmMessage,
                                                 Bind(this, &UiWinItemDisassemble::StartDisassemble), {});
}

void UiWinItemDisassemble::StartDisassemble() {
    DisassembleItems(targetItems, {.Shown = Bind(this, &UiWinItemDisassemble::Initialize)});
}

} // namespace inn
