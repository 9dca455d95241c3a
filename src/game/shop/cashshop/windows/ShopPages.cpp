#include "shop/cashshop/windows/ShopPages.h"

#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "constants/Names.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/shop/CashShopSpecManager.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "shop/cashshop/CashShopDataManager.h"
#include "shop/cashshop/windows/ProductRow.h"

namespace inn {

BINDABLE(ShopPage, Component, WindowType, Tab, ProductList);
BINDABLE(UiWinCashShopGemChargeShopPage, ShopPage);
BINDABLE(UiWinCashShopGachaShopPage, ShopPage, NormalArea, EventArea, ProductListWithEvent, EventBackground,
         EventLabel);
BINDABLE(SummonPointBanner, Component, TitleLabel, SummonPointLabel, DescLabel);
BINDABLE(UiWinJewelShopSummonPointShopPage, ShopPage, SummonPointBanner);

void ShopPage::CreateProductList(AdvenceListContent& list) const {
    List<ProductRow::Data> rows = Empty;
    for (const CashShopSpec* spec :
         Specs().CashShopSpecManager->GetProductList(Player().AccountData.UserID, WindowType, Tab))
        if (IsListed(*spec))
            rows.Add(ProductRow::Data{spec});
    list.SetData(rows, true);
}

bool ShopPage::IsListed(const CashShopSpec& spec) const {
    return UICashShopUtils::IsPassingLevelLimit(&spec);
}

void UiWinCashShopGemChargeShopPage::Refresh() {
    if (!ProductList->IsReady())
        ShopPage::Refresh();
}

bool UiWinCashShopGemChargeShopPage::IsListed(const CashShopSpec& spec) const {
    return spec.PurchaseProductID.Value().find(SharedConstants::EventGemProductPostfix) ==
               std::string::npos &&
           ShopPage::IsListed(spec);
}

void UiWinCashShopGachaShopPage::Refresh() {
    const bool isEvent = CashShopDataManager::IsJewelShopEventActivated();
    NormalArea->SetActive(!isEvent);
    EventArea->SetActive(isEvent);
    CreateProductList(isEvent ? *ProductListWithEvent : *ProductList);
    if (isEvent) {
        EventBackground->Picture = LoadTexture(ClientConstants::TextureName_EventShopButtonBanner);
        EventLabel->Text = Specs().NoticeTitleLang->FindByName(ToText(CashShopDataManager::IsHeroGachaUp()
                                                                          ? LimitedEventType::HeroGachaUP
                                                                          : LimitedEventType::GachaDiscount));
    }
}

void SummonPointBanner::OnCreate() {
    TitleLabel->Text = Specs().CashShopLang->FindByName("DungeonShopTitle");
    DescLabel->Text = Specs().CashShopLang->FindByName("DungeonShopDesc");
}

void SummonPointBanner::Refresh() {
    SummonPointLabel->Text = Format("{0:n0}", Player().AccountData.SummonPoint);
}

void UiWinJewelShopSummonPointShopPage::Refresh() {
    ShopPage::Refresh();
    RefreshSummonPointValue();
}

} // namespace inn
