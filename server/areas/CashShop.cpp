// What the shops sell. Gold and draws come with the answer; all that lies in a package, and what an advert or
// a subscription pays, comes by mail. Nothing is sold for real money.
#include "data/SpecManagers.h"
#include "data/account/Purchases.h"
#include "data/constants/TableNames.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Shop.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/shop/CashShopSpecManager.h"
#include "data/shop/InfiniteShopSpecManagers.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Draws.h"
#include "server/rules/Mail.h"
#include "server/rules/Missions.h"
#include "server/rules/Rewards.h"
#include "wire/Shop.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;
using Product = CashShopProductType;
using Content = CashShopPackageProductType;
using Purchase = BuyCashShopProductRequestInfo;

const CashShopSpecManager& Products() { return Need(Specs().CashShopSpecManager); }

// Clients take the prices of both shops from here and end where one is missing.
ProductCostInfo GetAllProductCost(Player&) {
    ProductCostInfo prices{.ProductCostList = engine::Empty};
    const SpecLoader<CashShopSpec> products(SharedConstants::SpecName_CashShopSpec);
    for (const CashShopSpec& product : products.Rows()) {
        if (product.ShopType == CashShopType::GoldShop || product.ShopType == CashShopType::GachaShop)
            prices.ProductCostList.Set(product.UniqueIndex, {product.PriceType, product.Price});
    }
    return prices;
}

const CashShopSpec& OfferedProduct(const AccountInfo& info, int index) {
    const CashShopSpec& product = Need(Products().GetCashShopSpecByIndex(index));
    const auto page = Products().GetProductList(info.userId, product.WindowType, product.ShopTabIndex);
    Require(std::ranges::count(page, &product) > 0 &&
                CommonCalculator::IsProductOffered(product, info.level, info.PackageProductPurchaseCount),
            Failure::NotYet);
    return product;
}

// --- By mail

void SendMoney(Player& player, MoneyTypes type, int amount) {
    SendMail(player, "MailType_Shop" + std::string(ToText(type)), Enclosure::Money(type, amount));
}

// One of that grade at the start of its line: the chosen one, or any.
const HeroSpec& HeroFor(const PackageProductContent& content, const Text& chosen) {
    std::vector<const HeroSpec*> heroes = Need(Specs().HeroSpec).CollectableHeroSpecs();
    std::erase_if(heroes, [&](const HeroSpec* hero) {
        return hero->Grade != content.HeroGrade() || hero->EvolutionLevel != 0 ||
               (content.ProductType == Content::SelectHeroGrade && hero->UniqueName != chosen);
    });
    return Need(PickRandomly(heroes), Failure::CashShop_InvalidSpecificHeroName);
}

void SendPackage(Player& player, const CashShopSpec& product, const Text& chosenHero = {}) {
    const auto& package =
        Need(Products().GetPackageWithPackageId(product.PackageID), Failure::CashShop_NoPackageProduct);
    for (const PackageProductContent& content : package.Contents) {
        switch (content.ProductType) {
        case Content::Gem: SendMoney(player, MoneyTypes::Gem, content.Amount); break;
        case Content::Gold: SendMoney(player, MoneyTypes::Gold, content.Amount); break;
        case Content::Stamina: SendMoney(player, MoneyTypes::Stamina, content.Amount); break;
        case Content::Hero:
        case Content::RandomHeroGrade:
        case Content::SelectHeroGrade:
            for (int sent = 0; sent < content.Amount; ++sent)
                SendMail(player, "MailType_ShopHero",
                         Enclosure::Hero(HeroFor(content, chosenHero).UniqueName));
            break;
        default: SendMail(player, "MailType_ShopItem", Enclosure::Items(content.ItemIndex, content.Amount));
        }
    }
}

void SellPackage(Player& player, const CashShopSpec& product, const Text& chosenHero) {
    AccountInfo& info = player.Account.Info;
    const UTCDateTime now = UTCDateTime::Now();
    const int index = product.UniqueIndex;
    const auto isAvailableWith = [&](const Map<int, int>& counts) {
        return CommonCalculator::PackageProductEnable(product, info.PackageProductPurchaseTime, counts, now);
    };
    Require(isAvailableWith(info.PackageProductPurchaseCount), Failure::NotYet);
    const bool isNewPeriod = isAvailableWith({{index, product.MaxPurchaseCount}}); // even if it was sold out
    int& count = info.PackageProductPurchaseCount[index];
    count = isNewPeriod ? 1 : count + 1;
    info.PackageProductPurchaseTime.Set(index, now);
    SendPackage(player, product, chosenHero);
}

