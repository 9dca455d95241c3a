// Whom a fighter goes for, and whom a skill affects. Heroes choose by a priority; monsters, and both sides in
// the arena, choose their opponents by aggro points.
//
// No list that it makes has an empty entry. One that finds nobody is empty.
#pragma once

#include "engine/core/Ref.h"
#include "engine/records/Enum.h"
#include "foundation/Names.h"

#include <span>
#include <vector>

namespace engine {
class Object;
}

namespace inn {

class HeroActor;
struct SkillSpec;

// The classes stand for the nearest of that class.
NAMED_ENUM(TargetingPriority, Nearest, Farthest, LowestHpRatio, Tanker, Dealer, Archer, Magician, Supporter);
NAMED_ENUM(TargetingGroup, Enemy, Party);

struct TargetProcedure {
    using TargetingPriority = inn::TargetingPriority;
    using TargetingGroup = inn::TargetingGroup;
    using Actors = std::vector<Ref<HeroActor>>;
    using Side = std::span<const Ref<HeroActor>>; // a list of the level itself, where some may be gone

    // --- One target, within a distance of the actor's place in its formation (0: any)
    static Ref<HeroActor> FindAliveTarget(HeroActor& actor, TargetingPriority priority, TargetingGroup group,
                                          float maxDistanceFromBase);
    static Ref<HeroActor> GetTargetActorByAggroPoint(HeroActor& actor, TargetingPriority priority,
                                                     TargetingGroup group, float maxDistanceFromBase);
    static Ref<HeroActor> FindAliveTargetByPriority(HeroActor& actor, TargetingPriority priority,
                                                    TargetingGroup group, float maxDistanceFromBase);
    // As taunts and confusion let it see them.
    static Actors GetTargetGroupAliveActors(HeroActor& actor, TargetingGroup group);
    static Ref<HeroActor> FindFriendsTarget(const HeroActor& actor);
    // False once it has died, or taunts, confusion or aggro points ask for another.
    static bool HasProperTarget(HeroActor& actor);

    // --- Sides
    static Side GetFriends(const HeroActor& actor);     // all who are no enemies count as friends
    static Side GetPartyActors(const HeroActor& actor); // only friends and enemies have one
    // Its place in its side's formation. None, and a report, where the level has no such place.
    static Ref<Object> HomeOf(const HeroActor& actor);

    // --- Skills
    static Actors FindTargetCandidateGroup(const HeroActor& actor, const SkillSpec& skill); // all in battle
    static bool IsTargetInRange(HeroActor& hero, const SkillSpec* skill);
    // Whom it would affect if it were used now, and whom its hit on `target` affects.
    static Actors GetCandidateTargets(HeroActor& actor, Ref<HeroActor> target, const SkillSpec& skill);
    static Actors GetActualTargets(HeroActor& actor, Ref<HeroActor> target, const SkillSpec& skill);

    // --- Not used by the game yet
    static Side GetEnemyActors(const HeroActor& actor); // its own side where it cannot tell them apart
};

struct TargetProcedureAttack {
    static TargetProcedure::Actors GetTargets(HeroActor& actor, const SkillSpec& skill);
    static TargetProcedure::Actors GetEnemiesOnRange(HeroActor& actor, const SkillSpec& skill);
};

struct TargetProcedureHeal {
    static TargetProcedure::Actors GetTargets(HeroActor& actor, const SkillSpec& skill);
    static TargetProcedure::Actors GetPartyMembersOnRange(HeroActor& actor, const SkillSpec& skill);
    // The last of those who are equally hurt.
    static Ref<HeroActor> GetPartyMemberWithTheLowestHP(const HeroActor& actor, const SkillSpec& skill);
};

struct TargetProcedureProjectile {
    // Who stands on the line along which it faces, before it or behind it.
    static TargetProcedure::Actors GetTargets(const HeroActor& actor, const SkillSpec& skill);
};

float HpRatioOf(const HeroActor& actor);

} // namespace inn
