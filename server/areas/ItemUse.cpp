// Using items. An item's row says how: its UseType, and up to two values.
#include "data/items/ItemSpecs.h"
#include "server/game/Routes.h"
#include "server/rules/Rewards.h"

#include <algorithm>

namespace inn::server {

namespace {

struct Used {
    const ItemGenBaseSpec& Kind;
    int Count;
};

// "All" is one stack, as on the client.
template <class Request> Used TakeToUse(Account& account, const Request& request, std::string_view useType) {
    const ItemGenBaseSpec& kind = ItemSpec(request.UsingItemIndex);
    Require(kind.UseType == useType, ServerFailureType::InvalidItemId);
    const std::int64_t most = request.UseAll ? std::max(kind.MaxStack, 1) : 1;
    const int count =
        static_cast<int>(std::clamp<std::int64_t>(CountItems(account, kind.UniqueIndex), 1, most));
    TakeItems(account, kind.UniqueIndex, count);
    return {kind, count};
}

// So many minutes of so many in a hundred. One that runs is prolonged, by its like only.
void Boost(const Used& used, int& percent, UTCDateTime& end) {
    const UTCDateTime now = UTCDateTime::Now();
    Require(end <= now || percent == used.Kind.UseValue1, ServerFailureType::InvalidItemId);
    percent = used.Kind.UseValue1;
    end = std::max(end, now).AddMinutes(Price(used.Kind.UseValue0, used.Count));
}

UseExpBoostItemResultInfo UseExpBoost(Player& player, const UseExpBoostItemRequestInfo& request) {
    AccountInfo& info = player.Account.Info;
    Boost(TakeToUse(player.Account, request, "ExpBoost"), info.ExpBoostValue, info.ExpBoostEndTime);
    return {
        .ExpBoostValue = info.ExpBoostValue, .UseAll = request.UseAll, .NewEndTime = info.ExpBoostEndTime};
}

UseGoldBoostItemResultInfo UseGoldBoost(Player& player, const UseGoldBoostItemRequestInfo& request) {
    AccountInfo& info = player.Account.Info;
    Boost(TakeToUse(player.Account, request, "GoldBoost"), info.GoldBoostValue, info.GoldBoostEndTime);
    return {
        .GoldBoostValue = info.GoldBoostValue, .UseAll = request.UseAll, .NewEndTime = info.GoldBoostEndTime};
}

UseStaminaItemResultInfo UseStaminaItem(Player& player, const UseStaminaItemRequestInfo& request) {
    const Used used = TakeToUse(player.Account, request, "UseStaminaItem");
    const int gained = Price(used.Kind.UseValue0, used.Count);
    Grant(player.Account, CostType::Stamina, gained);
    return {.IsSuccess = true,
            .UseAll = request.UseAll,
            .UsingItemIndex = request.UsingItemIndex,
            .StaminaGained = gained,
            .CurrentStamina = player.Account.Info.stamina};
}

// Each holds one draw from a drop set. The answer has no place for it: the client asks for its inventory.
UseItemResultInfo OpenCrate(Player& player, const UseItemRequestInfo& request) {
    const Used used = TakeToUse(player.Account, request, "DropSet");
    for (int crate = 0; crate < used.Count; ++crate)
        Grant(player.Account, Reward{.DropSets = {used.Kind.UseValue0}});
    return {.IsSuccess = true, .UseAll = request.UseAll};
}

const Routes itemUse{
    {&services::Inventory::UseExpBoostItem, &UseExpBoost},
    {&services::Inventory::UseGoldBoostItem, &UseGoldBoost},
    {&services::Inventory::UseStaminaItem, &UseStaminaItem},
    {&services::Inventory::UseItem, &OpenCrate},
};

} // namespace

} // namespace inn::server
