// The choice of a target.
#include "tactics/targets/TargetProcedure.h"

#include "battle/rules/HeroActorBuffControl.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "tactics/targets/AggroPointControl.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"

#include <algorithm>

namespace inn {

namespace {

using Actors = TargetProcedure::Actors;
using Side = TargetProcedure::Side;

ActorFoeType FoeTypeOf(const HeroActor& actor) { return actor.HeroData->FoeType; }
bool IsAlive(const Ref<HeroActor>& actor) { return actor && actor->AmIAlive; }
bool IsFighting(const Ref<HeroActor>& actor) { return IsAlive(actor) && actor->Status.IsInBattle(); }
bool ChoosesByAggro(const HeroActor& actor) {
    return FoeTypeOf(actor) == ActorFoeType::Enemy || actor.Status.IsPvP();
}

// The result is a view of the level's own list, not a copy, and can hold empty or dead entries. An
// NPC has no opponents.
Side OpponentsOf(const HeroActor& actor) {
    if (const LevelData* const level = actor.ContainingLevel.get())
        switch (FoeTypeOf(actor)) {
        case ActorFoeType::Friend: return level->EnemyActors;
        case ActorFoeType::Enemy: return level->FriendActors;
        default: break;
        }
    return {};
}

// Who taunts it or hides from it: the one who gave it its first debuff. Nothing where it has no debuff.
std::optional<Ref<HeroActor>> FirstAttackerOf(const HeroActor& actor) {
    const auto& debuffs = actor.buffControl->DebuffList;
    // No value means no debuff at all. A value can still hold somebody who is gone or dead, so
    // callers test for both.
    return debuffs.empty() ? std::nullopt : std::optional(debuffs.front()->attacker);
}

// The living cause of a condition. The condition ends with the last debuff.
Ref<HeroActor> CauseOf(UnusualCondition condition, HeroActor& actor) {
    if (!actor.Is(condition))
        return nullptr;
    const auto attacker = FirstAttackerOf(actor);
    // Asking has a side effect: a condition without a debuff behind it is switched off here, which
    // is why the actor cannot be const.
    if (!attacker)
        actor.Off(condition);
    return attacker && IsAlive(*attacker) ? *attacker : nullptr;
}

Actors OpponentsAsSeenBy(HeroActor& actor) {
    const Side all = OpponentsOf(actor);
    Actors opponents(all.begin(), all.end());
    // A taunt cuts the list down to the taunter. The test for more than one entry below then
    // fails, so hiding has no effect on an actor under a taunt.
    if (const Ref<HeroActor> taunter = CauseOf(UnusualCondition::Aggro, actor))
        opponents = {taunter};
    if (const Ref<HeroActor> hidden = CauseOf(UnusualCondition::ClearAggro, actor);
        hidden && opponents.size() > 1)
        std::erase(opponents, hidden);
    return opponents;
}

std::optional<ClassType> ClassWantedBy(TargetingPriority priority) {
    switch (priority) {
    case TargetingPriority::Tanker: return ClassType::Tanker;
    case TargetingPriority::Dealer: return ClassType::Dealer;
    case TargetingPriority::Archer: return ClassType::Archer;
    case TargetingPriority::Magician: return ClassType::Magician;
    case TargetingPriority::Supporter: return ClassType::Supporter;
    default: return std::nullopt;
    }
}

// The lower the better.
float RankOf(const HeroActor& candidate, const HeroActor& actor, TargetingPriority priority) {
    if (priority == TargetingPriority::LowestHpRatio)
        return HpRatioOf(candidate);
    const float squaredDistance = HeroProcedure::GetDistance2Between(actor, candidate);
    // The sign turns the farthest into the lowest: distances 3 and 5 become -9 and -25, so 5 wins.
    // Class priorities use the plain squared distance.
    return priority == TargetingPriority::Farthest ? -squaredDistance : squaredDistance;
}

bool KeepsTargetUnderDebuff(const HeroActor& actor, const Ref<HeroActor>& attacker) {
    // A target other than the debuff's giver is given up only for a taunt whose giver still lives.
    if (actor.ActionTargetActor() != attacker)
        return !actor.Is(UnusualCondition::Aggro) || !IsAlive(attacker);
    // From here on the attacker is the current target, which HasProperTarget has already found
    // alive, so it can be dereferenced.
    const auto isAnother = [&](const Ref<HeroActor>& each) {
        return IsAlive(each) && each->HeroData->InstanceID != attacker->HeroData->InstanceID;
    };
    return !actor.Is(UnusualCondition::ClearAggro) || std::ranges::none_of(OpponentsOf(*attacker), isAnother);
}

} // namespace

float HpRatioOf(const HeroActor& actor) {
    const ActorParameter& stats = actor.HeroData->Parameters;
    // Dividing as double keeps the fraction: 150 of 200 gives 0.75.
    return static_cast<float>(static_cast<double>(stats.CurHP) / static_cast<double>(stats.MaxHP()));
}

// --- One target

Ref<HeroActor> TargetProcedure::FindAliveTarget(HeroActor& actor, TargetingPriority priority,
                                                TargetingGroup group, float maxDistanceFromBase) {
    return group == TargetingGroup::Enemy && ChoosesByAggro(actor)
               ? GetTargetActorByAggroPoint(actor, priority, group, maxDistanceFromBase)
               : FindAliveTargetByPriority(actor, priority, group, maxDistanceFromBase);
}

Ref<HeroActor> TargetProcedure::GetTargetActorByAggroPoint(HeroActor& actor, TargetingPriority priority,
                                                           TargetingGroup group, float maxDistanceFromBase) {
    // A confused actor passes over its points and takes the nearest, which
    // GetTargetGroupAliveActors picks out of its own side.
    if (actor.Is(UnusualCondition::Confusion))
        return FindAliveTargetByPriority(actor, TargetingPriority::Nearest, group, maxDistanceFromBase);
    AggroPointControl& aggro = *actor.AggroPointControl;
    // Priority and distance count only while nobody holds the aggro. Whoever they find is handed
    // to the aggro control and the answer is read back from there, so later calls follow the
    // points rather than choose afresh.
    if (!aggro.MaxAggroPointTarget())
        if (const Ref<HeroActor> first =
                FindAliveTargetByPriority(actor, priority, group, maxDistanceFromBase))
            aggro.AddFirstTarget(*first);
    return aggro.MaxAggroPointTarget();
}

Ref<HeroActor> TargetProcedure::FindAliveTargetByPriority(HeroActor& actor, TargetingPriority priority,
                                                          TargetingGroup group, float maxDistanceFromBase) {
    const Ref<Object> home = HomeOf(actor);
    // Without a place in the formation nobody is found, even where no distance limit is set.
    if (!home)
        return nullptr;
    const std::optional<ClassType> wanted = ClassWantedBy(priority);
    Actors candidates = GetTargetGroupAliveActors(actor, group);
    // The limit is measured from the actor's place, not from where it stands now, and both sides
    // are squared: a limit of 5 compares with 25. Where nobody has the wanted class, no other
    // class steps in.
    std::erase_if(candidates, [&](const Ref<HeroActor>& each) {
        return (wanted && each->HeroData->HeroSpec->HeroClassType != *wanted) ||
               (maxDistanceFromBase > 0 && HeroProcedure::GetDistance2Between(*each, home->Position()) >
                                               maxDistanceFromBase * maxDistanceFromBase);
    });
    // Among equal ranks the first in the list wins.
    const auto best = std::ranges::min_element(
        candidates, {}, [&](const Ref<HeroActor>& each) { return RankOf(*each, actor, priority); });
    return best == candidates.end() ? nullptr : *best;
}

Actors TargetProcedure::GetTargetGroupAliveActors(HeroActor& actor, TargetingGroup group) {
    if (FoeTypeOf(actor) == ActorFoeType::NPC)
        return {};
    // This runs even if the list is replaced below, and it also ends a taunt or hiding that has no
    // debuff left.
    Actors candidates = OpponentsAsSeenBy(actor);
    if (group == TargetingGroup::Party || actor.Is(UnusualCondition::Confusion)) {
        const Side own = GetPartyActors(actor);
        candidates.assign(own.begin(), own.end());
        // A confused actor in search of an enemy must not find itself, whereas a search in the
        // party may return the actor.
        if (group == TargetingGroup::Enemy)
            std::erase(candidates, &actor);
    }
    std::erase_if(candidates, std::not_fn(IsFighting));
    return candidates;
}

Ref<HeroActor> TargetProcedure::FindFriendsTarget(const HeroActor& actor) {
    // The first fellow whose target is alive and in battle decides. Taunts and the actor's own
    // aggro points are not asked.
    for (const Ref<HeroActor>& fellow : GetFriends(actor))
        if (fellow && fellow != &actor && IsFighting(fellow->ActionTargetActor()))
            return fellow->ActionTargetActor();
    return nullptr;
}

bool TargetProcedure::HasProperTarget(HeroActor& actor) {
    const Ref<HeroActor> target = actor.ActionTargetActor();
    if (!IsAlive(target))
        return false;
    // A taunt or hiding that has a debuff behind it decides alone, before confusion and points.
    // Without a debuff the tests below go on, but the condition is not switched off as in CauseOf.
    if (actor.Is(UnusualCondition::Aggro) || actor.Is(UnusualCondition::ClearAggro))
        if (const auto attacker = FirstAttackerOf(actor))
            return KeepsTargetUnderDebuff(actor, *attacker);
    // Confusion turns the actor on its own side, so a target from the other side has to go.
    if (actor.Is(UnusualCondition::Confusion))
        return FoeTypeOf(actor) == FoeTypeOf(*target);
    if (ChoosesByAggro(actor) && target != actor.AggroPointControl->MaxAggroPointTarget())
        return false;
    // Only a friend is held to a side here: its target must be an enemy.
    return FoeTypeOf(actor) != ActorFoeType::Friend || FoeTypeOf(*target) == ActorFoeType::Enemy;
}

// --- Sides

Side TargetProcedure::GetFriends(const HeroActor& actor) {
    const LevelData* const level = actor.ContainingLevel.get();
    if (!level)
        return {};
    return FoeTypeOf(actor) == ActorFoeType::Enemy ? level->EnemyActors : level->FriendActors;
}

Side TargetProcedure::GetPartyActors(const HeroActor& actor) {
    const ActorFoeType side = FoeTypeOf(actor);
    return side == ActorFoeType::Friend || side == ActorFoeType::Enemy ? GetFriends(actor) : Side();
}

Side TargetProcedure::GetEnemyActors(const HeroActor& actor) {
    const Side own = GetPartyActors(actor);
    // Where its own side has nobody else, it gets its opponents after all.
    return actor.Is(LimitedAction::TargetIdentify) && own.size() > 1 ? own : OpponentsOf(actor);
}

Ref<Object> TargetProcedure::HomeOf(const HeroActor& actor) {
    const LevelData* const level = actor.ContainingLevel.get();
    if (!level || !level->LvRendering || !level->LvRendering->BoxConnector)
        return nullptr;
    const LevelActorBoxConnector& dummies = *level->LvRendering->BoxConnector;
    const auto& places =
        FoeTypeOf(actor) == ActorFoeType::Friend ? dummies.PcPositions : dummies.EnemyPositions;
    // With 5 places, 0 to 4 are valid, while -1 or 5 is reported below. A level without its
    // rendering has already returned, with no report.
    if (actor.FormationIndex >= 0 && actor.FormationIndex < std::ssize(places))
        return places[actor.FormationIndex];
    actor.Tactics->Report(Format("{0} has no place {1} in a formation", level->Name, actor.FormationIndex));
    return nullptr;
}

} // namespace inn
