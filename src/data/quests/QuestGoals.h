// What quests ask for, and when they have it. Main quests, commissions and advent quests go by the same
// rules, in the client and on the server. What moves them on is in Deed.h.
#pragma once

#include "data/quests/AdventSpecs.h"
#include "data/quests/MainQuestSpecs.h"
#include "wire/types/Levels.h"

#include <cstdint>
#include <functional>
#include <string_view>
#include <vector>

namespace inn {

// So many of an item to bring.
struct ItemNeed {
    int Item = 0;
    int Count = 0;
};

// What a goal may ask about the player.
struct Holdings {
    std::function<int(int baseItemIndex)> ItemCount;
    std::function<int(LevelType floor)> FloorLevel; // 0 for one that is not built

    bool Has(const std::vector<ItemNeed>& needs) const;
    // That of the floor that a goal names, or for "All" the lowest of those that are built and can be raised.
    int LevelOf(std::string_view missionTarget) const;
};

namespace QuestGoals {

// Null for a commission.
const MainQuestSpec* AsMainQuest(const PubRequestSpec& request);
// The deed that a request asks for; null where it asks for items or is an emergency.
const PubActingRequestSpec* DeedOf(const PubRequestSpec& request);

// The items that a request asks for, without the empty columns. None where it asks for something else.
std::vector<ItemNeed> NeedsOf(const PubRequestSpec& request);
std::vector<ItemNeed> NeedsOf(const AdventQuestSpec& quest);

// Throws for a kind of request that has no goal.
bool IsReached(const PubRequestSpec& request, int progress, const Holdings& holdings);
bool IsReached(const AdventQuestSpec& quest, int progress, const Holdings& holdings);

// Where a main quest stands as it begins.
int FirstProgress(const MainQuestSpec& quest, const Holdings& holdings, std::int64_t mileage);
// An amount of money as progress, which has 32 bits.
int AsProgress(std::int64_t amount);

// What a change of one stack means for those who collect.
enum class Collecting { Unconcerned, Lacking, JustCompleted, Complete };
Collecting AfterItemChange(const std::vector<ItemNeed>& needs, int baseItemIndex, int stackCount,
                           const Holdings& holdings);

// Targets and contents as tables write them. Both throw for anything else.
LevelType FloorNamed(std::string_view name); // "AlchemyRoom" is the shop
int SpotNumbered(std::string_view number);

} // namespace QuestGoals

} // namespace inn
