// Does what a skill does when its clip reaches a hit: strikes, heals or shoots, and lays its ground effect.
// A clip with several hits does all of it each time. A component of every character.
#pragma once

#include "app/Owned.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "engine/core/Component.h"

#include <functional>

namespace inn {

class HitEffectHandler;

// It is meant for the user, or for those who fight beside it.
bool IsForOwnSide(const SkillSpec& skill);

class HeroActorSkillHandler : public Component {
public:
    Ref<HeroActor> ownerActor;
    Owned<inn::HitEffectHandler> HitEffectHandler;
    SkillHandlerBuffControl BuffControl;

    void Init(HeroActor& actor);

    // --- The owner's current skill
    void HeroActor_SkillHandler(); // the next two, and a word to the skill row
    void UseSkill();
    void CreateCarpet();
    // Called first at each hit. It may clear itself.
    void Set_OnSkillHandlerCalled(std::function<void()> call) { onSkillHandlerCalled = std::move(call); }

    // --- What is seen and heard of a hit. Those of the innkeeper are where the finger was.
    void SetFingerKickHitPosition(Vec3 position) { fingerKickHitPosition = position; }
    void CreateHitEffectAndSound(HeroActor& target, const SkillSpec& skill, bool isCriticalHit);
    Vec3 CreateHitEffect(HeroActor& target, const SkillSpec& skill); // and its shake; answers where it is
    void CreateHitSound(Vec3 position, const SkillSpec& skill, bool isCriticalHit);
    void CreateFakeHitEffectAndSound(HeroActor& target); // on a dummy of the training room

    // --- Words over the owner
    void ShowSkillMiss() const;
    void ShowSkillBuffIgnored() const;

    // --- Not used by the game yet
    void Clear_OnSkillHandlerCalled() { onSkillHandlerCalled = {}; }

private:
    friend class CarpetEffect;

    bool IsInnkeeper() const;

    std::function<void()> onSkillHandlerCalled;
    Vec3 fingerKickHitPosition{0, 0, 0};
    int carpetCount = 0; // of its ground effects that still lie
};

// Strikes all whom a skill reaches, then offers them its buff and draws their anger.
struct SkillLogicalHit {
    // Not its own side, unless it is confused or the skill is meant for that. Asked at each blow, and once
    // for a shot, at its launch.
    static bool MayHit(const HeroActor& attacker, const HeroActor& target, const SkillSpec& skill);
    // False where it hit nobody. With showMiss, a skill that shakes the camera then shakes it a little.
    static bool LogicalHitOnTarget(HeroActor& attacker, Ref<HeroActor> actionTarget, const SkillSpec& skill,
                                   bool showMiss, bool useCarpet);
};

// The same for the current skill of a healer. Only those who were healed get its buff.
struct SkillHeal {
    static void Heal(HeroActor& healer);
};

} // namespace inn
