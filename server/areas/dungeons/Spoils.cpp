#include "server/areas/dungeons/Spoils.h"

#include "data/formulas/Events.h"
#include "data/formulas/HeroGrowth.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/rooms/RoomSpecManagers.h"
#include "engine/core/Random.h"
#include "foundation/Rounding.h"
#include "server/rules/Items.h"
#include "server/rules/Mail.h"
#include "server/rules/Work.h"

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
    const LevelInfo* const gym = FindFloor(account, LevelType::TrainingRoom);
    const TrainingRoomSpec* const lessons =
        gym ? Need(Specs().TrainingRoomSpecManager).GetSpecOfLevel(gym->Level) : nullptr;
    return BoostPercent(account, account.Info.ExpBoostValue, account.Info.ExpBoostEndTime,
                        LimitedEventType::ExpBoost) +
           (lessons ? Rounded(lessons->ExpBonus * 100) : 0);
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

HeroExpGains GrantHeroExp(Player& player, const Run& run, int exp) {
    Account& account = player.Account;
    HeroExpGains gains{Boosted(exp, ExpBoostPercent(account)), Empty};
    for (HeroInfo* const hero : OwnHeroes(account, run.Retry.PartyMembers)) {
        const int own = CommonCalculator::GetHeroExpFromDungeon(*hero->HeroSkill, gains.BeforeSkills);
        GiveHeroExp(player, *hero, own);
        gains.Each.Add(own);
    }
    return gains;
}

List<ItemInfo> GrantDrops(Account& account, int dropSet, int fewest, int most) {
    Reward drops{.DropSets = Empty};
    drops.DropSets.Edit().assign(most > 0 ? SharedRandom().Next(fewest, most + 1) : 0, dropSet);
    List<ItemInfo> stacks = Empty;
    for (const ItemInfo& drop : Grant(account, drops).Items) {
        const auto same = std::ranges::find(stacks.Edit(), drop.BaseItemIndex, &ItemInfo::BaseItemIndex);
        if (same == stacks.end() || ItemGenSpecManager::IsEquipment(ItemSpec(drop.BaseItemIndex))) {
            stacks.Add(drop);
        } else {
            same->Id = drop.Id;
            same->StackCount += drop.StackCount;
        }
    }
    return stacks;
}

int RefundStamina(Account& account, const Run& lostRun) {
    const int half = lostRun.PaidStamina / 2;
    Grant(account, CostType::Stamina, half);
    return half;
}

} // namespace inn::server
