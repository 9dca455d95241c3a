#include "quests/missions/MissionManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/Unanswered.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/Missions.h"
#include "data/quests/QuestSpecManager.h"
#include "engine/records/Derive.h"
#include "foundation/ListOf.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "net/NetworkAPI.h"
#include "quests/missions/UiSysMsgQuestClear.h"
#include "social/mail/MailBox.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

#include <algorithm>
#include <stdexcept>

DESCRIBE(inn::CanClearLocalSaveInfo);

namespace inn {

namespace {

const QuestSpec& SpecOf(int id) { return Specs().QuestSpecManager->GetSpecById(id); }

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

MissionPeriod MissionManager::PeriodOf(QuestTypes type) {
    if (type == QuestTypes::DailyMission)
        CheckDayChange();
    return MissionRules::PeriodOf(*this, type);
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
    AccountMissions::operator=(info);
    achievementList = ListOf(Specs().QuestSpecManager->GetAllAchievementSpecs(), &QuestSpec::Id);
    DailyMissionList = ListOf(Specs().QuestSpecManager->GetAllDailyMissionSpecs(), &QuestSpec::Id);
    const UTCDateTime login = Player().AccountData.APIKeyTimeStamp;
    nextDailyMissionUpdateTime = DayAfter(login);
    SetWeeklyMissionStateResetRequestTimer(login);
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
        for (const int id : PeriodOf(type).Rewarded)
            CanClearList(type).Remove(id);
}

void MissionManager::RewriteCanClearInfo() {
    canClearInfo.LastSavedTime = TimeManager::Now();
    WriteLocalFile(CanClearInfoSavePath(), canClearInfo);
}

// --- Counting

void MissionManager::AddMissionCount(QuestMissionTypes missionType, int count) {
    CheckDayChange();
    MissionRules::Add(*this, missionType, count);
    CheckCanClear();
}

void MissionManager::SetMissionValue(QuestMissionTypes missionType, int value) {
    CheckDayChange();
    MissionRules::Set(*this, missionType, value);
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
        CanClearList(spec.Type).Contains(spec.Id) || !MissionRules::HasBegun(*this, spec))
        return false;
    CanClearList(spec.Type).Add(spec.Id);
    UiSysMsgQuestClear::CreateAndPushMessage(spec);
    Player().LocalStorage.NewQuestStorage.Add(spec.Id);
    return true;
}

// --- Asking

int MissionManager::GetCurrentValue(const QuestSpec& spec) {
    return PeriodOf(spec.Type).Count(spec.MissionType);
}

bool MissionManager::IsCleared(const QuestSpec& spec) {
    return PeriodOf(spec.Type).Rewarded.Contains(spec.Id);
}
bool MissionManager::IsCleared(int questId) { return IsCleared(SpecOf(questId)); }

// --- What the server says

void MissionManager::ClearQuest(const QuestSpec& spec) {
    CheckDayChange();
    MissionRules::Clear(*this, spec);
    CanClearList(spec.Type).Remove(spec.Id);
    CheckCanClear();
    Player().MailBox->UpdateNow();
}

void MissionManager::GetMissionStatesFromServer(QuestTypes type, std::function<void()> action) {
    const auto replace =
        Bind(this, [this, type, action = std::move(action)](const QuestStateRefreshInfo& info) {
            const MissionPeriod period = PeriodOf(type);
            period.Counters = Empty;
            for (const auto& [counter, value] : info.States)
                period.Counters.Set(ToText(counter), value);
            period.Rewarded = info.ClearList;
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
    MissionRules::BeginDay(*this);
    canClearInfo.DailyMissions.Clear();
    nextDailyMissionUpdateTime = DayAfter(TimeManager::Now());
}

void MissionManager::SetWeeklyMissionStateResetRequestTimer(UTCDateTime lastReset) {
    SceneObjects().RealTimeEventManager->RegisterInstantEvent(WeekAfter(lastReset).AddSeconds(1),
                                                              Bind(this, &MissionManager::AskForNewWeek));
}

void MissionManager::AskForNewWeek() {
    const auto unanswered = AskingAgain(Bind(this, &MissionManager::AskForNewWeek));
    network.Quest.ResetWeeklyMission(Bind(this, [this, unanswered](const NewWeeklyMissionStateInfo& info) {
        unanswered->Steps = {};
        ResetWeeklyMissionState(info);
        GetMissionStatesFromServer(QuestTypes::WeeklyMission, [] { // some may have been done by now
            MainUiConnector::Instance->WindowStack->RefreshTop();
        });
    }));
}

void MissionManager::ResetWeeklyMissionState(const NewWeeklyMissionStateInfo& info) {
    WeeklyMissionList = info.WeeklyMissionList;
    MissionRules::BeginWeek(*this);
    canClearInfo.WeeklyMissions.Clear();
    SetWeeklyMissionStateResetRequestTimer(TimeManager::Now());
}

} // namespace inn
