// The two states in which a character plays the clips of its current skill. The hits come from the events of
// those clips. Meanwhile it wears its super armour and its tactics wait.
#pragma once

#include "engine/core/Object.h"
#include "engine/core/Routine.h"
#include "world/actors/states/HeroActorState.h"

#include <memory>
#include <vector>

namespace inn {

class HeroData;
struct SkillSpec;

// One clip. It leaves the tactics of one who uses its active skill to the ActiveSkillController.
class HeroActorStateAttack : public HeroActorState {
public:
    explicit HeroActorStateAttack(HeroActor& actor) : HeroActorState(HeroActorStateType::Attack, actor) {}

    // Who has been offered the buff of this attack.
    void RecordHitTarget(const HeroData& hero);
    bool HasHitTargetRecord(const HeroData& hero) const;

    void StartState() override;
    void FinalizeState() override;

    // An effect that comes some time into the attack. Its routine runs on the actor, and may outlast the
    // state.
    struct Casting {
        RoutineHandle Wait;
        std::shared_ptr<Ref<Object>> Effect = std::make_shared<Ref<Object>>();
        void BreakOff();
    };

private:
    unsigned Traits() const override { return Attacking; }
    void OnAnimationStop() override;
    void CreateEarlyHitEffects() const;

    std::vector<std::int64_t> hitTargetRecords;
    Casting castingEffect, projectileCastingEffect;
};

// Three clips: it begins, it gathers its strength, and only then it strikes.
class HeroActorStateAttackWithWarmUp : public HeroActorState {
public:
    explicit HeroActorStateAttackWithWarmUp(HeroActor& actor);

    void StartState() override;
    void FinalizeState() override;

private:
    unsigned Traits() const override { return Attacking; }
    void OnAnimationStop() override;
    bool IsDragonBreath() const;
    void Gather();
    void Strike();

    const SkillSpec& skill;
    Ref<Object> mainEffect, loopEffect;
};

} // namespace inn
