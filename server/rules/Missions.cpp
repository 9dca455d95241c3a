/*
 * Passes on what a player has done: counts go to MissionRules, deeds to every registered quest
 * observer. Observers join by constructing a QuestObserver, and ReportDeed calls them in the order
 * they joined.
 */
#include "server/rules/Missions.h"

#include "data/account/Missions.h"
#include "server/game/CatchUp.h"
#include "server/game/World.h"

namespace inn::server {

namespace {

// Built on first use, because observers may register from static objects in other source files,
// whose order of construction is not fixed.
std::vector<QuestObserver::Callback>& Observers() {
    static std::vector<QuestObserver::Callback> observers;
    return observers;
}

const CatchUp missions{{.NewDay = [](Player& player) { MissionRules::BeginDay(player.Account.Info); },
                        .NewWeek = [](Player& player) { MissionRules::BeginWeek(player.Account.Info); }}};

} // namespace

void CountMission(Account& account, QuestMissionTypes type, std::int64_t count) {
    if (count > 0)
        MissionRules::Add(account.Info, type, count);
}

void SetMission(Account& account, QuestMissionTypes type, int value) {
    MissionRules::Set(account.Info, type, value);
}

void ReportDeed(Account& account, const Deed& deed) {
    for (const QuestObserver::Callback observer : Observers())
        observer(account, deed);
}

QuestObserver::QuestObserver(Callback callback) { Observers().push_back(callback); }

} // namespace inn::server
