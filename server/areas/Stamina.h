// The energy that dungeons and work take.
#pragma once

#include "wire/AccountInfo.h"

namespace inn::server {

// Adds the points that have come since the last time. Up to the level's maximum there is one in each
// interval; what is above it stays. Without the tables that say so, stamina stands still.
void SupplyStamina(AccountInfo& info);

} // namespace inn::server
