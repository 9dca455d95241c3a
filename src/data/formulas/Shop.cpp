/*
 * Sets the price of shop products and decides who is offered them and when a package can be bought
 * again. The caller passes in the time, the events and the account's purchases, so nothing is
 * remembered between calls. Event discounts run through DiscountedCost, and weekly packages
 * compare places in the week through DayOfShopWeek.
 */
#include "data/formulas/Shop.h"

#include "data/constants/SharedConstants.h"
#include "data/formulas/Events.h"
#include "data/shop/CashShopSpecs.h"
#include "foundation/Rounding.h"

#include <algorithm>
#include <cmath>

namespace inn::CommonCalculator {

namespace {

// How far a day is into the week that begins on the reset day.
int DayOfShopWeek(UTCDateTime time, DayOfWeek resetDay) {
    // Adding 7 keeps the difference from going below zero. With Sunday as 0 and a reset on
    // Wednesday (3), Tuesday gives (2 + 7 - 3) % 7 = 6, the last day of the week.
    return (static_cast<int>(time.DayOfWeek()) + 7 - static_cast<int>(resetDay)) % 7;
}

} // namespace

int DiscountedCost(int originalCost, float discountRate) {
    // Fractions fall in the buyer's favour: a quarter off 99 leaves 74.25, so 74.
    return Truncated(std::floor((1 - discountRate) * static_cast<float>(originalCost)));
}

int RoundedPercentageValue(double value) { return Truncated(value + 0.5); }

int ProductPrice(const CashShopSpec& product, const Record<EventInfo>& events, UTCDateTime now) {
    constexpr LimitedEventType discount = LimitedEventType::GachaDiscount;
    if (product.ShopType != CashShopType::GachaShop || !IsEventActivated(events, discount, now))
        return product.Price;
    // The event states whole percents, so 30 becomes a rate of 0.3.
    return DiscountedCost(product.Price, static_cast<float>(GetEventValue(events, discount)) / 100);
}

bool IsProductOffered(const CashShopSpec& product, int accountLevel,
                      const Map<int, int>& purchaseCountTable) {
    constexpr int none = -1;
    // For the required product it is enough to have an entry in the table; the count itself is not
    // looked at.
    return accountLevel >= product.MinAccountLevelLimit &&
           (product.MaxAccountLevelLimit == none || accountLevel <= product.MaxAccountLevelLimit) &&
           (product.AfterSpecPurchasedLimit == none ||
            purchaseCountTable.Contains(product.AfterSpecPurchasedLimit));
}

bool PackageProductEnable(const CashShopSpec& product, const Map<int, UTCDateTime>& purchaseTimeTable,
                          const Map<int, int>& purchaseCountTable, UTCDateTime now) {
    if (product.ShopType != CashShopType::PackageShop)
        return false;
    const UTCDateTime* const last = purchaseTimeTable.Find(product.UniqueIndex);
    // A package without a purchase time is open whatever its interval or count.
    if (!last)
        return true;

    const int days = (now - *last).Days();
    const int* const count = purchaseCountTable.Find(product.UniqueIndex);
    const bool isLeft = !count || *count < product.MaxPurchaseCount;
    switch (product.PurchaseDuration) {
    case CashShopPackageIntervalType::Day: return days >= 1;
    case CashShopPackageIntervalType::Week:
        // Within seven days, an earlier place in the week than at the purchase means that the
        // reset day has passed. With a reset on Monday, a purchase on Saturday (5) and a visit on
        // Tuesday (1) give 5 > 1.
        return days >= 7 || isLeft ||
               DayOfShopWeek(*last, product.ResetDayOfWeek) > DayOfShopWeek(now, product.ResetDayOfWeek);
    // The calendar month counts, not the days passed: bought on 31 January, it is open again on 1
    // February.
    case CashShopPackageIntervalType::Month: return last->Month() != now.Month() || isLeft;
    case CashShopPackageIntervalType::Year: return last->Year() != now.Year();
    // A purchase time alone closes a package with a limit of 1, even if the count table has no
    // entry for it.
    case CashShopPackageIntervalType::Limited: return product.MaxPurchaseCount != 1 && isLeft;
    default: return true;
    }
}

bool IsWeeklyPackagePurchasable(UTCDateTime time, const CashShopSpec& product) {
    // The second test keeps the reset day itself open, where the first one fails. At 23:57 on the
    // day before, both fail.
    return time.AddMinutes(5).DayOfWeek() != product.ResetDayOfWeek ||
           time.DayOfWeek() == product.ResetDayOfWeek;
}

bool IsLuckyShopOpened(UTCDateTime now) {
    const auto& days = SharedConstants::LuckyShopOpenDays;
    return std::ranges::find(days, now.DayOfWeek()) != days.end();
}

ClassType GetHeroClassFromStoneType(CashShopPackageProductType type) {
    switch (type) {
    case CashShopPackageProductType::DealerStone: return ClassType::Dealer;
    case CashShopPackageProductType::TankerStone: return ClassType::Tanker;
    case CashShopPackageProductType::SupporterStone: return ClassType::Supporter;
    case CashShopPackageProductType::ArcherStone: return ClassType::Archer;
    case CashShopPackageProductType::MagicianStone: return ClassType::Magician;
    default: return ClassType::Invalid;
    }
}

std::string_view GetBundleIdentifier() { return SharedConstants::BundleIdentifier_Default; }

// The whole birth month counts as reached: someone born in June 2000 is 19 in May 2020 and 20 from
// 1 June.
int GetAge(int year, int month, UTCDateTime now) { return now.Year() - year - (now.Month() < month ? 1 : 0); }

} // namespace inn::CommonCalculator
