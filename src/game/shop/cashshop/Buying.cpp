#include "shop/cashshop/Buying.h"

#include "app/GameInstance.h"
#include "app/Telling.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/shop/CashShopSpecs.h"
#include "data/texts/ConstString.h"
#include "foundation/time/TimeManager.h"
#include "items/ItemInventoryData.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "quests/missions/MissionManager.h"
#include "shop/cashshop/CashShopDataManager.h"
#include "shop/gacha/GachaRequests.h"
#include "social/mail/MailBox.h"
#include "ui/dialogs/IfStill.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/dialogs/WinAmountOfGoodsGained.h"

#include <stdexcept>

namespace inn {

namespace {

using Buying = CashShopConfirmBuyingProcedure;
using Product = CashShopProductType;

[[noreturn]] void RejectReward() { throw std::runtime_error("invalid cash shop product reward."); }

void BuyByAds(const CashShopSpec& spec) {
    const auto resendFiveTimes = [left = std::make_shared<int>(5)](ServerFailureType) {
        return (*left)-- > 0 ? FailoverActions::Retry : FailoverActions::RunDefaultFailover;
    };
    Game().Network().CashShop.BuyProductByAds(
        {.ProductIndex = spec.UniqueIndex, .PurchaseCostType = CostType::Ads, .HeroNameToPurchase = ""},
        [](const PurchaseResultByAds& info) {
            Buying::UpdateAdsStatusInUserData(info);
            UiWinSimpleNotification::CreateA1(ConstString.UI_PurchaseNotification);
        },
        resendFiveTimes);
}

// While the player reads, an event's discount may end, or the next free draw come due: then the question
// comes anew.
std::function<void()> AtThisPrice(const CashShopSpec& spec, void (*buy)(const CashShopSpec&)) {
    const auto price = [&spec] {
        return CashShopHelper::CheckCanFreePurchase(spec) ? 0 : UICashShopUtils::ShownPrice(spec);
    };
    return IfStill(price, [&spec, buy] { buy(spec); }, [&spec] { Buying::ConfirmBuying(spec); });
}

void ConfirmGoods(const CashShopSpec& spec) {
    UiWinSimpleConfirmUse::Create(
        spec.PriceType, UICashShopUtils::ShownPrice(spec),
        Format(ConstString.UI_Cashshop_PurchaseMsgFormat, UICashShopUtils::NameOf(spec)),
        AtThisPrice(spec, &Buying::ConfirmBuyHandler));
}

void ConfirmDraw(const CashShopSpec& spec, std::string_view question, void (*draw)(const CashShopSpec&)) {
    if (!CashShopHelper::CheckRoomFor(spec))
        return;
    Buying::CheckFreePurchase(spec, [&] {
        const int price = Player().AccountData.IsShopTutoCleared ? UICashShopUtils::ShownPrice(spec) : 0;
        UiWinSimpleConfirmUseGem::Create(price, question, AtThisPrice(spec, draw));
    });
}

// Gems, or else gold.
void ShowGain(const Map<CostType, int>& moneys) {
    const CostType shown = moneys.Contains(CostType::Gem) ? CostType::Gem : CostType::Gold;
    if (const int* const amount = moneys.Find(shown); amount && *amount >= 1)
        WinAmountOfGoodsGained::Create(shown, *amount);
}

} // namespace

// --- Asking

void Buying::ConfirmBuying(const CashShopSpec& spec) {
    if (!CashShopHelper::CheckIsOnSale(spec))
        return;
    const CostType price = spec.PriceType;
    switch (spec.ProductType) {
    case Product::Gem:
    case Product::Package:
        if (price == CostType::Ads)
            BuyByAds(spec);
        else if (price == CostType::Gem)
            ConfirmGoods(spec);
        break;
    case Product::Gold:
        if (price == CostType::Gold || price == CostType::Gem)
            ConfirmGoods(spec);
        break;
    case Product::HeroGacha:
        if (price == CostType::Ads)
            RequestGachaProcedure::RequestHeroGacha(CostType::Ads, 0, spec.UniqueIndex);
        else if (price == CostType::Gem)
            ConfirmDraw(spec, ConstString.UI_Gacha_ConfirmRandomHireHeroByGemMsg,
                        &CreateGachaPopUpProcedure::CreateConfirmHeroGachaPopUp);
        break;
    case Product::EquipGacha:
        ConfirmDraw(spec, ConstString.UI_Gacha_ConfirmRandomSummonEquipByGemMsg,
                    &CreateGachaPopUpProcedure::CreateConfirmEquipGachaPopUp);
        break;
    default: break;
    }
}

void Buying::CheckFreePurchase(const CashShopSpec& spec, const std::function<void()>& next) {
    if (!CashShopHelper::CheckCanFreePurchase(spec))
        return next();
    const bool isHero = spec.ProductType == Product::HeroGacha;
    const auto request =
        isHero ? &RequestGachaProcedure::RequestHeroGacha : &RequestGachaProcedure::RequestEquipGacha;
    UiWinSimpleConfirm::CreateB1(
        isHero ? ConstString.UI_CashShop_ConfirmHeroGachaFreePurchaseMsgFormat
               : ConstString.UI_CashShop_ConfirmEquipGachaFreePurchaseMsgFormat,
        [request, index = spec.UniqueIndex] { request(CostType::FreePurchase, 0, index); });
}

void Buying::ConfirmBuyHandler(const CashShopSpec& spec) {
    const auto bought = [&spec](const BoughtCashShopProductInfo& answer) {
        CashShopHelper::PaymentCost(answer);
        if (spec.ProductType == Product::Package) {
            UiWinSimpleNotification::CreateA1(ConstString.UI_PurchaseNotification);
        } else {
            CashShopHelper::ReceiveGoods(answer);
            ShowGain(answer.ReceivedMoneys);
        }
        CashShopHelper::UpdateChargedMoney(answer);
        CashShopHelper::UpdatePurchaseCounts(answer);
    };
    Game().Network().CashShop.BuyProduct(
        {.ProductIndex = spec.UniqueIndex, .PurchaseCostType = spec.PriceType, .CostAmount = spec.Price},
        bought,
        Telling({{ServerFailureType::ArenaTicketIsFull, ConstString.UI_ArenaTicketIsFull},
                 {ServerFailureType::HonorArenaTicketIsFull, ConstString.UI_HonorArenaTicketIsFull}}));
}

void Buying::UpdateAdsStatusInUserData(const PurchaseResultByAds& info) {
    AccountData& account = Player().AccountData;
    if (info.ClearHistory)
        account.ClearAdsWatchHistory();
    account.AddAdsWatch(info.AdsID, info.LastWatchTime, info.AdsCount);
}

bool CashShopHelper::CheckCanFreePurchase(const CashShopSpec& spec) {
    const AccountData& account = Player().AccountData;
    if (!account.IsShopTutoCleared || spec.FreePurchaseIntervalHour < 1)
        return false;
    const FreePurchaseHistoryInfo* const last = account.FreePurchaseHistory.Find(spec.UniqueIndex);
    return !last || last->NextPurchaseTime.AddSeconds(1) < TimeManager::Now();
}

bool CashShopHelper::CheckIsOnSale(const CashShopSpec& spec) {
    const bool isOnSale = Player().AccountData.IsShopTutoCleared || spec.CanBeFirst();
    if (!isOnSale)
        UiWinSimpleNotification::CreateA1(ConstString.UI_CashShop_FirstHeroFirst);
    return isOnSale;
}

bool CashShopHelper::CheckRoomFor(const CashShopSpec& spec) {
    if (spec.ProductType != Product::HeroGacha && spec.ProductType != Product::EquipGacha)
        return true;
    const auto inventory =
        spec.ProductType == Product::HeroGacha ? InventoryType::Hero : InventoryType::Equipment;
    const bool isFull = Player().InventoryData->IsUsingTemporarySlots(inventory);
    if (isFull)
        CommonProcedure::CreateNotEnoughInventoryPopUp(inventory);
    return !isFull;
}

// --- Answers

void CashShopHelper::PaymentCost(const BoughtCashShopProductInfo& answer) {
    AccountData& account = Player().AccountData;
    if (!account.IsShopTutoCleared)
        return;
    if (answer.UsedType == CostType::FreePurchase)
        account.FreePurchaseHistory.Set(answer.UsedFreePurchase->CashShopSpecIndex, *answer.UsedFreePurchase);
    else
        AccountProcedure::Pay(answer.UsedType, answer.UsedAmount);
}

void CashShopHelper::ReceiveGoods(const BoughtCashShopProductInfo& answer) {
    for (const auto& [type, amount] : answer.ReceivedMoneys) {
        switch (type) {
        case CostType::Gold: AccountProcedure::IncreaseGold(amount, true); break;
        case CostType::Gem: AccountProcedure::IncreaseGem(amount); break;
        case CostType::None: Player().MailBox->UpdateNow(); break; // they were sent by mail
        default: RejectReward();
        }
    }
}

void CashShopHelper::UpdateChargedMoney(const BoughtCashShopProductInfo& answer) {
    Player().AccountData.UpdateChargedMoney(
        {.ChargedGem = answer.PaidGemAmount, .ChargedGold = answer.PaidGoldAmount});
}

void CashShopHelper::UpdatePurchaseCounts(const BoughtCashShopProductInfo& answer) {
    Player().AccountData.PackageProductPurchaseTime = answer.PackageProductPurchaseTime;
    Player().AccountData.PackageProductPurchaseCount = answer.PackageProductPurchaseCount;
}

std::vector<std::shared_ptr<HeroData>>
CashShopHelper::GetHeroGachaResult(const BoughtCashShopProductInfo& answer) {
    if (answer.NewHeroes.IsMissing())
        RejectReward();
    std::vector<std::shared_ptr<HeroData>> heroes;
    for (const HeroInfo& hero : answer.NewHeroes) {
        heroes.push_back(ReceiveHero(hero));
        Player().MissionManager->AddMissionCount(QuestMissionTypes::NewGainedHeroCount, 1);
    }
    return heroes;
}

ItemList CashShopHelper::GetEquipGachaResult(const BoughtCashShopProductInfo& answer) {
    if (answer.NewEquips.IsMissing())
        RejectReward();
    return ReceiveItems(answer.NewEquips);
}

} // namespace inn
