// A character on the screen: a hero, a monster, a guest, the keeper of a room. It ties its components
// together and holds what exists only while it is seen: its state, its target, its shields, what it carries.
//
// The roster makes it for a record (HeroDataManager::CreateActor) and HeroProcedure takes it away. It keeps
// its record alive; the record holds a Ref. The figures of the hero view have no record and no Init.
//
// This header only names the components: include the one that you ask, too.
#pragma once

#include "engine/core/Bind.h"
#include "wire/types/Battle.h"
#include "world/actors/Actor.h"
#include "world/actors/LimitedAction.h"
#include "world/actors/states/HeroActorStateType.h"

#include <functional>
#include <map>

namespace engine {
class ClipPlayer;
class Figure;
} // namespace engine

namespace inn {

class AggroPointControl;
class BuffIconGroupControl;
class BuffInstance;
class FingerKickNotiControl;
class HeroActorActionControl;
class HeroActorBuffControl;
class HeroActorEffectManager;
class HeroActorMoveControl;
class HeroActorSkillHandler;
class HeroActorSoundControl;
class HeroActorState;
class PropActor;
class TacticsContext;
struct BuffSpec;
struct HeroActorSpec;

struct ShieldInfo {
    float value = 0;                          // the points that are left
    float Max = 0;                            // the buff's own Shield
    std::weak_ptr<BuffInstance> buffInstance; // that gave it
};

class HeroActor : public Actor {
public:
    // --- Its components
    Ref<HeroActorMoveControl> moveControl;
    Ref<HeroActorActionControl> actionControl;
    Ref<HeroActorSoundControl> soundControl;
    Ref<TacticsContext> Tactics;
    Ref<HeroActorBuffControl> buffControl;
    Ref<HeroActorSkillHandler> skillHandler;
    Ref<BuffIconGroupControl> buffIconController; // only of the player's heroes in a fight
    Owned<HeroActorEffectManager> EffectManager;
    Owned<inn::AggroPointControl> AggroPointControl;
    OptionalRef<Object> projectile; // where its shots start

    const inn::HeroActorSpec* HeroActorSpec = nullptr;
    std::shared_ptr<inn::HeroData> HeroData;

    // Once, when actor and record know each other.
    void Init();

    // --- States. A petrified character changes none.
    std::shared_ptr<HeroActorState> actorState; // a state may replace itself: hold it while you call it
    void ChangeState(HeroActorStateType type, HeroActorStateParam param = {});
    void FinalizeState();

    // --- Animation
    float CurrentActorSpeed = 1; // of its clips and its feet
    void SetAnimSpeed(float speed);
    void PlayAnimation(bool play); // false also pauses it

    // --- Levels and places
    int FormationIndex = 0;
    int targetDoorIndex = 0;
    int DoorIndex = 0;  // that a monster in the inn uses
    int SeatIndex = -1; // the last one that it took
    Ref<Object> Line;   // its place in a queue
    std::shared_ptr<LevelData> ReservedLevelToMoveIn;
    bool IsBoostButtonActivated = false;

    void InitializeForLevel();
    void FinalizeForLevel();
    void ClearEventStates(); // gives up its seat and its bed
    void ClearOldStatus();
    // Counts it among that level's people, and no longer among those of the one that it chose before.
    void ReserveLevelToMoveIn(std::shared_ptr<LevelData> level);
    void ReleaseReservedLevel();
    bool ReserveLine();
    void FreeLine();
    void RecallForDungeon() { Status.SetMustGoDungeon(true); }

    // --- Targets
    const SkillSpec* CurrentSkillSpec = nullptr;
    Vec3 LastKnownActionTargetActorPosition{0, 0, 0};
    bool CarpetActive = false; // an effect of its skill lies on the ground

    void SetCurrentSkillSpec(const SkillSpec* skill) { CurrentSkillSpec = skill; }
    Ref<HeroActor> ActionTargetActor() const { return actionTargetActor; }
    void TargetChange(Ref<HeroActor> newTarget);
    int GetTargetedActors() const { return targetedActors; } // how many have it as their target
    void AddTargetedActor() { ++targetedActors; }
    void SubTargetedActor() { targetedActors -= targetedActors > 0; }

    // --- Shields, used up in the order in which they came
    std::vector<ShieldInfo> Shield;
    void AddShield(const std::shared_ptr<BuffInstance>& buffInstance, float value);
    void RemoveShield(const std::shared_ptr<BuffInstance>& buffInstance);
    std::int64_t BreakShield(std::int64_t damage); // the damage that is left
    void Damage(std::int64_t value);               // does not look whether it kills

    // --- Buffs and conditions, which its buff control keeps
    bool Is(LimitedAction action) const;
    void On(LimitedAction action);
    void Off(LimitedAction action);
    bool Is(UnusualCondition condition) const;
    bool Or(UnusualCondition conditions) const;
    void On(UnusualCondition condition);
    void Off(UnusualCondition condition);
    void Clear(UnusualCondition conditions);
    bool Is(ImmuneType immunity) const;
    void On(ImmuneType immunity);
    void Off(ImmuneType immunity);
    void AddBuff(const BuffSpec& buff, Ref<HeroActor> attacker);
    void RemoveBuff(const std::shared_ptr<BuffInstance>& buffInstance, bool forceRemove);
    // What shows a condition; the one before it is destroyed.
    void AddEffect(UnusualCondition condition, Ref<Object> effect);
    void RemoveEffect(UnusualCondition condition);

