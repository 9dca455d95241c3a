// The three calendars. Each pays by mail, once on each day on which the player comes; a day left out loses
// nothing. The usual one begins again after 25 days. The event's runs for a week, from the first of each
// month and from the second day of a new inn, whose first has enough to read. The third opens for a player
// who was away for long.
#include "data/constants/SharedConstants.h"
#include "data/formulas/Events.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/rewards/AttendSpecManager.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Mail.h"

namespace inn::server {

namespace {

using namespace SharedConstants;

constexpr int eventDays = 7;

// --- Rewards

template <class T> const T& AnyOf(const std::vector<const T*>& rows) {
    Require(!rows.empty(), ServerFailureType::NoSpec);
    return *rows[SharedRandom().Next(static_cast<int>(rows.size()))];
}

// Of those that draws bring too.
Enclosure AnyEquipment(const AttendSpec& day) {
    auto items = Need(Specs().ItemGenSpec).ItemCategoryMap(ItemCategory::Equipment);
    std::erase_if(items, [&](const ItemGenBaseSpec* item) {
        return item->IsHonor || item->EquipGachaID == 0 ||
               (day.RewardItemRarity != Rarity::Invalid && item->Rarity != day.RewardItemRarity) ||
               (day.RewardItemSubCategory != ItemSubCategory::Random &&
                item->ItemSubCategory != day.RewardItemSubCategory);
    });
    return Enclosure::Items(AnyOf(items).UniqueIndex, day.RewardCount);
}

Enclosure AnyHero(const AttendSpec& day) {
    auto heroes = Need(Specs().HeroSpec).CollectableHeroSpecs();
    std::erase_if(heroes, [&](const HeroSpec* hero) {
        return hero->EvolutionLevel != 0 ||
               (day.RewardHeroGrade != HeroGrade::Invalid && hero->Grade != day.RewardHeroGrade);
    });
    return Enclosure::Hero(AnyOf(heroes).UniqueName);
}

// Each calendar has a type of mail for each kind of reward: "MailType_EventAttendRewardGem".
void SendReward(Player& player, std::string_view calendar, const AttendSpec& day) {
    const auto send = [&](const char* kind, const Enclosure& enclosure) {
        SendMail(player, "MailType_" + std::string(calendar) + "AttendReward" + kind, enclosure);
    };
    switch (day.RewardType) {
    case CostType::Gold: return send("Gold", Enclosure::Money(MoneyTypes::Gold, day.RewardCount));
    case CostType::Gem: return send("Gem", Enclosure::Money(MoneyTypes::Gem, day.RewardCount));
    case CostType::Mileage: return send("HonorPoint", Enclosure::Money(MoneyTypes::Mileage, day.RewardCount));
    case CostType::Stamina: return send("Stamina", Enclosure::Money(MoneyTypes::Stamina, day.RewardCount));
    case CostType::Equipment: return send("Item", AnyEquipment(day));
    case CostType::Hero: return send("Hero", AnyHero(day));
    default: Refuse(ServerFailureType::InvalidCostType);
    }
}

// --- Days

// The one that is on, or else the next: a client finds it begun without asking again.
void ScheduleEvent(Player& player) {
    Record<EventTimeInfo>& event = player.Account.Info.EventInfo.Edit().AttendCheckEventInfo;
    const UTCDateTime now = UTCDateTime::Now();
    if (event && now < event->EventEndTime)
        return;
    UTCDateTime begin = now.MakeYMD().AddDays(1);
    if (event) {
        begin = UTCDateTime(now.Year(), now.Month(), 1);
        while (begin < event->EventEndTime || begin.AddDays(eventDays) <= now)
            begin = begin.AddMonths(1);
    }
    event = EventTimeInfo{.EventBeginTime = begin, .EventEndTime = begin.AddDays(eventDays)};
    player.Account.Attendance.Event_LastReceivedIndex = 0;
}

void BeginDay(AttendInfo& attendance, UTCDateTime now) {
    if (attendance.Comeback_LastReceivedIndex >= ComebackAttendCheckRewardTablePeriodDays)
        attendance.Comeback_AttendRewardEnabled = false;
    if (attendance.LastCheckDate != UTCDateTime() &&
        attendance.LastCheckDate.AddDays(ComebackDayCount) <= now) {
        attendance.Comeback_AttendRewardEnabled = true;
        attendance.Comeback_RewardStartDate = now;
        attendance.Comeback_LastReceivedIndex = 0;
    }
    attendance.LastAttendRewardReceived = attendance.Event_LastAttendRewardReceived =
        attendance.Comeback_LastAttendRewardReceived = false;
    attendance.LastCheckDate = now;
    attendance.NextCheckTime = now.MakeYMD().AddDays(1);
}

AttendInfo UpdateAndGet(Player& player) {
    AttendInfo& attendance = player.Account.Attendance;
    if (const UTCDateTime now = UTCDateTime::Now(); attendance.NextCheckTime <= now)
        BeginDay(attendance, now);
    return attendance;
}

void TrySendRewardMail(Player& player) {
    if (UpdateAndGet(player).LastAttendRewardReceived)
        return;
    const AttendSpecManager& days = Need(Specs().AttendSpecManager);
    AttendInfo& attendance = player.Account.Attendance;
    const UTCDateTime now = UTCDateTime::Now();

    SendReward(player, "", days.Get(attendance.LastReceivedIndex++ % AttendCheckRewardTablePeriodDays + 1));
    attendance.LastAttendRewardReceived = true;
    if (CommonCalculator::IsEventActivated(player.Account.Info.EventInfo, LimitedEventType::AttendCheck,
                                           now)) {
        SendReward(player, "Event", days.EventGet(++attendance.Event_LastReceivedIndex));
        attendance.Event_LastAttendRewardReceived = true;
        attendance.Event_LastReceivedDate = now;
    }
    if (attendance.Comeback_AttendRewardEnabled) {
        SendReward(player, "Comeback", days.ComebackGet(++attendance.Comeback_LastReceivedIndex));
        attendance.Comeback_LastAttendRewardReceived = true;
        attendance.Comeback_LastReceivedDate = now;
    }
}

const CatchUp calendar{{.Timers = &ScheduleEvent}};

const Routes attendance{
    {&services::AttendCheck::UpdateAndGet, &UpdateAndGet},
    {&services::AttendCheck::TrySendRewardMail, &TrySendRewardMail},
};

} // namespace

} // namespace inn::server
