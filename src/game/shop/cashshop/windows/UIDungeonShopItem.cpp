#include "shop/cashshop/windows/UIDungeonShopItem.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpec.h"
#include "data/shop/CashShopSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/screens/collection/UiWinHeroSelection.h"
#include "net/NetworkAPI.h"
#include "shop/cashshop/Buying.h"
#include "shop/cashshop/windows/ShopPages.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(UIDungeonShopItem, ProductRow);

static bool CanAfford(const CashShopSpec& spec) { return Player().AccountData.SummonPoint >= spec.Price; }

void UIDungeonShopItem::Init(const CashShopSpec& spec) {
    ProductRow::Init(spec);
    PurchaseButton->SetEnabled(CanAfford(spec));
    CostLabel->Text = Format("{0:n0}", spec.Price);
    ShowPackage(spec);
}

void UIDungeonShopItem::OnUpdate() {
    if (ConnectedData.Spec)
        WatchAvailability(*ConnectedData.Spec);
}

void UIDungeonShopItem::PurchaseButtonClicked() {
    const CashShopSpec* const spec = ConnectedData.Spec;
    if (!spec || spec->PriceType != CostType::SummonPoint)
        return;
    if (!CanAfford(*spec)) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_NotEnoughSummonPoint);
        return;
    }
    const PackageProductSpec* const package =
        Specs().CashShopSpecManager->GetPackageWithPackageId(spec->PackageID);
    if (!package)
        return;
    std::optional<HeroGrade> choice;
    for (const PackageProductContent& content : package->Contents)
        if (content.ProductType == CashShopPackageProductType::SelectHeroGrade)
            choice = content.HeroGrade();
    if (choice)
        Start(WaitForSelectionAndProceed(spec, *choice));
    else
        ProceedPurchase(*spec, "");
}

Routine UIDungeonShopItem::WaitForSelectionAndProceed(const CashShopSpec* spec, HeroGrade heroGrade) {
    const auto result = std::make_shared<UiWinHeroSelection::Result>();
    UiWinHeroSelection::Create(UiWinHeroSelection::PortraitTypes::Dario,
                               ConstString.UI_DungeonShopHeroSelection, ConstString.UI_DungeonShopDialog,
                               ConstString.UI_DungeonShopDesc, heroGrade, 0, {}, result);
    co_await Until([result] { return result->isClosing; });
    if (result->SelectedHeroSpec)
        ProceedPurchase(*spec, result->SelectedHeroSpec->UniqueName.Value());
}

void UIDungeonShopItem::ProceedPurchase(const CashShopSpec& spec, const std::string& selectedHeroname) {
    const Ref<UiWinJewelShopSummonPointShopPage> ownerPage =
        Owner().GetInParents<UiWinJewelShopSummonPointShopPage>();
    const auto bought = [ownerPage](const BoughtCashShopProductInfo& answer) {
        Player().AccountData.SummonPoint -= answer.UsedAmount;
        if (ownerPage)
            ownerPage->RefreshSummonPointValue();
        CashShopHelper::UpdatePurchaseCounts(answer);
        UiWinSimpleNotification::CreateA1(ConstString.UI_PurchaseNotification);
    };
    Game().Network().CashShop.BuyProduct({spec.UniqueIndex, spec.PriceType, spec.Price, selectedHeroname},
                                         bought);
}

} // namespace inn
