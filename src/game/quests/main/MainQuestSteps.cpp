/*
 * Runs what follows a started or completed main quest as a chain of callbacks. A start goes from
 * the window that names the new content, if there is any, through OpenContent to the first words.
 * A completion goes through the same opening to the reward window, and closing that moves the
 * story on. The callbacks hold the quest spec by reference, so it has to outlive every window in
 * the chain.
 */
#include "quests/main/MainQuestSteps.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/constants/TutorialNames.h"
#include "data/formulas/Stages.h"
#include "data/presentation/MenuSpecManagers.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/world/LevelActorSpecManager.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "dungeons/progress/StageProgress.h"
#include "facilities/exploration/ExplorationView.h"
#include "facilities/exploration/UiExplorationMap.h"
#include "facilities/floors/InnCustomManager.h"
#include "facilities/pub/windows/PubResultWindows.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "quests/QuestStanding.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestDialogProcedure.h"
#include "quests/main/windows/UIWinOpenContentConfirm.h"
#include "quests/tutorial/TutorialManager.h"
#include "social/attendance/AttendCheckSyncronizer.h"
#include "ui/menu/MainMenu.h"
#include "ui/windows/MainUiConnector.h"
#include "wire/Quests.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActorManager.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

namespace {

using Step = std::function<void()>;

// The quests after whose first words something else begins.
constexpr int calendarQuest = 1;
constexpr float tutorialDelay = 0.1f;

MainQuestDataManager& Story() { return *Player().MainQuestDataManager; }

// --- Opening

struct NewFloor {
    // Read by OpenFloor alone; for other kinds of content the pair is passed along unused.
    std::int64_t InstanceID = 0;
    int Floor = 0;
};

// Items the menu already has are skipped, so a repeated call adds no duplicates.
void AddMenuItemsOf(LevelType floor) {
    MainMenu& menu = *SceneObjects().InnBottomMenu;
    for (const MenuItemSpec& item : Specs().MenuItemSpec->SpecList())
        if (item.InnMenuLevelType == floor && !menu.HasMenuItem(item.MenuItemType))
            menu.AddMenuItem(item);
}

// Brings the player to the inn and has the floor built there. If a level of this type already
// exists, none is built and the next step runs at once, so a second call cannot double a floor.
void OpenFloor(LevelType type, NewFloor place, const Step& then) {
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    if (Player().LevelManager->FindLevel(type))
        return then();
    if (MainUiConnector::Instance->CurrentView != ScreenType::Inn)
        MainViewTargetGroupController::Instance->ChangeViewTo(ScreenType::Inn);
    const auto floor = LevelData::Create(
        place.InstanceID,
        Specs().LevelSpec->FindByName(CommonCalculator::GetLevelSpecNameFromInnLevelType(type)));
    // Place and level are set before the data goes to BuildNewLevel. The next step is handed over
    // with it instead of being called here.
    floor->Floor = place.Floor;
    floor->Level = 1;
    SceneObjects().LevelActorManager->Start(Player().InnCustomManager->BuildNewLevel(floor, false, then));
    AddMenuItemsOf(type);
}

// The next step follows at once, or when a new floor stands. Locks follow from the number of the quest.
void OpenContent(const MainQuestSpec& quest, NewFloor place, const Step& then) {
    // How OpenContentValue is read depends on the type: as the highest stage here, as a spot for
    // Exploration and as a floor for Floor.
    if (quest.OpenContentType == MainQuestOpenContentType::Scenario) {
        Game().StageClearInfoManager->OpenNewScenarioStage(nullptr, true);
        Player().ScenarioDungeonStageDataManager->UpdateMaxStage(quest.OpenContentValue);
    }
    // Must follow UpdateMaxStage, so that the map is drawn with the new limit. It runs for each
    // content type, because the number of the quest can change locks too.
    MainViewTargetGroupController::Instance->ScenarioDungeonView->WorldMap->Refresh();

    if (quest.OpenContentType == MainQuestOpenContentType::Exploration)
        StageClearInfoManager::OpenNewRegion(
            Specs().ExplorationSpec->GetSpec(QuestGoals::SpotNumbered(quest.OpenContentValue)));
    // The exploration map may not exist yet, and is then left out.
    if (const Ref<UiExplorationMap> map = MainViewTargetGroupController::Instance->ExplorationView->Map)
        map->Init();

    // The next step has one way out: OpenFloor takes charge of it, or it is called here. Calling
    // it after OpenFloor as well would run it twice.
    if (quest.OpenContentType == MainQuestOpenContentType::Floor)
        OpenFloor(QuestGoals::FloorNamed(quest.OpenContentValue), place, then);
    else
        then();
}

// The account flags keep a tutorial that was already cleared from starting again.
void StartTutorialOf(const MainQuestSpec& quest) {
    const AccountData& account = Player().AccountData;
    if (quest.Id == SharedConstants::TutorialQuestShop && !account.IsShopTutoCleared)
        TutorialManager::ActivateTutorialObjectAndStartAfterSeconds(TutorialNames::ShopTutorial,
                                                                    tutorialDelay);
    if (quest.Id == SharedConstants::TutorialQuestExploration && !account.IsExplorationTutoCleared)
        TutorialManager::ActivateTutorialObjectAndStartAfterSeconds(TutorialNames::ExplorationTutorial,
                                                                    tutorialDelay);
}

// The closing words get the completed quest by pointer, so the index can move on while their
// window is still open. Completing quest 7 sets the index to 8, and only then can
// CheckNewMainQuest look at the new quest. The panel comes last, to show the result.
void GoOnToNextQuest(const MainQuestSpec& completed) {
    MainQuestDialogProcedure::ShowDialog(&completed, MainQuestDescType::QuestComplete);
    Story().SetCurrentQuestIndex(completed.Id + 1);
    Story().CheckNewMainQuest();
    RefreshQuestPanel();
}

} // namespace

