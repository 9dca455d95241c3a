#include "facilities/blacksmith/windows/ReclassifyWindows.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "items/ItemInventoryData.h"
#include "items/ItemTexts.h"
#include "items/windows/ItemDisplays.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiWinItemReclassify, EquipChoiceTab, ResultIcon, ItemNameLabel);
BINDABLE(UiWinPopUpSelectCatalyst, MiscChoiceWindow, TargetItemIcon, CatalystNameLabel,
         CatalystPerformanceDescriptions);

namespace {

ItemPtr WithoutQuality(const ItemInstance& item) {
    const ItemPtr copy = ItemInstance::Unpack(item.Pack());
    copy->InnerGrade = ItemInnerGrade::Invalid;
    return copy;
}

ItemInnerGrade QualityOfRow(std::size_t row) {
    return static_cast<ItemInnerGrade>(static_cast<int>(ItemInnerGrade::Grade6) - static_cast<int>(row));
}

} // namespace

// --- The piece

bool UiWinItemReclassify::IsListed(const ItemInstance& item) const {
    return item.BaseSpec().QuestType != ItemQuestType::Quest;
}

void UiWinItemReclassify::ShowChosen(const ItemPtr& item) {
    ItemNameLabel->Text = ItemTexts::Name(*item);
    ResultIcon->Icon().UpdateFrom(WithoutQuality(*item));
    ResultIcon->Icon().SetClickHandler(nullptr);
}

void UiWinItemReclassify::OnConfirmed() {
    UiWinPopUpSelectCatalyst::Create(Chosen(), Bind(this, &UiWinItemReclassify::Refresh));
}

// --- The catalyst

Ref<UiWinPopUpSelectCatalyst> UiWinPopUpSelectCatalyst::Create(const ItemPtr& item,
                                                               std::function<void()> callback) {
    if (item->IsModifying()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_Reclassify_NotAvailableByModifying);
        return {};
    }
    const auto window =
        Push<UiWinPopUpSelectCatalyst>("UI2/Window/Blacksmith/Reclassify/WinPopUpSelectCatalyst");
    window->itemId = item->InstanceID;
    window->callback = std::move(callback);
    window->TargetItemIcon->Icon().UpdateFrom(WithoutQuality(*item));
    window->TargetItemIcon->Icon().SetClickHandler(nullptr);
    window->Initialize();
    window->Show();
    return window;
}

bool UiWinPopUpSelectCatalyst::IsListed(const ItemInstance& item) const {
    return item.BaseSpec().ItemSubCategory == ItemSubCategory::Catalyst;
}

void UiWinPopUpSelectCatalyst::ShowChosen(const ItemPtr& catalyst) {
    CatalystNameLabel->Text = Specs().ItemNameLangSpec->FindByName(catalyst->BaseSpec().UiNameId);
    for (std::size_t row = 0; row < CatalystPerformanceDescriptions.size(); ++row)
        CatalystPerformanceDescriptions[row]->SetDescription(QualityOfRow(row), catalyst->ItemRarity());
}

void UiWinPopUpSelectCatalyst::ShowNothingChosen() {
    for (std::size_t row = 0; row < CatalystPerformanceDescriptions.size(); ++row)
        CatalystPerformanceDescriptions[row]->Clear(QualityOfRow(row));
}

const Text& UiWinPopUpSelectCatalyst::NothingChosenNotice() const {
    return ConstString.UI_Blacksmith_SelectCatalystDescription;
}

void UiWinPopUpSelectCatalyst::OnConfirmed() {
    if (const ItemPtr item = Player().InventoryData->FindEquipmentItemWithHeroInventory(itemId))
        ReclassifyItem(item, Chosen()->BaseItemIndex,
                       {.Shown = Bind(this, &UiWinPopUpSelectCatalyst::CatalystDone)});
}

void UiWinPopUpSelectCatalyst::CatalystDone() {
    Initialize();
    if (callback)
        callback();
}

} // namespace inn
