// Friends and attendance, as far as the game asks about them by itself.
#include "foundation/codes/QuorvBase36.h"
#include "server/game/Routes.h"

namespace inn::server {

namespace {

FriendSystemData GetFriendSystemData(Player& player) {
    FriendSystemData friends = player.Account.Friends;
    friends.InvitationCode = QuorvBase36::Encode(static_cast<std::uint64_t>(player.Account.Info.userId));
    return friends;
}

// Nobody can make friends yet.
List<AccountEnquiryResult> EnquiryAllFriend(Player&) { return engine::Empty; }

// A day is over at midnight. Its reward comes by mail: until there is any, none is due.
AttendInfo UpdateAndGetAttendance(Player& player) {
    AttendInfo& attendance = player.Account.Attendance;
    const UTCDateTime now = UTCDateTime::Now();
    if (attendance.NextCheckTime <= now) {
        attendance.LastCheckDate = now;
        attendance.NextCheckTime = now.MakeYMD().AddDays(1);
        attendance.LastAttendRewardReceived = true;
    }
    return attendance;
}

const Routes social{
    {&services::Friend::GetFriendSystemData, &GetFriendSystemData},
    {&services::Friend::EnquiryAllFriend, &EnquiryAllFriend},
    {&services::AttendCheck::UpdateAndGet, &UpdateAndGetAttendance},
};

} // namespace

} // namespace inn::server
