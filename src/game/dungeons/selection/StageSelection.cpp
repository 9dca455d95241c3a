// What all stage windows share, and the campaign's.
#include "dungeons/selection/StageSelection.h"

#include "app/GameInstance.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpec.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/progress/AchievementBars.h"
#include "dungeons/progress/StageLocks.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/selection/PartySelection.h"
#include "dungeons/selection/ScenarioDungeonDifficultyControl.h"
#include "dungeons/sweep/TicketSweep.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "quests/main/MainQuestNotifyIcons.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(StageSelectionWindow, UiWindow, TitleLabel, StageNameLabel, StageEmptyLabel, Enemies, StageList);
BINDABLE(StageListItem, BaseListItem, StageNameLabel, SelectedBackgroundSprite, OnClickedItem);
BINDABLE(UiWinPopUpScenarioStageSelection, StageSelectionWindow, StageDescLabel, difficultyControl,
         ChapterBar, GuerrillaMark, TicketButton, OnTicketButtonClicked, BattleReadyButtonClicked,
         OnMoreInfoButtonClicked);
BINDABLE(UiWinPopUpScenarioStageListItem, StageListItem, DeactivatedBackgroundSprite, ClearedMark,
         GuerrillaMark, MainQuestNotiIcon);

void StageSelectionWindow::ListStages(const std::vector<const StageSpec*>& stages,
                                      std::string_view whenEmpty) {
    List<const StageSpec*> rows = Empty;
    int focus = 0;
    for (const StageSpec* const stage : stages) {
        // The rows added so far give the index: a target that is third in the list gets focus 2.
        if (stage == targetStageSpec)
            focus = rows.Count();
        rows.Add(stage);
    }
    StageList->SetData(rows, true);
    StageList->SetFocusItem(focus);
    StageEmptyLabel->Text = stages.empty() ? whenEmpty : "";
    ListItemClicked(targetStageSpec);
}

void StageSelectionWindow::ListItemClicked(const StageSpec* stage) {
    targetStageSpec = stage;
    StageNameLabel->Text = stage ? StageSpecNameProcedure::FindUiName(*stage) : "";
    for (const Ref<StandardIconHandler>& icon : Enemies->Icons())
        icon->ClearAndShowBaseBackgroundImage();
    Enemies->ShowFirst(stage ? StageSpecManager::GetEnemies(*stage).size() : 0);
    // Comes last because it reads the new target and fills the icons that were just cleared; done
    // earlier, its enemies would be wiped again.
    InitializeInfo();
}

// Shows the target's enemies and returns their average level, cut to a whole number, or 0 when
// there are none. targetStageSpec must be set, as it is read without a test. Levels of 30, 31 and
// 33 add up to 94 and give 31. Enemies beyond the last icon are not drawn but still count.
int StageSelectionWindow::ShowEnemies(bool areReinforced) {
    const std::vector<Ref<StandardIconHandler>>& icons = Enemies->Icons();
    int count = 0, levels = 0;
    for (const HeroSpec* const kind : StageSpecManager::GetEnemies(*targetStageSpec)) {
        // A dummy hero carries the level to the icon: a StageLevel of 30 and a LevelMod of 2 make
        // 32.
        const auto enemy =
            HeroDataManager::CreateDummyHeroData(*kind, targetStageSpec->StageLevel + kind->LevelMod);
        if (areReinforced)
            enemy->ReinforceLevel = targetStageSpec->ReinforcementMod + kind->ReinforcementLevelMod;
        if (count < std::ssize(icons))
            icons[count]->UpdateFrom(enemy);
        ++count;
        levels += enemy->CurrentLevel;
    }
    return count > 0 ? levels / count : 0;
}

void StageListItem::OnSetItemData(int /*index*/, ListEntry data) {
    stageSpec = data.As<const StageSpec*>();
    StageNameLabel->Text = StageSpecNameProcedure::FindUiName(*stageSpec);
    // Redraw reads stageSpec, so it has to follow the assignment.
    Redraw();
}

// The mark is derived from the window's target and not stored in the row, so a row is right only
// if it is redrawn after the target changes.
void StageListItem::Redraw() { SelectedBackgroundSprite->SetActive(stageSpec == Window().Target()); }

// --- The campaign

