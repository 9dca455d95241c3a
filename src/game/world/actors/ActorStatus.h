// What the rest of the game asks of an actor: a word of flags, its time in the level, and which of its
// active skills have cooled down. A part of its actor.
#pragma once

#include "foundation/Names.h"

#include <cstdint>
#include <string>
#include <vector>

namespace inn {

class HeroData;
struct SkillSpec;

class ActorStatus {
public:
    static constexpr std::uint32_t FlagCleared = 0;
    static constexpr std::uint32_t FlagIsPickable = 0x1;
    static constexpr std::uint32_t FlagMustGoDungeon = 0x2;
    static constexpr std::uint32_t FlagIsPvP = 0x4;
    static constexpr std::uint32_t FlagIsSuperArmor = 0x8;
    static constexpr std::uint32_t FlagIsSleeping = 0x10;
    static constexpr std::uint32_t FlagIsFusionReady = 0x40;
    static constexpr std::uint32_t FlagIsPaused = 0x100;
    static constexpr std::uint32_t FlagIsDoingFusion = 0x200;
    static constexpr std::uint32_t FlagIsHidden = 0x400;
    static constexpr std::uint32_t FlagIsEvolutionMoveDone = 0x800;
    static constexpr std::uint32_t FlagIsFusionMoveBegun = 0x1000;
    static constexpr std::uint32_t FlagIsFusionMoveDone = 0x2000;
    static constexpr std::uint32_t FlagIsUsingActiveSkill = 0x4000;
    static constexpr std::uint32_t FlagIsReinforceMoveDone = 0x8000;
    static constexpr std::uint32_t FlagIsInBattle = 0x80000;
    static constexpr std::uint32_t FlagIsKnockBackFlyDisabled = 0x400000;
    static constexpr std::uint32_t FlagIsUsingFakeSkill = 0x800000;
    static constexpr std::uint32_t FlagMaskStatusIndicator = 0xFFFF0000;

    bool IsDirty = true; // from a change of a flag to the end of the actor's next update
    std::uint32_t RawFlag = FlagCleared;
    float LevelElapsedInS = 0;

    // --- Any mask. It counts as set where all its bits are.
    bool HasFlag(std::uint32_t flag) const { return (RawFlag & flag) == flag; }
    void SetFlag(std::uint32_t flag, bool value);

    // --- Flag by flag
    bool IsPickable() const { return HasFlag(FlagIsPickable); }
    void SetIsPickable(bool value) { SetFlag(FlagIsPickable, value); }
    bool MustGoDungeonGate() const { return HasFlag(FlagMustGoDungeon); }
    void SetMustGoDungeon(bool value) { SetFlag(FlagMustGoDungeon, value); }
    bool IsPvP() const { return HasFlag(FlagIsPvP); }
    void SetIsPvP(bool value) { SetFlag(FlagIsPvP, value); }
    bool IsSuperArmor() const { return HasFlag(FlagIsSuperArmor); }
    void SetIsSuperArmor(bool value) { SetFlag(FlagIsSuperArmor, value); }
    bool IsSleeping() const { return HasFlag(FlagIsSleeping); }
    void SetIsSleeping(bool value) { SetFlag(FlagIsSleeping, value); }
    bool IsFusionReady() const { return HasFlag(FlagIsFusionReady); }
    void SetIsFusionReady(bool value) { SetFlag(FlagIsFusionReady, value); }
    bool IsPaused() const { return HasFlag(FlagIsPaused); }
    void SetIsPaused(bool value) { SetFlag(FlagIsPaused, value); }
    bool IsDoingFusion() const { return HasFlag(FlagIsDoingFusion); }
    void SetIsDoingFusion(bool value) { SetFlag(FlagIsDoingFusion, value); }
    bool IsHidden() const { return HasFlag(FlagIsHidden); }
    void SetIsHidden(bool value) { SetFlag(FlagIsHidden, value); }
    bool IsEvolutionMoveDone() const { return HasFlag(FlagIsEvolutionMoveDone); }
    void SetIsEvolutionMoveDone(bool value) { SetFlag(FlagIsEvolutionMoveDone, value); }
    bool IsFusionMoveBegun() const { return HasFlag(FlagIsFusionMoveBegun); }
    void SetIsFusionMoveBegun(bool value) { SetFlag(FlagIsFusionMoveBegun, value); }
    bool IsFusionMoveDone() const { return HasFlag(FlagIsFusionMoveDone); }
    void SetIsFusionMoveDone(bool value) { SetFlag(FlagIsFusionMoveDone, value); }
    bool IsUsingActiveSkill() const { return HasFlag(FlagIsUsingActiveSkill); }
    void SetIsUsingActiveSkill(bool value) { SetFlag(FlagIsUsingActiveSkill, value); }
    void SetIsReinforceMoveDone(bool value) { SetFlag(FlagIsReinforceMoveDone, value); }
    bool IsInBattle() const { return HasFlag(FlagIsInBattle); }
    void SetIsInBattle(bool value) { SetFlag(FlagIsInBattle, value); }
    bool IsKnockBackFlyDisabled() const { return HasFlag(FlagIsKnockBackFlyDisabled); }
    bool IsUsingFakeSkill() const { return HasFlag(FlagIsUsingFakeSkill); }
    void SetIsUsingFakeSkill(bool value) { SetFlag(FlagIsUsingFakeSkill, value); }

    // --- Active skills. Several things forbid them at once, so it is a count: each takes back its own.
    bool IsActiveSkillUsable() const { return FlagIsActiveSkillUsable > 0; }
    void SetIsActiveSkillUsable(bool usable) { FlagIsActiveSkillUsable += usable ? 1 : -1; }
    int FlagIsActiveSkillUsable = 0;

    // Begins its cool-down. Basic attacks have none.
    void ResetSkillCool(const SkillSpec& skill);
    void AccumAllActiveSkillCool(float seconds);
    // An active skill that was never reset is not.
    bool IsSkillCoolDowned(const SkillSpec& skill) const;
    float CoolDownLeft(const SkillSpec& skill) const; // 1 as it begins and before, 0 once it is over

    void Update(float seconds);

    // --- Not used by the game yet
    void SetRawFlag(std::uint32_t value) { RawFlag = value; }
    std::uint32_t SavingRawFlag() const { return RawFlag & ~FlagMustGoDungeon; }
    bool NeedToUpdateIndicator() const { return (RawFlag & FlagMaskStatusIndicator) != 0; }
    bool IsReinforceMoveDone() const { return HasFlag(FlagIsReinforceMoveDone); }
    // For developers.
    std::string ToDebugString(const HeroData& hero) const;
    std::string ToDebugSingleLineString(const HeroData& hero) const;

private:
    struct CoolDown {
        const SkillSpec* Skill;
        float Elapsed = 0;
        bool IsReady = false;
    };
    std::vector<CoolDown> coolDowns; // one for each skill's name
};

} // namespace inn
