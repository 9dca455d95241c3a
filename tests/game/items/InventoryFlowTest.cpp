#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/constants/VornhollowConstants.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "items/lists/HeroPicker.h"
#include "items/lists/ItemLists.h"
#include "items/windows/ItemDetailWindows.h"
#include "tests/game/support/GameFixture.h"

namespace inn {
namespace {

class InventoryFlow : public GameFixture {
protected:
    // In a window's frame, below all real windows.
    template <class T> T& Place(std::string_view path) {
        if (frame)
            frame->DestroyNow();
        frame = Instantiate("UI2/Parts/Window", Find("MainUi"));
        frame->Get<Panel>()->Depth = 60;
        return *Instantiate<T>(path, frame->Find("Contents"));
    }
    void TapEntry(const Component& cell) { Tap(Vec2(frame->ToLocal(cell.Owner().Position()))); }

    Ref<Object> frame;
};

TEST_F(InventoryFlow, LocksAnItemAndBuysMoreRoom) {
    EnterInn();
    auto& list = Place<InventoryControllerEquip>("UI2/Item/EquipList");
    list.CreateListContents(nullptr, true, false, true);
    Screenshot("equipment");
    const ItemPtr best = list.IconDataList[0]->TargetData;
    TapEntry(*list.FindIcon(best));
    Settle();
    int changes = 0;
    Top<UiWinPopUpEquipDetail>().OnLockStateChanged += [&](const ItemPtr&) { ++changes; };

    server.Refuse("/inventory/lockequipment", droppedFailure);
    TapAndSettle("LockButton");
    EXPECT_FALSE(best->IsLocked);
    TapAndSettle("LockButton");
    EXPECT_EQ(Top<UiWinPopUpEquipDetail>().LockButtonSprite->Name, "ui_img_lock1");
    EXPECT_EQ(changes, 1);
    Screenshot("equipment-detail");
    TapAndSettle("ConfirmButton");
    EXPECT_TRUE(list.FindIcon(best)->Owner().Find("LockSprite")->IsActive());

    TapAndSettle("SortButton");
    Tap("ByHP");
    Screenshot("equipment-sort");
    TapAndSettle("ConfirmButton");
    TapAndSettle("ExtendButton");
    TapAndSettle("RightButton");
    EXPECT_EQ(TextOf("InvenSizeMax"), std::to_string(100 + VornhollowConstants.InventoryExtendedSize));
    Screenshot("equipment-by-health");

    const auto wearer = Player().HeroManager->AllHiredHeroes[0];
    UiWinPopUpEquipDetail::Create(wearer->Equipments[0]);
    Settle();
    Screenshot("equipment-worn");
    TapAndSettle("LockButton");
    TapAndSettle("ConfirmButton");

    Place<HeroPicker>("UI2/Item/HeroPicker").Begin(ParamType::CookPoint, {wearer});
    Screenshot("hero-picker");
    TapAndSettle("SortButton");
    Screenshot("hero-sort");

    LogInAgain();
    EXPECT_TRUE(Player().InventoryData->FindEquipmentItem(best->InstanceID)->IsLocked);
    EXPECT_TRUE(Player().HeroManager->FindById(wearer->InstanceID)->Equipments[0]->IsLocked);
}

TEST_F(InventoryFlow, TakesTheServersInventoryWhenThatIsFull) {
    Seed([](server::Account& account) { account.Info.invensizematerial = 500; });
    EnterInn();
    auto& list = Place<InventoryControllerConsumable>("UI2/Item/MiscList");
    list.CreateListContents(true, false, true);
    Screenshot("stacks");
    TapEntry(*list.FindIcon(list.IconDataList[0]->TargetData));
    Settle();
    Screenshot("stack-detail");
    TapAndSettle("ConfirmButton");
    TapAndSettle("SortButton");
    Tap("ShowAll"), Tap("ShowFood");
    Screenshot("stack-sort");
    TapAndSettle("ConfirmButton");
    ASSERT_FALSE(list.IconDataList.empty());
    for (const ItemContext& entry : list.IconDataList)
        EXPECT_EQ(entry->TargetData->BaseSpec().ItemSubCategory, ItemSubCategory::Food);
    TapAndSettle("ExtendButton");
    EXPECT_EQ(Message(), ConstString.UI_InventorySizeIsAlreadyMaxMsg);
    TapAndSettle("OKButton");

    // The fixture compares both inventories at the end.
    Player().InventoryData->EquipItemList.pop_back();
    Player().InventoryData->AddMiscItem(7001, 5);
    for (const auto& [failure, message] :
         {std::pair(ServerFailureType::NoEquipmentInventorySpace,
                    ConstString.UI_NotEnoughEquipInventorySizeMsg),
          std::pair(ServerFailureType::NoMiscInventorySpace, ConstString.UI_NotEnoughMiscInventorySizeMsg)}) {
        server.Refuse("/item/craft", failure);
        Game().Network().Item.Craft(7401);
        Settle();
        EXPECT_EQ(Message(), message);
        TapAndSettle("OKButton");
    }
}

} // namespace
} // namespace inn
