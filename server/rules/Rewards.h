// Everything that a player can be given, at once. A single thing is granted under the same name:
//
//     Grant(account, CostType::Gold, 500);
//     answer.RewardHero = Grant(account, NewHero(name));
//     answer.RewardItems = Grant(account, {.AccountExp = 20, .Items = {{potion, 3}}}).Items;
#pragma once

#include "server/rules/Heroes.h"
#include "server/rules/Items.h"
#include "server/rules/Money.h"

namespace inn::server {

// As tables say it: an amount, a kind or a set that is 0 and a name that is empty or "None" give nothing.
struct Reward {
    Map<CostType, int> Money{};
    int AccountExp = 0;
    Map<int, int> Items{}; // counts by kind; each piece of equipment is drawn by itself
    List<int> DropSets{};  // one draw from each
    List<Text> Heroes{};
};

// What was made for it, as the client is told.
struct Granted {
    List<ItemInfo> Items = Empty;
    List<HeroInfo> Heroes = Empty;
};

Granted Grant(Account& account, const Reward& reward);

// Each new level brings its full supply of stamina on top.
void GiveAccountExp(Account& account, int exp);

} // namespace inn::server
