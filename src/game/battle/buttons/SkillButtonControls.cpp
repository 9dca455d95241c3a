/*
 * Keeps the state of a skill button and the effects that lie on it. The status control animates
 * the button when its skill becomes usable. The effect control holds at most one ready, one using
 * and one burst effect, and its overloads that take a hero ignore any but the button's own. New
 * effects come from the common effect manager and are attached to the button.
 */
#include "battle/buttons/SkillButtonControls.h"

#include "app/GameInstance.h"
#include "engine/animation/Tween.h"
#include "world/effects/CommonEffectManager.h"

namespace inn {

// --- Whether it can be pressed

void SkillButtonStatusControl::Init(Widget& button) {
    skillButton = button.Owner();
    isSkillUsable = isSkillBlocked = isSkillUsing = false;
}

void SkillButtonStatusControl::EnableSkill() {
    // The button swells to 1.1 and back, 0.1 for each way, but just on the change to usable.
    // Repeated calls while it is usable do not restart this.
    if (!std::exchange(isSkillUsable, true))
        Sequence().Add(ScaleTo(skillButton, Vec3(1.1f), 0.1f)).Add(ScaleTo(skillButton, Vec3(1), 0.1f));
}

void SkillButtonStatusControl::DisableSkill() {
    isSkillUsable = false;
    // The callback is optional. It runs at each call, even if the skill was disabled already.
    if (onSkillDisabled)
        onSkillDisabled();
}

// --- Its effects

void SkillButtonEffectControl::Init(std::shared_ptr<HeroData> hero, Object& buttonObj) {
    targetHero = std::move(hero);
    buttonObject = buttonObj;
}

void SkillButtonEffectControl::CreateReadyEffect() {
    // An effect that is already there is kept, so repeated calls do not start it anew.
    if (!readyEffect)
        readyEffect = UIEffectProcedure::CreateSkillReadyEffect(*buttonObject);
}

void SkillButtonEffectControl::CreateUsingEffect() {
    DestroyUsingEffect(); // it would burn for ever
    usingEffect = UIEffectProcedure::CreateSkillFire1Effect(*buttonObject);
}

void SkillButtonEffectControl::CreateUsingEffect(const HeroData& usingHero) {
    // Heroes are compared by address: a copy with the same data would not match.
    if (&usingHero != targetHero.get())
        return;
    // The ready effect gives way to the using one, and its field is emptied for the next
    // CreateReadyEffect.
    DestroyReadyEffect();
    CreateUsingEffect();
}

void SkillButtonEffectControl::RemoveUsingEffect(const HeroData& usingHero) {
    if (&usingHero == targetHero.get())
        DestroyUsingEffect();
}

void SkillButtonEffectControl::CreateFireEffect() {
    // A hero may hit several times in one skill. Each burst replaces the one before instead of
    // piling up on the button.
    DestroyFireEffect();
    burstEffect = UIEffectProcedure::CreateSkillBurst1Effect(*buttonObject);
}

void SkillButtonEffectControl::CreateFireEffect(const HeroData& usingHero) {
    if (&usingHero == targetHero.get())
        CreateFireEffect();
}

void SkillButtonEffectControl::DestoryAllRemainingEffects() {
    DestroyReadyEffect();
    DestroyUsingEffect();
    DestroyFireEffect();
}

void SkillButtonEffectControl::End(Ref<Object>& effect) {
    // The field is emptied before the effect is destroyed, so ending it twice does nothing the
    // second time.
    if (const Ref<Object> last = std::exchange(effect, {}))
        last->Destroy();
}

Ref<Object> UISkillButtonEffectProcedure::CreateSkillButtonEffect(Object& skillButtonObject,
                                                                  std::string_view effectName) {
    const Ref<Object> effect = Game().CommonEffectManager->GetEffect(effectName);
    // Without an effect of that name an empty reference goes back to the caller, which End
    // accepts.
    if (effect)
        effect->SetParent(skillButtonObject, Attach::ZeroPosition);
    return effect;
}

Ref<Object> UIEffectProcedure::CreateSkillFire1Effect(Object& button) {
    return UISkillButtonEffectProcedure::CreateSkillButtonEffect(button, CommonEffectNames::SkillFire_01);
}

Ref<Object> UIEffectProcedure::CreateSkillBurst1Effect(Object& button) {
    return UISkillButtonEffectProcedure::CreateSkillButtonEffect(button, CommonEffectNames::SkillBurst_01);
}

Ref<Object> UIEffectProcedure::CreateSkillReadyEffect(Object& button) {
    return UISkillButtonEffectProcedure::CreateSkillButtonEffect(button, CommonEffectNames::SkillPossible_01);
}

} // namespace inn
