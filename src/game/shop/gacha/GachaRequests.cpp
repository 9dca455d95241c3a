#include "shop/gacha/GachaRequests.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/shop/CashShopSpecManager.h"
#include "net/NetworkAPI.h"
#include "shell/menu/MenuControl.h"
#include "shop/cashshop/Buying.h"
#include "shop/cashshop/CashShopDataManager.h"
#include "shop/gacha/GachaResultWindows.h"
#include "social/chat/GeneralChannelMessageSender.h"

#include <stdexcept>

namespace inn {

namespace {

using Mission = PubRareRequestMissionType;
using AnswerHandler = void (*)(const BoughtCashShopProductInfo&, const CashShopSpec*);

void Request(CostType type, int cost, int index, AnswerHandler handle) {
    Game().Network().CashShop.BuyProduct(
        {.ProductIndex = index, .PurchaseCostType = type, .CostAmount = cost},
        [=](const BoughtCashShopProductInfo& answer) {
            CashShopHelper::PaymentCost(answer);
            handle(answer, Specs().CashShopSpecManager->GetCashShopSpecByIndex(index));
        });
}

void OnHeroesDrawn(const BoughtCashShopProductInfo& answer, const CashShopSpec* product) {
    const auto heroes = CashShopHelper::GetHeroGachaResult(answer);
    if (answer.AdsStatus)
        CashShopConfirmBuyingProcedure::UpdateAdsStatusInUserData(*answer.AdsStatus);
    for (const HeroInfo& hero : answer.NewHeroes)
        SendChatMessageOverGrade5::TrySendChatMessageOver5GradeHero(hero, false);
    UiWinPopUpCashShopHeroGachaResult::Present(heroes, product);
    SceneObjects().InnBottomMenu->SetNewEvent(MenuItemType::HeroInventory);
    Deeds::Tell({Mission::CashShop, "Hero"});

    AccountData& account = Player().AccountData;
    if (!std::exchange(account.IsShopTutoCleared, true))
        return Deeds::Tell(Mission::ReturnHero);
    CashShopHelper::UpdateChargedMoney(answer);
    if (product)
        account.SummonPoint += product->SummonPoint;
}

void OnEquipmentDrawn(const BoughtCashShopProductInfo& answer, const CashShopSpec* product) {
    const ItemList items = CashShopHelper::GetEquipGachaResult(answer);
    for (const ItemPtr& item : items)
        SendChatMessageOverGrade5::TrySendChatMessageOver5GradeEquip(*item, false);
    UiWinPopUpCashShopEquipGachaResult::Present(items, product);
    SceneObjects().InnBottomMenu->SetNewEvent(MenuItemType::HeroInventory);
    CashShopHelper::UpdateChargedMoney(answer);
}

auto ShortagePopUpOf(CostType type) {
    switch (type) {
    case CostType::Gold: return CashShopHelper::ShowCannotBuyByGoldPopUp;
    case CostType::Gem:
    case CostType::PaidGem: return CashShopHelper::ShowCannotBuyByGemPopUp;
    case CostType::Mileage: return CashShopHelper::ShowCannotBuyByMileagePopUp;
    default: throw std::logic_error(Format("No draw is paid in {0}", type));
    }
}

// An event may have lowered the price: the server takes what was shown, and is told the table's.
void DrawIfPayable(const CashShopSpec& spec, AnswerHandler handle) {
    const auto tellShortage = ShortagePopUpOf(spec.PriceType);
    if (AccountProcedure::CanPay(spec.PriceType, UICashShopUtils::ShownPrice(spec)))
        Request(spec.PriceType, spec.Price, spec.UniqueIndex, handle);
    else
        tellShortage();
}

} // namespace

void RequestGachaProcedure::RequestHeroGacha(CostType type, int cost, int index) {
    Request(type, cost, index, OnHeroesDrawn);
}

void RequestGachaProcedure::RequestEquipGacha(CostType type, int cost, int index) {
    Request(type, cost, index, OnEquipmentDrawn);
}

void CreateGachaPopUpProcedure::CreateConfirmHeroGachaPopUp(const CashShopSpec& spec) {
    if (Player().AccountData.IsShopTutoCleared)
        DrawIfPayable(spec, OnHeroesDrawn);
    else // the first one is free
        Request(spec.PriceType, 0, spec.UniqueIndex, OnHeroesDrawn);
}

void CreateGachaPopUpProcedure::CreateConfirmEquipGachaPopUp(const CashShopSpec& spec) {
    DrawIfPayable(spec, OnEquipmentDrawn);
}

} // namespace inn
