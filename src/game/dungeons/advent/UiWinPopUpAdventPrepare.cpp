#include "dungeons/advent/UiWinPopUpAdventPrepare.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/AdventSpecManager.h"
#include "data/quests/QuestGoals.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/advent/AdventMap.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/selection/PartySelection.h"
#include "engine/core/Bindable.h"
#include "facilities/exploration/ExplorationView.h"
#include "facilities/exploration/UiExplorationMap.h"
#include "facilities/exploration/UiExplorationRegionSpot.h"
#include "items/ItemInventoryData.h"
#include "items/icons/ItemIconControls.h"
#include "quests/advent/AdventQuestAchievementControl.h"
#include "quests/advent/AdventQuestDataManager.h"
#include "shell/menu/MenuItemAction.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/windows/MainUiConnector.h"
#include "world/levels/LevelDataManager.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinPopUpAdventPrepare, UiWindow, MainTitleLabel, EpisodeTitleLabel, EpisodeStoryLabel,
         ClearConditionLabel, DungeonSprite, AdventTimeController, AdventProgressController, Materials,
         Rewards, StartButton, RewardButton, LinkButton, OnClickStartButton, OnClickRewardButton,
         OnClickLinkButton);

namespace {

using Mission = AdventRareQuestMissionType;

AdventQuestDataManager& Quests() { return *Player().AdventQuestDataManager; }
std::string AdventText(std::string_view name) { return Specs().AdventLang->FindByName(name); }

const ScenarioDungeonStageSpec& StageOf(const AdventRareQuestSpec& goal) {
    return Specs().ScenarioDungeonStageSpec->FindByName(goal.MissionTarget);
}

std::string Describe(const AdventRareQuestSpec& goal) {
    const std::string format = AdventText(goal.ClearConditionDesc);
    if (goal.MissionType == Mission::Dungeon)
        return Format(format, StageSpecNameProcedure::FindUiName(StageOf(goal)),
                      StageSpecNameProcedure::DifficultyOf(StageOf(goal)));
    if (goal.MissionType != Mission::Exploration)
        return Format(format, goal.ClearConditionNum);
    const ExplorationSpec& spot =
        Specs().ExplorationSpec->GetSpec(QuestGoals::SpotNumbered(goal.MissionTarget));
    const LangSpecManager& places = *Specs().LocationNameLangSpec;
    return Format(format, places.FindByName(spot.UiNameId), places.FindByName(spot.UiSubNameId));
}

void GoToSpot(int explorationIndex) {
    using State = UiExplorationRegionSpot::State;
    MainViewTargetGroupController& views = *MainViewTargetGroupController::Instance;
    UiExplorationRegionSpot* const spot = views.ExplorationView->Map->FindSpot(explorationIndex);
    if (!spot || spot->CurrentState() == State::Locked) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_NotAvailableExplorationMsg);
    } else if (spot->CurrentState() != State::Open) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_InExplorationAreaMsg);
    } else {
        views.ChangeViewTo(ScreenType::Exploration);
        MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
        spot->OnSpotClicked();
    }
}

void GoToStage(const StageSpec& stage) {
    if (!Game().StageClearInfoManager->IsOpened(stage)) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_NotAvailableDungeonMsg);
        return;
    }
    MainViewTargetGroupController& views = *MainViewTargetGroupController::Instance;
    views.ChangeViewTo(ScreenType::ScenarioDungeon);
    if (!views.ScenarioDungeonView->WorldMap->IsShown())
        return;
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    UIWinPopUpDungeonPartySelection::Create(stage);
}

void GoToRoom(LevelType floor, MenuItemActionType window, const Text& name) {
    if (!Player().LevelManager->FindLevel(floor)) {
        UiWinSimpleNotification::CreateA1(Format(ConstString.UI_NotAvailableInnFloorMsgFormat, name));
        return;
    }
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    OpenFromMenu(window);
}

} // namespace

Ref<UiWinPopUpAdventPrepare> UiWinPopUpAdventPrepare::Create() {
    if (Specs().AdventSpecManager->AdventDungeonStatus() != AdventStatus::Prepare ||
        !Quests().CurrentSpec()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_AdventPrepareNotOpenedMsg);
        return {};
    }
    const auto window = Push<UiWinPopUpAdventPrepare>("UI2/Window/AdventDungeon/WinPopUpAdventPrepare");
    window->Init();
    Quests().Changed += Bind(window.Get(), &UiWinPopUpAdventPrepare::Init);
    window->Show();
    return window;
}

