// What client and server both work out for the bedroom, the game room and the broker.
#pragma once

#include "wire/types/Accounts.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

#include <array>
#include <optional>

namespace inn {
struct ArcadeGuestSpec;
struct ArcadeShopDataSpec;
struct HeroSpec;
struct MercenaryBrokerSpec;
} // namespace inn

namespace inn::GuestRules {

constexpr int BedCount = 4; // as many as the bedroom's template has

// --- The game room's seats and machines

constexpr int SeatCount = 4;
constexpr int SecondsOfARound = 7; // that a guest plays at a seat

// One, three and five with the levels of the office; the room's own level may have brought more.
int MachineCount(int roomLevel, int officeLevel);
// What the room's level adds to the medals of every machine.
float MedalPlusPercent(int roomLevel);
// Without the bonus for the recommended guest. In single precision: 5 % of 100 medals are 4.
int MachineMedals(const ArcadeGuestSpec& machine, float plusPercent);

// --- Its clearing house

constexpr int FixedProductCount = 7;
// Where its purchases of the day are counted. All daily products share the last place.
int PurchaseSlot(const ArcadeShopDataSpec& product);

// --- Its slot machine

constexpr int ReelCount = 3, RowCount = 3;
constexpr std::array Bets{5, 10, 15, 20, 25}; // on each line
// The row, from the top, in which a line crosses each reel.
constexpr std::array<std::array<int, ReelCount>, 5> PayLines{
    {{1, 1, 1}, {0, 0, 0}, {2, 2, 2}, {0, 1, 2}, {2, 1, 0}}};
// The place of a symbol among the nine in view.
constexpr int CellOf(int reel, int row) { return RowCount * reel + row; }

// --- The broker

constexpr int MinimumResidentHeroCount = 4;
constexpr int OfferForLowGrades = 1000; // takes grades 1 to 3, whatever its row says

bool AcceptsGrade(const MercenaryBrokerSpec& offer, HeroGrade grade);
// None for a condition on a stat, which takes a whole hero with its equipment.
std::optional<bool> MeetsCondition(MercenaryConditionType type, float value, const HeroSpec& hero, int level);
// Invalid, and None, for a condition of another kind.
ClassType ToClassType(MercenaryConditionType type);
GenderType ToGenderType(MercenaryConditionType type);

} // namespace inn::GuestRules
