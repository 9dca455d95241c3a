// What a guild offers every day: attendance, donations and its shop.
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Guild.h"
#include "data/guild/GuildSpecManagers.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/guilds/Guilds.h"
#include "server/rules/Draws.h"
#include "server/rules/Mail.h"
#include "server/rules/Money.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

// --- Attendance and donations

// A last day after tomorrow is that of a clock that has been set right.
void OnceADay(UTCDateTime& lastDay, Failure otherwise) {
    const UTCDateTime today = UTCDateTime::Today();
    Require(lastDay < today || lastDay > today.AddDays(1), otherwise);
    lastDay = today;
}

bool AttendCheck(Player& player) {
    const std::int64_t userId = player.Account.Info.userId;
    Guild& guild = OwnGuild(player);
    OnceADay(CardOf(player.World, userId).AttendedDay, Failure::AlreadyGuildAttendChecked);
    Attend(guild, *FindMember(guild, userId));
    return true;
}

int AttendReward(Player& player) {
    const Guild& guild = OwnGuild(player);
    OnceADay(CardOf(player.World, player.Account.Info.userId).RewardedDay,
             Failure::AlreadyGuildAttendRewardReceived);
    const GuildAttendSpec& step =
        Need(Need(Specs().GuildAttendSpecManager).Find(guild.Level, guild.AttendedYesterday),
             Failure::GuildAttendRewardIsNull);
    const int stamina = RaisedBy(guild, GuildFloorType::Cellar, step.StaminaAmount);
    SendMail(player, "MailType_GuildAttendReward", Enclosure::Money(MoneyTypes::Stamina, stamina));
    return stamina;
}

// Each token is a point for the guild.
GuildDonateResponseInfo Donate(Player& player, const GuildDonateRequestInfo& gift) {
    Guild& guild = OwnGuild(player);
    Require((gift.GoldCount == 0 || gift.GoldCount >= VornhollowConstants.GuildDonationGoldCostMin) &&
                (gift.GemCount == 0 || gift.GemCount >= VornhollowConstants.GuildDonationGemCostMin),
            Failure::Packet_WrongPacket);
    Pay(player.Account, CostType::Gold, gift.GoldCount);
    Pay(player.Account, CostType::Gem, gift.GemCount);
    const int tokens = CommonCalculator::CalculateGuildTokenReward(gift.GemCount, gift.GoldCount);
    Require(tokens > 0, Failure::Packet_WrongPacket);
    Contribute(guild, *FindMember(guild, player.Account.Info.userId), {guild.Day, tokens});
    return {tokens};
}

// --- The shop

void Deliver(Player& player, const GuildShopSpec& product) {
    if (product.ProductType == GuildShopProductType::Money) {
        const auto type = engine::FromText<MoneyTypes>(ToText(product.ProductMoneyType));
        Require(type.has_value(), Failure::NoSpec);
        return SendMail(player, "MailType_GuildShop" + std::string(ToText(*type)),
                        Enclosure::Money(*type, product.ProductAmount));
    }
    const auto drawGroup = [&] { return Specs().GuildShopSpecManager->GetGachaID(product.UniqueIndex); };
    if (product.GachaType == GuildShopGachaType::Hero)
        return SendMail(player, "MailType_GuildShopHero", Enclosure::Hero(DrawHero(drawGroup()).UniqueName));
    const int item = product.GachaType == GuildShopGachaType::Item
                         ? DrawItem(&ItemGenBaseSpec::EquipGachaID, drawGroup()).BaseItemIndex
                         : Need(Specs().ItemDropSetManager).SelectRandomDropInfo(product.DropSetID).itemId;
    SendMail(player, "MailType_GuildShopItem", Enclosure::Items(item, product.ProductAmount));
}

void Buy(Player& player, const int& index) {
    OwnGuild(player);
    const GuildShopSpec& product = Need(Need(Specs().GuildShopSpecManager).GetProduct(index));
    Require(product.SortNumber > 0, Failure::NoSpec);
    int& count = CardOf(player.World, player.Account.Info.userId).Purchases[index];
    Require(++count <= product.MaxPurchaseCount, Failure::GuildShopPurchaseCountExceeded);
    Pay(player.Account, product.PriceType, product.Price);
    Deliver(player, product);
}

void Restock(Player& player) {
    if (player.World.Store.Has<GuildCard>(player.Account.Info.userId))
        CardOf(player.World, player.Account.Info.userId).Purchases.Clear();
}

const CatchUp stock{{.NewWeek = &Restock}};

const Routes guildServices{
    {&services::Guild::AttendCheck, &AttendCheck},
    {&services::Guild::AttendReward, &AttendReward},
    {&services::Guild::Donate, &Donate},
    {&services::GuildShop::BuyProduct, &Buy},
};

} // namespace

} // namespace inn::server