// --- Ways to pay

PurchaseResultByAds CountAdvert(AccountInfo& info, const CashShopSpec& product) {
    const UTCDateTime now = UTCDateTime::Now();
    const bool isNewDay = info.LastAdsWatchTime.MakeYMD() != now.MakeYMD();
    const int count = Purchases::AdvertsWatched(info, product.AnalyticsEventName, !isNewDay) + 1;
    Require(Purchases::NextAdvertTime(info) <= now && count <= product.DailyAdsCount, Failure::NotYet);
    if (isNewDay)
        info.DailyAdsHistory.Clear();
    info.DailyAdsHistory.Set(product.AnalyticsEventName, count);
    info.LastAdsWatchTime = now;
    return {now, product.AnalyticsEventName, count, isNewDay};
}

FreePurchaseHistoryInfo UseFreeDraw(AccountInfo& info, const CashShopSpec& product) {
    const UTCDateTime now = UTCDateTime::Now();
    const int hours = product.FreePurchaseIntervalHour;
    FreePurchaseHistoryInfo& history = info.FreePurchaseHistory[product.UniqueIndex];
    Require(hours >= 1 && history.NextPurchaseTime <= now, Failure::CashShop_CannotFreePurchase);
    return history = {now, now.AddHours(hours), hours, product.UniqueIndex};
}

// Before the shop's tutorial the client pays for nothing. So all that it gets then is its one free hero.
BoughtCashShopProductInfo TakePrice(Account& account, const CashShopSpec& product, CostType way) {
    AccountInfo& info = account.Info;
    Require(info.IsShopTutoCleared || (product.CanBeFirst() && way != CostType::FreePurchase),
            Failure::NotYet);
    Require(way == product.PriceType || way == CostType::FreePurchase, Failure::CashShop_CostTypeInvalid);

    BoughtCashShopProductInfo answer{.UsedType = way};
    if (way == CostType::FreePurchase)
        answer.UsedFreePurchase = UseFreeDraw(info, product);
    else if (way == CostType::Ads)
        answer.AdsStatus = CountAdvert(info, product);
    else if (info.IsShopTutoCleared)
        answer.UsedAmount = CommonCalculator::ProductPrice(product, info.EventInfo, UTCDateTime::Now());
    Pay(account, way, answer.UsedAmount);
    return answer;
}

// --- Draws

// The story's first hire is somebody whom the inn does not know yet.
HeroInfo DrawNewcomer(const Account& account) {
    constexpr int mostTries = 50;
    HeroInfo hero = DrawShopHero(account.Info.EventInfo);
    const auto isOfItsLine = [&](const auto& own) { return SpecOf(own.second).SetID == SpecOf(hero).SetID; };
    for (int tries = 1; tries < mostTries && std::ranges::any_of(account.Info.HeroInventory, isOfItsLine);
         ++tries)
        hero = DrawShopHero(account.Info.EventInfo);
    return hero;
}

List<HeroInfo> DrawHeroes(Account& account, const CashShopSpec& product) {
    NeedRoom(account, InventoryType::Hero);
    List<HeroInfo> heroes = Empty;
    while (heroes.Count() < product.TotalSupplyAmount())
        heroes.Add(Grant(account, account.Info.IsShopTutoCleared ? DrawShopHero(account.Info.EventInfo)
                                                                 : DrawNewcomer(account)));
    CountMission(account, QuestMissionTypes::NewGainedHeroCount, heroes.Count());
    ReportDeed(account, {PubRareRequestMissionType::CashShop, "Hero"});
    if (std::exchange(account.Info.IsShopTutoCleared, true))
        Grant(account, CostType::SummonPoint, product.SummonPoint);
    else // the story's first hire
        ReportDeed(account, PubRareRequestMissionType::ReturnHero);
    return heroes;
}

List<ItemInfo> DrawEquipment(Account& account, const CashShopSpec& product) {
    NeedRoom(account, InventoryType::Equipment);
    List<ItemInfo> pieces = Empty;
    while (pieces.Count() < product.TotalSupplyAmount())
        pieces.Add(Grant(account, DrawShopEquipment()));
    return pieces;
}

// --- Requests

