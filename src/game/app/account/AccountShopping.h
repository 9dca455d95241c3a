// What the account has bought and what still runs: packages, subscriptions, boosts, and the adverts that
// it has watched today.
#pragma once

#include "foundation/time/UTCDateTime.h"
#include "wire/AccountInfo.h"

#include <string_view>

namespace inn {

class AccountShopping : public AccountPurchases {
public:
    // --- Subscriptions. One goes on for a day after its end.
    void AddSubscriptionInfo(const SubscriptionPurchaseInfo& subscription);
    bool IsSubscriptionActivated(int cashShopSpecIndex) const;
    static bool IsSubscriptionActivated(const SubscriptionPurchaseInfo& subscription);
    int GetSubscriptionExpBonusCount() const;

    // --- Boosts, in percent; 0 where none runs
    bool HasExpBoostItemWorking() const;
    bool HasGoldBoostItemWorking() const;

    // --- Adverts by their id. The counts are those of the day on which the last one was watched.
    bool DoesAdsCountRemain(std::string_view adsID, int dailyMaxCount) const;
    int GetAdsWatchCount(std::string_view adsID) const;
    void AddAdsWatch(std::string_view adsID, UTCDateTime lastAdsWatchTime, int watchCount);
    void ClearAdsWatchHistory() { DailyAdsHistory.Clear(); }

    // As the player has given it. It limits what can be spent.
    int UserBirthYear = 0;
    int UserBirthMonth = 0;

    // --- Not used by the game yet
    void SetBirthDate(int year, int month);
};

} // namespace inn
