// The veteran at the blacksmith's.
#pragma once

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/items/ItemInstance.h"
#include "facilities/blacksmith/windows/UiWinBlacksmith.h"
#include "items/ItemInventoryData.h"
#include "tests/game/support/ListTouches.h"
#include "world/cutscenes/InnEventCameraControl.h"

namespace inn {

class BlacksmithFixture : public ListTouches {
protected:
    static int Count(int kind) { return Player().InventoryData->GetMiscItemTotalCount(kind); }
    static ItemPtr Stack(int kind) { return Player().InventoryData->FindMiscItems(kind).at(0); }
    static ItemPtr Piece(int kind) {
        const ItemList& pieces = Player().InventoryData->EquipItemList;
        const auto found = std::ranges::find(pieces, kind, &ItemInstance::BaseItemIndex);
        return found == pieces.end() ? nullptr : *found;
    }
    static std::int64_t Gold() { return Player().AccountData.GoldCount; }
    static bool IsShowOn() { return SceneObjects().InnEventCameraControl->IsEventOpen(); }

    UiWinBlacksmith& OpenWindow() {
        Advance(0.4);
        TapAndSettle("MenuCategory_Inn/Button");
        Advance(0.6);
        TapAndSettle("MenuItem_Blacksmith/BackgroundSprite");
        return Top<UiWinBlacksmith>();
    }
    void BeginShow() {
        Tap("ConfirmButton");
        AdvanceUntil(IsShowOn);
    }
    void AwaitResult() {
        AdvanceUntil([] { return !IsShowOn(); });
        Frame();
        Settle();
    }
};

} // namespace inn
