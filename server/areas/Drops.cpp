// What the player picks up from the floor of the inn. The client decides what drops, so all that the server
// can hold is how often a day that pays. Beyond that a tap brings nothing, and is not refused: an honest
// player may pick up after midnight what fell before it.
#include "data/formulas/TouchDrops.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "data/quests/EventSpecManagers.h"
#include "engine/core/Random.h"
#include "engine/records/Derive.h"
#include "foundation/time/TimeManager.h"
#include "server/game/Routes.h"
#include "server/rules/Rewards.h"

#include <algorithm>

namespace inn::server {

// Gold and gems are counted in the account itself, since the client reads those.
struct LitterCounts {
    static constexpr std::string_view Collection = "litter"; // by user id

    int Litter = 0, Scrolls = 0;
    UTCDateTime LastLitter, LastScroll;
};

namespace {

constexpr TouchDropLimit litterLimit{40, 0}, scrollLimit{20, 0};
constexpr int pantryDropSet = 1;
constexpr int litterWorthKeepingIn100 = 50;
constexpr int leastGold = 10, mostGold = 40;

// Counts one more, unless the day's are used up.
bool Counts(TouchDropLimit limit, int& count, UTCDateTime& last) {
    const UTCDateTime now = UTCDateTime::Now();
    const UTCDateTime day = TimeManager::GetServerTime(now.AddHours(-limit.ResetHour));
    last = std::min(last, now); // the clock may have been ahead
    if (last < TimeManager::GetMidnightOfDate(day).AddHours(limit.ResetHour))
        count = 0;
    if (count >= limit.MostInADay)
        return false;
    ++count;
    last = now;
    return true;
}

LitterCounts& LitterOf(Player& player) {
    return player.World.Store.Edit<LitterCounts>(player.Account.Info.userId);
}

int DrawFromPantry() { return Need(Specs().ItemDropSetManager).SelectRandomDropInfo(pantryDropSet).itemId; }

int GrantOne(Player& player, int item) {
    Grant(player.Account, Reward{.Items = {{item, 1}}});
    return item;
}

int GetTrash(Player& player) {
    LitterCounts& counts = LitterOf(player);
    if (!Counts(litterLimit, counts.Litter, counts.LastLitter) ||
        SharedRandom().Next(100) >= litterWorthKeepingIn100)
        return 0;
    return GrantOne(player, DrawFromPantry());
}

// Something that the event collects. Where the tables have no such event, it is as good as litter.
int GetScroll(Player& player) {
    LitterCounts& counts = LitterOf(player);
    if (!Counts(scrollLimit, counts.Scrolls, counts.LastScroll))
        return 0;
    std::vector<int> wanted;
    for (const auto* const event :
         Need(Specs().CollectEventSpecManager).GetAllEventList(CollaborationType::Summer))
        wanted.insert(wanted.end(), event->CollectItemIndexs.begin(), event->CollectItemIndexs.end());
    return GrantOne(player, wanted.empty() ? DrawFromPantry()
                                           : wanted[SharedRandom().Next(static_cast<int>(wanted.size()))]);
}

int GetGold(Player& player) {
    AccountInfo& info = player.Account.Info;
    if (!Counts(TouchGoldLimit, info.TouchEventGoldAcquiredCount, info.LastTouchEventGoldTime))
        return 0;
    const int gold = SharedRandom().Next(leastGold, mostGold + 1);
    Grant(player.Account, CostType::Gold, gold);
    return gold;
}

int GetGem(Player& player) {
    AccountInfo& info = player.Account.Info;
    if (!Counts(TouchGemLimit, info.TouchEventGemAcquiredCount, info.LastTouchEventGemTime))
        return 0;
    Grant(player.Account, CostType::Gem, 1);
    return 1;
}

const Routes drops{
    {&services::TouchEvent::GetTrash, &GetTrash},
    {&services::TouchEvent::GetGold, &GetGold},
    {&services::TouchEvent::GetGem, &GetGem},
    {&services::CollectEvent::GetPropFromTavern, &GetScroll},
};

} // namespace

} // namespace inn::server

DESCRIBE(inn::server::LitterCounts);
