/*
 * Decides whether commissions, main quests and advent quests have what they ask for, from a
 * progress count and from what the player holds. DeedOf and NeedsOf first reduce a quest to one
 * deed or a list of items, and IsReached, FirstProgress and AfterItemChange then judge by that.
 * Counts and floor levels come through the two callbacks in Holdings, which must be set before
 * use, since calling an empty std::function throws.
 */
#include "data/quests/QuestGoals.h"

#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/rooms/RoomSpecs.h"
#include "foundation/text/Format.h"
#include "foundation/text/ReadNumber.h"

#include <algorithm>
#include <limits>
#include <ranges>
#include <stdexcept>

namespace inn {

namespace {

using Mission = PubRareRequestMissionType;

// Pairs the two lists by position, so counts must be at least as long as items. A column whose
// item has no base spec is dropped, which is how unused columns disappear.
std::vector<ItemNeed> KnownNeeds(const std::vector<int>& items, const std::vector<int>& counts) {
    std::vector<ItemNeed> needs;
    for (std::size_t column = 0; column < items.size(); ++column)
        if (Specs().ItemGenSpec->FindBaseSpec(items[column]))
            needs.push_back({items[column], counts[column]});
    return needs;
}

} // namespace

// --- Holdings

bool Holdings::Has(const std::vector<ItemNeed>& needs) const {
    // An empty list of needs counts as met.
    return std::ranges::all_of(needs, [this](ItemNeed need) { return ItemCount(need.Item) >= need.Count; });
}

int Holdings::LevelOf(std::string_view missionTarget) const {
    if (missionTarget != "All")
        return FloorLevel(QuestGoals::FloorNamed(missionTarget));
    // Zero means that no built floor has been found yet. Levels 0, 3 and 2 give 2, as the floor at
    // 0 is skipped; with nothing built the answer stays 0.
    int lowest = 0;
    for (const LevelType floor : ReinforcedFloors)
        if (const int level = FloorLevel(floor); level > 0 && (lowest == 0 || level < lowest))
            lowest = level;
    return lowest;
}

// --- Goals

const MainQuestSpec* QuestGoals::AsMainQuest(const PubRequestSpec& request) {
    const MainQuestSpec* const quest = Specs().MainQuestSpecManager->FindQuestByIndex(request.Id);
    // Compares addresses, not just Ids, because a commission may share its Id with a main quest. A
    // copy of a main quest's row therefore gives null as well.
    return quest == &request ? quest : nullptr;
}

const PubActingRequestSpec* QuestGoals::DeedOf(const PubRequestSpec& request) {
    if (request.RequestType == PubRequestType::Acting)
        return request.ActingSpec;
    // A QuestItem request keeps its deed in the main quest's row, so one that is not itself such a
    // row has none.
    const MainQuestSpec* const quest =
        request.RequestType == PubRequestType::QuestItem ? AsMainQuest(request) : nullptr;
    return quest ? quest->QuestItemRequestSpec : nullptr;
}

std::vector<ItemNeed> QuestGoals::NeedsOf(const PubRequestSpec& request) {
    if (request.RequestType != PubRequestType::Collecting || !request.CollectingSpec)
        return {};
    return KnownNeeds(request.CollectingSpec->ItemID, request.CollectingSpec->Number);
}

std::vector<ItemNeed> QuestGoals::NeedsOf(const AdventQuestSpec& quest) {
    if (quest.RequestType != AdventQuestType::Base || !quest.baseSpec)
        return {};
    return KnownNeeds(quest.baseSpec->ItemID, quest.baseSpec->Num);
}

bool QuestGoals::IsReached(const PubRequestSpec& request, int progress, const Holdings& holdings) {
    // Items are judged by what is held now, and progress is ignored.
    if (request.RequestType == PubRequestType::Collecting)
        return holdings.Has(NeedsOf(request));
    if (request.RequestType == PubRequestType::Playing && request.PlayingSpec)
        return progress >= request.PlayingSpec->ClearConditionNum;
    // A Playing request without its spec also gets here, finds no deed and throws.
    const PubActingRequestSpec* const goal = DeedOf(request);
    if (!goal)
        throw std::invalid_argument(
            Format("Request {0} of the type {1} has no goal.", request.Id, request.RequestType));
    // The floor's present level replaces the caller's progress, so ClearConditionNum is a level
    // here.
    if (goal->MissionType == Mission::FloorReinforce)
        progress = holdings.LevelOf(goal->MissionTarget);
    return progress >= goal->ClearConditionNum;
}

bool QuestGoals::IsReached(const AdventQuestSpec& quest, int progress, const Holdings& holdings) {
    if (quest.RequestType == AdventQuestType::Base)
        return holdings.Has(NeedsOf(quest));
    // Without a rareSpec the quest is simply not reached, where the overload for requests throws.
    return quest.rareSpec && progress >= quest.rareSpec->ClearConditionNum;
}

int QuestGoals::FirstProgress(const MainQuestSpec& quest, const Holdings& holdings, std::int64_t mileage) {
    const PubActingRequestSpec* const goal = DeedOf(quest);
    if (goal && goal->MissionType == Mission::FloorReinforce)
        return holdings.LevelOf(goal->MissionTarget);
    // Only Acting quests start from the mileage already owned; a QuestItem quest with the same
    // goal starts at 0.
    const bool asksForMileage = quest.RequestType == PubRequestType::Acting && goal &&
                                goal->MissionType == Mission::AcquireMoney &&
                                goal->MissionTarget == ToText(MoneyTypes::Mileage);
    return asksForMileage ? AsProgress(mileage) : 0;
}

int QuestGoals::AsProgress(std::int64_t amount) {
    // Clamps before narrowing, so 3,000,000,000 becomes 2,147,483,647 and a negative amount
    // becomes 0.
    return static_cast<int>(std::clamp<std::int64_t>(amount, 0, std::numeric_limits<int>::max()));
}

QuestGoals::Collecting QuestGoals::AfterItemChange(const std::vector<ItemNeed>& needs, int baseItemIndex,
                                                   int stackCount, const Holdings& holdings) {
    // Searches from the back, so the last column counts where an item is listed twice.
    const auto need =
        std::find_if(needs.rbegin(), needs.rend(), [&](ItemNeed each) { return each.Item == baseItemIndex; });
    if (need == needs.rend() || need->Count < 1)
        return Collecting::Unconcerned;
    if (!holdings.Has(needs))
        return Collecting::Lacking;
    // Holdings must already include the change, as stackCount is taken off to get the earlier
    // count. With 5 needed, holding 6 after a change of 2 means 4 before, so JustCompleted;
    // holding 8 means 6 before, so Complete.
    return holdings.ItemCount(baseItemIndex) - stackCount < need->Count ? Collecting::JustCompleted
                                                                        : Collecting::Complete;
}

LevelType QuestGoals::FloorNamed(std::string_view name) {
    const auto floor = name == "AlchemyRoom" ? LevelType::Shop : FromText<LevelType>(name);
    if (!floor)
        throw std::invalid_argument(Format("A quest names the floor {0}, which there is not.", name));
    return *floor;
}

int QuestGoals::SpotNumbered(std::string_view number) {
    int spot = 0;
    if (ReadNumber(number, spot) != std::errc())
        throw std::invalid_argument(Format("A quest names the spot {0}, which is no number.", number));
    return spot;
}

} // namespace inn