// Builds the steps first and starts them at the end. The begin step runs once: for an emergency
// when the dialog closes, for any other quest at the end of this call, while windows may still be
// open.
void MainQuestStartProcedure::AfterStartQuest(const MainQuestSpec& spec, std::int64_t key, int value,
                                              const Step& callback) {
    const bool isEmergency = spec.RequestType == PubRequestType::Playing;
    const bool opensContent = spec.TypeOpenCondition == MainQuestOpenCondition::QuestStart;
    const Step begin = [callback] {
        Player().Events.MainQuestStart();
        if (callback)
            callback();
    };
    const Step speak = [&spec, isEmergency, opensContent, begin] {
        // Where the quest has no first words, ShowDialog runs this callback at once, so an
        // emergency still begins and the tutorial still starts.
        MainQuestDialogProcedure::ShowDialog(&spec, MainQuestDescType::QuestStart, false, [=, &spec] {
            if (isEmergency)
                begin();
            if (opensContent) {
                // The calendar is only reached by a quest that opens nothing at its start, so it
                // never competes with a tutorial.
                StartTutorialOf(spec);
            } else if (spec.Id == calendarQuest) {
                Player().AccountData.AttendCheckSyncronizer->ShowCalanederPopup();
            }
        });
    };

    if (opensContent) {
        UIWinOpenContentConfirm::Create(spec, [&spec, key, value, speak] {
            // The step given to OpenContent is empty and speak is called right after it, so the
            // first words do not wait for a new floor to be built.
            OpenContent(spec, {key, value}, [] {});
            speak();
        });
    } else {
        speak();
    }
    if (!isEmergency)
        begin();
}

void MainQuestCompleteProcedure::AfterCompleteQuest(const MainQuestSpec& spec,
                                                    const ClearMainQuestResultInfo& response,
                                                    const Step& callback) {
    // Takes a copy of the response, because a window may call this step after AfterCompleteQuest
    // has returned.
    const Step reward = [&spec, response] { UnpackReward(spec, response); };
    if (spec.TypeOpenCondition == MainQuestOpenCondition::QuestComplete) {
        const NewFloor place{response.NewFloorInfoKey, response.NewFloorInfoValue};
        // Here the reward is the step that OpenContent takes, so with a new floor it is held back
        // until the building calls it.
        UIWinOpenContentConfirm::Create(spec, [&spec, place, reward] { OpenContent(spec, place, reward); });
    } else {
        reward();
    }
    // From here on nothing waits for the windows above. CurrQuestIndex still names the completed
    // quest, since only closing the reward window moves it on; removing the quest items later
    // would hit the next quest's.
    Player().Events.MainQuestComplete();
    Story().DialogShownLogClear();
    SceneObjects().InnBottomMenu->ClearNewEvent(MenuItemType::Pub);
    Player().InventoryData->RemoveAllQuestItem(Story().CurrQuestIndex);
    if (callback)
        callback();
}

// Everything is credited before the window is created, so the window only reports. The story,
// however, hangs on its closing, which calls GoOnToNextQuest.
void MainQuestCompleteProcedure::UnpackReward(const MainQuestSpec& spec,
                                              const ClearMainQuestResultInfo& response) {
    AccountProcedure::IncreaseGold(MoneyOf(response, CostType::Gold), true);
    AccountProcedure::IncreaseGem(MoneyOf(response, CostType::Gem));
    AccountProcedure::IncreaseMileage(MoneyOf(response, CostType::Mileage));
    const ItemList items = ReceiveItems(response.RewardItems);
    UiWinPopUpPubResult::Heroes heroes;
    // The hero is optional; without one the window gets an empty list.
    if (response.RewardHero)
        heroes.push_back(ReceiveHero(*response.RewardHero));
    UiWinPopUpPubMainQuestResult::Create(response, items, heroes, [&spec] { GoOnToNextQuest(spec); });
}

} // namespace inn
