/*
 * Draws the reach of a skill with the scene's projector and tints the actors it would pick. Init
 * has to supply the hero and the skill before Show, which chooses the shape once; Update then
 * moves that shape and renews the tints while showFlag is set, and hides both when the hero is
 * gone or dead. The list of tinted actors is kept between updates so that their colour can be
 * taken off again.
 */
#include "dungeons/screen/SkillRangeControl.h"

#include "app/GlobalObjectHolder.h"
#include "battle/skills/ProjectileActor.h"
#include "battle/skills/SkillRangeProcedure.h"
#include "battle/skills/SkillRangeProjector.h"
#include "data/skills/SkillSpecs.h"
#include "foundation/log/DebugQuorv.h"
#include "tactics/targets/TargetProcedure.h"
#include "world/actors/HeroActor.h"

namespace inn {

using RangeControl = ModuleDungeonHeroSkillButtonSkillRangeControl;

void RangeControl::Init(Ref<HeroActor> user, const SkillSpec* itsSkill) {
    hero = user;
    skill = itsSkill;
}

bool RangeControl::IsProjectileSkill() const {
    return skill->SkillRangeType == SkillRangeType::None && IsProjectile(*skill);
}

void RangeControl::Show() {
    if (showFlag)
        DebugQuorv::LogError("Skill Range Projector is Active!!");
    if (!skill)
        return;
    showFlag = true;
    SkillRangeProjector& projector = *SceneObjects().SkillRangeProjector;
    // A heal gets neither its box nor its circle, though its targets are still tinted. One that
    // counts as a projectile does get the strip, as that case is tested first.
    const bool hasShape = skill->SkillHandler != SkillHandler::Heal;
    // Half the length is passed, as with the skill's own box below. Of 100 that is 50, and
    // UpdatePosition puts the centre 50 ahead of the hero, so the strip begins at the hero.
    if (IsProjectileSkill())
        projector.ShowRangeBox(SceneObjects().ProjectileCollisonRadius, ProjectileRangeMaxLength / 2);
    else if (hasShape && skill->SkillRangeType == SkillRangeType::Box)
        projector.ShowRangeBox(skill->SkillRangeX / 2, skill->SkillRangeY / 2);
    else if (hasShape && skill->SkillRangeType == SkillRangeType::Circle)
        projector.ShowRangeCircle(skill->SkillRangeRadius, skill->SkillRangeDegree);
    Update();
}

void RangeControl::Update() {
    if (!showFlag)
        return;
    if (!hero || !hero->AmIAlive)
        return Hide();
    UpdatePosition();
    UpdateTargets();
}

void RangeControl::UpdatePosition() const {
    constexpr Vec3 above{0, 10, 0};
    const Vec3 centre = IsProjectileSkill()
                            ? hero->Position() + hero->Forward() * (ProjectileRangeMaxLength / 2)
                            : SkillRangeProcedure::GetCenterPos(hero, skill);
    SceneObjects().SkillRangeProjector->SetPosition(centre + above, hero->Owner().EulerAngles().y);
}

void RangeControl::UpdateTargets() {
    constexpr Colour healed{0, 1, 0, 0.6f}, hurt{1, 0, 0, 0.6f};
    // The old tints go before the new list is fetched, or an actor that has left the range would
    // keep its colour.
    RemoveTint();
    oldTargets = TargetProcedure::GetCandidateTargets(*hero, hero->ActionTargetActor(), *skill);
    for (const Ref<HeroActor>& target : oldTargets)
        if (target)
            target->MaterialControl.MainColorControl.ShowMainColor(
                skill->SkillHandler == SkillHandler::Heal ? healed : hurt);
}

void RangeControl::RemoveTint() {
    for (const Ref<HeroActor>& target : std::exchange(oldTargets, {}))
        if (target)
            target->MaterialControl.MainColorControl.HideMainColor();
}

void RangeControl::Hide() {
    if (!std::exchange(showFlag, false)) // the projector may be showing another hero's
        return;
    SceneObjects().SkillRangeProjector->Hide();
    RemoveTint();
}

} // namespace inn
