// A mail as a row shows it. Made from the mail and its template whenever a list is filled, and never kept.
#pragma once

#include "engine/records/Enum.h"
#include "wire/Social.h"

#include <cstdint>

namespace inn {

// The first two form the tab of rewards. Friend requests have their own window, and guild requests none.
NAMED_ENUM(MailBoxType, ItemGachaMailBox, GiftMailBox, FriendRequest, TextMail, GuildJoinRequest,
           Invalid = 99);

struct MailBoxItemData {
    std::int64_t ID = 0;
    Text SenderName;
    Text Message;
    Text RewardIconSpriteName;
    inn::MailBoxType MailBoxType = inn::MailBoxType::Invalid;
    UTCDateTime ExpireTime;
    Text ActionButtonText;
    MailInfoViewOnly SourceData; // as it was then; MailBox has it as it is
};

} // namespace inn
