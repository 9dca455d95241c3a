#include "facilities/labor/WorkMaterials.h"

#include "app/account/PlayerData.h"
#include "data/items/ItemSpecs.h"
#include "data/quests/MainQuestSpecs.h"
#include "items/ItemInventoryData.h"
#include "quests/main/MainQuestDataManager.h"

namespace inn {

void RemoveWorkMaterials(const std::vector<int>& items, const std::vector<int>& quantities, int times) {
    for (std::size_t place = 0; place < items.size(); ++place)
        if (items[place] != ItemGenBaseSpec::InvalidIndex && quantities.at(place) > 0)
            Player().InventoryData->RemoveMiscItem(items[place], quantities[place] * times);
}

void RemoveQuestItems(int times) {
    const auto& request = *Player().MainQuestDataManager->CurrentQuestSpec()->QuestItemRequestSpec;
    RemoveWorkMaterials(request.QuestItemIDs, request.QuestItemCounts, times);
}

} // namespace inn
