// The words by which a script chooses a level, and gets about.
#include "tactics/keywords/Keywords.h"

#include "app/account/PlayerData.h"
#include "engine/core/Random.h"
#include "tactics/TacticsContext.h"
#include "tactics/procedures/DoorProcedures.h"
#include "tactics/procedures/MoveProcedures.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"

#include <algorithm>

namespace inn {

namespace {

using namespace keyword;
using LevelPtr = LevelDataManager::LevelPtr;

// --- Conditions

// From one of them at random onwards, the first that will do.
LevelPtr PickLevel(LevelType type, bool mustBeOpen) {
    const LevelDataManager& registry = *Player().LevelManager;
    // There is one lobby and one dungeon gate, so nothing is drawn by lot. When it must be open,
    // only its room is asked about, not a lock as for the other levels.
    if (type == LevelType::Lobby || type == LevelType::DungeonGate) {
        const LevelPtr& only = type == LevelType::Lobby ? registry.LobbyLevel : registry.DungeonGateLevel;
        return only && (!mustBeOpen || only->HasRoom()) ? only : nullptr;
    }
    LevelDataManager::Levels levels = registry.FindLevels(type);
    if (levels.empty())
        return nullptr;
    // Starting at a random place and going round tries each level at most once. With four levels
    // and a draw of 6, 6 % 4 is 2, so the order becomes third, fourth, first, second. The list
    // must not be empty here, or the remainder would divide by zero.
    std::ranges::rotate(levels, levels.begin() + SharedRandom().Next() % std::ssize(levels));
    const auto found = std::ranges::find_if(levels, [&](const LevelPtr& level) {
        // Without mustBeOpen the first level after the rotation is taken, full or locked.
        return !mustBeOpen || (level->HasRoom() && !level->LvRendering->IsLevelLocked());
    });
    return found == levels.end() ? nullptr : *found;
}

bool Reserve(HeroActor& actor, const LevelPtr& level) {
    // Selecting is a condition with an effect: when it holds, the level has been reserved for the
    // actor. With no level the reservation is not touched, and the answer is false.
    if (level)
        actor.ReserveLevelToMoveIn(level);
    return level != nullptr;
}

template <bool MustBeOpen> ConditionPtr ParseSelectLevel(Words words) {
    // The type is fixed at parsing, but the level is picked afresh at each evaluation, so two
    // evaluations may reserve different ones.
    return WhenActor([type = words.NextEnum<LevelType>()](HeroActor& actor) {
        return Reserve(actor, PickLevel(type, MustBeOpen));
    });
}

// Its own where no other has space.
bool SelectRandomLevel(HeroActor& actor) {
    // A hero in a level for combat is not sent elsewhere, and nothing is reserved.
    if (actor.ContainingLevel && actor.ContainingLevel->IsLevelForCombat())
        return false;
    LevelDataManager::Levels rooms = Player().LevelManager->GetLevelsThatCanBeEnteredFromInventory();
    // The hero's own level leaves the list before the draw, so it can come back only as the
    // fallback. With neither other rooms nor a level of its own, Reserve gets null and the
    // condition fails.
    std::erase(rooms, actor.ContainingLevel);
    return Reserve(actor,
                   rooms.empty() ? actor.ContainingLevel : rooms[SharedRandom().Next() % rooms.size()]);
}

// Seen by the camera, and more than a step away from either doorway.
bool IsInSight(HeroActor& actor) {
    if (!actor.ContainingLevel || !actor.ContainingLevel->Status.IsMainCamVisible())
        return false;
    const DoorPassage left(DoorsOf(actor), 0);
    const DoorPassage right(DoorsOf(actor), 1);
    // With a doorway missing there is no span to measure against, and being seen by the camera is
    // enough.
    if (!left || !right)
        return true;
    // The smaller x is sorted out here, so it does not matter which door lies on which side. With
    // doorways at 2 and 10 the hero must stand strictly between 3 and 9.
    const auto [least, most] = std::minmax({left.Doorway().Position().x, right.Doorway().Position().x});
    return actor.Position().x > least + 1 && actor.Position().x < most - 1;
}

// Counted from 1. It is kept for MoveToDoor.
ConditionPtr ParseHasDoor(Words words) {
    return WhenActor([number = words.NextInt()](HeroActor& actor) {
        // Passages count from 0, so "HasDoor 2" asks for passage 1 but keeps 2 in targetDoorIndex.
        // On failure the number kept earlier stays.
        if (!DoorPassage(DoorsOf(actor), number - 1))
            return false;
        actor.targetDoorIndex = number;
        return true;
    });
}

// Both words include the bound itself: after exactly 10 seconds, "LevelStayInSLessThan 10" and
// "LevelStayInSMoreThan 10" both hold.
template <class Compare> ConditionPtr ParseLevelStay(Words words) {
    return WhenActor([seconds = words.NextFloat()](HeroActor& actor) {
        return Compare()(actor.Status.LevelElapsedInS, seconds);
    });
}

constexpr ConditionKeyword conditions[] = {
    {"InLevel",
     [](Words words) {
         return WhenActor([type = words.NextEnum<LevelType>()](HeroActor& actor) {
             // A hero without a level is in no type of level, so the test for null comes first.
             return actor.ContainingLevel && actor.ContainingLevel->Spec->Type == type;
         });
     }},
    {"LevelStayInSLessThan", ParseLevelStay<std::less_equal<>>},
    {"LevelStayInSMoreThan", ParseLevelStay<std::greater_equal<>>},
    {"SelectLevel", ParseSelectLevel<true>},
    {"SelectLevelInForce", ParseSelectLevel<false>},
    {"SelectRandomLevel", Asks<SelectRandomLevel>},
    {"SelectQuestLevel", Constant<false>},
    {"IsGateOpenByParty", Constant<true>},
    {"IsInSight", Asks<IsInSight>},
    {"HasDoor", ParseHasDoor},
};

// --- Actions

ActionPtr ParseMoveToLevel(Labels, Words words) {
    // The gait may be left out where no word follows; the hero then walks.
    return Doing([gait = words.HasToken() ? words.NextEnum<MoveType>() : MoveType::WALK](Context context) {
        context.moveType = gait;
        return TacticsActionProcessor::Of(ActionProcMoveToLevel(gait));
    });
}

ActionPtr ParseMoveToDoor(Labels, Words words) {
    return Doing([gait = words.NextEnum<MoveType>()](Context context) {
        // The door is read when the action runs, not at parsing, so HasDoor must have held before
        // it. Taking 1 off turns its number back into an index from 0.
        return TacticsActionProcessor::Of(
            ActionProcMoveToDoor(gait, context.OwnerActor->targetDoorIndex - 1));
    });
}

// DoorIndex counts from 0, unlike the number in HasDoor, and is fixed by the table row; the script
// gives only the gait.
template <class Procedure, int DoorIndex> ActionPtr ParseDoor(Labels, Words words) {
    return Doing([gait = words.NextEnum<MoveType>()](Context) {
        return TacticsActionProcessor::Of(Procedure(gait, DoorIndex));
    });
}

ActionPtr ParseMoveStraight(Labels, Words words) {
    // Read in its own statement so that the units come before the gait.
    const int units = words.NextInt();
    return Doing([units, gait = words.NextEnum<MoveType>()](Context context) {
        // Both fields must be set before the procedure is built, because it is given the context
        // and not the values.
        context.moveUnit = units;
        context.moveType = gait;
        return TacticsActionProcessor::Of(ActionProcMoveStraight(context));
    });
}

ActionPtr ParseMoveToTargetNPCPosition(Labels, Words words) {
    return WalkingUpTo([index = words.NextInt()](HeroActor& actor) {
        const auto& places = actor.ContainingLevel->LvRendering->BoxConnector->NpcPositions;
        // Places count from 0: with three of them 0 to 2 are good, while -1 or 3 gives null and
        // the action fails at its start. The level above needs no test, since WalkingUpTo checks
        // it before it first calls find.
        return index >= 0 && index < std::ssize(places) ? places[index] : nullptr;
    });
}

constexpr ActionKeyword actions[] = {
    {"MoveToLevel", ParseMoveToLevel},
    {"MoveToDoor", ParseMoveToDoor},
    {"MoveToLeftDoor", ParseDoor<ActionProcMoveToDoor, 0>},
    {"MoveToRightDoor", ParseDoor<ActionProcMoveToDoor, 1>},
    {"MoveToDungeon", ParseDoor<ActionProcMoveToDoor, 2>},
    {"MoveToLeftDoorDirect", ParseDoor<ActionProcMoveToDoorInitFromDoorMainDirect, 0>},
    {"MoveToRightDoorDirect", ParseDoor<ActionProcMoveToDoorInitFromDoorMainDirect, 1>},
    {"MoveStraight", ParseMoveStraight},
    {"MoveToTargetNPCPosition", ParseMoveToTargetNPCPosition},
};

} // namespace

ActionPtr WalkingUpTo(const std::function<Ref<Object>(HeroActor&)>& find) {
    // Both closures copy find, because the reference parameter does not outlive this call. It is
    // asked once to decide whether to start and again for the target, so it should have no side
    // effects and give the same answer both times.
    return Doing(
        [find](Context context) {
            HeroActor& actor = *context.OwnerActor;
            return actor.ContainingLevel && find(actor) ? TacticsReturn::Running : TacticsReturn::Failed;
        },
        [find](Context context) {
            return TacticsActionProcessor::Of(
                ActionProcGoToTarget(find(*context.OwnerActor), MoveType::WALK, true, 1));
        });
}

KeywordTable TravelKeywords() { return {conditions, actions}; }

} // namespace inn
