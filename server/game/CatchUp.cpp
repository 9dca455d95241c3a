#include "server/game/CatchUp.h"

#include "data/formulas/Missions.h"
#include "server/game/World.h"

#include <algorithm>
#include <vector>

namespace inn::server {

namespace {

std::vector<CatchUp::Steps>& Registered() {
    static std::vector<CatchUp::Steps> all;
    return all;
}

void RunAll(void (*CatchUp::Steps::*step)(Player&), Player& player) {
    for (const CatchUp::Steps& steps : Registered()) {
        if (steps.*step)
            (steps.*step)(player);
    }
}

// Where the clock was ahead and has been set right, nothing may wait until it shows that time again. A day
// more is no sign of that: it comes from a small step back over midnight. Nor is a date from before the game:
// the computer has lost its own, which will be set right.
void ForgetTheFuture(Account& account, UTCDateTime now) {
    constexpr int firstYear = 2024;
    AccountInfo& info = account.Info;
    account.SeenSinceLogin = std::min(account.SeenSinceLogin, now);
    const UTCDateTime nextDay = CommonCalculator::NextDailyMissionStartTime(now);
    if (account.NextDay <= nextDay.AddDays(1) || now.Year() < firstYear)
        return;
    FriendSystemData& friends = account.Friends;
    for (UTCDateTime* const due :
         {&account.NextDay, &account.Attendance.NextCheckTime, &info.ArenaTicketNextRefillTime,
          &info.HonorArenaNextFreeMatchingListRefreshCountRefillTime, &info.GameRoomGuestInitTime,
          &info.GameRoomClearingHouseInitTime, &info.PubRequestInfo.Edit().NextFreeCommissionTime})
        *due = std::min(*due, nextDay);
    for (auto* const history :
         {&friends.RecentlyFriendRequestHistory, &friends.RecentlyFriendShipPointSendHistory})
        for (FriendRequestHistoryInfo& entry : history->Edit())
            entry.NextRequestableTime = std::min(entry.NextRequestableTime, nextDay);
    account.NextWeek = std::min(account.NextWeek, CommonCalculator::NextWeeklyMissionStartTime(now));

    for (UTCDateTime* const past :
         {&info.LastAdsWatchTime, &info.LastTouchEventGoldTime, &info.LastTouchEventGemTime,
          &info.name_timestamp, &friends.FriendDeleteTimeStamp})
        *past = std::min(*past, now);
    for (auto& [product, time] : info.PackageProductPurchaseTime)
        time = std::min(time, now);
    for (auto& [product, held] : info.SubscriptionList)
        held.LastReceiveDateTime = std::min(held.LastReceiveDateTime, now.MakeYMD());
    for (auto& [product, history] : info.FreePurchaseHistory)
        history.NextPurchaseTime = std::min(history.NextPurchaseTime, now.AddHours(history.LastIntervalHour));
    if (info.EventInfo->GuerrillaEventInfo->EventBeginTime > now.AddDays(7)) // which comes every week
        info.EventInfo = {};                                                 // their areas name the next
}

} // namespace

CatchUp::CatchUp(const Steps& steps) { Registered().push_back(steps); }

void CatchUp::Run(Player& player) {
    Account& account = player.Account;
    const UTCDateTime now = UTCDateTime::Now();
    ForgetTheFuture(account, now);
    if (account.NextDay <= now) {
        account.NextDay = CommonCalculator::NextDailyMissionStartTime(now);
        RunAll(&Steps::NewDay, player);
    }
    if (account.NextWeek <= now) {
        account.NextWeek = CommonCalculator::NextWeeklyMissionStartTime(now);
        RunAll(&Steps::NewWeek, player);
    }
    RunAll(&Steps::Timers, player);
}

} // namespace inn::server
