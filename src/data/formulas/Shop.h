// What the shops charge, and when they sell.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/types/Items.h"
#include "wire/types/Shops.h"

#include <string_view>

namespace inn {

struct CashShopSpec;
struct EventInfo;

namespace CommonCalculator {

// A rate of 0.1 takes off a tenth.
int DiscountedCost(int originalCost, float discountRate);
// Draws are cheaper while an event says so.
int ProductPrice(const CashShopSpec& product, const Record<EventInfo>& events, UTCDateTime now);
// Some products are for certain levels of the account, or for those who have bought another one.
bool IsProductOffered(const CashShopSpec& product, int accountLevel, const Map<int, int>& purchaseCountTable);
// To the nearest.
int RoundedPercentageValue(double value);

// Whether a package can be bought again. The maps say when each product was last bought, and how often.
bool PackageProductEnable(const CashShopSpec& product, const Map<int, UTCDateTime>& purchaseTimeTable,
                          const Map<int, int>& purchaseCountTable, UTCDateTime now);
bool IsLuckyShopOpened(UTCDateTime now);

// --- Not used by the game yet

// Not within the last five minutes before its week begins.
bool IsWeeklyPackagePurchasable(UTCDateTime time, const CashShopSpec& product);

// Whose stone a package holds.
ClassType GetHeroClassFromStoneType(CashShopPackageProductType type);
// By which stores know the game.
std::string_view GetBundleIdentifier();
// By year and month of birth.
int GetAge(int year, int month, UTCDateTime now);

} // namespace CommonCalculator
} // namespace inn
