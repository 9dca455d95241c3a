// One hero: the player's own, and just as well a monster, a guest, another player's hero or a preview. It
// ties the row of its kind to what the server keeps of it, what it is busy with, its stats and its actor.
//
// HeroDataManager makes it. It is held by std::shared_ptr and lives as long as anything shows it; what it
// points to itself (actor, relic, bed, work party) may go first. HeroProcedure has what is done to it.
#pragma once

#include "app/Owned.h"
#include "data/heroes/HeroSpec.h"
#include "engine/core/Bind.h"
#include "engine/core/Math.h"
#include "engine/records/List.h"
#include "foundation/time/UTCDateTime.h"
#include "heroes/HeroActionTypeStatus.h"
#include "heroes/HeroLists.h"
#include "heroes/HeroSkill.h"
#include "heroes/stats/ActorParameter.h"
#include "wire/types/Battle.h"

#include <any>
#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

namespace inn {

class ActiveSkillController;
class Bed;
class DamageTextBase;
class GameMachine;
class HeroActor;
class HeroLaborEventParty;
class ItemInstance;
class PropActor;
struct HeroInfo;
struct PropActorSpec;
enum class InterruptFlagType;

// The party of workers in which a hero is seen at its work.
class HeroDataWorkingParty {
public:
    Ref<HeroLaborEventParty> workingParty;

    bool IsWorking() const { return static_cast<bool>(workingParty); }
    void SetWorkingParty(Ref<HeroLaborEventParty> party) {
        doorIndex = -1;
        workingParty = party;
    }
    void FreeFromLabor() { workingParty = nullptr; }
    void SetDoorIndex(int index) { doorIndex = index; }
    int WorkingDoorIndex() const { return doorIndex < 0 ? 0 : doorIndex % 2; } // a work room has two doors

private:
    int doorIndex = 0;
};

// Tells icons and windows when a night in bed begins and ceases to strengthen the hero.
struct HeroDataBedroomBuffControl {
    Event<> BedroomBuffAddedEvent;
    Event<> BedroomBuffRemovedEvent;

    void OnBedroomBuffAdded() const { BedroomBuffAddedEvent(); }
    void OnBedroomBuffRemoved() const { BedroomBuffRemovedEvent(); }
};

class HeroData : public std::enable_shared_from_this<HeroData> {
public:
    // Of level 0 and without slots for equipment: HeroDataManager fills in the rest.
    explicit HeroData(const inn::HeroSpec& spec, const Record<SkillInfo>& skillInfo = {});

    // --- Who it is
    std::int64_t InstanceID = 0;
    const inn::HeroSpec* HeroSpec; // never null
    inn::HeroType HeroType{};
    ActorFoeType FoeType{};
    bool IsHired = false; // the player's own
    bool IsLocked = false;
    int PinIndex = 0; // from 1; 0 for none
    UTCDateTime HiredTimeStamp;

    void ChangeHeroSpec(const inn::HeroSpec& spec) { HeroSpec = &spec; }
    void SetHeroType(const inn::HeroSpec& spec);

    // --- How far it has come
    int CurrentLevel = 0;
    std::int64_t CurrentExp = 0; // within the level
    int ReinforceLevel = 0;
    inn::HeroSkill HeroSkill;
    List<std::shared_ptr<ItemInstance>> Equipments = Empty; // by slot; null where it is empty
    ActorParameter Parameters{*this};

    bool IsBeyondMaxLevel() const { return CurrentLevel >= HeroSpec->MaxLevel; }
    bool IsMaxLevelReached() const { return CurrentLevel == HeroSpec->MaxLevel; }
    int EquipedItemsCount() const;

    // --- How much it gets done at work
    double ProductionPower(HeroMasteryType work) const;
    double ExplorationProductionPower() const { return ProductionPower(HeroMasteryType::Exploration); }
    double BlacksmithProductionPower() const { return ProductionPower(HeroMasteryType::Blacksmith); }
    double CookProductionPower() const { return ProductionPower(HeroMasteryType::Cook); }
    double AlchemyProductionPower() const { return ProductionPower(HeroMasteryType::Alchemy); }
    double BuildProductionPower() const { return ProductionPower(HeroMasteryType::Build); }

