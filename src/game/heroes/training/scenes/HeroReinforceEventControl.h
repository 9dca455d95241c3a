// The cut-scene of a reinforcement: the hero is brought in at a table and eats cake, faster and faster.
#pragma once

#include "heroes/CakePropControl.h"
#include "heroes/training/scenes/GrowthScene.h"

namespace inn {

class HeroReinforceEventControl : public GrowthScene {
public:
    Routine ReadyHeroForReinforce(HeroPtr hero) { return Prepare(std::move(hero)); }
    Routine Reinforce(std::function<void(HeroPtr)> callback);

private:
    InnEventCameraCompanion& Camera() const override;
    void Ready(HeroActor& actor) override;
    Routine Perform() override;

    Routine SitDown();
    Routine Eat();
    void ClearTable();

    CakePropControl cakeControl;
};

} // namespace inn
