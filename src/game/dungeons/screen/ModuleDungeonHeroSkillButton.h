// The player's handle on one hero during a run: UI2/Window/N09.HeroSkillButton. A short tap fires its active
// skill, a held finger shows what that would reach. A shade over the face shrinks as the skill cools down.
#pragma once

#include "battle/buttons/SkillButtonControls.h"
#include "dungeons/screen/SkillRangeControl.h"
#include "engine/core/Bind.h"
#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"

#include <vector>

namespace inn {

class AggroPointUIControl;
class BuffIconGroupControl;
class ManaGauge;
class ModuleDungeonHeroSkillButton;

class ModuleDungeonHeroSkillButtonUserInputControl : public Component {
public:
    void Init(ModuleDungeonHeroSkillButton& button);
    void EnableControl() { disableControlFlag = false; }
    void DisableControl() { disableControlFlag = true; }

    void OnPress(bool isDown) override;
    void OnDisable() override { Release(); }

private:
    void Release(); // also as soon as the skill cannot be used

    Ref<ModuleDungeonHeroSkillButton> SkillButton;
    double lastPressTime = 0;
    bool isPressed = false;
    bool disableControlFlag = false;
};

// Greys a button, and puts a grave stone on it.
class ModuleDungeonHeroSkillButtonDeathNoti {
public:
    void Show(Object& skillButton, Sprite& graveStoneIcon);
    void Hide(Sprite& graveStoneIcon);

private:
    std::vector<std::pair<Ref<Widget>, Colour>> livingColours;
};

class ModuleDungeonHeroSkillButton : public Component {
public:
    std::shared_ptr<HeroData> TargetHero;
    SkillButtonStatusControl StatusController;
    Ref<BuffIconGroupControl> BuffIconController;
    Ref<inn::ManaGauge> ManaGauge;

    // Set, and called, by each check that finds the skill unusable.
    bool IsManaFullButSkillIsBlockedOrWaiting = false;
    Event<> onManaFullButSkillBlockedOrWaiting;

    void Init(std::shared_ptr<HeroData> hero); // null empties it
    void UpdateContents(float seconds);
    void CheckUsable(); // in an automatic battle it fires what is
    bool HasUsableSkill() const { return TargetHero && targetSkill && StatusController.SkillUsableFlag(); }

    // --- From the finger
    void OnSkillButtonPressed() { skillRangeControl.Show(); }
    void OnSkillButtonReleased(); // the range of a skill that was fired stays until that hits
    void OnSkillButtonClickedShortly();
    void EnableAutoBattle();
    void DisableAutoBattle();

    // --- From the fight. Those that name another hero do nothing.
    void SetAsUsing(const HeroData& hero);
    void OnSkillFire(const HeroData& hero);
    void SetAsNotUsing(const HeroData& hero);
    void OnSkillHit();
    void AddManaPoint(const HeroActor& actor, float count, const std::function<void()>& whenShown);
    void OnHeroDeath();
    void OnHeroRebirth();
    void ResetSkillEffects() { effectControl.DestoryAllRemainingEffects(); }

private:
    Ref<HeroActor> Actor() const;
    void ReleaseHero();
    void ShowHero();
    void ShowUnready();
    void ShowBedroomBuff();

    Ref<Object> ButtonContents, AggroNotiObject;
    OptionalRef<Object> FullLevelNotification;
    Ref<Widget> ButtonWidget;
    Ref<PictureWidget> HeroFaceIcon;
    Ref<Sprite> RarityFrameSprite, FrameBgSprite, ClassIcon;
    Ref<Sprite> CoolDownShade, SkillBlockedSprite, HasBedroomBuffIcon, DeathNotiIcon;
    Ref<Label> ReinforcementLevelLabel;
    Ref<ProgressBar> HPGauge;
    Ref<AggroPointUIControl> AggroUIControl;
    Ref<ModuleDungeonHeroSkillButtonUserInputControl> UserInputControl;

    const SkillSpec* targetSkill = nullptr;
    SkillButtonEffectControl effectControl;
    ModuleDungeonHeroSkillButtonSkillRangeControl skillRangeControl;
    ModuleDungeonHeroSkillButtonDeathNoti deathNotiControl;
    bool autoSkillFlag = false;
    bool skillUsed = false; // it was fired here, and has not hit yet
};

// What a skill costs, as a small badge: UI2/Dungeon/SkillManaNeeded.
class ModuleDungeonHeroSkillManaNeeded : public Component {
public:
    void Clear() { Owner().SetActive(false); }

    // --- Not used by the game yet
    void SetManaInfo(int cost);

private:
    Ref<Sprite> MainIcon;
    Ref<Label> MainCountLabel;
    Ref<Object> NotUseIconObject;
};

} // namespace inn
