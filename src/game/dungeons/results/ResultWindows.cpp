/*
 * Builds the result windows of the four modes and carries out their buttons. Each Create hands the
 * stage and the gains of the run to InitBase, and calls Show last, since that starts the counting.
 * The buttons of the campaign, daily and guerrilla windows do nothing until the counting is
 * complete, while those of the advent act at once. The ways out first return to the world map,
 * then open the selection windows they lead to.
 */
#include "dungeons/results/ResultWindows.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "dungeons/advent/AdventMap.h"
#include "dungeons/entry/DungeonEntry.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/results/GuerrillaResultControl.h"
#include "dungeons/run/StageData.h"
#include "dungeons/selection/PartySelection.h"
#include "dungeons/selection/StageSelection.h"
#include "engine/core/Bindable.h"
#include "engine/program/Progress.h"
#include "items/payment/CheckCost.h"
#include "ui/animation/UiPointEarningAnimator.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/views/MainViewTargetGroupController.h"
#include "world/views/ScenarioDungeonView.h"

namespace inn {

BINDABLE(UiWinPopUpScenarioDungeonResult, UiWinPopUpResultBase, ExitButton, RetryStminaCost,
         GuerrillaResultControl, OnClickedReturn, OnClickedWorldMap, OnClickedRetry, OnClickedNext);
BINDABLE(UiWinPopUpDailyDungeonResult, UiWinPopUpResultBase, OnClickedReturn, OnClickedWorldMap);
BINDABLE(UiWinPopUpGuerrillaDungeonResult, UiWinPopUpResultBase, OnClickedReturn);
BINDABLE(UiWinPopUpAdventDungeonResult, UiWinPopUpResultBase, AdventPoint, OnClickedReturn, OnClickedRetry,
         OnClickedNext);

using ScenarioResult = UiWinPopUpScenarioDungeonResult;
using DailyResult = UiWinPopUpDailyDungeonResult;
using GuerrillaResult = UiWinPopUpGuerrillaDungeonResult;
using AdventResult = UiWinPopUpAdventDungeonResult;

// --- The campaign

Ref<ScenarioResult> ScenarioResult::Create(const ScenarioDungeonReturnPermitInfo& info,
                                           std::shared_ptr<StageData> targetStage,
                                           bool /*isFakeResultForTutorial*/) {
    const auto window =
        Push<ScenarioResult>("UI2/Window/DungeonSelection/ScenarioDungeon/ScenarioDungeonClearResult");
    GlobalEffectSoundManager::PlayResultPopUpSound();
    MainViewTargetGroupController::Instance->ScenarioDungeonView->WorldMap->Refresh();
    // This record already pairs the members with their amounts, so both lists pass through
    // unchanged. The daily and advent records name only a party and one amount, from which
    // SharedGains works out the lists.
    window->InitBase(std::move(targetStage),
                     {info.TotalGold, info.TotalAccountExp, info.PartyMembers, info.HeroExpList},
                     info.RewardItems);
    // Has to be set before Show, because OnAllGained reads it when the counting ends or the window
    // closes.
    window->guerrillaDungeonFound = info.GuerrillaDungeonFound;
    window->GuerrillaResultControl->Init(info.GuerrillaDungeonFound, 1, false);
    window->Show();
    return window;
}

// The cast is not checked: it holds because Create is given the stage of a campaign run. InitBase
// must have set targetStage before.
const ScenarioDungeonStageSpec& ScenarioResult::Cleared() const {
    return static_cast<const ScenarioDungeonStageSpec&>(*targetStage->StageSpec);
}

// The base's part binds the Escape key, so it must not be left out. Show calls this directly,
// after InitBase, which is why Cleared can be used here.
void ScenarioResult::OnOpenEvent(bool isByRefresh) {
    UiWinPopUpResultBase::OnOpenEvent(isByRefresh);
    RetryStminaCost->SetAmount(Cleared().RequireActingpower);
}

// Complete calls this once, whether the counting ran to its end or the window was closed before,
// so the found dungeon is added a single time.
void ScenarioResult::OnAllGained() {
    Game().GuerrillaDungeonDataManager->AddDungeon(guerrillaDungeonFound, 1);
    ReachState("reward");
}

// Asked on each update, but OnClickedRetry returns early until the counting is complete. An
// automatic retry therefore still lets the gains be shown and booked before it goes on.
void ScenarioResult::OnUpdate() {
    if (CurrentState() == WindowState::Open &&
        SceneObjects().AutoRetryScenarioDungeonManager->IsPlayingAutoRetryInScenarioDungeon())
        OnClickedRetry();
}

void ScenarioResult::OnClickedWorldMap() {
    if (!IsRoutineCompleted())
        return;
    ReturnToWorldMap();
    CheckNewMainQuest();
}

void ScenarioResult::OnClickedReturn() {
    if (!IsRoutineCompleted())
        return;
    ReturnToWorldMap();
    UiWinPopUpScenarioStageSelection::Create(Cleared());
    CheckNewMainQuest();
}

void ScenarioResult::OnClickedRetry() {
    if (!IsRoutineCompleted())
        return;
    // Comes first here, and not last as in the other exits, so that the quests are checked even if
    // the retry is refused below. After a refusal nothing here leaves the window.
    CheckNewMainQuest();
    if (!DungeonEntry::CanRetryDungeon(Cleared()))
        return;
    ReturnToWorldMap();
    DungeonEntry::RetryDungeon(Cleared());
}

void ScenarioResult::OnClickedNext() {
    if (!IsRoutineCompleted())
        return;
    const auto stages = Specs().ScenarioDungeonStageSpec->AllSpecs();
    // The next stage is the one whose index is higher by one, wherever it stands in the list:
    // after index 12 it looks for 13. If there is none, or it is still locked, only a notice
    // appears and the window stays.
    const auto next = std::ranges::find(stages, Cleared().StageIndex + 1, &StageSpec::StageIndex);
    if (next != stages.end() && Player().ScenarioDungeonStageDataManager->IsUnlocked((*next)->UniqueName))
        OpenSelectedStageHeroSelectionWin(static_cast<const ScenarioDungeonStageSpec&>(**next));
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_NotOpenedAreaMsg);
    CheckNewMainQuest();
}

