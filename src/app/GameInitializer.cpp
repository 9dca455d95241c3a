/*
 * Leads from the login into the game: the title screen goes, and a routine runs the steps of
 * StartUpOrder one after another, waiting for each. The first that throws ends the sequence, and
 * the player gets a message that leads to a restart of the main scene.
 */
#include "app/GameInitializer.h"

#include "app/GameInstance.h"
#include "app/StartUpOrder.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/program/Progress.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/profiling/ProfileAccumulator.h"
#include "foundation/text/Format.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

#include <ctime>

namespace inn {

BINDABLE(GameInitializer, Component, TitleScreen);

void GameInitializer::ShowTitleScreen() { TitleScreen->SetActive(true); }

void GameInitializer::StartInitializingGame(AccountInfo info) {
    ReachState("login");
    IsInitialized = false;
    TitleScreen->DestroyNow();
    // Kept in the component because the steps take it by reference and may run over many frames.
    account = std::move(info);
    Start(InitializingRoutine());
}

Routine GameInitializer::InitializingRoutine() {
    // Declared outside the try, so the handler can still name the step that failed.
    std::string_view name;
    try {
        for (const StartUpStep& step : StartUpOrder()) {
            name = step.Name;
            if (step.Run)
                co_await step.Run(account);
        }
    } catch (const std::exception& error) {
        DebugQuorv::LogError(Format("The game cannot start. {0}: {1}", name, error.what()));
        UiWinSimpleNotification::CreateA1(ConstString.UI_ErrorNotificationMessage,
                                          &GameInstance::RestartMainScene);
    }
}

} // namespace inn
