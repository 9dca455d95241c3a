// The storyteller comes into the pub, asks for the innkeeper's name, and leaves without paying.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/login/windows/UiWindowCreateNickName.h"
#include "app/platform/AnalyticsEvent.h"
#include "constants/ClientConstants.h"
#include "data/constants/TutorialNames.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "net/NetworkAPI.h"
#include "shell/topbar/MainTopPanel.h"
#include "shell/tutorials/TutorialBuilders.h"
#include "shell/tutorials/TutorialSteps.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/cutscenes/InnEventCameraControl.h"

namespace inn {

using namespace steps;

namespace {

InnEventCameraControl& EventCamera() { return *SceneObjects().InnEventCameraControl; }

// The shield keeps the player's taps out while the scene is set. It stays up until AskForName
// needs the name window to be usable.
void LetHerComeIn() {
    HideInnControls();
    Manager().SetEnabledClickShield(true);
    PrepareCloseUpOfThePub();
    MainUiConnector::Instance->CameraDragHandler->CheckVisibleLevelsForMainCamera(true);
    // She is kept in the manager because she is needed beyond this step: a later one has her
    // leave. Like the intro's heroes, she gets a temporary ID.
    Manager().oskavineForTutorial =
        TutorialManager::CreateIntroHero("Oskavine_01", ClientConstants::GenerateTempID());
    Manager().TutorialScene7(Manager().oskavineForTutorial);
}

void AskForName() {
    Manager().SetEnabledClickShield(false);
    // A second tap on its button may bring a second answer.
    UiWindowCreateNickName::Create(
        Player().AccountData.AccessToken,
        [step = Manager().SequenceIndex()](const std::string&, const std::string& name) {
            Manager().SetEnabledClickShield(true);
            MainTopPanel::Instance->AccountNameLabel->Text = name;
            if (Manager().SequenceIndex() == step)
                Complete();
        });
}

void LetTheBarmaidWonder() {
    const auto forgetTheDream = [] {
        SceneObjects().ScenarioDungeonBehaviourHandler->UseFakeClearForTutorial = false;
    };
    // The trailing call shows the dialog right away, and the camera work below goes on without
    // waiting for it.
    Dialog("Tutorial_Scenario_12", Clock::Runs, Do(forgetTheDream))();

    // Closing the event would cut to where the camera is to glide.
    Object& camera = EventCamera().InnCamera->Owner();
    // The position has to be read before CloseEvent and put back right after it, so that the final
    // camera move starts from the close-up.
    const Vec3 closeUp = camera.Position();
    EventCamera().CloseEvent();
    camera.SetPosition(closeUp);
    EventCamera().TerminateTutorialScene7Camera();
}

void Finish() {
    // Both the next tutorial and the analytics event wait for the server's answer, so nothing is
    // reported before the server has replied.
    Game().Network().Tutorial.FinishPortalTutorial(
        {TutorialNames::PortalTutorial}, [](const PortalTutorialResultInfo& answer) {
            StartNextTutorial(answer.NewTutorialName);
            AnalyticsEvent::TutorialCompleted(AnalyticsEvent::TutorialStep::NicknameCreated);
        });
}

} // namespace

// The camera leaves the close-up before the first dialog, and windows are closed before the
// second, so the name window cannot stay open behind it.
TutorialData TutorialIntroBuilder::CreatePortalTutorial() {
    return {{
        LetHerComeIn,
        Prepared(LeaveCloseUp, Dialog("Tutorial_Scenario_10", Clock::Runs)),
        AskForName,
        Prepared(CloseAllWindows, Dialog("Tutorial_Scenario_11", Clock::Runs)),
        [] { Manager().TutorialScene7_CheckOskavineLeaving(); },
        LetTheBarmaidWonder,
        Finish,
    }};
}

} // namespace inn
