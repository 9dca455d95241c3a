/*
 * Pins the game's formulas to exact numbers, with cases at the edges where rounding, limits or
 * dates change the answer. Tests that need constants or design tables write them as text first,
 * and spec managers are then built from the tables by name. The expected values follow from the
 * written numbers, so both must change together.
 */
#include "data/SpecManagers.h"
#include "data/formulas/Arena.h"
#include "data/formulas/Guild.h"
#include "data/formulas/Heroes.h"
#include "data/formulas/Missions.h"
#include "data/formulas/Shop.h"
#include "data/formulas/Work.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "data/heroes/HeroGrowthSpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/rooms/MercenaryBrokerSpec.h"
#include "data/shop/CashShopSpecs.h"
#include "tests/data/ConstantsFixture.h"

#include <gtest/gtest.h>

namespace inn {

using namespace CommonCalculator;

// The server reckons with the same formulas: each digit counts.
using FormulasTest = ConstantsFixture;

TEST_F(FormulasTest, LetGoodHeroesWorkFaster) {
    ReadConstants(
        "LaborTimeMinFactor,float,0.2\nMaxProductionPowerBonusByReinforcement,float,0.5\n"
        "HeroReinforcementLimit,int,99\nProductionPowerC,float,60.7\nProductionPowerM,float,0.0123\n");
    EXPECT_EQ(GetProductionPower(120, 30), 68.17236881182222);

    // The factor 0.2 shows at both ends: 3600 * 0.2 = 720 for a far better hero, 3600 / 0.2 =
    // 18000 for a far worse one or one below zero. A zero on either side leaves the base time.
    const struct {
        int Base, Required, Real, Seconds;
    } cases[] = {{3600, 100, 100, 3600}, {3600, 100, 150, 2332}, {3600, 100, 900, 720},
                 {3601, 100, 80, 4298},  {3600, 100, 1, 18000},  {3600, 100, -5, 18000},
                 {3600, 100, 0, 3600},   {3600, 0, 100, 3600},   {3600, 100'000, 100'000, 3600}};
    for (const auto& [base, required, real, seconds] : cases)
        EXPECT_EQ(CalculateEffectiveDurationByMastery(base, required, real), seconds) << real;
}

TEST_F(FormulasTest, SellTime) {
    ReadConstants("ImmediateGemCostConstC,float,7.5\nImmediateGemCostConstD,float,1.3\n");
    // A time below zero is free, but zero seconds still cost a gem. The price grows slower than
    // the time: 36000 seconds are 60 times 600, yet cost 21 gems, not 480.
    const struct {
        int Seconds, Gems;
    } cases[] = {{-1, 0}, {0, 1}, {59, 2}, {600, 8}, {36'000, 21}};
    for (const auto& [seconds, gems] : cases)
        EXPECT_EQ(GetImmediatelyCompleteGemCost(seconds), gems) << seconds;
    EXPECT_EQ(CalculateCompleteEnhanceCost(TimeSpan::FromSeconds(300)), 1);
    // Half a second more costs another gem, so fractions of a second must not be cut off.
    EXPECT_EQ(CalculateCompleteEnhanceCost(TimeSpan::FromSeconds(300.5)), 2);
}

TEST_F(FormulasTest, GrowHeroesFromTheirLeastToTheirMost) {
    ReadConstants("HeroMinLevel,int,1\nHeroStatGrowthFactor,float,1.1\n");
    // The share of levels climbed, raised to the growth factor: ((37 - 1) / (60 - 1)) ^ 1.1 is
    // about 0.5808.
    EXPECT_EQ(StatGrowthFactor(37, 60), 0.5807584439101172);

    // A growth factor of 1 makes growth linear, and the limit of 61 puts level 31 exactly halfway.
    ReadConstants("HeroMinLevel,int,1\nHeroStatGrowthFactor,float,1\n");
    HeroSpec hero;
    hero.LevelLimit = 61;
    hero.CookPoint = 10, hero.CookMax = 15;
    hero.BuildPoint = 10, hero.BuildMax = 17;
    EXPECT_EQ(GetHeroMasteryPoint(HeroMasteryType::Cook, hero, 1), 10);
    EXPECT_EQ(GetHeroMasteryPoint(HeroMasteryType::Cook, hero, 61), 15);
    // Halves go to the even number: 12.5 becomes 12, and 13.5 below becomes 14.
    EXPECT_EQ(GetHeroMasteryPoint(HeroMasteryType::Cook, hero, 31), 12);  // 2.5 more
    EXPECT_EQ(GetHeroMasteryPoint(HeroMasteryType::Build, hero, 31), 14); // 3.5 more
    EXPECT_EQ(GetHeroMasteryPoint(HeroMasteryType::None, hero, 31), 0);
}

TEST_F(FormulasTest, AddUpWhatReinforcementTakes) {
    Write("Reinforcement", "HeroGrade,HeroClassType,ReinforceLvMin,ReinforceLvMax,Material1,Quantity1,"
                           "Material2,Quantity2\nGrade1,Archer,1,9,5,1,6,1\nGrade1,Archer,10,20,5,3,0,0\n");
    SpecManagers specs;
    specs.HeroReinforceSpec = std::make_shared<HeroReinforceSpecManager>("Reinforcement");
    Map<int, int> materials{{5, 100}};
    GetHeroReinforceRequiredMaterials(8, 11, ClassType::Archer, HeroGrade::Grade1, materials);
    // The levels reached count, not the one left: 9 takes one, 10 and 11 take three each, so 7
    // join the 100 already in the map.
    EXPECT_EQ(materials.At(5), 107);
    EXPECT_EQ(materials.At(6), 1);
    // The table ends at level 20, so 21 has no row.
    EXPECT_THROW(GetHeroReinforceRequiredMaterials(19, 21, ClassType::Archer, HeroGrade::Grade1, materials),
                 std::runtime_error);
}

TEST_F(FormulasTest, PayForTradedHeroes) {
    ReadConstants("TradeNormalCalculatorGrade1,float,1.2\nTradeNormalCalculatorGrade3,float,2.4\n"
                  "TradeNormalReinforceMaxValue,float,3.5\n");
    MercenaryBrokerSpec offer{.HonorPoint = 35, .RewardCalculator = "Normal"};
    // Fits 35 * 1.2 * (1 + (3.5 - 1) * 17 / 100) = 59.85, rounded to 60.
    EXPECT_EQ(TradeHeroRewardHonorPoint(offer, HeroGrade::Grade1, 17), 60);
    EXPECT_EQ(TradeHeroRewardHonorPoint(offer, HeroGrade::Grade6, 17), 60); // as the lowest
    // Reinforcement counts as a share of 100, so 99 falls short of the full 3.5: 84 * 3.475 =
    // 291.9, not 294.
    EXPECT_EQ(TradeHeroRewardHonorPoint(offer, HeroGrade::Grade3, 99), 292);
    offer.RewardCalculator = "";
    EXPECT_EQ(TradeHeroRewardHonorPoint(offer, HeroGrade::Grade1, 0), 42);
    offer.RewardCalculator = "Special";
    EXPECT_EQ(TradeHeroRewardHonorPoint(offer, HeroGrade::Grade1, 0), 0);

    EXPECT_EQ(CalculateMileageRewardForMercenaryTrade(HeroGrade::Grade1), 100);
    EXPECT_EQ(CalculateMileageRewardForMercenaryTrade(HeroGrade::Grade9), 25'600);
    EXPECT_EQ(CalculateMileageRewardForMercenaryTrade(HeroGrade::Random), 0);
}

TEST_F(FormulasTest, RateVictoriesByTheirSurprise) {
    // In the second and third cases the winner gains what the loser gives up, 36 or 4. Victory and
    // defeat together make 30 between equals but 40 at a gap of 400, so the stake is not constant.
    const struct {
        int Mine, Enemys, Victory, Defeat;
    } cases[] = {{1500, 1500, 15, -15}, {1500, 1900, 36, -4}, {1900, 1500, 4, -36}, {1712, 1390, 4, -28}};
    for (const auto& [mine, enemys, victory, defeat] : cases) {
        EXPECT_EQ(HonorArenaVictoryRewardPoint(mine, enemys), victory) << mine << " against " << enemys;
        EXPECT_EQ(HonorArenaDefeatedRewardPoint(mine, enemys), defeat) << mine << " against " << enemys;
    }
}

TEST_F(FormulasTest, BeginMissionsAnew) {
    const UTCDateTime sunday(2024, 3, 10), saturday(2024, 3, 9, 23, 59);
    EXPECT_EQ(NextDailyMissionStartTime(saturday), sunday);
    EXPECT_EQ(NextWeeklyMissionStartTime(saturday), sunday);
    // The week turns at midnight on Sunday, so later that day the next start is a full week away.
    EXPECT_EQ(NextWeeklyMissionStartTime(sunday.AddHours(10)), sunday.AddDays(7));
    // Missions about a level or quest reached keep their count; a count of games played starts
    // again from zero.
    EXPECT_EQ(RemainMissionCountAfterClear(QuestMissionTypes::PubLevel, 4), 4);
    EXPECT_EQ(RemainMissionCountAfterClear(QuestMissionTypes::ClearedMainQuestIndex, 4), 4);
    EXPECT_EQ(RemainMissionCountAfterClear(QuestMissionTypes::PvpPlayCount, 4), 0);
}

TEST_F(FormulasTest, RoundPricesDown) {
    // 0.3f is slightly more than 0.3: reckoned in double and cut off, this would give 699.
    EXPECT_EQ(DiscountedCost(1000, 0.3f), 700);
    EXPECT_EQ(DiscountedCost(999, 0.1f), 899);
    EXPECT_EQ(DiscountedCost(16'777'217, 0), 16'777'216); // single precision
    EXPECT_EQ(RoundedPercentageValue(12.5), 13);
    // Only year and month of birth are given, so the age changes on the first of the month.
    EXPECT_EQ(GetAge(2000, 4, UTCDateTime(2020, 3, 31)), 19);
    EXPECT_EQ(GetAge(2000, 4, UTCDateTime(2020, 4, 1)), 20);
}

// Bought up, and wanted again some time later. 4 March 2024 is a Monday.
TEST_F(FormulasTest, SellPackagesAgain) {
    using enum CashShopPackageIntervalType;
    // Each product is bought up at Bought, with both of its 2 purchases used, and asked for again
    // at Now. A Day is a full 24 hours, while a Week ends at the product's reset day, however
    // recent the purchase.
    const struct {
        CashShopPackageIntervalType Interval;
        UTCDateTime Bought, Now;
        bool IsForSale;
    } cases[] = {
        {None, {2024, 3, 4}, {2024, 3, 4}, true},
        {Day, {2024, 3, 4, 12}, {2024, 3, 5, 11, 59}, false},
        {Day, {2024, 3, 4, 12}, {2024, 3, 5, 12}, true},
        {Week, {2024, 3, 9}, {2024, 3, 10}, false}, // Saturday, Sunday
        {Week, {2024, 3, 9}, {2024, 3, 11}, true},  // Monday
        {Week, {2024, 3, 5}, {2024, 3, 10}, false},
        {Week, {2024, 3, 5}, {2024, 3, 11}, true},
        {Week, {2024, 3, 4}, {2024, 3, 11}, true},
        {Month, {2024, 3, 31}, {2024, 4, 1}, true},
        {Month, {2024, 3, 1}, {2025, 3, 1}, false}, // only the months are compared
        {Year, {2024, 12, 31}, {2025, 1, 1}, true},
        {Year, {2024, 1, 1}, {2024, 12, 31}, false},
        {Limited, {2024, 3, 1}, {2030, 3, 1}, false},
    };
    CashShopSpec product;
    product.UniqueIndex = 7;
    product.ShopType = CashShopType::PackageShop;
    product.MaxPurchaseCount = 2;
    product.ResetDayOfWeek = DayOfWeek::Monday;
    for (const auto& [interval, bought, now, isForSale] : cases) {
        product.PurchaseDuration = interval;
        EXPECT_EQ(PackageProductEnable(product, {{7, bought}}, {{7, 2}}, now), isForSale)
            << ToText(interval) << " " << bought << " " << now;
        EXPECT_TRUE(PackageProductEnable(product, {}, {}, now)); // never bought
    }
    // The loop leaves the interval at Limited, so this is allowed by the count alone, 1 of 2.
    EXPECT_TRUE(PackageProductEnable(product, {{7, UTCDateTime()}}, {{7, 1}}, UTCDateTime())); // one is left
    product.ShopType = CashShopType::GemShop;
    EXPECT_FALSE(PackageProductEnable(product, {}, {}, UTCDateTime()));

    // Sales stop for the last five minutes before the reset day, Monday, begins.
    EXPECT_TRUE(IsWeeklyPackagePurchasable({2024, 3, 10, 23, 54}, product));
    EXPECT_FALSE(IsWeeklyPackagePurchasable({2024, 3, 10, 23, 55}, product));
    EXPECT_TRUE(IsWeeklyPackagePurchasable({2024, 3, 11}, product));
    EXPECT_TRUE(IsLuckyShopOpened({2024, 3, 5}));
    EXPECT_FALSE(IsLuckyShopOpened({2024, 3, 6}));
}

TEST_F(FormulasTest, RefuseAResultThatDoesNotFit) {
    ReadConstants("GuildDonationGoldToToken,float,1000\n");
    // 1'000'000'000 * 1000 is far beyond a 32-bit int, and must throw rather than wrap.
    EXPECT_THROW(CalculateGuildTokenReward(0, 1'000'000'000), std::overflow_error);
}

TEST_F(FormulasTest, MeasureWhatGuildsDo) {
    ReadConstants("GuildDonationGoldToToken,float,0.01\nGuildDonationGemToToken,int,3\n"
                  "GuildExplorationPointFactor,int,7\nHeroMinLevel,int,1\n"
                  "GuildExplorationAccSoulStoneFactor,int,3\n");
    // Gems come first, then gold: 5 * 3 + 1350 * 0.01 = 28.5, which becomes 29.
    EXPECT_EQ(CalculateGuildTokenReward(5, 1350), 29);
    // The result needs more than 32 signed bits.
    EXPECT_EQ(CalculateGuildExplorationAccelerateSoulStoneCount(1'000'000'000), 3'000'000'000);

    const UTCDateTime start(2024, 3, 4);
    const GuildFloorStatusInfo floor{.ReinforceStartTime = start, .ReinforceEndTime = start.AddHours(4)};
    EXPECT_EQ(CurrentGuildReinforceProgress(floor, start.AddHours(1)), 0.25);
    // Progress is not held at 1 once the end has passed.
    EXPECT_EQ(CurrentGuildReinforceProgress(floor, start.AddHours(6)), 1.5);
    EXPECT_EQ(CurrentGuildReinforceProgress({}, start), 0);

    Write("Areas", "UniqueIndex,CompletePoint\n1,100\n");
    Write("None", "RewardIndex\n");
    Write("Heroes", "UniqueName,LevelLimit,ExplorationPoint,ExplorationMax\nScout,60,10,40\n");
    Write("Characters", "UniqueName\n");
    SpecManagers specs;
    specs.GuildRaidSpecManager =
        std::make_shared<GuildRaidSpecManager>("Areas", "None", "None", "None", "None");
    specs.HeroSpec = std::make_shared<HeroSpecManager>("Heroes", "Characters");
    const GuildRaidExplorationShortUserInfo member{
        .ExplorationPoint = 20, .ExplorationSpeed = 2.5f, .LastPointUpdatedTime = start};
    GuildRaidExplorationInfo exploration{.ExplorationAreaIndex = 1, .ExploreUserInfos = {member, member}};
    EXPECT_EQ(CurrentGuildRaidExplorationSpeed(exploration), 5);
    // Speed is per minute: two members with 20 points each, and 5 * 6 more, make 70. After an hour
    // the sum would be 340, so the area's CompletePoint of 100 holds it.
    EXPECT_EQ(CurrentGuildExploreProgress(exploration, start.AddMinutes(6)), 70);
    EXPECT_EQ(CurrentGuildExploreProgress(exploration, start.AddMinutes(60)), 100); // no more is needed
    exploration.ExplorationAreaIndex = 2;
    EXPECT_THROW(CurrentGuildExploreProgress(exploration, start), std::runtime_error);

    const List<HeroInfo> heroes{{.UniqueName = "Scout", .CurrentLevel = 1},
                                {.UniqueName = "Scout", .CurrentLevel = 60}};
    // The heroes stand at their least and greatest levels, giving 10 + 40 points; the 7 is
    // GuildExplorationPointFactor.
    EXPECT_EQ(CurrentGuildRaidExplorationSpeedPerUser(heroes), 50 * 60 / 7.0f);
}

} // namespace inn
