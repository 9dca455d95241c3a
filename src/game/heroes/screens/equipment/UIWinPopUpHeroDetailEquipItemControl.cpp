#include "heroes/screens/equipment/UIWinPopUpHeroDetailEquipItemControl.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/constants/SharedConstants.h"
#include "data/formulas/Blacksmith.h"
#include "data/formulas/Items.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/windows/ReclassifyWindows.h"
#include "facilities/blacksmith/windows/UiWinBlacksmith.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/icons/UiHeroEquipmentIcon.h"
#include "heroes/screens/equipment/UiEquipmentCompare.h"
#include "heroes/screens/equipment/UiHeroEquipmentInventoryController.h"
#include "items/ItemRules.h"
#include "items/lists/ItemLists.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "net/NetworkAPI.h"
#include "quests/main/ContentLocks.h"
#include "quests/missions/MissionManager.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/IfStill.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/procedures/CommonProcedure.h"

namespace inn {

BINDABLE(UIWinPopUpHeroDetailEquipItemControl, UiWindow, EquipmentCompareUIController, EquipListController,
         ReinforceCurrentItemButton, ReclassifyCurrentItemButton, ReleaseItemButton, ReinforceNewItemButton,
         ReclassifyNewItemButton, EquipItemButton, OnClickEquipItem, OnClickReleaseItem,
         OnReinforceCurrentItemButtonClicked, OnReclassifyCurrentItemButtonClicked,
         OnReinforceNewItemButtonClicked, OnReclassifyNewItemButtonClicked, OnClickedCloseButton);

namespace {

using Window = UIWinPopUpHeroDetailEquipItemControl;

// One slot of one hero, for requests that outlast the window.
struct SlotChange {
    std::shared_ptr<HeroData> Hero;
    int Slot = 0;
    int GoldCost = 0; // of taking off what is there
    std::function<void()> OnDone;

    void Equip(const ItemPtr& item) const {
        if (!AccountProcedure::CanPay(CostType::Gold, GoldCost))
            return CommonProcedure::CreateNotEnoughGoldPopUp();
        List<std::int64_t> ids = Empty;
        for (int slot = 0; slot < Hero->Equipments.Count(); ++slot)
            ids.Add(slot == Slot ? item->InstanceID : 0);
        Game().Network().Item.Equip({.HeroID = Hero->InstanceID, .ItemIDs = ids}, [*this, item] {
            TakeOff();
            HeroProcedure::EquipItem(*Hero, item, Slot);
            Player().MissionManager->AddMissionCount(QuestMissionTypes::EquipCount, 1);
            OnDone();
        });
    }

    void Release() const {
        Game().Network().Item.Unequip({.HeroID = Hero->InstanceID, .EquippedItemIndex = Slot}, [*this] {
            TakeOff();
            OnDone();
        });
    }

