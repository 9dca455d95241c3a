// What quests ask for, and when they have it. Main quests, commissions and advent quests go by the same
// rules, in the client and on the server.
//
//     if (Deed::Of(stage).CountsFor(goal) && progress < goal.ClearConditionNum)
//         ++progress;
#pragma once

#include "data/quests/AdventSpecs.h"
#include "data/quests/MainQuestSpecs.h"
#include "wire/types/Levels.h"

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

struct ExplorationSpec;
struct StageSpec;

// Something that the player has done.
class Deed {
public:
    static Deed Of(const StageSpec& clearedStage);
    static Deed Of(const ExplorationSpec& exploredSpot);
    static Deed OfStage(std::string_view uniqueName, StageType stageType);
    static Deed OfSpot(int uniqueIndex);
    // In the inn. With the name of a work it counts only for goals that name this work.
    static Deed Of(PubRareRequestMissionType type);
    static Deed Of(PubRareRequestMissionType type, std::string_view workName);
    static Deed Of(AdventRareQuestMissionType type);

    // A spot counts at every difficulty, but for an advent, which names one.
    bool CountsFor(const PubActingRequestSpec& goal) const;
    bool CountsFor(const AdventRareQuestSpec& goal) const;

    bool IsStage() const { return stageType.has_value(); }

private:
    PubRareRequestMissionType type{};
    std::optional<std::string> target; // a stage or a work
    std::optional<StageType> stageType;
    std::optional<int> spot;
};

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
