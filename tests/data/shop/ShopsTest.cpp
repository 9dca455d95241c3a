/*
 * Checks what the cash shop shows, how its prices are replaced and what the boxes of the infinite
 * dungeon yield. Products and packages come from tables, but whether a product paid for with ads
 * is shown depends on constants that the test changes while the same shop lives on. The shop must
 * therefore consult them at each request and not keep the answer from its construction.
 */
#include "data/shop/CashShopSpecManager.h"
#include "data/shop/InfiniteShopSpecManagers.h"
#include "tests/data/ConstantsFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;
using testing::Field;
using testing::IsEmpty;
using testing::Pointee;

using ShopsTest = ConstantsFixture;

TEST_F(ShopsTest, ShowTheirProductsInOrder) {
    Write("Products", "UniqueIndex,WindowType,ShopTabIndex,SortNumberInTab,ShopType,PriceType\n"
                      "1,KingdomShop,1,3,GemShop,Gem\n2,KingdomShop,1,1,GemShop,Ads\n"
                      "3,KingdomShop,2,2,GemShop,Gem\n4,NorseShop,1,0,PackageShop,Gem\n"
                      "5,KingdomShop,1,2,PackageShop,Gem\n");
    Write("Packages", "PackageID,ProductType1,ProductAmount1,ProductType2,ProductAmount2,ProductAmount3\n"
                      "7,Gem,0,Gold,5,-1\n");
    const CashShopSpecManager shop("Products", "Packages");
    // Gem has an amount of 0 and the third column pair has no type, so Gold is the one content
    // that remains.
    EXPECT_THAT(shop.GetPackageWithPackageId(7)->Contents,
                ElementsAre(Field(&PackageProductContent::ProductType, CashShopPackageProductType::Gold)));

    const auto product = [](int index) { return Pointee(Field(&CashShopColumns::UniqueIndex, index)); };
    // Across the whole shop type the products are sorted by SortNumberInTab alone: 3, from tab 2,
    // stands between 2 and 1 from tab 1.
    EXPECT_THAT(shop.GetProductList(CashShopType::GemShop), ElementsAre(product(2), product(3), product(1)));
    EXPECT_THAT(shop.GetProductList(CashShopType::GoldShop), IsEmpty());

    // The list is requested for user 8. Int_EnableAds at 0 hides ads from everybody, whatever the
    // other two say. At 1, ads are shown either to all or to the one user whose ID is given, so 8
    // sees them and 9 in the table does not help.
    const struct {
        const char* Switches;
        bool SeesAds;
    } cases[] = {
        {"Int_EnableAds,int,0\nInt_EnableAdsToAll,int,1\nInt_LimitedAdsUserID,int,8\n", false},
        {"Int_EnableAds,int,1\nInt_EnableAdsToAll,int,0\nInt_LimitedAdsUserID,int,0\n", false},
        {"Int_EnableAds,int,1\nInt_EnableAdsToAll,int,0\nInt_LimitedAdsUserID,int,8\n", true},
        {"Int_EnableAds,int,1\nInt_EnableAdsToAll,int,0\nInt_LimitedAdsUserID,int,9\n", false},
        {"Int_EnableAds,int,1\nInt_EnableAdsToAll,int,1\nInt_LimitedAdsUserID,int,0\n", true},
    };
    for (const auto& [switches, seesAds] : cases) {
        ReadConstants(switches);
        // Product 3 is in another tab and 4 in another window, so 2, 5 and 1 remain, and 2 is the
        // one priced in ads.
        const auto products = shop.GetProductList(8, ShopWindowType::KingdomShop, 1);
        if (seesAds)
            EXPECT_THAT(products, ElementsAre(product(2), product(5), product(1))) << switches;
        else
            EXPECT_THAT(products, ElementsAre(product(5), product(1))) << switches;
    }
}

TEST_F(ShopsTest, TakeTheServersPrices) {
    Write("Products", "UniqueIndex,PriceType,Price\n1,Gem,30\n2,Gem,50\n");
    Write("Packages", "PackageID\n");
    CashShopSpecManager shop("Products", "Packages");
    const CashShopSpec* const shown = shop.GetCashShopSpecByIndex(2);
    shop.SetPrice(2, CostType::Gold, 900);
    // The pointer was taken before the change, so SetPrice has to alter the spec in place; a
    // replaced spec would leave holders of the old one with the old price.
    EXPECT_EQ(shown->PriceType, CostType::Gold);
    EXPECT_EQ(shown->Price, 900);
    EXPECT_EQ(shop.GetCashShopSpecByIndex(1)->Price, 30);
}

TEST_F(ShopsTest, DrawFromTheBoxesOfTheInfiniteDungeon) {
    Write("Boxes", "ItemGachaID,GoldMimicBoxFrequency,SilverMimicBoxFrequency,WoodMimicBoxFrequency\n"
                   "1,0,5,0\n2,3,0,0\n3,0,0,1\n");
    const InfiniteShopGachaTypeSpecManager boxes("Boxes");
    EXPECT_EQ(boxes.SelectRandomGachaItem(InfiniteGachaType::SilverMimicBox).ItemGachaID, 1);
    EXPECT_EQ(boxes.SelectRandomGachaItem(InfiniteGachaType::GoldMimicBox).ItemGachaID, 2);
    // 7 is no box of the enum, and such a value is drawn from the wooden box, where item 3 is the
    // only one with a frequency.
    EXPECT_EQ(boxes.SelectRandomGachaItem(static_cast<InfiniteGachaType>(7)).ItemGachaID, 3);
    EXPECT_EQ(boxes.GetTableList(InfiniteGachaType::WoodMimicBox).size(), 1u);
}

} // namespace inn
