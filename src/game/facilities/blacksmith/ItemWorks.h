// What the blacksmith does at once. Each sends its request; the answer changes the account and starts the
// show at the anvil, which ends with the window of the result. All that happens whether or not the window
// that asked is still there. A refusal takes the default policy and calls nobody.
#pragma once

#include "engine/records/Map.h"
#include "foundation/Names.h"
#include "items/Items.h"

#include <functional>
#include <memory>
#include <string_view>

namespace inn {

struct LevelData;
struct PubQuestItemRequestSpec;

std::shared_ptr<LevelData> BlacksmithFloor(); // null until it is built

// The main quest's own items, while it asks for this BlacksmithWork; or null.
const PubQuestItemRequestSpec* QuestItemsOfWork(std::string_view work);
// Quest items while there are such, and all others the rest of the time.
bool FitsTheQuest(const ItemInstance& item, std::string_view work);

// A stack that is only shown, of any height. Null for no item.
ItemPtr StackToShow(int baseIndex, int count);
ItemList StacksToShow(const Map<int, int>& counts);

struct ItemWorkSteps {
    std::function<void()> Applied{}; // as the show begins
    std::function<void()> Shown{};   // once the window of the result is open
};

void CraftItem(const ItemPtr& recipe, ItemWorkSteps steps);
void DisassembleItems(const ItemList& items, ItemWorkSteps steps);
void ReinforceItem(const ItemPtr& item, int newLevel, const Map<int, int>& materials, ItemWorkSteps steps);
// Another ItemInstance of the same id takes its place, in the inventory or in its hero's slot.
void ReclassifyItem(const ItemPtr& item, int catalystIndex, ItemWorkSteps steps);

} // namespace inn
