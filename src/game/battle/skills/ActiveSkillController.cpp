/*
 * Carries out a hero's active skill as a routine that runs over several frames. It takes the hero
 * away from its tactics, picks a target, turns towards it, waits out the skill's ready time, and
 * then either refreshes a buff or plays the skill. Finish gives back what the start took, whether
 * the routine reaches its end or Cancel stops it halfway. IsSkillUsing links the two, telling
 * Cancel whether there is anything to give back.
 */
#include "battle/skills/ActiveSkillController.h"

#include "app/GameInstance.h"
#include "battle/BattleScreen.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "data/SpecManagers.h"
#include "data/skills/SkillSpecManager.h"
#include "engine/core/Time.h"
#include "heroes/HeroData.h"
#include "tactics/targets/TargetProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/sound/HeroVoiceSoundControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/effects/EffectProcedure.h"
#include "world/movement/HeroActorMoveControl.h"

#include <algorithm>

namespace inn {

namespace {

bool IsActive(const SkillSpec* skill) { return skill && skill->Type == SkillType::Active; }

// Only a choice costs a draw, so that making a hero's record leaves the game's luck alone.
const SkillSpec* ActiveSkillOf(const HeroData& hero) {
    const auto& skills = hero.HeroSkill.ActiveSkills();
    if (std::ranges::count_if(skills, IsActive) > 1)
        return hero.FindUsableSkill(SkillType::Active);
    const auto only = std::ranges::find_if(skills, IsActive);
    return only == skills.end() ? nullptr : *only;
}

// The end of that condition resumes its tactics.
bool IsHeld(const HeroActor& actor) {
    return actor.actorState->IsStunned() || actor.Is(UnusualCondition::Stun) ||
           actor.Is(UnusualCondition::Petrify);
}

} // namespace

ActiveSkillController::ActiveSkillController(HeroData& hero)
    : targetHero(hero), targetSkillSpec(ActiveSkillOf(hero)) {}

// A hero without an active skill needs 0 mana, so callers have to tell that apart from a skill
// that is free.
int ActiveSkillController::GetRequiredManaCount() const {
    return targetSkillSpec ? targetSkillSpec->ManaCost : 0;
}

// The same name is looked up one level higher, so a skill at level 3 is replaced by its row for
// level 4.
void ActiveSkillController::LevelUpSkill() {
    if (targetSkillSpec)
        targetSkillSpec =
            Specs().SkillSpec->FindByNameAndLevel(targetSkillSpec->SkillName, targetSkillSpec->Level + 1);
    IsSkillUsing = false;
}

// --- Using it

void ActiveSkillController::UseSkill() {
    // The routine is started on the actor, which must exist by now, and its handle is kept so that
    // Cancel can stop it.
    if (targetSkillSpec)
        use = targetHero.Actor->Start(Use());
}

// The routine is stopped first, so it cannot go on after Finish has cleaned up. If no skill is in
// use, Finish is left out, and neither the screen nor the tactics hear of an end without a
// beginning.
void ActiveSkillController::Cancel() {
    use.Stop();
    if (IsSkillUsing)
        Finish();
}

Routine ActiveSkillController::Use() {
    HeroActor& actor = *targetHero.Actor;
    const SkillSpec& skill = *targetSkillSpec;
    Game().HeroVoiceSoundControl->PlaySound(actor, HeroVoiceType::Skill);
    // Set before the first wait, so a Cancel during any of the waits below finds it and calls
    // Finish.
    IsSkillUsing = true;
    ReadyForActiveSkill();
    if (BattleScreen* const screen = BattleScreen::Of(actor))
        screen->OnHeroSkillStartUsing(targetHero);
    SetSkillTarget();
    EffectProcedure::CreateEngBurstEffect(actor);
    actor.moveControl->SetRotateTargetAngleForStaring(skill);
    co_await Until([&actor] { return !actor.actorState->IsTurnning(); });

    // Counts down by frame time: 0.3 seconds at 0.125 a frame takes three frames. The state is not
    // looked at while counting, which is why it is checked again afterwards.
    if (actor.actorState->IsAttackable())
        for (float left = skill.AttackReadyInS; left > 0; left -= Time().Delta())
            co_await NextFrame();
    // RefreshSelfBuff acts as well as answers, so it must stand second: a hero that cannot attack
    // does not reach it. Finish follows in either case, so a skill that came to nothing still
    // hands the hero back.
    if (actor.actorState->IsAttackable() && !RefreshSelfBuff()) {
        actor.actionControl->UseSkill(skill);
        co_await WaitForSkillFinish();
    }
    Finish();
}

void ActiveSkillController::ReadyForActiveSkill() {
    HeroActor& actor = *targetHero.Actor;
    actor.Status.SetIsUsingActiveSkill(true);
    targetHero.SuspendTactics();
    actor.moveControl->Stop();
}

// Skills for the party or oneself replace whatever target there was, the party ones with the
// living member lowest in HP ratio. Any other skill keeps the current target and looks for the
// nearest enemy only when there is none.
void ActiveSkillController::SetSkillTarget() {
    HeroActor& actor = *targetHero.Actor;
    switch (targetSkillSpec->SkillTarget) {
    case SkillTargetType::Party:
    case SkillTargetType::PartyAll:
        return actor.TargetChange(TargetProcedure::FindAliveTarget(actor, TargetingPriority::LowestHpRatio,
                                                                   TargetingGroup::Party, 0));
    case SkillTargetType::Self: return actor.TargetChange(actor);
    default:
        if (!actor.ActionTargetActor())
            actor.TargetChange(TargetProcedure::FindAliveTarget(actor, TargetingPriority::Nearest,
                                                                TargetingGroup::Enemy, 0));
    }
}

// A buff for itself that is still on needs no clip.
bool ActiveSkillController::RefreshSelfBuff() {
    const SkillSpec& skill = *targetSkillSpec;
    HeroActor& actor = *targetHero.Actor;
    if (skill.SkillTarget != SkillTargetType::Self || !skill.TargetBuffSpec ||
        !actor.buffControl->FindActivatedBuffInstance(*skill.TargetBuffSpec))
        return false;
    // TargetBuff still rolls the chance, so true means that the clip is to be skipped, not that
    // the buff was surely refreshed.
    actor.buffControl->TargetBuff(actor, skill);
    return true;
}

// Looks ten times a second rather than every frame, so the end may be noticed about a tenth of a
// second late.
Routine ActiveSkillController::WaitForSkillFinish() {
    while (targetHero.Actor->actorState->IsAttacking())
        co_await Seconds(0.1f);
}

void ActiveSkillController::Finish() {
    const HeroActor& actor = *targetHero.Actor;
    if (BattleScreen* const screen = BattleScreen::Of(actor))
        screen->OnHeroSkillFinishUsing(targetHero);
    IsSkillUsing = false;
    // The status and target are cleared before the tactics restart; the other way round, a target
    // they had just chosen would be wiped out.
    RemoveUsingActiveSkillStatus();
    // The dead stay without tactics, and a hero that is held gets them back later.
    if (actor.AmIAlive && !IsHeld(actor))
        targetHero.RestartTactics();
}

void ActiveSkillController::RemoveUsingActiveSkillStatus() {
    targetHero.Actor->Status.SetIsUsingActiveSkill(false);
    targetHero.Actor->TargetChange({});
}

// The list may hold empty entries and other types, which IsActive filters out. The actor must
// exist if an active skill is left.
void ActiveSkillManager::InitializeActiveSkillCooltime(const HeroData& hero) {
    for (const SkillSpec* const skill : hero.HeroSkill.ActiveSkills())
        if (IsActive(skill))
            hero.Actor->Status.ResetSkillCool(*skill);
}

} // namespace inn
