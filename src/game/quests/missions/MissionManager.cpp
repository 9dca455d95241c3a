#include "quests/missions/MissionManager.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/Missions.h"
#include "data/quests/QuestGoals.h"
#include "data/quests/QuestSpecManager.h"
#include "engine/records/Derive.h"
#include "foundation/ListOf.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "net/NetworkAPI.h"
#include "quests/missions/UiSysMsgQuestClear.h"
#include "social/mail/MailBox.h"

#include <algorithm>
#include <stdexcept>

DESCRIBE(inn::CanClearLocalSaveInfo);

namespace inn {

namespace {

const QuestSpec& SpecOf(int id) { return Specs().QuestSpecManager->GetSpecById(id); }

Map<QuestMissionTypes, int> ReadCounters(const Map<Text, int>& byName) {
    Map<QuestMissionTypes, int> counters;
    for (const auto& [name, value] : byName) {
        if (const auto type = FromText<QuestMissionTypes>(name))
            counters[*type] = value;
        else
            LoggerYelt::Warning("The account counts {0}, which no mission knows.", name);
    }
    return counters;
}

// Both take and give client time.
UTCDateTime DayAfter(UTCDateTime time) {
    return TimeManager::GetClientTime(
        CommonCalculator::NextDailyMissionStartTime(TimeManager::GetServerTime(time)));
}
UTCDateTime WeekAfter(UTCDateTime time) {
    return TimeManager::GetClientTime(
        CommonCalculator::NextWeeklyMissionStartTime(TimeManager::GetServerTime(time)));
}

[[noreturn]] void ThrowUncounted(QuestTypes type) {
    throw std::invalid_argument("Not implemented for quests of the type " + ToText(type));
}

} // namespace

MissionManager::Period& MissionManager::PeriodOf(QuestTypes type) {
    switch (type) {
    case QuestTypes::Achievement: return total;
    case QuestTypes::DailyMission: CheckDayChange(); return daily;
    case QuestTypes::WeeklyMission: return weekly;
    default: ThrowUncounted(type);
    }
}

List<int>& MissionManager::CanClearList(QuestTypes type) {
    switch (type) {
    case QuestTypes::Achievement: return canClearInfo.Achievements;
    case QuestTypes::DailyMission: return canClearInfo.DailyMissions;
    case QuestTypes::WeeklyMission: return canClearInfo.WeeklyMissions;
    default: ThrowUncounted(type);
    }
}

// --- At the start

void MissionManager::LoadFromServer(const AccountInfo& info) {
    QuestScore = info.QuestScore;
    achievementList = ListOf(Specs().QuestSpecManager->GetAllAchievementSpecs(), &QuestSpec::Id);
    DailyMissionList = ListOf(Specs().QuestSpecManager->GetAllDailyMissionSpecs(), &QuestSpec::Id);
    WeeklyMissionList = info.WeeklyMissionList.Copy();
    total = {ReadCounters(info.MissionStates), info.AchievementClearList.Copy()};
    daily = {ReadCounters(info.DailyMissionStates), info.DailyMissionClearList.Copy()};
    weekly = {ReadCounters(info.WeeklyMissionStates), info.WeeklyMissionClearList.Copy()};
    nextDailyMissionUpdateTime = DayAfter(TimeManager::Now());
    SetWeeklyMissionStateResetRequestTimer();
}

std::string MissionManager::CanClearInfoSavePath() {
    return Format("can_clear_{0}.dat", Player().AccountData.UserID);
}

void MissionManager::LoadCanClearInfoFromLocalData() {
    const auto saved = ReadLocalFile<CanClearLocalSaveInfo>(CanClearInfoSavePath());
    if (!saved)
        return;
    canClearInfo = *saved;
    if (DayAfter(saved->LastSavedTime) <= TimeManager::Now())
        canClearInfo.DailyMissions.Clear();
    if (WeekAfter(saved->LastSavedTime) <= TimeManager::Now())
        canClearInfo.WeeklyMissions.Clear();
    for (const QuestTypes type :
         {QuestTypes::Achievement, QuestTypes::DailyMission, QuestTypes::WeeklyMission})
        for (const int id : PeriodOf(type).ClearList)
            CanClearList(type).Remove(id);
}

void MissionManager::RewriteCanClearInfo() {
    canClearInfo.LastSavedTime = TimeManager::Now();
    WriteLocalFile(CanClearInfoSavePath(), canClearInfo);
}

// --- Counting

void MissionManager::AddMissionCount(QuestMissionTypes missionType, int count) {
    CheckDayChange();
    for (Period* const period : {&total, &daily, &weekly}) {
        int& counter = period->States[missionType];
        counter = QuestGoals::AsProgress(std::int64_t{counter} + count);
    }
    CheckCanClear();
}

void MissionManager::SetMissionValue(QuestMissionTypes missionType, int value) {
    CheckDayChange();
    int& ever = total.States[missionType];
    ever = missionType == QuestMissionTypes::ClearedScenarioDungeonStageIndex ? std::max(ever, value) : value;
    daily.States[missionType] = weekly.States[missionType] = value;
    CheckCanClear();
}

void MissionManager::CheckCanClear() {
    bool isAnyNew = false;
    for (const List<int>& ids : {achievementList, DailyMissionList, WeeklyMissionList})
        for (const int id : ids)
            isAnyNew |= AnnounceIfReached(SpecOf(id));
    if (isAnyNew)
        RewriteCanClearInfo();
}

bool MissionManager::AnnounceIfReached(const QuestSpec& spec) {
    if (GetCurrentValue(spec) < spec.ClearValue || IsCleared(spec) ||
        CanClearList(spec.Type).Contains(spec.Id))
        return false;
    const bool followsAnother =
        spec.Type == QuestTypes::Achievement && spec.PriorQuestId != QuestSpec::NoPriorQuestId;
    if (followsAnother && !IsCleared(spec.PriorQuestId))
        return false;
    CanClearList(spec.Type).Add(spec.Id);
    UiSysMsgQuestClear::CreateAndPushMessage(spec);
    Player().LocalStorage.NewQuestStorage.Add(spec.Id);
    return true;
}

// --- Asking

int MissionManager::GetCurrentValue(const QuestSpec& spec) {
    const int* const counter = PeriodOf(spec.Type).States.Find(spec.MissionType);
    return counter ? *counter : 0;
}

bool MissionManager::IsCleared(const QuestSpec& spec) {
    return PeriodOf(spec.Type).ClearList.Contains(spec.Id);
}
bool MissionManager::IsCleared(int questId) { return IsCleared(SpecOf(questId)); }

// --- What the server says

void MissionManager::ClearQuest(const QuestSpec& spec) {
    PeriodOf(spec.Type).ClearList.Add(spec.Id);
    CanClearList(spec.Type).Remove(spec.Id);
    if (spec.Type == QuestTypes::Achievement) {
        int& counter = total.States[spec.MissionType];
        counter = CommonCalculator::RemainMissionCountAfterClear(spec.MissionType, counter);
        CheckCanClear();
    } else {
        AddMissionCount(spec.Type == QuestTypes::DailyMission
                            ? QuestMissionTypes::CompletedDailyMissionCount
                            : QuestMissionTypes::CompletedWeeklyMissionCount,
                        1);
    }
    QuestScore += spec.AchievePoint;
    Player().MailBox->UpdateNow();
}

void MissionManager::GetMissionStatesFromServer(QuestTypes type, std::function<void()> action) {
    const auto replace =
        Bind(this, [this, type, action = std::move(action)](const QuestStateRefreshInfo& info) {
            PeriodOf(type) = {info.States, info.ClearList};
            if (action)
                action();
        });
    switch (type) {
    case QuestTypes::Achievement: return network.Quest.UpdateAchievementStatus(replace);
    case QuestTypes::DailyMission: return network.Quest.UpdateDailyStatus(replace);
    case QuestTypes::WeeklyMission: return network.Quest.UpdateWeeklyStatus(replace);
    default: return;
    }
}

// --- Beginning anew

void MissionManager::CheckDayChange() {
    if (nextDailyMissionUpdateTime < TimeManager::Now())
        ResetDailyMissionState();
}

void MissionManager::ResetDailyMissionState() {
    daily = {};
    canClearInfo.DailyMissions.Clear();
    nextDailyMissionUpdateTime = DayAfter(TimeManager::Now());
}

void MissionManager::SetWeeklyMissionStateResetRequestTimer() {
    RealTimeEventManager::Instance->RegisterInstantEvent(
        WeekAfter(TimeManager::Now()).AddSeconds(1), Bind(this, [this] {
            network.Quest.ResetWeeklyMission(Bind(this, &MissionManager::ResetWeeklyMissionState));
        }));
}

void MissionManager::ResetWeeklyMissionState(const NewWeeklyMissionStateInfo& info) {
    WeeklyMissionList = info.WeeklyMissionList;
    weekly = {};
    canClearInfo.WeeklyMissions.Clear();
    SetWeeklyMissionStateResetRequestTimer();
}

} // namespace inn
