// The cut-scene of an evolution: the hero runs in on a carpet, takes in the stones that were paid, and turns
// into the next one of its line.
#pragma once

#include "heroes/training/scenes/GrowthScene.h"

namespace inn {

class HeroEvolutionEventControl : public GrowthScene {
public:
    Routine ReadyHeroForEvolution(HeroPtr hero) { return Prepare(std::move(hero)); }
    Routine Evolution(HeroPtr newHero, std::function<void()> callback);

private:
    InnEventCameraCompanion& Camera() const override;
    void Ready(HeroActor& actor) override;
    Routine Perform() override;

    Routine LoadEvolvedHero();
    Routine RunIn();
    void Swap();

    HeroPtr evolvedHero; // until it is on stage
};

} // namespace inn
