/*
 * Keeps three sets of counters, keyed by the text of the mission type, and a list of rewarded
 * missions beside each. Progress goes into all three sets through Add or Set, PeriodOf picks the
 * set and list that belong to a quest type, and Clear marks a mission as rewarded there. BeginDay
 * and BeginWeek empty their own period and leave achievements alone.
 */
#include "data/account/Missions.h"

#include "data/formulas/Missions.h"
#include "data/quests/QuestSpec.h"

#include <algorithm>
#include <limits>
#include <stdexcept>

namespace inn {

int MissionPeriod::Count(QuestMissionTypes type) const {
    const int* const counter = Counters.Find(ToText(type));
    return counter ? *counter : 0;
}

// The result refers to the account's own containers, so writing through it changes the account,
// and it must not outlive missions.
MissionPeriod MissionRules::PeriodOf(AccountMissions& missions, QuestTypes type) {
    switch (type) {
    case QuestTypes::Achievement: return {missions.MissionStates, missions.AchievementClearList};
    case QuestTypes::DailyMission: return {missions.DailyMissionStates, missions.DailyMissionClearList};
    case QuestTypes::WeeklyMission: return {missions.WeeklyMissionStates, missions.WeeklyMissionClearList};
    default: throw std::invalid_argument("Nothing is counted for quests of the type " + ToText(type));
    }
}

bool MissionRules::HasBegun(const AccountMissions& missions, const QuestSpec& mission) {
    return mission.Type != QuestTypes::Achievement || mission.PriorQuestId == QuestSpec::NoPriorQuestId ||
           missions.AchievementClearList.Contains(mission.PriorQuestId);
}

void MissionRules::Add(AccountMissions& missions, QuestMissionTypes type, std::int64_t count) {
    constexpr std::int64_t most = std::numeric_limits<int>::max();
    const Text name = ToText(type);
    for (auto* const counters :
         {&missions.MissionStates, &missions.DailyMissionStates, &missions.WeeklyMissionStates}) {
        int& counter = (*counters)[name];
        // Capping count first keeps the 64-bit sum from overflowing; the sum is then capped again,
        // so 2147483640 plus 10 stays at 2147483647.
        counter = static_cast<int>(std::min(counter + std::min(count, most), most));
    }
}

void MissionRules::Set(AccountMissions& missions, QuestMissionTypes type, int value) {
    const Text name = ToText(type);
    int& ever = missions.MissionStates[name];
    // With 12 stored, a scenario stage index of 8 leaves 12 here, yet the daily and weekly
    // counters become 8.
    ever = type == QuestMissionTypes::ClearedScenarioDungeonStageIndex ? std::max(ever, value) : value;
    missions.DailyMissionStates[name] = missions.WeeklyMissionStates[name] = value;
}

void MissionRules::Clear(AccountMissions& missions, const QuestSpec& mission) {
    // Comes first because it throws for an unsupported type, before anything has changed.
    const MissionPeriod period = PeriodOf(missions, mission.Type);
    period.Rewarded.Add(mission.Id);
    missions.QuestScore += mission.AchievePoint;
    if (mission.Type == QuestTypes::Achievement) {
        int& counter = period.Counters[ToText(mission.MissionType)];
        counter = CommonCalculator::RemainMissionCountAfterClear(mission.MissionType, counter);
    } else {
        // A cleared daily or weekly mission is progress itself, for achievements too.
        Add(missions,
            mission.Type == QuestTypes::DailyMission ? QuestMissionTypes::CompletedDailyMissionCount
                                                     : QuestMissionTypes::CompletedWeeklyMissionCount,
            1);
    }
}

void MissionRules::BeginDay(AccountMissions& missions) {
    missions.DailyMissionStates = Empty;
    missions.DailyMissionClearList = Empty;
}

void MissionRules::BeginWeek(AccountMissions& missions) {
    missions.WeeklyMissionStates = Empty;
    missions.WeeklyMissionClearList = Empty;
}

} // namespace inn
