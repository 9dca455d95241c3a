#include "heroes/screens/UiWinHeroManagement.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/ItemInstance.h"
#include "data/rooms/MercenaryBrokerSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/broker/windows/UiWinMercenaryTrade.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "heroes/screens/HeroInfoPanel.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "items/ItemInventoryData.h"
#include "items/lists/InventoryControllerHero.h"
#include "items/lists/ItemLists.h"
#include "items/panels/EquipmentInfoPanel.h"
#include "items/panels/EquipmentItemSaleController.h"
#include "items/panels/MiscInfoPanel.h"
#include "items/panels/MiscItemSaleController.h"
#include "items/windows/GradePicker.h"
#include "quests/main/MainQuestNotifyIcons.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/controls/LayerTabController.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHandler.h"
#include "ui/menu/MainMenu.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

BINDABLE(UiWinHeroManagement, UiWindow, BottomTabController, HeroListController, EquipListController,
         ConsumableListController, HeroInfoPanelWithoutRelic, EquipInfoPanel, MiscInfoPanel,
         MainQuestNotiIconForReturnButton, SalesEquipItemObject, SalesMiscItemObject,
         SalesEquipGoldValueTextLabel, SalesMiscGoldValueTextLabel, GemstoneResultCountLabel,
         EquipmentSaleFilterController, SelectMiscItemPackageButton, EquipSellButton, MiscSellButton,
         EquipButtons, MiscButtons, OnClickSaleButton, OnClickConfirmSaleButton, OnClickCancelSaleButton,
         OnClickGemstoneTransformButton, OnMoreInfoButtonClicked, OnHeroReturnButtonClicked,
         OnButtonClicked_Close);

// What the two tabs of items have alike.
struct UiWinHeroManagement::ItemTab {
    ItemInfoPanel& InfoPanel;
    ItemSaleController& Sale;
    Object& SaleArea;
    Sprite& SellButton;
    const std::vector<Ref<Object>>& Buttons;
};

auto UiWinHeroManagement::ItemTabAt(int tab) const -> ItemTab {
    if (tab == EquipTab)
        return {*EquipInfoPanel, *equipmentItemSaleController, *SalesEquipItemObject, *EquipSellButton,
                EquipButtons};
    return {*MiscInfoPanel, *miscItemSaleController, *SalesMiscItemObject, *MiscSellButton, MiscButtons};
}

int UiWinHeroManagement::SelectedTab() const { return BottomTabController->SelectedTabIndex(); }

// --- Opening

Ref<UiWinHeroManagement> UiWinHeroManagement::Create(std::shared_ptr<HeroData> heroData) {
    if (heroData) {
        UIWinPopUpHeroDetail::CreateWithIcons(std::move(heroData));
        return {};
    }
    const auto window = Push<UiWinHeroManagement>("UI2/Window/HeroManagement/WinHeroManagement");
    window->Init();
    window->Show();
    return window;
}

void UiWinHeroManagement::Init() {
    BottomTabController->Initialize(TabCount, HeroTab);
    BottomTabController->SetTabButtonClickHandler(
        Bind(this, [this](LayerTab& tab) { OnTabChanged(tab.TabIndex); }));
    InitHeroTab();
    InitItemTabs();
    InitQuestMarks();
    MarkNewEquipment();
    Player().LocalStorage.NewEquipmentStorage.Emptied += Bind(this, &UiWinHeroManagement::MarkNewEquipment);
}

void UiWinHeroManagement::InitHeroTab() {
    InventoryControllerHero& list = *HeroListController;
    list.SetAutoStatusLabel();
    list.SetCurrentSortingType(SavedHeroSortingType);
    list.ShowSortTargetPoint(list.GetParamTypeFromSortingType(SavedHeroSortingType));
    list.OnHeroSortingTypeChanged += [](HeroSortingType type) { SavedHeroSortingType = type; };
    list.CreateListContents({}, true);
    HeroInfoPanelWithoutRelic->HeroListController = HeroListController;
    list.Clicked += Bind(HeroInfoPanelWithoutRelic.Get(), &HeroInfoPanel::OnIconClicked);
}

