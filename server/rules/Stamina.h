// An account's stamina (data/account/Stamina.h). It is paid and granted like money, and comes back by itself.
#pragma once

#include "wire/AccountInfo.h"

namespace inn::server {

int MaxStamina(const AccountInfo& info);
// The next point is on its way from the moment in which one is missing.
void RestartSupplyIfFull(AccountInfo& info);

} // namespace inn::server
