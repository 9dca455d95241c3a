// The game room's shop: draws for medals, each a few times a day.
#include "data/rooms/ArcadeSpecManagers.h"
#include "data/rooms/GuestRules.h"
#include "engine/records/Clone.h"
#include "server/areas/guests/GameRoomDay.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Draws.h"
#include "server/rules/Rewards.h"
#include "server/rules/Work.h"

namespace inn::server {

namespace {

using enum ServerFailureType;
using DrawRequest = GameRoomClaeringHouseGachaRequestInfo;

// Counts the purchase and takes its price.
const ArcadeShopDataSpec& Buy(Account& account, int uniqueIndex, ArcadeShopGachaType type) {
    AccountInfo& info = account.Info;
    OwnFloor(account, LevelType::GameRoom);
    Require((uniqueIndex >= 1 && uniqueIndex <= GuestRules::FixedProductCount) ||
                uniqueIndex == info.GameRoomClearingHouseDailyItemIndex,
            AlreadyTerminatedEvent); // it was yesterday's
    const ArcadeShopDataSpec& product = Need(Specs().ArcadeShopDataSpec).At(uniqueIndex - 1);
    Require(product.GachaType == type, InvalidOperation);
    Require(++info.GameRoomClearingHouseItemPurchaseCnt[GuestRules::PurchaseSlot(product)] <=
                product.MaxPurchaseCount,
            GameRoom_ClearingHouseItemPurchaeCntOver);
    Pay(account, CostType::Medal, product.Price);
    return product;
}

GameRoomClearingHouseRewardGachaResponseInfo
DrawReward(Player& player, const GameRoomClearingHouseRewardGachaRequestInfo& request) {
    const ArcadeShopDataSpec& product =
        Buy(player.Account, request.UniqueIndex, ArcadeShopGachaType::RewardGacha);
    Require(request.RewardGachaTableIndex == product.RewardGachaTableIndex, InvalidOperation);
    const ArcadeShopRewardGachaSpec& prize =
        Need(Specs().ArcadeShopRewardGachaSpec).RewardGachaSpec(product.RewardGachaTableIndex);
    const auto grant = [&](arcade::RewardType type, CostType money) {
        const int amount = prize.RewardType == type ? prize.RewardAmount : 0;
        Grant(player.Account, money, amount);
        return amount;
    };
    return {.UseMedal = product.Price,
            .RewardMedal = grant(arcade::RewardType::Medal, CostType::Medal),
            .RewardGold = grant(arcade::RewardType::Gold, CostType::Gold),
            .RewardStamina = grant(arcade::RewardType::Stamina, CostType::Stamina)};
}

GameRoomClaeringHouseHeroGachaResponseInfo DrawOneHero(Player& player, const DrawRequest& request) {
    Account& account = player.Account;
    NeedRoom(account, InventoryType::Hero);
    const ArcadeShopDataSpec& product = Buy(account, request.UniqueIndex, ArcadeShopGachaType::HeroGacha);
    const auto& group = Need(Specs().ArcadeShopHeroGachaSpec).HeroGachaSpec(product.HeroGachaTableIndex);
    return {Clone(Grant(account, DrawHero(group.HeroGachaID))), product.Price};
}

GameRoomClearingHouseEquipGachaResponseInfo DrawEquipment(Player& player, const DrawRequest& request) {
    Account& account = player.Account;
    NeedRoom(account, InventoryType::Equipment);
    const ArcadeShopDataSpec& product = Buy(account, request.UniqueIndex, ArcadeShopGachaType::EquipGacha);
    const auto& group = Need(Specs().ArcadeShopEquipGachaSpec).EquipGachaSpec(product.EquipGachaTableIndex);
    return {{Grant(account, DrawItem(&ItemGenBaseSpec::EquipGachaID, group.EquipGachaID))}, product.Price};
}

// One kind, with an entry for each piece.
GameRoomClearingHouseMaterialGachaResponseInfo DrawMaterial(Player& player, const DrawRequest& request) {
    Account& account = player.Account;
    NeedRoom(account, InventoryType::Miscellaneous);
    const ArcadeShopDataSpec& product = Buy(account, request.UniqueIndex, ArcadeShopGachaType::MaterialGacha);
    const auto& group =
        Need(Specs().ArcadeShopMaterialGachaSpec).MaterialGachaSpec(product.MaterialGachaTableIndex);
    const ItemInfo piece = DrawItem(&ItemGenBaseSpec::MaterialGachaID, group.MaterialGachaID);
    const int count = SharedRandom().Next(group.RewardAmountMin, group.RewardAmountMax + 1);
    List<ItemInfo> pieces = Empty;
    while (pieces.Count() < count)
        pieces.Add(Grant(account, piece));
    return {pieces, product.Price};
}

GameRoomClearingHouseInitTimeResponseInfo BeginDay(Player& player) {
    AccountInfo& info = player.Account.Info;
    BeginGameRoomDay(info.GameRoomClearingHouseInitTime, GameRoom_ClearingHouseNotInitTime);
    std::ranges::fill(info.GameRoomClearingHouseItemPurchaseCnt.Edit(), 0);
    info.GameRoomClearingHouseDailyItemIndex = Need(Specs().ArcadeShopDataSpec).DailyShopDataSpecGacha();
    return {info.GameRoomClearingHouseInitTime, info.GameRoomClearingHouseDailyItemIndex};
}

void BeginFirstDay(Player& player) {
    if (Specs().ArcadeShopDataSpec && player.Account.Info.GameRoomClearingHouseDailyItemIndex == 0)
        BeginDay(player);
}

const CatchUp firstDay{{.Timers = &BeginFirstDay}};

const Routes clearingHouse{
    {&services::GameRoom::ClearingHouseRewardGacha, &DrawReward},
    {&services::GameRoom::ClearingHouseHeroGacha, &DrawOneHero},
    {&services::GameRoom::ClearingHouseEquipGacha, &DrawEquipment},
    {&services::GameRoom::ClearingHouseMaterialGacha, &DrawMaterial},
    {&services::GameRoom::GameRoomClaeringHouseInitialization, &BeginDay},
};

} // namespace

} // namespace inn::server
