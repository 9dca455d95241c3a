#include "facilities/gameroom/clearinghouse/UiGameRoomClearingHouse.h"

#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/rooms/ArcadeSpecManagers.h"
#include "data/rooms/GuestRules.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/gameroom/clearinghouse/ClearingHouseDraws.h"
#include "items/ItemInventoryData.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "ui/dialogs/IfStill.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/procedures/CommonProcedure.h"

namespace inn {

BINDABLE(UiGameRoomClearingHouse, Component, ProductList);
BINDABLE(UiGameRoomClearingHouseItem, BaseListItem, TitleLabel, SubTitleLabel, DailyCntLabel, CostLabel,
         ItemIcon, PurchaseButtonClicked);

namespace {

int BoughtToday(const ArcadeShopDataSpec& product) {
    return Player().AccountData.GameRoomClearingHouseItemPurchaseCnt[GuestRules::PurchaseSlot(product)];
}

std::optional<InventoryType> InventoryFor(ArcadeShopGachaType type) {
    switch (type) {
    case ArcadeShopGachaType::HeroGacha: return InventoryType::Hero;
    case ArcadeShopGachaType::EquipGacha: return InventoryType::Equipment;
    case ArcadeShopGachaType::MaterialGacha: return InventoryType::Miscellaneous;
    default: return std::nullopt;
    }
}

} // namespace

void UiGameRoomClearingHouse::CreateProductList() {
    const ArcadeShopDataSpecManager& table = *Specs().ArcadeShopDataSpec;
    List<UiGameRoomClearingHouseItem::Data> products = Empty;
    for (int place = 0; place < GuestRules::FixedProductCount; ++place)
        products.Add({&table.At(place)});
    products.Add({&table.At(Player().AccountData.GameRoomClearingHouseDailyItemIndex - 1)});
    ProductList->SetData(products, true);
}

void UiGameRoomClearingHouseItem::OnSetItemData(int, ListEntry data) {
    spec = data.As<Data>().Spec;
    Init();
}

void UiGameRoomClearingHouseItem::Init() {
    ItemIcon->Picture = LoadTexture(spec->IconName);
    TitleLabel->Text = Specs().ArcadeShopLang->FindByName(spec->UiNameID);
    SubTitleLabel->Text = Specs().ArcadeShopLang->FindByName(spec->UiNameSubTextID);
    CostLabel->Text = Format("{0:#,##0}", spec->Price);
    DailyCntLabel->Text =
        Format(ConstString.UI_TodayAttendCheckStatusFormat, BoughtToday(*spec), spec->MaxPurchaseCount);
}

void UiGameRoomClearingHouseItem::PurchaseButtonClicked() {
    const std::optional<InventoryType> inventory = InventoryFor(spec->GachaType);
    if (BoughtToday(*spec) >= spec->MaxPurchaseCount)
        UiWinSimpleNotification::CreateA1(ConstString.UI_GameRoom_ShopDailyPurchaseCountOver);
    else if (inventory && Player().InventoryData->IsUsingTemporarySlots(*inventory))
        CommonProcedure::CreateNotEnoughInventoryPopUp(*inventory);
    else
        UiWinSimpleConfirmUseMedal::Create(
            spec->Price, Format("{0} {1}", TitleLabel->Text, ConstString.UI_GameRoom_ShopConfirmFormatMsg),
            IfStillToday([product = spec, redraw = Bind(this, &UiGameRoomClearingHouseItem::Init)] {
                GameRoomClearingHouseItemGachaBuyProcedure::Buy(*product, redraw);
            }));
}

} // namespace inn
