// The four tutorials of a new player. The account names the current one, which begins anew at each start.
#pragma once

#include "server/accounts/Account.h"

namespace inn::server {

// The dungeon's tutorial leads into a run of its own: one that it has left is undone, not resumed.
void TakeBackTutorialRun(Account& account);

} // namespace inn::server
