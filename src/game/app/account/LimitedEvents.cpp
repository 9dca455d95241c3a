#include "app/account/LimitedEvents.h"

#include "app/account/PlayerData.h"
#include "data/formulas/Events.h"
#include "foundation/time/TimeManager.h"

namespace inn {

bool IsEventOn(LimitedEventType type) {
    return CommonCalculator::IsEventActivated(Player().AccountData.EventInfo(), type, TimeManager::Now());
}

} // namespace inn
