// The energy that dungeons and work take. It is paid and granted like money, and comes back by itself:
// up to the level's maximum there is one point in each interval; what is above it stays.
#pragma once

#include "wire/AccountInfo.h"

namespace inn::server {

int MaxStamina(const AccountInfo& info);
// The next point is on its way from the moment in which one is missing.
void RestartSupplyIfFull(AccountInfo& info);

} // namespace inn::server
