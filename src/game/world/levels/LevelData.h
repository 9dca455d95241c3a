// What there is to know of one level: a room of the inn, a dungeon below it, a stage of a dungeon, the arena.
//
//     level->AddEnteringHeroFromDoor(*hero, ActorFoeType::Friend, "NewlyActivatedHeroFromLeft", 0);
//
// The registry (LevelDataManager) holds every one that exists, and has loaded its scene object by then. A
// level lists the actors in it and owns none: an entry reads as none once its actor is gone.
#pragma once

#include "data/world/LevelSpecs.h"
#include "engine/core/Bind.h"
#include "ui/windows/ScreenType.h"
#include "wire/types/Heroes.h"
#include "world/levels/LevelDataStatus.h"

#include <functional>
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

namespace inn {

class HeroActor;
class HeroData;
class LevelActor;
class LevelBaseUI;
class PropActor;
class StageData;

struct LevelData : std::enable_shared_from_this<LevelData> {
    using Actors = std::vector<Ref<HeroActor>>;

    // Named after its row.
    static std::shared_ptr<LevelData> Create(std::int64_t instanceId, const LevelActorSpec& spec);

    std::int64_t InstanceID = 0; // the server's, or a temporary one for what only the client knows
    const LevelActorSpec* Spec = nullptr;
    std::weak_ptr<StageData> Stage;         // of the dungeon that it shows,
    std::optional<StageType> TypeOfStage;   // its type, and the points that a monster's first target gets:
    std::optional<float> AggroPointOfStage; // all are set before the level is added
    std::shared_ptr<LevelData> LinkedLevelData; // follows this one's floor, visibility and sound
    Ref<LevelActor> LvRendering;
    Ref<PropActor> RewardProp;
    Ref<LevelBaseUI> LevelUi;
    int Floor = 0; // its place in its stack
    Text Name;
    int Level = 0; // to which it has been raised
    LevelDataStatus Status;

    // --- What kind it is
    bool IsInnLevel() const { return Spec->LevelCategory == LevelActorGroupType::Inn; }
    bool IsHuntingDungeonLevel() const { return Spec->LevelCategory == LevelActorGroupType::FloorDungeon; }
    bool IsLevelForCombat() const { return !IsInnLevel(); }
    bool IsScenarioDungeonLevel() const { return IsStage() && *TypeOfStage == StageType::Scenario; }
    bool IsBattleDungeonLevel() const { return IsStage() && *TypeOfStage != StageType::Scenario; }
    bool IsStage() const { return Spec->Type == LevelType::ModuleDungeon && TypeOfStage; } // either of them
    bool IsPvpLevel() const { return Spec->Type == LevelType::PvP; }
    bool IsDecoLevel() const { return Spec->Type == LevelType::Decoration; }
    bool IsTrainingRoomLevel() const { return Spec->Type == LevelType::TrainingRoom; }
    bool IsRestrictedRandomAccess() const; // nobody wanders in: the owner's room, or one that is locked

    // The view of the main screen that shows it.
    inn::ScreenType ScreenType() const;
    bool IsMyScreen(inn::ScreenType screen) const;

    // --- Who is in it. Loop over a copy where the loop may add or remove any.
    Actors FriendActors, EnemyActors, NpcActors, CitizenActors, NoblesseActors;
    Actors DoorAwaiter, DeadFriendActors, DeadEnemyActors;

    // In the order of the five lists. The call may add and remove actors.
    void ForEachActor(const std::function<void(HeroActor&)>& functor) const;
    int CurrentPeopleCount() const; // friends, citizens, nobles, and those on their way
    bool HasRoom() const { return CurrentPeopleCount() < Spec->MaxPeopleCount; }
    int LiveFriendCount() const;
    int GetLiveEnemyInBattleCount() const;
    bool IsThereLiveEnemyFor(const HeroActor& actor) const;

    // --- Who is on the way. A reservation ends with the hero's arrival.
    void ReserveToBeAdded(const std::shared_ptr<HeroData>& hero); // only one whose actor is elsewhere
    void ReserveForSpawn(const std::shared_ptr<HeroData>& hero);  // one whose actor is still to be made
    void RemoveHeroFromReservation(const HeroData& hero);

