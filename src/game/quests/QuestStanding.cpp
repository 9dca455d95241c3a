#include "quests/QuestStanding.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/items/ItemInstance.h"
#include "data/stages/StageSpecs.h"
#include "dungeons/progress/StageProgress.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestProcedure.h"
#include "shell/menu/MenuPanel.h"
#include "wire/Items.h"
#include "wire/Quests.h"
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

ItemPtr ReceiveItem(const ItemInfo& reward) {
    const ItemPtr item = ItemInstance::Unpack(reward);
    Player().InventoryData->AddItem(item, true);
    return item;
}

ItemList ReceiveItems(const List<ItemInfo>& rewards) {
    ItemList items;
    for (const ItemInfo& reward : rewards)
        items.push_back(ReceiveItem(reward));
    return items;
}

std::shared_ptr<HeroData> ReceiveHero(const HeroInfo& reward) {
    const auto hero = Player().HeroManager->CreateHeroDataFromHeroInfo(reward, true);
    HeroDataManager::CheckAsNewHero(*hero);
    return hero;
}

int MoneyOf(const ClearMainQuestResultInfo& reward, CostType currency) {
    const int* const amount = reward.RewardMoneys.Find(currency);
    return amount ? *amount : 0;
}

void RefreshQuestPanel() {
    if (const Ref<MenuPanel> menus = MenuPanel::Instance)
        menus->InnMenuController->RefreshQuestInfo();
}

} // namespace inn
