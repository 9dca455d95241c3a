// The names that players give themselves.
#pragma once

#include "server/accounts/Accounts.h"

namespace inn::server {

// Refuses a name that is not allowed or belongs to another player.
void CheckNewName(const Accounts& accounts, const Text& name);

} // namespace inn::server
