/*
 * Lists the products of the guild's shop and takes the player through buying one. A click on a row
 * reloads the guild first, then Offer checks the player's balance and asks for confirmation, and
 * PurchaseHandler sends the order. Once the server agrees, the purchase count and the player's
 * money are updated locally. Rows read that count and the balance when they are filled, to show
 * what is left and whether the price can be paid.
 */
#include "guild/services/UiWinGuildShop.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Currencies.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "data/SpecManagers.h"
#include "data/guild/GuildSpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "guild/services/GuildPriceDialogs.h"
#include "net/NetworkAPI.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(UiGuildShopListItem, BaseListItem, Icon, CostSprite, ProductTitleLabel, ProductDescLabel, CostLabel,
         PurchaseButton, Fader, OnClicked_PurchaseButton);
BINDABLE(UiWinGuildShopNormalShop, Component, ProductList);
BINDABLE(UiWinGuildShopMasterShop, Component);
BINDABLE(UiWinGuildShop, UiWindow, TabController, NormalShopTab, MasterShopTab, OnClicked_MoreInfoButton);

namespace {

// The product's name text serves as a pattern into which the amount is put.
std::string TitleOf(const GuildShopSpec& product) {
    return Format(Specs().GuildShopLang->FindByName(product.TitleNameID), product.ProductAmount);
}

void PurchaseHandler(const GuildShopSpec& product) {
    // The product is held by reference until the server answers, so callers must pass a spec that
    // outlives the request, not a temporary copy.
    const auto onBought = [&product] {
        UiWinSimpleNotification::CreateA1(
            Format(ConstString.UI_GuildShopProductPurchaseComplete, TitleOf(product)));
        Player().GuildDataManager->IncreaseGuildShopProductPurchaseCount(product.UniqueIndex);
        if (GuildShopCurrency::Find(product.PriceType))
            AccountProcedure::Pay(product.PriceType, product.Price);
        AnalyticsEvent::PurchasedAtGuild();
    };
    Game().Network().GuildShop.BuyProduct(product.UniqueIndex, onBought, TellGuildFailure);
}

void Offer(const GuildShopSpec& product) {
    const GuildShopCurrency* const currency = GuildShopCurrency::Find(product.PriceType);
    if (!currency) {
        UiWinSimpleNotification::CreateA1("Non-Mileage Price: Not implemented");
    } else if (!AccountProcedure::CanPay(product.PriceType, product.Price)) {
        // Each currency in the table carries its own message for a shortage.
        UiWinSimpleNotification::CreateA1(ConstString.*currency->Shortage);
        // Without this return the dialog below would open for a price the player cannot pay; it
        // makes no check of its own.
        return;
    }
    UiWinSimpleConfirmUseGuildPoint::Create(product.PriceType, product.Price,
                                            Format(ConstString.UI_GuildShopPurchaseFormat, TitleOf(product)),
                                            [&product] { PurchaseHandler(product); });
}

} // namespace

std::string_view UiGuildShopListItem::CostTypeToSpriteName(CostType costType) {
    return GuildShopCurrency::Find(costType) ? CurrencyOf(costType).Icon : "";
}

void UiGuildShopListItem::Init(const GuildShopSpec& product) {
    spec = &product;
    // With a limit of 5 and 2 already bought, 3 are left.
    const int left = product.MaxPurchaseCount -
                     Player().GuildDataManager->GetGuildShopProductPurchaseCount(product.UniqueIndex);
    Icon->Name = product.IconName;
    ProductTitleLabel->Text = TitleOf(product);
    ProductDescLabel->Text =
        Format(ConstString.UI_GuildShop_NormalShopItemRemainCountFormat, left, product.MaxPurchaseCount);
    CostSprite->Name = CostTypeToSpriteName(product.PriceType);
    CostLabel->Text = Format("{0:n0}", product.Price);
    // The button follows the player's money alone; the purchase limit is shown by the Fader.
    ButtonSpriteProcedure::SetReady(*PurchaseButton,
                                    AccountProcedure::CanPay(product.PriceType, product.Price));
    Fader->SetActive(left == 0);
}

void UiGuildShopListItem::OnClicked_PurchaseButton() {
    // The lambda takes the product itself, not the row. If the row is given another product while
    // the guild reloads, the offer is still for the one that was clicked.
    ReloadGuild(*this, [&product = *spec](const GuildRecord&) { Offer(product); });
}

void UiWinGuildShopNormalShop::Refresh() {
    auto products = Specs().GuildShopSpecManager->GetAllList();
    // A SortNumber of 0 or below keeps a product off the list. Only the local list of pointers is
    // trimmed, not the specs.
    std::erase_if(products, [](const GuildShopSpec* product) { return product->SortNumber <= 0; });
    ProductList->SetData(List<const GuildShopSpec*>(products), false);
}

Ref<UiWinGuildShop> UiWinGuildShop::Create() {
    const auto window = Push<UiWinGuildShop>("UI2/Window/Guild/WinGuildShop");
    window->MasterShopTab->Owner().SetActive(false);
    window->TabController->Initialize(1, 0);
    // Fills the list before the window is shown.
    window->NormalShopTab->Refresh();
    window->Show();
    return window;
}

void UiWinGuildShop::Refresh() {
    UiWindow::Refresh();
    NormalShopTab->Refresh();
}

void UiWinGuildShop::OnClicked_MoreInfoButton() {
    UiWinMoreInfo::Create(ConstString.UI_GuildShop, "Shop_Guild");
}

} // namespace inn
