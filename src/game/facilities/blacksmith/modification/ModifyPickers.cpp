#include "facilities/blacksmith/modification/ModifyPickers.h"

#include "data/formulas/Blacksmith.h"
#include "data/items/ItemInstance.h"
#include "data/items/ItemWorkSpecs.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "items/ItemTexts.h"
#include "items/payment/CheckCost.h"
#include "items/windows/EquipmentBlocks.h"
#include "world/levels/LevelData.h"

namespace inn {

BINDABLE(UiWinModifyItemTargetItemSelection, EquipChoiceWindow, TitleLabel, SelectedItemInfo);
BINDABLE(UiWinModifyItemTargetHeroSelection, WorkerSelectionWindow, RequiredProductionPowerLabel,
         ProcessWork);

// --- The piece

Ref<UiWinModifyItemTargetItemSelection> UiWinModifyItemTargetItemSelection::Create() {
    const auto window = Push<UiWinModifyItemTargetItemSelection>(
        "UI2/Window/Blacksmith/Modify/WinModifyItemOptionTargetItemSelection");
    window->Initialize();
    window->Show();
    return window;
}

bool UiWinModifyItemTargetItemSelection::IsListed(const ItemInstance& item) const {
    return item.BaseSpec().QuestType != ItemQuestType::Quest && item.OwnerHeroInstanceId == 0 &&
           item.HasOption();
}

void UiWinModifyItemTargetItemSelection::ShowChosen(const ItemPtr& item) {
    TitleLabel->Text = ItemTexts::Name(*item);
    SelectedItemInfo->UpdateFrom(item);
}

void UiWinModifyItemTargetItemSelection::ShowNothingChosen() { TitleLabel->Text = ConstString.Equipment; }

void UiWinModifyItemTargetItemSelection::OnConfirmed() {
    OnConfirm(Chosen());
    Hide();
}

// --- The workers

Ref<UiWinModifyItemTargetHeroSelection>
UiWinModifyItemTargetHeroSelection::Create(const ItemGenModifySpec& spec) {
    const auto window = Push<UiWinModifyItemTargetHeroSelection>(
        "UI2/Window/Blacksmith/Modify/WinModifyItemOptionTargetHeroSelection");
    window->modifySpec = &spec;
    window->RequiredProductionPowerLabel->Text = Format("{0:n0}", spec.RequiredProductionPower);
    window->BeginSelection(HeroMasteryType::Blacksmith);
    window->Show();
    return window;
}

WorkEstimate UiWinModifyItemTargetHeroSelection::GetProductionInfo(const WorkerList& members,
                                                                   const ItemGenModifySpec& spec) {
    return WorkEstimate::Of(CommonCalculator::GetModificationTerms(spec, BlacksmithFloor()->Level),
                            WorkerProcedure::ProductionPower(members, HeroMasteryType::Blacksmith),
                            members.Count());
}

WorkTerms UiWinModifyItemTargetHeroSelection::Terms() const {
    return CommonCalculator::GetModificationTerms(*modifySpec, BlacksmithFloor()->Level);
}

void UiWinModifyItemTargetHeroSelection::ProcessWork() {
    OnConfirm(SelectedHeroes());
    Hide();
}

} // namespace inn
