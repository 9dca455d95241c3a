// The two shops. The cash shop has gems and packages; the jewel shop turns gems into draws, gold and tickets,
// and summon points into heroes. Their templates list their pages, in the order of these enumerations.
#pragma once

#include "engine/records/Enum.h"
#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

#include <string>
#include <vector>

namespace inn {

class LayerTab;
class LayerTabController;
class ShopPage;
class UiWinCashShopGachaShopPage;

NAMED_ENUM(ShopPageType, GemChargeShop, PackageShop, TranscendShop, CatalystShop);
NAMED_ENUM(JewelShopPageType, GachaShop, GoldChargeShop, ArenaTicketShop, SummonPointShop, MAX);

class ShopWindow : public UiWindow {
public:
    Ref<Label> TitleLabel;
    Ref<LayerTabController> TabController;
    std::vector<Ref<ShopPage>> Pages;
    std::string HelpTextID;

    void TabController_OnTabButtonClicked(LayerTab&) { RefreshPage(); }
    void TabController_OnCloseButtonClicked() { OnButtonClicked_Base_Close(); }
    void OnMoreInfoButtonClicked();

protected:
    void OpenAt(int page);
    void Select(int page);
    void RefreshPage();
};

class UiWinCashShop : public ShopWindow {
public:
    // One that is open already comes to the top, and all above it go.
    static void Create(ShopPageType selectedPage);

    void MoveTargetShopPage(ShopPageType targetPage) { Select(static_cast<int>(targetPage)); }
    void Refresh() override;
};

class UiWinJewelShop : public ShopWindow {
public:
    // Not while the story keeps it locked. Where the events are out of date, it opens once they are fetched.
    static void Create(JewelShopPageType selectedPage);
    static void CreateWithoutReloadEventInfo(JewelShopPageType selectedPage);

    Ref<UiWinCashShopGachaShopPage> GachaTab;

    void MoveTargetShopPage(JewelShopPageType targetPage) { Select(static_cast<int>(targetPage)); }
};

} // namespace inn
