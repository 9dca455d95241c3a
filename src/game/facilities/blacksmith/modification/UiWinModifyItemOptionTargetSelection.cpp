#include "facilities/blacksmith/modification/UiWinModifyItemOptionTargetSelection.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/Blacksmith.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/modification/BlacksmithLabor.h"
#include "facilities/blacksmith/modification/ModifyPickers.h"
#include "facilities/blacksmith/modification/UiWinItemModifyOption.h"
#include "facilities/blacksmith/modification/UiWinModifyItemOptionFixControl.h"
#include "heroes/HeroData.h"
#include "items/ItemInventoryData.h"
#include "items/payment/CheckCost.h"
#include "items/payment/UiRequiredMaterialsHolder.h"
#include "ui/animation/ReadyMarkTweener.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/texts/DurationUIProcedure.h"

namespace inn {

BINDABLE(UiWinModifyItemOptionTargetSelection, UiWindow, TitleLabel, ItemOptionControl, EmptyItemInfoGroup,
         EmptyHeroInfoGroup, Materials, SelectHeroButtonSprite, HeroIcons, ProductionPowerLabel,
         DurationLabel, GoldCost, ReadyToWorkMark, OnSelectEquipmentButtonClicked, OnSelectHeroButtonClicked,
         ConditionCheckSuccessHandler);

namespace {
using Window = UiWinModifyItemOptionTargetSelection;
}

Ref<Window> Window::Create(int workbenchIndex, std::function<void()> onBegun) {
    const auto window = Push<Window>("UI2/Window/Blacksmith/Modify/WinModifyItemOptionTargetSelection");
    window->workbenchIndex = workbenchIndex;
    window->onBegun = std::move(onBegun);
    window->TitleLabel->Text = WorkbenchTitle(workbenchIndex);
    window->Materials->Clear();
    window->ItemOptionControl->Changed += Bind(&*window, &Window::ShowTerms);
    window->ShowTerms();
    window->Show();
    return window;
}

// --- Choosing

void Window::OnSelectEquipmentButtonClicked() {
    UiWinModifyItemTargetItemSelection::Create()->OnConfirm += Bind(this, &Window::OnTargetEquipmentSelected);
}

void Window::OnSelectHeroButtonClicked() {
    if (modifySpec)
        UiWinModifyItemTargetHeroSelection::Create(*modifySpec)->OnConfirm +=
            Bind(this, &Window::OnHeroSelected);
}

void Window::OnTargetEquipmentSelected(const ItemPtr& item) {
    modifySpec = &Specs().ItemGenSpec->FindModifySpec(item->ItemRarity(), item->BaseSpec().IsHonor);
    EmptyItemInfoGroup->SetActive(false);
    ItemOptionControl->Owner().SetActive(true);
    ItemOptionControl->Init(item);
    ButtonSpriteProcedure::SetDivideButtonYellow(*SelectHeroButtonSprite);
    Materials->Clear();
    for (const auto& [material, count] : modifySpec->Materials)
        Materials->AddNecessaryMaterial(material, count);
    ShowTerms();
}

void Window::ForgetEquipment() {
    modifySpec = nullptr;
    EmptyItemInfoGroup->SetActive(true);
    ItemOptionControl->Owner().SetActive(false);
    ButtonSpriteProcedure::SetDivideButtonGray(*SelectHeroButtonSprite);
    Materials->Clear();
}

// From a worker's details the player may have put the piece on, or have gone to the blacksmith once more.
void Window::OnOpenEvent(bool isByRefresh) {
    if (!isByRefresh)
        return;
    if (Game().BlacksmithWorkbenchManager->GetWork(workbenchIndex)) {
        onBegun();
        return Hide();
    }
    const ItemPtr& item = ItemOptionControl->Item;
    if (modifySpec &&
        (item->IsModifying() || Player().InventoryData->FindEquipmentItem(item->InstanceID) != item ||
         item->OptionValues != ItemOptionControl->ShownValues))
        ForgetEquipment();
    WorkerList idle = Empty;
    for (const auto& hero : selectedHeros)
        if (hero->ActionType.IsActionType(HeroActionType::DoNothing))
            idle.Add(hero);
    OnHeroSelected(idle);
}

void Window::OnHeroSelected(const WorkerList& heroes) {
    selectedHeros = heroes;
    EmptyHeroInfoGroup->SetActive(heroes.IsEmpty());
    HeroIcons->Owner().SetActive(!heroes.IsEmpty());
    HeroIcons->ShowFirst(heroes.Count());
    for (int place = 0; place < heroes.Count(); ++place)
        HeroIcons->Icons().at(place)->UpdateFrom(heroes[place]);
    ShowTerms();
}

WorkEstimate Window::Estimate() const {
    return modifySpec ? UiWinModifyItemTargetHeroSelection::GetProductionInfo(selectedHeros, *modifySpec)
                      : WorkEstimate();
}

void Window::ShowTerms() {
    const WorkEstimate estimate = Estimate();
    const int fixCost =
        modifySpec ? CommonCalculator::GetOptionFixCost(*modifySpec, ItemOptionControl->FixedCount()) : 0;
    GoldCost->SetAmount(estimate.totalGoldCost + fixCost);
    DurationLabel->Text = DurationUIProcedure::GetDurationLabelWithMasteryColor(
        TimeSpan::FromSeconds(estimate.totalDurationInSec), true, selectedHeros.Count(),
        WorkEstimate::MaxWorkers);
    ProductionPowerLabel->Text = modifySpec ? Format("{0:0.0}", estimate.totalProductionPower) : "0";
    Materials->UpdateIcons(); // another bench may have taken them
    const bool isReady = modifySpec && !selectedHeros.IsEmpty() && !ConditionBase::FindFailing(Owner());
    isReady ? ReadyToWorkMark->Show() : ReadyToWorkMark->Hide();
}

// --- Beginning

void Window::ConditionCheckSuccessHandler() {
    if (!modifySpec)
        UiWinSimpleNotification::CreateA1(ConstString.UI_Blacksmith_SelectTarget);
    else if (selectedHeros.IsEmpty())
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoWorkers);
    else if (Estimate().TakesLongerThan(MaxModificationDays))
        UiWinSimpleNotification::CreateA1(Format(ConstString.UI_WorkingDayLimitFormat, MaxModificationDays));
    else
        ProcessWork();
}

void Window::ProcessWork() {
    const ItemPtr& item = ItemOptionControl->Item;
    item->OptionFixed = ItemOptionControl->OptionFixInfo.Copy();
    Player().BlacksmithLaborManager->AddWork(item, selectedHeros, workbenchIndex,
                                             [onBegun = onBegun, hide = Bind(this, &UiWindow::Hide)] {
                                                 onBegun();
                                                 hide();
                                             });
}

} // namespace inn
