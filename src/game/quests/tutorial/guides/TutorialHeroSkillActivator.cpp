/*
 * Passes touches on to the covered skill button: OnPress starts a press, and Release ends it once,
 * reporting to the tutorial if it was short enough to fire the skill.
 */
#include "quests/tutorial/guides/TutorialHeroSkillActivator.h"

#include "constants/Numbers.h"
#include "dungeons/screen/ModuleDungeonHeroSkillButton.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "quests/tutorial/TutorialArrow.h"
#include "quests/tutorial/TutorialManager.h"

namespace inn {

BINDABLE(TutorialHeroSkillActivator, TutorialSpotlight);

void TutorialHeroSkillActivator::ShowSkillActivator(ModuleDungeonHeroSkillButton& skillButton,
                                                    std::function<void()> callback) {
    SkillButton = skillButton;
    callbackAfterSkillActivated = std::move(callback);
    skillButton.onManaFullButSkillBlockedOrWaiting += Bind(this, &TutorialHeroSkillActivator::Release);
    Show(TutorialManager::GetColliderTransform(skillButton.Owner(), false));
}

void TutorialHeroSkillActivator::OnPress(bool down) {
    if (!SkillButton || !SkillButton->HasUsableSkill())
        return;
    if (!down)
        return Release();
    SkillButton->OnSkillButtonPressed();
    lastPressTime = Time().RealNow();
    isPressed = true;
}

void TutorialHeroSkillActivator::Release() {
    // The finger, the button's event and OnDisable can all end one press; only the first gets past
    // here, even if the callback hides this guide.
    if (!std::exchange(isPressed, false) || !SkillButton)
        return;
    const double frameStart = Time().RealNow() - Time().RealDelta(); // the finger may have left so early
    // The press is measured to the start of this frame: 0.3 s with a last frame of 0.1 s counts as
    // 0.2 s.
    if (frameStart - lastPressTime < ClientConstants::SkillInputTime) {
        if (callbackAfterSkillActivated) {
            callbackAfterSkillActivated();
            TutorialArrow->Hide();
        }
        SkillButton->OnSkillButtonClickedShortly();
    }
    SkillButton->OnSkillButtonReleased();
}

} // namespace inn
