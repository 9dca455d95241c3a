// What a stage pays, in every mode. Boosts of the account and of running events add up.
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
int GrantHeroExp(Player& player, const Run& run, int exp); // to each member, also one who fell
List<ItemInfo> GrantDrops(Account& account, int dropSet, int fewest, int most);
int RefundStamina(Account& account, const Run& lostRun); // half of it

} // namespace inn::server
