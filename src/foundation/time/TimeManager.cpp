#include "foundation/time/TimeManager.h"

#include "engine/platform/DeviceClock.h"
#include "foundation/text/Format.h"
#include "foundation/time/DateText.h"
#include "foundation/time/LocalZone.h"

#include <cmath>

namespace inn {

static TimeSpan diffWithServer;         // how far the server's clock is ahead
static TimeSpan diffTimeZoneWithServer; // the device's offset from universal time minus the server's

void TimeManager::SetServerTimeDifference(std::string_view serverTimeString) {
    const UTCDateTime serverTime = UTCDateTime::Parse(serverTimeString);
    const TimeSpan serverOffset = ReadDateText(serverTimeString)->Offset.value_or(TimeSpan());
    diffWithServer = serverTime - UTCDateTime::Now();
    diffTimeZoneWithServer = ZoneOffsetAt(DeviceClock().UniversalTicks()) - serverOffset;
}

UTCDateTime TimeManager::Now() { return UTCDateTime::Now() + diffWithServer; }

UTCDateTime TimeManager::GetServerTime(UTCDateTime clientTime) { return clientTime - diffTimeZoneWithServer; }

UTCDateTime TimeManager::GetClientTime(UTCDateTime serverTime) { return serverTime + diffTimeZoneWithServer; }

bool TimeManager::IsTheSameDay(UTCDateTime utcTime, DayOfWeek dayOfWeek) {
    return GetServerTime(utcTime).DayOfWeek() == dayOfWeek;
}

bool TimeManager::IsTheSameDate(UTCDateTime utcTime1, UTCDateTime utcTime2) {
    return GetServerTime(utcTime1).MakeYMD() == GetServerTime(utcTime2).MakeYMD();
}

UTCDateTime TimeManager::GetMidnightAfter(UTCDateTime utcTime) {
    return GetMidnightOfDate(GetServerTime(utcTime)).AddDays(1);
}

UTCDateTime TimeManager::GetMidnightOfDate(UTCDateTime date) { return GetClientTime(date.MakeYMD()); }

std::string TimeManager::GenTimeStringFromTimeSpan(TimeSpan time) {
    return Format("{0:00}:{1:00}:{2:00}", std::floor(time.TotalHours()), time.Minutes(), time.Seconds());
}

} // namespace inn
