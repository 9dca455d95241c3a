// Whom a skill affects.
#include "tactics/targets/TargetProcedure.h"

#include "app/GlobalObjectHolder.h"
#include "battle/skills/ProjectileActor.h"
#include "battle/skills/SkillRangeProcedure.h"
#include "data/skills/SkillSpecs.h"
#include "data/world/ActorSpecs.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

#include <algorithm>
#include <cmath>

namespace inn {

namespace {

using Actors = TargetProcedure::Actors;

// Turns nobody into an empty list, so that no caller gets a list with an empty entry.
Actors Only(const Ref<HeroActor>& actor) { return actor ? Actors{actor} : Actors{}; }

bool IsInTrainingRoom(const HeroActor& actor) {
    return actor.ContainingLevel && actor.ContainingLevel->IsTrainingRoomLevel();
}

Actors HealedOrStruck(HeroActor& actor, const SkillSpec& skill) {
    return skill.SkillHandler == SkillHandler::Heal ? TargetProcedureHeal::GetTargets(actor, skill)
                                                    : TargetProcedureAttack::GetTargets(actor, skill);
}

} // namespace

Actors TargetProcedure::FindTargetCandidateGroup(const HeroActor& actor, const SkillSpec& skill) {
    const LevelData* const level = actor.ContainingLevel.get();
    if (!level)
        return {};
    const bool isHostile =
        skill.SkillTarget == SkillTargetType::Enemy || skill.SkillTarget == SkillTargetType::EnemyAll;
    const bool isEnemy = actor.HeroData->FoeType == ActorFoeType::Enemy;
    // The flags agree when the friends' side is wanted: an enemy's hostile skill gives true ==
    // true, a friend's healing false == false. A friend's hostile skill gives true == false and so
    // the enemies. The group is a copy, so the erasing below leaves the level's own list whole.
    Actors group = isHostile == isEnemy ? level->FriendActors : level->EnemyActors;
    std::erase_if(group, [](const Ref<HeroActor>& each) { return !each || !each->Status.IsInBattle(); });
    return group;
}

bool TargetProcedure::IsTargetInRange(HeroActor& hero, const SkillSpec* skill) {
    const Ref<HeroActor> target = hero.ActionTargetActor();
    // The tests for null come first because the later ones dereference both. The group holds only
    // those in battle on the side that the skill is meant for.
    return skill && target && target->AmIAlive &&
           std::ranges::count(FindTargetCandidateGroup(hero, *skill), target) > 0 &&
           SkillRangeProcedure::IsTargetInSkillRange(hero, target, *skill);
}

Actors TargetProcedure::GetCandidateTargets(HeroActor& actor, Ref<HeroActor>, const SkillSpec& skill) {
    // The given target plays no part here: a projectile asks who stands in its line, and other
    // skills look up their targets.
    return IsProjectile(skill) ? TargetProcedureProjectile::GetTargets(actor, skill)
                               : HealedOrStruck(actor, skill);
}

Actors TargetProcedure::GetActualTargets(HeroActor& actor, Ref<HeroActor> target, const SkillSpec& skill) {
    // A projectile affects the target passed in, or nobody if there is none. Other skills choose
    // again at this moment, so the result can differ from candidates found earlier.
    return IsProjectile(skill) ? Only(target) : HealedOrStruck(actor, skill);
}

// --- Blows

Actors TargetProcedureAttack::GetTargets(HeroActor& actor, const SkillSpec& skill) {
    switch (skill.SkillTarget) {
    case SkillTargetType::Enemy:
    case SkillTargetType::Party: return GetEnemiesOnRange(actor, skill);
    case SkillTargetType::EnemyAll:
    case SkillTargetType::PartyAll: return TargetProcedure::FindTargetCandidateGroup(actor, skill);
    case SkillTargetType::Self: return Only(actor);
    default: return {};
    }
}

Actors TargetProcedureAttack::GetEnemiesOnRange(HeroActor& actor, const SkillSpec& skill) {
    if (skill.SkillRangeType != SkillRangeType::None)
        return SkillRangeProcedure::FindTargetsInRange(actor, skill);
    const Ref<HeroActor> target = actor.ActionTargetActor();
    // Without a range type the blow goes to the current target alone. In a training room that one
    // need not be in battle.
    return Only(target && (target->Status.IsInBattle() || IsInTrainingRoom(actor)) ? target : nullptr);
}

// --- Healing

Actors TargetProcedureHeal::GetTargets(HeroActor& actor, const SkillSpec& skill) {
    switch (skill.SkillTarget) {
    case SkillTargetType::Party: return GetPartyMembersOnRange(actor, skill);
    case SkillTargetType::PartyAll: return TargetProcedure::FindTargetCandidateGroup(actor, skill);
    case SkillTargetType::Self: return Only(actor);
    default: return {};
    }
}

Actors TargetProcedureHeal::GetPartyMembersOnRange(HeroActor& actor, const SkillSpec& skill) {
    return skill.SkillRangeType == SkillRangeType::None
               ? Only(GetPartyMemberWithTheLowestHP(actor, skill))
               : SkillRangeProcedure::FindTargetsInRange(actor, skill);
}

Ref<HeroActor> TargetProcedureHeal::GetPartyMemberWithTheLowestHP(const HeroActor& actor,
                                                                  const SkillSpec& skill) {
    Ref<HeroActor> weakest;
    // Starting at 1 and comparing with <= lets a member at full health be chosen, so an unhurt
    // party still yields one. With ratios 0.8, 0.4 and 0.4 the third wins, as an equal ratio
    // replaces the earlier choice.
    float lowest = 1;
    for (const Ref<HeroActor>& member : TargetProcedure::FindTargetCandidateGroup(actor, skill))
        if (const float ratio = HpRatioOf(*member); member->AmIAlive && ratio <= lowest) {
            weakest = member;
            lowest = ratio;
        }
    return weakest;
}

// --- Projectiles

Actors TargetProcedureProjectile::GetTargets(const HeroActor& actor, const SkillSpec& skill) {
    if (IsInTrainingRoom(actor))
        return Only(actor.ActionTargetActor());
    const auto distanceOf = [&](const Ref<HeroActor>& each) {
        return glm::distance(actor.Position(), each->Position());
    };
    Actors hit = TargetProcedure::FindTargetCandidateGroup(actor, skill);
    std::erase_if(hit, [&](const Ref<HeroActor>& each) {
        const float angle = AngleBetween(actor.Forward(), each->Position() - actor.Position());
        // Distance times the sine of the angle is how far someone stands off the line: 10 away at
        // 30 degrees gives 5, so he is dropped if the two radii add up to less than 5. The sine is
        // the same at 150 degrees, which is why those behind count too.
        return !each->AmIAlive ||
               distanceOf(each) * std::sin(glm::radians(angle)) >
                   each->HeroActorSpec->CollisionRadius + SceneObjects().ProjectileCollisonRadius;
    });
    // A straight projectile takes only the nearest on its line. The test for an empty list must
    // stay, as min needs at least one entry.
    if (skill.SkillHandler == SkillHandler::StraightProjectile && !hit.empty())
        return {std::ranges::min(hit, {}, distanceOf)};
    return hit;
}

} // namespace inn
