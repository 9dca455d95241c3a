// The player's heroes, equipment and other items, a tab for each. A tap on an entry opens that tab's panel;
// the two tabs of items also have a mode in which taps pick what is to be sold.
#pragma once

#include "app/Owned.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/windows/RoomWindows.h"
#include "ui/windows/UiWindow.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

#include <memory>

namespace inn {

class EquipmentInfoPanel;
class EquipmentItemSaleController;
class GradePicker;
class HeroData;
class HeroInfoPanel;
class InventoryControllerConsumable;
class InventoryControllerEquip;
class InventoryControllerHero;
class LayerTabController;
class MiscInfoPanel;
class MiscItemSaleController;
class QuestNotiIconControl;
class UiWinSelectPackageButton;

class UiWinHeroManagement : public UiWindow {
public:
    enum Tab { HeroTab, EquipTab, MiscTab, TabCount };

    static inline HeroSortingType SavedHeroSortingType = HeroSortingType::Grade; // for the next opening

    // With a hero it opens that hero's details instead, and gives no window.
    static Ref<UiWinHeroManagement> Create(std::shared_ptr<HeroData> heroData);

    Ref<LayerTabController> BottomTabController;
    Ref<InventoryControllerHero> HeroListController;
    Ref<InventoryControllerEquip> EquipListController;
    Ref<InventoryControllerConsumable> ConsumableListController;
    Ref<HeroInfoPanel> HeroInfoPanelWithoutRelic;
    Ref<EquipmentInfoPanel> EquipInfoPanel;
    Ref<inn::MiscInfoPanel> MiscInfoPanel;
    Ref<QuestNotiIconControl> MainQuestNotiIconForReturnButton;

    // --- For the two sale modes
    Ref<Object> SalesEquipItemObject, SalesMiscItemObject;
    Ref<Label> SalesEquipGoldValueTextLabel, SalesMiscGoldValueTextLabel, GemstoneResultCountLabel;
    Ref<GradePicker> EquipmentSaleFilterController;
    Ref<UiWinSelectPackageButton> SelectMiscItemPackageButton;
    Ref<Sprite> EquipSellButton, MiscSellButton;
    std::vector<Ref<Object>> EquipButtons, MiscButtons; // sort, sale and extend: hidden during a sale

    void Init();
    void OnTabChanged(int selectedTab);

    void OnClickSaleButton();
    void OnClickConfirmSaleButton();
    void OnClickCancelSaleButton();
    void OnClickGemstoneTransformButton();
    void OnMainQuestCleared();
    void OnMoreInfoButtonClicked();
    void OnHeroReturnButtonClicked();
    void OnButtonClicked_Close() { OnButtonClicked_Base_Close(); }

    void OnOpenEvent(bool isByRefresh) override;
    void OnClosingEvent() override;

    // --- Not used by the game yet
    void OpenTabByIneventoryType(InventoryType type);

private:
    struct ItemTab;
    ItemTab ItemTabAt(int tab) const;
    int SelectedTab() const;

    void InitHeroTab();
    void InitItemTabs();
    void InitQuestMarks();
    void MarkNewEquipment();
    void RefreshHeroTab();
    void RefreshEquipTab();
    void ShowSaleMode(int tab, bool isSelling);
    void ShowSellButton(int tab); // grey while nothing is picked
    void CancelSale(int tab);

    Owned<EquipmentItemSaleController> equipmentItemSaleController;
    Owned<MiscItemSaleController> miscItemSaleController;
    TabBadges badges;
};

} // namespace inn
