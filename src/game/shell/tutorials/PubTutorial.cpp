// Home again, through the menu into the pub, where the main quest takes over.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "data/constants/TutorialNames.h"
#include "facilities/pub/windows/UiWinPub.h"
#include "facilities/pub/windows/UiWinPubMainQuestController.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "quests/main/MainQuestDataManager.h"
#include "shell/menu/MenuControl.h"
#include "shell/menu/MenuPanel.h"
#include "shell/start/GameInitializer.h"
#include "shell/tutorials/TutorialBuilders.h"
#include "shell/tutorials/TutorialSteps.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

using namespace steps;

namespace {

void PrepareTheWayHome() {
    Manager().SetEnabledClickShield(true);
    HideInnControls();
    Views().UnblockSwipe();
}

// A game that starts here is in the inn already, and must be loaded before a story stops the time.
void ComeHome() {
    if (MainUiConnector::Instance->CurrentView == ScreenType::Inn)
        WaitUntil([] { return SceneObjects().GameInitializer->IsInitialized; })();
    else
        SwipeRight();
}

// It was accepted before an interruption, say.
bool HasNoQuestToAccept() {
    return !Top<UiWinPub>() || !ActiveChild(Top<UiWinPub>()->Owner(), "StartButton");
}

// The pub asks nothing then, nor where too few heroes are idle.
bool IsNothingAsked() {
    const Ref<UiWindow> top = Windows().Peek();
    return !top || !As<UiWinSimpleConfirm>(*top);
}

void Finish() {
    Game().Network().Tutorial.FinishPubTutorial(
        {TutorialNames::PubTutorial}, [](const PubTutorialResultInfo& answer) {
            Manager().SetEnabledClickShield(false);
            ReceiveItems(answer.RewardItemList);
            MenuPanel::Instance->SetShowInnMenu(true);
            Complete();
            // For the quest's marks, where it was not accepted just now.
            Player().MainQuestDataManager->CheckNewMainQuest();
            AnalyticsEvent::TutorialCompleted(AnalyticsEvent::TutorialStep::Pub);
        });
}

} // namespace

TutorialData TutorialIntroBuilder::CreatePubTutorial() {
    const auto accept = [](UiWinPub& pub) { pub.MainQuestController->OnStartButtonClicked(); };
    return {{
        Prepared(PrepareTheWayHome, ComeHome),
        ShowScriptAndWaitComplete("Tutorial_Scenario_21"),
        ShowScriptAndWaitComplete("Tutorial_Scenario_22"),
        OpenCategory("MenuCategory_Inn", &MenuControl::InnMenuCategoryForTutorial),
        ShowScriptAndWaitComplete("Tutorial_Scenario_23"),
        ChooseItem("MenuItem_Pub", &MenuControl::PubMenuItemForTutorial),
        ShowScriptAndWaitComplete("Tutorial_Scenario_24"),
        WaitFor<UiWinPub>(),
        PointAt<UiWinPub>("MoreInfoButton", &UiWinPub::OnMoreInfoButtonClicked),
        WaitFor<UiWinMoreInfo>(),
        PointAt<UiWinMoreInfo>("ConfirmButton", &UiWindow::OnButtonClicked_Base_Close, 1),
        ShowScriptAndWaitComplete("Tutorial_Scenario_25"),
        Unless(HasNoQuestToAccept, PointAt<UiWinPub>("StartButton", accept)),
        Unless(IsNothingAsked, WaitFor<UiWinSimpleConfirm>()),
        Unless(IsNothingAsked, PointAt<UiWinSimpleConfirm>("OKButton", &UiWinSimpleConfirm::OnClicked_OK)),
        Finish,
    }};
}

} // namespace inn
