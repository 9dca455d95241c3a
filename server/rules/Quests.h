// What main quests, commissions and advent quests share. Their goals are the client's
// (data/quests/QuestGoals.h).
#pragma once

#include "data/quests/QuestGoals.h"
#include "server/rules/Missions.h"
#include "server/rules/Rewards.h"

#include <string_view>

namespace inn::server {

// It looks into the account whenever it is asked, and must not outlive it.
Holdings HoldingsOf(const Account& account);

// Takes what a request has asked for, or refuses where its goal is not reached. An emergency is played on
// the device alone, and believed.
void HandIn(Account& account, const PubRequestSpec& request, int progress, ServerFailureType otherwise);
// Its experience and its items; money differs from kind to kind.
Reward RewardOf(const PubRequestSpec& request);

// For a game that starts: an emergency cannot go on from where it was, and is offered again.
void TakeBackEmergencies(Account& account);

// --- What the main quest opens

// The Easy stages that may open from now on end with this one. Who stood at the old end gets the next.
void OpenStagesUpTo(Account& account, std::string_view stageName);
void OpenSpotsUpTo(Account& account, int spot);
// Right below the owner's room. One that the inn has stays as it is.
const LevelInfo& OpenFloor(Account& account, LevelType type);

// The counter of missions that holds a floor's level is set to it. The game room has none.
void CountFloorLevel(Account& account, LevelType type, int level);

} // namespace inn::server
