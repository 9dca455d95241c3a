// The row of skill buttons along the foot of a battle's screen, with the switch for an automatic battle. The
// party stands in it from the left, in the order of its formation.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <array>
#include <memory>
#include <vector>

namespace inn {

class AutoSkillMark;
class HeroActor;
class HeroData;
class ModuleDungeonHeroSkillButton;
class StageData;

class ModuleDungeonHeroSkillControlUI : public Component {
public:
    std::array<Ref<ModuleDungeonHeroSkillButton>, 5> SkillButtons; // by its SkillButtonGenerator
    Ref<inn::AutoSkillMark> AutoSkillMark;

    // --- Its heroes
    void Init(StageData& runStage);
    void SetSkills(std::vector<Ref<HeroActor>>& heroList); // sorts the list
    void RefreshSkillButtons();                            // after one of the party was replaced
    void ResetSkillButtons();                              // the run is over: they keep nothing of it

    void SetActive(bool isActive) { Owner().SetActive(isActive); }
    void UpdateContents(float seconds);
    void CheckUsableSkills();
    void EnableSkillButtons();
    void DisableSkillButtons();

    // --- Automatic battle
    bool AutoBattleFlag() const { return isAutoBattle; }
    void EnableAutoBattle();
    void DisableAutoBattle();
    void ForceAutoBattle(); // the player cannot switch it
    void HideAutoBattleMark();

    // --- From the fight
    void OnHeroSkillStartUsing(const HeroData& hero);
    void OnHeroSkillFire(const HeroData& hero);
    void OnHeroSkillFinishUsing(const HeroData& hero);
    void AddManaPoint(const HeroActor& hero, float count);

    // --- Not used by the game yet
    void ClearSkillButtonOfHero(const HeroData& hero);

private:
    void Seat(std::size_t place, HeroActor& hero);

    std::weak_ptr<StageData> stage;
    bool isAutoBattle = false;
};

} // namespace inn
