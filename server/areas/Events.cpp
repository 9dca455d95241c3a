// The calendar of the events that come round by themselves. The notice board tells of each; what it changes
// is read where a draw is priced or a victory paid.
#include "server/accounts/Account.h"
#include "server/game/CatchUp.h"
#include "server/game/World.h"

namespace inn::server {

namespace {

using enum DayOfWeek;

struct Event {
    Record<EventTimeInfo> EventInfo::* Known;
    int Week, Weeks; // the first week of four is {0, 4}
    DayOfWeek Day;
    int Hour, Hours, Value;
};

constexpr Event calendar[] = {
    {&EventInfo::GuerrillaEventInfo, 0, 1, Friday, 0, 4 * 24, 1},
    {&EventInfo::GuerrillaGoldBoostEventInfo, 0, 1, Saturday, 18, 4, 2}, // as many times the gold
    // In between, one in each week. Values are in percent.
    {&EventInfo::ExpBoostEventInfo, 0, 4, Wednesday, 0, 2 * 24, 50},
    {&EventInfo::GachaDiscountEventInfo, 1, 4, Wednesday, 0, 2 * 24, 20},
    {&EventInfo::GoldBoostEventInfo, 2, 4, Wednesday, 0, 2 * 24, 50},
    {&EventInfo::HeroGachaProbEventInfo, 3, 4, Wednesday, 0, 2 * 24, 0}, // draws have a column for it
};

// The one that is on, or else the next: a client finds it begun without asking again.
void Schedule(Record<EventTimeInfo>& known, const Event& event) {
    const UTCDateTime now = UTCDateTime::Now(), firstMonday(2024, 1, 1);
    if (known && now < known->EventEndTime)
        return;
    const int day = (static_cast<int>(event.Day) + 6) % 7, period = 7 * event.Weeks;
    UTCDateTime begin = firstMonday.AddDays(7 * event.Week + day).AddHours(event.Hour);
    if (const TimeSpan since = now - begin.AddHours(event.Hours); since >= TimeSpan())
        begin = begin.AddDays((since.Days() / period + 1) * period);
    known = EventTimeInfo{
        .EventBeginTime = begin, .EventEndTime = begin.AddHours(event.Hours), .EventValue = event.Value};
}

void FollowCalendar(Player& player) {
    EventInfo& events = player.Account.Info.EventInfo.Edit();
    for (const Event& event : calendar)
        Schedule(events.*event.Known, event);
}

const CatchUp events{{.Timers = &FollowCalendar}};

} // namespace

} // namespace inn::server
