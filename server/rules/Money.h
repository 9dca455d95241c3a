// What an account holds as a number, and what things cost. Gold, mileage and stamina count towards the
// missions here, as they do on the client.
#pragma once

#include "server/accounts/Account.h"
#include "wire/types/Shops.h"

namespace inn::server {

// Of so many pieces. Refuses a negative factor, and a sum that the protocol's numbers can't hold.
int Price(std::int64_t each, std::int64_t count);

// Gold, Gem, PaidGem, Mileage, Stamina, FriendshipPoint, InfiniteCoin, Medal and SummonPoint. Any other
// kind is refused, and so is a negative amount.
std::int64_t Balance(const Account& account, CostType type);
// Takes the amount, bought money first, or refuses where there is too little. 0 of any kind is free.
void Pay(Account& account, CostType type, std::int64_t amount);
void Grant(Account& account, CostType type, std::int64_t amount);

// Takes the gems for the time that a work still needs, and returns how many: none once it is due. The
// price falls while the player reads the dialog, so an offer above it is fine; one below it is refused,
// unless the clocks' difference explains it.
int PayToFinish(Account& account, UTCDateTime finishTime, int offeredGems);
// The same where the answer names no price, and the client takes off its own offer: all of that is taken.
void PayOfferToFinish(Account& account, UTCDateTime finishTime, int offeredGems);

} // namespace inn::server
