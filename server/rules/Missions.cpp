#include "server/rules/Missions.h"

#include "server/game/CatchUp.h"
#include "server/game/World.h"

#include <algorithm>
#include <limits>

namespace inn::server {

namespace {

std::vector<QuestObserver::Callback>& Observers() {
    static std::vector<QuestObserver::Callback> observers;
    return observers;
}

void BeginDay(Player& player) {
    player.Account.Info.DailyMissionStates = Empty;
    player.Account.Info.DailyMissionClearList = Empty;
}

void BeginWeek(Player& player) {
    player.Account.Info.WeeklyMissionStates = Empty;
    player.Account.Info.WeeklyMissionClearList = Empty;
}

const CatchUp missions{{.NewDay = &BeginDay, .NewWeek = &BeginWeek}};

} // namespace

void CountMission(Account& account, QuestMissionTypes type, std::int64_t count) {
    constexpr std::int64_t most = std::numeric_limits<int>::max();
    if (count <= 0)
        return;
    AccountInfo& info = account.Info;
    for (Map<Text, int>* const counters :
         {&info.MissionStates, &info.DailyMissionStates, &info.WeeklyMissionStates}) {
        int& counter = (*counters)[ToText(type)];
        counter = static_cast<int>(std::min(counter + std::min(count, most), most));
    }
}

void SetMission(Account& account, QuestMissionTypes type, int value) {
    AccountInfo& info = account.Info;
    const Text name = ToText(type);
    int& total = info.MissionStates[name];
    total = type == QuestMissionTypes::ClearedScenarioDungeonStageIndex ? std::max(total, value) : value;
    info.DailyMissionStates[name] = info.WeeklyMissionStates[name] = value;
}

void ReportDeed(Account& account, const Deed& deed) {
    for (const QuestObserver::Callback observer : Observers())
        observer(account, deed);
}

QuestObserver::QuestObserver(Callback callback) { Observers().push_back(callback); }

} // namespace inn::server
