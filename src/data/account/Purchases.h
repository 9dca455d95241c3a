// What an account's purchases still give it, and how many adverts it may watch: the same for window and
// handler.
#pragma once

#include "wire/AccountInfo.h"

#include <string_view>

namespace inn::Purchases {

// A subscription goes on for a day after its end.
bool IsActive(const SubscriptionPurchaseInfo& subscription, UTCDateTime now);
bool IsSubscribed(const AccountPurchases& purchases, int cashShopIndex, UTCDateTime now);
// One that has ended does not count as bought any more, which alone has its product shown.
void ForgetEnded(AccountPurchases& purchases, UTCDateTime today);

// The counts are those of the day on which the last advert was watched, of whatever kind. Whether that is
// today depends on where midnight is.
int AdvertsWatched(const AccountPurchases& purchases, std::string_view advert, bool wasToday);
// After each of them there is a pause.
UTCDateTime NextAdvertTime(const AccountPurchases& purchases);

} // namespace inn::Purchases
