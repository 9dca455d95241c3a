// The training room in the scene, where the cut-scenes of growth play. Its lock is stricter than other
// rooms': it also hides who walks in meanwhile, and the scene's own heroes, whom the scene places itself.
#pragma once

#include "world/cutscenes/CutSceneRoomActor.h"

namespace inn {

class TrainingRoom_01_Actor : public CutSceneRoomActor {
public:
    static constexpr std::string_view AnimationNameForEvolutionEvent = "TrainingRoom_01_DoorR_Upgrade_01";
    static constexpr std::string_view AnimationNameForReinforceEvent = "TrainingRoom_01_PC_Upgrade_01";

    Object& ChairForReinforceEvent() const { return Dummy("ChairMain"); }

    void InitilizeEvent(const std::vector<std::shared_ptr<HeroData>>& eventHeroes) override;
    void OnActorAdded(HeroActor& heroActor, bool isEventHero) override;

private:
    void DisappearHeroExceptEventHero(HeroActor& hero, bool createEffect) override; // the dummies stay
};

} // namespace inn
