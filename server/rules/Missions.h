// The one place that counts what a player has done, for missions and for quests.
//
// The helpers of this folder count what passes through them: gold, mileage, stamina, new equipment, the
// inn's level and heroes at their highest level. A handler counts the rest.
#pragma once

#include "data/quests/Deed.h"
#include "server/accounts/Account.h"
#include "wire/types/Quests.h"

namespace inn::server {

// The counters for achievements, for today and for this week. The last two begin anew by themselves.
void CountMission(Account& account, QuestMissionTypes type, std::int64_t count = 1);
// For those that hold a level or an index. The furthest scenario stage of all time never falls.
void SetMission(Account& account, QuestMissionTypes type, int value);

// Tells every kind of quest what the player has done, wherever the client calls Deeds::Tell.
void ReportDeed(Account& account, const Deed& deed);

// Each kind of quest registers one next to its routes: const QuestObserver commissions{&Advance};
class QuestObserver {
public:
    using Callback = void (*)(Account&, const Deed&);
    explicit QuestObserver(Callback callback);
};

} // namespace inn::server
