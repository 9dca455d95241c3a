#include "battle/rules/StagedBattle.h"

#include "app/GlobalObjectHolder.h"
#include "data/constants/TutorialNames.h"
#include "foundation/Rounding.h"
#include "heroes/HeroData.h"
#include "quests/tutorial/TutorialManager.h"

#include <algorithm>

namespace inn {

static TutorialManager& Manager() { return *SceneObjects().TutorialManager; }

// In the opening battle the boss's great blow leaves all at a fifth, and neither party nor boss can die. Nor
// can the party of the first real run, whose tutorial waits for a victory.
int StagedBattle::LimitDamage(int damage, const HeroData& defender) {
    const TutorialManager& tutorial = Manager();
    const std::int64_t life = defender.Parameters.CurHP;
    if (tutorial.IsIntroBossSkillLogicalHit) {
        const auto fifth =
            Truncated<std::int64_t>(0.2f * static_cast<float>(defender.Parameters.MaxHP(false)));
        damage = static_cast<int>(std::max<std::int64_t>(life - fifth, 0));
    }
    const bool isSpared =
        defender.FoeType == ActorFoeType::Friend
            ? tutorial.IsPlayingIntroBattleTutorial ||
                  tutorial.CurrentTutorialName() == TutorialNames::ScenarioDungeonTutorial
            : tutorial.IsPlayingIntroBattleTutorial && TutorialManager::IsIntroBossActor(*defender.Actor);
    return isSpared && damage >= life ? 0 : damage;
}

void StagedBattle::BeginHits(const HeroActor& attacker, const SkillSpec& skill) {
    TutorialManager& tutorial = Manager();
    if (!tutorial.IsPlayingTutorial() || tutorial.IsIntroBattleBossSpecialSkillProcessed ||
        !TutorialManager::IsIntroBattleBossSpecialSkill(attacker, skill))
        return;
    tutorial.CheckIntroBossSkillActivated = false;
    tutorial.IsIntroBattleBossSpecialSkillProcessed = true;
    tutorial.IsIntroBossSkillLogicalHit = true;
}

void StagedBattle::EndHits() {
    if (Manager().IsPlayingIntroBattleTutorial)
        Manager().IsIntroBossSkillLogicalHit = false;
}

void StagedBattle::OnManaFull() { Manager().CheckFullMana = false; }

} // namespace inn
