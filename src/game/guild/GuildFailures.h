// What a player is told when the server refuses something about the guild. Others change the guild all the
// time, so any request may meet any of these: give each the one table.
//
//     network.GuildRaid.StartExploration(area, onStarted, TellGuildFailure);
#pragma once

#include "engine/core/Component.h"
#include "guild/GuildDataManager.h"
#include "net/Operation.h"

namespace inn {

// What is not in the table goes to the default policy.
FailoverActions TellGuildFailure(ServerFailureType failure);
// The same, but for one failure that the caller answers itself.
FailoverDelegate TellGuildFailureBut(ServerFailureType own, std::function<void()> answer);

// Both close all windows, say why, and let the heroes go.
void TellLeftTheGuild();
void TellRaidSeasonOver();

// A fresh record for a window, unless that has gone meanwhile or the player has no guild any more.
void ReloadGuild(Component& asker, std::function<void(const GuildRecord&)> show);

void CloseAllWindows();

} // namespace inn
