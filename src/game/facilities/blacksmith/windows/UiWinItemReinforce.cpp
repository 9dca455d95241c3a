#include "facilities/blacksmith/windows/UiWinItemReinforce.h"

#include "app/account/PlayerData.h"
#include "data/formulas/Blacksmith.h"
#include "data/formulas/Items.h"
#include "data/items/ItemInstance.h"
#include "data/items/ItemValueTexts.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "items/ItemInventoryData.h"
#include "items/ItemTexts.h"
#include "items/payment/CheckCost.h"
#include "items/payment/UiRequiredMaterialsHolder.h"
#include "ui/controls/ValueSelector.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(UiWinItemReinforce, EquipChoiceTab, ItemNameLabel, ReinforceLevelBefore, ReinforceLevelAft,
         MainStatDescLabel, MainStatBefore, MainStatAft, TargetLevel, Materials);

namespace {

std::string MainValueAt(const ItemInstance& item, int level) {
    const float value = CommonCalculator::CalculateItemMainValue(item.BaseSpec(), level, item.InnerGrade,
                                                                 item.MainValueFactor);
    return ItemMainValueTypeExtension::GetValueStringForUI(item.BaseSpec().MainValueType, value);
}

} // namespace

bool UiWinItemReinforce::IsListed(const ItemInstance& item) const {
    return item.ReinforceLevel < MaxItemReinforceLevel && FitsTheQuest(item, BlacksmithWork::Reinforce);
}

void UiWinItemReinforce::SetPreSelectedItem(const ItemPtr& item, std::function<void()> callback) {
    reinforceDoneCallback = std::move(callback);
    if (item)
        Choose(Player().InventoryData->FindEquipmentItemWithHeroInventory(item->InstanceID));
}

void UiWinItemReinforce::FollowRegrades() {
    const auto isReplaced = [](const ItemContext& entry) {
        const ItemPtr& item = entry->TargetData;
        return Player().InventoryData->FindEquipmentItemWithHeroInventory(item->InstanceID) != item;
    };
    if (std::ranges::any_of(Candidates->IconDataList, isReplaced))
        ChooseAnew(Chosen() ? Chosen()->InstanceID : 0);
}

void UiWinItemReinforce::ChooseAnew(std::int64_t itemId) {
    Initialize();
    Choose(Player().InventoryData->FindEquipmentItemWithHeroInventory(itemId));
}

void UiWinItemReinforce::ShowChosen(const ItemPtr& item) {
    const int next = item->ReinforceLevel + 1;
    ItemNameLabel->Text = ItemTexts::Name(*item);
    ReinforceLevelBefore->Text = std::to_string(item->ReinforceLevel);
    MainStatDescLabel->Text = ItemTexts::MainStat(*item).Name;
    MainStatBefore->Text = MainValueAt(*item, item->ReinforceLevel);
    TargetLevel->Init(next, MaxItemReinforceLevel, next,
                      Bind(this, &UiWinItemReinforce::SetNextItemInfoAndCost));
    SetNextItemInfoAndCost(next);
}

void UiWinItemReinforce::SetNextItemInfoAndCost(int level) {
    const ItemInstance& item = *Chosen();
    ReinforceLevelAft->Text = std::to_string(level);
    MainStatAft->Text = MainValueAt(item, level);
    usedMaterials = Empty;
    Price->SetAmount(CommonCalculator::GetItemReinforceRequiredGoldAndMaterials(
        item.ReinforceLevel, level, item.BaseSpec(), usedMaterials,
        QuestItemsOfWork(BlacksmithWork::Reinforce)));
    Materials->UpdateFrom(usedMaterials);
    ShowWhetherReady();
}

void UiWinItemReinforce::OnConfirmed() {
    const int level = TargetLevel->CurrentCount();
    if (level <= Chosen()->ReinforceLevel) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_Blacksmith_InvalidReinforceLevel);
        return;
    }
    ReinforceItem(Chosen(), level, usedMaterials, {.Applied = Bind(this, [this, id = Chosen()->InstanceID] {
                                                       OnServerResponseReached(id);
                                                   })});
}

void UiWinItemReinforce::OnServerResponseReached(std::int64_t itemId) {
    ChooseAnew(itemId);
    if (reinforceDoneCallback)
        reinforceDoneCallback();
}

} // namespace inn
