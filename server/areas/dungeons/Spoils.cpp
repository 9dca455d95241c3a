#include "server/areas/dungeons/Spoils.h"

#include "data/formulas/Events.h"
#include "engine/core/Random.h"
#include "foundation/Rounding.h"
#include "server/rules/Mail.h"

namespace inn::server {

namespace {

int BoostPercent(const Account& account, int ofItem, UTCDateTime itemEnd, LimitedEventType event) {
    return (UTCDateTime::Now() < itemEnd ? ofItem : 0) +
           (IsEventOn(account, event) ? CommonCalculator::GetEventValue(account.Info.EventInfo, event) : 0);
}

int Boosted(int amount, int percent) {
    return Truncated(static_cast<double>(amount) * (100 + percent) / 100);
}

} // namespace

bool IsEventOn(const Account& account, LimitedEventType type) {
    return CommonCalculator::IsEventActivated(account.Info.EventInfo, type, UTCDateTime::Now());
}

int ExpBoostPercent(const Account& account) {
    return BoostPercent(account, account.Info.ExpBoostValue, account.Info.ExpBoostEndTime,
                        LimitedEventType::ExpBoost);
}

int GrantGold(Account& account, int gold) {
    const AccountInfo& info = account.Info;
    gold = Boosted(
        gold, BoostPercent(account, info.GoldBoostValue, info.GoldBoostEndTime, LimitedEventType::GoldBoost));
    Grant(account, CostType::Gold, gold);
    return gold;
}

int GrantAccountExp(Account& account, int exp) {
    GiveAccountExp(account, exp);
    return exp;
}

int GrantHeroExp(Player& player, const Run& run, int exp) {
    Account& account = player.Account;
    exp = Boosted(exp, ExpBoostPercent(account));
    for (HeroInfo* const hero : OwnHeroes(account, run.Retry.PartyMembers))
        GiveHeroExp(player, *hero, exp);
    return exp;
}

List<ItemInfo> GrantDrops(Account& account, int dropSet, int fewest, int most) {
    Reward drops{.DropSets = Empty};
    drops.DropSets.Edit().assign(most > 0 ? SharedRandom().Next(fewest, most + 1) : 0, dropSet);
    return Grant(account, drops).Items;
}

int RefundStamina(Account& account, const Run& lostRun) {
    const int half = lostRun.PaidStamina / 2;
    Grant(account, CostType::Stamina, half);
    return half;
}

} // namespace inn::server
