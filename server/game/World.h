// What all handlers share. One request is answered at a time, so that nothing here needs a lock.
#pragma once

#include "server/accounts/Accounts.h"
#include "server/accounts/NewAccounts.h"
#include "server/game/Sessions.h"
#include "server/store/Store.h"
#include "server/tables/TableFiles.h"

#include <cstdint>
#include <map>

namespace inn::server {

struct World {
    server::Store& Store; // guilds, ladders, counters: all that is kept beside the accounts
    server::Accounts Accounts;
    server::NewAccounts NewAccounts;
    server::TableFiles TableFiles;
    // These are not rolled back. Sessions change in Store.AfterCommit.
    server::Sessions Sessions{};
    std::map<std::int64_t, int> WrongTransferCodes{}; // by user id, since the last code was issued
};

// The player who asks.
struct Player {
    server::World& World;
    server::Account& Account;
};

} // namespace inn::server
