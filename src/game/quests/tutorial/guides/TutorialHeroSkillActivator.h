// Has the player fire a first skill: it lies over a hero's button and acts as that would. A finger that stays
// too long only shows the skill's range. It is active from ShowSkillActivator until a step hides it.
#pragma once

#include "quests/tutorial/guides/TutorialIndicator.h"

namespace inn {

class ModuleDungeonHeroSkillButton;

class TutorialHeroSkillActivator : public TutorialSpotlight {
public:
    void ShowSkillActivator(ModuleDungeonHeroSkillButton& skillButton, std::function<void()> callback);

    void OnPress(bool down) override;
    void OnDisable() override { Release(); }

private:
    void Release(); // also as soon as the skill cannot be used

    Ref<ModuleDungeonHeroSkillButton> SkillButton;
    std::function<void()> callbackAfterSkillActivated;
    double lastPressTime = 0;
    bool isPressed = false;
};

} // namespace inn
