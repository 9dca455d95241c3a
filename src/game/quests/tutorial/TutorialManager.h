// Runs the tutorials. A tutorial is code: a list of steps, each of which reports when it is done. While one
// plays, a shield catches every touch that its guides do not let through, and other features hold back:
//
//     if (TutorialManager::IsPlaying())
//         return;
//
// Its object is active only while a tutorial plays or is about to, and so are its routines.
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
struct HeroSpec;
struct SkillSpec;

struct TutorialData {
    std::vector<std::function<void()>> Sequences;

    void AddSequenceAction(std::function<void()> action) { Sequences.push_back(std::move(action)); }
    std::function<void()> GetSequenceAction(std::size_t index) const { // none past the end
        return index < Sequences.size() ? Sequences[index] : nullptr;
    }
};

class TutorialManager : public Component {
public:
    using TutorialDataCreator = std::function<TutorialData()>;

    // The running game's; false where there is none.
    static bool IsPlaying();

    // --- Layers over the whole screen
    Ref<Object> ClickEater;
    Ref<Sprite> ClickShieldFader;
    Ref<Sprite> FlashTexture;
    Ref<Sprite> BlackTexture;
    // TODO(tutorial): DragHandler, SwipeController, ClickIndicatorOnUI, ClickConverterManager,
    // SimpleBoxDescController, HeroSkillActivator, GenHitEffectCoroutines, oskavineForTutorial

    void Init();
    std::map<std::string, TutorialDataCreator, std::less<>> TutorialMap;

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

    void EndTutorial();
    void ForceToEndTutorial() { EndTutorial(); }
    void SetCallback(std::function<void()> action) { callback = std::move(action); }
    void ClearCallback() { callback = {}; }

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

private:
    Routine DelayAndStartTutorial(std::string newTutoName, float delayInS);
    void Rest();

    bool isPlayingTutorial = false;
    std::string currentTutorialName;
    TutorialData currentTutorial;
    std::size_t sequenceIndex = 0;
    std::function<void()> callback;
};

} // namespace inn
