/*
 * Plays the tutorial's effects as routines that run over many frames. A scene that ends a step
 * goes through CompleteAfter or calls CurrentSequenceActionCompleted itself. The flashes share
 * FlashTexture's alpha, and a scene may leave it for the next: RepeatFlashForScene06 ends in
 * white, and RepeatFlashForScene06_RemoveFlash clears it. Blows started by
 * RepeatFlashForOskavinaAppearance outlive that scene, so their handles stay in
 * GenHitEffectCoroutines until StopGenHitEffectCoroutines. TutorialScene7 is given its hero, while
 * the scene of her leaving and RemoveOskavine read oskavineForTutorial.
 */
#include "quests/tutorial/TutorialStage.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/SoundControl.h"
#include "data/skills/SkillSpecManager.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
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

BINDABLE(TutorialStage, Component, ClickShieldFader, FlashTexture, BlackTexture);

namespace {

constexpr Colour white{1, 1, 1, 1};

// As if the innkeeper had struck it.
void ShowHit(const HeroActor& monster, Vec3 offset) {
    // The chain down to Body() is followed unchecked, so callers test the monster with
    // CheckHeroActorHitBox right before. If no effect is created, the sound still plays, and at
    // the scene's SoundControl instead of the body.
    const HeroData& user = *Game().User;
    const Vec3 body = monster.actionControl->boxConnector->Body()->Owner().Position();
    if (const Ref<Object> effect = EffectProcedure::CreateSkillHitEffectObject(*user.Actor))
        EffectProcedure::AdjustEffectHeight(*user.Actor, *effect, body + offset);
    user.Actor->soundControl->PlaySoundOneShotAt(user.FindMainAttackSkill()->SoundHit,
                                                 SceneObjects().SoundControl->Owner().Position());
}

} // namespace

void TutorialStage::CompleteAfter(Routine scene) {
    // The scene is moved out of the closure, hence mutable. A scene that returns early completes
    // the step too.
    Start([this, scene = std::move(scene)]() mutable -> Routine {
        co_await std::move(scene);
        CurrentSequenceActionCompleted();
    });
}

// --- Darkness

void TutorialStage::StartFadeOutUsingFader(float duration, float dstAlpha) {
    ClickShieldFader->Visible = true;
    FadeTo(ClickShieldFader, dstAlpha, duration).Ease(Easing::CubicIn);
}

void TutorialStage::StartFadeOutUsingFaderImmediately(float dstAlpha) {
    ClickShieldFader->Visible = true;
    ClickShieldFader->Alpha = dstAlpha;
}

void TutorialStage::StopFadeOut() {
    ClickShieldFader->Visible = false;
    ClickShieldFader->Alpha = 0;
}

void TutorialStage::StopFadeOutAfterFrames(int frameCount) {
    Start([this, frameCount]() -> Routine {
        // Counting from 1 gives frameCount - 1 waits: 3 waits for two frames, while 1 or less
        // stops the fade without waiting.
        for (int count = 1; count < frameCount; ++count)
            co_await NextFrame();
        StopFadeOut();
    });
}

void TutorialStage::SetBlackTexture(float duration) {
    BlackTexture->Alpha = 0;
    FadeTo(BlackTexture, 1, duration);
}

void TutorialStage::ClearBlackTexture(float duration) {
    // Starts from full black whatever was shown before, so a half-dark screen jumps to black
    // first.
    BlackTexture->Alpha = 1;
    FadeTo(BlackTexture, 0, duration);
}

// --- Flashes

Routine TutorialStage::FadeFlashTo(float alpha, float stepPerFrame) {
    // Each frame moves the alpha by at most stepPerFrame, and clamp lands exactly on the target,
    // so comparing floats does end the loop. From 0 to 1 by 0.15 it is at about 0.9 after six
    // frames and at 1 on the seventh. The step must be above 0, and the speed follows the frame
    // rate.
    while (FlashTexture->Alpha != alpha) {
        FlashTexture->Alpha =
            std::clamp(alpha, FlashTexture->Alpha - stepPerFrame, FlashTexture->Alpha + stepPerFrame);
        co_await NextFrame();
    }
}

Routine TutorialStage::FlashOnce(Colour color) {
    FlashTexture->Tint = color;
    ClearFlash();
    co_await FadeFlashTo(1, 0.15f);
    co_await FadeFlashTo(0, 0.15f);
}

Routine TutorialStage::FlashRepeatedly(int times, float pause) {
    for (int flash = 0; flash < times; ++flash) {
        co_await FlashOnce(white);
        co_await Seconds(pause);
    }
}

void TutorialStage::RepeatFlashForScene06() {
    CompleteAfter([this]() -> Routine {
        co_await FlashRepeatedly(3, 0.5f);
        co_await FadeFlashTo(1, 0.2f);
        // The view changes while the screen is fully white, so the player does not see it happen.
        MainViewTargetGroupController::Instance->ChangeToNextLeftView(true);
        co_await Seconds(0.5f);
    });
}

