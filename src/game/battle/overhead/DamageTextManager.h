// Shows over a fighter what has just happened to it. It lives in the main scene.
//
//     DamageTextManager::Manager->CreateDamageText(*hero, 120, DamageTextManager::TextType::Critical);
//
// Nothing is made for one who stands in no level of the current view.
#pragma once

#include "battle/overhead/DamageText.h"
#include "ui/windows/ScreenType.h"

#include <set>

namespace inn {

struct SkillSpec;

class DamageTextManager : public Component {
public:
    enum class TextType { Normal, Heal, LifeDrained, Critical, KillPoint };

    static inline Ref<DamageTextManager> Manager; // the running scene's

    void CreateText(HeroData& ownerHero, DamageText::Type textType);
    void CreateDamageText(HeroData& ownerHero, std::int64_t value, TextType textType);
    void CreatePointText(HeroData& ownerHero, int value);
    void CreateSkillText(HeroData&, const SkillSpec&) {} // the names of skills are not shown

    // What is made meanwhile begins as after SetEnabled(false).
    void HideNewGeneratedDamageText(ScreenType screen) { hidedDamageTextScreen.insert(screen); }
    void ShowNewGeneratedDamageText(ScreenType screen) { hidedDamageTextScreen.erase(screen); }

    static Object& ParentTextureObject(const HeroData& hero);
    static int GetViewTextureDepth();

    void OnCreate() override { Manager = this; }

private:
    void HandOver(DamageTextBase& text, HeroData& ownerHero, std::string_view name, int depth) const;

    std::set<ScreenType> hidedDamageTextScreen;
};

} // namespace inn
