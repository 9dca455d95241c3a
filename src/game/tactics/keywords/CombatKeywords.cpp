// What a script can ask in a fight, and do.
#include "tactics/keywords/Keywords.h"

#include "app/GameInstance.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "battle/skills/SkillRangeProcedure.h"
#include "data/skills/BuffSpec.h"
#include "foundation/text/Unicode.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "tactics/procedures/CombatProcedures.h"
#include "tactics/procedures/MoveProcedures.h"
#include "tactics/targets/TargetProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/movement/HeroActorMoveControl.h"

#include <limits>

namespace inn {

namespace {

using namespace keyword;

// --- Conditions

bool HasBuff(const Ref<HeroActor>& actor, std::string_view buffName) {
    const auto isMeant = [&](const auto& buff) { return IsWord(buff->buffSpec->UniqueName, buffName); };
    // Buffs and debuffs are searched alike, and a missing actor has neither.
    return actor && (std::ranges::any_of(actor->buffControl->BuffList, isMeant) ||
                     std::ranges::any_of(actor->buffControl->DebuffList, isMeant));
}

int HpPercentOf(const HeroActor& actor) {
    const ActorParameter& stats = actor.HeroData->Parameters;
    // Multiplied as a double, then cut to a whole number: 299 of 1000 gives 29 and is less than a
    // limit of 30, while 300 gives 30 and is not.
    return static_cast<int>(static_cast<double>(stats.CurHP) * 100 / static_cast<double>(stats.MaxHP()));
}

// Of the living. Without any it is no number, and so neither less nor more than a limit.
double PartyHpPercentOf(const HeroActor& actor) {
    std::int64_t current = 0;
    std::int64_t most = 0;
    for (const Ref<HeroActor>& member : TargetProcedure::GetPartyActors(actor))
        if (member && member->AmIAlive) {
            // Sums first and divides once, so members weigh by their maximum: 100 of 100 and 100
            // of 900 make 20 percent, not the average of the two shares.
            current += member->HeroData->Parameters.CurHP;
            most += member->HeroData->Parameters.MaxHP();
        }
    return most > 0 ? static_cast<double>(current) / static_cast<double>(most) * 100
                    : std::numeric_limits<double>::quiet_NaN();
}

int AttackCountOf(const HeroActor& actor) { return actor.HeroData->StatAttackCountAtPos; }

// Measure and Compare are fixed when compiling, and the limit is read once when the script is
// parsed. Both comparisons used below are strict, so a value equal to the limit satisfies neither
// the LessThan nor the MoreThan form.
template <auto Measure, class Compare> ConditionPtr ParseLimit(Words words) {
    return WhenActor(
        [limit = words.NextInt()](HeroActor& actor) { return Compare()(Measure(actor), limit); });
}

ConditionPtr ParseCheckHomeDistance(Words words) {
    return WhenActor([distance = words.NextFloat()](HeroActor& actor) {
        const Ref<Object> home = TargetProcedure::HomeOf(actor);
        // The measured distance is squared, so the limit is squared too: 5 in the script is
        // compared as 25. Without a home the condition does not hold.
        return home && HeroProcedure::GetDistance2Between(actor, home->Position()) > distance * distance;
    });
}

ConditionPtr ParseSelfInTargetAttackRange(Words words) {
    return WhenActor([expected = words.NextBool()](HeroActor& actor) {
        const Ref<HeroActor> target = actor.ActionTargetActor();
        // Comes before the comparison with expected, so without a living target the condition
        // fails even when the script asks for false.
        if (!target || !target->AmIAlive)
            return false;
        const SkillSpec* const attack = target->HeroData->FindUsableSkill(SkillType::Base);
        // A target with no usable base attack counts as out of range, which satisfies a script
        // that asks for false.
        return (attack && SkillRangeProcedure::IsTargetInSkillRange(target, actor, *attack)) == expected;
    });
}

// Parsers that take arguments read them in the lambda's capture, once per parsed statement. The
// actor's state is read only inside the lambda, so each evaluation sees the current values.
constexpr ConditionKeyword conditions[] = {
    {"AttackCountLessThan", ParseLimit<AttackCountOf, std::less<>>},
    {"AttackCountMoreThan", ParseLimit<AttackCountOf, std::greater<>>},
    {"HPLessThan", ParseLimit<HpPercentOf, std::less<>>},
    {"PartyHPRatioLessThan", ParseLimit<PartyHpPercentOf, std::less<>>},
    {"PartyHPRatioMoreThan", ParseLimit<PartyHpPercentOf, std::greater<>>},
    {"CheckHomeDistance", ParseCheckHomeDistance},
    {"CheckMyBuff",
     [](Words words) {
         return WhenActor([name = words.NextName()](HeroActor& actor) { return HasBuff(actor, name); });
     }},
    {"CheckTargetBuff",
     [](Words words) {
         return WhenActor([name = words.NextName()](HeroActor& actor) {
             return HasBuff(actor.ActionTargetActor(), name);
         });
     }},
    {"CheckSkillCondition",
     [](Words words) {
         return WhenActor([type = words.NextEnum<SkillType>()](HeroActor& actor) {
             return actor.HeroData->FindUsableSkill(type) != nullptr;
         });
     }},
    {"CheckSkillCondition2",
     [](Words words) {
         return WhenActor([name = words.NextName()](HeroActor& actor) {
             return actor.HeroData->FindUsableSkill(name) != nullptr;
         });
     }},
    {"HasTarget", Asks<TargetProcedure::HasProperTarget>},
    {"SelfInTargetAttackRange", ParseSelfInTargetAttackRange},
    {"TargetAttackType",
     [](Words words) {
         return WhenActor([type = words.NextEnum<ActorAttackType>()](HeroActor& actor) {
             const Ref<HeroActor> target = actor.ActionTargetActor();
             // Without a target no type matches, so the condition does not hold.
             return target && target->HeroData->HeroSpec->AttackType == type;
         });
     }},
    {"TargetInRange",
     [](Words words) {
         return WhenActor([type = words.NextEnum<SkillType>()](HeroActor& actor) {
             return TargetProcedure::IsTargetInRange(actor, actor.HeroData->FindUsableSkill(type));
         });
     }},
};

// --- Actions

ActionPtr ParseSetTarget(Labels, Words words) {
    // Read in separate statements because the words must be taken in this order; as arguments of a
    // single call, their order of evaluation would not be fixed.
    const auto priority = words.NextEnum<TargetingPriority>();
    const auto group = words.NextEnum<TargetingGroup>();
    const float maxDistanceFromBase = words.NextFloat();
    return AtOnce([=](Context context) {
        if (GameInstance::IsActorStatusLogging())
            context.DevActionProcState = "SetTarget";
        HeroActor& actor = *context.OwnerActor;
        const Ref<HeroActor> own =
            TargetProcedure::FindAliveTarget(actor, priority, group, maxDistanceFromBase);
        // Its own search goes first, and the friends' target is looked up only when that finds
        // nobody.
        actor.TargetChange(own ? own : TargetProcedure::FindFriendsTarget(actor));
        // The same answer whether or not a target was found, so a script that depends on one has
        // to ask HasTarget afterwards.
        return TacticsReturn::SuccNext;
    });
}

// Back to its place in the formation while the script goes on, unless a fighter is that near to the place.
TacticsReturn ComeBack(HeroActor& actor, float checkingDistance) {
    // The three answers steer the script differently: Failed, without a home, moves to the next
    // statement with no pause; Success, when a fighter is near, restarts from the top; SuccNext
    // moves on after the pause.
    const Ref<Object> home = TargetProcedure::HomeOf(actor);
    if (!home)
        return TacticsReturn::Failed;
    // The opposing side as seen from this character: enemies for a friend, the party for anyone
    // else.
    const auto group =
        actor.HeroData->FoeType == ActorFoeType::Friend ? TargetingGroup::Enemy : TargetingGroup::Party;
    const bool isNeeded =
        checkingDistance > 0 &&
        TargetProcedure::FindAliveTarget(actor, TargetingPriority::Nearest, group, checkingDistance);
    // The limit is a squared distance, 0.2 times 0.2. Closer than that the character counts as
    // arrived and only takes on the rotation of its place, which keeps it from running after tiny
    // differences.
    if (!isNeeded && HeroProcedure::GetDistance2Between(actor, home->Position()) > 0.04f)
        actor.moveControl->SetRunDirectTargetPosition(home->Position());
    else
        actor.Owner().SetRotation(home->Rotation());
    return isNeeded ? TacticsReturn::Success : TacticsReturn::SuccNext;
}

TacticsReturn SelectMainAttack(Context context) {
    // Left in the context, where the procedures of the chain find it. Running makes the runner go
    // on to build that chain.
    context.SelectedSkill = context.OwnerActor->HeroData->FindMainAttackSkill();
    return TacticsReturn::Running;
}

// By its type or its name.
template <class Key> ActionPtr UseSkill(Key key) {
    // The first function chooses the skill when the statement starts, and the chain is built only
    // after that. The key is copied into the lambda because it is used long after parsing has
    // ended.
    return Doing(
        [key](Context context) {
            context.SelectedSkill = context.OwnerActor->HeroData->FindUsableSkill(key);
            return RunIf(context.SelectedSkill != nullptr);
        },
        Chain<ActionProcMoveToTarget, ActionProcAttack>);
}

ActionPtr ParseAttackAtFixedPos(Labels, Words) {
    return Doing(
        [](Context context) {
            // Ends a movement still under way. As the chain has no ActionProcMoveToTarget, the
            // attack is made from where the character stands.
            context.OwnerActor->moveControl->Stop();
            return SelectMainAttack(context);
        },
        Chain<ActionProcAttack>);
}

ActionPtr ParseSuicideBomb(Labels, Words) {
    return Doing([](Context context) {
        // Chosen before the chain is built, in the same function, as both happen when the action
        // is executed.
        context.SelectedSkill = context.OwnerActor->HeroData->FindUsableSkill(SkillType::Active);
        return Chain<ActionProcMoveToTarget, ActionProcSuicideBomb>(context);
    });
}

// UseSkill and UseSkill2 differ only in the key they read, a type or a name, and share one
// template. Entries with Plain take no words of their own from the script.
constexpr ActionKeyword actions[] = {
    {"SetTarget", ParseSetTarget},
    {"Attack",
     [](Labels, Words) { return Doing(SelectMainAttack, Chain<ActionProcMoveToTarget, ActionProcAttack>); }},
    {"AttackAtFixedPos", ParseAttackAtFixedPos},
    {"UseSkill", [](Labels, Words words) { return UseSkill(words.NextEnum<SkillType>()); }},
    {"UseSkill2", [](Labels, Words words) { return UseSkill(words.NextName()); }},
    {"SuicideBomb", ParseSuicideBomb},
    {"BattleCry", Plain<ActionProcBattleCry>},
    {"ChangeAttackPos", Plain<ActionProcChangeAttackPos>},
    {"TeleportToNearPos", Plain<ActionProcTeleportToNearPos>},
    {"TeleportToSafeAttackPos", Plain<ActionProcTeleportToSafeAttackPos>},
    {"Comeback_NoWait",
     [](Labels, Words words) {
         // The distance is read at parsing, while the home and the fighters near it are looked up
         // each time the statement runs.
         return AtOnce([distance = words.NextFloat()](Context context) {
             return ComeBack(*context.OwnerActor, distance);
         });
     }},
};

} // namespace

// Both arrays have static storage, so they last as long as the program does.
KeywordTable CombatKeywords() { return {conditions, actions}; }

} // namespace inn
