// The one skill of a hero that the player fires, from the decision to the moment at which its tactics take
// over again. Whoever fires it has checked that it may and has paid its mana, which a cancel does not refund.
//
// Each HeroData owns one.
#pragma once

#include "engine/core/Routine.h"
#include "foundation/Names.h"

namespace inn {

class HeroData;
struct SkillSpec;

class ActiveSkillController {
public:
    explicit ActiveSkillController(HeroData& hero);

    bool IsSkillUsing = false;

    const SkillSpec* GetSkillSpec() const { return targetSkillSpec; } // null where the hero has none
    int GetRequiredManaCount() const;
    void LevelUpSkill();
    void Clear() { IsSkillUsing = false; }

    // It runs on the hero's actor, and ends with that.
    void UseSkill();
    void Cancel();                       // at once, for a hero that leaves the fight
    void RemoveUsingActiveSkillStatus(); // and its target

private:
    Routine Use();
    void ReadyForActiveSkill();
    void SetSkillTarget();
    bool RefreshSelfBuff();
    Routine WaitForSkillFinish();
    void Finish(); // also where it could not begin

    HeroData& targetHero;
    const SkillSpec* targetSkillSpec = nullptr;
    RoutineHandle use;
};

// Game().ActiveSkillManager
class ActiveSkillManager {
public:
    // At the start of a battle, all its active skills begin to cool down.
    static void InitializeActiveSkillCooltime(const HeroData& hero);
};

} // namespace inn
