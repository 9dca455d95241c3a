// Who is in a level, and how they come and go.
#include "world/levels/LevelData.h"

#include "data/world/ActorSpecs.h"
#include "engine/core/Random.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/markers/HeadEvent.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorAutoDoorManager.h"

#include <glm/geometric.hpp>

#include <algorithm>

namespace inn {

namespace {

// Multiplies the spec's own scale: a ModelScale of 1.2 becomes 0.84.
constexpr float scaleInCombat = 0.7f;
constexpr std::string_view giants[] = {"Golem_01", "Dragon_01", "Dragon_02"}; // are not scaled for it
constexpr float scaleOfIntruder = 1.5f;

bool IsAlive(const Ref<HeroActor>& actor) { return actor && actor->AmIAlive; }

template <class Condition> int Count(const LevelData::Actors& actors, Condition counts) {
    return static_cast<int>(std::ranges::count_if(actors, counts));
}

bool Contains(const LevelData::Actors& actors, const Ref<HeroActor>& actor) {
    return std::ranges::find(actors, actor) != actors.end();
}

// Runs on the door feature.
Routine CloseDoor(Ref<LevelFeatureDoor> doors, int doorIndex, Ref<HeroActor> actor) {
    // The caller makes sure that this point and the actor exist. Both positions are read once,
    // before the first wait, since the way already covered is measured from where the actor
    // started.
    const Vec3 target = doors->EventInits[doorIndex]->Position();
    const Vec3 start = actor->Position();
    do
        co_await Seconds(0.1f);
    while (actor && !actor->moveControl->IsPassedByOrNearlyReachedToTarget(start, actor->Position(), target));
    // Reached also when the actor has vanished on its way, so the door does not wait for it
    // forever.
    doors->DoorManagers[doorIndex]->RequestCloseDoor(actor);
}

} // namespace

// --- Who is in it

LevelData::Actors* LevelData::ActorsOf(ActorFoeType foeType) {
    switch (foeType) {
    case ActorFoeType::Friend: return &FriendActors;
    case ActorFoeType::Enemy: return &EnemyActors;
    case ActorFoeType::NPC: return &NpcActors;
    case ActorFoeType::Citizen: return &CitizenActors;
    case ActorFoeType::Noblesse: return &NoblesseActors;
    default: return nullptr;
    }
}

// Walks a copy of the lists, which is why the call may change them. An actor that is destroyed
// before its turn is skipped, one that is added meanwhile is not visited, and one that merely
// leaves its list still is.
void LevelData::ForEachActor(const std::function<void(HeroActor&)>& functor) const {
    Actors all;
    for (const Actors* const list :
         {&FriendActors, &EnemyActors, &NpcActors, &CitizenActors, &NoblesseActors})
        all.insert(all.end(), list->begin(), list->end());
    for (const Ref<HeroActor>& actor : all)
        if (actor)
            functor(*actor);
}

// A reservation counts while its hero's data exists, an entry in a list while its actor does,
// living or dead. Two reservations, one of them expired, with three friends and one citizen make
// 5.
int LevelData::CurrentPeopleCount() const {
    auto count = std::ranges::count(reservedHeroToBeAdded, false, &std::weak_ptr<HeroData>::expired);
    for (const Actors* const list : {&FriendActors, &CitizenActors, &NoblesseActors})
        count += Count(*list, [](const Ref<HeroActor>& actor) { return static_cast<bool>(actor); });
    return static_cast<int>(count);
}

int LevelData::LiveFriendCount() const { return Count(FriendActors, IsAlive); }

int LevelData::GetLiveEnemyInBattleCount() const {
    return Count(EnemyActors, [](const auto& enemy) { return IsAlive(enemy) && enemy->Status.IsInBattle(); });
}

Ref<HeroActor> LevelData::FindBossActor() const {
    const auto boss = std::ranges::find_if(
        EnemyActors, [](const auto& enemy) { return enemy && enemy->HeroData->HeroSpec->IsBoss; });
    return boss == EnemyActors.end() ? nullptr : *boss;
}

// Goes by the side noted in the hero's data. Sides other than friend and enemy have no foes and
// get nullptr, which the callers turn into an empty list or false.
const LevelData::Actors* LevelData::HostileTo(const HeroActor& actor) const {
    const ActorFoeType side = actor.HeroData->FoeType;
    return side == ActorFoeType::Friend  ? &EnemyActors
           : side == ActorFoeType::Enemy ? &FriendActors
                                         : nullptr;
}

LevelData::Actors LevelData::FindLiveEnemyFor(const HeroActor& actor) const {
    Actors living;
    if (const Actors* const hostile = HostileTo(actor))
        std::ranges::copy_if(*hostile, std::back_inserter(living), IsAlive);
    return living;
}

bool LevelData::IsThereLiveEnemyFor(const HeroActor& actor) const {
    const Actors* const hostile = HostileTo(actor);
    return hostile && std::ranges::any_of(*hostile, IsAlive);
}

// --- Who is on the way

void LevelData::ReserveToBeAdded(const std::shared_ptr<HeroData>& hero) {
    // A hero without an actor, on a side that has no list, or already in the list gets no
    // reservation.
    const Actors* const list = ActorsOf(hero->FoeType);
    if (list && hero->Actor && !Contains(*list, hero->Actor))
        ReserveForSpawn(hero);
}

void LevelData::ReserveForSpawn(const std::shared_ptr<HeroData>& hero) {
    // Dropping an earlier reservation first keeps each hero to one place; two entries would count
    // as two people.
    RemoveHeroFromReservation(*hero);
    reservedHeroToBeAdded.push_back(hero);
}

// Sweeps out expired reservations as well, so they do not pile up.
void LevelData::RemoveHeroFromReservation(const HeroData& hero) {
    std::erase_if(reservedHeroToBeAdded,
                  [&](const auto& reserved) { return reserved.expired() || reserved.lock().get() == &hero; });
}

// --- Coming

void LevelData::AddActor(HeroActor& actor, ActorFoeType foeType, Vec3 spawnPos, Vec3 spawnRot,
                         bool isEventHero) {
    HeroData& hero = *actor.HeroData;
    // This must come before FoeType changes, because RemoveActor picks the list by it: a citizen
    // who becomes a friend has to be taken out of the last level's citizens. For the other sides
    // nothing is removed here, so the caller sees to that. The early return for the arena leaves
    // the actor as it was.
    if (const auto last = actor.ContainingLevel; last && foeType == ActorFoeType::Friend) {
        if (hero.ActionType.GetRepresentativeType() == HeroActionType::PvP)
            return;
        last->RemoveActor(actor);
        actor.RemoveContainingLevel();
    }
    hero.FoeType = foeType;
    // Adding an actor twice lists it once. Entries whose actors are gone are cleared out on this
    // occasion.
    if (Actors* const list = ActorsOf(foeType); list && !Contains(*list, actor)) {
        std::erase(*list, nullptr);
        list->emplace_back(actor);
    }
    // From here the hero counts through the list; a reservation left behind would count it a
    // second time.
    RemoveHeroFromReservation(hero);
    // The level must be held by a shared_ptr, as one from Create is, or shared_from_this throws.
    actor.SetContainingLevel(shared_from_this());
    actor.TavernHeadEvent->MoveInToLevel();
    actor.CombatHeadEvent->MoveInToLevel();
    actor.Status.LevelElapsedInS = 0;
    actor.PropDropped = actor.EventPropDropped = actor.GoldPropDropped = actor.GemPropDropped = false;
    PlaceActor(actor, spawnPos, spawnRot);
    if (hero.HeroSpec->IsBoss)
        Status.SetIsBossSection(true);
    actor.InitializeForLevel();
    Status.IsDirty = true;
    LvRendering->OnActorAdded(actor, isEventHero);
}

// Needs the level's scene object. The actor is hung under it first, so the position, angles and
// scale set afterwards are those it has in this level.
void LevelData::PlaceActor(HeroActor& actor, Vec3 spawnPos, Vec3 spawnRot) const {
    Object& object = actor.Owner();
    object.SetParent(LvRendering->Owner());
    actor.moveControl->SetPosition(spawnPos);
    object.SetEulerAngles(spawnRot);

    const HeroActorSpec& spec = *actor.HeroActorSpec;
    HeroActorActionControl& actions = *actor.actionControl;
    // Scale and hit boxes are set anew on each arrival, since the actor may come from a level of
    // the other sort. In combat a giant keeps the scale it came with; outside combat giants too go
    // back to ModelScale.
    if (IsLevelForCombat()) {
        if (std::ranges::find(giants, std::string_view(spec.PrefabName)) == std::end(giants))
            object.SetLocalScale(Vec3(spec.ModelScale * scaleInCombat));
        actions.ActorAction_HitBox_Activate();
    } else {
        object.SetLocalScale(Vec3(spec.ModelScale));
        actions.ActorAction_HitBox_Deactivate();
    }
    const auto& parts = *actions.boxConnector;
    // Each hand is handled by itself, as an actor may have a weapon in one, both or neither.
    if (parts.WeaponMesh_R)
        SetProperPositionOfWeapon(actor, *parts.WeaponMesh_R, parts.WeaponParent_R, parts.WeaponSwap_R);
    if (parts.WeaponMesh_L)
        SetProperPositionOfWeapon(actor, *parts.WeaponMesh_L, parts.WeaponParent_L, parts.WeaponSwap_L);
}

void LevelData::SetProperPositionOfWeapon(const HeroActor& actor, Object& weapon, Ref<Object> parent,
                                          Ref<Object> swap) const {
    // In a training room the actor's own action decides: one that is not in training has its
    // weapon put away there.
    const bool isDrawn =
        IsLevelForCombat() ||
        (IsTrainingRoomLevel() && actor.HeroData->ActionType.HasActionType(HeroActionType::InTraining));
    // If the chosen holder is missing, the weapon stays where it hangs.
    if (const Ref<Object> holder = isDrawn ? parent : swap)
        weapon.SetParent(holder, Attach::ZeroPositionAndRotation);
}

void LevelData::AddActor(HeroActor& actor, ActorFoeType foeType, const Object& spawnPos) {
    AddActor(actor, foeType, spawnPos.Position(), spawnPos.EulerAngles());
}

void LevelData::AddActor(HeroActor& actor, ActorFoeType foeType) {
    // Drawn in a statement of its own, because C++ leaves the order open in which arguments are
    // evaluated; position and angles are thus drawn in a fixed order.
    const Vec3 position = GenRandomSpawnPosition();
    AddActor(actor, foeType, position, GenRandomEulerAngles());
}

void LevelData::AddEnteringHeroFromPos(HeroData& hero, ActorFoeType foeType,
                                       std::string_view enteringTacticsName, Vec3 pos, Vec3 eulerAngle,
                                       bool isEventHero) {
    // The hero must have its actor by now. The script starts only after the actor has been placed,
    // so it begins from the entrance.
    AddActor(*hero.Actor, foeType, pos, eulerAngle, isEventHero);
    if (!enteringTacticsName.empty())
        hero.StartTactics(enteringTacticsName);
}

void LevelData::AddEnteringHeroFromDoor(HeroData& hero, ActorFoeType foeType,
                                        std::string_view enteringTacticsName, int doorIndex,
                                        bool isEventHero) {
    // Without a usable door the hero is not added at all, and the log is the only sign of it.
    const Ref<LevelFeatureDoor> doors = LvRendering->DoorFeature();
    if (!doors)
        return LoggerYelt::Error("Cannot Enter [No Door] : {0}", Spec->AssetName);
    // The same index is used below for DoorManagers and EventInits, so these must be as long as
    // EventMains.
    if (doorIndex < 0 || doorIndex >= std::ssize(doors->EventMains) || !doors->EventMains[doorIndex])
        return LoggerYelt::Error("Cannot Enter [No EventMains] : {0}", Spec->AssetName);

    const Object& doorway = *doors->EventMains[doorIndex];
    doors->DoorManagers[doorIndex]->RequestOpenDoor(hero.Actor);
    // Flips the sign of the y angle alone: (0, 90, 0) becomes (0, -90, 0).
    AddEnteringHeroFromPos(hero, foeType, enteringTacticsName, doorway.Position(),
                           doorway.EulerAngles() * Vec3(1, -1, 1), isEventHero);
    // Has to follow the placing, which sets a scale of its own. This one replaces that scale and
    // takes no account of ModelScale, so giants get it as well.
    if (foeType == ActorFoeType::Enemy)
        hero.Actor->Owner().SetLocalScale(Vec3(scaleOfIntruder));
    // Where the door has no inner point there is nothing to measure the arrival by, and no closing
    // is requested here.
    if (doors->EventInits[doorIndex])
        doors->Start(CloseDoor(doors, doorIndex, hero.Actor));
}

// --- Going

void LevelData::RemoveActor(HeroActor& actor) {
    actor.TavernHeadEvent->MoveOutFromLevel();
    actor.CombatHeadEvent->MoveOutFromLevel();
    std::erase(DoorAwaiter, &actor);
    // The actor is still in its list while it winds up. That list is found by the current FoeType,
    // so the side must not change between adding and removing.
    actor.FinalizeForLevel();
    if (Actors* const list = ActorsOf(actor.HeroData->FoeType))
        std::erase(*list, &actor);
}

// The dead stay in the list. The living are copied out before they are erased, in their order.
LevelData::Actors LevelData::RemoveAllAliveFriends() {
    Actors living;
    std::ranges::copy_if(FriendActors, std::back_inserter(living), IsAlive);
    std::erase_if(FriendActors, IsAlive);
    return living;
}

void LevelData::ClearEventState(const HeroActor& actor) const {
    if (!LvRendering)
        return;
    // Empties the slots but keeps them in place, so the numbering of beds and seats holds. An
    // actor that occupies several loses them all.
    for (const auto type : {LevelFeatureType::SleepL, LevelFeatureType::SleepR, LevelFeatureType::Sit})
        if (const auto feature = LvRendering->GetFeature(type))
            for (Ref<HeroActor>& holder : feature->EventStates)
                if (holder == &actor)
                    holder = {};
}

void LevelData::StopTacticsOfAllActors() const {
    ForEachActor([](HeroActor& actor) { actor.HeroData->StopTactics(); });
}

void LevelData::StartTacticsOfAllActors() const {
    ForEachActor([](HeroActor& actor) {
        if (actor.AmIAlive)
            actor.HeroData->StartTactics();
    });
}

// --- Places

Vec3 LevelData::GenRandomSpawnPosition() const {
    // When all ten draws are occupied, an eleventh is taken unchecked, so a crowded level still
    // yields a position.
    for (int draw = 0; draw < 10; ++draw)
        if (const Vec3 position = LvRendering->GenRandomSpawnPosition___TEMP(); !IsActorOccupied(position))
            return position;
    return LvRendering->GenRandomSpawnPosition___TEMP();
}

// Whole degrees about the y axis: a draw of 725 gives 3. Both 0 and 360 can come up, which are the
// same direction.
Vec3 LevelData::GenRandomEulerAngles() { return {0, SharedRandom().Next() % 361, 0}; }

// Only friends block a place, each with its own radius. With a radius of 0.5, a friend 0.4 away
// blocks and one exactly 0.5 away does not.
bool LevelData::IsActorOccupied(Vec3 position) const {
    return std::ranges::any_of(FriendActors, [position](const Ref<HeroActor>& actor) {
        return actor && glm::distance(actor->Position(), position) < actor->HeroActorSpec->CollisionRadius;
    });
}

Vec3 LevelData::GenWanderingPosition(const HeroActor& actor) const {
    for (int draw = 1;; ++draw) {
        const Vec3 position = GenRandomSpawnPosition();
        // Compares the squared length, so the place must be more than about 1.41 away: an offset
        // of (1, 0, 1) gives exactly 2 and is refused. The hundredth draw is accepted at any
        // distance, which ends the loop.
        if (const Vec3 way = position - actor.Position(); glm::dot(way, way) > 2 || draw == 100)
            return position;
    }
}

} // namespace inn
