// The waves of the infinite dungeon, and how far a party can have come through them.
#pragma once

#include "data/stages/WaveSpecManager.h"
#include "server/rules/Runs.h"
#include "wire/Dungeons.h"

#include <vector>

namespace inn::server {

std::vector<WaveSpecManager::WaveData> InfiniteWaves();

// Waves and score are the client's word. This is as much of it as the party can have reached and killed by
// now.
InfiniteRecord Believed(const Run& run, const InfiniteRecord& told);

} // namespace inn::server
