/*
 * Hands the passing seconds to the registered players, which enter and leave through their
 * OnEnable and OnDisable.
 */
#include "engine/animation/Clips.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/core/Log.h"

namespace engine {

void Clips::Add(ClipPlayer& player) { players.emplace_back(player); }

void Clips::Remove(ClipPlayer& player) { std::erase(players, &player); }

void Clips::Step(float scaledSeconds, float realSeconds) {
    const std::vector<Ref<ClipPlayer>> due = players; // events may add and remove some
    // Tested right before its turn, as an earlier player's events may have ended or disabled it.
    for (const Ref<ClipPlayer>& player : due)
        if (player && player->IsRunning())
            player->Step(scaledSeconds, realSeconds);
}

} // namespace engine
