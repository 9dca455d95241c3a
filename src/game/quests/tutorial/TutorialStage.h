// How the tutorials stage their story: darkness, flashes, blows out of nowhere, and the storyteller's visit.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <memory>
#include <vector>

namespace inn {

class HeroActor;
class HeroData;

// A part of TutorialManager.
class TutorialStage : public Component {
public:
    // --- Layers over the whole screen
    Ref<Sprite> ClickShieldFader;
    Ref<Sprite> FlashTexture;
    Ref<Sprite> BlackTexture;

    // --- Darkness and flashes
    void StopFadeOut();
    void Flash(Colour color) { Start(FlashOnce(color)); }
    void ClearFlash() { FlashTexture->Alpha = 0; }

    // --- Blows out of nowhere
    static bool CheckHeroActorHitBox(const Ref<HeroActor>& heroActor);
    static Routine GenHitEffectsRandomly(Ref<HeroActor> monster); // until it is gone
    std::vector<RoutineHandle> GenHitEffectsRandomlyOnMonsters();
    void StopGenHitEffectCoroutines();

    std::shared_ptr<HeroData> oskavineForTutorial; // the storyteller, from her visit to the pub on
    void RemoveOskavine();

    // --- Scenes that complete the step at their end
    void RepeatFlashForOskavinaAppearance(); // the monsters are hit until that is stopped
    void RepeatFlashForScene06();            // leaves the screen white
    void RepeatFlashForScene06_RemoveFlash();
    void TutorialScene7(std::shared_ptr<HeroData> oskavine); // she comes in and sits down
    void TutorialScene7_CheckOskavineLeaving();

    // --- Not used by the game yet
    void StartFadeOutUsingFader(float duration, float dstAlpha);
    void StartFadeOutUsingFaderImmediately(float dstAlpha);
    void StopFadeOutAfterFrames(int frameCount);
    void SetBlackTexture(float duration);
    void ClearBlackTexture(float duration);
    static Routine GenHitEffectsRandomlyOnce(Ref<HeroActor> monster);
    void GenHitEffectsOnHero();

protected:
    virtual void CurrentSequenceActionCompleted() = 0;
    void CompleteAfter(Routine scene);

private:
    Routine FlashOnce(Colour color);
    Routine FlashRepeatedly(int times, float pause);
    Routine FadeFlashTo(float alpha, float stepPerFrame);

    std::vector<RoutineHandle> GenHitEffectCoroutines;
};

} // namespace inn