void UiWinHeroManagement::InitItemTabs() {
    EquipListController->Filter += [](const ItemInstance& item) { return item.OwnerHeroInstanceId == 0; };
    EquipInfoPanel->EquipListController = EquipListController;
    MiscInfoPanel->MiscListController = ConsumableListController;

    equipmentItemSaleController.Make(*EquipListController, *EquipmentSaleFilterController);
    equipmentItemSaleController->StatusChanged += Bind(this, [this] {
        SalesEquipGoldValueTextLabel->Text = Format("{0:#,##0}", equipmentItemSaleController->SaleGold);
        ShowSellButton(EquipTab);
    });
    miscItemSaleController.Make(*ConsumableListController, SelectMiscItemPackageButton);
    miscItemSaleController->StatusChanged += Bind(this, [this] {
        SalesMiscGoldValueTextLabel->Text = Format("{0:#,##0}", miscItemSaleController->SaleGold);
        GemstoneResultCountLabel->Text = Format("{0:#,##0}", miscItemSaleController->GetTotalSelectedCount());
        ShowSellButton(MiscTab);
    });

    const auto toPanelOf = [this](Tab tab) {
        return Bind(this, [this, tab](const ItemContext& entry, bool isLongPress) {
            if (const ItemTab items = ItemTabAt(tab); !items.Sale.IsRunning)
                items.InfoPanel.OnIconClicked(entry, isLongPress);
        });
    };
    EquipListController->Clicked += toPanelOf(EquipTab);
    ConsumableListController->Clicked += toPanelOf(MiscTab);
}

void UiWinHeroManagement::InitQuestMarks() {
    badges.Hear(&MainMenu::OnMainQuestCleared, Bind(this, &UiWinHeroManagement::OnMainQuestCleared));
    if (MainQuestNotifyIconChecker::NeedMainQuestNotification(PubRareRequestPlayType::InnSuccess,
                                                              PubRareRequestMissionType::ReturnHero, "")) {
        MainQuestNotiIconForReturnButton->Show();
        BottomTabController->Tab(HeroTab).SetMainQuestNoti();
    } else {
        OnMainQuestCleared();
    }
}

void UiWinHeroManagement::OnMainQuestCleared() {
    MainQuestNotiIconForReturnButton->Hide();
    BottomTabController->Tab(HeroTab).ClearMainQuestNoti();
}

// --- Tabs

void UiWinHeroManagement::OnTabChanged(int selectedTab) {
    MarkNewEquipment();
    CancelSale(EquipTab);
    CancelSale(MiscTab);
    HeroListController->Clear();
    HeroInfoPanelWithoutRelic->Clear();
    EquipListController->Clear();
    EquipInfoPanel->Clear();
    ConsumableListController->Clear();
    MiscInfoPanel->Clear();
    if (selectedTab == HeroTab) {
        HeroListController->CreateListContents({}, true);
    } else if (selectedTab == EquipTab) {
        EquipListController->SetAutoStatusLabel();
        EquipListController->CreateListContents(nullptr, true, false, true);
    } else {
        ConsumableListController->CreateListContents(true, false, true);
    }
}

// New heroes are marked on the tab that opens first.
void UiWinHeroManagement::MarkNewEquipment() {
    LayerTab& tab = BottomTabController->Tab(EquipTab);
    Player().LocalStorage.NewEquipmentStorage.GetDataList().IsEmpty() ? tab.ClearCompleteNoti()
                                                                      : tab.SetCompleteNoti();
}

void UiWinHeroManagement::OpenTabByIneventoryType(InventoryType type) {
    const Tab tab = type == InventoryType::Hero        ? HeroTab
                    : type == InventoryType::Equipment ? EquipTab
                                                       : MiscTab;
    BottomTabController->OnButtonClicked_Tab(BottomTabController->Tab(tab));
}

// --- Selling