// Both windows are opened, the list of stages before the choice of the party, so the list is there
// behind it.
void ScenarioResult::OpenSelectedStageHeroSelectionWin(const ScenarioDungeonStageSpec& stage) {
    ReturnToWorldMap();
    UiWinPopUpScenarioStageSelection::Create(stage);
    UiWinPopupScenarioDungeonPartySelection::Create(stage);
}

// --- The daily dungeon

Ref<DailyResult> DailyResult::Create(const WeeklyDungeonReturnPermitInfo& info,
                                     std::shared_ptr<StageData> targetStage) {
    const auto window = Push<DailyResult>("UI2/Window/DungeonSelection/DailyDungeon/DailyDungeonClearResult");
    GlobalEffectSoundManager::PlayResultPopUpSound();
    // The amounts are worked out from the heroes hired at this moment, before the counting changes
    // them.
    window->InitBase(std::move(targetStage),
                     SharedGains(info.TotalGold, info.TotalAccountExp, info.PartyID, info.TotalHeroExp),
                     info.RewardItems);
    window->Show();
    return window;
}

void DailyResult::OnClickedWorldMap() {
    if (!IsRoutineCompleted())
        return;
    ReturnToWorldMap();
    CheckNewMainQuest();
}

void DailyResult::OnClickedReturn() {
    if (!IsRoutineCompleted())
        return;
    ReturnToWorldMap();
    UiWinPopUpDailyStageSelection::Create();
    CheckNewMainQuest();
}

// --- The guerrilla dungeon

Ref<GuerrillaResult> GuerrillaResult::Create(const GuerrillaDungeonReturnPermitInfo& info,
                                             std::shared_ptr<StageData> targetStage) {
    const auto window =
        Push<GuerrillaResult>("UI2/Window/DungeonSelection/GuerrillaDungeon/GuerrillaDungeonClearResult");
    GlobalEffectSoundManager::PlayResultPopUpSound();
    // No amounts for the heroes are given, so each row finds none for its hero and gains 0.
    window->InitBase(std::move(targetStage), {.Gold = info.TotalGold, .Heroes = info.PartyMembers}, {});
    window->Show();
    return window;
}

void GuerrillaResult::OnClickedReturn() {
    if (!IsRoutineCompleted())
        return;
    ReturnToWorldMap();
    // With no guerrilla stage open any more there is nothing to choose from, and the player stays
    // on the map.
    if (Game().GuerrillaDungeonDataManager->OpenedStageCount() > 0)
        UiWinPopUpGuerrillaStageSelection::Create();
    CheckNewMainQuest();
}

// --- The advent

Ref<AdventResult> AdventResult::Create(const AdventDungeonReturnPermitInfo& info,
                                       std::shared_ptr<StageData> targetStage) {
    const auto window = Push<AdventResult>("UI2/Window/AdventDungeon/AdventDungeonClearResult");
    window->InitBase(std::move(targetStage),
                     SharedGains(info.TotalGold, info.TotalAccountExp, info.PartyID, info.TotalHeroExp), {});
    // Set before Show, as ShowResult passes it to the animation.
    window->adventPoints = info.TotalAdventPoint;
    window->Show();
    return window;
}

const AdventDungeonStageSpec& AdventResult::Cleared() const {
    return static_cast<const AdventDungeonStageSpec&>(*targetStage->StageSpec);
}

// Not a coroutine itself: it starts the points and hands back the base's routine. The points thus
// run beside the gold and the experience, and nothing waits for them.
Routine AdventResult::ShowResult() {
    AdventPoint->StartAnimation(adventPoints);
    return UiWinPopUpResultBase::ShowResult();
}

void AdventResult::OpenAdventDungeonStageSelection(const AdventDungeonStageSpec& stage) {
    ReturnToWorldMap();
    // The list of stages opens only if the advent map could be created. The quests are checked
    // either way.
    if (UiWinPopUpAdventDungeonMap::Create())
        UiWinPopUpAdventStageSelection::Create(stage.DungeonIndex);
    CheckNewMainQuest();
}

void AdventResult::OpenSelectedStageHeroSelectionWin(const AdventDungeonStageSpec& stage) {
    OpenAdventDungeonStageSelection(stage);
    // The advent may have moved on while the result was open. Outside its dungeon phase the player
    // gets no further than the list of stages.
    if (Specs().AdventSpecManager->AdventDungeonStatus() == AdventStatus::Dungeon)
        UiWinPopUpAdventDungeonPartySelection::Create(stage);
}

// There is no wait for the counting here. What has not been gained by then is booked by the base's
// OnClosingEvent.
void AdventResult::OnClickedReturn() { OpenAdventDungeonStageSelection(Cleared()); }
void AdventResult::OnClickedRetry() { OpenSelectedStageHeroSelectionWin(Cleared()); }

void AdventResult::OnClickedNext() {
    // Null after the last stage; then a notice appears and the window stays open.
    if (const AdventDungeonStageSpec* const next = Specs().AdventDungeonStageSpec->NextStage(Cleared()))
        OpenSelectedStageHeroSelectionWin(*next);
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_AdventDungeon_LastStageTitle,
                                          ConstString.UI_AdventDungeon_LastStageMsg);
}

} // namespace inn
