// Accounts, their platforms and languages, and what reaches the player by mail or notice.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

NAMED_ENUM(PlatformTypes, DEV, GOOGLE, APPLE);
NAMED_ENUM(MarketTypes, DEV, GOOGLE, APPLE);
NAMED_ENUM(SNSTypes, NONE, GOOGLE, APPLE, FACEBOOK, NAVER);
NAMED_ENUM(LanguageType, English, Korean, Chinese, Japanese, Indonesian, Spanish, Portuguese);
NAMED_ENUM(CouponType, Invalid, Global, Unique);

// What happens when the player takes what is in a mail.
NAMED_ENUM(MailActionTypes, Invalid, IssueMoney, IssueEquipmentItemAction, IssueMiscItemAction,
           IssueHeroAction, FriendRequest, TextMail, IssueMultipleItemAction);

NAMED_ENUM(RewardMailType, Maintenance, Comeback);

// The attendance calendars: one always, one for events, one for players who come back.
NAMED_ENUM(AttendType, Normal, Event, Comeback);

NAMED_ENUM(NoticeType, Invalid, Event, Shop, Notice);

// Guest heroes and dungeons that come and go together.
NAMED_ENUM(CollaborationType, None, Summer);

NAMED_ENUM(GenderType, None, Male, Female);

} // namespace inn
