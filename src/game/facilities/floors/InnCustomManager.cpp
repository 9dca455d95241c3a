#include "facilities/floors/InnCustomManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/formulas/Missions.h"
#include "facilities/floors/InnCustomizingPresentationManager.h"
#include "quests/missions/MissionManager.h"
#include "quests/tutorial/TutorialManager.h"
#include "ui/procedures/UiProcedure.h"
#include "world/levels/LevelDataManager.h"
#include "world/views/InnView.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

void InnCustomManager::AfterAddOrEnhanceLevel(const LevelData& levelData) {
    if (const auto counter = CommonCalculator::MissionTypeOfFloor(levelData.Spec->Type))
        Player().MissionManager->SetMissionValue(*counter, levelData.Level);
    OnAddOrEnhanceLevelDone();
}

int InnCustomManager::GetLevelCount(LevelType type) {
    return static_cast<int>(Player().LevelManager->FindLevels(type).size());
}

Routine InnCustomManager::BuildNewLevel(std::shared_ptr<LevelData> newLevel,
                                        bool showPresentationButCanIgnore, std::function<void()> callback) {
    SetBuilding(true);
    LevelDataManager& levels = *Player().LevelManager;
    co_await levels.AddLevelDataAt(newLevel, newLevel->Floor, false);

    GlobalEffectSoundManager::PlayLevelConstruction();
    const auto addUI = [newLevel] { UiProcedure::AttachLevelBaseUI(newLevel); };
    const auto afterPresentation = [this, newLevel, callback] {
        AfterAddOrEnhanceLevel(*newLevel);
        SetBuilding(false);
        if (callback)
            callback();
    };
    co_await SceneObjects().InnCustomizingPresentationManager->AddNewInnLevel(
        showPresentationButCanIgnore, levels.FindLevel(LevelType::InnOwnerRoom), newLevel, addUI,
        afterPresentation);
}

// The tutorials lend their shield, unless one of them needs it.
void InnCustomManager::SetBuilding(bool isBuilding) {
    isBuildingNewLevel = isBuilding;
    if (TutorialManager& tutorials = *SceneObjects().TutorialManager; !tutorials.IsPlayingTutorial()) {
        tutorials.Owner().SetActive(isBuilding);
        tutorials.SetEnabledClickShield(isBuilding);
    }
    InnView& view = *MainViewTargetGroupController::Instance->InnView;
    isBuilding ? view.BlockTurnOffAndBlurRequest() : view.ReleaseTurnOffAndBlurBlock();
}

} // namespace inn
