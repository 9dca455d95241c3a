#include "server/rules/Stamina.h"

#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "server/game/CatchUp.h"
#include "server/game/Refuse.h"
#include "server/game/World.h"

namespace inn::server {

namespace {

TimeSpan Interval() { return TimeSpan::FromMinutes(VornhollowConstants.StaminaSupplyIntervalMinutes); }

// Without the tables that say how, stamina stands still.
void Supply(Player& player) {
    AccountInfo& info = player.Account.Info;
    const UTCDateTime now = UTCDateTime::Now();
    if (now < info.stamina_next_supply_time || !Specs().PlayerLevelSpec || Interval() <= TimeSpan())
        return;
    for (const int full = MaxStamina(info); info.stamina < full && info.stamina_next_supply_time <= now;
         ++info.stamina)
        info.stamina_next_supply_time = info.stamina_next_supply_time + Interval();
    RestartSupplyIfFull(info);
}

const CatchUp stamina{{.Timers = &Supply}};

} // namespace

int MaxStamina(const AccountInfo& info) {
    return Need(Specs().PlayerLevelSpec).GetPlayerLevelSpec(info.level).MaxStamina;
}

void RestartSupplyIfFull(AccountInfo& info) {
    if (info.stamina >= MaxStamina(info))
        info.stamina_next_supply_time = UTCDateTime::Now() + Interval();
}

} // namespace inn::server
