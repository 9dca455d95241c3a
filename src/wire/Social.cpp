/*
 * Applies DESCRIBE once to each record of wire/Social.h.
 */
#include "wire/Social.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::FriendRequestHistoryInfo);
DESCRIBE(inn::FriendSystemData);
DESCRIBE(inn::MailInfoViewOnly);
DESCRIBE(inn::TextMailSendRequestInfo);
// Result stays raw JSON until GetResult converts it, so the caller must choose T by ActionType
// first.
DESCRIBE(inn::MailActionResult);
DESCRIBE(inn::IssueMoneyResult);
DESCRIBE(inn::IssueMiscItemResult);
DESCRIBE(inn::AttendInfo);
DESCRIBE(inn::DataTransferIssuedCodeInfo);
DESCRIBE(inn::DataTransferRequestInfo);
DESCRIBE(inn::ChatUtilsAddBlockIdRequestInfo);
DESCRIBE(inn::ChatUtilsAddBlockIdResultInfo);
DESCRIBE(inn::ChatUtilsRemoveBlockIdRequestInfo);
DESCRIBE(inn::ChatUtilsRemoveBlockIdResultInfo);