void UiWinPopUpAdventPrepare::Init() {
    currentSpec = Quests().CurrentSpec();
    if (!currentSpec) // the advent has ended meanwhile
        return;
    MainTitleLabel->Text = AdventText(currentSpec->UiTitleID);
    DungeonSprite->Name = Specs().AdventSpecManager->CurrentSpec()->PreparatoryIcon;
    AdventTimeController->Init(Specs().AdventSpecManager->FinishPrepareTime());
    AdventProgressController->Init();
    EpisodeTitleLabel->Text =
        Format(ConstString.UI_AdventEpisodeFormat, currentSpec->QuestID, AdventText(currentSpec->UiNameID));
    EpisodeStoryLabel->Text = AdventText(currentSpec->RequestDescriptionID);
    UpdateMaterials();
    UpdateRewards();
    UpdateButtonStatus();
}

void UiWinPopUpAdventPrepare::UpdateMaterials() const {
    const bool isDeed = currentSpec->RequestType == AdventQuestType::Rare;
    ClearConditionLabel->Owner().SetActive(isDeed);
    Materials->Owner().SetActive(!isDeed);
    if (isDeed) {
        const AdventRareQuestSpec& goal = *currentSpec->rareSpec;
        ClearConditionLabel->Text =
            Describe(goal) + Format("\n{0}/{1}", std::min(Quests().CurrentProgress, goal.ClearConditionNum),
                                    goal.ClearConditionNum);
        return;
    }
    Materials->Clear();
    const std::vector<ItemNeed> needs = QuestGoals::NeedsOf(*currentSpec);
    Materials->ShowFirst(needs.size());
    for (std::size_t at = 0; at < std::min(needs.size(), Materials->Icons().size()); ++at) {
        const auto [item, count] = needs[at];
        StandardIconHandler& icon = *Materials->Icons()[at];
        icon.UpdateFrom(Specs().ItemGenSpec->FindBaseSpec(item), count, false);
        icon.MiscItemIconControl->CountLabel->Text =
            Format("{0}/{1}", std::min(Player().InventoryData->GetMiscItemTotalCount(item), count), count);
    }
}

void UiWinPopUpAdventPrepare::UpdateRewards() const {
    Rewards->Clear();
    const ItemDropSetSpec* const drops = Specs().ItemDropSetManager->FindById(currentSpec->DropSetId);
    Rewards->ShowFirst(drops ? drops->ItemIdList.size() : 0);
    for (std::size_t at = 0; drops && at < std::min(drops->ItemIdList.size(), Rewards->Icons().size()); ++at)
        Rewards->Icons()[at]->UpdateFrom(Specs().ItemGenSpec->FindBaseSpec(drops->ItemIdList[at]), true);
}

void UiWinPopUpAdventPrepare::UpdateButtonStatus() const {
    const bool isStarted = Quests().CurrentQuestIndex >= 1;
    StartButton->SetActive(!isStarted);
    RewardButton->SetActive(isStarted);
    LinkButton->SetActive(isStarted && currentSpec->RequestType == AdventQuestType::Rare);
}

void UiWinPopUpAdventPrepare::OnClickStartButton() { Quests().StartQuest(); }
void UiWinPopUpAdventPrepare::OnClickRewardButton() { Quests().CompleteQuest(); }

void UiWinPopUpAdventPrepare::OnClickLinkButton() {
    if (!currentSpec)
        return;
    if (currentSpec->RequestType != AdventQuestType::Rare)
        throw std::logic_error("Only a deed has a place to go to.");
    using Window = MenuItemActionType;
    switch (const AdventRareQuestSpec& goal = *currentSpec->rareSpec; goal.MissionType) {
    case Mission::Dungeon: return GoToStage(StageOf(goal));
    case Mission::Alchemy:
        return GoToRoom(LevelType::Shop, Window::AlchemyRoom, ConstString.UI_MainTitle_Alchemy);
    case Mission::Restaurant:
        return GoToRoom(LevelType::Restaurant, Window::Restaurant, ConstString.UI_MainTitle_Restaurant);
    case Mission::Bedroom:
        return GoToRoom(LevelType::Bedroom, Window::Bedroom, ConstString.UI_MainTitle_Bedroom);
    case Mission::Exploration: return GoToSpot(QuestGoals::SpotNumbered(goal.MissionTarget));
    }
}

} // namespace inn