    // --- The looks of conditions. Taking one off takes all off.
    void WearPetrify();
    void WearBurn();
    void WearPoison();
    void WearFreezing();
    void WearFury();
    void RemoveUnusualCondition();
    void RemovePetrify() { RemoveUnusualCondition(); }
    void RemoveBurn() { RemoveUnusualCondition(); }
    void RemovePoison() { RemoveUnusualCondition(); }
    void RemoveFreezing() { RemoveUnusualCondition(); }
    void RemoveFury() { RemoveUnusualCondition(); }
    void RemoveSkillColor();
    void WearSuperArmor() { Status.SetIsSuperArmor(true); }
    void RemoveSuperArmor() { Status.SetIsSuperArmor(false); }

    // --- Death and revival
    bool AmIAlive = false;
    bool isKilled = false; // it has fallen, and the roster has been told
    Event<> onHeroDeath, onHeroRebirth;
    void CheckAsDead(); // once for each life
    void Rebirth();
    void Set_OnHeroDeath(std::function<void()> action);
    void Set_OnHeroRebirth(std::function<void()> action);
    void Clear_OnHeroDeath() { onHeroDeath.Clear(); }
    void Clear_OnHeroRebirth() { onHeroRebirth.Clear(); }

    // --- Seen or not
    void DisableMesh__TEST() override;
    void EnableMeshes__TEST() override;
    void SetHidden(bool isHidden); // while it is, its level does not show it either
    void TurnOffAdditionalEffects();
    void TurnOnAdditionalEffects();

    // --- What it carries
    Ref<PropActor> HoldingProp, BuffProp;
    Ref<Object> SleepEffect, AuraEffect;
    void DestroyAllAttachments();
    void RemoveAllProps() override;
    void DestroyHoldingProp();
    void DestroyBuffProp();
    void HideAllEffects() override;
    void RevealAllEffects() override;
    void DestroyAllEffects() override;
    void DestroyAuraEffect();
    void CreateDrinkProp();
    void DumpDrinkProp() { DestroyHoldingProp(); }
    void CreateBlacksmithBoxProp() { CreateBoxProp(); }
    void CreateRestaurantBoxProp() { CreateBoxProp(); }
    void CreateAlchemyRoomBoxProp() { CreateBoxProp(); }

    // --- Taps in the inn, and what it drops: once in each level that it enters
    std::function<void()> UserClickEvent;
    bool PropDropped = false, EventPropDropped = false, GoldPropDropped = false, GemPropDropped = false;
    int hitCountAftLastDumpProp = 0;
    void SetDefaultClickEventHandler();
    void SetInnSpawnClickHandler();
    void ResetHitCountAftLastDumpProp() { hitCountAftLastDumpProp = hitCountMaxBetweenDumpProp; }
    bool DumpTrash(int percentage);
    bool DumpGold(int percentage);
    bool DumpGem(int chanceIn10000);
    bool DumpTrash();
    bool DumpGoldProp();
    bool DumpGemProp();

    // --- Taps in a fight, which cancel some skills
    int PickingCount = 0;
    Owned<FingerKickNotiControl> pickingNotiControl; // says "tap here"
    void Pick() { ++PickingCount; }
    void CreatePickingNotiIndicator();
    bool HasPickingNotiControl() const { return static_cast<bool>(pickingNotiControl); }
    void DestroyPickingNoti();

    // --- For developers
    void DebugEraseCollisionCircle();

    void OnCreate() override;
    void OnDestroy() override;

    // --- Not used by the game yet
    static void DeleteAnimationClip(ClipPlayer& animation, std::string_view clipName);
    void RecallForBasement();
    void DungeonReached() { Status.SetMustGoDungeon(false); }
    float GetShield() const;
    float GetShieldMax() const;
    void RebirthWithoutTatics();
    void SetClickEventHandler(std::function<void()> handler) { UserClickEvent = std::move(handler); }
    bool DumpEventItem();
    void ResetPickingCount() { PickingCount = 0; }
    void DebugDrawCollisionCircle();

private:
    static constexpr int hitCountMaxBetweenDumpProp = 10;

    void UpdateChild() override;
    void RemoveIfDeadAndForgotten();
    void RestoreLife();
    void StandUpAgain();
    void SwitchRelic(bool on);
    void CreateBoxProp();
    void OnPickInnHero();
    void OnClickEventInnSpawnedMonster();

    OptionalRef<Figure> Model; // falls as one who dies once it is not alive
    Ref<HeroActor> actionTargetActor;
    int targetedActors = 0;
    std::map<UnusualCondition, Ref<Object>> effects;
    Ref<Object> debugCollisionCylinder;
};

} // namespace inn
