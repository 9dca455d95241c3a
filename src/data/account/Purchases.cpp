/*
 * Answers from the stored purchase records what is still active or may be watched again, with the
 * caller supplying the time.
 */
#include "data/account/Purchases.h"

#include "data/constants/VornhollowConstants.h"

namespace inn {

bool Purchases::IsActive(const SubscriptionPurchaseInfo& subscription, UTCDateTime now) {
    // The limit is inclusive: an end at noon on the 10th is active up to and including noon on the
    // 11th.
    return now <= subscription.EndDateTime.AddDays(1);
}

bool Purchases::IsSubscribed(const AccountPurchases& purchases, int cashShopIndex, UTCDateTime now) {
    const SubscriptionPurchaseInfo* const subscription = purchases.SubscriptionList.Find(cashShopIndex);
    return subscription && IsActive(*subscription, now);
}

void Purchases::ForgetEnded(AccountPurchases& purchases, UTCDateTime today) {
    for (const auto& [index, subscription] : purchases.SubscriptionList)
        if (subscription.EndDateTime < today)
            purchases.PackageProductPurchaseCount.Remove(index);
}

int Purchases::AdvertsWatched(const AccountPurchases& purchases, std::string_view advert, bool wasToday) {
    const int* const count = wasToday ? purchases.DailyAdsHistory.Find(advert) : nullptr;
    return count ? *count : 0;
}

UTCDateTime Purchases::NextAdvertTime(const AccountPurchases& purchases) {
    return purchases.LastAdsWatchTime.AddSeconds(VornhollowConstants.Int_RewardVideoIntervalInS);
}

} // namespace inn