    // --- Coming and going. A friend leaves its last level by itself; one that fights in the arena stays
    // there.
    void AddActor(HeroActor& actor, ActorFoeType foeType, Vec3 spawnPos, Vec3 spawnRot,
                  bool isEventHero = false);
    void AddActor(HeroActor& actor, ActorFoeType foeType, const Object& spawnPos);
    void AddActor(HeroActor& actor, ActorFoeType foeType); // anywhere
    // With a script to begin with, unless its name is empty. Door 0 is the left one.
    void AddEnteringHeroFromPos(HeroData& hero, ActorFoeType foeType, std::string_view enteringTacticsName,
                                Vec3 pos, Vec3 eulerAngle, bool isEventHero = false);
    void AddEnteringHeroFromDoor(HeroData& hero, ActorFoeType foeType, std::string_view enteringTacticsName,
                                 int doorIndex, bool isEventHero = false);
    void RemoveActor(HeroActor& actor); // the caller clears the actor's ContainingLevel
    // These only empty the list, and give what was in it.
    Actors RemoveAllFriends() { return std::exchange(FriendActors, {}); }
    Actors RemoveAllEnemies() { return std::exchange(EnemyActors, {}); }

    // In the hand where the actor fights or trains, or else where it is carried.
    void SetProperPositionOfWeapon(const HeroActor& actor, Object& weapon, Ref<Object> parent,
                                   Ref<Object> swap) const;
    void ClearEventState(const HeroActor& actor) const; // frees its beds and seats
    void StopTacticsOfAllActors() const;
    void StartTacticsOfAllActors() const; // of the living
    void RemoveAllAttachments() const;

    // --- Places
    Vec3 GenRandomSpawnPosition() const; // where no friend stands, if ten draws find such a place
    static Vec3 GenRandomEulerAngles();
    bool IsActorOccupied(Vec3 position) const;
    Vec3
    GenWanderingPosition(const HeroActor& actor) const; // some steps away, if 100 draws find such a place

    // --- Battle
    Event<LevelData&, HeroData&> OnPartyMemberDiedEvent, OnAllPartyMemberDiedEvent;
    Event<LevelData&, HeroData&> OnEnemyDiedEvent, OnAllWaveEnemyDiedEvent;
    Event<> OnBossEnemyDiedEvent;
    Event<LevelData&> OnDungeonClearedEvent;

    void OnFriendKilled(HeroData& hero);
    void OnEnemyKilled(HeroData& hero);
    void OnDungeonCleared();

    // --- What is seen of it
    void OnFirstAppeared(inn::ScreenType firstScreen);
    void OnSwipeInBegin(inn::ScreenType screen);
    void OnSwipeInEnd(inn::ScreenType screen);
    void OnSwipeOutBegin(inn::ScreenType screen);
    void OnSwipeOutEnd(inn::ScreenType screen);

    void SetIsMainCamVisible(bool visible); // it appears at once, and vanishes with the next update
    void TurnOffLevelUIOnly();
    void CloseCurtain();
    void Update(); // each frame: where a flag has changed, what is drawn follows
    void UpdateRenderState();
    void SetRenderState(bool model, bool lvUI, bool indicator);

    // --- Not used by the game yet
    Ref<HeroActor> FindBossActor() const; // living or dead
    Actors FindLiveEnemyFor(const HeroActor& actor) const;
    Actors RemoveAllAliveFriends();

private:
    Actors* ActorsOf(ActorFoeType foeType); // none for those that no level lists
    const Actors* HostileTo(const HeroActor& actor) const;
    void PlaceActor(HeroActor& actor, Vec3 spawnPos, Vec3 spawnRot) const;
    void ShowMarkers(bool isShown) const;
    void TellSceneObject(void (LevelActor::*hook)(inn::ScreenType), inn::ScreenType screen);

    std::vector<std::weak_ptr<HeroData>> reservedHeroToBeAdded;
};

} // namespace inn
