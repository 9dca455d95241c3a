// What all kinds of quests ask about the running game, and what they all do to it.
#pragma once

#include "data/quests/QuestGoals.h"
#include "engine/records/List.h"
#include "items/Items.h"
#include "wire/Records.h"
#include "wire/types/Shops.h"

#include <string_view>
#include <vector>

namespace inn {

class HeroData;

// The player's items and floors as they are whenever it is asked.
Holdings PlayerHoldings();
bool IsScenarioStageCleared(std::string_view uniqueName);

// Takes what a quest has asked for out of the inventory, and puts its reward in.
void HandOverItems(const std::vector<ItemNeed>& needs);
ItemPtr ReceiveItem(const ItemInfo& reward);
ItemList ReceiveItems(const List<ItemInfo>& rewards);
std::shared_ptr<HeroData> ReceiveHero(const HeroInfo& reward); // marked as new
int MoneyOf(const ClearMainQuestResultInfo& reward, CostType currency);

// Fills the inn menu's list of running quests anew.
void RefreshQuestPanel();

} // namespace inn
