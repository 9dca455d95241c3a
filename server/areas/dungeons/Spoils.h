// What a stage pays, in every mode. Boosts of the account, of its gym and of running events add up.
#pragma once

#include "server/rules/Rewards.h"
#include "server/rules/Runs.h"

namespace inn::server {

struct Player;

bool IsEventOn(const Account& account, LimitedEventType type);
int ExpBoostPercent(const Account& account);

// These grant, and return what they have granted.
int GrantGold(Account& account, int gold);
int GrantAccountExp(Account& account, int exp);
// To each member, also one who fell. A skill may make more of it.
struct HeroExpGains {
    int BeforeSkills = 0;
    List<int> Each; // in the order of the members
};
HeroExpGains GrantHeroExp(Player& player, const Run& run, int exp);
List<ItemInfo> GrantDrops(Account& account, int dropSet, int fewest, int most);
int RefundStamina(Account& account, const Run& lostRun); // half of it

} // namespace inn::server
