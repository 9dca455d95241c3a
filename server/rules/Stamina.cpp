#include "server/rules/Stamina.h"

#include "data/SpecManagers.h"
#include "data/account/Stamina.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "server/game/CatchUp.h"
#include "server/game/Refuse.h"
#include "server/game/World.h"

#include <algorithm>

namespace inn::server {

namespace {

// Without the tables that say how, stamina stands still.
void Supply(Player& player) {
    AccountInfo& info = player.Account.Info;
    const UTCDateTime now = UTCDateTime::Now();
    const TimeSpan interval = StaminaRules::Interval();
    if (!Specs().PlayerLevelSpec || interval <= TimeSpan())
        return;
    // No later than that, also where the clock was ahead and has been set right.
    info.stamina_next_supply_time = std::min(info.stamina_next_supply_time, now + interval);
    if (now < info.stamina_next_supply_time)
        return;
    for (const int full = MaxStamina(info); info.stamina < full && info.stamina_next_supply_time <= now;
         ++info.stamina)
        info.stamina_next_supply_time = info.stamina_next_supply_time + interval;
    RestartSupplyIfFull(info);
}

const CatchUp stamina{{.Timers = &Supply}};

} // namespace

int MaxStamina(const AccountInfo& info) {
    Need(Specs().PlayerLevelSpec);
    return StaminaRules::Full(info.level);
}

void RestartSupplyIfFull(AccountInfo& info) {
    info.stamina_next_supply_time = StaminaRules::NextSupply(info.stamina_next_supply_time, info.stamina,
                                                             MaxStamina(info), UTCDateTime::Now());
}

} // namespace inn::server
