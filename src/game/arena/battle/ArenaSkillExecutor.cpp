/*
 * Fires the active skills of the heroes whose gauges it holds, one at a time. TryExecuteSkill
 * finds the hero's gauge and, if no skill is running, starts ExecuteSkill as a routine of the
 * controller, which holds isSkillUsing until the skill is over. A refused hero is not queued and
 * has to be tried again by a later call.
 */
#include "arena/battle/ArenaSkillExecutor.h"

#include "battle/skills/ActiveSkillController.h"
#include "battle/widgets/ManaGauge.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"

namespace inn {

static bool MayFire(const HeroData& hero) {
    const SkillSpec* const skill = hero.ActiveSkillController->GetSkillSpec();
    const Ref<HeroActor> actor = hero.Actor;
    return skill && actor && actor->Status.IsActiveSkillUsable() && !actor->Is(LimitedAction::Skill) &&
           actor->Status.IsSkillCoolDowned(*skill);
}

ManaGauge* ArenaSkillExecutor::GaugeOf(const HeroData& hero) const {
    for (const Ref<ManaGauge>& gauge : manaGauges)
        if (gauge->TargetHero.get() == &hero)
            return gauge.Get();
    return nullptr;
}

void ArenaSkillExecutor::TryExecuteSkill(HeroData& hero) {
    ManaGauge* const gauge = GaugeOf(hero);
    if (!gauge)
        return LoggerYelt::Error("No such hero on PVP Skill Excutor : {0}",
                                 hero.Actor ? hero.Actor->Owner().Name() : "");
    if (!isSkillUsing && MayFire(hero) &&
        gauge->HasEnoughMana(hero.ActiveSkillController->GetRequiredManaCount()))
        dungeonController.Start(ExecuteSkill(hero.shared_from_this(), gauge));
}

Routine ArenaSkillExecutor::ExecuteSkill(std::shared_ptr<HeroData> hero, Ref<ManaGauge> manaGauge) {
    isSkillUsing = true;
    co_await NextFrame(); // the hit that brought the mana may be its last
    if (MayFire(*hero)) {
        ActiveSkillController& skill = *hero->ActiveSkillController;
        // Cooldown and mana are spent only after the second check, so a hero who can no longer
        // fire loses neither.
        hero->Actor->Status.ResetSkillCool(*skill.GetSkillSpec());
        skill.UseSkill();
        manaGauge->UseMana(skill.GetRequiredManaCount());
        // The actor may die or be removed in mid-skill; without these tests the flag could stay
        // set and block the other heroes.
        while (hero->Actor && hero->Actor->AmIAlive && hero->Actor->Status.IsUsingActiveSkill())
            co_await NextFrame();
    }
    isSkillUsing = false;
}

} // namespace inn
