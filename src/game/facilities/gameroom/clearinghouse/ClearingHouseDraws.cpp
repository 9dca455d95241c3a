#include "facilities/gameroom/clearinghouse/ClearingHouseDraws.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "data/items/ItemInstance.h"
#include "data/rooms/ArcadeSpecs.h"
#include "data/rooms/GuestRules.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "shop/gacha/GachaPresentationManager.h"
#include "shop/gacha/GachaResultWindows.h"
#include "ui/dialogs/WinAmountOfGoodsGained.h"
#include "ui/icons/StandardIconHandler.h"
#include "wire/Guests.h"

namespace inn {

using MaterialResult = UiWinPopupGameRoomClearingHouseMaterialGachaPopupResult;

BINDABLE(UiWinPopupGameRoomClearingHouseMaterialGachaPopupResult, CardRevealWindow);

namespace {

ItemList ReceiveDrawnItems(const List<ItemInfo>& itemList) {
    if (itemList.IsMissing())
        throw std::runtime_error("invalid GameRoomClearingHouse Equip product reward.");
    ItemList items;
    for (const ItemInfo& info : itemList) {
        items.push_back(ItemInstance::Unpack(info));
        Player().InventoryData->AddItem(items.back(), true);
    }
    return items;
}

// --- What each kind of draw brings

void Receive(const GameRoomClearingHouseRewardGachaResponseInfo& prize) {
    AccountProcedure::IncreaseMedal(prize.RewardMedal);
    AccountProcedure::IncreaseGold(prize.RewardGold, true);
    AccountProcedure::IncreaseStamina(prize.RewardStamina);
    const auto show = [](std::string_view icon, int amount) {
        WinAmountOfGoodsGained::Create(ConstString.UI_SellItem_Result, icon, amount);
    };
    if (prize.RewardMedal != 0)
        show("medalicon", prize.RewardMedal);
    else if (prize.RewardGold == 0 && prize.RewardStamina != 0)
        show(ClientConstants::UI_SpriteName_Stamina, prize.RewardStamina);
    else
        show(ClientConstants::UI_SpriteName_CoinIcon, prize.RewardGold);
}

void Receive(const GameRoomClaeringHouseHeroGachaResponseInfo& prize) {
    const auto hero = Player().HeroManager->CreateHeroDataFromHeroInfo(*prize.Hero, true);
    HeroDataManager::CheckAsNewHero(*hero);
    UiWinPopUpCashShopHeroGachaResult::Present({hero});
}

void Receive(const GameRoomClearingHouseEquipGachaResponseInfo& prize) {
    UiWinPopUpCashShopEquipGachaResult::Present(ReceiveDrawnItems(prize.NewEquips));
}

void Receive(const GameRoomClearingHouseMaterialGachaResponseInfo& prize) {
    SceneObjects().GachaPresentationManager->StartOpenBook(
        [items = ReceiveDrawnItems(prize.ResultItems)] { MaterialResult::Create(items); });
}

} // namespace

void GameRoomClearingHouseItemGachaBuyProcedure::Buy(const ArcadeShopDataSpec& spec,
                                                     const std::function<void()>& whenBought) {
    const auto onAnswer = [slot = GuestRules::PurchaseSlot(spec), whenBought](const auto& answer) {
        AccountProcedure::IncreaseGameRoomClearingHouseItemPurchaseCnt(slot);
        AccountProcedure::Pay(CostType::Medal, answer.UseMedal);
        Receive(answer);
        whenBought();
    };
    services::GameRoom& service = Game().Network().GameRoom;
    switch (spec.GachaType) {
    case ArcadeShopGachaType::RewardGacha:
        return service.ClearingHouseRewardGacha({spec.UniqueIndex, spec.RewardGachaTableIndex}, onAnswer);
    case ArcadeShopGachaType::HeroGacha: return service.ClearingHouseHeroGacha({spec.UniqueIndex}, onAnswer);
    case ArcadeShopGachaType::EquipGacha:
        return service.ClearingHouseEquipGacha({spec.UniqueIndex}, onAnswer);
    case ArcadeShopGachaType::MaterialGacha:
        return service.ClearingHouseMaterialGacha({spec.UniqueIndex}, onAnswer);
    }
}

void MaterialResult::Create(const ItemList& newItems) {
    // A copy, since the first piece may have become the inventory's stack.
    const ItemPtr all = ItemInstance::Unpack(newItems.at(0)->Pack());
    all->SetStackCountBeyondMaxStack(static_cast<int>(newItems.size()));
    const Card card{.Stars = static_cast<int>(all->ItemRarity()) + 1,
                    .Fill = [all](StandardIconHandler& icon) { icon.UpdateFrom(all); }};
    Push<MaterialResult>(
        "UI2/Window/GameRoom/GameRoomClearingHouse/WinPopUpGameRoomClearingHouseMaterialGachaResult")
        ->Reveal({card}, LastCard::InGrid, {});
}

} // namespace inn
