/*
 * Shows a marker on its menu button while at least one floor under reinforcement has reached its
 * end time, looking at the floors at most once in ten seconds.
 */
#include "guild/floors/GuildReinforceCompletionChecker.h"

#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "foundation/time/TimeManager.h"
#include "guild/GuildDataManager.h"
#include "shell/menu/MenuCategory.h"

#include <algorithm>

namespace inn {

BINDABLE(GuildReinforceCompletionChecker, Component);

void GuildReinforceCompletionChecker::SetGreenMarkerEnabled(bool isEnabled) {
    if (!OwnerMenu)
        return;
    QuestNotiIconControl& marker = *OwnerMenu->NewEventNotiControl;
    // The marker's real state is compared first, so Show and Hide run only on a change, although
    // OnUpdate may ask for the same state again and again.
    if (marker.Owner().IsSelfActive() != isEnabled)
        isEnabled ? marker.Show() : marker.Hide();
}

void GuildReinforceCompletionChecker::OnUpdate() {
    constexpr double secondsBetweenChecks = 10;
    const GuildDataManager& guild = *Player().GuildDataManager;
    // A negative id means no guild. This comes before the wait, so the marker goes out at the next
    // update, and before the guild's Info is read.
    if (guild.GuildID() < 0)
        return SetGreenMarkerEnabled(false);
    // The time starts at construction, so the first look at the floors also waits ten seconds.
    if ((UTCDateTime::Now() - lastUpdatTime).TotalSeconds() < secondsBetweenChecks)
        return;
    lastUpdatTime = UTCDateTime::Now();
    SetGreenMarkerEnabled(std::ranges::any_of(guild.Info()->FloorStatus, [](const auto& floor) {
        return floor.second.IsReinforcing && floor.second.ReinforceEndTime <= TimeManager::ServerNow();
    }));
}

} // namespace inn
