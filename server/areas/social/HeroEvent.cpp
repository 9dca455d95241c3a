// The event of each calendar month: who brings so many heroes to their highest level is rewarded by mail.
// The notice board lists its rewards.
#include "data/quests/EventSpecManagers.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Mail.h"

namespace inn::server {

namespace {

void SendRewards(Player& player) {
    AccountInfo& info = player.Account.Info;
    const int rewarded = std::exchange(info.HeroMaxLevelCountLastReward, info.HeroMaxLevelCount);
    if (rewarded == info.HeroMaxLevelCount)
        return;
    for (const EventRewardSpec* const reward :
         Need(Specs().EventRewardSpecManager).GetEventRewardList(LimitedEventType::HeroMaxLevel)) {
        if (reward->ConditionCount <= rewarded || reward->ConditionCount > info.HeroMaxLevelCount)
            continue;
        const std::string type = "MailType_HeroMaxLevelEventReward", kind = ToText(reward->RewardType);
        if (const auto money = FromText<MoneyTypes>(kind))
            SendMail(player, type + kind, Enclosure::Money(*money, reward->RewardAmount));
        else if (reward->RewardType == CostType::Hero)
            SendMail(player, type + kind, Enclosure::Hero(reward->RewardHeroUniqueName));
        else
            SendMail(player, type + "Equip",
                     Enclosure::Items(reward->RewardEquipUniqueIndex, reward->RewardAmount));
    }
}

void FollowEvent(Player& player) {
    SendRewards(player);
    AccountInfo& info = player.Account.Info;
    Record<EventTimeInfo>& event = info.EventInfo.Edit().HeroMaxLevelEventInfo;
    const UTCDateTime now = UTCDateTime::Now();
    if (event && now < event->EventEndTime)
        return;
    const UTCDateTime month(now.Year(), now.Month(), 1);
    event = EventTimeInfo{.EventBeginTime = month, .EventEndTime = month.AddMonths(1)};
    info.HeroMaxLevelCount = info.HeroMaxLevelCountLastReward = 0;
}

const CatchUp heroEvent{{.Timers = &FollowEvent}};

} // namespace

} // namespace inn::server
