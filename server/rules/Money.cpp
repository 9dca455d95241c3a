/*
 * Pays, grants and prices everything that a CostType can name. Each currency is a row in a table
 * of purses that tells how to read and write its field, its ceiling and the failure when it runs
 * short. Pay and Grant look up the row and then add what is special to a currency, such as paid
 * gems, missions or the supply of stamina. Finishing work early is priced from the time left and
 * paid through Pay.
 */
#include "server/rules/Money.h"

#include "data/account/Money.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/FriendSystemDataExtension.h"
#include "data/formulas/Work.h"
#include "foundation/Rounding.h"
#include "server/game/Refuse.h"
#include "server/rules/Missions.h"
#include "server/rules/Stamina.h"

#include <algorithm>
#include <limits>

namespace inn::server {

namespace {

using Failure = ServerFailureType;

// Plain function pointers, so that the whole table can be constexpr.
struct Purse {
    CostType Type;
    std::int64_t (*Get)(const Account&);
    void (*Set)(Account&, std::int64_t);
    std::int64_t Most;
    Failure Lack;
};

// Part chooses the record within the account and Field the number in it. The ceiling and the cast
// both follow from the field's own type, so a field that is widened needs no change here.
template <auto Field, auto Part = &Account::Info> constexpr Purse PurseOf(CostType type, Failure lack) {
    using Number = std::remove_reference_t<decltype(std::declval<Account&>().*Part.*Field)>;
    return {type, [](const Account& account) -> std::int64_t { return account.*Part.*Field; },
            [](Account& account, std::int64_t value) { account.*Part.*Field = static_cast<Number>(value); },
            std::numeric_limits<Number>::max(), lack};
}

constexpr Purse purses[] = {
    PurseOf<&AccountInfo::gold>(CostType::Gold, Failure::NotEnoughGold),
    PurseOf<&AccountInfo::gem>(CostType::Gem, Failure::NotEnoughGem),
    PurseOf<&AccountInfo::paidgem>(CostType::PaidGem, Failure::NotEnoughGem),
    PurseOf<&AccountInfo::mileage>(CostType::Mileage, Failure::NotEnoughMileage),
    PurseOf<&AccountInfo::stamina>(CostType::Stamina, Failure::NotEnoughStamina),
    PurseOf<&AccountInfo::infiniteCoin>(CostType::InfiniteCoin, Failure::NotEnoughInfiniteCoin),
    PurseOf<&AccountInfo::gameroommedal>(CostType::Medal, Failure::GameRoom_NoMedal),
    PurseOf<&AccountInfo::SummonPoint>(CostType::SummonPoint, Failure::NotEnoughSummonPoint),
    PurseOf<&FriendSystemData::FriendShipPoint, &Account::Friends>(CostType::FriendshipPoint,
                                                                   Failure::NotEnoughFriendshipPoint),
};

const Purse& PurseFor(CostType type) {
    // A linear search; a type without a row is refused.
    const auto purse = std::ranges::find(purses, type, &Purse::Type);
    Require(purse != std::end(purses), Failure::InvalidCostType);
    return *purse;
}

void Add(Account& account, CostType type, std::int64_t amount) {
    const Purse& purse = PurseFor(type);
    // Stops at the ceiling without overflowing on the way. With a ceiling of 1000, a balance of
    // 950 and 100 to add, it is min(950, 900) + 100 = 1000. The amount must not be negative, which
    // Grant has checked.
    purse.Set(account, std::min(purse.Get(account), purse.Most - std::min(amount, purse.Most)) +
                           std::min(amount, purse.Most));
}

} // namespace

int Price(std::int64_t each, std::int64_t count) {
    int price = 0;
    Require(each >= 0 && count >= 0, Failure::MinusCount);
    // The product is worked out exactly and must fit an int: 50000 times 50000 is refused rather
    // than wrapped.
    Require(!__builtin_mul_overflow(each, count, &price), Failure::InvalidMoneyAmount);
    return price;
}

std::int64_t Balance(const Account& account, CostType type) { return PurseFor(type).Get(account); }

void Pay(Account& account, CostType type, std::int64_t amount) {
    Require(amount >= 0, Failure::InvalidMoneyAmount);
    // Something free costs nothing in any currency, so this returns even for a type that has no
    // purse.
    if (amount == 0)
        return;
    const Purse& purse = PurseFor(type);
    const std::int64_t balance = purse.Get(account);
    Require(balance >= amount, purse.Lack);
    AccountInfo& info = account.Info;
    switch (type) {
    // Gold and gems keep a paid part in a second field. MoneyRules::Use gets both fields, so these
    // cases return and never reach the plain Set below.
    case CostType::Gold: return MoneyRules::Use(info.gold, info.paidgold, amount);
    case CostType::Gem:
    case CostType::PaidGem: return MoneyRules::Use(info.gem, info.paidgem, amount);
    case CostType::Stamina:
        // Runs while the account still holds its stamina from before the payment; the lower
        // balance is set only after the switch.
        RestartSupplyIfFull(info);
        CountMission(account, QuestMissionTypes::UsedStaminaAmount, amount);
        break;
    default: break;
    }
    purse.Set(account, balance - amount);
}

void Grant(Account& account, CostType type, std::int64_t amount) {
    Require(amount >= 0, Failure::InvalidMoneyAmount);
    if (amount == 0)
        return;
    if (type == CostType::FriendshipPoint) // up to their limit
        return FriendSystemDataExtension::AddFriendShipPoint(account.Friends, amount);
    Add(account, type, amount);
    switch (type) {
    // The full amount counts for the mission, even if the ceiling cut off part of it.
    case CostType::Gold: CountMission(account, QuestMissionTypes::AcquiredGoldAmount, amount); break;
    case CostType::Mileage:
        CountMission(account, QuestMissionTypes::AcquiredMileageAmount, amount);
        ReportDeed(account, Deed::OfEarning(MoneyTypes::Mileage, amount));
        break;
    // Paid gems are part of the gems: granting 10 raises paidgem by 10 and gem by 10.
    case CostType::PaidGem: Add(account, CostType::Gem, amount); break;
    default: break;
    }
}

int PayToFinish(Account& account, UTCDateTime finishTime, int offeredGems) {
    constexpr int clockSlack = 1; // seconds by which a client may be ahead
    const int left = Truncated((finishTime - UTCDateTime::Now()).TotalSeconds());
    // No time left costs nothing, so finished work passes with an offer of 0.
    const auto priceOf = [](int seconds) {
        return seconds > 0 ? CommonCalculator::GetImmediatelyCompleteGemCost(seconds) : 0;
    };
    // The offer is measured against one second less than is left. With 1 second to go the price
    // asked is that of 0 seconds, so a client that already shows the work as done is let through
    // with 0 gems. An offer of 0 that fails gets its own answer, as no gems were meant to be paid.
    Require(offeredGems >= priceOf(std::max(left, 0) - clockSlack),
            offeredGems == 0 ? Failure::FinishTimeIsNotYetCome : Failure::TooLowGemCostToImmediatelyComplete);
    // Never more than was offered, and less if time has passed since the client worked out its
    // price.
    const int price = std::min(priceOf(left), offeredGems);
    Pay(account, CostType::Gem, price);
    return price;
}

void PayOfferToFinish(Account& account, UTCDateTime finishTime, int offeredGems) {
    // PayToFinish has charged the price by the time the rest is paid, so the whole offer goes: of
    // 10 offered at a price of 7, first 7 and then 3. The rest can't be negative, as the price is
    // at most the offer.
    Pay(account, CostType::Gem, offeredGems - PayToFinish(account, finishTime, offeredGems));
}

} // namespace inn::server