    void TakeOff() const {
        AccountProcedure::Pay(CostType::Gold, GoldCost);
        HeroProcedure::UnequipItem(*Hero, Slot);
    }
};

int ReleaseCost(const ItemPtr& worn, const ItemGenBaseSpec* successor) {
    return worn ? CommonCalculator::EquipReleaseGoldCost(&worn->BaseSpec(), successor, worn->ReinforceLevel)
                : 0;
}

} // namespace

Ref<Window> Window::Create(std::shared_ptr<HeroData> heroData,
                           Ref<UiHeroEquipmentIconUpdater> equipmentIconUpdater,
                           Ref<UiHeroEquipmentIconUpdater> runeIconUpdater, int slotIndex) {
    const auto window = Push<Window>("UI2/Window/HeroManagement/WinPopUpHeroDetailEquipItemControl", false);
    window->targetHeroData = std::move(heroData);
    window->equipmentIconUpdater = equipmentIconUpdater;
    window->runeIconUpdater = runeIconUpdater;
    window->Init(slotIndex);
    window->Show();
    return window;
}

void Window::Init(int slotIndex) {
    const ItemSubCategory wanted =
        ItemSlotTypeHelper::ToSubCategory(SharedConstants::HeroEquipmentSlotTypeInfo.at(slotIndex));
    EquipListController->Filter += [wanted](const ItemInstance& item) {
        const ItemGenBaseSpec& spec = item.BaseSpec();
        return item.OwnerHeroInstanceId == 0 && spec.QuestType != ItemQuestType::Quest &&
               spec.ItemSubCategory == wanted;
    };
    heroEquipmentController.Make(*EquipListController, targetHeroData, slotIndex);
    heroEquipmentController->StatusChanged += Bind(this, &Window::SetItemComparisonInfo);
    SetItemComparisonInfo();
}

// --- Showing

void Window::SetItemComparisonInfo() {
    const ItemPtr worn = heroEquipmentController->WornItem(), picked = heroEquipmentController->PickedItem();
    EquipmentCompareUIController->UpdateForm(worn, picked);
    for (const Ref<Object>& button :
         {ReinforceCurrentItemButton, ReclassifyCurrentItemButton, ReleaseItemButton})
        button->SetActive(worn != nullptr);
    for (const Ref<Object>& button : {ReinforceNewItemButton, ReclassifyNewItemButton})
        button->SetActive(picked != nullptr);
    ButtonSpriteProcedure::SetReady(*EquipItemButton, picked != nullptr);
}

void Window::ShowSlots() {
    for (const auto& row : {equipmentIconUpdater, runeIconUpdater})
        if (row)
            row->UpdateFrom(targetHeroData.get());
}

void Window::OnClickEquipmentCompareCloseButton() {
    ShowSlots();
    heroEquipmentController->Refresh();
    SetItemComparisonInfo();
}

// Pieces may have been locked, replaced, taken apart, worn by others, or laid on a workbench.
void Window::Refresh() {
    UiWindow::Refresh();
    ShowSlots();
    heroEquipmentController->RefreshKeepingPick();
    SetItemComparisonInfo();
}

// --- Putting on and taking off

void Window::OnClickEquipItem() {
    const ItemPtr picked = heroEquipmentController->PickedItem();
    if (!picked) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_HeroDetail_EquipmentSelectionNull);
        return;
    }
    const SlotChange change{targetHeroData, heroEquipmentController->SelectedSlot,
                            ReleaseCost(heroEquipmentController->WornItem(), &picked->BaseSpec()),
                            Bind(this, &Window::OnClickEquipmentCompareCloseButton)};
    if (change.GoldCost < 1)
        return change.Equip(picked);
    UiWinSimpleConfirm::CreateB1(Format(ConstString.UI_OverwriteEquipmentWarningMsg, change.GoldCost),
                                 [change, picked] { change.Equip(picked); });
}

// The question stays open below the gold shop, which leads on to this slot again.
void Window::OnClickReleaseItem() {
    const int slot = heroEquipmentController->SelectedSlot;
    if (!heroEquipmentController->WornItem())
        return;
    const auto cost = [hero = targetHeroData, slot] { return ReleaseCost(hero->Equipments[slot], nullptr); };
    const SlotChange change{targetHeroData, slot, cost(),
                            Bind(this, &Window::OnClickEquipmentCompareCloseButton)};
    if (change.GoldCost < 1)
        return change.Release();
    UiWinSimpleConfirmUseGold::Create(
        change.GoldCost, ConstString.UI_ReleaseEquipmentMsg,
        IfStill(cost, [change] { change.Release(); }, Bind(this, &Window::OnClickReleaseItem)));
}

// --- The ways to the blacksmith

void Window::OnReinforceCurrentItemButtonClicked() { Reinforce(heroEquipmentController->WornItem()); }
void Window::OnReclassifyCurrentItemButtonClicked() { Reclassify(heroEquipmentController->WornItem()); }
void Window::OnReinforceNewItemButtonClicked() { Reinforce(heroEquipmentController->PickedItem()); }
void Window::OnReclassifyNewItemButtonClicked() { Reclassify(heroEquipmentController->PickedItem()); }

void Window::Reinforce(const ItemPtr& item) {
    if (!item || ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::Blacksmith, true))
        return;
    if (item->ReinforceLevel >= MaxItemReinforceLevel) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_HeroDetailControl_Reinforce_MaxLevel);
        return;
    }
    UiWinBlacksmith::CreateReinforceWinWith(item, {});
}

void Window::Reclassify(const ItemPtr& item) {
    if (!item ||
        ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::BlackSmith_Evo_Mod, true))
        return;
    UiWinPopUpSelectCatalyst::Create(item, {});
}

} // namespace inn
