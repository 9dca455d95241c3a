// How the tutorials stage their story: darkness, flashes, blows out of nowhere, and the storyteller's visit.
#include "quests/tutorial/TutorialManager.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/SoundControl.h"
#include "data/skills/SkillSpecManager.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "engine/animation/Tween.h"
#include "engine/core/Random.h"
#include "foundation/log/DebugQuorv.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/sound/ActorSoundControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/cameras/CameraManager.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelDataManager.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>

namespace inn {

namespace {

constexpr Colour white{1, 1, 1, 1};

// As if the innkeeper had struck it.
void ShowHit(const HeroActor& monster, Vec3 offset) {
    // Effect and sound come from the user's actor and main attack skill, so both must exist. The
    // monster's box is not checked here: callers ask CheckHeroActorHitBox first.
    const HeroData& user = *Game().User;
    const Vec3 body = monster.actionControl->boxConnector->Body()->Owner().Position();
    if (const Ref<Object> effect = EffectProcedure::CreateSkillHitEffectObject(*user.Actor))
        EffectProcedure::AdjustEffectHeight(*user.Actor, *effect, body + offset);
    user.Actor->soundControl->PlaySoundOneShotAt(user.FindMainAttackSkill()->SoundHit,
                                                 SceneObjects().SoundControl->Owner().Position());
}

} // namespace

// --- Darkness

void TutorialManager::StartFadeOutUsingFader(float duration, float dstAlpha) {
    // The fade runs from whatever alpha the shield has, which is 0 after StopFadeOut.
    ClickShieldFader->Visible = true;
    FadeTo(ClickShieldFader, dstAlpha, duration).Ease(Easing::CubicIn);
}

void TutorialManager::StartFadeOutUsingFaderImmediately(float dstAlpha) {
    ClickShieldFader->Visible = true;
    ClickShieldFader->Alpha = dstAlpha;
}

void TutorialManager::StopFadeOut() {
    ClickShieldFader->Visible = false;
    ClickShieldFader->Alpha = 0;
}

// Waits one frame fewer than the count, as the loop starts at 1: a count of 3 waits two frames, 1
// waits none.
void TutorialManager::StopFadeOutAfterFrames(int frameCount) {
    Start([this, frameCount]() -> Routine {
        for (int count = 1; count < frameCount; ++count)
            co_await NextFrame();
        StopFadeOut();
    });
}

void TutorialManager::SetBlackTexture(float duration) {
    BlackTexture->Alpha = 0;
    FadeTo(BlackTexture, 1, duration);
}

void TutorialManager::ClearBlackTexture(float duration) {
    BlackTexture->Alpha = 1;
    FadeTo(BlackTexture, 0, duration);
}

// --- Flashes

Routine TutorialManager::FadeFlashTo(float alpha, float stepPerFrame) {
    // Moves the alpha by at most stepPerFrame a frame, so the pace follows the frame rate. The
    // clamp lands on the target itself, which lets the exact comparison end the loop: from 0 to 1
    // by 0.15 it climbs to 0.9 in six steps, and the seventh, held between 0.75 and 1.05, gives 1.
    while (FlashTexture->Alpha != alpha) {
        FlashTexture->Alpha =
            std::clamp(alpha, FlashTexture->Alpha - stepPerFrame, FlashTexture->Alpha + stepPerFrame);
        co_await NextFrame();
    }
}

Routine TutorialManager::FlashOnce(Colour color) {
    FlashTexture->Tint = color;
    ClearFlash();
    co_await FadeFlashTo(1, 0.15f);
    co_await FadeFlashTo(0, 0.15f);
}

Routine TutorialManager::FlashRepeatedly(int times, float pause) {
    for (int flash = 0; flash < times; ++flash) {
        co_await FlashOnce(white);
        co_await Seconds(pause);
    }
}

void TutorialManager::RepeatFlashForScene06() {
    // After three flashes the white rises once more and stays, so that the view changes behind it.
    // RepeatFlashForScene06_RemoveFlash takes it away.
    CompleteAfter([this]() -> Routine {
        co_await FlashRepeatedly(3, 0.5f);
        co_await FadeFlashTo(1, 0.2f);
        MainViewTargetGroupController::Instance->ChangeToNextLeftView(true);
        co_await Seconds(0.5f);
    });
}

// Starts from the full white that RepeatFlashForScene06 left; at 0.05 a frame that takes about
// twenty frames.
void TutorialManager::RepeatFlashForScene06_RemoveFlash() { CompleteAfter(FadeFlashTo(0, 0.05f)); }

void TutorialManager::RepeatFlashForOskavinaAppearance() {
    CompleteAfter([this]() -> Routine {
        co_await FlashRepeatedly(2, 0.2f);
        SceneObjects().CameraManager->SetShaking(ScreenType::ScenarioDungeon, 2, 2);
        // The blows start before the last white-out and go on after this routine. Their handles
        // are kept for StopGenHitEffectCoroutines.
        GenHitEffectCoroutines = GenHitEffectsRandomlyOnMonsters();
        co_await FadeFlashTo(1, 0.3f);
        co_await Seconds(0.1f);
        ClearFlash();
        co_await Seconds(1);
    });
}

// --- Blows

bool TutorialManager::CheckHeroActorHitBox(const Ref<HeroActor>& heroActor) {
    // Tested link by link from the actor down to the body, as ShowHit follows the same chain
    // unchecked.
    return heroActor && heroActor->actionControl && heroActor->actionControl->boxConnector &&
           heroActor->actionControl->boxConnector->Body();
}

// Strikes at random spots until the monster has no hit box left or the routine is stopped. Draws
// between 0 and 1 give offsets from -1.5 to 1.5 on each axis, and pauses of up to 0.2 seconds.
Routine TutorialManager::GenHitEffectsRandomly(Ref<HeroActor> monster) {
    constexpr float spread = 3, longestPause = 0.2f;
    while (CheckHeroActorHitBox(monster)) {
        const Vec3 offset =
            (Vec3{LooseRandom().Value(), LooseRandom().Value(), LooseRandom().Value()} - 0.5f) * spread;
        co_await Seconds(LooseRandom().Value() * longestPause);
        // Asked again, as the monster may have gone during the pause.
        if (CheckHeroActorHitBox(monster))
            ShowHit(*monster, offset);
    }
}

Routine TutorialManager::GenHitEffectsRandomlyOnce(Ref<HeroActor> monster) {
    if (CheckHeroActorHitBox(monster))
        ShowHit(*monster, {0, 0, 0});
    co_await NextFrame();
}

// Starts one routine for each enemy listed now; one that joins later gets none. The caller keeps
// the handles to stop them.
std::vector<RoutineHandle> TutorialManager::GenHitEffectsRandomlyOnMonsters() {
    std::vector<RoutineHandle> started;
    for (const Ref<HeroActor>& monster : SceneObjects().ScenarioDungeonBehaviourHandler->AllEnemyList())
        started.push_back(Start(GenHitEffectsRandomly(monster)));
    return started;
}

void TutorialManager::StopGenHitEffectCoroutines() {
    // The member is emptied before the loop, so a second call finds nothing to stop.
    for (RoutineHandle& hits : std::exchange(GenHitEffectCoroutines, {}))
        hits.Stop();
}

// Heroes are spared: it is only a pause.
void TutorialManager::GenHitEffectsOnHero() {
    GenHitEffectCoroutines.clear();
    CurrentSequenceActionCompleteAfterSeconds(1);
}

// --- The storyteller

void TutorialManager::TutorialScene7(std::shared_ptr<HeroData> oskavine) {
    Start([this, oskavine]() -> Routine {
        // The hero needs its actor before it can enter, so the rest waits for it.
        co_await Player().HeroManager->CreateActor(oskavine);
        const auto pub = Player().LevelManager->FindLevel(LevelType::Pub);
        if (!pub) {
            DebugQuorv::LogError("Failed to create Oskavine Actor");
            co_return;
        }
        pub->AddEnteringHeroFromDoor(*oskavine, ActorFoeType::NPC, "TutorialOskavineScene7", 0);
        SceneObjects().InnEventCameraControl->SetCameraZoomForActorForTutorialScene7(oskavine);
        // The checker is true until the storyteller sits, so sitting down is what completes the
        // step.
        CurrentSequenceActionCompleteWhenFalse([oskavine] { return !oskavine->Actor->actorState->IsSat(); });
    });
}

void TutorialManager::TutorialScene7_CheckOskavineLeaving() {
    // The hero is taken as the step begins; without it or its actor there is nothing to wait for.
    // It leaves towards lower x: below -4 its animation speeds up, and below -30 its tactics and
    // movement are stopped.
    CompleteAfter([oskavine = oskavineForTutorial]() -> Routine {
        static constexpr float outOfTheDoor = -4, outOfSight = -30, hurry = 6;
        if (!oskavine || !oskavine->Actor)
            co_return;
        oskavine->StartTactics("TutorialOskavineLeavingScene7");
        co_await Until([oskavine] { return oskavine->Actor->Position().x < outOfTheDoor; });
        oskavine->Actor->SetAnimSpeed(hurry); // nobody wants to watch an empty room
        co_await Until([oskavine] { return oskavine->Actor->Position().x < outOfSight; });
        oskavine->StopTactics();
        oskavine->Actor->moveControl->Stop();
    });
}

void TutorialManager::RemoveOskavine() {
    if (oskavineForTutorial)
        HeroProcedure::RemoveHeroActorOnly(*oskavineForTutorial);
}

} // namespace inn
