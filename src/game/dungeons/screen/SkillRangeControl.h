// Shows what one hero's skill would reach: its shape on the ground, and a tint on those within it. A part of
// that hero's skill button.
#pragma once

#include "engine/core/Ref.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

class HeroActor;
struct SkillSpec;

class ModuleDungeonHeroSkillButtonSkillRangeControl {
public:
    static constexpr float ProjectileRangeMaxLength = 100;

    void Init(Ref<HeroActor> user, const SkillSpec* itsSkill);
    bool IsShown() const { return showFlag; }
    void Show();
    void Update(); // in each frame: it follows the hero, and goes when that falls
    void Hide();

private:
    bool IsProjectileSkill() const;
    void UpdatePosition() const;
    void UpdateTargets();
    void RemoveTint();

    Ref<HeroActor> hero;
    const SkillSpec* skill = nullptr;
    bool showFlag = false;
    std::vector<Ref<HeroActor>> oldTargets;
};

} // namespace inn
