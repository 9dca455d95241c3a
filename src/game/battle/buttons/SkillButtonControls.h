// The two halves of a hero's skill button that belong to the fight: whether it can be pressed, and the
// effects on it. The button owns both.
#pragma once

#include "engine/ui/Widget.h"
#include "foundation/Names.h"

#include <functional>
#include <memory>

namespace inn {

class HeroData;

class SkillButtonStatusControl {
public:
    void Init(Widget& button);

    bool IsSkillUsing() const { return isSkillUsing; }
    bool IsBlocked() const { return isSkillBlocked; }
    bool SkillUsableFlag() const { return isSkillUsable && !isSkillBlocked && !isSkillUsing; }

    void EnableSkill(); // the button bounces where it was not usable
    void DisableSkill();
    void Set_OnSkillDisabled(std::function<void()> callback) { onSkillDisabled = std::move(callback); }
    void BlockSkill() { isSkillBlocked = true; }
    void UnblockSkill() { isSkillBlocked = false; }
    // Another hero's skill changes nothing.
    void SetSkillAsUsing(bool amIUsing) { isSkillUsing = isSkillUsing || amIUsing; }
    void SetSkillAsNotUsing(bool amIUsing) { isSkillUsing = isSkillUsing && !amIUsing; }

private:
    Ref<Object> skillButton;
    bool isSkillUsable = false, isSkillBlocked = false, isSkillUsing = false;
    std::function<void()> onSkillDisabled;
};

// Those that name a hero do nothing unless it is the button's.
class SkillButtonEffectControl {
public:
    void Init(std::shared_ptr<HeroData> hero, Object& buttonObj);

    void CreateReadyEffect(); // unless it is there
    void CreateUsingEffect();
    void CreateUsingEffect(const HeroData& usingHero); // in place of the ready effect
    void RemoveUsingEffect(const HeroData& usingHero);
    void CreateFireEffect();
    void CreateFireEffect(const HeroData& usingHero);

    void DestroyReadyEffect() { End(readyEffect); }
    void DestroyUsingEffect() { End(usingEffect); }
    void DestroyFireEffect() { End(burstEffect); }
    void DestoryAllRemainingEffects();

private:
    static void End(Ref<Object>& effect);

    std::shared_ptr<HeroData> targetHero;
    Ref<Object> buttonObject;
    Ref<Object> readyEffect, usingEffect, burstEffect;
};

// An effect below a button shows above the widgets of that button's panel.
struct UISkillButtonEffectProcedure {
    static Ref<Object> CreateSkillButtonEffect(Object& skillButtonObject, std::string_view effectName);
};

struct UIEffectProcedure {
    static Ref<Object> CreateSkillFire1Effect(Object& button);
    static Ref<Object> CreateSkillBurst1Effect(Object& button);
    static Ref<Object> CreateSkillReadyEffect(Object& button);
};

} // namespace inn
