// Reinforcement, skill enhancement and evolution, from the confirmation to the end of their cut-scene.
//
// The request leaves while the scene prepares its heroes, behind a pop-up that asks for patience. Then the
// answer has been applied and the scene plays. Where the request is dropped instead, the pop-up closes, the
// scene gives its heroes up, and nobody is called. All of it outlives the window that has asked.
#pragma once

#include "engine/records/Map.h"
#include "foundation/Names.h"

#include <functional>
#include <memory>

namespace inn {

class HeroData;

struct GrowthListeners {
    std::function<void()> Grown{};                             // the account has changed; the scene begins
    std::function<void(std::shared_ptr<HeroData>)> SceneEnded; // with the hero's record, as it is now
};

struct HeroGrowthProcedure {
    static void Reinforce(std::shared_ptr<HeroData> hero, int newLevel, const Map<int, int>& materials,
                          GrowthListeners listeners);
    static void EnhanceSkill(std::shared_ptr<HeroData> hero, std::shared_ptr<HeroData> consumedHero,
                             GrowthListeners listeners);
    // The roster gets a new record under the same id.
    static void Evolve(std::shared_ptr<HeroData> hero, GrowthListeners listeners);
};

} // namespace inn
