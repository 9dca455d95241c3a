#include "shop/cashshop/windows/UICashShopItem.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/Telling.h"
#include "app/account/Currencies.h"
#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/account/Purchases.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/shop/CashShopSpecs.h"
#include "data/shop/GachaSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"
#include "quests/main/MainQuestNotifyIcons.h"
#include "shop/StarRange.h"
#include "shop/ads/AdsManager.h"
#include "shop/cashshop/Buying.h"
#include "shop/cashshop/CashShopDataManager.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/texts/DurationUIProcedure.h"

namespace inn {

BINDABLE(UICashShopItem, ProductRow, ProductDescArea, AdsArea, BonusLabel, DescLabel, AdsCountLabel,
         CostSprite, EventTexture, AdsButton, GachaStarDesc, GachaBonusStarDesc, GachaDescLabel,
         SubscriptionArea, MainQuestNotiIcon, OnButtonClicked_WatchingAds);
BINDABLE(UICashShopItemSubscriptionArea, Component, Contents, RemainDaysLabel, RemainCountLabel,
         ReceiveButtonLabel, ReceiveButton, OnButtonClicked_DailyReceive);

namespace {

std::string ShopText(std::string_view key) { return Specs().CashShopLang->FindByName(key); }

std::string LimitText(const CashShopSpec& spec) {
    const int* const bought = Player().AccountData.PackageProductPurchaseCount.Find(spec.UniqueIndex);
    const int left = spec.MaxPurchaseCount - (bought ? *bought : 0);
    return spec.MaxAccountLevelLimit == -1
               ? Format(ShopText("CountOnlyLimitedFormat"), left)
               : Format(ShopText("LevelLimitedFormat"), spec.MaxAccountLevelLimit, left);
}

std::vector<int> StarsOfHeroDraws() {
    std::vector<int> stars;
    for (const GachaHeroSpec* group : Specs().GachaSpecManager->GetHeroGachaTableList())
        for (const HeroSpec* hero : Specs().HeroSpec->CollectableHeroSpecs())
            if (hero->HeroGachaID == group->HeroGachaID)
                stars.push_back(static_cast<int>(hero->Grade) + 1);
    return stars;
}

std::vector<int> StarsOfEquipmentDraws() {
    std::vector<int> stars;
    for (const GachaEquipSpec* group : Specs().GachaSpecManager->GetEquipGachaTableList())
        for (const ItemGenBaseSpec& item : Specs().ItemGenSpec->GetAllIItemSpecs())
            if (item.EquipGachaID == group->EquipGachaID)
                stars.push_back(static_cast<int>(item.Rarity) + 1);
    return stars;
}

} // namespace

// --- What stays

void UICashShopItem::Init(const CashShopSpec& spec) {
    ProductRow::Init(spec);
    if (spec.PurchaseDuration == CashShopPackageIntervalType::Limited)
        ItemNameLabel->Text = UICashShopUtils::NameOf(spec) + " " + LimitText(spec);
    BonusLabel->Text = DescLabel->Text = "";
    GachaStarDesc->Clear();
    GachaBonusStarDesc->Clear();
    ProductDescArea->SetActive(spec.ShopType != CashShopType::PackageShop);
    ShowEventTexture(spec.ProductType == CashShopProductType::HeroGacha &&
                     CashShopDataManager::IsHeroGachaUp());
    switch (spec.ShopType) {
    case CashShopType::GemShop:
    case CashShopType::GoldShop: ShowMoney(spec); break;
    case CashShopType::GachaShop: ShowDraw(spec); break;
    case CashShopType::PackageShop: ShowPackage(spec); break;
    }
    AdsArea->SetActive(spec.PriceType == CostType::Ads);
    if (spec.PriceType == CostType::Ads)
        PurchaseArea->SetActive(false);
    SetMainQuestNotiIcon(spec);
    ShowTimes(spec);
}

void UICashShopItem::ShowPrice(const CashShopSpec& spec) {
    CostSprite->Owner().SetActive(true);
    if (spec.PriceType == CostType::Cash) {
        const Text* const price = Player().CashShopDataManager->CashPrices.Find(spec.PurchaseProductID);
        CostSprite->Name = "cashicon";
        CostLabel->Text = price ? price->Value() : "";
        return;
    }
    if (spec.PriceType == CostType::Gold || spec.PriceType == CostType::Gem ||
        spec.PriceType == CostType::Mileage)
        CostSprite->Name = CurrencyOf(spec.PriceType).Icon;
    CostLabel->Text = Format("{0:n0}", UICashShopUtils::ShownPrice(spec));
}

void UICashShopItem::ShowAsFree() {
    CostSprite->Owner().SetActive(false);
    CostLabel->Text = ConstString.UI_FreePurchaseDefault;
}

void UICashShopItem::ShowMoney(const CashShopSpec& spec) {
    if (spec.BonusPerSupply != 0)
        DescLabel->Text = Format(ShopText(spec.UiNameSubTextID), spec.BonusPerSupply);
    BonusLabel->Text = Format(ShopText(spec.ShopType == CashShopType::GemShop ? "GemAmount" : "GoldAmount"),
                              spec.AmountPerSupply);
}

void UICashShopItem::ShowDraw(const CashShopSpec& spec) {
    const bool isHero = spec.ProductType == CashShopProductType::HeroGacha;
    const std::vector<int> stars = isHero ? StarsOfHeroDraws() : StarsOfEquipmentDraws();
    GachaDescLabel->Text = isHero ? ConstString.UI_AcquirableHero : ConstString.UI_AcquirableEquip;
    GachaStarDesc->Set(stars);
    if (spec.BonusType != CashShopBonusType::None)
        GachaBonusStarDesc->Set(stars);
}

// Price and button make room for it.
void UICashShopItem::ShowEventTexture(bool isShown) {
    CostArea->SetLocalPosition({0, isShown ? 5 : 30, 0});
    PurchaseButton->Owner().SetLocalPosition({10, isShown ? -45 : -30, 0});
    EventTexture->Picture = isShown ? LoadTexture("ui_img_shop_event") : nullptr;
    EventTexture->Alpha = isShown ? 1 : 0;
}

void UICashShopItem::SetMainQuestNotiIcon(const CashShopSpec& spec) {
    if (spec.ProductType == CashShopProductType::HeroGacha && spec.AmountPerSupply == 1 &&
        MainQuestNotifyIconChecker::NeedMainQuestNotification(PubRareRequestPlayType::InnSuccess,
                                                              PubRareRequestMissionType::CashShop, "Hero"))
        MainQuestNotiIcon->Show();
    else
        MainQuestNotiIcon->Hide();
}

// --- What changes with time

void UICashShopItem::OnUpdate() {
    const CashShopSpec* const spec = ConnectedData.Spec;
    if (!spec || (TimeManager::Now() - lastRefresh).TotalSeconds() < 1)
        return;
    if (spec->ShopType == CashShopType::PackageShop)
        WatchAvailability(*spec);
    ShowTimes(*spec);
}

void UICashShopItem::ShowTimes(const CashShopSpec& spec) {
    lastRefresh = TimeManager::Now();
    if (spec.FreePurchaseIntervalHour > 0)
        SetCanFreePurchaseText(spec);
    else
        ShowPrice(spec); // an event may have begun or ended
    SubscriptionArea->Init(spec);
    if (SubscriptionArea->IsShown())
        PurchaseArea->SetActive(false);
    if (spec.PriceType == CostType::Ads)
        UpdateAdsInfoArea(spec);
}

void UICashShopItem::SetCanFreePurchaseText(const CashShopSpec& spec) {
    if (CashShopHelper::CheckCanFreePurchase(spec)) {
        DescLabel->Text = ConstString.UI_FreeSummonNow;
        ShowAsFree();
        PurchaseButtonLabel->Text = ConstString.UI_FreeSummon;
        return;
    }
    ShowPrice(spec);
    PurchaseButtonLabel->Text = ConstString.UI_CashshopPurchaseButton;
    const AccountData& account = Player().AccountData;
    if (account.IsShopTutoCleared) {
        const TimeSpan wait =
            account.FreePurchaseHistory.At(spec.UniqueIndex).NextPurchaseTime.AddSeconds(1) -
            TimeManager::Now();
        DescLabel->Text = Format(ConstString.UI_CashShop_RemainingFreePurchaseTimeFormat,
                                 DurationUIProcedure::GetCountdownLabel(wait));
    } else {
        DescLabel->Text = "";
        if (spec.CanBeFirst())
            ShowAsFree();
    }
}

void UICashShopItem::UpdateAdsInfoArea(const CashShopSpec& spec) {
    const AccountData& account = Player().AccountData;
    const int limit = spec.DailyAdsCount;
    const int count = account.GetAdsWatchCount(spec.AnalyticsEventName);
    const TimeSpan wait = Purchases::NextAdvertTime(account) - TimeManager::Now();
    const bool isLeft = account.DoesAdsCountRemain(spec.AnalyticsEventName, limit);
    const bool mustWait = wait.TotalSeconds() > 0;
    AdsButton->SetEnabled(isLeft && !mustWait);
    AdsCountLabel->Text =
        !isLeft    ? "MAX"
        : mustWait ? Format("{0} ({1}/{2})", DurationUIProcedure::GetCountdownLabel(wait), count, limit)
                   : Format("{0}/{1}", count, limit);
}

// --- Buttons

void UICashShopItem::PurchaseButtonClicked() {
    CashShopConfirmBuyingProcedure::ConfirmBuying(*ConnectedData.Spec);
}

void UICashShopItem::OnButtonClicked_WatchingAds() {
    const CashShopSpec& spec = *ConnectedData.Spec;
    if (!CashShopHelper::CheckIsOnSale(spec) || !CashShopHelper::CheckRoomFor(spec))
        return;
    SceneObjects().AdsManager->ShowRewardVideo(ConstString.UI_ConfirmAdsWatching,
                                               RewardVideoType::RewardVideo,
                                               [&spec](RewardVideoType, bool isWatched) {
                                                   if (isWatched)
                                                       CashShopConfirmBuyingProcedure::ConfirmBuying(spec);
                                               });
}

// --- A subscription

void UICashShopItemSubscriptionArea::Init(const CashShopSpec& spec) {
    const AccountData& account = Player().AccountData;
    productIndex = spec.UniqueIndex;
    Contents->SetActive(spec.ProductType == CashShopProductType::Subscription &&
                        account.IsSubscriptionActivated(productIndex));
    if (!IsShown())
        return;

    const SubscriptionPurchaseInfo& held = account.SubscriptionList.At(productIndex);
    const UTCDateTime now = TimeManager::Now(), last = held.LastReceiveDateTime;
    const bool isReceived = TimeManager::IsTheSameDate(last, now);
    const TimeSpan daysAhead =
        held.EndDateTime - TimeManager::GetMidnightOfDate(TimeManager::ServerNow()); // after today
    RemainDaysLabel->Text =
        Format(ConstString.UI_SubscriptionRemainFormat, held.EndDateTime.ToString(ConstString.DatePattern));
    RemainCountLabel->Text =
        Format(ConstString.UI_SubscriptionRemainReceiveCountFormat, daysAhead.Days() + (isReceived ? 0 : 1));
    ReceiveButton->SetEnabled(!isReceived);
    ReceiveButtonLabel->Text = isReceived ? DurationUIProcedure::GetCountdownLabel(last.AddDays(1) - now)
                                          : std::string(ConstString.UI_SubscriptionReceive);
}

void UICashShopItemSubscriptionArea::OnButtonClicked_DailyReceive() {
    Game().Network().CashShop.GetSubscriptionGoods(
        {productIndex},
        [](const SubscriptionGoodsResultInfo& answer) {
            if (answer.SubscriptionInfo)
                Player().AccountData.AddSubscriptionInfo(*answer.SubscriptionInfo);
            UiWinSimpleNotification::CreateA1(ConstString.UI_SubscriptionGoodsReceived);
        },
        Telling(
            {{ServerFailureType::SubscriptionGoodsAlreadyReceived, ConstString.UI_SubscriptionGoodsReceived},
             {ServerFailureType::SubscriptionIsNotActivated, ConstString.UI_FailureText}}));
}

} // namespace inn
