// What the account has bought and what still runs: packages, subscriptions, boosts, and the adverts that
// it has watched today.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Records.h"
#include "wire/Shop.h"

#include <string_view>

namespace inn {

class AccountShopping {
public:
    // By the product's index in the cash shop, here and below.
    Map<int, FreePurchaseHistoryInfo> FreePurchaseHistory;
    Map<int, UTCDateTime> PackageProductPurchaseTime;
    Map<int, int> PackageProductPurchaseCount;

    // --- Subscriptions. One goes on for a day after its end.
    Map<int, SubscriptionPurchaseInfo> SubscriptionList;
    void AddSubscriptionInfo(const SubscriptionPurchaseInfo& subscription);
    bool IsSubscriptionActivated(int cashShopSpecIndex) const;
    static bool IsSubscriptionActivated(const SubscriptionPurchaseInfo& subscription);
    int GetSubscriptionExpBonusCount() const;

    // --- Boosts, in percent; 0 where none runs
    int ExpBoostValue = 0;
    UTCDateTime ExpBoostEndTime;
    int GoldBoostValue = 0;
    UTCDateTime GoldBoostEndTime;
    bool HasExpBoostItemWorking() const;
    bool HasGoldBoostItemWorking() const;

    // --- Adverts by their id. The counts are those of the day on which the last one was watched.
    UTCDateTime LastAdsWatchTime;
    Map<Text, int> DailyAdsHistory;
    bool DoesAdsCountRemain(std::string_view adsID, int dailyMaxCount) const;
    int GetAdsWatchCount(std::string_view adsID) const;
    void AddAdsWatch(std::string_view adsID, UTCDateTime lastAdsWatchTime, int watchCount);
    void ClearAdsWatchHistory() { DailyAdsHistory.Clear(); }

    int SummonPoint = 0;
    bool HasLambertTransformTicket = false;
    bool HasWrenTransformTicket = false;

    // As the player has given it. It limits what can be spent.
    int UserBirthYear = 0;
    int UserBirthMonth = 0;
    void SetBirthDate(int year, int month);

protected:
    void Init(const AccountInfo& info);
};

} // namespace inn
