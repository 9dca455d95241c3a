// The show of a new floor: the owner's room and the new one ride on two dummies, which a clip of this object
// moves while everybody in the inn is out of sight. The clip's last event puts all back. One in the scene.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <functional>
#include <memory>

namespace inn {

class HeroActor;
struct LevelData;

class InnCustomizingPresentationManager : public Component {
public:
    Ref<Object> TargetA; // carries the owner's room
    Ref<Object> TargetB; // and the new floor; clips move the parents of both

    // Ends a frame after the clip has begun. With canIgnore a player who looks elsewhere is left in peace.
    Routine AddNewInnLevel(bool canIgnore, std::shared_ptr<LevelData> innOwnerRoom,
                           std::shared_ptr<LevelData> newInnLevel, std::function<void()> addUI,
                           std::function<void()> afterPresentation);

    // --- Steps
    void PresentationStart(bool ignoreLock);
    void PresentationComplete(bool ignoreLock);
    void ResetPosition();
    static void LockAllInputs() { SetInputsLocked(true); }
    static void UnlockAllInputs() { SetInputsLocked(false); }
    static void StopAndHideAllInnHeroActors();
    static void RevealAndResumeAllInnHeroActors();
    static void StopAndHideHeroActorForCustomizingPresentation(HeroActor& actor) { SetFrozen(actor, true); }
    static void RevealAndResumeHeroActorForCustomizingPresentation(HeroActor& actor) {
        SetFrozen(actor, false);
    }

    // --- Events of clips
    void OnAnimationEnded();
    void AddEffect_NewLevelAdded();
    void AddEffect_StoneDown();

    // --- Not used by the game yet
    bool PresentationDone() const { return presentationDone; }

private:
    static void SetInputsLocked(bool isLocked);
    static void SetFrozen(HeroActor& actor, bool isFrozen);
    Routine FinalizingPresentation(std::function<void()> callback);

    std::function<void()> onAnimationEnded; // of the latest presentation
    bool presentationDone = true;
};

} // namespace inn
