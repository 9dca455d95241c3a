// What events of limited time give.
#pragma once

#include "data/quests/EventSpecs.h"
#include "data/tables/SpecDraws.h"
#include "data/tables/SpecMap.h"

#include <string_view>
#include <vector>

namespace inn {

class EventRewardSpecManager {
public:
    EventRewardSpecManager(std::string_view rewards, std::string_view heroDraws, std::string_view equipDraws)
        : rewards(rewards), heroDraws(heroDraws), equipDraws(equipDraws) {}

    std::vector<const EventRewardSpec*> GetEventRewardList(LimitedEventType type) const;
    std::vector<const EventRewardSpec*>
    GetEventRewardListWithConditionType(LimitedEventType eventType,
                                        EventRewardConditionType conditionType) const;

    // --- Not used by the game yet
    // The last step that the count reaches; null where it reaches none.
    const EventRewardSpec* GetCurrentReward(LimitedEventType eventType,
                                            EventRewardConditionType conditionType, int count) const;
    // Null where there is no such reward.
    const EventRewardSpec* GetRewardSpec(int uniqueIndex) const { return byIndex.Find(uniqueIndex); }

    // Both throw where the table has nothing to draw.
    const EventRewardGachaHeroSpec& SelectRandomEventRewardGachaHeroSpec(int tableIndex) const {
        return *PrizesOf(heroDraws, tableIndex).SelectRandomItem();
    }
    const EventRewardGachaEquipSpec& SelectRandomEventRewardGachaEquipSpec(int tableIndex) const {
        return *PrizesOf(equipDraws, tableIndex).SelectRandomItem();
    }

private:
    SpecLoader<EventRewardSpec> rewards;
    SpecMap<EventRewardSpec, &EventRewardSpec::UniqueIndex> byIndex{rewards, Repeated::IsIgnored};
    SpecLoader<EventRewardGachaHeroSpec> heroDraws;
    SpecLoader<EventRewardGachaEquipSpec> equipDraws;
};

class CollectEventSpecManager {
public:
    // Throws where a reward asks for the same item twice.
    explicit CollectEventSpecManager(std::string_view table);

    std::vector<const CollectEventSpec*> GetAllEventList(CollaborationType type) const;

    // --- Not used by the game yet
    // Null where there is no such reward.
    const CollectEventSpec* GetEventSpec(int uniqueID) const { return byID.Find(uniqueID); }

private:
    SpecLoader<CollectEventSpec> specs;
    SpecMap<CollectEventSpec, &CollectEventSpec::UniqueID> byID{specs, Repeated::IsIgnored};
};

} // namespace inn