namespace {

using ScenarioSelection = UiWinPopUpScenarioStageSelection;

// The cast relies on the campaign's window getting its stages from Create and GetStageList, which
// both deal in scenario stages. The stage must not be null.
const ScenarioDungeonStageSpec& OfCampaign(const StageSpec* stage) {
    return static_cast<const ScenarioDungeonStageSpec&>(*stage);
}

bool MayHideGuerrillas(const StageSpec* stage) {
    // Both are needed: the period is on, and this stage has a chance above 0.
    return GuerrillaDungeonDataManager::IsPeriod() && OfCampaign(stage).GuerrillaDungeonProb > 0;
}

} // namespace

Ref<ScenarioSelection> ScenarioSelection::Create(const ScenarioDungeonStageSpec& spec) {
    const auto window =
        Push<ScenarioSelection>("UI2/Window/DungeonSelection/ScenarioDungeon/WinScenarioDungeon");
    window->TitleLabel->Text = Specs().LocationNameLangSpec->FindByName(spec.DungeonUiNameId);
    window->dungeonIndex = spec.DungeonIndex;
    // Set before RefreshStages, so that ListStages finds this stage and focuses its row.
    window->targetStageSpec = &spec;
    window->difficultyControl->Init(spec);
    // Bound after Init, whose own selection would otherwise list the stages once already. The call
    // below does the first listing, even when Init changed nothing.
    window->difficultyControl->OnDifficultyChanged += Bind(window.Get(), &ScenarioSelection::RefreshStages);
    window->RefreshStages();
    window->Show();
    return window;
}

void ScenarioSelection::RefreshStages() {
    const auto stages =
        Specs().ScenarioDungeonStageSpec->GetStageList(dungeonIndex, difficultyControl->SelectedDifficulty());
    // Copied into a list of base pointers, which is what ListStages takes; ChapterBar gets the
    // scenario stages as they are.
    ListStages({stages.begin(), stages.end()}, ConstString.UI_ScenarioDungeonEmptyStages);
    ChapterBar->Init(stages);
}

void ScenarioSelection::InitializeInfo() {
    const int level = ShowEnemies(true);
    // A level of 0 means no enemies, and then the description stays empty.
    StageDescLabel->Text = level > 0 ? Format(ConstString.UI_ScenarioStageRewardDesc, level) : "";
    GuerrillaMark->SetActive(MayHideGuerrillas(targetStageSpec));
    // A sweep is offered only for a stage that is already cleared.
    TicketButton->SetEnabled(Game().StageClearInfoManager->IsCleared(*targetStageSpec));
}

void ScenarioSelection::OnTicketButtonClicked() { TicketSweep::Offer(OfCampaign(targetStageSpec)); }

void ScenarioSelection::BattleReadyButtonClicked() {
    UiWinPopupScenarioDungeonPartySelection::Create(OfCampaign(targetStageSpec));
}

void ScenarioSelection::OnMoreInfoButtonClicked() {
    UiWinMoreInfo::Create(ConstString.UI_TitleScenarioDungeon, "Battle_Scenario");
}

void UiWinPopUpScenarioStageListItem::Redraw() {
    StageListItem::Redraw();
    // A row without a stage gets nothing but its selection mark, since the lines below all read
    // the stage.
    if (!stageSpec)
        return;
    const StageClearInfoManager& progress = *Game().StageClearInfoManager;
    DeactivatedBackgroundSprite->SetActive(!progress.IsOpened(*stageSpec));
    ClearedMark->SetActive(progress.IsCleared(*stageSpec));
    GuerrillaMark->SetActive(MayHideGuerrillas(stageSpec));
    const bool isQuestGoal = MainQuestNotifyIconChecker::NeedMainQuestNotification(
        PubRareRequestPlayType::DungeonClear, PubRareRequestMissionType::Dungeon, stageSpec->UniqueName);
    isQuestGoal ? MainQuestNotiIcon->Show() : MainQuestNotiIcon->Hide();
}

// A closed stage is not selected, so the window's target stays. The player is told why, unless
// StageLocks gives no reason; then the click does nothing.
void UiWinPopUpScenarioStageListItem::OnClickedItem() {
    if (Game().StageClearInfoManager->IsOpened(*stageSpec))
        return StageListItem::OnClickedItem();
    if (const std::string why = StageLocks::WhyStageIsLocked(*stageSpec); !why.empty())
        UiWinSimpleNotification::CreateA1(why);
}

} // namespace inn
