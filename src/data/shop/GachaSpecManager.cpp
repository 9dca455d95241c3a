/*
 * Draws a hero group from the event or the normal table, checking at each call whether the
 * HeroGachaUP event is on.
 */
#include "data/shop/GachaSpecManager.h"

#include "data/formulas/Events.h"

namespace inn {

const GachaHeroSpec& GachaSpecManager::SelectRandomGachaHeroSpec(const Record<EventInfo>& events) const {
    const bool isEvent =
        CommonCalculator::IsEventActivated(events, LimitedEventType::HeroGachaUP, UTCDateTime::Now());
    return *(isEvent ? eventHeroes : normalHeroes).SelectRandomItem();
}

} // namespace inn
