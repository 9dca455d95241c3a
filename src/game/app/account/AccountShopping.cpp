#include "app/account/AccountShopping.h"

#include "data/account/Purchases.h"
#include "foundation/time/TimeManager.h"

#include <algorithm>

namespace inn {

void AccountShopping::AddSubscriptionInfo(const SubscriptionPurchaseInfo& subscription) {
    SubscriptionList.Set(subscription.CashShopSpecIndex, subscription);
}

bool AccountShopping::IsSubscriptionActivated(int cashShopSpecIndex) const {
    return Purchases::IsSubscribed(*this, cashShopSpecIndex, TimeManager::Now());
}

bool AccountShopping::IsSubscriptionActivated(const SubscriptionPurchaseInfo& subscription) {
    return Purchases::IsActive(subscription, TimeManager::Now());
}

int AccountShopping::GetSubscriptionExpBonusCount() const {
    return static_cast<int>(std::ranges::count_if(SubscriptionList, [](const auto& entry) {
        return entry.second.HasExpBonus && IsSubscriptionActivated(entry.second);
    }));
}

bool AccountShopping::HasExpBoostItemWorking() const { return ExpBoostEndTime > TimeManager::Now(); }
bool AccountShopping::HasGoldBoostItemWorking() const { return GoldBoostEndTime > TimeManager::Now(); }

bool AccountShopping::DoesAdsCountRemain(std::string_view adsID, int dailyMaxCount) const {
    return GetAdsWatchCount(adsID) < dailyMaxCount;
}

int AccountShopping::GetAdsWatchCount(std::string_view adsID) const {
    const bool wasToday = TimeManager::IsTheSameDate(LastAdsWatchTime, TimeManager::Now());
    return Purchases::AdvertsWatched(*this, adsID, wasToday);
}

void AccountShopping::AddAdsWatch(std::string_view adsID, UTCDateTime lastAdsWatchTime, int watchCount) {
    if (adsID.empty())
        return;
    LastAdsWatchTime = lastAdsWatchTime;
    DailyAdsHistory.Set(adsID, watchCount);
}

void AccountShopping::SetBirthDate(int year, int month) {
    UserBirthYear = year;
    UserBirthMonth = month;
}

} // namespace inn
