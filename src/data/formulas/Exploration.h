// What an expedition costs and brings. The windows show what the server charges.
#pragma once

#include "foundation/Names.h"

namespace inn {

struct ExplorationSpec;

namespace CommonCalculator {

// A spot of the map has an index below 100; 100 and 200 more are the same spot at a higher difficulty.
constexpr int ExplorationDifficultyStep = 100;
constexpr int SpotOf(int explorationIndex) { return explorationIndex % ExplorationDifficultyStep; }
constexpr int DifficultyOf(int explorationIndex) { return explorationIndex / ExplorationDifficultyStep; }

// Each member is paid by the hour. A better lobby takes something off.
int ExplorationGoldCost(const ExplorationSpec& spec, int memberCount, int lobbyLevel);
// How many draws from the spot's drop set, at least one. Long journeys bring more, but less in an hour. A
// party finds by its power, up to half as much again as one that just meets the requirement.
int ExplorationFinds(const ExplorationSpec& spec, double totalPower, float findBonusRate);

} // namespace CommonCalculator
} // namespace inn