    // --- What keeps it busy
    HeroActionTypeStatus ActionType;
    std::int64_t OwnerPartyID = 0; // of the party, work or room that holds it; 0 while it is free
    UTCDateTime LastDungeonTime;
    HeroDataWorkingParty WorkingDungeonPartyInfo;
    HeroDataBedroomBuffControl BedroomBuffControl;

    // The room, by the instance id of its level, holds the hero meanwhile.
    Ref<Bed> UsingBed;
    void SetUsingBed(Ref<Bed> bed, std::int64_t bedroomID);
    void ClearUsingBed();
    Ref<GameMachine> UsingGameMachine;
    void SetUsingGameMachine(Ref<GameMachine> gameMachine, std::int64_t gameRoomID);
    void ClearUsingGameMachine();

    // A call that it has yet to follow.
    InterruptType InterruptFlag = InterruptType::None;
    std::any InterruptParam;
    Event<> OnSetInterruptFlag; // also when it is freed

    // --- On a level
    Ref<HeroActor> Actor;
    float InnWanderingTimeQuantum = 0; // seconds left of its stroll
    bool IsCreatingByInnHeroCountManager = false;
    void SetCreatingByInnHeroCountManagerFlag(bool flag) { IsCreatingByInnHeroCountManager = flag; }
    std::weak_ptr<HeroData> genuineFunsionTarget; // its partner in the fusion cut-scene
    int fusionIndex = 0;

    // Starting does nothing unless the actor stands in a level; the others throw without an actor.
    void StartTactics(); // those of its kind, for battle or for standing by
    void StartTactics(std::string_view customTactics);
    void SetInterrupt(InterruptFlagType type, std::string_view customTactics);
    void SuspendTactics();
    void ResumeTactics();
    void StopTactics();
    void RestartTactics();

    // --- In battle
    Owned<inn::ActiveSkillController> ActiveSkillController;
    std::int16_t StatAttackCountAtPos = 0; // attacks since it last moved
    UTCDateTime DeadTimeStamp = UTCDateTime::MinValue();
    std::vector<Ref<DamageTextBase>> DamageTexts;
    void DestroyDamageTexts();

    // Null where the actor may not use one now. Among several, one is drawn at random.
    const SkillSpec* FindUsableSkill(SkillType type) const;
    const SkillSpec* FindUsableSkill(std::string_view skillName) const;
    const SkillSpec* FindMainAttackSkill() const { return HeroSkill.ActiveSkills().at(0); }

    // The prop that it leaves where it falls: that of its kind, unless another is named.
    Ref<PropActor> Relic;
    const PropActorSpec* GetRelicPropSpec(std::string_view name = {}) const; // null where none is due
    void GenRelicAt(Vec3 pos, Vec3 angle, std::string_view name = {});
    Ref<PropActor> GenUnattachedRelicAt(Vec3 pos, Vec3 angle, std::string_view name = {}) const;
    void DestroyRelic();

    // --- Not used by the game yet
    const Text& OwnerAccountName(); // the player's
    void SetInterruptFlag(InterruptType flag, std::any param = {});
    void FreeFromInterrupt();
    void SafeRestartTactics(); // at the script's next step

private:
    bool MayUse(SkillType type) const;
    bool IsCooledDown(const SkillSpec& skill) const;

    Text ownerAccountName = "";
};

struct HeroInfoExtensions {
    // As the arena sends it to the server.
    static HeroInfo ToHeroInfo(const HeroData& heroData);
};

// --- Not used by the game yet

// Takes the hero that a routine comes up with.
struct HeroDataContainer {
    std::shared_ptr<HeroData> Data;
    void Set(std::shared_ptr<HeroData> data) { Data = std::move(data); }
};

} // namespace inn
