#include "wire/Account.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::LoginRequestInfo);
DESCRIBE(inn::AuthLoginToClient);
DESCRIBE(inn::CreateAccountRequestInfo);
DESCRIBE(inn::AccountLinkRequestInfo);
DESCRIBE(inn::MaintenanceStatusInfo);
DESCRIBE(inn::AccountEnquiryResult);
DESCRIBE(inn::SpecCrcInfo);
DESCRIBE(inn::SpecCrcDataInfo);
DESCRIBE(inn::InventoryRefreshResultInfo);
DESCRIBE(inn::PlatformAccountInfo);
