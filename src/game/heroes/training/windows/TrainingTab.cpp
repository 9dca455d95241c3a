#include "heroes/training/windows/TrainingTab.h"

#include "app/account/PlayerData.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "heroes/training/TrainingDataManager.h"
#include "heroes/training/windows/GrowthResultWindows.h"
#include "heroes/training/windows/UiWinTrainingRoom.h"
#include "items/payment/CheckCost.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/texts/DurationUIProcedure.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

BINDABLE(UiWinTrainingRoomTrainingTab, Component, TrainingList);
BINDABLE(UiHeroTrainingListItem, WorkRow, TrainingDesc);
BINDABLE(UiWinPopUpSelectTrainee, HeroChoiceWindow, TitleLabel, TrainingDesc, DurationLabel);

namespace {

TrainingDataManager& Trainings() { return *Player().TrainingDataManager; }

std::string ScareCrowName(int index) {
    return Format("{0} {1}", ConstString.UI_Trainingroom_ScareCrow, index + 1);
}

std::string RunningTimeText() {
    return DurationUIProcedure::GetDurationLabel(
        TimeSpan::FromSeconds(CurrentTrainingRoomSpec().RunningTimeSec));
}

WorkTime TimeOf(const HeroTrainingInfo& training) { return {training.StartTime, training.FinishTime}; }

void ProcessResult(const TrainingRoomCompleteTrainingResultInfo& result, int scareCrowIndex) {
    const auto hero = Player().HeroManager->FindById(result.HeroId);
    const int oldLevel = hero->CurrentLevel;
    HeroProcedure::HandleExpGained(*hero, result.ExpGained);
    WinPopUpHeroTrainingResult::Create(hero, oldLevel, result.ExpGained, scareCrowIndex);
}

} // namespace

void StartTrainingAndClose(const HeroData& hero, int scareCrowIndex) {
    Trainings().StartNewTraining(hero.InstanceID, scareCrowIndex, [] {
        MainUiConnector::Instance->WindowStack->CloseTopWindow();
        UiWinTrainingRoom::InitializeTab(UiWinTrainingRoom::TabList::Training);
    });
}

// --- The tab

void UiWinTrainingRoomTrainingTab::Initialize() {
    List<int> scareCrows = Empty;
    for (int index = 0; index < CurrentTrainingRoomSpec().MaxTraineeCount; ++index)
        scareCrows.Add(index);
    TrainingList->SetData(scareCrows, true);
}

void UiWinTrainingRoomTrainingTab::Refresh() {
    for (const Ref<UiHeroTrainingListItem>& row :
         TrainingList->Owner().GetAllInChildren<UiHeroTrainingListItem>())
        row->Init();
}

// --- A row

void UiHeroTrainingListItem::OnSetItemData(int, ListEntry data) {
    scareCrowIndex = data.As<int>();
    Init();
}

void UiHeroTrainingListItem::Init() {
    TargetItemName->Text = ScareCrowName(scareCrowIndex);
    trainingInfo = Trainings().GetTrainingInfo(scareCrowIndex);
    if (!trainingInfo) {
        TargetItemHolder->Icon().ClearAndShowBaseBackgroundImage(HandlerType::Hero);
        TargetItemHolder->Icon().SetBaseIcon("ui_img_itemslot_hero");
        TrainingDesc->Text = Format(ConstString.UI_GuestPlace_Free, RunningTimeText());
        return ShowIdle();
    }
    TargetItemHolder->Icon().UpdateFrom(Player().HeroManager->FindById(trainingInfo->TraineeId));
    ShowWork(TimeOf(*trainingInfo), {}, ConstString.UI_CompletedTraining);
    Workers->Owner().SetActive(false);
    OnUpdate();
}

void UiHeroTrainingListItem::OnUpdate() {
    WorkRow::OnUpdate();
    if (!trainingInfo)
        return;
    const WorkTime time = TimeOf(*trainingInfo);
    TrainingDesc->Text = time.IsFinished() ? ConstString.UI_Trainingroom_TrainingDone
                                           : ConstString.UI_Trainingroom_TrainingInProgress;
}

void UiHeroTrainingListItem::OnStartButtonClicked() {
    UiWinPopUpSelectTrainee::Create(scareCrowIndex, nullptr);
}

void UiHeroTrainingListItem::OnInstantCompleteButtonClicked() {
    ConfirmInstantCompletion(TimeOf(*trainingInfo), Bind(this, &UiHeroTrainingListItem::Complete));
}

void UiHeroTrainingListItem::OnCancelButtonClicked() {
    const auto cancel = [id = trainingInfo->TraineeId, refresh = Bind(this, &UiHeroTrainingListItem::Init)] {
        Trainings().CancelTraining(id, refresh);
    };
    ConfirmCancellation(TimeOf(*trainingInfo), ConstString.UI_TrainingRoom_CancelTrainingWarningMsg, cancel,
                        Bind(this, &UiHeroTrainingListItem::Complete));
}

void UiHeroTrainingListItem::Complete(int gemCost) {
    Trainings().CompleteTraining(
        trainingInfo->TraineeId, gemCost,
        [index = scareCrowIndex, refresh = Bind(this, &UiHeroTrainingListItem::Init)](const auto& result) {
            ProcessResult(result, index);
            refresh();
        });
}

// --- The choice of a trainee

Ref<UiWinPopUpSelectTrainee> UiWinPopUpSelectTrainee::Create(int scareCrowIndex,
                                                             const std::shared_ptr<HeroData>& targetHero) {
    const auto window =
        Push<UiWinPopUpSelectTrainee>("UI2/Window/TrainingRoom/Training/WinPopUpSelectTrainingHero");
    window->scareCrowIndex = scareCrowIndex;
    window->TitleLabel->Text = ScareCrowName(scareCrowIndex);
    window->TrainingDesc->Text = Format(ConstString.UI_TrainingRoom_HeroGainExpFormatInListItem,
                                        CurrentTrainingRoomSpec().TrainingExp);
    window->DurationLabel->Text = RunningTimeText();
    window->Initialize();
    window->Choose(targetHero);
    window->Show();
    return window;
}

// From a hero's details the player may have sent the chosen one to a workbench.
void UiWinPopUpSelectTrainee::OnOpenEvent(bool isByRefresh) {
    if (isByRefresh && Chosen() && !CanChoose(*Chosen()))
        Initialize();
}

bool UiWinPopUpSelectTrainee::FilterHeroes(const HeroData& hero) { return !hero.IsBeyondMaxLevel(); }
void UiWinPopUpSelectTrainee::ShowDetails(const Entry& hero) { UIWinPopUpHeroDetail::CreateWithIcons(hero); }
void UiWinPopUpSelectTrainee::ShowPrice() { Price->SetAmount(CurrentTrainingRoomSpec().RequireGold); }
const Text& UiWinPopUpSelectTrainee::NothingChosenNotice() const {
    return ConstString.UI_NoSelectedHeroPopUpMsg;
}

} // namespace inn
