// Friends, mail, attendance and the move to another device.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/RawJson.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/types/Accounts.h"
#include "wire/types/Shops.h"

#include <cstdint>

namespace inn {

// Friends.

// When the same player can be written to again.
struct FriendRequestHistoryInfo {
    std::int64_t UserID = 0;
    UTCDateTime NextRequestableTime;
};

// The player's friendship points and what can still be done with friends today.
struct FriendSystemData {
    std::int64_t FriendShipPoint = 0;
    UTCDateTime FriendShipPointTimeStamp;
    int FriendDeleteRemainingCount = 0;
    UTCDateTime FriendDeleteTimeStamp;
    List<FriendRequestHistoryInfo> RecentlyFriendRequestHistory;
    List<FriendRequestHistoryInfo> RecentlyFriendShipPointSendHistory;
    Text InvitationCode;
    int InvitationCodeEnteredCount = 0;
};

// The mail box. A mail carries an action, which runs when the player takes what is in it.

// A mail as the list shows it.
struct MailInfoViewOnly {
    std::int64_t ID = 0;
    Text SenderName;
    Text MailType; // names the text it is shown with, filled from Parameters
    UTCDateTime SendTime;
    UTCDateTime ExpireTime;
    Map<Text, Text> Parameters;
    bool TextMailRead = false;
    bool IsLocked = false;
};

// Writes to another player, or to the whole guild.
struct TextMailSendRequestInfo {
    Text ReceiverName;
    Text Title;
    Text Message;
};

// What became of a mail when the player took what was in it. The kind of action decides what the
// result is: an IssueMoneyResult, an IssueMiscItemResult, items, heroes, or nothing.
struct MailActionResult {
    MailActionTypes ActionType = MailActionTypes::Invalid;
    std::int64_t MailID = 0;
    RawJson Result;

    template <class T> T GetResult() const { return Result.As<T>(); }
};

// What a mail of the kind MailActionTypes::IssueMoney has paid.
struct IssueMoneyResult {
    MoneyTypes MoneyType{};
    int Count = 0;
};

// What a mail of the kind MailActionTypes::IssueMiscItemAction has given.
struct IssueMiscItemResult {
    int BaseItemIndex = 0;
    int Count = 0;
};

// Attendance: three calendars, one always, one for events, one for players who come back.

// The days counted and rewarded so far.
struct AttendInfo {
    int LastReceivedIndex = 0;
    bool LastAttendRewardReceived = false;
    UTCDateTime LastCheckDate;
    UTCDateTime NextCheckTime;
    int Event_LastReceivedIndex = 0;
    bool Event_LastAttendRewardReceived = false;
    UTCDateTime Event_LastReceivedDate;
    bool Comeback_AttendRewardEnabled = false;
    UTCDateTime Comeback_RewardStartDate;
    int Comeback_LastReceivedIndex = 0;
    bool Comeback_LastAttendRewardReceived = false;
    UTCDateTime Comeback_LastReceivedDate;
    List<UTCDateTime> RecentlyLoginDateList;
};

// The move of an account to another device.

// The code to type in on the new device.
struct DataTransferIssuedCodeInfo {
    Text Code;
    UTCDateTime ExpiryDate;
};

// Fetches the account to this device.
struct DataTransferRequestInfo {
    Text UserName;
    Text Code;
    PlatformTypes PlatformType{};
    Text AccessToken;
};

// Players whose chat messages are not shown.

struct ChatUtilsAddBlockIdRequestInfo {
    std::int64_t BlockId = 0;
};

struct ChatUtilsAddBlockIdResultInfo {
    List<std::int64_t> BlockIdList;
};

struct ChatUtilsRemoveBlockIdRequestInfo {
    std::int64_t BlockId = 0;
};

struct ChatUtilsRemoveBlockIdResultInfo {
    List<std::int64_t> BlockIdList;
};

} // namespace inn
