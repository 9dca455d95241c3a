// The counters of achievements and of daily and weekly missions, and which of them are reached or rewarded.
// PlayerData owns it. A feature counts after its own success; the server counts the same by itself.
//
//     Player().MissionManager->AddMissionCount(QuestMissionTypes::EquipCount, 1);
//
// What is reached is announced once: the device remembers it until its reward is taken. There is no timer
// for the day: the first look at the daily missions after midnight begins them anew. Rewards for chapters
// are none of its business, and asking about one throws.
#pragma once

#include "data/account/Missions.h"
#include "data/quests/QuestSpec.h"
#include "engine/core/Bind.h"
#include "engine/records/List.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Records.h"

#include <functional>
#include <string>

namespace inn {

class NetworkAPI;

// The missions that are reached and not yet rewarded, as the device's file holds them.
struct CanClearLocalSaveInfo {
    UTCDateTime LastSavedTime;
    List<int> Achievements = Empty;
    List<int> DailyMissions = Empty;
    List<int> WeeklyMissions = Empty;
};

class MissionManager : public AccountMissions, public Tracked {
public:
    explicit MissionManager(NetworkAPI& network) : network(network) {}

    // --- At the start, in this order
    void LoadFromServer(const AccountInfo& info);
    void LoadCanClearInfoFromLocalData();
    void CheckCanClear(); // announces what has been reached since

    List<int> DailyMissionList; // the server chooses those of the week

    // --- Counting
    void AddMissionCount(QuestMissionTypes missionType, int count);
    // The furthest stage of all time is never lowered.
    void SetMissionValue(QuestMissionTypes missionType, int value);

    // --- Asking
    int GetCurrentValue(const QuestSpec& spec);
    bool IsCleared(const QuestSpec& spec); // and rewarded

    // The server has paid its reward.
    void ClearQuest(const QuestSpec& spec);
    // The server's counters of one kind replace these.
    void GetMissionStatesFromServer(QuestTypes type, std::function<void()> action);

    // --- Beginning anew
    void CheckDayChange();
    void ResetDailyMissionState();
    void ResetWeeklyMissionState(const NewWeeklyMissionStateInfo& info);
    void SetWeeklyMissionStateResetRequestTimer(UTCDateTime lastReset);

    void RewriteCanClearInfo();
    static std::string CanClearInfoSavePath();

    // --- Not used by the game yet
    bool IsCleared(int questId);
    bool HasCanClearQuest(QuestTypes questType) { return !CanClearList(questType).IsEmpty(); }
    const CanClearLocalSaveInfo& CanClearInfo() const { return canClearInfo; }
    void ClearCanClearListForTutorial() { canClearInfo = {}; }

private:
    void AskForNewWeek();
    MissionPeriod PeriodOf(QuestTypes type);
    List<int>& CanClearList(QuestTypes type);
    bool AnnounceIfReached(const QuestSpec& spec);

    NetworkAPI& network;
    List<int> achievementList;
    UTCDateTime nextDailyMissionUpdateTime = UTCDateTime::MaxValue();
    CanClearLocalSaveInfo canClearInfo;
};

} // namespace inn
