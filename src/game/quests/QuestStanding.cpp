#include "quests/QuestStanding.h"

#include "app/account/PlayerData.h"
#include "quests/main/MainQuestDataManager.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

Holdings PlayerHoldings() {
    return {.ItemCount = [](int) { return 0; }, // TODO(items): GetMiscItemTotalCount
            .FloorLevel =
                [](LevelType type) {
                    const auto floor = Player().LevelManager->FindLevel(type);
                    return floor ? floor->Level : 0;
                }};
}

bool IsScenarioStageCleared(std::string_view uniqueName) {
    // TODO(dungeons): StageClearInfoManager.IsCleared, in place of StagesClearedAtLogin
    return Player().MainQuestDataManager->StagesClearedAtLogin.Contains(uniqueName);
}

void HandOverItems(const std::vector<ItemNeed>&) {
    // TODO(items): RemoveMiscItem
}

std::vector<std::shared_ptr<ItemInstance>> ReceiveItems(const List<ItemInfo>&) {
    return {}; // TODO(items): Unpack and AddItem
}

void RefreshQuestPanel() {
    // TODO(pub): QuestInfo.Init of the inn menu
}

} // namespace inn
