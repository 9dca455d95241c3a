// Signing in and opening accounts, looking up other players, and the digests of the downloaded
// tables. What the account itself consists of is in AccountInfo.h.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Heroes.h"
#include "wire/Items.h"
#include "wire/types/Accounts.h"

#include <cstdint>

namespace inn {

// Signs in with the token of the player's platform account, or of a guest.
struct LoginRequestInfo {
    Text AccessToken;
    PlatformTypes LoginPlatformType{};
    PlatformTypes DevicePlatformType{};
    Text FCMToken; // where push messages reach this device
    inn::LanguageType LanguageType{};
};

// The answer to a login. The key signs every later request.
struct AuthLoginToClient {
    Text AccountID;
    int SessionIndex = 0;
    Text apikey;
    UTCDateTime apikey_timestamp;
};

// Opens a new account under the name that the player has chosen.
struct CreateAccountRequestInfo {
    Text UserName;
    Text AccessToken;
    PlatformTypes DevicePlatformType{};
    PlatformTypes PlatformType{};
    inn::LanguageType LanguageType{};
    Text FCMToken;
};

// Ties a guest's account to a platform account, so that it can be played on other devices.
struct AccountLinkRequestInfo {
    Text AccessToken;
    PlatformTypes PlatformType{};
};

// When the running or announced maintenance ends, and what the title screen says about it.
struct MaintenanceStatusInfo {
    UTCDateTime EndTime;
    Text Message;
};

// Another player's account as friends, guild masters and searches see it.
struct AccountEnquiryResult {
    Text AccountID;
    std::int64_t UserID = 0;
    Text UserName;
    int AccountLevel = 0;
    UTCDateTime LastLoginTime;
    Record<AccountMascotInfo> Mascot;
};

// The downloaded design tables: the client sends what it has and is told what has changed.

// One table file: its digest and its size in bytes.
struct SpecCrcInfo {
    Text MD5Value;
    std::int64_t FileSize = 0;
};

// All table files of this device by file name, with the digest over all their digests.
struct SpecCrcDataInfo {
    Text MD5Value;
    std::int64_t TotalSize = 0;
    Map<Text, SpecCrcInfo> SpecCrcMap;
};

// One inventory in full, asked for when the client's picture of it proves wrong. Heroes or items
// are missing, whichever was not asked for.
struct InventoryRefreshResultInfo {
    int InvenSize = 0;
    Map<std::int64_t, ItemInfo> ItemInventory;
    Map<std::int64_t, HeroInfo> HeroInventory;
};

// Shared with the server, but neither sent nor received by this client.

// --- Not used by the game yet

// A platform account and the device it is used on.
struct PlatformAccountInfo {
    Text AccessToken;
    PlatformTypes Platform{};
    PlatformTypes DevicePlatform{};
};

} // namespace inn
