#include "quests/QuestStanding.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/items/ItemInstance.h"
#include "data/stages/StageSpecs.h"
#include "dungeons/progress/StageProgress.h"
#include "items/ItemInventoryData.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestProcedure.h"
#include "wire/Items.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

Holdings PlayerHoldings() {
    return {.ItemCount = [](int item) { return Player().InventoryData->GetMiscItemTotalCount(item); },
            .FloorLevel =
                [](LevelType type) {
                    const auto floor = Player().LevelManager->FindLevel(type);
                    return floor ? floor->Level : 0;
                }};
}

bool IsScenarioStageCleared(std::string_view uniqueName) {
    const StageSpec* const stage = QuestStageSpecSearchProcedure::FindQuestStageSpecByName(uniqueName);
    return stage && Game().StageClearInfoManager->IsCleared(*stage);
}

void HandOverItems(const std::vector<ItemNeed>& needs) {
    for (const ItemNeed need : needs)
        Player().InventoryData->RemoveMiscItem(need.Item, need.Count);
}

ItemList ReceiveItems(const List<ItemInfo>& rewards) {
    ItemList items;
    for (const ItemInfo& reward : rewards) {
        items.push_back(ItemInstance::Unpack(reward));
        Player().InventoryData->AddItem(items.back(), true);
    }
    return items;
}

void RefreshQuestPanel() {
    // TODO(pub): QuestInfo.Init of the inn menu
}

} // namespace inn