void TutorialStage::RepeatFlashForScene06_RemoveFlash() { CompleteAfter(FadeFlashTo(0, 0.05f)); }

void TutorialStage::RepeatFlashForOskavinaAppearance() {
    CompleteAfter([this]() -> Routine {
        co_await FlashRepeatedly(2, 0.2f);
        SceneObjects().CameraManager->SetShaking(ScreenType::ScenarioDungeon, 2, 2);
        // Shaking and blows begin before the screen turns white, so they are already going on when
        // ClearFlash uncovers it.
        GenHitEffectCoroutines = GenHitEffectsRandomlyOnMonsters();
        co_await FadeFlashTo(1, 0.3f);
        co_await Seconds(0.1f);
        ClearFlash();
        co_await Seconds(1);
    });
}

// --- Blows

bool TutorialStage::CheckHeroActorHitBox(const Ref<HeroActor>& heroActor) {
    return heroActor && heroActor->actionControl && heroActor->actionControl->boxConnector &&
           heroActor->actionControl->boxConnector->Body();
}

Routine TutorialStage::GenHitEffectsRandomly(Ref<HeroActor> monster) {
    constexpr float spread = 3, longestPause = 0.2f;
    while (CheckHeroActorHitBox(monster)) {
        const Vec3 offset =
            (Vec3{LooseRandom().Value(), LooseRandom().Value(), LooseRandom().Value()} - 0.5f) * spread;
        co_await Seconds(LooseRandom().Value() * longestPause);
        // The monster may have gone during the pause, and ShowHit needs its body.
        if (CheckHeroActorHitBox(monster))
            ShowHit(*monster, offset);
    }
}

Routine TutorialStage::GenHitEffectsRandomlyOnce(Ref<HeroActor> monster) {
    if (CheckHeroActorHitBox(monster))
        ShowHit(*monster, {0, 0, 0});
    // Besides waiting, this co_await is what makes the function a coroutine.
    co_await NextFrame();
}

// Starts one routine for each enemy listed at this moment; those who come later are not hit. The
// caller has to keep the handles to stop them.
std::vector<RoutineHandle> TutorialStage::GenHitEffectsRandomlyOnMonsters() {
    std::vector<RoutineHandle> started;
    for (const Ref<HeroActor>& monster : SceneObjects().ScenarioDungeonBehaviourHandler->AllEnemyList())
        started.push_back(Start(GenHitEffectsRandomly(monster)));
    return started;
}

void TutorialStage::StopGenHitEffectCoroutines() {
    // The list is emptied before the stopping, so a second call finds nothing to stop.
    for (RoutineHandle& hits : std::exchange(GenHitEffectCoroutines, {}))
        hits.Stop();
}

// Heroes are spared: it is only a pause.
void TutorialStage::GenHitEffectsOnHero() {
    GenHitEffectCoroutines.clear();
    CompleteAfter([]() -> Routine { co_await Seconds(1); });
}

// --- The storyteller

void TutorialStage::TutorialScene7(std::shared_ptr<HeroData> oskavine) {
    // Completes the step itself, because CompleteAfter would do so even on the early return
    // without a pub.
    Start([this, oskavine]() -> Routine {
        co_await Player().HeroManager->CreateActor(oskavine);
        const auto pub = Player().LevelManager->FindLevel(LevelType::Pub);
        if (!pub) {
            DebugQuorv::LogError("Failed to create Oskavine Actor");
            co_return;
        }
        pub->AddEnteringHeroFromDoor(*oskavine, ActorFoeType::NPC, "TutorialOskavineScene7", 0);
        SceneObjects().InnEventCameraControl->SetCameraZoomForActorForTutorialScene7(oskavine);
        co_await Until([oskavine] { return oskavine->Actor->actorState->IsSat(); });
        CurrentSequenceActionCompleted();
    });
}

void TutorialStage::TutorialScene7_CheckOskavineLeaving() {
    CompleteAfter([oskavine = oskavineForTutorial]() -> Routine {
        static constexpr float outOfTheDoor = -4, outOfSight = -30, hurry = 6;
        // Without her or her actor there is nothing to wait for, and CompleteAfter completes the
        // step at once.
        if (!oskavine || !oskavine->Actor)
            co_return;
        oskavine->StartTactics("TutorialOskavineLeavingScene7");
        // She walks towards lower x: past -4 she is hurried, past -30 she is halted. Both tests
        // read Actor anew, so it must exist until the scene ends.
        co_await Until([oskavine] { return oskavine->Actor->Position().x < outOfTheDoor; });
        oskavine->Actor->SetAnimSpeed(hurry); // nobody wants to watch an empty room
        co_await Until([oskavine] { return oskavine->Actor->Position().x < outOfSight; });
        oskavine->StopTactics();
        oskavine->Actor->moveControl->Stop();
    });
}

void TutorialStage::RemoveOskavine() {
    // Nothing happens if no storyteller was set. The pointer itself is kept, so her data stays
    // alive afterwards.
    if (oskavineForTutorial)
        HeroProcedure::RemoveHeroActorOnly(*oskavineForTutorial);
}

} // namespace inn
