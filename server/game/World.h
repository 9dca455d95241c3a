// What all handlers share. One request is answered at a time, so that nothing here needs a lock.
#pragma once

#include "server/accounts/Accounts.h"
#include "server/accounts/NewAccounts.h"
#include "server/game/Sessions.h"
#include "server/tables/TableFiles.h"

namespace inn::server {

struct World {
    server::Accounts Accounts;
    server::NewAccounts NewAccounts;
    server::Sessions Sessions;
    server::TableFiles TableFiles;
};

// The player who asks.
struct Player {
    server::World& World;
    server::Account& Account;
};

} // namespace inn::server
