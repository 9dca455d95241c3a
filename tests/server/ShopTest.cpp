// What the shop refuses, its limits over time, and the chances of its draws.
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpec.h"
#include "data/items/ItemGenEnumExtentions.h"
#include "data/shop/CashShopSpecManager.h"
#include "data/shop/GachaSpecManager.h"
#include "server/game/Dice.h"
#include "server/rules/Draws.h"
#include "server/rules/Heroes.h"
#include "server/rules/Items.h"
#include "server/tables/Rules.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"

#include <cmath>

namespace inn::server {
namespace {

using Failure = ServerFailureType;
constexpr double day = 24 * 3600;

class ShopOnServer : public testing::Test {
protected:
    ShopOnServer() {
        client.Login("ella");
        userId = client.UserId();
    }
    void Edit(const std::function<void(AccountInfo&)>& change) {
        server.EditAccount(userId, [&](Account& account) { change(account.Info); });
    }
    Failure Try(const std::string& path, const std::string& content) {
        const Failure failure = client.Refused(path, content);
        client.PacketIndex += failure == Failure::Default; // or the next would count as resent
        return failure;
    }
    Failure Buy(int product, CostType way = CostType::Gem, const char* hero = "") {
        return Try("/cashshop/buyproduct", WriteJson(BuyCashShopProductRequestInfo{product, way, 0, hero}));
    }

    TestClock clock;
    Server server;
    TestClient client{server};
    const Rules::Here here{*Rules::Of("content")};
    std::int64_t userId = 0;
};

TEST_F(ShopOnServer, TakesItsOwnPriceAndRefusesWhatIsNotDue) {
    const struct {
        int Product;
        CostType Way;
        const char* Hero;
        Failure Expected;
    } purchases[] = {
        {2201, CostType::Gem, "", Failure::Default},
        {2201, CostType::Gold, "", Failure::CashShop_CostTypeInvalid},
        {2102, CostType::FreePurchase, "", Failure::CashShop_CannotFreePurchase},
        {2101, CostType::FreePurchase, "", Failure::Default},
        {2101, CostType::FreePurchase, "", Failure::CashShop_CannotFreePurchase},
        {2101, CostType::Ads, "", Failure::CashShop_CostTypeInvalid},
        {1103, CostType::Cash, "", Failure::CashShop_NotProperApiForCashProduct},
        {2402, CostType::SummonPoint, "41_SnowQueen_01", Failure::CashShop_InvalidSpecificHeroName},
        {2404, CostType::SummonPoint, "41_SnowQueen_01", Failure::NotEnoughSummonPoint},
        {1201, CostType::Gem, "", Failure::Default},
        {1201, CostType::Gem, "", Failure::NotYet},
    };
    for (const auto& purchase : purchases)
        EXPECT_EQ(Buy(purchase.Product, purchase.Way, purchase.Hero), purchase.Expected) << purchase.Product;
    EXPECT_EQ(server.StoredAccount(userId).Info.gem, 2000 - 20 - 120);

    Edit([](AccountInfo& info) { info.invenSizeHero = info.HeroInventory.Count(); });
    EXPECT_EQ(Buy(2102), Failure::Default);
    EXPECT_NE(Buy(2101), Failure::Default);
    Edit([](AccountInfo& info) { info.level = 14; });
    EXPECT_EQ(Buy(1403), Failure::NotYet);
    Edit([](AccountInfo& info) { info.IsShopTutoCleared = false; });
    for (const int product : {1202, 2102, 2103, 2201})
        EXPECT_EQ(Buy(product), Failure::NotYet) << product;
}

TEST_F(ShopOnServer, LimitsBeginAnewAndASubscriptionEnds) {
    const auto collect = [this] { return Try("/cashshop/getsubgoods", R"({"CashShopUniqueIndex": 1103})"); };
    for (int week = 0; week < 2; ++week) {
        for (const Failure expected : {Failure::Default, Failure::Default, Failure::NotYet})
            EXPECT_EQ(Buy(1203), expected);
        EXPECT_EQ(Buy(2105, CostType::Ads), Failure::Default);
        clock.Advance(400);
        EXPECT_EQ(Buy(2105, CostType::Ads), Failure::NotYet);
        EXPECT_EQ(collect(), Failure::Default);
        EXPECT_EQ(collect(), Failure::SubscriptionGoodsAlreadyReceived);
        clock.Advance(15 * day);
        client.Login("ella");
    }
    EXPECT_EQ(collect(), Failure::SubscriptionIsNotActivated);
    EXPECT_EQ(Buy(2201), Failure::Default); // a refusal stores nothing
    EXPECT_FALSE(server.StoredAccount(userId).Info.PackageProductPurchaseCount.Contains(1103));
}

TEST_F(ShopOnServer, DrawsFollowTheWeights) {
    constexpr int draws = 100'000;
    int seed = 7;
    const Dice dice(seed);
    std::map<int, int> heroes, pieces;
    for (int draw = 0; draw < draws; ++draw) {
        ++heroes[SpecOf(DrawShopHero({})).HeroGachaID];
        if (draw < draws / 10) // each has its options drawn too
            ++pieces[ItemSpec(DrawShopEquipment().BaseItemIndex).EquipGachaID];
    }
    const auto expectShare = [](int drawn, int of, int weight) {
        const double expected = of * (weight / 1000.0); // the weights of each table add up to that
        EXPECT_NEAR(drawn, expected, 4 * std::sqrt(expected));
    };
    for (const GachaHeroSpec* group : Specs().GachaSpecManager->GetHeroGachaTableList())
        expectShare(heroes[group->HeroGachaID], draws, group->NormalGachaFrequency);
    for (const GachaEquipSpec* group : Specs().GachaSpecManager->GetEquipGachaTableList())
        expectShare(pieces[group->EquipGachaID], draws / 10, group->NormalGachaFrequency);
}

TEST_F(ShopOnServer, WeightedTablesDrawFromTheAccountsDice) {
    const auto drawnWith = [](int seed) {
        const Dice dice(seed);
        std::vector<std::string> names(30);
        std::ranges::generate(names, [] { return DrawShopHero({}).UniqueName.Value(); });
        return names;
    };
    EXPECT_EQ(drawnWith(7), drawnWith(7));
    EXPECT_NE(drawnWith(7), drawnWith(8));
}

// No window has slots for relics.
TEST_F(ShopOnServer, WhatIsDrawnCanBePutOn) {
    int seed = 7;
    const Dice dice(seed);
    for (int draw = 0; draw < 1000; ++draw)
        ASSERT_LT(
            ItemGenEnumExtentions::ToSlotType(ItemSpec(DrawShopEquipment().BaseItemIndex).ItemSubCategory),
            ItemSlotType::AtkRelic);
}

TEST_F(ShopOnServer, TheRunesOfChampionsAreInNoDraw) {
    int seed = 7;
    const Dice dice(seed);
    const ItemGenBaseSpec& rune = ItemSpec(4109);
    ASSERT_TRUE(rune.UserCreated);
    for (int draw = 0; draw < 1000; ++draw) // even where a table should name their group
        ASSERT_FALSE(
            ItemSpec(DrawItem(&ItemGenBaseSpec::EquipGachaID, rune.EquipGachaID).BaseItemIndex).UserCreated);
}

} // namespace
} // namespace inn::server
