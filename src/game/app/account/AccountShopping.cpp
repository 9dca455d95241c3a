#include "app/account/AccountShopping.h"

#include "foundation/time/TimeManager.h"

#include <algorithm>

namespace inn {

void AccountShopping::AddSubscriptionInfo(const SubscriptionPurchaseInfo& subscription) {
    SubscriptionList.Set(subscription.CashShopSpecIndex, subscription);
}

bool AccountShopping::IsSubscriptionActivated(int cashShopSpecIndex) const {
    const SubscriptionPurchaseInfo* const subscription = SubscriptionList.Find(cashShopSpecIndex);
    return subscription && IsSubscriptionActivated(*subscription);
}

bool AccountShopping::IsSubscriptionActivated(const SubscriptionPurchaseInfo& subscription) {
    return TimeManager::Now() <= subscription.EndDateTime.AddDays(1);
}

int AccountShopping::GetSubscriptionExpBonusCount() const {
    return static_cast<int>(std::ranges::count_if(SubscriptionList, [](const auto& entry) {
        return entry.second.HasExpBonus && IsSubscriptionActivated(entry.second);
    }));
}

bool AccountShopping::HasExpBoostItemWorking() const { return ExpBoostEndTime > TimeManager::Now(); }
bool AccountShopping::HasGoldBoostItemWorking() const { return GoldBoostEndTime > TimeManager::Now(); }

bool AccountShopping::DoesAdsCountRemain(std::string_view adsID, int dailyMaxCount) const {
    if (dailyMaxCount < 1)
        return false;
    return !TimeManager::IsTheSameDate(LastAdsWatchTime, TimeManager::Now()) ||
           GetAdsWatchCount(adsID) < dailyMaxCount;
}

int AccountShopping::GetAdsWatchCount(std::string_view adsID) const {
    const int* const count = DailyAdsHistory.Find(adsID);
    return count ? *count : 0;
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
