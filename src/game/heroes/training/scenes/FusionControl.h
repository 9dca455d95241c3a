// The cut-scene of a skill enhancement: two heroes of one line walk up to each other and become one. The
// second leaves the roster in it.
#pragma once

#include "heroes/training/scenes/GrowthScene.h"

namespace inn {

class FusionControl : public GrowthScene {
public:
    Routine RedayHeroesForFusion(HeroPtr mainHero, HeroPtr consumedHero) {
        return Prepare(std::move(mainHero), std::move(consumedHero));
    }
    Routine GenuineFusion(std::function<void()> callback) {
        return Play(HeroVoiceType::SkillUp, std::move(callback));
    }

private:
    InnEventCameraCompanion& Camera() const override;
    void Ready(HeroActor& actor) override;
    Routine Perform() override;

    void Merge();
};

} // namespace inn
