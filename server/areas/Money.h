// What an account pays with.
#pragma once

#include "server/accounts/Account.h"
#include "wire/types/Shops.h"

namespace inn::server {

// Takes the amount, bought money first, or refuses where there is too little.
void Pay(Account& account, CostType type, std::int64_t amount);

} // namespace inn::server
