/*
 * Turns one hero into another on stage. While the old hero's entrance plays, a second routine
 * loads the evolved one and parks it out of sight; the two paths meet again before Swap, which
 * needs both actors. Swap also makes the evolved hero the target, so the skill icon, the battle
 * cry and the base class's closing steps all apply to the new hero. The evolved hero is handed in
 * when the scene is played, not when it is prepared.
 */
#include "heroes/training/scenes/HeroEvolutionEventControl.h"

#include "app/GlobalObjectHolder.h"
#include "constants/ClientConstants.h"
#include "data/formulas/HeroGrowth.h"
#include "heroes/HeroData.h"
#include "heroes/training/TrainingRoom_01_Actor.h"
#include "heroes/training/scenes/EvolutionIcons.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/props/PropActor.h"

namespace inn {

InnEventCameraCompanion& HeroEvolutionEventControl::Camera() const {
    return SceneObjects().InnEventCameraControl->HeroEvolutionControl;
}

void HeroEvolutionEventControl::Ready(HeroActor& actor) { actor.Status.SetIsEvolutionMoveDone(false); }

Routine HeroEvolutionEventControl::Evolution(HeroPtr newHero, std::function<void()> callback) {
    // Kept in a field because Perform takes no arguments; it has to be set before Play starts that
    // routine.
    evolvedHero = std::move(newHero);
    return Play(HeroVoiceType::Transcend, std::move(callback));
}

Routine HeroEvolutionEventControl::Perform() {
    // Started ahead of the door clip, so that the loading is hidden behind the entrance and the
    // glow.
    const RoutineHandle loading = SceneObjects().ActorController->Start(LoadEvolvedHero());
    co_await PlayRoomClip(TrainingRoom_01_Actor::AnimationNameForEvolutionEvent);
    const Ref<PropActor> carpet = PropProcedure::GenAttachedProp("Carpet_01", Room().Owner(), Room().LvData);
    co_await RunIn();

    targetHero->Actor->ChangeState(HeroActorStateType::Evolution);
    HeroEvolutionUIIconControl stones;
    // The stones take the old hero's actor as their goal, so they are destroyed before Swap
    // removes it.
    stones.ShowIcons(*targetHero);
    co_await Glow();
    stones.DestroyIcons();
    // If the loading is slower than the show, the scene holds here; Swap uses the new actor
    // without a test.
    co_await loading;

    Swap();
    // The target is the evolved hero by now, so this asks for the skill learnt at the new stage,
    // and shows no icon where there is none.
    if (const auto skill = CommonCalculator::GetPassiveSkillLearntAt(*targetHero->HeroSpec))
        EvolutionRewardIconHandler::ShowIcon(*targetHero->HeroSkill.PassiveSkills().at(*skill),
                                             targetHero->HeroSkill.SkillLevel, targetHero->Actor->Position());
    Camera().HideFocusEffect();

    targetHero->Actor->actionControl->BattleCry();
    co_await WaitUntilStanding();
    carpet->Destroy();
}

Routine HeroEvolutionEventControl::LoadEvolvedHero() {
    co_await LoadActor(evolvedHero);
    // Joins the room out of the camera's sight and waits there until Swap moves it to the old
    // hero's place.
    Room().LvData->AddActor(*evolvedHero->Actor, ActorFoeType::Friend,
                            ClientConstants::CameraInvisiblePosition, {0, 0, 0}, true);
}

Routine HeroEvolutionEventControl::RunIn() {
    Room().LvData->AddEnteringHeroFromDoor(*targetHero, ActorFoeType::Friend,
                                           ClientConstants::Tactics_EvolutionHeroEntering,
                                           ClientConstants::DoorRightIndex, true);
    // Ready has set this flag to false, so the wait cannot end on the mark of an earlier run.
    co_await Poll(0.1f, [this] { return targetHero->Actor->Status.IsEvolutionMoveDone(); });
    co_await Seconds(0.5f);
}

// Behind a double the old hero may have an actor of its own somewhere, which goes too.
void HeroEvolutionEventControl::Swap() {
    // Position and rotation are read through this reference, so the removal of the old actor has
    // to stay below them.
    const Object& old = targetHero->Actor->Owner();
    HeroActor& evolved = *evolvedHero->Actor;
    EffectProcedure::CreateEvolutionFinalEffect(Room(), old.Position());
    evolved.moveControl->SetPosition(old.Position());
    evolved.Owner().SetEulerAngles(old.EulerAngles());
    RemoveActor(*targetHero);
    // Without a double this is the same hero as in the line above. The glow needs no undoing, as
    // it goes with the old actor.
    RemoveActor(*oriHero);
    // The base class frees, voices and sends off its target, so the new hero must take that place;
    // evolvedHero is empty again for the next scene.
    targetHero = std::exchange(evolvedHero, nullptr);
}

} // namespace inn
