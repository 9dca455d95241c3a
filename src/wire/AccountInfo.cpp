#include "wire/AccountInfo.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::AccountProgress);
DESCRIBE(inn::AccountMissions);
DESCRIBE(inn::AccountPurchases);
DESCRIBE(inn::AccountGames);
DESCRIBE(inn::AccountSeasons);
DESCRIBE_JOINED(inn::AccountInfo, inn::AccountRest, inn::AccountProgress, inn::AccountMissions,
                inn::AccountPurchases, inn::AccountGames, inn::AccountSeasons);
