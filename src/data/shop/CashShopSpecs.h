// What the shop sells for gems, gold or money.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"
#include "wire/types/Shops.h"

#include <vector>

namespace inn {

struct CashShopColumns {
    int UniqueIndex = 0;
    Text UiNameID;
    Text AnalyticsEventName; // also counts the videos watched for it
    Text IconName, UiNameSubTextID;
    ShopWindowType WindowType{};
    int ShopTabIndex = 0, SortNumberInTab = 0;
    CashShopType ShopType{};
    CashShopBonusType BonusType{};
    int SummonPoint = 0;
    CostType PriceType{};
    int Price = 0;
    CashShopProductType ProductType{};
    int AmountPerSupply = 0, BonusPerSupply = 0;
    int PackageID = 0;
    int FreePurchaseIntervalHour = 0;               // free again after so long; 0 for never
    CashShopPackageIntervalType PurchaseDuration{}; // MaxPurchaseCount is for so long
    DayOfWeek ResetDayOfWeek{};
    int MaxPurchaseCount = 0;
    Text PurchaseProductID;                                 // the store's name for it
    int MinAccountLevelLimit = 0, MaxAccountLevelLimit = 0; // a highest level of -1 is none
    int AfterSpecPurchasedLimit = 0;
    int BeforeCreationDays = 0;
    int DailyAdsCount = 0;
};

struct CashShopSpec : CashShopColumns {
    UTCDateTime OpenDate, CloseDate; // a cell cannot hold them, and no product has any yet

    int TotalSupplyAmount() const { return AmountPerSupply + BonusPerSupply; }
    // Free before the shop's tutorial, and all that there is by then.
    bool CanBeFirst() const {
        return ProductType == CashShopProductType::HeroGacha && TotalSupplyAmount() == 1;
    }
};

struct PackageProductContent {
    CashShopPackageProductType ProductType{};
    int ItemIndex = 0;
    Rarity ProductRarity{};
    int Amount = 0;

    // Of a hero in it: grades and rarities share their names.
    inn::HeroGrade HeroGrade() const {
        return FromText<inn::HeroGrade>(ToText(ProductRarity)).value_or(inn::HeroGrade::Grade1);
    }
};

struct PackageProductColumns {
    int PackageID = 0;
    CashShopPackageType PackageType{};
    CashShopPackageProductType ProductType1{};
    int ItemIndex1 = 0;
    Rarity ProductRarity1{};
    int ProductAmount1 = 0;
    CashShopPackageProductType ProductType2{};
    int ItemIndex2 = 0;
    Rarity ProductRarity2{};
    int ProductAmount2 = 0;
    CashShopPackageProductType ProductType3{};
    int ItemIndex3 = 0;
    Rarity ProductRarity3{};
    int ProductAmount3 = 0;
    Text PackageDescLine0, PackageDescLine1, PackageDescLine2;
    bool SubscriptionExpBonus = false;
};

struct PackageProductSpec : PackageProductColumns {
    std::vector<PackageProductContent> Contents; // only those there are
};

} // namespace inn
