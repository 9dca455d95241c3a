/*
 * Helpers for the opening battle: they build its heroes at level 1, recognise its boss and that
 * boss's special skill by name, and switch the levels' name boards on or off.
 */
#include "quests/tutorial/IntroBattle.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/HeroGrowth.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/skills/SkillSpecManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/levels/ui/LevelBaseUI.h"

namespace inn {

void IntroBattle::SetVisibleInnNameUI(bool isVisible) {
    Player().LevelManager->ForEachLevelData([isVisible](const LevelData& level) {
        if (level.LevelUi)
            level.LevelUi->Owner().SetActive(isVisible);
    });
}

// Overwrites whatever the given skills held, then drops the active ones that have no spec at level
// 1, so that those left can be looked up.
void IntroBattle::InitHeroSkill(SkillInfo& skill, const HeroSpec& spec) {
    skill = CommonCalculator::GetSkillsOfHero(spec, 1);
    std::erase_if(skill.ActiveSkillNames.Edit(),
                  [](const Text& name) { return !Specs().SkillSpec->FindByNameAndLevel(name, 1); });
}

std::shared_ptr<HeroData> IntroBattle::CreateIntroHero(std::string_view uniqueName, std::int64_t instanceID) {
    SkillInfo skill;
    InitHeroSkill(skill, Specs().HeroSpec->FindByName(uniqueName));
    return Player().HeroManager->CreateHeroDataWithoutActor(uniqueName, instanceID, /*level=*/1, /*exp=*/0,
                                                            /*reinforceLevel=*/0, skill, /*isHired=*/false,
                                                            /*isLocked=*/false, /*forTutorial=*/true);
}

// The actor must have its HeroData and HeroSpec, as neither is checked here.
bool IntroBattle::IsIntroBossActor(const HeroActor& actor) {
    return actor.HeroData->HeroSpec->UniqueName == "Tutorial_Boss_01";
}

bool IntroBattle::IsIntroBattleBossSpecialSkill(const HeroActor& actor, const SkillSpec& skillSpec) {
    // The actor is tested first, so the same skill name on another hero does not count.
    return IsIntroBossActor(actor) && skillSpec.UiNameId == "Tutorial_Boss_01_Skill_01";
}

} // namespace inn