void UiWinHeroManagement::ShowSaleMode(int tab, bool isSelling) {
    const ItemTab items = ItemTabAt(tab);
    items.SaleArea.SetActive(isSelling);
    for (const Ref<Object>& button : items.Buttons)
        button->SetActive(!isSelling);
}

void UiWinHeroManagement::ShowSellButton(int tab) {
    const ItemTab items = ItemTabAt(tab);
    ButtonSpriteProcedure::SetReadyToDestroy(items.SellButton, items.Sale.HasPicks());
}

void UiWinHeroManagement::CancelSale(int tab) {
    if (ItemSaleController& sale = ItemTabAt(tab).Sale; sale.IsRunning)
        sale.Clear();
    ShowSaleMode(tab, false);
}

void UiWinHeroManagement::OnClickSaleButton() {
    if (SelectedTab() == HeroTab)
        return;
    ShowSaleMode(SelectedTab(), true);
    if (const ItemTab items = ItemTabAt(SelectedTab()); !items.Sale.IsRunning) {
        items.InfoPanel.Clear();
        items.Sale.Begin();
    }
}

void UiWinHeroManagement::OnClickConfirmSaleButton() {
    if (const int tab = SelectedTab(); tab != HeroTab && ItemTabAt(tab).Sale.IsRunning)
        ItemTabAt(tab).Sale.CheckItemsAndSaleItem(Bind(this, [this, tab] { ShowSaleMode(tab, false); }));
}

void UiWinHeroManagement::OnClickGemstoneTransformButton() {
    if (SelectedTab() == MiscTab && miscItemSaleController->IsRunning)
        miscItemSaleController->CheckItemsAndGemstoneTransform(
            Bind(this, [this] { ShowSaleMode(MiscTab, false); }));
}

void UiWinHeroManagement::OnClickCancelSaleButton() {
    if (SelectedTab() != HeroTab)
        CancelSale(SelectedTab());
}

// --- On top again

void UiWinHeroManagement::OnOpenEvent(bool isByRefresh) {
    if (isByRefresh && SelectedTab() == HeroTab)
        RefreshHeroTab();
    else if (isByRefresh && SelectedTab() == EquipTab)
        RefreshEquipTab();
}

void UiWinHeroManagement::RefreshHeroTab() {
    InventoryControllerHero& list = *HeroListController;
    const HeroDataList& hired = Player().HeroManager->AllHiredHeroes;
    // One who has evolved has another record, and who has left may be as many as a filter hides.
    const auto isHired = [&hired](const HeroContext& entry) {
        return std::ranges::find(hired, entry->TargetData) != hired.end();
    };
    if (list.IconDataList.size() != hired.size() || !std::ranges::all_of(list.IconDataList, isHired))
        list.CreateListContents(hired, {}, true, false, false);
    else
        for (const auto& control : list.Owner().GetAllInChildren<HeroStandardIconControl>()) {
            control->StateLabelControl->SetUpdatingStateLabelForHero();
            control->RefreshHeroLockInfo();
            control->RefreshMaxLevelAchievedInfo();
            control->RefreshGrowthInfo(false);
        }
    HeroInfoPanelWithoutRelic->Refresh();
}

void UiWinHeroManagement::RefreshEquipTab() {
    EquipmentInfoPanel& panel = *EquipInfoPanel;
    if (panel.Owner().IsSelfActive() && !Player().InventoryData->HasItemInstanceID(
                                            panel.SelectedItemCategory(), panel.SelectedItemInstanceID()))
        panel.Clear();
}

// --- Leaving

void UiWinHeroManagement::OnMoreInfoButtonClicked() {
    UiWinMoreInfo::Create(ConstString.UI_HeroInventory_Title, "Setup_Hero");
}

void UiWinHeroManagement::OnHeroReturnButtonClicked() {
    UiWinMercenaryTrade::Create(Specs().MercenaryBrokerSpec->GetAlwaysOnListSpec());
}

void UiWinHeroManagement::OnClosingEvent() {
    HeroView().PopActorRequest();
    HeroView().SetWinHeroDetailTexture(nullptr);
}

} // namespace inn
