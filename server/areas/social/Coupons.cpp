// Coupons: codes that are handed out in public, each good once for every player.
#include "data/constants/MailTypes.h"
#include "engine/records/Derive.h"
#include "foundation/text/Unicode.h"
#include "server/game/Routes.h"
#include "server/rules/Mail.h"

#include <algorithm>

namespace inn::server {

struct UsedCoupons {
    static constexpr std::string_view Collection = "used coupons"; // by user id
    List<Text> Codes = Empty;
};

namespace {

struct Coupon {
    std::string_view Code; // in small letters; it may be typed in any
    int Gold, Gems;
};

constexpr Coupon coupons[] = {
    {"warmhearth", 10'000, 100}, // on the notice board
};

void Redeem(Player& player, const Text& typed) {
    const auto coupon =
        std::ranges::find_if(coupons, [&](const Coupon& each) { return IsWord(Trim(typed), each.Code); });
    Require(coupon != std::end(coupons), ServerFailureType::InvalidCouponCode);
    List<Text>& used = player.World.Store.Edit<UsedCoupons>(player.Account.Info.userId).Codes;
    const Text code(coupon->Code);
    Require(!used.Contains(code), ServerFailureType::AlreadyReceivedCouponCode);
    used.Add(code);
    SendMail(player, SharedConstants::MailType_CouponRewardGold,
             Enclosure::Money(MoneyTypes::Gold, coupon->Gold));
    SendMail(player, SharedConstants::MailType_CouponRewardGem,
             Enclosure::Money(MoneyTypes::Gem, coupon->Gems));
}

const Routes routes{
    {&services::Coupon::GetCouponRewardsFromUserInputCode, &Redeem},
};

} // namespace

} // namespace inn::server

DESCRIBE(inn::server::UsedCoupons);
