// Runs the tutorials. A tutorial is code: a list of steps, each of which reports when it is done. While one
// plays, a shield catches every touch that its guides do not let through, and other features hold back:
//
//     if (TutorialManager::IsPlaying())
//         return;
//
// Its object is active only while a tutorial plays or is about to, and so are its routines. What shows the
// player the way is in `guides`. The tutorials themselves, which lead through all features, are in
// `shell/tutorials`.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "wire/Records.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

class HeroActor;
class HeroData;
class ModuleDungeonHeroSkillButton;
class TutorialDragHandler;
class TutorialHeroSkillActivator;
class TutorialSimpleBoxDescUiController;
class TutorialSwipeUiController;
class UiWinTutorialClickConverterManager;
class UiWinTutorialIndicator;
struct ColliderTransform;
struct HeroSpec;
struct SkillSpec;

struct TutorialData {
    std::vector<std::function<void()>> Sequences;

    std::function<void()> GetSequenceAction(std::size_t index) const { // none past the end
        return index < Sequences.size() ? Sequences[index] : nullptr;
    }

    // --- Not used by the game yet
    void AddSequenceAction(std::function<void()> action) { Sequences.push_back(std::move(action)); }
};

class TutorialManager : public Component {
public:
    using TutorialDataCreator = std::function<TutorialData()>;
    using Tutorials = std::map<std::string, TutorialDataCreator, std::less<>>; // by name

    // The running game's; false where there is none.
    static bool IsPlaying();

    // --- Layers over the whole screen
    Ref<Object> ClickEater;
    Ref<Sprite> ClickShieldFader;
    Ref<Sprite> FlashTexture;
    Ref<Sprite> BlackTexture;

    // --- Guides
    Ref<TutorialDragHandler> DragHandler;
    Ref<TutorialSwipeUiController> SwipeController;
    Ref<UiWinTutorialIndicator> ClickIndicatorOnUI;
    Ref<UiWinTutorialClickConverterManager> ClickConverterManager;
    Ref<TutorialSimpleBoxDescUiController> SimpleBoxDescController;
    Ref<TutorialHeroSkillActivator> HeroSkillActivator;

    void Init(Tutorials tutorials);
    Tutorials TutorialMap;

    // --- Starting. Both do nothing for an empty name. The callback runs at the next end.
    static void ActivateTutorialObjectAndStart(std::string_view newTutoName,
                                               std::function<void()> callback = {});
    static void ActivateTutorialObjectAndStartAfterSeconds(std::string_view newTutoName, float delayInS);
    // In place of the one that plays. A name that it does not know ends that one.
    void StartTutorial(std::string_view newTutoName);
    bool IsPlayingTutorial() const { return isPlayingTutorial; }
    const std::string& CurrentTutorialName() const { return currentTutorialName; }

    // --- From step to step. Every report moves on by one, inside the call.
    void DoCurrentSequenceAction();
    void CurrentSequenceActionCompleted();
    std::size_t SequenceIndex() const { return sequenceIndex; }

    // --- Each of these completes the step, inside the call where it can (TutorialWaits.cpp)
    void CurrentSequenceActionCompleteWhenFalse(std::function<bool()> checker);
    void CurrentSequenceActionCompleteAfterSeconds(float waitInS);
    template <class T> void WaitForWindowShowing() { WaitForWindowShowing(ClassOf<T>()); }
    void WaitLeftSwipe(); // and the change of view that it causes
    void WaitRightSwipe();

    // --- Pointing. The tap reaches the callback, with whether it was long, and never the control itself.
    using TapAction = std::function<void(bool isLongPress)>;
    static ColliderTransform GetColliderTransform(Object& root, bool includeInactive); // throws without one
    void CreateIndicatorWithClickShield(Object& rootButton, TapAction callback);
    // Shows nothing where no active object has that name.
    void CreateIndicatorWithClickShield(Object& rootUIWindow, std::string_view rootButtonName,
                                        TapAction callback);
    void CreateFirstSkillActivatorWithClickShield(ModuleDungeonHeroSkillButton& skillButton,
                                                  std::function<void()> callbackAfterSkillActivated);

    // --- Staging (TutorialEffects.cpp)
    void StopFadeOut();
    void Flash(Colour color) { Start(FlashOnce(color)); }
    void ClearFlash() { FlashTexture->Alpha = 0; }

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

    void EndTutorial();
    void SetCallback(std::function<void()> action) { callback = std::move(action); }

    void SetEnabledClickShield(bool isEnabled) { ClickEater->SetActive(isEnabled); }

    // --- The opening battle, whose steps and the rules of battle tell each other so
    bool IsPlayingIntroBattleTutorial = false;
    bool CheckFullMana = false;
    bool CheckIntroBossSkillActivated = false;
    bool IsIntroBattleBossSpecialSkillProcessed = false;
    bool IsIntroBossSkillLogicalHit = false;

    static void InitHeroSkill(SkillInfo& skill, const HeroSpec& spec);
    static std::shared_ptr<HeroData> CreateIntroHero(std::string_view uniqueName, std::int64_t instanceID);
    static void SetVisibleInnNameUI(bool isVisible); // the name boards of all levels
    static bool IsIntroBossActor(const HeroActor& actor);
    static bool IsIntroBattleBossSpecialSkill(const HeroActor& actor, const SkillSpec& skillSpec);

    // --- Not used by the game yet
    static void ShowLevelUpMsgAndWaitUntilMsgHidden(int level);
    // Points the way out of each window above a dungeon's result, and then out of that.
    void DoSomethingComplexUntilUiWinPopUpScenarioDungeonResultIsClosed();
    void StartFadeOutUsingFader(float duration, float dstAlpha);
    void StartFadeOutUsingFaderImmediately(float dstAlpha);
    void StopFadeOutAfterFrames(int frameCount);
    void SetBlackTexture(float duration);
    void ClearBlackTexture(float duration);
    static Routine GenHitEffectsRandomlyOnce(Ref<HeroActor> monster);
    void GenHitEffectsOnHero();
    void ForceToEndTutorial() { EndTutorial(); }
    void ClearCallback() { callback = {}; }

private:
    Routine DelayAndStartTutorial(std::string newTutoName, float delayInS);
    void Rest();
    void CompleteAfter(Routine scene);
    void WaitForWindowShowing(const ComponentClass& type);
    void WaitForSwipe(std::function<void()>& action, bool isLeftward);
    Routine FlashOnce(Colour color);
    Routine FlashRepeatedly(int times, float pause);
    Routine FadeFlashTo(float alpha, float stepPerFrame);

    bool isPlayingTutorial = false;
    std::string currentTutorialName;
    TutorialData currentTutorial;
    std::size_t sequenceIndex = 0;
    std::function<void()> callback;
    std::vector<RoutineHandle> GenHitEffectCoroutines;
};

} // namespace inn
