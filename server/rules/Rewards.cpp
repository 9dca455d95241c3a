#include "server/rules/Rewards.h"

#include "data/SpecManagers.h"
#include "data/account/InnLevel.h"
#include "data/account/Stamina.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "engine/records/Clone.h"
#include "server/game/Refuse.h"
#include "server/rules/Missions.h"

namespace inn::server {

static void GrantItems(Account& account, int index, int count, List<ItemInfo>& granted) {
    if (index == ItemGenBaseSpec::InvalidIndex || count == 0)
        return;
    Require(count > 0, ServerFailureType::MinusCount);
    const int atOnce = ItemGenSpecManager::IsEquipment(ItemSpec(index)) ? 1 : count;
    for (; count > 0; count -= atOnce)
        granted.Add(Grant(account, NewItem(index, atOnce)));
}

Granted Grant(Account& account, const Reward& reward) {
    Granted granted;
    for (const auto& [type, amount] : reward.Money)
        Grant(account, type, amount);
    GiveAccountExp(account, reward.AccountExp);
    for (const auto& [index, count] : reward.Items)
        GrantItems(account, index, count, granted.Items);
    for (const int set : reward.DropSets) {
        if (set != ItemDropSetSpec::InvalidDropSetId)
            GrantItems(account, Need(Specs().ItemDropSetManager).SelectRandomDropInfo(set).itemId, 1,
                       granted.Items);
    }
    for (const Text& name : reward.Heroes) {
        if (!SpecItemStringNullChecker::isNone(name))
            granted.Heroes.Add(Clone(Grant(account, NewHero(name))));
    }
    return granted;
}

void GiveAccountExp(Account& account, int exp) {
    if (exp <= 0)
        return;
    Need(Specs().PlayerLevelSpec);
    AccountInfo& info = account.Info;
    const InnLevel::Growth growth = InnLevel::After(info.level, info.exp + exp);
    info.exp = growth.Exp;
    while (info.level < growth.Level) {
        SetMission(account, QuestMissionTypes::InnLevel, ++info.level);
        Grant(account, CostType::Stamina, StaminaRules::ForReaching(info.level));
    }
}

} // namespace inn::server
