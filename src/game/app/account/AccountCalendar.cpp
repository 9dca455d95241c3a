#include "app/account/AccountCalendar.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/account/Purchases.h"
#include "data/formulas/Events.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"

#include <algorithm>

namespace inn {

static void CatchUp() {
    AccountCalendar::Follow(TimeManager::Now());
    AccountData& account = Player().AccountData;
    Purchases::ForgetEnded(account, TimeManager::GetMidnightOfDate(TimeManager::ServerNow()));
    account.ReloadEventInfo();
}

void AccountCalendar::Follow(UTCDateTime since) {
    UTCDateTime next = TimeManager::GetMidnightAfter(since);
    for (const auto type : {LimitedEventType::GuerrillaDungeon, LimitedEventType::GuerrillaGoldBoost})
        if (const UTCDateTime end = CommonCalculator::EventEndTime(Player().AccountData.EventInfo(), type);
            end > since)
            next = std::min(next, end);
    LoggerYelt::Log("The events will be read anew after {0}", next);
    SceneObjects().RealTimeEventManager->RegisterInstantEvent(next.AddSeconds(1), &CatchUp);
}

} // namespace inn
