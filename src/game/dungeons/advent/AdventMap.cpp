#include "dungeons/advent/AdventMap.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "dungeons/advent/AdventRewards.h"
#include "dungeons/progress/AchievementBars.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/selection/PartySelection.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Button.h"
#include "foundation/time/TimeManager.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/texts/DurationUIProcedure.h"

namespace inn {

BINDABLE(AdventRemainTimeControl, Component, RemainTimeLabel);
BINDABLE(UiAdventDungeonFlag, Component, Flag, LocationName, StageIndex, OnAdventWorldFlagClicked,
         OnWorldMapFlagClicked);
BINDABLE(UiWinPopUpAdventDungeonMap, UiWindow, AdventWorldMap, AdventWorldNameLabel, DungeonFlags,
         TimeController);
BINDABLE(UiWinPopUpAdventStageSelection, UiWindow, StageList, AchievementControl, RemainTimeControl,
         DungeonTitleLabel, AdventPointValueLabel, OnRewardListButtonClicked, OnMoreInfoButtonClicked);
BINDABLE(UiWinPopUpAdventStageListItem, BaseListItem, EpisodeLabel, EpisodeNameLabel, RewardPointLabel,
         DungeonSprite, OnBattleButtonClicked);

namespace {

const AdventSpecManager& Advents() { return *Specs().AdventSpecManager; }

List<const AdventDungeonStageSpec*> AvailableStages(int dungeonIndex) {
    List<const AdventDungeonStageSpec*> stages = Empty;
    for (const auto* const stage : Specs().AdventDungeonStageSpec->CurrentAdventAllStageSpecs())
        if (stage->DungeonIndex == dungeonIndex && Game().StageClearInfoManager->IsOpened(*stage))
            stages.Add(stage);
    return stages;
}

} // namespace

// --- The countdown

std::string AdventRemainTimeControl::RemainTimeText(TimeSpan left) {
    return DurationUIProcedure::GetCountdownLabel(left);
}

void AdventRemainTimeControl::Init(UTCDateTime finishTime) {
    StopRoutines();
    Owner().SetActive(true);
    Start(Timer(finishTime));
}

Routine AdventRemainTimeControl::Timer(UTCDateTime finishTime) {
    for (; finishTime > TimeManager::Now(); co_await RealSeconds(1))
        RemainTimeLabel->Text = RemainTimeText(finishTime - TimeManager::Now());
    AdventIsNotActive = true;
    Owner().SetActive(false);
}

// --- The map

Ref<UiWinPopUpAdventDungeonMap> UiWinPopUpAdventDungeonMap::Create() {
    if (Advents().AdventDungeonStatus() != AdventStatus::Dungeon) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_AdventDungeonNotOpenedMsg);
        return {};
    }
    const AdventSpec& advent = *Advents().CurrentSpec();
    const auto window = Push<UiWinPopUpAdventDungeonMap>("UI2/Window/AdventDungeon/WinPopUpAdventDungeonMap");
    window->TimeController->Init(Advents().FinishDungeonTime());
    window->AdventWorldNameLabel->Text = Specs().AdventLang->FindByName(advent.AdventMapName);
    window->AdventWorldMap->Name = advent.AdventMapImage;
    for (const Ref<UiAdventDungeonFlag>& flag : window->DungeonFlags)
        flag->Init(advent.UniqueID);
    window->Show();
    return window;
}

void UiAdventDungeonFlag::Init(int adventID) {
    const auto* const first =
        Specs().AdventDungeonStageSpec->FindFirstAdventDungeonStage(adventID, StageIndex);
    Owner().SetActive(first != nullptr);
    if (!first)
        return;
    LocationName->Text = Specs().LocationNameLangSpec->FindByName(first->DungeonUiNameId);
    isOpen = Game().StageClearInfoManager->IsOpened(*first);
    Flag->SetActive(isOpen);
    if (!isOpen)
        Owner().Get<Button>()->PressedScale = 1;
}

void UiAdventDungeonFlag::OnAdventWorldFlagClicked() {
    if (isOpen)
        UiWinPopUpAdventStageSelection::Create(StageIndex);
}

void UiAdventDungeonFlag::OnWorldMapFlagClicked() { UiWinPopUpAdventDungeonMap::Create(); }

// --- A wing's stages

Ref<UiWinPopUpAdventStageSelection> UiWinPopUpAdventStageSelection::Create(int index) {
    const auto* const first =
        Specs().AdventDungeonStageSpec->FindFirstAdventDungeonStage(Advents().AdventGroupID(), index);
    if (!first)
        return {};
    const auto window =
        Push<UiWinPopUpAdventStageSelection>("UI2/Window/AdventDungeon/WinAdventDungeonStageSelection");
    window->DungeonTitleLabel->Text = Specs().LocationNameLangSpec->FindByName(first->DungeonUiNameId);
    window->AdventPointValueLabel->Text = Format("{0:n0}", Player().AccountData.AdventPoint);
    window->RemainTimeControl->Init(Advents().FinishDungeonTime());
    window->AchievementControl->Init();
    window->StageList->SetData(AvailableStages(index), true);
    window->Show();
    return window;
}

void UiWinPopUpAdventStageSelection::OnRewardListButtonClicked() {
    if (RemainTimeControl->AdventIsNotActive)
        UiWinSimpleNotification::CreateA1(ConstString.UI_AdventDungeonNotOpenedMsg);
    else
        UIWinPopUpAdventDungeonRewards::Create();
}

void UiWinPopUpAdventStageSelection::OnMoreInfoButtonClicked() {
    UiWinMoreInfo::Create(ConstString.UI_TitleAdventDungeon, "Battle_Advent");
}

void UiWinPopUpAdventStageListItem::OnSetItemData(int /*index*/, ListEntry data) {
    stageSpec = data.As<const AdventDungeonStageSpec*>();
    EpisodeLabel->Text = Format(ConstString.UI_AdventDungeonListEpisodeFormat, stageSpec->StageIndex);
    EpisodeNameLabel->Text = StageSpecNameProcedure::FindUiName(*stageSpec);
    RewardPointLabel->Text = Format("{0:n0}", stageSpec->RewardPoint);
    DungeonSprite->Name = stageSpec->DungeonEnabledIconName;
}

void UiWinPopUpAdventStageListItem::OnBattleButtonClicked() {
    UiWinPopUpAdventDungeonPartySelection::Create(*stageSpec);
}

} // namespace inn
