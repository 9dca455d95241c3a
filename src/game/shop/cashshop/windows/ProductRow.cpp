#include "shop/cashshop/windows/ProductRow.h"

#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/shop/CashShopSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "shop/cashshop/CashShopDataManager.h"

namespace inn {

BINDABLE(ProductRow, BaseListItem, ItemNameLabel, CostLabel, PurchaseButtonLabel, PackageRepurchaseLabel,
         ItemBackgroundTexture, PurchaseButton, PackageDescArea, PurchaseArea, CostArea, Fader,
         PackageDescriptionList, PurchaseButtonClicked);

namespace {

std::string DescribeLine(const CashShopSpec& spec, std::size_t line) {
    const PackageProductSpec* const package =
        Specs().CashShopSpecManager->GetPackageWithPackageId(spec.PackageID);
    if (!package)
        return "Error";
    const auto [type, key, amount] =
        std::array{std::tuple{package->ProductType1, package->PackageDescLine0, package->ProductAmount1},
                   std::tuple{package->ProductType2, package->PackageDescLine1, package->ProductAmount2},
                   std::tuple{package->ProductType3, package->PackageDescLine2, package->ProductAmount3}}
            .at(line);
    if (spec.ProductType == CashShopProductType::Subscription ? key.IsEmpty()
                                                              : type == CashShopPackageProductType::Invalid)
        return "";
    return Specs().CashShopLang->Contains(key) ? Format(Specs().CashShopLang->FindByName(key), amount)
                                               : "Error";
}

} // namespace

void ProductRow::OnSetItemData(int, ListEntry data) {
    ConnectedData = data.As<Data>();
    Init(*ConnectedData.Spec);
}

void ProductRow::Init(const CashShopSpec& spec) {
    Fader->SetActive(false);
    PurchaseArea->SetActive(true);
    PackageDescArea->SetActive(false);
    ItemNameLabel->Text = UICashShopUtils::NameOf(spec);
    PackageRepurchaseLabel->Text = "";
    PurchaseButtonLabel->Text = ConstString.UI_CashshopPurchaseButton;
    ItemBackgroundTexture->Picture = spec.IconName.IsEmpty() ? nullptr : LoadTexture(spec.IconName);
}

void ProductRow::ShowPackage(const CashShopSpec& spec) {
    PackageDescArea->SetActive(true);
    for (std::size_t line = 0; line < 3; ++line)
        PackageDescriptionList.at(line)->Text = DescribeLine(spec, line);

    isPackagePurchaseEnable = UICashShopUtils::IsPackageAvailable(spec);
    if (isPackagePurchaseEnable)
        return;
    Fader->SetActive(true);
    PurchaseArea->SetActive(false);
    if (spec.PurchaseDuration == CashShopPackageIntervalType::Week)
        PackageRepurchaseLabel->Text = ConstString.UI_PackageCanBePurchasedEveryWeek;
    else if (spec.PurchaseDuration == CashShopPackageIntervalType::Month)
        PackageRepurchaseLabel->Text = ConstString.UI_PackageCanBePurchasedEveryMonth;
}

void ProductRow::WatchAvailability(const CashShopSpec& spec) {
    if (UICashShopUtils::IsPackageAvailable(spec) != isPackagePurchaseEnable)
        Init(spec);
}

} // namespace inn
