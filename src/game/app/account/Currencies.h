// One row for each currency: what an account has of it, how it pays with it, and how the interface shows
// it. Payment, price labels, confirmations, checks and notices all go by this table.
#pragma once

#include "data/texts/ConstString.h"
#include "engine/core/Math.h"
#include "wire/types/Shops.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace inn {

class AccountData;

// What a player with too little of something is told.
struct ShortageNotice {
    // Where a yes leads. Without a remedy there is nothing to ask, and the notice has one button.
    enum class Remedy { None, GoldShop, GemShop, PackageShop, StaminaRefill };

    Text InterfaceMessages::* Message;
    Text InterfaceMessages::* Name = nullptr; // for the message's {0}
    Remedy Offer = Remedy::None;

    std::string ToText() const;
};

extern const ShortageNotice NotEnoughGold;
extern const ShortageNotice NotEnoughGem;
extern const ShortageNotice NotEnoughMileage;
extern const ShortageNotice NotEnoughStamina;
extern const ShortageNotice NotEnoughMimicCoin;
extern const ShortageNotice NotEnoughFriendshipPoint;
extern const ShortageNotice NotEnoughDungeonTicket;

struct Currency {
    CostType Type = CostType::None;

    // None where the account has no balance of it, or nothing to take from one.
    std::int64_t (*Balance)(const AccountData& account) = nullptr;
    void (*Use)(AccountData& account, int amount) = nullptr;

    std::string_view Icon = {};
    Colour Tint = {};
    // As a price's text may name it, and the same in a letter or two.
    Text InterfaceMessages::* Name = nullptr;
    std::string (*ShortName)() = [] { return std::string("??"); };
    // What a player reads before paying with it. None where nobody is asked.
    Text InterfaceMessages::* UseMessage = nullptr;

    // What the check of a price says, and what those say that have no shop to offer.
    const ShortageNotice* Shortage = nullptr;
    const ShortageNotice* BriefShortage = nullptr;
};

// For a type without a row: one that nobody can pay with, and of which nothing is known.
const Currency& CurrencyOf(CostType type);

} // namespace inn
