// The buffs and the debuff of one character, and the conditions, immunities and limits that they bring. It
// decides which are admitted and lets their time pass. A component of every character.
#pragma once

#include "battle/rules/BuffInstance.h"
#include "engine/core/Component.h"
#include "foundation/Flag.h"
#include "heroes/stats/ActorParameter.h"
#include "world/actors/LimitedAction.h"

#include <memory>
#include <span>
#include <vector>

namespace inn {

struct SkillSpec;

class HeroActorBuffControl : public Component {
public:
    using Buffs = std::vector<std::shared_ptr<BuffInstance>>;

    Ref<HeroActor> OwnerActor;
    Buffs BuffList;   // at most BuffSpec::buffMax, the oldest first
    Buffs DebuffList; // at most BuffSpec::debuffMax
    AccruableFlag<LimitedAction> ActionFlag;
    AccruableFlag<ImmuneType> ImmuneFlag;
    AccruableFlag<UnusualCondition> UnusualConditionFlag;
    int petrifyHitCount = 0;

    // --- Adding. One that is on already is refreshed; in a full list the first removable one makes room.
    void AddBuff(const BuffSpec& buffSpec, Ref<HeroActor> attacker);
    // Of the same row, or of the same group where the row has one.
    std::shared_ptr<BuffInstance> FindActivatedBuffInstance(const BuffSpec& buffSpec) const;
    // The buff of a skill, by its chance.
    void TargetBuff(HeroActor& target, const SkillSpec& skill);
    // The chance is lessened by the actor's resistance to the buff's condition.
    static bool GetChance(float chance, const BuffSpec& buffSpec, const HeroActor& actor);

    // --- Removing, which brings no relay and no last damage. Unless forced, only what is removable goes.
    bool RemoveBuff(std::shared_ptr<BuffInstance> instance, bool forceRemove);
    void Remove(BuffType type, int count); // from the front
    void ClearDebuff();
    void ClearAll();
    void Clear(UnusualCondition conditions); // lifts them, and leaves their debuffs

    // Adding a share and taking it off again leaves a rounding error, which could cost a point of a stat.
    void SettleStats() const;

    void OnCreate() override;
    void OnUpdate() override;

    // --- Not used by the game yet
    void SelfBuff(); // of the current skill

private:
    Buffs& ListOf(BuffType type) { return type == BuffType::Buff ? BuffList : DebuffList; }
    bool MakeRoomForBuff(const BuffSpec& buff);
    bool MakeRoomForDebuff(const BuffSpec& debuff);
    void EndAll(Buffs& list);
    void Tick(Buffs& list, float delta);

    StatTable unbuffed{1}; // the owner's multipliers before the first of them came
};

// Offers the buff of a skill to those whom its user has hit or healed.
struct SkillHandlerBuffControl {
    Ref<HeroActor> actor;
    void AddBuff(const SkillSpec& skill, std::span<const Ref<HeroActor>> targets) const;
};

} // namespace inn
