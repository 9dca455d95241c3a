// The effects that one character or one level can ever show, loaded with it so that none has to be waited
// for. Each is its owner's EffectManager; run its routines on that owner.
#pragma once

#include "app/assets/EffectLoader.h"

#include <vector>

namespace inn {

class HeroActor;
class LevelActor;

// The auras that a character always has: at its objects "aura_…" and "weaponaura_…".
class HeroActorAdditionalEffect {
public:
    explicit HeroActorAdditionalEffect(HeroActor& actor) : actor(actor) {}

    void AddAuraEffect() {
        AddAuraEffects();
        AddWeaponAuraEffects();
    }
    void AddAuraEffects();
    void AddWeaponAuraEffects();
    void Hide() { SetActive(false); }
    void Show() { SetActive(true); }

private:
    void AddAt(std::string_view nodePrefix, std::string_view effectName);
    void SetActive(bool isActive);

    HeroActor& actor;
    std::vector<Ref<Object>> effects;
};

class HeroActorEffectManager {
public:
    explicit HeroActorEffectManager(HeroActor& actor) : AdditionalEffectManager(actor), heroActor(actor) {}

    HeroActorAdditionalEffect AdditionalEffectManager;

    Routine LoadEffects();              // everybody's, those of its skills, and those of its body
    Routine LoadEffectsForDetailView(); // only its auras
    void UnloadEffects() { effectLoader.UnloadEffects(); }

    // A new one. None for "None"; none and a line in the log for what is not loaded.
    Ref<Object> GetEffect(std::string_view pathName) const;
    // The same, where "None" is a mistake too.
    Ref<Object> GetCachedEffect(std::string_view pathName) const { return effectLoader.GetEffect(pathName); }

private:
    Routine LoadFromEffectNameList();
    Routine LoadSkillEffects();
    Routine LoadActorEffect();

    HeroActor& heroActor;
    EffectLoader effectLoader;
};

class LevelActorEffectManager {
public:
    explicit LevelActorEffectManager(LevelActor& actor) : levelActor(actor) {}

    Routine LoadEffects(); // those of its type, and the one of its surroundings
    void UnloadEffects() { effectLoader.UnloadEffects(); }
    Ref<Object> GetEffect(std::string_view pathName) const { return effectLoader.GetEffect(pathName); }

private:
    LevelActor& levelActor;
    EffectLoader effectLoader;
};

} // namespace inn
