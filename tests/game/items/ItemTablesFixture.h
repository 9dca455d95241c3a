// A signed-in player without a server, with all the game's tables. A test may edit the rows of items.
#pragma once

#include "data/SpecOrder.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "tests/foundation/LogLines.h"
#include "tests/game/ui/DialogFixture.h"

namespace inn {

class ItemTablesFixture : public DialogFixture {
protected:
    // The last digit of equipment is its rarity.
    static constexpr int blade = 1103, bow = 1303, mail = 2102, ring = 3102, attackRune = 4102, fang = 5102;
    static constexpr int bread = 6001, tonic = 6101, wheat = 7001, meat = 7002;

    ItemTablesFixture() {
        for (int group = SpecStep::BeforeDownload; group <= SpecStep::LastGroup; ++group)
            CreateSpecManagers(specs, group);
        player.LocalStorage.Load(1);
        account.EquipItemInventorySize = account.MiscItemInventorySize = account.HeroInventorySize = 10;
    }

    ItemGenBaseSpec& Row(int index) {
        return const_cast<ItemGenBaseSpec&>(*specs.ItemGenSpec->FindBaseSpec(index));
    }

    ItemPtr Make(int index, ItemInfo info = {}) {
        info.Id = info.Id ? info.Id : ++lastId;
        info.BaseItemIndex = index;
        info.StackCount = std::max(info.StackCount, 1);
        info.InnerGrade =
            info.InnerGrade == ItemInnerGrade::Invalid ? ItemInnerGrade::Grade2 : info.InnerGrade;
        info.MainValueFactor = 1;
        return ItemInstance::Unpack(info);
    }
    ItemPtr Give(int index, ItemInfo info = {}) {
        const ItemPtr item = Make(index, std::move(info));
        inventory.AddItem(item, false);
        return item;
    }
    std::shared_ptr<HeroData> Hire(std::string_view uniqueName, int level = 1) {
        return player.HeroManager->CreateHeroDataWithoutActor(uniqueName, ++lastId, level, 0, 0, {}, true,
                                                              false);
    }

    ItemInventoryData& inventory = *player.InventoryData;
    TestLog log;

private:
    std::int64_t lastId = 0;
};

} // namespace inn
