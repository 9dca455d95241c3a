/*
 * Picks the rewards of limited events by type and condition, and prepares the lists of items that
 * collection events ask for. The reward queries filter the table anew at each call. The collection
 * manager fills its lists once, while it is built, and a row that repeats an item stops the
 * construction.
 */
#include "data/quests/EventSpecManagers.h"

#include <stdexcept>

namespace inn {

std::vector<const EventRewardSpec*> EventRewardSpecManager::GetEventRewardList(LimitedEventType type) const {
    return rewards.AllWhere([type](const EventRewardSpec& reward) { return reward.EventType == type; });
}

std::vector<const EventRewardSpec*>
EventRewardSpecManager::GetEventRewardListWithConditionType(LimitedEventType eventType,
                                                            EventRewardConditionType conditionType) const {
    return rewards.AllWhere([=](const EventRewardSpec& reward) {
        return reward.EventType == eventType && reward.ConditionType == conditionType;
    });
}

const EventRewardSpec* EventRewardSpecManager::GetCurrentReward(LimitedEventType eventType,
                                                                EventRewardConditionType conditionType,
                                                                int count) const {
    const EventRewardSpec* reached = nullptr;
    for (const EventRewardSpec* const step : GetEventRewardListWithConditionType(eventType, conditionType)) {
        // The loop does not stop early, so the last matching step wins and the steps should rise
        // in count. With steps at 5, 10 and 20, a count of 12 gives the one at 10.
        if (step->ConditionCount <= count)
            reached = step;
    }
    return reached;
}

CollectEventSpecManager::CollectEventSpecManager(std::string_view table) : specs(table) {
    for (CollectEventSpec& event : specs.Rows()) {
        const auto ask = [&event](int item, int count) {
            event.CollectItemIndexs.push_back(item);
            // Add reports false for an item that is already a key. Without the check, the item
            // would stand twice in the list with just one count in the map.
            if (!event.CollectItemCounts.Add(item, count))
                throw std::runtime_error(
                    Format("Collection event {0} asks twice for item {1}.", event.UniqueID, item));
        };
        // The first item is taken as it is, even if 0. The other two are optional, and 0 leaves
        // them out.
        ask(event.CollectItemID_01, event.Count_01);
        if (event.CollectItemID_02 != 0)
            ask(event.CollectItemID_02, event.Count_02);
        if (event.CollectItemID_03 != 0)
            ask(event.CollectItemID_03, event.Count_03);
    }
}

std::vector<const CollectEventSpec*> CollectEventSpecManager::GetAllEventList(CollaborationType type) const {
    return specs.AllWhere([type](const CollectEventSpec& event) { return event.CollaborationType == type; });
}

} // namespace inn