BoughtCashShopProductInfo BuyProduct(Player& player, const Purchase& request) {
    Account& account = player.Account;
    const CashShopSpec& product = OfferedProduct(account.Info, request.ProductIndex);
    Require(product.PriceType != CostType::Cash, Failure::CashShop_NotProperApiForCashProduct);
    BoughtCashShopProductInfo answer = TakePrice(account, product, request.PurchaseCostType);
    switch (product.ProductType) {
    case Product::Gem:
    case Product::Gold: {
        const CostType goods = product.ProductType == Product::Gem ? CostType::Gem : CostType::Gold;
        Grant(account, goods, product.TotalSupplyAmount());
        answer.ReceivedMoneys = {{goods, product.TotalSupplyAmount()}};
        break;
    }
    case Product::HeroGacha: answer.NewHeroes = DrawHeroes(account, product); break;
    case Product::EquipGacha: answer.NewEquips = DrawEquipment(account, product); break;
    case Product::Package: SellPackage(player, product, request.HeroNameToPurchase); break;
    default: Refuse(Failure::CashShop_NotProperProductType);
    }
    answer.PackageProductPurchaseTime = account.Info.PackageProductPurchaseTime;
    answer.PackageProductPurchaseCount = account.Info.PackageProductPurchaseCount;
    answer.PaidGemAmount = account.Info.paidgem;
    answer.PaidGoldAmount = account.Info.paidgold;
    return answer;
}

// An advert counts for the day, and never as a bought package.
PurchaseResultByAds BuyProductByAds(Player& player, const Purchase& request) {
    const CashShopSpec& product = OfferedProduct(player.Account.Info, request.ProductIndex);
    Require(product.PriceType == CostType::Ads, Failure::CashShop_CostTypeInvalid);
    switch (product.ProductType) {
    case Product::Gem: SendMoney(player, MoneyTypes::Gem, product.TotalSupplyAmount()); break;
    case Product::Package: SendPackage(player, product); break;
    default: Refuse(Failure::CashShop_NotProperProductType);
    }
    return CountAdvert(player.Account.Info, product);
}

// Subscriptions count in whole days, their last one included.
SubscriptionGoodsResultInfo GetSubscriptionGoods(Player& player,
                                                 const SubscriptionGoodsRequestInfo& request) {
    const UTCDateTime today = UTCDateTime::Now().MakeYMD();
    auto& held =
        Need(player.Account.Info.SubscriptionList.Find(request.CashShopUniqueIndex), Failure::NoSubscription);
    Require(today <= held.EndDateTime, Failure::SubscriptionIsNotActivated);
    Require(held.LastReceiveDateTime < today, Failure::SubscriptionGoodsAlreadyReceived);
    held.LastReceiveDateTime = today;
    SendPackage(player, Need(Products().GetCashShopSpecByIndex(request.CashShopUniqueIndex)));
    return {.SubscriptionInfo = held};
}

// One that an account is opened with begins that day.
void RunSubscriptions(Player& player) {
    AccountInfo& info = player.Account.Info;
    const UTCDateTime today = UTCDateTime::Now().MakeYMD();
    for (auto& [index, held] : info.SubscriptionList) {
        if (held.StartDateTime == UTCDateTime()) {
            const int days = Need(Products().GetCashShopSpecByIndex(index)).AmountPerSupply;
            held = {
                .CashShopSpecIndex = index, .StartDateTime = today, .EndDateTime = today.AddDays(days - 1)};
            info.PackageProductPurchaseCount.Set(index, 1);
        }
    }
    Purchases::ForgetEnded(info, today);
}

InfiniteShopResponseInfo OpenMimicBox(Player& player, const InfiniteShopRequestInfo& request) {
    constexpr int itemsInBox = 3;
    Account& account = player.Account;
    NeedRoom(account, InventoryType::Miscellaneous);
    Pay(account, CostType::InfiniteCoin,
        Need(Need(Specs().InfiniteShopSpec).FindSpec(request.GachaType)).Price);
    List<ItemInfo> items = Empty;
    while (items.Count() < itemsInBox) {
        const auto& group = Need(Specs().InfiniteShopGachaTypeSpec).SelectRandomGachaItem(request.GachaType);
        items.Add(Grant(account, DrawItem(&ItemGenBaseSpec::MimicGachaID, group.ItemGachaID)));
    }
    return {items, static_cast<int>(account.Info.infiniteCoin)};
}

const CatchUp subscriptions{{.Timers = &RunSubscriptions}};

const Routes cashShop{
    {&services::CashShop::GetAllProductCost, &GetAllProductCost},
    {&services::CashShop::BuyProduct, &BuyProduct},
    {&services::CashShop::BuyProductByAds, &BuyProductByAds},
    {&services::CashShop::GetSubscriptionGoods, &GetSubscriptionGoods},
    {&services::InfiniteShop::Purchase, &OpenMimicBox},
};

} // namespace

} // namespace inn::server
