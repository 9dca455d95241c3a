// The counters of achievements and of daily and weekly missions, and what is rewarded of them: the same for
// the client's copy of the account and for the server's.
#pragma once

#include "wire/AccountInfo.h"
#include "wire/types/Quests.h"

namespace inn {

struct QuestSpec;

struct MissionPeriod {
    Map<Text, int>& Counters;
    List<int>& Rewarded;

    int Count(QuestMissionTypes type) const;
};

namespace MissionRules {

// Throws for a kind of quest that counts nothing.
MissionPeriod PeriodOf(AccountMissions& missions, QuestTypes type);

// An achievement may follow another, and begins once that is rewarded.
bool HasBegun(const AccountMissions& missions, const QuestSpec& mission);

// For all three at once.
void Add(AccountMissions& missions, QuestMissionTypes type, std::int64_t count);
// For counters that hold a level or an index. The furthest scenario stage of all time never falls.
void Set(AccountMissions& missions, QuestMissionTypes type, int value);

// Before its reward is paid, which counts for what comes next.
void Clear(AccountMissions& missions, const QuestSpec& mission);

void BeginDay(AccountMissions& missions);
void BeginWeek(AccountMissions& missions);

} // namespace MissionRules

} // namespace inn
