// The one place that counts what a player has done, for missions and for quests.
//
// The helpers of this folder count what passes through them: gold, mileage, stamina, new equipment, the
// inn's level and heroes at their highest level. A handler counts the rest.
#pragma once

#include "server/accounts/Account.h"
#include "wire/types/Quests.h"

#include <vector>

namespace inn::server {

// The counters for achievements, for today and for this week. The last two begin anew by themselves.
void CountMission(Account& account, QuestMissionTypes type, std::int64_t count = 1);
// For those that hold a level or an index. The furthest scenario stage of all time never falls.
void SetMission(Account& account, QuestMissionTypes type, int value);

// Something that main quests, commissions and advents may wait for. A handler reports it wherever the client
// calls MainQuestProcedure: a scenario stage as Dungeon and a daily one as DailyDungeon, with its name; an
// expedition with its UniqueIndex; a raised floor as FloorReinforce, once it has its level.
struct QuestEvent {
    PubRareRequestMissionType Type{};
    Text Target = "";                   // as quests name it: a stage, an expedition, "Craft", "Evolution"
    std::vector<std::int64_t> Heroes{}; // who took part
    int Count = 1;
};

// Tells every observer.
void ReportQuestEvent(Account& account, const QuestEvent& event);

// Each kind of quest registers one next to its routes: const QuestObserver commissions{&Advance};
class QuestObserver {
public:
    using Callback = void (*)(Account&, const QuestEvent&);
    explicit QuestObserver(Callback callback);
};

} // namespace inn::server
