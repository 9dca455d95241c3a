#include "server/game/CatchUp.h"

#include "data/formulas/Missions.h"
#include "server/game/World.h"

#include <vector>

namespace inn::server {

namespace {

std::vector<CatchUp::Steps>& Registered() {
    static std::vector<CatchUp::Steps> all;
    return all;
}

void RunAll(void (*CatchUp::Steps::*step)(Player&), Player& player) {
    for (const CatchUp::Steps& steps : Registered()) {
        if (steps.*step)
            (steps.*step)(player);
    }
}

} // namespace

CatchUp::CatchUp(const Steps& steps) { Registered().push_back(steps); }

void CatchUp::Run(Player& player) {
    Account& account = player.Account;
    const UTCDateTime now = UTCDateTime::Now();
    if (account.NextDay <= now) {
        account.NextDay = CommonCalculator::NextDailyMissionStartTime(now);
        RunAll(&Steps::NewDay, player);
    }
    if (account.NextWeek <= now) {
        account.NextWeek = CommonCalculator::NextWeeklyMissionStartTime(now);
        RunAll(&Steps::NewWeek, player);
    }
    RunAll(&Steps::Timers, player);
}

} // namespace inn::server
