// Turns what tactics, skills and the rules of battle ask of a character into changes of its state, and has
// the operations that its clips call. A component of every character.
#pragma once

#include "world/actors/ActorActionControl.h"

namespace inn {

class ActorActionBoxConnector;
class HeroActor;
struct SkillSpec;

enum class FusionMotionType { Left, Right, Main };

class HeroActorActionControl : public ActorActionControl {
public:
    Ref<HeroActor> actor;
    Ref<ActorActionBoxConnector> boxConnector;
    Vec3 powerfulHitEnemyPosition{0, 0, 0}; // of who struck it down last

    // --- Life in the inn
    void IdleMotionBegin();
    void SitIdleMotionBegin();
    void DrinkingMotionBegin();
    void SleepBegin();
    void StandUpFromBedBegin();
    void FusionMotionBegin(FusionMotionType type);
    void StartPickingAnimation(bool blend); // it flinches under a finger

    // --- Fighting
    void BattleCry();
    // The cool-down begins also where its state lets it begin no attack.
    void UseSkill(const SkillSpec& skill);
    void UseSkillWithWarmUp(const SkillSpec& skill);
    void UseSkillDirectly(const SkillSpec& skill);
    void ProcessSkillEffect(const SkillSpec& skill);
    void StartHit(bool byActiveSkill); // only one who stands flinches
    void StartPowerfullyHit(Vec3 enemyPosition, float moveSpeed, bool byActiveSkill, bool byKilled);
    void StartPowerfullyHit(Vec3 enemyPosition, bool byActiveSkill, bool byKilled);
    void StartTeleportEnd();

    // --- Called by clips
    void ActorAction_LogicalTargetHit();
    void ActorAction_WarningStart();
    void ActorAction_WarningEnd();

    // --- Clips and levels may call these too; a figure has nothing to do for them
    void ActorAction_HitBox_Activate() {}
    void ActorAction_HitBox_Deactivate() {}
    void ActorAction_WeaponR_Activate() {}
    void ActorAction_WeaponR_Deactivate() {}
    void ActorAction_WeaponL_Activate() {}
    void ActorAction_WeaponL_Deactivate() {}
    void ActorAction_DragonBreathFire() {}
    void ActorAction_DragonBreathStop() {}

    void OnCreate() override;

    // --- Not used by the game yet
    void DeactivateWeapons() {}

private:
    bool IsActiveAnimatingState() const override;
};

} // namespace inn
