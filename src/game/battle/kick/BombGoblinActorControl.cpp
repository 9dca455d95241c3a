#include "battle/kick/BombGoblinActorControl.h"

#include "app/GameInstance.h"
#include "battle/rules/FloatingTexts.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "data/skills/SkillSpecs.h"
#include "tactics/TacticsContext.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/sound/ActorSoundControl.h"
#include "world/effects/EffectProcedure.h"

#include <algorithm>

namespace inn {

void BombGoblinActorControl::AddBombSparkEffect(HeroActor& goblin) {
    constexpr Vec3 sparkLocalPoision{-0.329f, -0.198f, 1.616f};
    constexpr Vec3 sparkLocalRotation{34.23735f, -66.52895f, -52.34029f};
    for (const Ref<Object>& bomb : goblin.Owner().FindAll("Bomb")) {
        if (const Ref<Object> sparks = EffectProcedure::CreateSuicideBombSparkEffect(goblin)) {
            sparks->SetParent(bomb);
            sparks->SetLocalPosition(sparkLocalPoision);
            sparks->SetLocalEulerAngles(sparkLocalRotation);
        }
    }
}

void BombGoblinActorControl::CheckFingerCancel(HeroActor& goblin) {
    const auto& skills = goblin.HeroData->HeroSkill.ActiveSkills();
    const auto bomb = std::ranges::find_if(
        skills, [](const SkillSpec* skill) { return skill && skill->Type == SkillType::Active; });
    if (bomb == skills.end() || !(*bomb)->UsePickingCancel ||
        goblin.PickingCount < (*bomb)->PickingCountToCancel)
        return;
    goblin.SetCurrentSkillSpec(*bomb);
    BlowUp(goblin, Game().User->Actor->Position());
}

void BombGoblinActorControl::BlowUp(HeroActor& goblin, Vec3 awayFrom) {
    if (const Ref<Object> blast = EffectProcedure::CreateSkillCastingEffect(
            goblin, goblin.Position(), goblin.CurrentSkillSpec->CastingEffect))
        blast->SetParent(Game().EffectBase);
    if (goblin.AmIAlive) { // thorns may have been quicker, and who falls twice is taken away at once
        goblin.buffControl->ClearDebuff(); // stone could not fall
        goblin.actionControl->boxConnector->Body()->PowerfulHit(awayFrom, false, true);
        goblin.CheckAsDead();
    }
    ShowNumber(*goblin.HeroData, goblin.HeroData->Parameters.MaxHP(), DamageTextManager::TextType::Normal);
    goblin.soundControl->ActorSound_Skill_Main();
    goblin.Tactics->StopTactics();
    while (goblin.GetTargetedActors() > 0)
        goblin.SubTargetedActor();
}

} // namespace inn
