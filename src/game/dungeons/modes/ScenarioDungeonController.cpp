#include "dungeons/modes/ScenarioDungeonController.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "app/files/SettingHolder.h"
#include "app/platform/AnalyticsEvent.h"
#include "data/SpecManagers.h"
#include "data/presentation/StorySpecManagers.h"
#include "dungeons/entry/DungeonEntry.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/results/ResultWindows.h"
#include "dungeons/run/InsistOnEnd.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/parties/PartyDataManager.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "quests/main/MainQuestDialogProcedure.h"
#include "quests/missions/MissionManager.h"
#include "quests/story/UiWinStoryPlayer.h"

namespace inn {

BINDABLE(ScenarioDungeonController, ModuleDungeonControllerBase);

static const ScenarioDungeonStageSpec& RowOf(const StageData& stage) {
    return static_cast<const ScenarioDungeonStageSpec&>(*stage.StageSpec);
}

void ScenarioDungeonController::OnStageInit() {
    deadPartyMembers = Empty;
    clearStoryScripts.clear();
    ModuleDungeonControllerBase::OnStageInit();
}

void ScenarioDungeonController::Return(std::function<void(const ScenarioDungeonReturnPermitInfo&)> answered) {
    Game().Network().ScenarioDungeon.Return(
        {.PartyID = RunParty().InstanceID, .DeadPartyMembers = deadPartyMembers},
        Bind(this, std::move(answered)), InsistOnEnd());
}

// --- Victory

void ScenarioDungeonController::SendClearedInfo() {
    if (UseFakeClearForTutorial)
        return FakeOnStageClearedForTutorial();
    CloseWindowsIfWatched();
    Return([this](const ScenarioDungeonReturnPermitInfo& info) {
        SetCleared();
        clearInfo = info;
        AccountProcedure::IncreaseGold(info.TotalGold, true);
        ReceiveItems(info.RewardItems);
        ShowVictory();
    });
}

void ScenarioDungeonController::FakeOnStageClearedForTutorial() {
    const ScenarioDungeonStageSpec& row = RowOf(*stage);
    SetCleared();
    clearInfo = {.PartyMembers = RunParty().HeroInstanceIdList.Copy(),
                 .HeroExpList = Empty,
                 .TotalAccountExp = row.PlayerExpReward,
                 .TotalGold = row.RewardGold,
                 .RewardItems = Empty};
    clearInfo.HeroExpList.Edit().assign(clearInfo.PartyMembers.Count(), row.HeroExpReward);
    IsStageClearedForTutorial = true;
    ShowVictory();
}

void ScenarioDungeonController::SetCleared() {
    const StageSpec& row = *stage->StageSpec;
    StageClearInfoManager& progress = *Game().StageClearInfoManager;
    if (!progress.IsCleared(row)) {
        clearStoryScripts =
            Specs().StoryScriptManager->GetScriptList(row.UniqueName, StoryEntryPoint::Ending);
        Player().MissionManager->SetMissionValue(QuestMissionTypes::ClearedScenarioDungeonStageIndex,
                                                 row.StageIndex);
    }
    AnalyticsEvent::ScenarioDungeonCleared(row);
    progress.SetAsCleared(type, row.UniqueName);
}

void ScenarioDungeonController::OpenRewardPopUp() {
    InStoryMode = true;
    UiWinStoryPlayer::Create(std::exchange(clearStoryScripts, {}),
                             Bind(this, [this, name = stage->StageSpec->UniqueName] {
                                 InStoryMode = false;
                                 MainQuestDialogProcedure::ShowDialogInScenarioDungeon(
                                     MainQuestDescType::QuestStageComplete, name,
                                     Bind(this, &ScenarioDungeonController::OpenResult));
                             }));
}

void ScenarioDungeonController::OpenResult() {
    UiWinPopUpScenarioDungeonResult::Create(clearInfo, stage, UseFakeClearForTutorial);
}

// --- Defeat

void ScenarioDungeonController::OnPartyMemberDied(inn::LevelData& lvData, HeroData& hero) {
    if (IsStageCleared || UseFakeClearForTutorial)
        return;
    deadPartyMembers.Add(hero.InstanceID);
    ModuleDungeonControllerBase::OnPartyMemberDied(lvData, hero);
}

void ScenarioDungeonController::OnAllPartyMemberDied(inn::LevelData& lvData, HeroData& hero) {
    if (IsStageCleared || AllPartyDied) // won or given up: that has its own return
        return;
    AutoRetryScenarioDungeonManager& autoRetry = *SceneObjects().AutoRetryScenarioDungeonManager;
    if (!autoRetry.IsPlayingAutoRetryInScenarioDungeon() ||
        SceneObjects().SettingHolder->GetSettingValue(SettingTypes::AutoRetryAfterDied) != 1) {
        ModuleDungeonControllerBase::OnAllPartyMemberDied(lvData, hero);
        autoRetry.HideAndDeactivate();
        return;
    }
    AllPartyDied = true;
    Return([this, &row = RowOf(*stage)](const ScenarioDungeonReturnPermitInfo& info) {
        ReturnFromLoss(info.PartyID, info.StaminaReturnByFailure);
        if (DungeonEntry::CanRetryDungeon(row))
            DungeonEntry::RetryDungeon(row);
    });
}

void ScenarioDungeonController::SendReturnToInnInfo() {
    Return([this](const ScenarioDungeonReturnPermitInfo& info) {
        ReturnFromLoss(info.PartyID, info.StaminaReturnByFailure);
    });
}

} // namespace inn
